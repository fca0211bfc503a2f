import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** 32 hexadecimal characters, in lower case. */
export const md5OfText = (text: string): string => bytesToHex(md5(utf8ToBytes(text)));
