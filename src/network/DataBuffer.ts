import { exactId, numberFor } from './exactId';
import { decodeText, encodeText, textLength } from './text';

/** Origin of a seek. */
export enum Anchor {
  BEGIN,
  CUR,
  END,
}

const HIGH = 2 ** 32;

/** Turns two halves into a floating-point number and back. */
const halves = new DataView(new ArrayBuffer(8));

/** Combines both halves into one number, which is an approximation beyond 2^53. */
function whole(high: number, low: number): number {
  const value = high * HIGH + low;
  return Number.isSafeInteger(value) ? value : numberFor((BigInt(high) << 32n) + BigInt(low));
}

const clamp = (place: number, end: number) => Math.max(0, Math.min(place, end));

/**
 * A growing block of bytes with a place to read from and a place to write to; numbers are
 * little-endian. A read past the written bytes gives 0 and still moves on by its full width, so
 * that loops over a message that was cut short come to an end.
 */
export class DataBuffer {
  static readonly INIT_MEM_SIZE = 2048;

  /** The smallest block that a growth allocates. */
  initSize = DataBuffer.INIT_MEM_SIZE;

  private _bytes: Uint8Array<ArrayBuffer>;
  private _readPos = 0;
  private _writePos = 0;

  /** Wraps `block` without copying it, all of it unread; without one the buffer starts empty. */
  constructor(block?: ArrayBuffer | Uint8Array<ArrayBuffer>) {
    const memory = block ?? new ArrayBuffer(DataBuffer.INIT_MEM_SIZE);
    this._bytes = memory instanceof ArrayBuffer ? new Uint8Array(memory) : memory;
    if (block) {
      this._writePos = this.capacity;
    }
  }

  get capacity(): number {
    return this._bytes.length;
  }

  get readPos(): number {
    return this._readPos;
  }

  get readAvailable(): number {
    return Math.max(0, this._writePos - this._readPos);
  }

  /** The unread bytes themselves, not a copy: good until the next write. */
  get unread(): Uint8Array<ArrayBuffer> {
    return this._bytes.subarray(this._writePos - this.readAvailable, this._writePos);
  }

  seekRead(offset: number, anchor = Anchor.CUR): void {
    const base = [0, this._readPos, this._writePos][anchor]!;
    this._readPos = clamp(base + offset, this._writePos);
  }

  /** Moving back cuts off a tail; from `END` nothing moves. */
  seekWrite(offset: number, anchor = Anchor.CUR): void {
    if (anchor === Anchor.END) {
      return;
    }
    const base = anchor === Anchor.BEGIN ? 0 : this._writePos;
    this._writePos = clamp(base + offset, this.capacity);
  }

  /** Empties the buffer and keeps its memory. */
  clear(): void {
    this._readPos = 0;
    this._writePos = 0;
  }

  /** Appends `count` bytes for the caller to fill. */
  append(count: number): Uint8Array<ArrayBuffer> {
    const at = this._room(count);
    return this._bytes.subarray(at, at + count);
  }

  /** Appends the unread bytes of `other`, which stay unread there. */
  concat(other: DataBuffer): void {
    this.writeBinary(other.unread);
  }

  /** Moves up to `count` unread bytes to the end of `destination`. */
  copyOut(destination: DataBuffer, count: number): void {
    const bytes = this.unread.subarray(0, Math.max(0, count));
    destination.writeBinary(bytes);
    this._readPos += bytes.length;
  }

  toArray(): number[] {
    return Array.from(this.unread);
  }

  toArrayBuffer(): ArrayBuffer {
    return this.unread.slice().buffer;
  }

  readChar(): number {
    const at = this._pass(1);
    return at < 0 ? 0 : (this._bytes[at]! << 24) >> 24;
  }

  readUChar(): number {
    return this.readChar() & 0xff;
  }

  readShort(): number {
    const at = this._pass(2);
    return at < 0 ? 0 : ((this._bytes[at]! | (this._bytes[at + 1]! << 8)) << 16) >> 16;
  }

  readUShort(): number {
    return this.readShort() & 0xffff;
  }

  readInt(): number {
    const at = this._pass(4);
    return at < 0 ? 0 : this._intAt(at);
  }

  readUInt(): number {
    return this.readInt() >>> 0;
  }

