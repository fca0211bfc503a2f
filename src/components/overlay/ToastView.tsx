import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Text, View } from 'react-native';
import { GLYPHS } from '../icon/GLYPHS';
import { ZIcon } from '../icon/ZIcon';
import { useAnnouncement } from '@/platform/announce';
import * as Theme from '../theme/Theme';
import { hasNativeDriver } from './motion';
import { captureBackKey } from './captureBackKey';
import { ToastDots } from './ToastDots';
import { TOAST } from './TopView';

export type ToastType = 'info' | 'success' | 'fail' | 'offline' | 'loading';

interface Props {
  type: ToastType;
  content: ReactNode;
  /** Seconds; 0 keeps it until it is hidden. */
  duration: number;
  /** Whether the screen below is blocked. */
  isBlocking: boolean;
  onEnd: () => void;
}

const ICONS: Partial<Record<ToastType, string>> = {
  success: GLYPHS.success,
  fail: GLYPHS.failure,
  offline: GLYPHS.offline,
};

const ignoreBackKey = (): void => undefined;

/** A short text over everything. Unless it blocks, the screen below can still be used. */
export const ToastView = ({ type, content, duration, isBlocking, onEnd }: Props) => {
  const [opacity] = useState(() => new Animated.Value(0));
  const icon = ICONS[type];

  useAnnouncement(typeof content === 'string' ? content : undefined);

  useEffect(() => (isBlocking ? captureBackKey(TOAST, ignoreBackKey) : undefined), [isBlocking]);

  useEffect(() => {
    const fadeTo = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: Theme.motion.picture,
        useNativeDriver: hasNativeDriver,
        isInteraction: false,
      });
    fadeTo(1).start();
    const timer = duration > 0 && setTimeout(() => fadeTo(0).start(onEnd), duration * 1000);
    return () => {
      if (timer) clearTimeout(timer);
      opacity.stopAnimation();
    };
  }, [duration, opacity, onEnd]);

  return (
    <View style={[Theme.absoluteFillObject, styles.window]} pointerEvents={isBlocking ? 'auto' : 'none'}>
      <Animated.View role="alert" style={[styles.box, (icon || type === 'loading') && styles.withIcon, { opacity }]}>
        {icon && <ZIcon type={icon} size={32} color={Theme.color_background} style={styles.icon} />}
        {type === 'loading' && <ToastDots />}
        {typeof content === 'string' || typeof content === 'number' ? (
          <Text style={styles.text}>{content}</Text>
        ) : (
          content
        )}
      </Animated.View>
    </View>
  );
};

const styles = Theme.createStyle({
  window: { alignItems: 'center', justifyContent: 'center' },
  box: {
    maxWidth: Theme.SCREEN_WIDTH - 64,
    paddingHorizontal: 16,
    paddingVertical: 10,
    alignItems: 'center',
    borderRadius: 10,
    backgroundColor: Theme.alpha(Theme.color_theme_darker, 0.88),
  },
  withIcon: { minWidth: 120, paddingVertical: 22 },
  icon: { height: 32, lineHeight: 32, marginBottom: 8 },
  text: { fontSize: 14, lineHeight: 20, color: Theme.color_background, textAlign: 'center' },
});
