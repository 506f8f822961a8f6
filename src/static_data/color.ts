export const WHITE = 0xffffff;

/** A colour of a table: "0x" or "#" and six hexadecimal digits. Anything else is white. */
export function parseColor(text: string | undefined): number {
  const digits = /^(?:0x|#)?([0-9a-f]{6})$/i.exec(text ?? '');
  return digits ? Number.parseInt(digits[1], 16) : WHITE;
}

/** A colour of a language text: red, green and blue from 0 to 255, separated by ",". */
export function parseRgb(text: string | undefined): number {
  const parts = (text ?? '').split(',').map(Number);
  if (parts.length !== 3 || parts.some(Number.isNaN)) {
    return WHITE;
  }
  const [red, green, blue] = parts;
  return (red << 16) | (green << 8) | blue;
}
