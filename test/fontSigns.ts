import { readFileSync } from 'node:fs';
import { brotliDecompressSync } from 'node:zlib';

// Places in the head of a WOFF2 file, and how its list of tables names those that matter here.
const TABLE_COUNT = 12;
const PACKED_LENGTH = 20;
const TABLE_LIST = 48;
const CMAP = 0;
const GLYF = 10;
const LOCA = 11;
const OTHER = 63;
/** The form of the list of signs that all browsers read. */
const RANGES = 4;

/** The code points of all 16-bit signs that a WOFF2 font can draw. */
export function signsOf(path: string): Set<number> {
  const cmap = readCmap(readFileSync(path));
  const signs = new Set<number>();
  for (let i = 0; i < cmap.readUInt16BE(2); i++) {
    const ranges = cmap.subarray(cmap.readUInt32BE(8 + i * 8));
    if (ranges.readUInt16BE() !== RANGES) continue;
    // First the ends of all ranges, then their starts, 16 bits each.
    const bytes = ranges.readUInt16BE(6);
    for (let at = 14; at < 14 + bytes; at += 2) {
      const end = ranges.readUInt16BE(at);
      for (let sign = ranges.readUInt16BE(at + bytes + 2); sign <= end; sign++) signs.add(sign);
    }
  }
  return signs;
}

/** Table "cmap" of a font, whose tables are compressed together. */
function readCmap(file: Buffer): Buffer {
  let at = TABLE_LIST;
  let place = 0;
  let start = 0;
  const readLength = () => {
    let length = 0;
    for (;;) {
      const byte = file[at++];
      length = length * 128 + (byte & 127);
      if (byte < 128) return length;
    }
  };
  for (let i = 0; i < file.readUInt16BE(TABLE_COUNT); i++) {
    const flags = file[at++];
    const table = flags & 63;
    if (table === OTHER) at += 4;
    if (table === CMAP) start = place;
    const length = readLength();
    const isGlyphs = table === GLYF || table === LOCA;
    const isTransformed = isGlyphs ? flags >> 6 !== 3 : flags >> 6 !== 0;
    place += isTransformed ? readLength() : length;
  }
  const packed = file.subarray(at, at + file.readUInt32BE(PACKED_LENGTH));
  return brotliDecompressSync(packed).subarray(start);
}
