import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Skeleton, SkeletonBlock, SkeletonPage } from '@/components/skeleton/Skeleton';
import * as Theme from '@/components/theme/Theme';

interface Props {
  /** The height of the status banner. */
  state?: number;
  /** The height of the page's foot. */
  foot?: number;
  children: ReactNode;
}

/** The skeleton of a page, whose cards are its children. */
export const WaitingPage = ({ state, foot, children }: Props) => (
  <SkeletonPage style={styles.page}>
    <View style={styles.body}>
      {Boolean(state) && (
        <View style={[styles.state, { height: state }]}>
          <Skeleton>
            <SkeletonBlock style={styles.words} />
          </Skeleton>
        </View>
      )}
      {children}
    </View>
    {Boolean(foot) && <View style={[styles.foot, { height: foot }]} />}
  </SkeletonPage>
);

const styles = Theme.createStyle({
  page: { flex: 1 },
  body: { flex: 1, overflow: 'hidden' },
  state: { padding: 16, backgroundColor: Theme.companions.skeleton_bar },
  words: { width: 120, height: 24, backgroundColor: Theme.alpha(Theme.color_background, 0.7) },
  foot: { ...Theme.borderStyle.border_shallow_top, backgroundColor: Theme.color_background },
});
