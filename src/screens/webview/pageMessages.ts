import { formatStrToJson } from '../../utils/common/formatStrToJson';

/* What shown pages say to the app. Anything may stand in a message: each field is checked before it is used. */

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

/** A page of the platform or of its customer service: "redirect" names a link to follow, "destroyed" wants it closed. */
export const readPageMessage = (text: string): { type: string; url: string } => {
  const { type, url } = formatStrToJson(text);
  return { type: textOf(type), url: textOf(url) };
};

interface ToolReport {
  /** The goods were handed over. */
  isDistributed: boolean;
  /** An address for the phone's browser. */
  openBrowser: string;
  lifecycle: string;
}

/** A page of a partner's upload tool. */
export const readToolReport = (text: string): ToolReport => {
  const { data } = formatStrToJson<{ data: Record<string, unknown> | null }>(text);
  const { distribution, openBrowser, lifecycle } = data ?? {};
  return {
    isDistributed: distribution !== undefined,
    openBrowser: textOf(openBrowser),
    lifecycle: textOf(lifecycle),
  };
};
