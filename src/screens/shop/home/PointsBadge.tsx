import { useEffect, useState } from 'react';
import { Image, View } from 'react-native';
import { PressArea } from '@/components/form/PressArea';
import * as Theme from '@/components/theme/Theme';
import can_get_points_big from '@/components/vosk-img/can_get_points_big.png';
import { STATEKEYS } from '@/framework/store/stateKeys';
import { Store } from '@/framework/store/Store';
import type { ScreenRect } from '@/components/base/measureOnScreen';
import { tipKeys } from '@/parts/guidance/tipKeys';

const VISIBLE_TIME = 3000;

/** Whether to show that sharing earns points: only to the stall's owner, after the hint at the share button. */
export const earnsPoints = (shopId: number): boolean =>
  Boolean(Store.get(tipKeys.shopShare)) &&
  Boolean(Store.get(STATEKEYS.USER_SHOP_LIST)?.some(({ sid }) => sid === shopId));

/** Shown briefly below the share button. */
export const PointsBadge = ({ position }: { position: ScreenRect }) => {
  const [isShown, setIsShown] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsShown(false), VISIBLE_TIME);
    return () => clearTimeout(timer);
  }, []);
  if (!isShown) return null;
  return (
    <View style={[styles.badge, { top: position.top + position.height, left: position.left - 71 }]}>
      <PressArea aria-label="分享档口可得积分，知道了" onPress={() => setIsShown(false)}>
        <Image source={can_get_points_big} style={styles.picture} />
      </PressArea>
    </View>
  );
};

const styles = Theme.createStyle({ badge: { position: 'absolute' }, picture: { width: 111, height: 37 } });
