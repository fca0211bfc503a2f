import type { ReactNode } from 'react';
import type { useResource } from '@/parts/loading/useResource';
import { LoadingScreen } from '@/components/page/LoadingScreen';
import { Placeholder } from '@/components/page/Placeholder';
import { Screen } from '@/components/page/Screen';
import * as Theme from '@/components/theme/Theme';

interface Props {
  title: string;
  right?: ReactNode;
  /** Given while there is nothing to show yet. */
  loading?: Pick<ReturnType<typeof useResource>, 'failure' | 'isLoading' | 'reload'>;
  children: ReactNode;
}

/** The frame of the dark screens about categories. */
export const CatesScreen = ({ title, right, loading, children }: Props) => (
  <Screen
    barStyle="light-content"
    headerTitle={title}
    headerProps={{
      style: styles.dark,
      titleStyle: styles.light,
      backIconColor: Theme.color_background,
      headerRight: right,
    }}
    style={styles.dark}
  >
    {loading?.isLoading && <LoadingScreen />}
    {!loading?.isLoading && loading?.failure && (
      <Placeholder errorCode={loading.failure.code} isOnDark buttonOnPress={() => void loading.reload()} />
    )}
    {!loading?.isLoading && !loading?.failure && children}
  </Screen>
);

const styles = Theme.createStyle({
  dark: { backgroundColor: '#000' },
  light: { color: Theme.color_background },
});
