/** Signs that nobody sees, that break a line or that turn the writing round. */
const HIDDEN = /[\p{Cc}\p{Zl}\p{Zp}\u200b\u200e\u200f\u202a-\u202e\u2060-\u2069\ufeff]/u;

/** Whether a text will do as the name of a player, but for its length and its words. */
export function isName(text: string): boolean {
  return text.trim() !== '' && !HIDDEN.test(text);
}
