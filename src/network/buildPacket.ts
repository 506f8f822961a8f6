import { DataBuffer } from './DataBuffer';
import {
  type Draft,
  type FieldLayout,
  layoutOf,
  ProtocolDataType,
  type RecordClass,
} from './protocol/ProtocolBase';
import { textHead, textLength } from './text';

type Values = Readonly<Record<string, unknown>>;

/** Writes a record to the end of `buffer`. The caller's values stay as they are. */
export function buildPacket<Value extends object>(
  clazz: RecordClass<Value>,
  values: Draft<NoInfer<Value>>,
  buffer = new DataBuffer(),
): DataBuffer {
  writeRecord(buffer, clazz, values as Values);
  return buffer;
}

function writeRecord(buffer: DataBuffer, clazz: RecordClass, values: Values): void {
  let count = 0;
  for (const field of layoutOf(clazz)) {
    const value = values[field.name];
    if (field.counts) {
      count = countOf(field.counts, values[field.counts.name], value);
      writeNumber(buffer, field.type, count);
    } else if (field.type === ProtocolDataType.DT_STRING) {
      buffer.writeStringAsUTF(textOf(field, value), field.length);
    } else if (field.type === ProtocolDataType.DT_BINARY) {
      buffer.writeBinary(itemsOf(value).map(Number));
    } else if (field.type === ProtocolDataType.DT_OBJECT) {
      writeObjects(buffer, field, value, count);
    } else if (field.length === undefined) {
      writeNumber(buffer, field.type, Number(value));
    } else {
      for (const item of itemsOf(value)) {
        writeNumber(buffer, field.type, Number(item));
      }
    }
  }
}

/** A text is always measured; a list counts as many as its sender says, or else all it has. */
function countOf(field: FieldLayout, value: unknown, given: unknown): number {
  if (field.type === ProtocolDataType.DT_STRING) {
    return textLength(textOf(field, value));
  }
  return Number(given ?? itemsOf(value).length);
}

/** A text that is too wide for its field would shift every value behind it. */
function textOf(field: FieldLayout, value: unknown): string {
  const text = String(value ?? '');
  return field.length === undefined ? text : textHead(text, field.length);
}

function itemsOf(value: unknown): readonly unknown[] {
  return Array.isArray(value) ? value : [];
}

/** Nested records: one, a fixed number, or `count`. Those that the sender left out go out empty. */
function writeObjects(buffer: DataBuffer, field: FieldLayout, value: unknown, count: number): void {
  const clazz = field.clazz!;
  if (field.length === undefined) {
    writeRecord(buffer, clazz, value as Values);
    return;
  }
  const items = itemsOf(value);
  const length = field.length < 0 ? count : field.length;
  for (let i = 0; i < length; i++) {
    writeRecord(buffer, clazz, (items[i] ?? new clazz()) as Values);
  }
}

function writeNumber(buffer: DataBuffer, type: ProtocolDataType, value: number): void {
  switch (type) {
    case ProtocolDataType.DT_CHAR:
    case ProtocolDataType.DT_UCHAR:
      buffer.writeChar(value);
      break;
    case ProtocolDataType.DT_SHORT:
    case ProtocolDataType.DT_USHORT:
      buffer.writeShort(value);
      break;
    case ProtocolDataType.DT_INT:
    case ProtocolDataType.DT_UINT:
      buffer.writeInt(value);
      break;
    case ProtocolDataType.DT_LONGLONG:
    case ProtocolDataType.DT_ULONGLONG:
      buffer.writeLonglong(value);
      break;
    case ProtocolDataType.DT_FLOAT:
      buffer.writeFloat(value);
      break;
    case ProtocolDataType.DT_DOUBLE:
      buffer.writeDouble(value);
      break;
  }
}
