/*
 * Texts on the wire are UTF-8, but for characters beyond 16 bits: their two surrogate halves go out
 * one by one, as three bytes each.
 */

/** Most bytes of a 16-bit unit. */
const MOST_BYTES = 3;

const half = (unit: number) => [0xe0 | (unit >> 12), 0x80 | ((unit >> 6) & 63), 0x80 | (unit & 63)];

export function encode(text: string): Buffer {
  const pieces = text.split(/([\ud800-\udfff])/);
  return Buffer.concat(
    pieces.map((piece, i) => Buffer.from(i % 2 ? half(piece.charCodeAt(0)) : piece)),
  );
}

/** The text up to the first zero byte. */
export function decode(bytes: Buffer): string {
  const end = bytes.indexOf(0);
  const used = end < 0 ? bytes : bytes.subarray(0, end);
  let text = '';
  let from = 0;
  for (let at = used.indexOf(0xed); at >= 0; at = used.indexOf(0xed, at + 1)) {
    const [, second = 0, third = 0] = used.subarray(at, at + 3);
    if (second < 0xa0) continue;
    text += used.toString('utf8', from, at);
    text += String.fromCharCode(0xd000 | ((second & 63) << 6) | (third & 63));
    from = at + 3;
  }
  return text + used.toString('utf8', from);
}

/** The longest head of whole characters that takes at most `width` bytes. */
export function shorten(text: string, width: number): string {
  if (text.length * MOST_BYTES <= width) return text;
  const characters = [...text];
  while (encode(characters.join('')).length > width) characters.pop();
  return characters.join('');
}
