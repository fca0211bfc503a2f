import { formatStrToJson } from '@/utils/common/formatStrToJson';

/* Messages from web pages to the app. They may contain anything: each field is checked before it is used. */

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

/**
 * Reads a message of the platform's or the customer service's pages: "redirect" has a link to open, "destroyed" asks to
 * close the page.
 */
export const readPageMessage = (text: string): { type: string; url: string } => {
  const { type, url } = formatStrToJson(text);
  return { type: textOf(type), url: textOf(url) };
};

interface ToolReport {
  /** The goods were uploaded. */
  isDistributed: boolean;
  /** An address to open in the phone's browser. */
  openBrowser: string;
  lifecycle: string;
}

/** Reads a message of a partner's upload tool. */
export const readToolReport = (text: string): ToolReport => {
  const { data } = formatStrToJson<{ data: Record<string, unknown> | null }>(text);
  const { distribution, openBrowser, lifecycle } = data ?? {};
  return {
    isDistributed: distribution !== undefined,
    openBrowser: textOf(openBrowser),
    lifecycle: textOf(lifecycle),
  };
};
