import { Component, ease, Label, Node, ref, stopTweens, tween } from '@/engine';
import { TOP_RANK } from '@/rules/militaryBooks';
import { PARTS } from './bookParts';

/** Width of a part, its number of slips, and the characters on each. */
export const PART = 128;
const SLIPS = 6;
const LETTERS = 8;
const FAINT = 80;
/** The names of closed parts keep clear of the roll. */
const [MARGIN, BESIDE_ROLL] = [14, 32];
const UNROLLING = 0.6;

/** The chosen book on the desk, open as far as its rank; such books are read from the right. */
export class BambooBook extends Component {
  private _parts = ref(Node, 'parts');
  private _names = ref(Node, 'names');
  private _stars = ref(Node, 'stars');
  private _roll = ref(Node, 'roll');

  private _book = 0;
  private _rank = 0;

  /** A book that the player does not own has rank 0. */
  show(book: number, rank: number): void {
    const hasGrown = book === this._book && rank > this._rank;
    if (book !== this._book) {
      this._write(PARTS[book - 1]);
    }
    this._book = book;
    this._rank = rank;
    for (let index = 0; index < TOP_RANK; index++) {
      const isOpen = index < rank;
      this._parts.children[index].active = isOpen;
      const name = this._names.children[index];
      name.active = !isOpen;
      name.x = -(index + 0.5) * PART - (index === rank ? BESIDE_ROLL : MARGIN);
      this._stars.children[index].opacity = isOpen ? 255 : FAINT;
    }
    this._unroll(rank, hasGrown);
  }

  private _write(parts: (typeof PARTS)[number]): void {
    for (const [index, [name, words]] of parts.entries()) {
      const label = this._parts.children[index].getComponentInChildren(Label);
      const title = this._names.children[index].getComponent(Label);
      if (label && title) {
        label.text = inColumns(words);
        title.text = [...name].join('\n');
      }
    }
  }

  /** The roll lies where the open part ends; when a rank is new, it turns there and lights its star. */
  private _unroll(rank: number, hasGrown: boolean): void {
    const { _roll: roll } = this;
    stopTweens(roll);
    roll.active = rank < TOP_RANK;
    if (!hasGrown) {
      roll.x = -rank * PART;
      return;
    }
    const part = this._parts.children[rank - 1];
    part.opacity = 0;
    tween(part)
      .delay(UNROLLING / 2)
      .to(UNROLLING, { opacity: 255 })
      .start();
    tween(roll)
      .to(UNROLLING, { x: -rank * PART }, ease.sineInOut)
      .start();
  }
}

/** Words that are read downwards, the first column at the right, as rows. */
function inColumns(words: string): string {
  const row = (letter: number) =>
    Array.from(
      { length: SLIPS },
      (_, slip) => words[(SLIPS - 1 - slip) * LETTERS + letter] ?? '　',
    );
  return Array.from({ length: LETTERS }, (_, letter) => row(letter).join('')).join('\n');
}
