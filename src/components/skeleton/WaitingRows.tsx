import * as Theme from '../theme/Theme';
import { SkeletonPage } from './Skeleton';
import { SkeletonEntry, type SkeletonEntryProps } from './SkeletonEntry';
import { SkeletonRows } from './SkeletonRows';

interface Props extends SkeletonEntryProps {
  /** Of one row. */
  height: number;
  /** Between two rows, where no line parts them. */
  gap?: number;
}

/** Stand where a list's first rows will be: each a picture with words beside it, or words alone. */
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
