import { formatStrToJson } from '../../utils/common/formatStrToJson';

/** What the page of a partner's upload tool tells the app. */
export interface ToolReport {
  /** Set in any way: the goods were handed over. */
  distribution?: unknown;
  /** An address for the phone's browser. */
  openBrowser?: string;
  lifecycle?: string;
}

export const readToolReport = (text: string): ToolReport => formatStrToJson<{ data: ToolReport }>(text).data ?? {};
