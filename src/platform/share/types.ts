/** The phone's own sheet of apps to share to. It needs no permission. Each answers false when the user gave up. */
export interface SystemShare {
  text: (text: string) => Promise<boolean>;
  /** Files of the phone. Some apps take the text along, others only the pictures. */
  pictures: (files: readonly string[], text?: string) => Promise<boolean>;
}
