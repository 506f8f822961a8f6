/*
 * Lets the player type or step to an amount of orange jade and shows its price in purple jade. The
 * field and _curNum are kept in step by onTyped and _choose; on confirmation the number leaves as
 * an event, and EquipmentConverView sends the request.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { EditBox, Label, type PointerInput, ref } from '@/engine';
import { PURPLE_FOR_ORANGE } from '@/rules/businessman';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';

/** Asks how much orange jade the player wants for his purple jade. */
export class PurpleToOrange extends UIView {
  private _exchangeNum = ref(EditBox, 'bg/exchange_num');
  private _tips = ref(Label, 'bg/tips');

  private _maxOrange = 0;
  private _curNum = 1;

  override init(_purpleJade: number): void {
    // Rounded down to whole pieces: at 5 purple for 1 orange, 45 purple jade give 9.
    this._maxOrange = Math.floor(Account.get().role.jade.purpleJade / PURPLE_FOR_ORANGE);
    this._exchangeNum.text = this._maxOrange > 0 ? 1 : 0;
    this._showTips();
  }

  /** Reads the number in the field. */
  onTyped(): void {
    // Text that is no number, an empty field and negatives become 0, and fractions are cut: "2.7"
    // gives 2. There is no upper limit here, so 12 stays 12 even if _maxOrange is 1.
    this._curNum = Math.max(0, Math.trunc(Number(this._exchangeNum.text)) || 0);
    this._showTips();
  }

  /** Changes the number in the field, which may have been typed. */
  onButton(_event: PointerInput, button: string): void {
    this.onTyped();
    switch (button) {
      case 'add':
        // At the maximum, or above it after typing, the number stays as it is.
        this._choose(this._curNum < this._maxOrange ? this._curNum + 1 : this._curNum);
        break;
      case 'less':
        this._choose(this._curNum > 0 ? this._curNum - 1 : this._curNum);
        break;
      case 'max':
        this._choose(this._maxOrange);
        break;
      case 'sure':
        this._confirm();
        break;
      default:
        this.disposeSelf();
    }
  }

  private _choose(num: number): void {
    this._curNum = num;
    this._exchangeNum.text = num;
    this._showTips();
  }

  private _confirm(): void {
    // Tells apart a player who chose nothing from one who cannot afford a single piece.
    if (this._curNum < 1) {
      warn(this._maxOrange > 0 ? 'superbusiness.new.none' : 'superbusiness.purplelack');
      return;
    }
    EventCenter.instance.emit(EventEnum.PURPLE_TO_ORANGE, { exchangeNum: this._curNum });
    this.disposeSelf();
  }

  private _showTips(): void {
    const purple = PURPLE_FOR_ORANGE * this._curNum;
    this._tips.text = getText('superbusiness.new.exchange', purple, this._curNum);
  }
}
