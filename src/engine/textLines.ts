import type { MarkupStretch } from './markup';

/** A part of a line that looks the same from end to end. */
export interface LinePiece {
  stretch: MarkupStretch;
  text: string;
  x: number;
  width: number;
}

export interface TextLine {
  pieces: LinePiece[];
  width: number;
}

export interface Measure {
  text(text: string): number;
  picture(name: string): number;
}

interface Glyph {
  sign: string;
  stretch: MarkupStretch;
}

/** Part of a text that stays on one line. */
type Chunk = readonly Glyph[];

/** Stands for a picture among the signs of a text. */
const PICTURE = '\ufffc';
/** No line begins with one of these, and none ends with one of those. */
const NEVER_FIRST = new Set('，。、；：！？）》」』】〉〕”’…—～·％,.;:!?)]}%');
const NEVER_LAST = new Set('（《「『【〈〔“‘([{$￥');
const PAUSES = new Set('，。、；：！？…,.;:!?');
const FIRST_WIDE_SIGN = '\u2e80';

// Limits in chunks: a last line that is too short, a line that can give some away, and the distance
// in which a pause is searched.
const SHORT_END = 2;
const LONG_LINE = 8;
const NEAR = 7;
/** Broken at pauses, each line fills this share of the width. */
const LEAST_LINE = 0.3;

/**
 * Sets stretches of text into lines of at most `maxWidth`; 0 breaks only where the text says so. Centred ones break at
 * the pauses of a speaker where that costs no line.
 */
export function breakLines(
  stretches: readonly MarkupStretch[],
  maxWidth: number,
  measure: Measure,
  isCentred = false,
): TextLine[] {
  const lines: TextLine[] = [];
  let paragraph: Chunk[] = [];
  const endParagraph = () => {
    for (const line of breakParagraph(paragraph, maxWidth, measure, isCentred)) {
      lines.push(composeLine(line.flat(), measure));
    }
    paragraph = [];
  };
  for (const chunk of cutIntoChunks(stretches)) {
    if (chunk[0].sign === '\n') {
      endParagraph();
    } else {
      paragraph.push(chunk);
    }
  }
  endParagraph();
  return lines;
}

function breakParagraph(
  chunks: Chunk[],
  maxWidth: number,
  measure: Measure,
  isCentred: boolean,
): Chunk[][] {
  if (maxWidth === 0) {
    return [chunks];
  }
  const lines = fillLines(chunks, maxWidth, measure);
  if (isCentred && lines.length > 1) {
    const phrases = fillLines(joinPhrases(chunks), maxWidth, measure);
    const isEven = phrases.every((line) => widthOf(line.flat(), measure) >= maxWidth * LEAST_LINE);
    // A phrase longer than a line has been broken anywhere, perhaps before its comma or within a number.
    const isReadable = phrases.every(
      ([[{ sign }]], at) => at === 0 || mayBreak(phrases[at - 1].flat().at(-1)?.sign ?? '', sign),
    );
    if (isEven && isReadable && phrases.length === lines.length) {
      return phrases;
    }
  }
  accompanyEnd(lines, maxWidth, measure);
  return lines;
}

function fillLines(chunks: readonly Chunk[], maxWidth: number, measure: Measure): Chunk[][] {
  let line: Chunk[] = [];
  const lines = [line];
  let width = 0;
  const place = (chunk: Chunk) => {
    if (line.length > 0 && width + widthOf(chunk, measure, true) > maxWidth) {
      line = [];
      lines.push(line);
      width = 0;
    }
    line.push(chunk);
    width += widthOf(chunk, measure);
  };
  for (const chunk of chunks) {
    if (widthOf(chunk, measure) > maxWidth) {
      // A word longer than a line breaks anywhere.
      for (const glyph of chunk) {
        place([glyph]);
      }
    } else {
      place(chunk);
    }
  }
  return lines;
}

