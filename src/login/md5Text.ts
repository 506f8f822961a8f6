import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** The digest of a text as 32 small hexadecimal digits, as tickets and signs carry it. */
export function md5Text(text: string): string {
  return bytesToHex(md5(utf8ToBytes(text)));
}
