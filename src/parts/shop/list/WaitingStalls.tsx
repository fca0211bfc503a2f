import { WaitingRows } from '../../../components/skeleton/WaitingRows';
import { PADDING, PICTURE, SMALL_PICTURE } from './ShopListItem';

/** Stand where the first stalls of a list will be. */
export const WaitingStalls = ({ isSmall }: { isSmall?: boolean }) => {
  const picture = isSmall ? SMALL_PICTURE : PICTURE;
  return <WaitingRows height={picture + 2 * PADDING} picture={picture} lines={[40, 84, 60]} />;
};
