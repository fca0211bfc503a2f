import { useEffect } from 'react';
import { View } from 'react-native';
import { captureBackKey } from '@/components/overlay/captureBackKey';
import { CommonHeader } from '@/components/page/CommonHeader';
import * as Theme from '@/components/theme/Theme';
import { BrowserPage } from '@/components/web/BrowserPage';

interface Props {
  title: string;
  url: string;
  onBack: () => void;
}

const BACK = 'privacyDocument';

/** One of the two documents, shown over everything else. */
export const PrivacyContentWebView = ({ title, url, onBack }: Props) => {
  useEffect(() => captureBackKey(BACK, onBack), [onBack]);

  return (
    <View style={styles.page}>
      <CommonHeader title={title} untransparent stopNavigateBack onBackPress={onBack} />
      <BrowserPage url={url} title={title} />
    </View>
  );
};

const styles = Theme.createStyle({
  page: { ...Theme.absoluteFillObject, backgroundColor: Theme.color_background },
});