  readLonglong(): number {
    const at = this._pass(8);
    return at < 0 ? 0 : whole(this._intAt(at + 4), this._intAt(at) >>> 0);
  }

  readULonglong(): number {
    const at = this._pass(8);
    return at < 0 ? 0 : whole(this._intAt(at + 4) >>> 0, this._intAt(at) >>> 0);
  }

  readFloat(): number {
    halves.setInt32(0, this.readInt());
    return halves.getFloat32(0);
  }

  readDouble(): number {
    const at = this._pass(8);
    if (at < 0) {
      return 0;
    }
    halves.setInt32(0, this._intAt(at + 4));
    halves.setInt32(4, this._intAt(at));
    return halves.getFloat64(0);
  }

  /** The next `count` bytes, or as many as are left of them. */
  readBinary(count: number): number[] {
    const at = this._readPos;
    return Array.from(this._bytes.subarray(at, this._passBytes(count)));
  }

  /** The text in the next `count` bytes, up to the first zero byte. */
  readString(count: number): string {
    const at = this._readPos;
    return decodeText(this._bytes, at, this._passBytes(count));
  }

  writeChar(value: number): void {
    const at = this._room(1);
    this._bytes[at] = value;
  }

  writeUChar(value: number): void {
    this.writeChar(value);
  }

  writeShort(value: number): void {
    const at = this._room(2);
    this._bytes[at] = value;
    this._bytes[at + 1] = value >> 8;
  }

  writeUShort(value: number): void {
    this.writeShort(value);
  }

  writeInt(value: number): void {
    const at = this._room(4);
    this._bytes[at] = value;
    this._bytes[at + 1] = value >> 8;
    this._bytes[at + 2] = value >> 16;
    this._bytes[at + 3] = value >> 24;
  }

  writeUInt(value: number): void {
    this.writeInt(value);
  }

  writeLonglong(value: number): void {
    const exact = Math.abs(value) > Number.MAX_SAFE_INTEGER ? exactId(value) : value;
    if (typeof exact === 'bigint') {
      this.writeInt(Number(BigInt.asIntN(32, exact)));
      this.writeInt(Number(BigInt.asIntN(32, exact >> 32n)));
      return;
    }
    const high = Math.floor(value / HIGH);
    this.writeInt(value - high * HIGH);
    this.writeInt(high);
  }

  writeULonglong(value: number): void {
    this.writeLonglong(value);
  }

  writeFloat(value: number): void {
    halves.setFloat32(0, value);
    this.writeInt(halves.getInt32(0));
  }

  writeDouble(value: number): void {
    halves.setFloat64(0, value);
    this.writeInt(halves.getInt32(4));
    this.writeInt(halves.getInt32(0));
  }

  writeBinary(bytes: ArrayLike<number>): void {
    const at = this._room(bytes.length);
    this._bytes.set(bytes, at);
  }

  /** The text's bytes alone, without count or end mark, and zeros up to `width`. */
  writeStringAsUTF(text: string, width = textLength(text)): void {
    const at = this._room(width);
    this._bytes.fill(0, encodeText(text, this._bytes, at), at + width);
  }

  /** Moves on by `width`; the place of the value, or -1 when the message ends before it does. */
  private _pass(width: number): number {
    const at = this._readPos;
    this._readPos = at + width;
    return this._readPos <= this._writePos ? at : -1;
  }

  private _intAt(at: number): number {
    const bytes = this._bytes;
    return bytes[at]! | (bytes[at + 1]! << 8) | (bytes[at + 2]! << 16) | (bytes[at + 3]! << 24);
  }

  /** Moves on by `count` bytes; the place where they end, or the message does. */
  private _passBytes(count: number): number {
    this._readPos += Math.max(0, count);
    return Math.min(this._readPos, this._writePos);
  }

  /** Makes room for `width` bytes at the end and gives their place. */
  private _room(width: number): number {
    if (this._writePos + width > this.capacity) {
      this._grow(width);
    }
    const at = this._writePos;
    this._writePos = at + width;
    return at;
  }

  /** Moves the unread bytes to the front of a new block; those already read are dropped. */
  private _grow(width: number): void {
    const unread = this.unread;
    this._bytes = new Uint8Array(Math.max(unread.length + 2 * width, this.initSize));
    this._bytes.set(unread);
    this._readPos = 0;
    this._writePos = unread.length;
  }
}
