/*
 * Lets the player set how many pieces go into one hold, starting from the amount saved in the
 * assistant's settings. The edit box holds the working value as text; the buttons rewrite it, and
 * nothing leaves the view until onSure emits it with the hold's index.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { EditBox, ref } from '@/engine';
import { choicesOf, piecesOf } from '@/rules/seaTrade';

const { SEA_TRADE_GOOD_ADD_STEP: STEP, SEA_TRADE_GOOD_MAX_NUM: MOST } = CommonConfig;

/** Number of pieces in a hold. */
export class GoodChoiceNumView extends UIView {
  private _num = ref(EditBox, 'panel/num');

  private _index = 0;

  /**
   * Has to run before onLoad, which uses the index to find the saved choice.
   */
  override init(index: number): void {
    this._index = index;
  }

  override onLoad(): void {
    super.onLoad();
    const { assistant } = Account.get().role;
    const { s1 = null } = assistant.getSettingInfoById(ASSISTANT_TYPE.SEATRADE) ?? {};
    // A hold without a saved choice starts with one step; a saved 0 stays 0.
    this._num.text = piecesOf(choicesOf(s1)[this._index]?.steps ?? 1);
  }

  onUp(): void {
    this._change(STEP);
  }

  onDown(): void {
    this._change(-STEP);
  }

  onMax(): void {
    this._num.text = String(MOST);
  }

  /** A text that is no number is left alone. */
  private _change(pieces: number): void {
    // Leading digits are enough: "12x" counts as 12.
    const num = Number.parseInt(this._num.text, 10);
    if (!Number.isNaN(num)) {
      this._num.text = String(within(num + pieces));
    }
  }

  /**
   * Typed numbers are brought into range only here; other text is emitted as it stands.
   */
  onSure(): void {
    const num = Number.parseInt(this._num.text, 10);
    const text = Number.isNaN(num) ? this._num.text : String(within(num));
    EventCenter.instance.emit(EventEnum.SEA_CHOOSE_GOOD_NUM, { index: this._index, num: text });
    this.disposeSelf();
  }
}

const within = (pieces: number): number => Math.min(MOST, Math.max(0, pieces));
