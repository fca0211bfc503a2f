/** What the gateway's signatures need of a library of hashes: builds hold no more of it (scripts/lib/usedParts.cjs). */
export { md5 } from '@noble/hashes/legacy.js';
export { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
