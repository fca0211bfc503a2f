/**
 * The gateway's signatures need only these hashes: builds leave out the rest of the library
 * (scripts/lib/usedParts.cjs).
 */
export { md5 } from '@noble/hashes/legacy.js';
export { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
