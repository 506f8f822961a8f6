import { ColorConfig } from '@/core/config/ColorConfig';
import { CommonConfig } from '@/core/config/CommonConfig';
import { type Node, withCommas } from '@/engine';
import type { DataBuffer } from '@/network/DataBuffer';
import { readReportId } from '@/network/reportId';
import { decodeText, encodeText, textHead, textLength } from '@/network/text';
import { convertLanguage } from './convertLanguage';
import { getText } from './getText';

/** Fills, measures, cuts and colours texts. */
export class StringUtil {
  /** Fills the placeholders "{0}", "{1}" and so on, also with markup; one without a parameter becomes empty. */
  static format(text: string, ...params: unknown[]): string {
    return text.replace(/\{(\d+)\}/g, (_, index) => String(params[Number(index)] ?? ''));
  }

  /**
   * Puts each value in the place of the first marker left: "%s", or for a number "%d" as well. A value
   * without a marker is appended after a blank. Numbers get their commas; a year is given as a text.
   */
  static fillMarkers(text: string, ...values: (string | number)[]): string {
    const pieces = text
      .split(/(%[sd])/)
      .map((piece, index) => ({ piece, isMarker: index % 2 === 1 }));
    for (const value of values) {
      const isNumber = typeof value === 'number';
      const written = isNumber ? withCommas(value) : value;
      const marker = pieces.find(({ piece, isMarker }) => isMarker && (piece === '%s' || isNumber));
      if (marker) {
        Object.assign(marker, { piece: written, isMarker: false });
      } else {
        pieces.push({ piece: ` ${written}`, isMarker: false });
      }
    }
    return pieces.map(({ piece }) => piece).join('');
  }

  /** Writes a large number in ten thousands or hundred millions, cut to a number of decimals. */
  static toLocalNumeric(number: number, decimals = 0): string {
    const size = Math.abs(number);
    if (size < CommonConfig.WAN_NUM) {
      return String(number);
    }
    const isWan = size < CommonConfig.YI_NUM;
    const unit = isWan ? CommonConfig.WAN_NUM : CommonConfig.YI_NUM;
    const word = getText(isWan ? 'playerinfo.count1' : 'playerinfo.count2');
    // Dividing by a whole number keeps 1.15 from becoming 1.14.
    const places = 10 ** decimals;
    return Math.trunc(number / (unit / places)) / places + word;
  }

  /** Reads the 8 bytes of a battle-report id. */
  static getReportStr(buffer: DataBuffer): string {
    return readReportId(buffer);
  }

  /** Writes a date by a pattern, without leading zeros. */
  static timeFormat(date: Date, pattern = 'YYYY-MM-DD HH:mm:ss'): string {
    return pattern
      .replace('YYYY', String(date.getFullYear()))
      .replace('MM', String(date.getMonth() + 1))
      .replace('DD', String(date.getDate()))
      .replace('HH', String(date.getHours()))
      .replace('mm', String(date.getMinutes()))
      .replace('ss', String(date.getSeconds()));
  }

  /** The bytes that a text takes in a message. */
  static stringUTFLen(text: string): number {
    return textLength(text);
  }

  /** Longest start of a text with whole characters that fits into a number of bytes. */
  static subStringByLen(text: string, bytes: number): string {
    return textHead(text, bytes);
  }

  /** Cuts a text that takes more bytes, and shows that by "...". */
  static strEllipsis(text: string, bytes: number): string {
    const head = textHead(text, bytes);
    return head === text ? text : `${head}...`;
  }

  static stringToBytes(text: string): number[] {
    const bytes = new Uint8Array(textLength(text));
    encodeText(text, bytes, 0);
    return [...bytes];
  }

  static bytesToString(bytes: readonly number[]): string {
    return decodeText(Uint8Array.from(bytes), 0, bytes.length);
  }

  /** Adds the fill text once for each character that is missing. */
  static fillString(text: string, length: number, fill: string, isAfter = false): string {
    const filling = fill.repeat(Math.max(0, length - text.length));
    return isAfter ? text + filling : filling + text;
  }

  /** Gives the labels of a screen their texts, which are laid out as "#id#", and an outline. */
  static convertLanguage(node: Node, outline = true): void {
    convertLanguage(node, outline);
  }

  static wrapOutline(text: string): string {
    return StringUtil.richOutLine(text);
  }

  /** A part of a rich text in a colour of its own; a number gets its commas. */
  static rich(content: string | number, color: number = ColorConfig.WHITE): string {
    return `<color=${toHex(color)}>${typeof content === 'number' ? withCommas(content) : content}</c>`;
  }

  static richOutLine(content: string | number, color = 0x000000, width = 1): string {
    return `<outline color=${toHex(color)} width=${width}>${content}</outline>`;
  }

  /** Whether a number is one of an enumeration's values. */
  static checkIsEnumKey(enumeration: object, value: number): boolean {
    return Object.values(enumeration).includes(value);
  }
}

function toHex(color: number): string {
  return `#${color.toString(16).padStart(6, '0')}`;
}
