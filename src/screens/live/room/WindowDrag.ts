import { Animated, PanResponder } from 'react-native';
import { monotonicNow } from '../../../platform/monotonicClock';
import { onScreen, startPlace, type Place } from './windowPlace';

/** In the browser a drag ends with a click. */
const CLICK = 100;

/** Moves the small window. A finger has to rest on it first: a quick swipe is meant for the page beneath. */
export class WindowDrag {
  private place = startPlace;
  private from = startPlace;
  private canMove = false;
  private isMoving = false;
  private endedAt = 0;
  readonly pan = new Animated.ValueXY(startPlace);

  constructor(private readonly onLift: (isLifted: boolean) => void) {}

  readonly responder = PanResponder.create({
    onMoveShouldSetPanResponderCapture: () => this.canMove,
    onPanResponderTerminationRequest: () => false,
    onPanResponderGrant: () => {
      this.from = this.place;
      this.isMoving = true;
    },
    onPanResponderMove: (_event, { dx, dy }) => this.moveTo({ x: this.from.x + dx, y: this.from.y + dy }),
    onPanResponderRelease: () => this.end(),
    onPanResponderTerminate: () => this.end(),
  });

  lift = (): void => {
    this.canMove = true;
    this.onLift(true);
  };

  /** The finger has gone, or the drag has taken it from what it rested on. */
  letGo = (): void => {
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

  moveBy = (dx: number, dy: number): void => this.moveTo({ x: this.place.x + dx, y: this.place.y + dy });

  /** For screen readers, which drag nothing: into the next corner. */
  moveOn = (): void => {
    const isLow = this.place.y >= startPlace.y;
    this.moveTo({ x: isLow ? this.place.x : startPlace.x - this.place.x, y: isLow ? 0 : startPlace.y });
  };

  private moveTo(place: Place): void {
    this.place = onScreen(place);
    this.pan.setValue(this.place);
  }
}
