/*
 * Checks the codec against the client's own reader and writer, for the records in
 * `PROTOCOL_STRUCTS`. `sampleOf` fills a record from its layout; one test packs it here and parses
 * it with the client's code, the other goes the opposite way for requests.
 */
import { expect, it } from 'vitest';
import { buildPacket } from '@/network/buildPacket';
import { DataBuffer } from '@/network/DataBuffer';
import { PROTOCOL_STRUCTS } from '@/network/protocol/Protocol';
import {
  layoutOf,
  ProtocolDataType,
  parseRecord,
  type RecordClass,
} from '@/network/protocol/ProtocolBase';
import { pack, unpack } from './codec';

/** Sample record with a value in each field except the counts. */
function sampleOf(clazz: RecordClass): object {
  // `pack` works the counts out itself, and `toMatchObject` lets the parsed record have them in
  // addition.
  const fields = layoutOf(clazz).filter((field) => !field.counts);
  const entries = fields.map(({ name, type, length, clazz: nested }, place) => {
    // Plain numbers stay between 0 and 126, which fits even a signed byte.
    const value = (i: number) => {
      if (nested) return sampleOf(nested);
      return type === ProtocolDataType.DT_REPORT ? `240b0203040512${i}` : (place * 7 + i) % 127;
    };
    if (type === ProtocolDataType.DT_STRING) return [name, ['关羽', 'Yu', '😀', ''][place % 4]];
    if (length === undefined) return [name, value(1)];
    return [name, Array.from({ length: length < 0 ? 3 : length }, (_, i) => value(i))];
  });
  return Object.fromEntries(entries);
}

const classes = [...PROTOCOL_STRUCTS.values()];

it('packs every message as the client reads it', () => {
  for (const clazz of classes) {
    const buffer = new DataBuffer(new Uint8Array(pack(clazz, sampleOf(clazz))));
    expect(parseRecord(clazz, buffer), clazz.type).toMatchObject(sampleOf(clazz));
    // Bytes left over would go unnoticed in the comparison of fields.
    expect(buffer.readAvailable, clazz.type).toBe(0);
  }
});

it('reads every request as the client writes it', () => {
  for (const clazz of classes.filter(({ type }) => type.startsWith('C_2_S_'))) {
    const bytes = Buffer.from(buildPacket(clazz, sampleOf(clazz)).unread);
    expect(unpack(clazz, bytes), clazz.type).toMatchObject(sampleOf(clazz));
  }
});
