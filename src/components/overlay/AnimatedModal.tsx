import { useEffect, useState, type ReactNode } from 'react';
import { Animated, KeyboardAvoidingView, View, type StyleProp, type ViewStyle } from 'react-native';
import * as Theme from '../theme/Theme';
import { Backdrop } from './Backdrop';
import { FocusScope } from './FocusScope';
import { animateTo, isMotionReduced } from './motion';
import { recordViewChange } from './secondTap';
import { captureBackKey } from './captureBackKey';
import { useSheetDrag } from './useSheetDrag';

export type ModalAnimation = 'none' | 'fade' | 'slide';

export const maskColor = 'rgba(0, 0, 0, 0.5)';

export interface AnimatedModalProps {
  /** Distinguishes its back handler from those of other open modals. */
  modalKey: string;
  visible: boolean;
  animationType: ModalAnimation;
  isDimmed: boolean;
  role?: 'alertdialog' | 'dialog';
  label?: string;
  contentWrapperStyle?: StyleProp<ViewStyle>;
  keyboardVerticalOffset?: number;
  /** The functions below must be stable. */
  onPressOutside: () => void;
  onRequestClose: () => void;
  /** The closing animation has ended. */
  onModalHide: () => void;
  children?: ReactNode;
}

/** A layer over the whole window: the mask, and the content in its middle or, with "slide", at the bottom. */
export const AnimatedModal = (props: AnimatedModalProps) => {
  const { modalKey, visible, animationType, onPressOutside, onRequestClose, onModalHide } = props;
  const [progress] = useState(() => new Animated.Value(0));
  const sheet = useSheetDrag(progress, onPressOutside);
  const isSheet = animationType === 'slide';

  useEffect(
    () => (visible ? captureBackKey(`cModal ${modalKey}`, onRequestClose, modalKey) : undefined),
    [visible, modalKey, onRequestClose],
  );

  // While it is closing, touches already reach what is below.
  useEffect(recordViewChange, [visible]);

  useEffect(() => {
    const end = (): void => {
      if (!visible) onModalHide();
    };
    if (animationType === 'none') {
      progress.setValue(visible ? 1 : 0);
      end();
      return undefined;
    }
    const animation = animateTo(progress, visible ? 1 : 0);
    let isLatest = true;
    // A finger that is still dragging the sheet interrupts the animation: the modal then closes at once.
    animation.start(() => isLatest && end());
    return () => {
      isLatest = false;
      animation.stop();
    };
  }, [animationType, visible, progress, onModalHide]);

  const isSliding = isSheet && !isMotionReduced();
  // In the browser each layer has to let presses through itself.
  const through = visible ? 'box-none' : 'none';
  const appearance = isSliding ? { transform: [{ translateY: sheet.translateY }] } : { opacity: progress };

  return (
    <View aria-hidden={!visible} style={Theme.absoluteFillObject} pointerEvents={visible ? 'auto' : 'none'}>
      {props.isDimmed && <Animated.View style={[Theme.absoluteFillObject, styles.mask, { opacity: progress }]} />}
      <Backdrop style={[Theme.absoluteFillObject, styles.outside]} onPress={onPressOutside} />
      <KeyboardAvoidingView
        behavior="padding"
        keyboardVerticalOffset={props.keyboardVerticalOffset}
        pointerEvents={through}
        style={styles.window}
      >
        <FocusScope
          isOpen={visible}
          role={props.role}
          aria-label={props.label}
          onAccessibilityEscape={onRequestClose}
          onLayout={sheet.onWindowLayout}
          pointerEvents={through}
          style={[styles.box, !isSheet && styles.centred, props.contentWrapperStyle, appearance]}
          {...(isSheet && sheet.panHandlers)}
        >
          {isSheet && <View style={styles.blank} pointerEvents="none" onLayout={sheet.onBlankLayout} />}
          {props.children}
        </FocusScope>
      </KeyboardAvoidingView>
    </View>
  );
};

const styles = Theme.createStyle({
  mask: { backgroundColor: maskColor },
  outside: { cursor: 'auto' },
  window: { flex: 1 },
  box: { flex: 1, width: '100%', alignItems: 'center', paddingBottom: Theme.IPHONE_X_LANDSCOPE },
  centred: { justifyContent: 'center' },
  blank: { flex: 1 },
});
