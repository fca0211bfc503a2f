import { Animated, PanResponder } from 'react-native';
import { monotonicNow } from '@/platform/monotonicClock';
import { clampToScreen, initialPosition, type WindowPosition } from './windowPosition';

/** In the browser a drag ends with a click. */
const CLICK = 100;

/** Drags the small window after a long press: a quick swipe is for the page beneath. */
export class WindowDrag {
  private position = initialPosition;
  private dragStart = initialPosition;
  private canMove = false;
  private isMoving = false;
  private endedAt = 0;
  readonly pan = new Animated.ValueXY(initialPosition);

  constructor(private readonly onLift: (isLifted: boolean) => void) {}

  readonly responder = PanResponder.create({
    onMoveShouldSetPanResponderCapture: () => this.canMove,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => {
      this.dragStart = this.position;
      this.isMoving = true;
    },
    onPanResponderMove: (_event, { dx, dy }) => this.moveTo({ x: this.dragStart.x + dx, y: this.dragStart.y + dy }),
    onPanResponderRelease: () => this.end(),
    onPanResponderTerminate: () => this.end(),
  });

  lift = (): void => {
    this.canMove = true;
    this.onLift(true);
  };

  /** Ends a long press without a drag. While dragging, the pan responder reports the end. */
  release = (): void => {
    if (!this.isMoving) this.end();
  };

  private end(): void {
    if (!this.canMove) return;
    this.canMove = false;
    this.isMoving = false;
    this.endedAt = monotonicNow();
    this.onLift(false);
  }

  get hasJustMoved(): boolean {
    return monotonicNow() - this.endedAt < CLICK;
  }

  moveBy = (dx: number, dy: number): void => this.moveTo({ x: this.position.x + dx, y: this.position.y + dy });

  /** For screen readers, which can't drag. */
  moveToNextCorner = (): void => {
    const isLow = this.position.y >= initialPosition.y;
    this.moveTo({ x: isLow ? this.position.x : initialPosition.x - this.position.x, y: isLow ? 0 : initialPosition.y });
  };

  private moveTo(position: WindowPosition): void {
    this.position = clampToScreen(position);
    this.pan.setValue(this.position);
  }
}
