import { createCipheriv, createDecipheriv, createHash } from 'node:crypto';
import { keys } from '@/config/settings';

const CIPHER = 'aes-256-cbc';
const NO_VECTOR = Buffer.alloc(16);

/** Bytes before a frame's cipher text, and before a request in its plain text. */
const LENGTH = 4;
const HEAD = 20;

/** Message of a client: the number of its frame, the id, and the packed record. */
export interface Parcel {
  readonly tick: number;
  readonly id: number;
  readonly body: Buffer;
}

/** Packs an answer's id and what follows it into a frame. */
export function closeFrame(id: number, ...parts: Buffer[]): Buffer {
  const head = Buffer.alloc(4);
  head.writeInt32LE(id);
  const cipher = createCipheriv(CIPHER, keys.session, NO_VECTOR);
  const plain = Buffer.concat([head, ...parts]);
  const frame = Buffer.concat([Buffer.alloc(LENGTH), cipher.update(plain), cipher.final()]);
  frame.writeInt32LE(frame.length);
  return frame;
}

/** Throws when the frame was not made with the key, or has changed on its way. */
export function openFrame(frame: Buffer): Parcel {
  const cipher = createDecipheriv(CIPHER, keys.session, NO_VECTOR);
  const plain = Buffer.concat([cipher.update(frame.subarray(LENGTH)), cipher.final()]);
  const message = plain.subarray(HEAD);
  const digest = createHash('md5').update(message).digest();
  if (!digest.equals(plain.subarray(4, HEAD))) throw new Error('wrong digest');
  return { tick: plain.readInt32LE(), id: message.readInt32LE(), body: message.subarray(4) };
}
