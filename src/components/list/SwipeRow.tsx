import type { ReactNode } from 'react';
import { Animated, PanResponder, Pressable, View } from 'react-native';
import { SafeStateComp } from '../base/SafeStateComp';
import { hasNativeDriver, isMotionReduced } from '../overlay/motion';
import * as Theme from '../theme/Theme';

export interface SwipeRowProps {
  /** Identifies the row's content: a recycled row closes when it gets another. */
  rowKey: number | string;
  actionsWidth: number;
  /** The row can't be swiped, for example while its list is being edited. */
  disabled?: boolean;
  /** Rendered as soon as the row starts to move. */
  renderActions: (close: () => void) => ReactNode;
  children: ReactNode;
}

/** A touch that moves this far, and more horizontally than vertically, moves the row. */
const DECISION = 10;
/** From this speed on, a flick opens or closes the row whatever its distance. */
const FLICK = 0.3;

let closeOpenRow: (() => void) | undefined;

/** Closes the open row. Lists call it when they start to scroll. */
export const closeSwipeRow = (): void => closeOpenRow?.();

/** A list row that is swiped to the left to show its actions. Only one is open at a time. */
export class SwipeRow extends SafeStateComp<SwipeRowProps, { isMoved: boolean }> {
  override state = { isMoved: false };

  private translateX = new Animated.Value(0);
  /** Offset of the row at the start of the drag, and at present. */
  private start = 0;
  private offset = 0;

  private gesture = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
      !this.props.disabled && Math.abs(dx) > DECISION && Math.abs(dx) > 2 * Math.abs(dy) && (dx < 0 || this.start < 0),
    onPanResponderGrant: () => this.begin(),
    onPanResponderMove: (_event, { dx }) => {
      this.offset = Math.min(0, Math.max(-this.props.actionsWidth, this.start + dx));
      this.translateX.setValue(this.offset);
    },
    onPanResponderRelease: (_event, { vx }) => this.end(vx),
    onPanResponderTerminate: () => this.end(0),
    // The list must not take over the touch.
    onPanResponderTerminationRequest: () => false,
  });

  override componentDidUpdate({ rowKey }: SwipeRowProps): void {
    if (rowKey === this.props.rowKey || !this.state.isMoved) return;
    this.translateX.setValue(0);
    this.snap(false);
  }

  override componentWillUnmount(): void {
    this.setUnmount();
    if (closeOpenRow === this.close) closeOpenRow = undefined;
  }

  close = (): void => this.snap(false);

  private begin(): void {
    if (closeOpenRow !== this.close) closeSwipeRow();
    closeOpenRow = this.close;
    this.setStateSafely({ isMoved: true });
  }

  private end(speed: number): void {
    this.snap(Math.abs(speed) > FLICK ? speed < 0 : this.offset < -this.props.actionsWidth / 2);
  }

  private snap(isOpen: boolean): void {
    this.start = isOpen ? -this.props.actionsWidth : 0;
    if (!isOpen && closeOpenRow === this.close) closeOpenRow = undefined;
    Animated.timing(this.translateX, {
      toValue: this.start,
      duration: isMotionReduced() ? 0 : Theme.motion.fold,
      easing: Theme.motion.curve,
      useNativeDriver: hasNativeDriver,
      isInteraction: false,
    }).start(({ finished }) => {
      if (finished && !isOpen) this.setStateSafely({ isMoved: false });
    });
  }

  override render() {
    const { actionsWidth, renderActions, children } = this.props;
    const { isMoved } = this.state;
    return (
      <View {...this.gesture.panHandlers} style={styles.row}>
        {isMoved && <View style={[styles.actions, { width: actionsWidth }]}>{renderActions(this.close)}</View>}
        <Animated.View style={{ transform: [{ translateX: this.translateX }] }}>
          {children}
          {/* While the row is open, a press on it only closes it. */}
          {isMoved && (
            <Pressable role="button" aria-label="收起" onPress={this.close} style={Theme.absoluteFillObject} />
          )}
        </Animated.View>
      </View>
    );
  }
}

const styles = Theme.createStyle({
  // Dragging with a mouse would select the texts.
  row: { overflow: 'hidden', userSelect: 'none' },
  actions: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
});
