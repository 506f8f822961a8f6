import type { DataBuffer } from './DataBuffer';

const two = (value: number, radix = 10) => value.toString(radix).padStart(2, '0');

/**
 * Reads the id of a battle report: the time of the fight as digits, the month in hexadecimal, the
 * milliseconds last and without leading zeros. Its first six characters name the report's folder.
 */
export function readReportId(buffer: DataBuffer): string {
  const milliseconds = buffer.readUShort();
  const second = buffer.readUChar();
  const minute = buffer.readUChar();
  const hour = buffer.readUChar();
  const day = buffer.readUChar();
  const month = buffer.readUChar();
  const year = buffer.readUChar();
  return `${two(year)}${two(month, 16)}${two(day)}${two(hour)}${two(minute)}${two(second)}${milliseconds}`;
}
