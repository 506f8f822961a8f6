/*
 * Fills one panel with what a building gains at its next level, drawn from new functions, a
 * changed value and a text of names and values. The three steps run in a fixed order on each call
 * and write to the same heading, so the last one with something to say decides its text. Their
 * combined result switches the whole node and goes back to the caller.
 */
import { UIItem } from '@/core/common/UIItem';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { Label, Node, RichText, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { buildIntro } from './buildIntro';
import { gainOf, newsOf, nextFunctions } from './nextLevel';

/** Gains of a building's next level: new functions, a higher limit, or today's numbers. */
export class BuildGain extends UIItem {
  private _heading = ref(Label, 'heading/label');
  private _functions = ref(Node, 'functions');
  private _sign = ref(Sprite, 'functions/disc/sign');
  private _names = ref(Label, 'functions/names');
  private _about = ref(Label, 'functions/about');
  private _change = ref(Node, 'change');
  private _what = ref(Label, 'change/what');
  private _now = ref(Label, 'change/now');
  private _next = ref(Label, 'change/next');
  private _intro = ref(RichText, 'build_desc2');
  private _values = ref(RichText, 'values');

  /** Shows the gains of a level, and returns whether there are any. */
  show(ident: number, level: number): boolean {
    // The array runs all three steps before their results are looked at. Joining them with ||
    // would stop at the first hit and leave the other parts as the former call had them.
    const isShown = [
      this._showFunctions(ident, level),
      this._showChange(ident, level),
      this._showIntro(ident, level),
    ].includes(true);
    this.node.active = isShown;
    return isShown;
  }

  private _showFunctions(ident: number, level: number): boolean {
    const next = ident === BuildEnum.MAIN_CITY && nextFunctions(level);
    this._functions.active = Boolean(next);
    if (!next) {
      return false;
    }
    const [opensAt, functions] = next;
    const [{ sign, desc }] = functions;
    this._heading.text = getText('build.next.functions', opensAt);
    this._names.text = functions.map(({ name }) => name).join('、');
    this._about.text = desc;
    showAsyncImage(this._sign, `ui/sign/${sign}`);
    return true;
  }

  private _showChange(ident: number, level: number): boolean {
    const gain = gainOf(ident, level);
    this._change.active = gain !== undefined;
    if (!gain) {
      return false;
    }
    this._heading.text = getText('build.next');
    this._what.text = gain.name;
    this._now.text = gain.now;
    this._next.text = gain.next;
    return true;
  }

  /** Names stand at the left, their values at the right. */
  private _showIntro(ident: number, level: number): boolean {
    const rows = buildIntro(ident, level)
      .trim()
      .split('\n')
      .map((row) => row.split('：'));
    this._intro.text = rows.map(([name]) => name).join('\n');
    // A row without the wide colon gets a blank as its value, so both columns keep the same number
    // of lines: 'a：1' above 'b' gives the values '1' and ' '.
    this._values.text = rows.map(([, value = ' ']) => value).join('\n');
    const news = newsOf(ident, level);
    if (news) {
      this._heading.text = news;
    }
    // Rows of the introduction alone count as no gain; only news does.
    return news !== '';
  }
}
