import type { DataBuffer } from '../DataBuffer';
import { readReportId } from '../reportId';

/*
 * What all messages share. A record class lists its values in wire order, each set by the function
 * that reads it:
 *
 *     export class Protocol_S2C_RandName extends ppclass('S_2_C_RAND_NAME') {
 *       name_len = count(short());
 *       name = text(limits.MAX_ACCOUNT_NAME_LEN);
 *     }
 *
 * `parseRecord` constructs it from a buffer; constructed anywhere else it is an empty record.
 */

/** Type of a value in a message. */
export enum ProtocolDataType {
  DT_NONE,
  DT_CHAR,
  DT_UCHAR,
  DT_SHORT,
  DT_USHORT,
  DT_INT,
  DT_UINT,
  DT_LONGLONG,
  DT_ULONGLONG,
  DT_FLOAT,
  DT_DOUBLE,
  DT_STRING,
  DT_BINARY,
  DT_OBJECT,
  DT_REPORT,
  DT_NUM,
}

export type RecordClass<Value extends object = object> = new () => Value;

/** Field of a record, as its class declares it. */
export interface FieldLayout {
  name: string;
  type: ProtocolDataType;
  /** A list's: -1 is as many as the count before it says. A text's: its width, if it is fixed. */
  length?: number;
  /** The class of nested records. */
  clazz?: RecordClass;
  /** The text or list that this number counts. */
  counts?: FieldLayout;
}

declare const counting: unique symbol;

/** Length of a text or list; the sender of a record can omit it. */
export type Count = number & { valueOf(): number; readonly [counting]?: true };

type CountNames<Value> = {
  [Name in keyof Value]: typeof counting extends keyof Value[Name] ? Name : never;
}[keyof Value];

/** Values for a record that is sent; counts are optional. */
export type Draft<Value> = Value extends string | number
  ? Value
  : Value extends readonly (infer Item)[]
    ? readonly Draft<Item>[]
    : { readonly [Name in Exclude<keyof Value, CountNames<Value>>]: Draft<Value[Name]> } & {
        readonly [Name in CountNames<Value>]?: number;
      };

/** A layout while it is taken: the fields, and the count that waits for its text or list. */
interface Sketch {
  readonly fields: FieldLayout[];
  counter?: FieldLayout;
}

/** Buffer from which the new record is read; undefined while its layout is created. */
let source: DataBuffer | undefined;
let sketch: Sketch | undefined;
/** The count read last: texts and lists without a length of their own go by it. */
let counted = 0;

function construct<Value extends object>(
  clazz: RecordClass<Value>,
  from?: DataBuffer,
  into?: Sketch,
): Value {
  const outerSource = source;
  const outerSketch = sketch;
  source = from;
  sketch = into;
  try {
    return new clazz();
  } finally {
    source = outerSource;
    sketch = outerSketch;
  }
}

/** Reads a record and leaves the buffer behind its last value. */
export function parseRecord<Value extends object>(
  clazz: RecordClass<Value>,
  buffer: DataBuffer,
): Value {
  return construct(clazz, buffer);
}

const layouts = new Map<RecordClass, readonly FieldLayout[]>();

/** The values of a record class in wire order. */
export function layoutOf(clazz: RecordClass): readonly FieldLayout[] {
  const known = layouts.get(clazz);
  if (known) {
    return known;
  }
  const fields: FieldLayout[] = [];
  const names = Object.keys(construct(clazz, undefined, { fields }));
  for (const [place, field] of fields.entries()) {
    field.name = names[place]!;
  }
  layouts.set(clazz, fields);
  return fields;
}

function none(type: ProtocolDataType, clazz?: RecordClass): number {
  // All layouts have the same shape, since the writer reads them for every message.
  sketch?.fields.push({ name: '', type, length: undefined, clazz, counts: undefined });
  return 0;
}

/** Gives the field noted last its length, and the waiting count its text or list. */
function measure(length?: number): void {
  const field = sketch?.fields.at(-1);
  if (!sketch || !field) {
    return;
  }
  field.length = length;
  if (sketch.counter) {
    sketch.counter.counts = field;
  }
  sketch.counter = undefined;
}

function many<Value>(buffer: DataBuffer, length: number, next: () => Value): Value[] {
  const values: Value[] = [];
  const most = length < 0 ? counted : length;
  // A count is only as good as the message: the list ends where the bytes do.
  while (values.length < most && (length >= 0 || buffer.readAvailable > 0)) {
    values.push(next());
  }
  return values;
}

export const char = () => (source ? source.readChar() : none(ProtocolDataType.DT_CHAR));
export const uchar = () => (source ? source.readUChar() : none(ProtocolDataType.DT_UCHAR));
export const short = () => (source ? source.readShort() : none(ProtocolDataType.DT_SHORT));
export const ushort = () => (source ? source.readUShort() : none(ProtocolDataType.DT_USHORT));
export const int = () => (source ? source.readInt() : none(ProtocolDataType.DT_INT));
export const uint = () => (source ? source.readUInt() : none(ProtocolDataType.DT_UINT));
export const longlong = () => (source ? source.readLonglong() : none(ProtocolDataType.DT_LONGLONG));
export const ulonglong = () =>
  source ? source.readULonglong() : none(ProtocolDataType.DT_ULONGLONG);
export const float = () => (source ? source.readFloat() : none(ProtocolDataType.DT_FLOAT));
export const double = () => (source ? source.readDouble() : none(ProtocolDataType.DT_DOUBLE));

/** Marks the number that says how long the next text or list is. */
export function count(value: number): Count {
  counted = value;
  if (sketch) {
    sketch.counter = sketch.fields.at(-1);
  }
  return value;
}

/** A text of as many bytes as the count before it says, or in a field of `width` bytes. */
export function text(width?: number): string {
  if (source) {
    return source.readString(Math.min(width ?? counted, source.readAvailable));
  }
  none(ProtocolDataType.DT_STRING);
  measure(width);
  return '';
}

/** `length` bytes, or as many as the count before them says. */
export function binary(length = -1): number[] {
  if (source) {
    return source.readBinary(length < 0 ? counted : length);
  }
  none(ProtocolDataType.DT_BINARY);
  measure(length);
  return [];
}

/** The id of a battle report. */
export function report(): string {
  if (source) {
    return readReportId(source);
  }
  none(ProtocolDataType.DT_REPORT);
  return '';
}

/** `length` values, or as many as the count before them says. */
export function list<Value>(read: () => Value, length = -1): Value[] {
  if (source) {
    return many(source, length, read);
  }
  read();
  measure(length);
  return [];
}

/** A nested record. */
export function object<Value extends object>(clazz: RecordClass<Value>): Value {
  if (source) {
    return new clazz();
  }
  none(ProtocolDataType.DT_OBJECT, clazz);
  return construct(clazz);
}

/** `length` nested records, or as many as the count before them says. */
export function objects<Value extends object>(clazz: RecordClass<Value>, length = -1): Value[] {
  if (source) {
    return many(source, length, () => new clazz());
  }
  none(ProtocolDataType.DT_OBJECT, clazz);
  measure(length);
  return [];
}

/** The base of a message's record: names the message. */
export function ppclass<Name extends string>(type: Name) {
  return class {
    static readonly type = type;
  };
}

export class Protocol_C2S_KeepAlive extends ppclass('C_2_S_KEEP_ALIVE') {}

export class Protocol_S2C_KeepAlive extends ppclass('S_2_C_KEEP_ALIVE') {
  cur_time = int();
  time_diff = int();
}
