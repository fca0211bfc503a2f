import { Image } from 'react-native';
import * as Theme from '../../../../components/theme/Theme';
import delivery from '../../../../components/vosk-img/icon_36h_deliver.png';
import realShot from '../../../../components/vosk-img/icon_shipai_v3.png';
import spot from '../../../../components/vosk-img/icon_xianhuo_v2.png';
import type { LoadedGoods } from '../../../../utils/item/LoadedGoods';
import { badgesOf, type Badge } from './badgesOf';

const pictures: Record<Badge, { source: typeof spot; width: number }> = {
  实拍: { source: realShot, width: 40 },
  现货: { source: spot, width: 40 },
  '36小时发货': { source: delivery, width: 54 },
};

/** Below the header's buttons. */
const FIRST = Theme.TOP_OFFSET + 44;
const STEP = 34;

export const MediaBadges = ({ goods }: { goods: Partial<LoadedGoods> }) =>
  badgesOf(goods).map((badge, place) => (
    <Image
      key={badge}
      alt={badge}
      source={pictures[badge].source}
      style={[styles.badge, { top: FIRST + place * STEP, width: pictures[badge].width }]}
    />
  ));

const styles = Theme.createStyle({
  badge: { position: 'absolute', left: 0, height: 30 },
});
