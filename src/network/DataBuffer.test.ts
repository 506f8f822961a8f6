/*
 * Pins down how the buffer grows, moves its two positions, reads past its end and converts 64-bit
 * numbers and text. Most cases start from a buffer whose bytes count upwards, so a value read also
 * tells the place it came from. Reads consume bytes, so the order of calls within a case matters.
 */
import { describe, expect, it } from 'vitest';
import { Anchor, DataBuffer } from './DataBuffer';
import { exactId, idFromText } from './exactId';

const filled = (count: number) => {
  const buffer = new DataBuffer();
  buffer.writeBinary(Array.from({ length: count }, (_, i) => i % 256));
  return buffer;
};

describe('DataBuffer', () => {
  it('grows by twice what is written, and at least to its initial size', () => {
    const small = filled(2048);
    // The block is exactly full, so these 4 bytes force a growth to 2048 + 2 * 4 = 2056.
    small.writeInt(-1);
    expect(small.capacity).toBe(2056);
    const large = filled(2048);
    large.initSize = 1024 * 1024;
    large.writeInt(-1);
    expect(large.capacity).toBe(1024 * 1024);
    expect(large.toArray().slice(-5)).toEqual([255, 255, 255, 255, 255]);
  });

  it('drops what was read when it grows, not before', () => {
    const buffer = filled(2048);
    buffer.readBinary(100);
    buffer.seekRead(-4);
    expect(buffer.readUChar()).toBe(96);
    // Byte 96 has been read, so the growth moves byte 97 to the front, and the seek back by 4
    // stops at 0.
    buffer.writeChar(0);
    buffer.seekRead(-4);
    expect([buffer.readPos, buffer.readUChar()]).toEqual([0, 97]);
  });

  it('keeps its positions within the data', () => {
    const buffer = filled(10);
    buffer.seekRead(50);
    expect([buffer.readPos, buffer.readAvailable]).toEqual([10, 0]);
    buffer.seekRead(-3, Anchor.END);
    expect(buffer.readPos).toBe(7);
    buffer.seekWrite(8, Anchor.BEGIN);
    // A write seek from the end changes nothing, so the data still ends at 8 and only byte 7 is
    // unread.
    buffer.seekWrite(-2, Anchor.END);
    expect(buffer.toArray()).toEqual([7]);
  });

  it('moves no more than there is', () => {
    const source = filled(6);
    const target = new DataBuffer();
    source.copyOut(target, 10);
    source.copyOut(target, 10);
    source.copyOut(target, -1);
    expect([source.readAvailable, target.readAvailable]).toEqual([0, 6]);
    target.concat(source);
    expect(target.toArray()).toEqual([0, 1, 2, 3, 4, 5]);
  });

  it('reads zeros past the end and still moves on, so that loops end', () => {
    const buffer = new DataBuffer(Uint8Array.of(1, 2));
    expect(buffer.readInt()).toBe(0);
    // The position passes the end by 2, yet the unread count stays at 0 instead of going negative.
    expect([buffer.readPos, buffer.readAvailable]).toEqual([4, 0]);
    expect(buffer.readString(2_000_000_000)).toBe('');
    expect(buffer.readBinary(2_000_000_000)).toEqual([]);
    expect(buffer.readAvailable).toBe(0);
  });

  it('writes 64-bit numbers in two parts that keep the sign', () => {
    const buffer = new DataBuffer();
    const numbers = [-1, Number.MIN_SAFE_INTEGER, Number.MAX_SAFE_INTEGER, -(2 ** 32), 2 ** 31];
    for (const number of numbers) {
      buffer.writeLonglong(number);
    }
    expect(buffer.toArray().slice(0, 8)).toEqual(Array(8).fill(255));
    expect(numbers.map(() => buffer.readLonglong())).toEqual(numbers);
    buffer.writeULonglong(-1);
    // As a double, 2 ** 64 - 1 rounds to 2 ** 64, so this compares the nearest number, not the
    // exact one.
    expect(buffer.readULonglong()).toBe(2 ** 64 - 1);
  });

  it('gives ids that no number can hold back as they came, also in texts', () => {
    const ids = [
      2n ** 53n + 1n,
      2n ** 53n,
      2n ** 62n + 1n,
      2n ** 62n,
      -(2n ** 63n),
      2n ** 53n + 1n,
    ];
    // BigInt64Array uses the machine's byte order, so this matches the buffer's layout on
    // little-endian machines only.
    const received = new DataBuffer(BigInt64Array.from(ids).buffer);
    const numbers = ids.map(() => received.readLonglong());
    // Six ids give five numbers because the last repeats the first: neighbours such as 2^53 and
    // 2^53 + 1 stay apart, while an equal id gets the same number again.
    expect([new Set(numbers).size, numbers[5]]).toEqual([5, numbers[0]]);
    const sent = new DataBuffer();
    for (const number of numbers) {
      sent.writeLonglong(number);
    }
    expect(new BigInt64Array(sent.toArrayBuffer())).toEqual(BigInt64Array.from(ids));
    const texts = numbers.map((number) => String(exactId(number)));
    expect(texts).toEqual(ids.map(String));
    expect(texts.map(idFromText)).toEqual(numbers);
  });

  it('writes a character beyond 16 bits as two halves, and reads either form', () => {
    const buffer = new DataBuffer();
    buffer.writeStringAsUTF('é€😀');
    // Each half takes 3 bytes, so the text has 2 + 3 + 6 = 11; standard UTF-8 needs 4 for the last
    // character, hence 9 below.
    const halves = [0xed, 0xa0, 0xbd, 0xed, 0xb8, 0x80];
    expect(buffer.toArray()).toEqual([0xc3, 0xa9, 0xe2, 0x82, 0xac, ...halves]);
    expect(buffer.readString(11)).toBe('é€😀');
    buffer.writeBinary(new TextEncoder().encode('é€😀'));
    expect(buffer.readString(9)).toBe('é€😀');
  });
});
