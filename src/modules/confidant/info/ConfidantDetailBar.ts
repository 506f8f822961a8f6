/*
 * Shows what a lady's friendship level gives now and what the next level would give, side by side.
 * updateData writes both columns from one record and then calls the lock methods, which also
 * settle the height of the board. The values come from lists in the record, turned into coloured
 * text by valueAt.
 */
import { Account } from '@/cache/account/Account';
import { CONFIDANT_SHOW_TYPE } from '@/core/enum/ConfidantEnum';
import { Label, Node, RichText, ref } from '@/engine';
import { bonusesOf } from '@/rules/confidants';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { beat } from './beat';
import { LockedBar } from './LockedBar';

const { BEAUTY, TONG_QUE } = CONFIDANT_SHOW_TYPE;
const VALUE = 0xf1be36;
const HAPPY = 0x00ff6c;
/** Height of the board with and without the lock. */
const HEIGHTS = { locked: 452, free: 312 } as const;

/** Board with a lady's friendship level, her bonus now and at the next level. */
export class ConfidantDetailBar extends LockedBar {
  private _heart = ref(Node, 'heart');
  private _dearLvLb = ref(Label, 'heart/dearLvLb');
  private _dearNowLb = ref(Label, 'dearNowLb');
  private _dearNextLb = ref(Label, 'dearNextLb');
  private _towards = ref(Node, 'towards');
  private _addDescLb = ref(Label, 'addDescLb');
  private _addValLb = ref(RichText, 'addValLb');
  private _addFormationLb = ref(Label, 'addFormationLb');
  private _nextDescLb = ref(Label, 'nextDescLb');
  private _nextValLb = ref(RichText, 'nextValLb');
  private _nextFormationLb = ref(Label, 'nextFormationLb');

  override onLoad(): void {
    super.onLoad();
    this._open();
  }

  updateData(record: ConfidantData, viewType: CONFIDANT_SHOW_TYPE): void {
    const { confidant, child } = Account.get().role;
    const { dearLv, attrType, effectAddRate } = record;
    // Kept in the inherited field before the lock methods are called at the end.
    this._record = record;
    this._showBtn.active = viewType !== TONG_QUE && viewType !== BEAUTY;
    this._dearLvLb.text = dearLv;
    this._dearNowLb.text = confidant.getDearTypeName(record);
    this._dearNextLb.text = confidant.getDearTypeName(record, true);
    // The name of the friendship often stays the same from one level to the next; the second name
    // and the arrow appear just when it changes.
    const hasNext = this._dearNextLb.text !== this._dearNowLb.text;
    this._dearNextLb.node.active = hasNext;
    this._towards.active = hasNext;
    const attribute = StaticData.instance.types.getEffectTypeName(attrType);
    this._addDescLb.text = attribute;
    this._nextDescLb.text = attribute;
    this._addValLb.text = valueAt(record, dearLv);
    // At the highest level this asks for a level beyond the table, and valueAt answers with a text
    // instead of numbers.
    this._nextValLb.text = valueAt(record, dearLv + 1);
    this._addFormationLb.text = child.getFormationValueStr(dearLv, effectAddRate);
    this._nextFormationLb.text = child.getFormationValueStr(dearLv + 1, effectAddRate);
    this.updateLockTime();
    this.checkShowLock();
  }

  override checkShowLock(): void {
    super.checkShowLock();
    this._bg.height = this._isLockable ? HEIGHTS.locked : HEIGHTS.free;
    // Keeps the button on the lower edge of the board, whose height has just been set. With the
    // board at y 0 the button is at -226 with the lock and at -156 without it.
    this._btn.y = this._bg.y - this._bg.height / 2;
  }

  beat(): void {
    // The bare name means the imported function, so the method does not call itself.
    beat(this._heart);
  }
}

/** Bonus at a level; both lists are indexed by the friendship level. */
function valueAt({ effectValue, effectValue2 }: ConfidantData, level: number): string {
  if (level > StaticData.instance.womanLevelJson.getWomanMaxLv()) {
    return StringUtil.richOutLine(StringUtil.rich(getText('wifeandson.arrive100'), HAPPY));
  }
  // A level without an entry counts as 0. Entries of 12 and 3 give "+12(+3)", the second part in
  // its own colour.
  const value = StringUtil.rich(`+${bonusesOf(effectValue)[level] ?? 0}`, VALUE);
  const happy = StringUtil.rich(`(+${bonusesOf(effectValue2)[level] ?? 0})`, HAPPY);
  return StringUtil.richOutLine(value + happy);
}
