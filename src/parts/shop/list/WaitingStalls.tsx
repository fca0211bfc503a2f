import { WaitingRows } from '@/components/skeleton/WaitingRows';
import * as Theme from '@/components/theme/Theme';
import { PADDING, PICTURE, SMALL_PICTURE } from './ShopListItem';

/** Placeholders for the first stalls of a list. */
export const WaitingStalls = ({ isSmall }: { isSmall?: boolean }) => {
  const picture = isSmall ? SMALL_PICTURE : PICTURE;
  // The text of an enlarged row is higher than its picture.
  const height = Theme.isEnlarged ? 126 : picture + 2 * PADDING;
  return <WaitingRows height={height} picture={picture} lines={[40, 84, 60]} />;
};
