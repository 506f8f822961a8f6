import { boxUnion, type Size } from '@/engine/Point';
import type { SeenScreen, SeenText } from './readScreen';

export type Fault =
  | 'small text'
  | 'bare number'
  | 'cut short'
  | 'text over text'
  | 'outside the window'
  | 'outside its frame'
  | 'low target'
  | 'bare edge';

/** Amounts such as 银两*10800 are drawn with commas, although their texts have none. */
const withoutAmounts = (text: string) => text.replace(/\*\d+/g, '');

/** Text or button that players would read or hit badly. */
export interface Finding {
  readonly what: Fault;
  /** The names of the nodes that lead there from the screen's root. */
  readonly path: string;
  /** Content, and the size of the fault. */
  readonly detail: string;
}

// Points of the page

const SMALLEST = 9.9;
/** 20 pixels of the design on a phone. */
const SMALLEST_IN_SENTENCES = 10.8;
const SENTENCE = /[，。！？；]|.{16}/;
/** Pixels by which letters may exceed an edge unnoticed. */
const OVERHANG = 1;

/** Longer numbers get commas, or are told in 万 and 亿. */
const BARE_NUMBER = /\d{5,}/;

/** Faults of a screen in a window of this size. */
export function findingsOf(
  { texts, targets, bareEdges }: SeenScreen,
  window: Size & { readonly isTouched: boolean },
): Finding[] {
  const page = { x: 0, y: 0, ...window };
  const findings: Finding[] = [];
  for (const text of texts) {
    const find = (what: Fault, detail = '') => {
      findings.push({ what, path: text.path, detail: [text.text, detail].join(' ').trim() });
    };
    const least = SENTENCE.test(text.text) ? SMALLEST_IN_SENTENCES : SMALLEST;
    if (text.size < least) find('small text', `(${text.size.toFixed(1)} of ${least} points)`);
    if (BARE_NUMBER.test(withoutAmounts(text.text)) && !text.isTyped) find('bare number');
    if (text.isCutShort) find('cut short');
    if (text.coveredBy) find('text over text', `(${text.coveredBy})`);
    if (leaves(text, page)) find('outside the window');
    else if (text.frame && leaves(text, text.frame)) find('outside its frame');
  }
  for (const { path, height } of window.isTouched ? targets : []) {
    findings.push({ what: 'low target', path, detail: `(${height} of 40 points)` });
  }
  for (const edge of bareEdges) {
    findings.push({ what: 'bare edge', path: edge, detail: '' });
  }
  return findings;
}

function leaves({ box, isScrolled }: SeenText, frame: SeenText['box']): boolean {
  const both = boxUnion(box, frame);
  const isInside = both.width - frame.width <= OVERHANG && both.height - frame.height <= OVERHANG;
  return !isScrolled && !isInside;
}
