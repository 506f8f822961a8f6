import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { keys } from '@/config/settings';
import { storage } from '@/engine/storage';

const MARK = 'Salted__';
const SALT_END = 16;

/**
 * Small values that outlive the app. Each is kept as JSON in the salted format of `openssl enc`, so
 * that what is stored cannot be read as it stands.
 */
export class StorageMgr {
  private static _instance?: StorageMgr;

  static get instance(): StorageMgr {
    StorageMgr._instance ??= new StorageMgr();
    return StorageMgr._instance;
  }

  set(key: string, value: unknown): void {
    storage.setItem(key, encrypt(JSON.stringify(value)));
  }

  /** Stored value, or `otherwise`; null in place of "", 0 and the like. */
  get<Value = string>(key: string, otherwise?: Value): Value | null {
    const text = decrypt(storage.getItem(key) ?? '');
    if (!text) {
      return otherwise || null;
    }
    try {
      return JSON.parse(text);
    } catch {
      return text as Value;
    }
  }

  rm(key: string): void {
    storage.removeItem(key);
  }
}

function encrypt(text: string): string {
  const salt = crypto.getRandomValues(new Uint8Array(SALT_END - MARK.length));
  const bytes = concatBytes(utf8ToBytes(MARK), salt, cipher(salt).encrypt(utf8ToBytes(text)));
  return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
}

/** Gives "" for a text that somebody else has stored, or under another pass phrase. */
function decrypt(stored: string): string {
  try {
    const bytes = Uint8Array.from(atob(stored), (character) => character.charCodeAt(0));
    const text = cipher(bytes.subarray(MARK.length, SALT_END)).decrypt(bytes.subarray(SALT_END));
    return new TextDecoder('utf-8', { fatal: true }).decode(text);
  } catch {
    return '';
  }
}

/** The key and the first vector are chained digests of pass phrase and salt. */
function cipher(salt: Uint8Array) {
  const secret = concatBytes(utf8ToBytes(keys.storage), salt);
  const first = md5(secret);
  const second = md5(concatBytes(first, secret));
  const third = md5(concatBytes(second, secret));
  return cbc(concatBytes(first, second), third);
}
