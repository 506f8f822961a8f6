import { countTo } from '@/core/common/countTo';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { ease, Label, Node, ref, refs, stopTweens, tween } from '@/engine';
import { INK } from '@/theme';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { COLUMN } from './column';

const SECONDS = 0.7;

/** Column that shows a nation's gifts, with its greatest donor. */
export class NationBar extends UIItem {
  _names = refs(Label);
  /** Dashed lines at the heights of the chests. */
  _lines = refs(Node);

  private _bar = ref(Node, 'progressBar/window/bar');
  private _surface = ref(Node, 'progressBar/surface');
  private _valLb = ref(Label, 'valLb');
  private _first = ref(Node);

  private _progress = 0;

  /** Share of the highest chest, at most 1. */
  get progress(): number {
    return this._progress;
  }

  markHeights(heights: readonly number[]): void {
    for (const [index, line] of this._lines.entries()) {
      line.y = heights[index] - COLUMN.height / 2;
    }
  }

  /** Fills the column from the ground, after a delay in seconds. */
  begin(delay: number): void {
    this._place(0);
    this._fill(delay);
  }

  show(points: number, highest: number, donors: readonly { readonly name: string }[]): void {
    countTo(this._valLb, points, inShort);
    for (const [place, label] of this._names.entries()) {
      const donor = donors[place];
      label.text = donor?.name ?? getText('sacrifice.desc.text8');
      label.node.color = donor ? INK.cream : INK.dim;
    }
    const progress = highest > 0 ? points / highest : 0;
    if (progress !== this._progress) {
      this._progress = progress;
      this._fill(0);
    }
  }

  /** Shows the seal of the leading nation. */
  lead(isAhead: boolean): void {
    const hasPassed = isAhead && !this._first.active;
    this._first.active = isAhead;
    if (hasPassed) {
      pop(this._first, '');
    }
  }

  private _fill(delay: number): void {
    const rise = COLUMN.height * Math.min(1, this._progress);
    for (const [node, ground] of this._parts) {
      stopTweens(node);
      tween(node)
        .delay(delay)
        .to(SECONDS, { y: ground + rise }, ease.quintOut)
        .start();
    }
  }

  private _place(rise: number): void {
    for (const [node, ground] of this._parts) {
      node.y = ground + rise;
    }
  }

  /** Parts that rise with the column, with their heights while it is empty. */
  private get _parts(): readonly (readonly [Node, number])[] {
    return [
      [this._bar, -COLUMN.height],
      [this._surface, -COLUMN.height / 2],
    ];
  }
}
