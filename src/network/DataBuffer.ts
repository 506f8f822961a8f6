import { decodeText, encodeText, textLength } from './text';

/** What a seek counts from. */
export enum Anchor {
  BEGIN,
  CUR,
  END,
}

const HIGH = 2 ** 32;

const viewOf = (bytes: Uint8Array) =>
  new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);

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
  private _view: DataView;
  private _readPos = 0;
  private _writePos = 0;

  /** Wraps `block` without copying it, all of it unread; without one the buffer starts empty. */
  constructor(block?: ArrayBuffer | Uint8Array<ArrayBuffer>) {
    const memory = block ?? new ArrayBuffer(DataBuffer.INIT_MEM_SIZE);
    this._bytes = memory instanceof ArrayBuffer ? new Uint8Array(memory) : memory;
    this._view = viewOf(this._bytes);
    if (block) this._writePos = this.capacity;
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
    if (anchor === Anchor.END) return;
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
    return at < 0 ? 0 : this._view.getInt8(at);
  }

  readUChar(): number {
    const at = this._pass(1);
    return at < 0 ? 0 : this._view.getUint8(at);
  }

  readShort(): number {
    const at = this._pass(2);
    return at < 0 ? 0 : this._view.getInt16(at, true);
  }

  readUShort(): number {
    const at = this._pass(2);
    return at < 0 ? 0 : this._view.getUint16(at, true);
  }

  readInt(): number {
    const at = this._pass(4);
    return at < 0 ? 0 : this._view.getInt32(at, true);
  }

  readUInt(): number {
    const at = this._pass(4);
    return at < 0 ? 0 : this._view.getUint32(at, true);
  }

  /** Exact up to 2^53, as is the unsigned one. */
  readLonglong(): number {
    const at = this._pass(8);
    return at < 0 ? 0 : this._view.getInt32(at + 4, true) * HIGH + this._view.getUint32(at, true);
  }

  readULonglong(): number {
    const at = this._pass(8);
    return at < 0 ? 0 : this._view.getUint32(at + 4, true) * HIGH + this._view.getUint32(at, true);
  }

  readFloat(): number {
    const at = this._pass(4);
    return at < 0 ? 0 : this._view.getFloat32(at, true);
  }

  readDouble(): number {
    const at = this._pass(8);
    return at < 0 ? 0 : this._view.getFloat64(at, true);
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
    this._view.setInt8(at, value);
  }

  writeUChar(value: number): void {
    this.writeChar(value);
  }

  writeShort(value: number): void {
    const at = this._room(2);
    this._view.setInt16(at, value, true);
  }

  writeUShort(value: number): void {
    this.writeShort(value);
  }

  writeInt(value: number): void {
    const at = this._room(4);
    this._view.setInt32(at, value, true);
  }

  writeUInt(value: number): void {
    this.writeInt(value);
  }

  writeLonglong(value: number): void {
    const at = this._room(8);
    const high = Math.floor(value / HIGH);
    this._view.setInt32(at, value - high * HIGH, true);
    this._view.setInt32(at + 4, high, true);
  }

  writeULonglong(value: number): void {
    this.writeLonglong(value);
  }

  writeFloat(value: number): void {
    const at = this._room(4);
    this._view.setFloat32(at, value, true);
  }

  writeDouble(value: number): void {
    const at = this._room(8);
    this._view.setFloat64(at, value, true);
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

  /** Moves on by `count` bytes; the place where they end, or the message does. */
  private _passBytes(count: number): number {
    this._readPos += Math.max(0, count);
    return Math.min(this._readPos, this._writePos);
  }

  /** Makes room for `width` bytes at the end and gives their place. */
  private _room(width: number): number {
    if (this._writePos + width > this.capacity) this._grow(width);
    const at = this._writePos;
    this._writePos = at + width;
    return at;
  }

  /** Moves the unread bytes to the front of a new block; those already read are dropped. */
  private _grow(width: number): void {
    const unread = this.unread;
    this._bytes = new Uint8Array(Math.max(unread.length + 2 * width, this.initSize));
    this._bytes.set(unread);
    this._view = viewOf(this._bytes);
    this._readPos = 0;
    this._writePos = unread.length;
  }
}
