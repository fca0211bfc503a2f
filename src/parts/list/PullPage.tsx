import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { ScrollRefreshEnhance } from '@/components/list/ScrollRefreshEnhance';
import * as Theme from '@/components/theme/Theme';
import { useScrollRefreshUtils } from './useScrollRefreshUtils';

interface Props {
  children: ReactNode;
  isRefreshing: boolean;
  onRefresh: () => unknown;
}

/** A page without a list that can be pulled to refresh it. */
export const PullPage = ({ children, isRefreshing, onRefresh }: Props) => {
  const { scrollRefreshRef, updateScrollRefresh } = useScrollRefreshUtils();
  return (
    <ScrollRefreshEnhance ref={scrollRefreshRef} refreshing={isRefreshing} onRefresh={() => void onRefresh()}>
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={updateScrollRefresh}
        style={styles.page}
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
    </ScrollRefreshEnhance>
  );
};

const styles = Theme.createStyle({ page: { flex: 1 }, content: { flexGrow: 1 } });
