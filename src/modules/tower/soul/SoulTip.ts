/*
 * Shows a small panel with a soul's present bonus, its next one and the experience on the way
 * there. show places the panel near the touch and fills it from the static tables; hide just
 * switches it off and leaves the texts for the next show to overwrite.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, type Point, ref, screen } from '@/engine';
import { SOUL_MAX_LVL } from '@/rules/souls';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { outOf } from '@/utils/outOf';
import { bonusText } from './soulTexts';

const FULL = 'MAX';

/** Tells what a soul gives, and what its next level will, while a finger rests on it. */
export class SoulTip extends UIItem {
  private _nameLb = ref(Label, 'nameLb');
  private _curLb = ref(Label, 'curLb');
  private _nextLb1 = ref(Label, 'nextLb1');
  private _nextLb2 = ref(Label, 'nextLb2');

  show(type: number, level: number, exp: number, touched: Point): void {
    const { souls } = StaticData.instance;
    // Types count from 0 and table ids from 1. Without a row nothing is touched, so the tip does
    // not open.
    const row = souls.getItemById(type + 1);
    if (!row) {
      return;
    }
    // A level that has no step in the table counts as a bonus of 0.
    const bonusAt = (step?: { value: number }) => row.desc + bonusText(type, step?.value ?? 0);
    this._place(touched);
    this._nameLb.text = `${row.name}LV${level}`;
    this._curLb.text = getText('generalsoul.tip1') + bonusAt(souls.getLevel(row.ident, level));
    const next = souls.getLevel(row.ident, level + 1);
    if (level >= SOUL_MAX_LVL) {
      this._nextLb1.text = FULL;
      this._nextLb2.text = FULL;
    } else if (next) {
      this._nextLb1.text = getText('generalsoul.tip2') + bonusAt(next);
      this._nextLb2.text = `${getText('generalsoul.tip2')}${outOf(exp, next.exp)}`;
    }
  }

  hide(): void {
    this.node.active = false;
  }

  /** Over the finger, as far as the screen has room. */
  private _place(touched: Point): void {
    const { node } = this;
    const { width, height } = screen.visibleSize;
    const place = node.parent?.toLocal(touched) ?? touched;
    // Farthest the tip may sit from the middle. On a screen 1000 wide, a tip of 200 gets 400 to
    // either side, so a touch at x 450 is pulled back to 400.
    const side = (width - node.width) / 2;
    node.active = true;
    node.setPosition(
      Math.max(-side, Math.min(side, place.x)),
      Math.min(height / 2 - node.height, place.y),
    );
  }
}
