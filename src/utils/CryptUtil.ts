import { cbc } from '@noble/ciphers/aes.js';
import { DataBuffer } from '@/network/DataBuffer';

const BLOCK = 16;
const NO_VECTOR = new Uint8Array(BLOCK);

const cipher = (key: string | Uint8Array) =>
  cbc(typeof key === 'string' ? new TextEncoder().encode(key) : key, NO_VECTOR);

/** The game socket's cipher: AES in CBC mode, padded, with an initialisation vector of zeros. */
export class CryptUtil {
  /** The length of `length` bytes once enciphered: padded to whole blocks, by at least one byte. */
  static cipherLength(length: number): number {
    return (Math.floor(length / BLOCK) + 1) * BLOCK;
  }

  /** Appends the enciphered unread bytes of `buffer` to `result`. */
  static encryptAES(
    buffer: DataBuffer,
    key: string | Uint8Array,
    result = new DataBuffer(),
  ): DataBuffer {
    const bytes = buffer.unread;
    cipher(key).encrypt(bytes, result.append(CryptUtil.cipherLength(bytes.length)));
    return result;
  }

  /** Appends the deciphered unread bytes of `buffer` to `result`; throws when they are damaged. */
  static decryptAES(buffer: DataBuffer, key: string | Uint8Array, result?: DataBuffer): DataBuffer {
    const plain = cipher(key).decrypt(buffer.unread);
    if (!result) {
      return new DataBuffer(plain);
    }
    result.writeBinary(plain);
    return result;
  }
}
