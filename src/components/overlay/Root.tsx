import { Component, useLayoutEffect, type ComponentType, type ReactNode } from 'react';
import { Keyboard, View, type GestureResponderEvent } from 'react-native';
import { RedrawOnResize } from '../base/RedrawOnResize';
import { overlaysAside } from '@/framework/navigation/backHandlers';
import * as Theme from '../theme/Theme';
import { recordTouch } from './lastTouchTime';
import { OverlayBoundary } from './OverlayBoundary';
import { OverlayLayer } from './OverlayLayer';
import { recordViewChange, recordTouchPosition } from './secondTap';
import {
  LIVE_ROOM_TYPE,
  TOAST,
  TOP_VIEW_EVT_TYPE,
  TopView,
  topViewEvents,
  type LiveRoomConfig,
  type TopViewElement,
} from './TopView';
import { useIsCovered } from './useFocusScope';
import { watchLogin } from './watchLogin';

export interface LivePlayerProps extends LiveRoomConfig {
  controller: Root;
  removeLive: () => void;
}

interface Props {
  children?: ReactNode;
}

interface State {
  elements: TopViewElement[];
  liveVisible: boolean;
  liveConfig: LiveRoomConfig | null;
}

/** Rendered before the content, so that it is subscribed before the content shows its first overlay. */
const EventListeners = ({ listen }: { listen: () => () => void }) => {
  useLayoutEffect(listen, [listen]);
  return null;
};

/** Records every touch on the screens without handling it. */
const recordScreenTouch = (touch: GestureResponderEvent): boolean => {
  recordTouch();
  recordTouchPosition(touch);
  return false;
};

/** The app's content, hidden from the phones' screen readers while a dialog is open. */
const Screens = ({ children }: Props) => (
  <View
    style={styles.window}
    aria-hidden={useIsCovered() || undefined}
    onStartShouldSetResponderCapture={recordScreenTouch}
  >
    {children}
  </View>
);

const isToast = ({ name }: TopViewElement): boolean => name === TOAST;

/**
 * Renders the app's content, above it the floating live room, then all overlays in the order in which they were opened,
 * and the toast on top.
 */
export class Root extends Component<Props, State> {
  /** The live rooms' player, set at start-up. */
  static livePlayer: ComponentType<LivePlayerProps> | null = null;

  static set = TopView.set;
  static remove = TopView.remove;
  static removeAll = TopView.removeAll;
  static setLiveRoom = TopView.setLiveRoom;
  static RemoveLiveRoom = TopView.RemoveLiveRoom;
  static HoverLiveRoom = TopView.HoverLiveRoom;

  static get elements(): TopViewElement[] {
    return TopView.elements;
  }

  static set elements(elements: TopViewElement[]) {
    TopView.elements = elements;
  }

  override state: State = { elements: [], liveVisible: false, liveConfig: null };

  /**
   * Part of each entry's React key: an entry that was removed and shown again is mounted anew, one that was replaced is
   * updated.
   */
  private mountIds = new Map<string, number>();
  private lastMountId = 0;

  private listen = (): (() => void) => {
    TopView.elements = [];
    overlaysAside.clear();
    const stops = [
      watchLogin(this.makeRoomForLogin),
      topViewEvents.on(TOP_VIEW_EVT_TYPE.ADD, this.setTopView),
      topViewEvents.on(TOP_VIEW_EVT_TYPE.REMOVE, this.removeTopView),
      topViewEvents.on(TOP_VIEW_EVT_TYPE.REMOVEALL, this.removeAllTopView),
      topViewEvents.on(LIVE_ROOM_TYPE.SET, this.setLiveRoom),
      topViewEvents.on(LIVE_ROOM_TYPE.REMOVE, this.removeLiveRoom),
      topViewEvents.on(LIVE_ROOM_TYPE.HOVER, this.hoverLiveRoom),
    ];
    return () => stops.forEach((stop) => stop());
  };

  setTopView = (entry: TopViewElement): void => {
    if (!this.mountIds.has(entry.name)) {
      this.mountIds.set(entry.name, (this.lastMountId += 1));
      if (entry.name !== TOAST) recordViewChange();
    }
    this.setElements([...TopView.elements.filter(({ name }) => name !== entry.name), entry]);
  };

  /** All that lies over the screens comes back with its page, if its user does. */
  private makeRoomForLogin = (isOpen: boolean, isBack: boolean): void => {
    if (!isOpen && !isBack) [...overlaysAside].forEach(this.removeTopView);
    overlaysAside.clear();
    if (isOpen) TopView.elements.forEach(({ name }) => overlaysAside.add(name));
    this.setElements([...TopView.elements]);
  };

  removeTopView = (name: string): void => {
    overlaysAside.delete(name);
    if (this.mountIds.delete(name) && name !== TOAST) recordViewChange();
    this.setElements(TopView.elements.filter((entry) => entry.name !== name));
  };

  removeAllTopView = (): void => {
    this.mountIds.clear();
    overlaysAside.clear();
    recordViewChange();
    this.setElements([]);
  };

  private setElements(elements: TopViewElement[]): void {
    const gone = TopView.elements.filter((entry) => !elements.includes(entry));
    TopView.elements = elements;
    this.setState({ elements }, () => gone.forEach((entry) => entry.onGone?.()));
  }

  setLiveRoom = (liveConfig: LiveRoomConfig): void => {
    Keyboard.dismiss();
    this.setState({ liveVisible: true, liveConfig });
  };

  removeLiveRoom = (): void => this.setState({ liveVisible: false, liveConfig: null });

  hoverLiveRoom = (): void =>
    this.setState(({ liveVisible, liveConfig }) =>
      liveVisible && liveConfig ? { liveConfig: { ...liveConfig, hover: true } } : null,
    );

  override render() {
    const { elements, liveVisible, liveConfig } = this.state;
    const LivePlayer = Root.livePlayer;
    const inOrder = [...elements.filter((entry) => !isToast(entry)), ...elements.filter(isToast)];
    return (
      <View style={styles.window}>
        <EventListeners listen={this.listen} />
        <Screens>{this.props.children}</Screens>
        <View style={Theme.absoluteFillObject} pointerEvents="box-none">
          {liveVisible && liveConfig && LivePlayer && (
            // Android draws a view with a shadow above its siblings, so the overlays are in a layer of their own.
            <View collapsable={false} pointerEvents="box-none" style={Theme.absoluteFillObject}>
              <OverlayBoundary onFail={this.removeLiveRoom}>
                <LivePlayer {...liveConfig} controller={this} removeLive={this.removeLiveRoom} />
              </OverlayBoundary>
            </View>
          )}
          {inOrder.map(({ name, element }) => (
            <OverlayBoundary key={`${name} ${this.mountIds.get(name)}`} onFail={() => TopView.remove(name)}>
              <OverlayLayer isAside={overlaysAside.has(name)}>
                <RedrawOnResize>{element}</RedrawOnResize>
              </OverlayLayer>
            </OverlayBoundary>
          ))}
        </View>
      </View>
    );
  }
}

const styles = Theme.createStyle({
  window: { flex: 1 },
});
