/** What a room plays, live or recorded, as the room around it sees it. */
export interface Stage {
  pause: () => void;
  /** Closes what lies over the picture; false where there is nothing. */
  closeOverlay: () => boolean;
}

/** How a room resumes after a failure. */
export interface Playhead {
  isPaused: boolean;
  /** Of a recording, in seconds. */
  time: number;
  rate: number;
}
