import { WaitingRows } from '../../../components/skeleton/WaitingRows';
import * as Theme from '../../../components/theme/Theme';
import { PADDING, PICTURE, SMALL_PICTURE } from './ShopListItem';

/** Stand where the first stalls of a list will be. */
export const WaitingStalls = ({ isSmall }: { isSmall?: boolean }) => {
  const picture = isSmall ? SMALL_PICTURE : PICTURE;
  // The words of an enlarged row take more lines than its picture is high.
  const height = Theme.isEnlarged ? 126 : picture + 2 * PADDING;
  return <WaitingRows height={height} picture={picture} lines={[40, 84, 60]} />;
};
