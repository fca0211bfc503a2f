import type { ComponentType, ReactElement } from 'react';
import { View } from 'react-native';
import { afterInteractions } from '@/components/base/afterInteractions';
import { lazyView } from '@/components/base/lazyView';
import { Placeholder } from '@/components/page/Placeholder';
import * as Theme from '@/components/theme/Theme';

const styles = Theme.createStyle({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Theme.color_background },
});

/** A page whose code is loaded when it is first shown, and which is rendered once animations have ended. */
export const lazyPart = <Props extends object>(
  load: () => Promise<{ default: ComponentType<Props> }>,
  waiting: ReactElement,
) =>
  lazyView<Props>(load, {
    waiting,
    failed: (retry) => (
      <View style={styles.page}>
        <Placeholder type="networking" buttonOnPress={retry} />
      </View>
    ),
    whenReady: afterInteractions,
  });
