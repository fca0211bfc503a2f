import { useEffect, useState } from 'react';
import { Animated, Easing, Image } from 'react-native';
import { hasNativeDriver } from '@/components/overlay/motion';
import * as Theme from '@/components/theme/Theme';
import lineGuide1 from '@/components/vosk-img/line_guide1.png';
import mask1 from '@/components/vosk-img/mask1.png';
import text1 from '@/components/vosk-img/text1.png';
import { CoachMark } from './CoachMark';
import { showTip } from './showTip';
import { TipButton } from './TipButton';
import { tipKeys } from './tipKeys';

/** The hint about a stall's notice, which pulses until it is closed. */
export const ShopNoticTip = ({ onClose }: { onClose: () => void }) => {
  const [scale] = useState(() => new Animated.Value(1));

  useEffect(() => {
    const step = (toValue: number, delay: number) =>
      Animated.timing(scale, {
        toValue,
        delay,
        duration: 300,
        easing: Easing.bezier(0.39, 0.575, 0.565, 1),
        useNativeDriver: hasNativeDriver,
      });
    const pulse = Animated.loop(Animated.sequence([step(1.15, 5000), step(1, 0)]));
    pulse.start();
    return () => pulse.stop();
  }, [scale]);

  return (
    <CoachMark name={tipKeys.shopNoti} label="档口公告在这里" column={styles.column} onClose={onClose}>
      <Animated.Image source={mask1} style={[styles.notice, { transform: [{ scale }] }]} />
      <Image source={lineGuide1} style={styles.arrow} />
      <Image source={text1} style={styles.text} />
      <TipButton onPress={onClose} />
    </CoachMark>
  );
};

export const checkShopNoti = (): void =>
  void showTip(tipKeys.shopNoti, (close) => <ShopNoticTip key={tipKeys.shopNoti} onClose={close} />);

const styles = Theme.createStyle({
  column: { top: 120 + Theme.TOP_OFFSET, right: 0, paddingRight: Theme.halfIfEnlarged(33) },
  notice: { position: 'absolute', top: 0, right: 0, width: 64, height: 64 },
  arrow: { width: 28, height: 40, marginTop: 14, marginRight: -40 },
  text: { width: 160, height: 48, marginTop: 10, marginBottom: 20 },
});
