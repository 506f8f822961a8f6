/*
 * Turns records into bytes and back by walking the fields of a class in the order of `layoutOf`.
 * Packing goes from `packRecord` through `packField` to `packValue`, which starts over for nested
 * records. `Unpacking` mirrors this with a position that moves through the bytes and the last
 * count it has read, so a count must stand before the text or list that it counts.
 */
import {
  type Draft,
  type FieldLayout,
  layoutOf,
  type RecordClass,
  ProtocolDataType as Type,
} from '@/network/protocol/ProtocolBase';
import { decode, encode, shorten } from './text';

/*
 * Packs and unpacks records for the practice server. The declarations are the client's; the bytes
 * are worked out anew, so that a mistake on one side shows on the other.
 */

type Values = Readonly<Record<string, unknown>>;

/**
 * Number types without an entry here take eight bytes.
 */
const INTEGERS: Partial<Record<Type, { size: number; signed: boolean }>> = {
  [Type.DT_CHAR]: { size: 1, signed: true },
  [Type.DT_UCHAR]: { size: 1, signed: false },
  [Type.DT_SHORT]: { size: 2, signed: true },
  [Type.DT_USHORT]: { size: 2, signed: false },
  [Type.DT_INT]: { size: 4, signed: true },
  [Type.DT_UINT]: { size: 4, signed: false },
};

/** Packs a record. It counts its texts and lists itself, and fills up lists of a fixed length. */
export function pack<Value extends object>(
  clazz: RecordClass<Value>,
  values: Draft<NoInfer<Value>>,
): Buffer {
  return packRecord(clazz, values as Values);
}

function packRecord(clazz: RecordClass, values: Values): Buffer {
  return Buffer.concat(layoutOf(clazz).map((field) => packField(field, values)));
}

function packField(field: FieldLayout, values: Values): Buffer {
  const value = values[field.name];
  // A count given by the caller is ignored; it is worked out from the field that it counts.
  if (field.counts) return packNumber(field, lengthOf(field.counts, values[field.counts.name]));
  if (field.type === Type.DT_STRING) return packText(field, value);
  if (field.length === undefined) return packValue(field, value);
  const items = itemsOf(value);
  // A negative length stands for a list that goes out as long as it is. With a fixed length of 5,
  // two items are followed by three empty ones, and of seven the last two are dropped.
  const length = field.length < 0 ? items.length : field.length;
  return Buffer.concat(Array.from({ length }, (_, i) => packValue(field, items[i])));
}

/**
 * Texts are counted in bytes, not characters: '关羽' gives 6.
 */
function lengthOf(field: FieldLayout, value: unknown): number {
  if (field.type === Type.DT_STRING) return textBytes(field, value).length;
  return itemsOf(value).length;
}

function itemsOf(value: unknown): unknown[] {
  return Array.isArray(value) ? value : [];
}

function textBytes(field: FieldLayout, value: unknown): Buffer {
  const text = String(value ?? '');
  // Cut before encoding, so that no character is split: a width of 4 leaves only '关' of '关羽',
  // which takes three bytes.
  return encode(field.length === undefined ? text : shorten(text, field.length));
}

function packText(field: FieldLayout, value: unknown): Buffer {
  const bytes = textBytes(field, value);
  // `Buffer.concat` fills up with zeros to the given length.
  return Buffer.concat([bytes], field.length ?? bytes.length);
}

function packValue(field: FieldLayout, value: unknown): Buffer {
  if (field.clazz) return packRecord(field.clazz, (value ?? {}) as Values);
  if (field.type === Type.DT_REPORT) return packReportId(String(value ?? ''));
  return packNumber(field, Number(value ?? 0));
}

function packNumber(field: FieldLayout, value: number): Buffer {
  const form = INTEGERS[field.type];
  if (!form) {
    const bytes = Buffer.alloc(8);
    // `BigInt` throws on fractions, hence `Math.trunc` for the 64-bit integers.
    if (field.type === Type.DT_DOUBLE) bytes.writeDoubleLE(value);
    else bytes.writeBigInt64LE(BigInt.asIntN(64, BigInt(Math.trunc(value))));
    return bytes;
  }
  const bytes = Buffer.alloc(form.size);
  const top = 2 ** (form.size * 8 - (form.signed ? 1 : 0)) - 1;
  // Numbers out of range are moved to the nearest limit instead of wrapping around: in an unsigned
  // byte, 300 goes out as 255 and -1 as 0.
  const fitting = Math.max(form.signed ? -top - 1 : 0, Math.min(top, Math.trunc(value)));
  if (fitting !== value) console.warn(`${field.name}: ${value} goes out as ${fitting}`);
  if (form.signed) bytes.writeIntLE(fitting, 0, form.size);
  else bytes.writeUIntLE(fitting, 0, form.size);
  return bytes;
}

/** A battle-report id is the time of the fight: year, month (hexadecimal), day, ... milliseconds. */
function packReportId(id: string): Buffer {
  // The parts go out in reverse, beginning with the low byte of the milliseconds: 500 gives 244
  // and 1. Missing parts become zero bytes.
  const [year, month, day, hour, minute, second] = id.match(/../g) ?? [];
  const milliseconds = Number(id.slice(12));
  const decimals = [second, minute, hour, day].map(Number);
  return Buffer.from([
    milliseconds & 255,
    milliseconds >> 8,
    ...decimals,
    Number.parseInt(month ?? '', 16),
    Number(year),
  ]);
}

/** Unpacks a record; throws a `RangeError` when the bytes end before it does. */
export function unpack<Value extends object>(clazz: RecordClass<Value>, bytes: Buffer): Value {
  return new Unpacking(bytes).record(clazz) as Value;
}

class Unpacking {
  private _at = 0;

  constructor(private readonly _bytes: Buffer) {}

  record(clazz: RecordClass): Values {
    const values: Record<string, unknown> = {};
    // Belongs to this record alone, so the counts of a nested record do not disturb it.
    let count = 0;
    for (const field of layoutOf(clazz)) {
      const value = this._field(field, count);
      if (field.counts) count = Number(value);
      values[field.name] = value;
    }
    return values;
  }

  private _field(field: FieldLayout, count: number): unknown {
    if (field.type === Type.DT_STRING) return decode(this._take(field.length ?? count));
    if (field.length === undefined) return this._value(field);
    const items: unknown[] = [];
    const length = field.length < 0 ? count : field.length;
    // A count beyond the bytes that are left ends in the error of `_take`.
    while (items.length < length) items.push(this._value(field));
    return items;
  }

  private _value(field: FieldLayout): unknown {
    if (field.clazz) return this.record(field.clazz);
    const form = INTEGERS[field.type];
    if (form?.signed) return this._take(form.size).readIntLE(0, form.size);
    if (form) return this._take(form.size).readUIntLE(0, form.size);
    const bytes = this._take(8);
    if (field.type === Type.DT_DOUBLE) return bytes.readDoubleLE();
    if (field.type === Type.DT_LONGLONG) return Number(bytes.readBigInt64LE());
    return Number(bytes.readBigUInt64LE());
  }

  private _take(length: number): Buffer {
    const end = this._at + length;
    // Checked before the position moves; a negative count would otherwise take it backwards.
    if (length < 0 || end > this._bytes.length) throw new RangeError('the message is cut short');
    const bytes = this._bytes.subarray(this._at, end);
    this._at = end;
    return bytes;
  }
}
