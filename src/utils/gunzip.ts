/**
 * Unpacks gzip data block by block into one growing list of bytes. After the header a single
 * `Bits` reader goes through the input, and all steps share its place, so values must be taken in
 * exactly the order in which they are written. A block is either copied plainly or read with two
 * `Code` tables, one for signs and one for distances, which are fixed or stand at the head of the
 * block. Copies may reach back into earlier blocks, which is why `out` outlives each of them.
 */
const LONGEST_CODE = 15;
/** Shortest copies of each sign from 257 on, and the bits that follow for longer ones; the same for distances. */
const LENGTHS = [
  3, 4, 5, 6, 7, 8, 9, 10, 11, 13, 15, 17, 19, 23, 27, 31, 35, 43, 51, 59, 67, 83, 99, 115, 131,
  163, 195, 227, 258,
];
/**
 * Sign 266 has index 9: shortest length 13 and one more bit, so 13 or 14.
 */
const LENGTH_BITS = [
  0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 2, 2, 2, 2, 3, 3, 3, 3, 4, 4, 4, 4, 5, 5, 5, 5, 0,
];
const DISTANCES = [
  1, 2, 3, 4, 5, 7, 9, 13, 17, 25, 33, 49, 65, 97, 129, 193, 257, 385, 513, 769, 1025, 1537, 2049,
  3073, 4097, 6145, 8193, 12289, 16385, 24577,
];
const DISTANCE_BITS = DISTANCES.map((_, i) => Math.max(0, (i >> 1) - 1));
/** In this order the lengths of the codes for lengths are written. */
const ORDER = [16, 17, 18, 0, 8, 7, 9, 6, 10, 5, 11, 4, 12, 3, 13, 2, 14, 1, 15];
/**
 * Signs below this are bytes, those above it are copies.
 */
const END = 256;

/** Unpacks a gzip file where the browser cannot, as up to iOS 16.3. */
export function gunzip(packed: Uint8Array): Uint8Array<ArrayBuffer> {
  const bits = new Bits(packed, afterHeader(packed));
  const out: number[] = [];
  let isLast = false;
  while (!isLast) {
    isLast = bits.take(1) === 1;
    const kind = bits.take(2);
    if (kind === 0) {
      copyPlain(bits, out);
    } else if (kind === 1) {
      unpackBlock(bits, out, FIXED_SIGNS, FIXED_DISTANCES);
    } else if (kind === 2) {
      unpackBlock(bits, out, ...readCodes(bits));
    } else {
      throw new Error('no gzip file');
    }
  }
  return Uint8Array.from(out);
}

function afterHeader(packed: Uint8Array): number {
  const flags = packed[3];
  let place = 10;
  // An extra field starts with its own size in two bytes, the low one first: 6 and 0 move the
  // place from 10 to 18.
  if (flags & 4) {
    place += 2 + packed[place] + packed[place + 1] * 256;
  }
  // A name and a remark, each up to a zero.
  for (const flag of [8, 16]) {
    if (flags & flag) {
      place = packed.indexOf(0, place) + 1;
    }
  }
  return flags & 2 ? place + 2 : place;
}

class Bits {
  private _place: number;

  constructor(
    private readonly _bytes: Uint8Array,
    start: number,
  ) {
    this._place = start * 8;
  }

  /** A number of so many bits, the lowest first. */
  take(count: number): number {
    // From a byte of 6, `take(1)` gives 0 and then `take(2)` gives 3. A count of 0 reads nothing.
    let value = 0;
    for (let i = 0; i < count; i++) {
      const index = this._place >> 3;
      if (index >= this._bytes.length) {
        throw new Error('the gzip file is cut off');
      }
      value |= ((this._bytes[index] >> (this._place & 7)) & 1) << i;
      this._place++;
    }
    return value;
  }

  align(): void {
    // Goes to the next full byte: 13 becomes 16, while 16 stays.
    this._place = (this._place + 7) & ~7;
  }
}

/** Signs with codes of different lengths: how many there are of each length, and the signs from the shortest on. */
class Code {
  private readonly _counts = new Array<number>(LONGEST_CODE + 1).fill(0);
  private readonly _signs: number[] = [];

  constructor(lengths: readonly number[]) {
    for (let length = 1; length <= LONGEST_CODE; length++) {
      // Codes are given out by length, then by sign, so this order alone defines them. A length of
      // 0 means that the sign doesn't occur.
      const signs = [...lengths.keys()].filter((sign) => lengths[sign] === length);
      this._counts[length] = signs.length;
      this._signs.push(...signs);
    }
  }

  read(bits: Bits): number {
    // `first` is the lowest code of the current length and `index` the place of its sign. With
    // lengths 2, 1, 2 the signs are sorted as 1, 0, 2; bits 1, 1 give code 3, `first` 2 and
    // `index` 1, hence sign 2.
    let code = 0;
    let first = 0;
    let index = 0;
    for (let length = 1; length <= LONGEST_CODE; length++) {
      code |= bits.take(1);
      const count = this._counts[length];
      if (code - first < count) {
        return this._signs[index + code - first];
      }
      index += count;
      first = (first + count) << 1;
      code <<= 1;
    }
    throw new Error('the gzip file is broken');
  }
}

const FIXED_SIGNS = new Code(
  Array.from({ length: 288 }, (_, sign) => (sign < 144 ? 8 : sign < 256 ? 9 : sign < 280 ? 7 : 8)),
);
const FIXED_DISTANCES = new Code(new Array<number>(30).fill(5));

function copyPlain(bits: Bits, out: number[]): void {
  bits.align();
  const length = bits.take(16);
  bits.take(16); // the same once more, turned over
  for (let i = 0; i < length; i++) {
    out.push(bits.take(8));
  }
}

function readCodes(bits: Bits): [signs: Code, distances: Code] {
  const signs = bits.take(5) + 257;
  const distances = bits.take(5) + 1;
  const known = bits.take(4) + 4;
  const first = new Array<number>(ORDER.length).fill(0);
  for (const sign of ORDER.slice(0, known)) {
    first[sign] = bits.take(3);
  }
  const code = new Code(first);
  const lengths: number[] = [];
  // Both tables are written as one run, and a repeat may cross from signs to distances, so they
  // are parted only at the end.
  while (lengths.length < signs + distances) {
    const sign = code.read(bits);
    if (sign < 16) {
      lengths.push(sign);
      continue;
    }
    // 16 repeats the last length 3 to 6 times; 17 and 18 write 3 to 10 and 11 to 138 zeros.
    const repeated = sign === 16 ? (lengths.at(-1) ?? 0) : 0;
    const times =
      sign === 16 ? 3 + bits.take(2) : sign === 17 ? 3 + bits.take(3) : 11 + bits.take(7);
    lengths.push(...new Array<number>(times).fill(repeated));
  }
  return [new Code(lengths.slice(0, signs)), new Code(lengths.slice(signs))];
}

function unpackBlock(bits: Bits, out: number[], signs: Code, distances: Code): void {
  for (let sign = signs.read(bits); sign !== END; sign = signs.read(bits)) {
    if (sign < END) {
      out.push(sign);
      continue;
    }
    const length = LENGTHS[sign - 257] + bits.take(LENGTH_BITS[sign - 257]);
    const back = distances.read(bits);
    const distance = DISTANCES[back] + bits.take(DISTANCE_BITS[back]);
    if (distance > out.length) {
      throw new Error('the gzip file is broken');
    }
    for (let i = 0; i < length; i++) {
      // Byte by byte, since a copy may overlap what it writes: distance 1 and length 5 repeat the
      // last byte five times.
      out.push(out[out.length - distance]);
    }
  }
}
