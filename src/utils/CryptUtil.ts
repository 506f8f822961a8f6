import { cbc } from '@noble/ciphers/aes.js';
import { DataBuffer } from '@/network/DataBuffer';

const NO_VECTOR = new Uint8Array(16);

const bytesOf = (key: string | Uint8Array) =>
  typeof key === 'string' ? new TextEncoder().encode(key) : key;

/** The game socket's cipher: AES in CBC mode, padded, with an initialisation vector of zeros. */
export class CryptUtil {
  /** Appends the enciphered unread bytes of `buffer` to `result`. */
  static encryptAES(
    buffer: DataBuffer,
    key: string | Uint8Array,
    result = new DataBuffer(),
  ): DataBuffer {
    result.writeBinary(cbc(bytesOf(key), NO_VECTOR).encrypt(buffer.unread));
    return result;
  }

  /** Appends the deciphered unread bytes of `buffer` to `result`; throws when they are damaged. */
  static decryptAES(
    buffer: DataBuffer,
    key: string | Uint8Array,
    result = new DataBuffer(),
  ): DataBuffer {
    result.writeBinary(cbc(bytesOf(key), NO_VECTOR).decrypt(buffer.unread));
    return result;
  }
}
