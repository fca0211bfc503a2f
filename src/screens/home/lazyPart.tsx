import type { ComponentType } from 'react';
import { Text, View } from 'react-native';
import { afterInteractions } from '../../components/base/afterInteractions';
import { lazyView } from '../../components/base/lazyView';
import { Placeholder } from '../../components/page/Placeholder';
import * as Theme from '../../components/theme/Theme';

const styles = Theme.createStyle({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Theme.color_background },
  text: { fontSize: 16, color: '#333' },
});

/** A page whose code comes when it is first shown, and which is built once nothing moves any more. */
export const lazyPart = <Props extends object>(load: () => Promise<{ default: ComponentType<Props> }>) =>
  lazyView<Props>(load, {
    waiting: (
      <View style={styles.page}>
        <Text style={styles.text}>加载中</Text>
      </View>
    ),
    failed: (retry) => (
      <View style={styles.page}>
        <Placeholder type="networking" buttonOnPress={retry} />
      </View>
    ),
    whenReady: afterInteractions,
  });
