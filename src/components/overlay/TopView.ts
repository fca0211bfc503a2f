import type { ReactElement } from 'react';
import { createEvents } from '@/framework/events/createEvents';
import type { LiveStatus } from '@/framework/api/records/live';

export interface TopViewElement {
  /** Only one entry with the same name is shown. */
  name: string;
  /** Its React key is the name. */
  element: ReactElement;
  /** Called once when the entry has been removed, for whatever reason. */
  onGone?: () => void;
}

/** The live room shown above the screens; `hover` shows it in its small floating window. */
export interface LiveRoomConfig {
  id: number | string;
  show_status?: LiveStatus;
  hover?: boolean;
}

/** The name of the entry that is rendered on top of all others. */
export const TOAST = 'toast_on_top';

export const TOP_VIEW_EVT_TYPE = {
  ADD: 'add_top_view_el',
  REMOVE: 'remove_top_view_el',
  REMOVEALL: 'remove_all_top_views',
} as const;

export const LIVE_ROOM_TYPE = {
  SET: 'set_live_room',
  REMOVE: 'remove_live_room',
  HOVER: 'hover_live_room',
} as const;

export const topViewEvents = createEvents<{
  add_top_view_el: TopViewElement;
  remove_top_view_el: string;
  remove_all_top_views: undefined;
  set_live_room: LiveRoomConfig;
  remove_live_room: undefined;
  hover_live_room: undefined;
}>();

/** Shows and removes views above the screens, from any code. Does nothing unless a `Root` is mounted. */
export class TopView {
  /** The shown entries, the topmost last. */
  static elements: TopViewElement[] = [];

  static set(this: void, entry: TopViewElement): void {
    topViewEvents.emit(TOP_VIEW_EVT_TYPE.ADD, entry);
  }

  static remove(this: void, name: string): void {
    topViewEvents.emit(TOP_VIEW_EVT_TYPE.REMOVE, name);
  }

  static removeAll(this: void): void {
    topViewEvents.emit(TOP_VIEW_EVT_TYPE.REMOVEALL, undefined);
  }

  static setLiveRoom(this: void, config: LiveRoomConfig): void {
    topViewEvents.emit(LIVE_ROOM_TYPE.SET, config);
  }

  static RemoveLiveRoom(this: void): void {
    topViewEvents.emit(LIVE_ROOM_TYPE.REMOVE, undefined);
  }

  static HoverLiveRoom(this: void): void {
    topViewEvents.emit(LIVE_ROOM_TYPE.HOVER, undefined);
  }
}

/** Shows an entry and returns a function that removes it, but not a later one with the same name. */
export const showTopView = (entry: TopViewElement): (() => void) => {
  TopView.set(entry);
  return () => {
    if (TopView.elements.includes(entry)) TopView.remove(entry.name);
  };
};
