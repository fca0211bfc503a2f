/** The kind of phone, as account calls name it: 11 Android, 12 iOS. */
export type DeviceChannel = 11 | 12;

/** The purpose of a code sent by SMS. */
export type SmsTemplate = 'default' | 'bindPhone' | 'changePhone';

/** The recipient of a code: a phone number, or the id that the user signs in with. */
export type CodeReceiver = { phone: string; login_id?: never } | { login_id: string; phone?: never };

/** A page of the help centre; `content` is HTML. */
export interface HelpInfo {
  id: number;
  title: string;
  content?: string;
}
