/** Number of samples in a block. */
const BLOCK = 4096;
const BITS = 16;
/** Number of lowest bits that stay empty, which is inaudible and saves a quarter of the file. */
const EMPTY_BITS = 2;
const PRECISION = BITS - EMPTY_BITS;
/** Exponent of the parts in a block: each of the 2^5 parts has a code length of its own. */
const PARTITION_ORDER = 5;
const MAX_RICE = 14;
/** Signs of the rates in a frame. WebKit on Linux plays no file whose frames leave them out. */
const RATE_SIGNS = { 22050: 0b0110, 44100: 0b1001, 48000: 0b1010 };
type Rate = keyof typeof RATE_SIGNS;

/** Encodes one channel of samples from -1 to 1 as a FLAC file, which every browser plays. */
export function encodeFlac(samples: Float32Array, rate: Rate): Uint8Array {
  const loudest = 2 ** (PRECISION - 1) - 1;
  const whole = Int32Array.from(samples, (sample) =>
    Math.round(Math.max(-1, Math.min(1, sample)) * loudest),
  );
  const out = new BitWriter();
  writeStreamInfo(out, whole.length, rate);
  for (let start = 0, frame = 0; start < whole.length; start += BLOCK, frame++) {
    writeFrame(out, whole.subarray(start, start + BLOCK), frame, rate);
  }
  return out.bytes();
}

function writeStreamInfo(out: BitWriter, length: number, sampleRate: number): void {
  for (const letter of 'fLaC') {
    out.write(letter.charCodeAt(0), 8);
  }
  out.write(0x80, 8); // the last block of information, of the kind "stream"
  out.write(34, 24);
  out.write(BLOCK, 16);
  out.write(BLOCK, 16);
  out.write(0, 24); // frame sizes and, below, the checksum are not told
  out.write(0, 24);
  out.write(sampleRate, 20);
  out.write(0, 3); // one channel
  out.write(BITS - 1, 5);
  out.write(0, 4);
  out.write(length, 32);
  for (let i = 0; i < 16; i++) {
    out.write(0, 8);
  }
}

function writeFrame(out: BitWriter, block: Int32Array, number: number, rate: Rate): void {
  const start = out.length;
  out.write(0b11111111111110, 14);
  out.write(0, 2);
  out.write(0b0111, 4); // the block's size follows in 16 bits
  out.write(RATE_SIGNS[rate], 4);
  out.write(0, 4); // one channel
  out.write(0b100, 3); // 16 bits
  out.write(0, 1);
  writeNumber(out, number);
  out.write(block.length - 1, 16);
  out.write(crc(out.bytes(start), 8, 0x07), 8);
  writeSamples(out, block);
  out.align();
  out.write(crc(out.bytes(start), 16, 0x8005), 16);
}

/** Writes a number in a format like UTF-8. */
function writeNumber(out: BitWriter, number: number): void {
  if (number < 0x80) {
    out.write(number, 8);
  } else {
    out.write(0xc0 | (number >> 6), 8);
    out.write(0x80 | (number & 0x3f), 8);
  }
}

/** Writes the difference between each sample and its prediction from earlier ones. */
function writeSamples(out: BitWriter, block: Int32Array): void {
  const { order, residual } = bestPrediction(block);
  out.write(0b0001000 | order, 7);
  out.write(1, 1);
  out.write(1, EMPTY_BITS);
  for (let i = 0; i < order; i++) {
    out.write(block[i], PRECISION);
  }
  const partitionOrder = block.length === BLOCK ? PARTITION_ORDER : 0;
  out.write(0, 2);
  out.write(partitionOrder, 4);
  const size = block.length >> partitionOrder;
  for (let start = 0; start < block.length; start += size) {
    writePartition(out, residual.subarray(Math.max(start, order), start + size));
  }
}

/** Prediction with the smallest remainder, from the differences of the first to fourth degree. */
function bestPrediction(block: Int32Array): { order: number; residual: Int32Array } {
  let order = 0;
  let residual = block;
  let best = total(block, 4);
  let difference = block;
  for (let degree = 1; degree <= Math.min(4, block.length - 1); degree++) {
    const last = difference;
    difference = last.map((value, i) => (i < degree ? value : value - last[i - 1]));
    const size = total(difference, 4);
    if (size < best) {
      best = size;
      order = degree;
      residual = difference;
    }
  }
  return { order, residual };
}

function total(values: Int32Array, from: number): number {
  let sum = 0;
  for (let i = from; i < values.length; i++) {
    sum += Math.abs(values[i]);
  }
  return sum;
}

/**
 * Writes each value as a count of zeros and some plain bits, whose number is chosen for the
 * shortest result.
 */
function writePartition(out: BitWriter, values: Int32Array): void {
  const folded = values.map((value) => (value < 0 ? -2 * value - 1 : 2 * value));
  const plain = bestPlainBits(folded);
  out.write(plain, 4);
  for (const value of folded) {
    for (let i = value >> plain; i > 0; i--) {
      out.write(0, 1);
    }
    out.write(1, 1);
    out.write(value & ((1 << plain) - 1), plain);
  }
}

function bestPlainBits(values: Int32Array): number {
  let best = Infinity;
  for (let plain = 0; plain <= MAX_RICE; plain++) {
    const size = values.reduce((sum, value) => sum + (value >> plain), values.length * plain);
    if (size >= best) {
      return plain - 1;
    }
    best = size;
  }
  return MAX_RICE;
}

function crc(bytes: Uint8Array, width: 8 | 16, polynomial: number): number {
  const top = 1 << (width - 1);
  const mask = (1 << width) - 1;
  let sum = 0;
  for (const byte of bytes) {
    sum ^= byte << (width - 8);
    for (let bit = 0; bit < 8; bit++) {
      sum = (sum & top ? (sum << 1) ^ polynomial : sum << 1) & mask;
    }
  }
  return sum;
}

/** Writer of numbers bit by bit, the highest first. */
class BitWriter {
  private _bytes = new Uint8Array(1 << 16);
  private _bits = 0;

  /** Length in bytes. */
  get length(): number {
    return this._bits >> 3;
  }

  write(value: number, width: number): void {
    if (this.length + 8 > this._bytes.length) {
      const larger = new Uint8Array(this._bytes.length * 2);
      larger.set(this._bytes);
      this._bytes = larger;
    }
    for (let bit = width - 1; bit >= 0; bit--) {
      if ((value >>> bit) & 1) {
        this._bytes[this._bits >> 3] |= 0x80 >> (this._bits & 7);
      }
      this._bits++;
    }
  }

  align(): void {
    this._bits = (this._bits + 7) & ~7;
  }

  bytes(start = 0): Uint8Array {
    return this._bytes.subarray(start, this.length);
  }
}
