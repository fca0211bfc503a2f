import * as Theme from '../theme/Theme';
import { SkeletonPage } from './Skeleton';
import { SkeletonEntry, type SkeletonEntryProps } from './SkeletonEntry';
import { SkeletonRows } from './SkeletonRows';

interface Props extends SkeletonEntryProps {
  /** The height of one row. */
  height: number;
  /** The gap between two rows, if there is no line between them. */
  gap?: number;
}

/** Placeholders for a list's first rows: each a picture with text beside it, or only text. */
export const WaitingRows = ({ height, gap = 0, style, ...entry }: Props) => (
  <SkeletonPage>
    <SkeletonRows height={height + gap} style={[styles.row, { height, marginBottom: gap }, !gap && styles.line]}>
      <SkeletonEntry {...entry} style={[{ height: height - 1 }, style]} />
    </SkeletonRows>
  </SkeletonPage>
);

const styles = Theme.createStyle({
  row: { paddingHorizontal: 16, backgroundColor: Theme.color_background },
  line: Theme.borderStyle.border_bottom_shallow,
});
