import type { ReactNode } from 'react';
import { Animated, PanResponder, Pressable, View } from 'react-native';
import { SafeStateComp } from '../base/SafeStateComp';
import { hasNativeDriver, isMotionReduced } from '../overlay/motion';
import * as Theme from '../theme/Theme';

export interface SwipeRowProps {
  /** Names what the row shows: a recycled row closes when it gets something else. */
  rowKey: number | string;
  actionsWidth: number;
  /** The row stays where it is, as while its list is being edited. */
  disabled?: boolean;
  /** Drawn from the moment when the row starts to move. */
  renderActions: (close: () => void) => ReactNode;
  children: ReactNode;
}

/** A finger that goes this far aside, and more aside than up or down, moves the row. */
const DECISION = 10;
/** At this speed a flick decides, whatever its length. */
const FLICK = 0.3;

let closeOpenRow: (() => void) | undefined;

/** Closes the row whose actions can be seen, for lists that begin to scroll. */
export const closeSwipeRow = (): void => closeOpenRow?.();

/** A list row that shows actions behind its right end when it is swiped to the left. One is open at a time. */
export class SwipeRow extends SafeStateComp<SwipeRowProps, { isMoved: boolean }> {
  override state = { isMoved: false };

  private translateX = new Animated.Value(0);
  /** Offset of the row at the start of the drag, and now. */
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
    // The list must not take the finger back.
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
          {/* While the row is aside, a press on it only brings it back. */}
          {isMoved && (
            <Pressable role="button" aria-label="收起" onPress={this.close} style={Theme.absoluteFillObject} />
          )}
        </Animated.View>
      </View>
    );
  }
}

const styles = Theme.createStyle({
  // A mouse would mark the texts that it passes.
  row: { overflow: 'hidden', userSelect: 'none' },
  actions: { position: 'absolute', top: 0, right: 0, bottom: 0, flexDirection: 'row' },
});
