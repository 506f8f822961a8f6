/** A stretch of a rich text that looks the same from end to end, or one picture in it. */
export interface MarkupStretch {
  /** May hold line breaks. */
  text: string;
  /** The name of a picture that stands here in place of text. */
  picture?: string;
  color?: number;
  outlineColor?: number;
  outlineWidth?: number;
  underline?: boolean;
  /** The method that a tap calls, and what it is given. */
  click?: string;
  param?: string;
}

type Look = Omit<MarkupStretch, 'text' | 'picture'>;

/** An opening tag has a name, a closing one need not; "<3" and "<Lv.5>" are plain text. */
const TAG = /<(?:\/\s*([a-z]*)|([a-z]+)(?=[\s=/>]))([^<>]*)>/gi;
const COLOR_TAG = /<(?:\/?(?:color|c|font)(?=[\s=>])[^<>]*|\/)>/gi;
const ATTRIBUTE = /([a-z]*)\s*=\s*(?:"([^"]*)"|'([^']*)'|(\S+))/gi;

/** Short and older names of tags. */
const ALIASES: Record<string, string> = { c: 'color', font: 'color', u: 'underline' };

const ESCAPES: Record<string, string> = {
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&apos;',
  '&': '&amp;',
};
const SIGNS = Object.fromEntries(Object.entries(ESCAPES).map(([sign, code]) => [code, sign]));

/**
 * Reads the markup of rich texts. It is forgiving: tags may stay open or close out of order, "</>" closes the
 * latest, unknown ones vanish, and a colour that is none leaves the text as it was.
 *
 *     <color=#ff0000>…</c>   <outline color=#000000 width=1>…</outline>   <underline>…</underline>
 *     <on click="onName" param="7">…</on>   <img src="10"/>   <br/>
 */
export function parseMarkup(markup: string): MarkupStretch[] {
  const stretches: MarkupStretch[] = [];
  const open: { tag: string; look: Look }[] = [];
  const add = (stretch: MarkupStretch) => {
    stretches.push(Object.assign(stretch, ...open.map(({ look }) => look)));
  };
  let end = 0;
  for (const match of markup.matchAll(TAG)) {
    const [whole, closed, opened = '', rest] = match;
    const tag = canonical(closed ?? opened);
    addText(markup.slice(end, match.index), add);
    end = match.index + whole.length;
    if (closed !== undefined) {
      close(open, tag);
    } else if (tag === 'br') {
      add({ text: '\n' });
    } else if (tag === 'img') {
      add({ text: '', picture: readAttributes(rest).src });
    } else {
      open.push({ tag, look: lookOf(tag, readAttributes(rest)) });
    }
  }
  addText(markup.slice(end), add);
  return stretches;
}

/** Makes what others have written harmless inside markup, also inside an attribute in quotes. */
export function escapeMarkup(text: string): string {
  return text.replace(/[<>"'&]/g, (sign) => ESCAPES[sign]);
}

/** Makes texts of others harmless, but lets them keep their colours. */
export function escapeAllButColors(text: string): string {
  let escaped = '';
  let end = 0;
  for (const match of text.matchAll(COLOR_TAG)) {
    escaped += escapeMarkup(text.slice(end, match.index)) + match[0];
    end = match.index + match[0].length;
  }
  return escaped + escapeMarkup(text.slice(end));
}

/** Reads "#rrggbb", "rrggbb" and "0xrrggbb"; anything else is no colour. */
function parseColor(text: string): number | undefined {
  const digits = /^(?:#|0x)?([0-9a-f]{6})(?:[0-9a-f]{2})?$/i.exec(text.trim())?.[1];
  return digits === undefined ? undefined : Number.parseInt(digits, 16);
}

function addText(text: string, add: (stretch: MarkupStretch) => void): void {
  if (text !== '') {
    add({ text: readSigns(text).replaceAll('\r', '') });
  }
}

function readSigns(text: string): string {
  return text.replace(/&(?:lt|gt|quot|apos|amp);/g, (code) => SIGNS[code]);
}

function canonical(name: string): string {
  const tag = name.toLowerCase();
  return ALIASES[tag] ?? tag;
}

function close(open: { tag: string }[], tag: string): void {
  const index = tag === '' ? open.length - 1 : open.findLastIndex((entry) => entry.tag === tag);
  if (index >= 0) {
    open.splice(index, 1);
  }
}

/** The tag's own value, as in "color=…", stands under the empty name. */
function readAttributes(text: string): Record<string, string> {
  const attributes: Record<string, string> = {};
  for (const [, name, double, single, bare] of text.replace(/\/\s*$/, '').matchAll(ATTRIBUTE)) {
    attributes[name.toLowerCase()] = readSigns(double ?? single ?? bare);
  }
  return attributes;
}

function lookOf(tag: string, attributes: Record<string, string>): Look {
  const color = parseColor(attributes[''] ?? attributes.color ?? '');
  switch (tag) {
    case 'color':
      return color === undefined ? {} : { color };
    case 'outline':
      return { outlineColor: color ?? 0, outlineWidth: Number(attributes.width) || 1 };
    case 'underline':
      return { underline: true };
    case 'on':
      return { click: attributes.click, param: attributes.param };
    default:
      return {};
  }
}
