/*
 * Packs bytes with Node's zlib so that each kind of block occurs, and compares what `gunzip` makes
 * of them.
 */
import { constants, gzipSync, type ZlibOptions } from 'node:zlib';
import { expect, test } from 'vitest';
import { gunzip } from './gunzip';

/**
 * Longer than the 65,535 bytes that one unpacked block can hold, so level 0 needs several.
 */
const noise = Uint8Array.from({ length: 70_000 }, (_, i) => (i * i * 7919) >> 5);
const text = new TextEncoder().encode('关羽对战吕布，第3回合，损失 1,204。'.repeat(900));

test.each<[string, Uint8Array, ZlibOptions]>([
  ['nothing', new Uint8Array(), {}],
  ['a text', text, {}],
  ['a text with the fixed code', text, { strategy: constants.Z_FIXED }],
  ['noise', noise, { level: 9 }],
  ['noise without distances', noise, { strategy: constants.Z_HUFFMAN_ONLY }],
  ['unpacked blocks', noise, { level: 0 }],
])('unpacks %s', (_, bytes, options) => {
  const packed = gzipSync(bytes, options);
  expect(Buffer.compare(gunzip(packed), bytes)).toBe(0);
  const [head, name] = [packed.subarray(0, 10), Buffer.from('1.bat\0')];
  // Flag 8 announces a name, which is put in behind the ten fixed bytes.
  head[3] = 8;
  const named = Buffer.concat([head, name, packed.subarray(10)]);
  expect(Buffer.compare(gunzip(named), bytes)).toBe(0);
  // Eight bytes follow the packed data; the ninth belongs to the last block.
  expect(() => gunzip(named.subarray(0, -9))).toThrow('cut off');
});
