/*
 * Fills one strip of the level list with an ordinary reward and up to two of the higher rank, and
 * shows whether they are reached, locked or taken. setData binds the strip to a level and draws it
 * at once; refresh later reads the model again and animates what has changed since. Both go
 * through _showState, which takes everything from the account's emperorEdict, so the model must be
 * updated before refresh is called.
 */
import { Account } from '@/cache/account/Account';
import type { SingleReward } from '@/cache/EmperorEditct';
import { SuperListItem } from '@/core/common/SuperListItem';
import { shine } from '@/core/common/shine';
import { GET_STATUS } from '@/core/enum/EmperorEdictEnum';
import { Label, Node, Picture, ref } from '@/engine';
import { EACH_FIFTH, EACH_LATER } from '@/rules/emperorEdict';
import { getText } from '@/utils/getText';
import { EdictReward } from './EdictReward';

const { LV_NOT_ENOUGH, HAS_GET } = GET_STATUS;
/** Suffix of the darker pictures for levels not reached yet. */
const LATER = 'Later';
/**
 * Special values in place of a level, with names of their own; other values use the common level
 * text.
 */
const NAMES: Partial<Record<number, string>> = {
  [EACH_LATER]: 'passport.text31',
  [EACH_FIFTH]: 'passport.text32',
};
const RIBBON = { now: 0xfff3c8, later: 0xf0dcb0 };
/** Seconds between two ticks, and number of levels in view. */
const BETWEEN = 0.06;
/**
 * The delay of the ticks starts over after this many levels.
 */
const IN_VIEW = 8;

/** Strip with the rewards of one level, or the last strip with all later ones. */
export class SingleLvItem extends SuperListItem {
  /** Pictures behind even and odd levels. */
  _frame_bg1 = '';
  _frame_bg2 = '';

  private _ground = ref(Picture, 'ground');
  private _name = ref(Label, 'label_name');
  private _mask = ref(Node, 'mask');
  private _ordinary = ref(EdictReward, 'o_reward');
  private _senior = [1, 2].map((place) => ref(EdictReward, `s_reward${place}`));

  private _lv = 0;

  override setData(lv: number): void {
    const { oRewards, sRewards } = Account.get().role.emperorEdict;
    this._lv = lv;
    this._name.text = getText(NAMES[lv] ?? 'dialog.decompose.text3', lv);
    this._fill(this._ordinary, oRewards.get(lv)?.[0]);
    for (const [place, cell] of this._senior.entries()) {
      // A level with fewer rewards yields undefined here, and _fill hides the cell.
      this._fill(cell, sRewards.get(lv)?.[place]);
    }
    this._showState();
  }

  /** Updates the strip after a new level or a claim. */
  refresh(): void {
    const wasLater = this._mask.active;
    // Despite its name, this holds the cells not taken before the update. Those that are taken
    // afterwards are the newly claimed ones, so old ticks are not animated again.
    const taken = [this._ordinary, ...this._senior].filter(({ isTaken }) => !isTaken);
    this._showState();
    for (const cell of taken.filter(({ isTaken }) => isTaken)) {
      // Ticks run along the visible strips: level 9 waits 1 * 0.06 = 0.06 seconds, level 15 waits
      // 0.42.
      cell.take((this._lv % IN_VIEW) * BETWEEN);
    }
    if (wasLater && !this._mask.active) {
      shine(this.node);
    }
  }

  private _fill(cell: EdictReward, reward: SingleReward | undefined): void {
    cell.node.active = reward !== undefined;
    if (reward) {
      cell.show(reward);
    }
  }

  private _showState(): void {
    const { emperorEdict } = Account.get().role;
    const isSenior = emperorEdict.passportInfo.senior > 0;
    const ordinary = emperorEdict.getGetState(false, this._lv);
    const senior = emperorEdict.getGetState(true, this._lv);
    this._ordinary.isTaken = ordinary === HAS_GET;
    for (const cell of this._senior) {
      cell.isTaken = senior === HAS_GET;
      cell.isLocked = !isSenior;
    }
    // Without the higher rank the ordinary reward alone decides. With it, the strip stays dark
    // only while neither reward is within reach.
    const isLater = ordinary === LV_NOT_ENOUGH && (!isSenior || senior === LV_NOT_ENOUGH);
    const ground = this._lv > 0 && this._lv % 2 === 0 ? this._frame_bg1 : this._frame_bg2;
    this._mask.active = isLater;
    this._ground.path = ground + (isLater ? LATER : '');
    this._name.node.color = isLater ? RIBBON.later : RIBBON.now;
  }
}
