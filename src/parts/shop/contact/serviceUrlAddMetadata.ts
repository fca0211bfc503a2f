import { isIOS } from '@/components/theme/Theme';

export type ServiceUrlMetadata = readonly { name: string; value: string }[];

const escapeChinese = (text: string): string =>
  text.replace(/[\u4E00-\u9FA5]/g, (character) => `\\u${character.charCodeAt(0).toString(16)}`);

const entryOf = (text: string): [string, string] => {
  const at = text.indexOf('=');
  return at < 0 ? [text, ''] : [text.slice(0, at), text.slice(at + 1)];
};

/** Adds to a customer service link which page the user comes from. An invalid link stays as it is. */
export const serviceUrlAddMetadata = (url: string, added: ServiceUrlMetadata = []): string => {
  try {
    const at = url.indexOf('?');
    const page = at < 0 ? url : url.slice(0, at);
    const query = new Map(
      at < 0
        ? []
        : url
            .slice(at + 1)
            .split('&')
            .filter(Boolean)
            .map(entryOf),
    );
    const encoded = query.get('metadata');
    const entries = encoded ? (JSON.parse(decodeURIComponent(encoded)) as ServiceUrlMetadata) : [];
    const metadata = escapeChinese(JSON.stringify([...entries, ...added]));
    // The web view of iOS encodes the address itself.
    query.set('metadata', isIOS ? metadata : encodeURIComponent(metadata));
    return `${page}?${[...query].map(([name, value]) => `${name}=${value}`).join('&')}`;
  } catch (error) {
    console.log('客服链接未补充', error);
    return url;
  }
};
