/** "handedOver": Android never says whether something was sent then, or the sheet only closed. */
export type SheetOutcome = 'shared' | 'handedOver' | 'cancelled';

/** The phone's own sheet of apps to share to. It needs no permission. Each answers when the user is back. */
export interface SystemShare {
  text: (text: string) => Promise<SheetOutcome>;
  /** Files of the phone. Some apps take the text along, others only the pictures. */
  pictures: (files: readonly string[], text?: string) => Promise<SheetOutcome>;
}