/** Joins the parts between two pauses into one chunk. */
function joinPhrases(chunks: readonly Chunk[]): Chunk[] {
  const phrases: Glyph[][] = [[]];
  for (const chunk of chunks) {
    phrases[phrases.length - 1].push(...chunk);
    if (isPause(chunk)) {
      phrases.push([]);
    }
  }
  return phrases.filter((phrase) => phrase.length > 0);
}

const isPause = (chunk: Chunk): boolean => PAUSES.has(chunk[chunk.length - 1].sign);

/**
 * Avoids a single sign on the last line: it gets the part after a pause shortly before, or else its
 * neighbour. The line above then begins after a pause as well, and so on upwards.
 */
function accompanyEnd(lines: Chunk[][], maxWidth: number, measure: Measure): void {
  const last = lines[lines.length - 1];
  if (last.length > SHORT_END) {
    return;
  }
  let isPaused = true;
  for (let index = lines.length - 1; index > 0 && isPaused; index--) {
    const before = lines[index - 1];
    const near = before.length < LONG_LINE ? [] : before.slice(-NEAR);
    const pause = near.findLastIndex(isPause);
    isPaused = pause >= 0;
    const alone = lines[index] === last ? SHORT_END - last.length : 0;
    const taken = near.slice(isPaused ? pause + 1 : near.length - alone);
    if (
      taken.length === 0 ||
      widthOf([...taken, ...lines[index]].flat(), measure, true) > maxWidth
    ) {
      return;
    }
    before.splice(-taken.length);
    lines[index].unshift(...taken);
  }
}

/** Breaks a text of one look into lines of at most `maxWidth`. */
export function wrapText(
  text: string,
  maxWidth: number,
  widthOf: (text: string) => number,
  isCentred: boolean,
): string {
  return breakLines([{ text }], maxWidth, { text: widthOf, picture: () => 0 }, isCentred)
    .map(({ pieces }) => pieces.map((piece) => piece.text.trimEnd()).join(''))
    .join('\n');
}

/**
 * Cuts a text into parts that stay on one line: a word with its blank, or a character with its
 * punctuation.
 */
function cutIntoChunks(stretches: readonly MarkupStretch[]): Chunk[] {
  const chunks: Glyph[][] = [];
  let last = '\n';
  for (const stretch of stretches) {
    const signs = stretch.picture === undefined ? stretch.text : PICTURE;
    for (const sign of signs) {
      if (mayBreak(last, sign)) {
        chunks.push([]);
      }
      chunks[chunks.length - 1].push({ sign, stretch });
      last = sign;
    }
  }
  return chunks;
}

function mayBreak(before: string, after: string): boolean {
  if (before === '\n' || after === '\n') {
    return true;
  }
  if (after === ' ' || NEVER_FIRST.has(after) || NEVER_LAST.has(before)) {
    return false;
  }
  return before === ' ' || before >= FIRST_WIDE_SIGN || after >= FIRST_WIDE_SIGN;
}

function widthOf(glyphs: readonly Glyph[], measure: Measure, withoutEndBlank = false): number {
  let text = '';
  let pictures = 0;
  for (const { sign, stretch } of glyphs) {
    if (stretch.picture === undefined) {
      text += sign;
    } else {
      pictures += measure.picture(stretch.picture);
    }
  }
  return pictures + measure.text(withoutEndBlank ? text.trimEnd() : text);
}

function composeLine(glyphs: readonly Glyph[], measure: Measure): TextLine {
  const pieces: LinePiece[] = [];
  for (const { sign, stretch } of glyphs) {
    const last = pieces.at(-1);
    if (last?.stretch === stretch) {
      last.text += sign;
    } else {
      pieces.push({ stretch, text: sign, x: 0, width: 0 });
    }
  }
  let x = 0;
  for (const piece of pieces) {
    const { picture } = piece.stretch;
    piece.x = x;
    piece.width = picture === undefined ? measure.text(piece.text) : measure.picture(picture);
    x += piece.width;
  }
  return { pieces, width: x };
}
