/*
 * Checks `buildPacket` against exact hex bytes and, for the plain numbers and the counted fields,
 * reads the same bytes back with `parseRecord`. Because both directions are held to one written
 * byte string, a mistake made alike in writing and reading still shows. The later cases look at
 * one direction: a sender's own count, counts larger than the message, and the id of a report.
 */
import { describe, expect, it } from 'vitest';
import { buildPacket } from './buildPacket';
import { DataBuffer } from './DataBuffer';
import {
  binary,
  char,
  count,
  double,
  float,
  int,
  list,
  longlong,
  object,
  objects,
  parseRecord,
  report,
  short,
  text,
  uchar,
  uint,
  ulonglong,
  ushort,
} from './protocol/ProtocolBase';

class Pair {
  id = short();
  value = char();
}

class Numbers {
  char = char();
  uchar = uchar();
  short = short();
  ushort = ushort();
  int = int();
  uint = uint();
  longlong = longlong();
  ulonglong = ulonglong();
  float = float();
  double = double();
}

/**
 * A count belongs to the next field that needs a size, not simply to its neighbour: `between`
 * follows `count`, yet the 2 sizes `pairs`.
 */
class Lists {
  len = count(ushort());
  text = text();
  name_len = count(char());
  name = text(5);
  fixed = list(char, 2);
  num = count(char());
  numbers = list(short);
  size = count(uchar());
  bytes = binary();
  pair = object(Pair);
  count = count(int());
  between = char();
  pairs = objects(Pair);
}

const hex = (buffer: DataBuffer) => Buffer.from(buffer.unread).toString('hex');
const buffer = (text: string) =>
  new DataBuffer(Uint8Array.from(Buffer.from(text.replaceAll(' ', ''), 'hex')));

describe('records', () => {
  it.each([
    [
      'smallest',
      [-128, 0, -32768, 0, -(2 ** 31), 0, -(2 ** 52), 0, 1.5, -0.5],
      '80 00 0080 0000 00000080 00000000 000000000000f0ff 0000000000000000 0000c03f 000000000000e0bf',
    ],
    [
      'largest',
      [127, 255, 32767, 65535, 2 ** 31 - 1, 2 ** 32 - 1, 2 ** 52, 2 ** 63, -(2 ** 127), 1e300],
      '7f ff ff7f ffff ffffff7f ffffffff 0000000000001000 0000000000000080 000000ff 9c7500883ce4377e',
    ],
  ])('carry the %s numbers', (_, values, bytes) => {
    // The names come in the order of declaration, so value i of the table lands in field i of
    // `Numbers`.
    const names = Object.keys(new Numbers());
    const record = Object.assign(
      new Numbers(),
      Object.fromEntries(names.map((n, i) => [n, values[i]])),
    );
    expect(hex(buildPacket(Numbers, record))).toBe(bytes.replaceAll(' ', ''));
    expect(parseRecord(Numbers, buffer(bytes))).toEqual(record);
  });

  it('count their texts and lists', () => {
    const values = {
      text: '关😀',
      name: '关羽',
      fixed: [1, -1],
      numbers: [258],
      bytes: [0, 255],
      pair: { id: 1, value: 2 },
      between: 9,
      pairs: [
        { id: 3, value: 4 },
        { id: 5, value: 6 },
      ],
    };
    const bytes = [
      '0900 e585b3 eda0bd edb880', // two halves of three bytes
      '03 e585b3 0000', // the second character does not fit
      '01ff',
      '01 0201',
      '02 00ff',
      '0100 02',
      '02000000 09 030004 050006',
    ].join('');
    expect(hex(buildPacket(Lists, values))).toBe(bytes.replaceAll(' ', ''));
    // `name` comes back cut: its two characters take 6 bytes, the field has 5, so 3 are used and
    // counted.
    expect(parseRecord(Lists, buffer(bytes))).toEqual({
      ...values,
      ...{ len: 9, name_len: 3, name: '关', num: 1, size: 2, count: 2 },
    });
  });

  it('send as many records as the sender counts', () => {
    class Counted {
      count = count(char());
      pairs = objects(Pair);
    }
    const pairs = [1, 2, 3].map((id) => ({ id, value: 0 }));
    // A given count wins over the length of the list, so the third pair is not sent.
    expect(hex(buildPacket(Counted, { count: 2, pairs }))).toBe('02010000020000');
  });

  it('end where the message ends, whatever they count', () => {
    class Claims {
      num = count(uint());
      pairs = objects(Pair);
      len = count(uint());
      text = text();
      after = longlong();
    }
    // The count reads as 4294967295, but only five bytes follow: one whole pair and the id of a
    // second.
    const record = parseRecord(Claims, buffer('ffffffff 010002 0300'));
    expect(record.pairs).toEqual([
      { id: 1, value: 2 },
      { id: 3, value: 0 },
    ]);
    expect(record).toMatchObject({ len: 0, text: '', after: 0 });
  });

  it('read the id of a report as the time of its fight', () => {
    class Reports {
      num = count(char());
      reports = list(report);
    }
    // 7b00 is the id 123, which ends the text; the six bytes behind it come before it in reverse
    // order, 18 as decimal 24.
    expect(parseRecord(Reports, buffer('01 7b00 05 04 03 02 0b 18')).reports).toEqual([
      '240b02030405123',
    ]);
  });
});
