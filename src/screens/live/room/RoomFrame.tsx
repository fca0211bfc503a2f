import { useEffect, useEffectEvent, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { dragKeys } from '@/components/form/dragKeys';
import { PressArea } from '@/components/form/PressArea';
import { GLYPHS } from '@/components/icon/GLYPHS';
import { ZIcon } from '@/components/icon/ZIcon';
import { FocusScope } from '@/components/overlay/FocusScope';
import { recordViewChange } from '@/components/overlay/secondTap';
import { captureBackKey } from '@/components/overlay/captureBackKey';
import { PageStatusBar } from '@/components/page/PageStatusBar';
import { useMeasures } from '@/components/theme/Measures';
import * as Theme from '@/components/theme/Theme';
import { WindowDrag } from './WindowDrag';
import { hoverHeight, hoverWidth } from './windowPosition';

interface Props {
  isSmall: boolean;
  /** Back to the whole screen. */
  onExpand: () => void;
  onClose: () => void;
  /** The back key, while the room has the whole screen. */
  onBack: () => void;
  children: ReactNode;
}

/** Shows a room full screen or in the small window. Only the styles differ, so the video plays on. */
export const RoomFrame = ({ isSmall, onExpand, onClose, onBack, children }: Props) => {
  const [isLifted, setLifted] = useState(false);
  const [drag] = useState(() => new WindowDrag(setLifted));
  const back = useEffectEvent(onBack);
  const measures = useMeasures();

  // A folded phone has less room.
  useEffect(() => drag.moveBy(0, 0), [drag, measures]);
  useEffect(recordViewChange, [isSmall]);
  useEffect(() => (isSmall ? undefined : captureBackKey('live_room', () => back(), '')), [isSmall]);

  const expand = (): void => {
    if (!drag.hasJustMoved) onExpand();
  };
  return (
    <FocusScope
      isOpen={!isSmall}
      role={isSmall ? 'group' : 'dialog'}
      aria-label="直播间"
      onAccessibilityEscape={onBack}
      {...(isSmall && drag.responder.panHandlers)}
      style={
        isSmall
          ? [
              styles.small,
              isLifted ? Theme.depth.overlay : Theme.depth.floating,
              { transform: drag.pan.getTranslateTransform() },
            ]
          : styles.full
      }
    >
      <View style={[styles.content, isSmall && styles.smallContent]}>{children}</View>
      {isSmall && (
        <PressArea
          aria-label="回到直播间"
          pressedOpacity={1}
          delayLongPress={350}
          onPress={expand}
          onLongPress={drag.lift}
          onPressOut={drag.release}
          accessibilityActions={[{ name: 'move', label: '移动小窗' }]}
          onAccessibilityAction={drag.moveToNextCorner}
          {...dragKeys(drag.moveBy)}
          style={Theme.absoluteFillObject}
        />
      )}
      {!isSmall && <PageStatusBar barStyle="light-content" />}
      <PressArea
        aria-label="关闭直播间"
        hitSlop={isSmall ? 6 : 4}
        onPress={onClose}
        style={isSmall ? styles.smallClose : styles.close}
      >
        <ZIcon type={GLYPHS.closeCard} size={isSmall ? 12 : 18} color={Theme.color_background} style={styles.cross} />
      </PressArea>
    </FocusScope>
  );
};

const RADIUS = 8;

const styles = Theme.createStyle({
  full: { ...Theme.absoluteFillObject, backgroundColor: '#000' },
  small: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: hoverWidth,
    height: hoverHeight,
    borderRadius: RADIUS,
    backgroundColor: '#000',
    // The page beneath doesn't scroll under the dragging finger.
    ...({ touchAction: 'none' } as object),
  },
  content: { flex: 1 },
  smallContent: { borderWidth: 1, borderColor: Theme.color_background, borderRadius: RADIUS, overflow: 'hidden' },
  close: {
    position: 'absolute',
    top: Theme.TOP_OFFSET,
    right: 0,
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cross: { textShadowColor: Theme.mask_color, textShadowRadius: 3, textShadowOffset: { width: 0, height: 0 } },
  smallClose: {
    position: 'absolute',
    top: 8,
    right: 4,
    width: 28,
    height: 28,
    borderRadius: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.alpha('#000000', 0.3),
  },
});
