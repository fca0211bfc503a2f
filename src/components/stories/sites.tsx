import { useState } from 'react';
import { View } from 'react-native';
import { ExtraButton } from '../header/ExtraButton';
import { SiteScrollPicker } from '../site/SiteScrollPicker';
import { SiteSelector } from '../site/SiteSelector';
import * as Theme from '../theme/Theme';
import type { Story } from './Story';

const Chips = () => {
  const [site, setSite] = useState(0);
  return <SiteScrollPicker site={site} onSiteChange={setSite} />;
};

export const stories: Story[] = [
  { title: '站点条', render: () => <Chips /> },
  {
    title: '站点与更多',
    render: () => (
      <View style={styles.bar}>
        <SiteSelector />
        <ExtraButton />
        <ExtraButton type="more" />
        <View style={styles.picture}>
          <ExtraButton type="more" showShadow iconColor="#FFFFFF" />
        </View>
      </View>
    ),
  },
];

const styles = Theme.createStyle({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  picture: { backgroundColor: Theme.companions.wine },
});
