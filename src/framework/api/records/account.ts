/** The kind of phone, as account calls name it: 11 Android, 12 iOS. */
export type DeviceChannel = 11 | 12;

/** What a code by SMS is for. */
export type SmsTemplate = 'default' | 'bindPhone' | 'changePhone';

/** Where a code went: to a phone, or to whatever the user signs in with. */
export type CodeReceiver = { phone: string; login_id?: never } | { login_id: string; phone?: never };

/** A page of the help centre; `content` is HTML. */
export interface HelpInfo {
  id: number;
  title: string;
  content?: string;
}
