import { DataBuffer } from '@/network/DataBuffer';
import { readReportId } from '@/network/reportId';

/*
 * Format of report files. The values of a file are listed once, as forms, and this list serves
 * reading and writing.
 */

/** Format of a value in a file. */
export interface Form<Value> {
  read(file: DataBuffer): Value;
  write(file: DataBuffer, value: Value): void;
}

export type ValueOf<SomeForm> = SomeForm extends Form<infer Value> ? Value : never;

export const char: Form<number> = {
  read: (file) => file.readChar(),
  write: (file, value) => file.writeChar(fitting(value, 1)),
};
export const short: Form<number> = {
  read: (file) => file.readShort(),
  write: (file, value) => file.writeShort(fitting(value, 2)),
};
export const int: Form<number> = {
  read: (file) => file.readInt(),
  write: (file, value) => file.writeInt(fitting(value, 4)),
};

/** A number that is too large for its bytes would be read as another one. */
function fitting(value: number, bytes: number): number {
  const top = 2 ** (8 * bytes - 1);
  if (Number.isInteger(value) && value >= -top && value < top) {
    return value;
  }
  throw new RangeError(`${value} does not fit into ${bytes} bytes`);
}

export const text: Form<string> = {
  read: (file) => file.readString(file.readUShort()),
  write: (file, value) => {
    const bytes = new TextEncoder().encode(value);
    file.writeUShort(bytes.length);
    file.writeBinary(bytes);
  },
};

/** The id of a report as digits: year, month (hexadecimal), day, hour, minute, second, milliseconds. */
export const reportId: Form<string> = {
  read: readReportId,
  write: (file, id) => {
    const [year = '', month = '', ...rest] = id.slice(0, 12).match(/../g) ?? [];
    file.writeUShort(Number(id.slice(12)));
    for (const part of rest.reverse()) {
      file.writeUChar(Number(part));
    }
    file.writeUChar(Number.parseInt(month, 16));
    file.writeUChar(Number(year));
  },
};

/** A value that stands nowhere in the file. */
export const fixed = <Value>(value: Value): Form<Value> => ({ read: () => value, write: () => {} });

/** A number that is known before it is read. */
export const known = <Code extends number>(code: Code): Form<Code> => ({
  read: (file) => {
    file.readChar();
    return code;
  },
  write: char.write,
});

/** A fixed number of values. */
export const times = <Value>(count: number, form: Form<Value>): Form<Value[]> => ({
  read: (file) => Array.from({ length: count }, () => form.read(file)),
  write: (file, values) => {
    if (values.length !== count) {
      throw new RangeError(`${values.length} values instead of ${count}`);
    }
    for (const value of values) {
      form.write(file, value);
    }
  },
});

/** Values after their number. */
export const list = <Value>(form: Form<Value>): Form<Value[]> => ({
  read: (file) => times(Math.max(0, file.readChar()), form).read(file),
  write: (file, values) => {
    char.write(file, values.length);
    times(values.length, form).write(file, values);
  },
});

/** Values up to the end of the file. */
export const rest = <Value>(form: Form<Value>): Form<Value[]> => ({
  read: (file) => {
    const values: Value[] = [];
    while (file.readAvailable > 0) {
      values.push(form.read(file));
    }
    return values;
  },
  write: (file, values) => times(values.length, form).write(file, values),
});

/** Named values, one after the other. */
export function record<Forms extends Record<string, Form<unknown>>>(forms: Forms) {
  type Values = { [Name in keyof Forms]: ValueOf<Forms[Name]> };
  const fields = Object.entries(forms);
  const form: Form<Values> = {
    read: (file) =>
      Object.fromEntries(fields.map(([name, form]) => [name, form.read(file)])) as Values,
    write: (file, values) => {
      for (const [name, form] of fields) {
        form.write(file, values[name]);
      }
    },
  };
  return form;
}

/** A record whose later values depend on its first ones. */
export const continued = <Head extends object, Tail extends object>(
  head: Form<Head>,
  tailOf: (head: Head) => Form<Tail>,
): Form<Head & Tail> => ({
  read: (file) => {
    const values = head.read(file);
    return { ...values, ...tailOf(values).read(file) };
  },
  write: (file, values) => {
    head.write(file, values);
    tailOf(values).write(file, values);
  },
});

/**
 * Reads a whole file. Throws when its bytes end before its values do, or after them, unless the values say that
 * this may be.
 */
export function readWhole<Value>(
  form: Form<Value>,
  bytes: Uint8Array<ArrayBuffer>,
  mayDiffer = (_value: Value) => false,
): Value {
  const file = new DataBuffer(bytes);
  const value = form.read(file);
  if (file.readPos === bytes.length || mayDiffer(value)) {
    return value;
  }
  throw new RangeError('the report does not fit into its bytes');
}

export function writeWhole<Value>(form: Form<Value>, value: Value): Uint8Array<ArrayBuffer> {
  const file = new DataBuffer();
  form.write(file, value);
  return file.unread;
}

/** The base of a class whose objects begin with the values of a record. */
export function holderOf<Value extends object>() {
  class Holder {
    constructor(values: Value) {
      Object.assign(this, values);
    }
  }
  return Holder as new (
    values: Value,
  ) => Value;
}
