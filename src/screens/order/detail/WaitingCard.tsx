import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Skeleton } from '@/components/skeleton/Skeleton';
import { SkeletonEntry, type SkeletonEntryProps } from '@/components/skeleton/SkeletonEntry';
import { SkeletonLine } from '@/components/skeleton/SkeletonLine';
import * as Theme from '@/components/theme/Theme';
import { InsetCard } from './InsetCard';

interface Props extends SkeletonEntryProps {
  hasTitle?: boolean;
  /** How many entries it has: texts with or without a picture. */
  entries?: number;
  /** The widths of the rows at its end, in percent. */
  rows?: readonly number[];
  children?: ReactNode;
}

const Row = ({ weight }: { weight: number }) => (
  <View style={styles.row}>
    <SkeletonLine weights={weight} />
  </View>
);

/** The skeleton of an `InsetCard`. */
export const WaitingCard = ({ hasTitle, entries = 0, rows = [], children, style, ...entry }: Props) => (
  <InsetCard style={style}>
    <Skeleton>
      {hasTitle && <Row weight={32} />}
      {Array.from({ length: entries }, (_, index) => (
        <SkeletonEntry key={index} {...entry} style={styles.entry} />
      ))}
      {rows.map((weight, index) => (
        <Row key={index} weight={weight} />
      ))}
      {children}
    </Skeleton>
  </InsetCard>
);

const styles = Theme.createStyle({
  row: { ...Theme.borderStyle.border_bottom_shallow, height: 44, justifyContent: 'center' },
  entry: { paddingVertical: 12 },
});
