/** "handedOver": Android doesn't report whether something was sent or the sheet was only closed. */
export type SheetOutcome = 'shared' | 'handedOver' | 'cancelled';

/** The phone's own sheet of apps to share to. It needs no permission. Each call resolves when the user is back. */
export interface SystemShare {
  text: (text: string) => Promise<SheetOutcome>;
  /** Files of the phone. Some apps accept the text too, others only the pictures. */
  pictures: (files: readonly string[], text?: string) => Promise<SheetOutcome>;
}
