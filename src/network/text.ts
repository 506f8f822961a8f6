/**
 * Texts as messages carry them: UTF-8 over 16-bit units, so that a character beyond 16 bits goes
 * out as its two surrogate halves of three bytes each.
 */

/** Number of bytes in `text`. */
export function textLength(text: string): number {
  let bytes = text.length;
  for (let i = 0; i < text.length; i++) {
    const unit = text.charCodeAt(i);
    if (unit >= 0x80) {
      bytes += unit < 0x800 ? 1 : 2;
    }
  }
  return bytes;
}

/** The longest head of whole characters that takes at most `width` bytes. */
export function textHead(text: string, width: number): string {
  if (text.length * 3 <= width) {
    return text;
  }
  let end = 0;
  let bytes = 0;
  for (const character of text) {
    bytes += textLength(character);
    if (bytes > width) {
      return text.slice(0, end);
    }
    end += character.length;
  }
  return text;
}

/** Writes `text` at `at` and gives the place behind it. */
export function encodeText(text: string, bytes: Uint8Array, at: number): number {
  let end = at;
  for (let i = 0; i < text.length; i++) {
    const unit = text.charCodeAt(i);
    if (unit < 0x80) {
      bytes[end++] = unit;
    } else if (unit < 0x800) {
      bytes[end++] = 0xc0 | (unit >> 6);
      bytes[end++] = 0x80 | (unit & 0x3f);
    } else {
      bytes[end++] = 0xe0 | (unit >> 12);
      bytes[end++] = 0x80 | ((unit >> 6) & 0x3f);
      bytes[end++] = 0x80 | (unit & 0x3f);
    }
  }
  return end;
}

/**
 * Control characters, and those that change the direction of writing, which would disturb the text
 * behind a name.
 */
const UNWANTED = /(?![\t\n\r])\p{Cc}|[\u200e\u200f\u202a-\u202e\u2066-\u2069]/gu;

/** Reads up to `to` or the first zero byte. Sequences of four bytes and broken ends are taken too. */
export function decodeText(bytes: Uint8Array, from: number, to: number): string {
  let text = '';
  let at = from;
  while (at < to && bytes[at] !== 0) {
    const lead = bytes[at++]!;
    if (lead < 0x80) {
      text += String.fromCharCode(lead);
      continue;
    }
    const more = lead < 0xe0 ? 1 : lead < 0xf0 ? 2 : 3;
    const end = Math.min(at + more, to);
    let point = lead & (0x3f >> more);
    while (at < end) {
      point = (point << 6) | (bytes[at++]! & 0x3f);
    }
    text +=
      point < 0x10000
        ? String.fromCharCode(point)
        : String.fromCharCode(0xd7c0 + (point >> 10), 0xdc00 | (point & 0x3ff));
  }
  return text.replace(UNWANTED, '');
}
