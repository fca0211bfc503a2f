import { bytesToHex, md5, utf8ToBytes } from '../../../platform/lazyCode/usedHashes';

/** 32 hexadecimal characters, in lower case. */
export const md5OfText = (text: string): string => bytesToHex(md5(utf8ToBytes(text)));
