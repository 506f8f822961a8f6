/*
 * Asks how many portions of a gift to give, has the player confirm, and sends the request.
 * initData has to run first, because setNum multiplies by the stored data and the upper bound
 * comes from the amount held. Typed numbers are clamped by _choose, and setNum then updates the
 * field, the total and the optional callback. The panel hides instead of being destroyed, so its
 * owner can fill it again for another gift.
 */
import { ask } from '@/core/common/ask';
import { fillCell } from '@/core/common/fillCell';
import { EditBox, Label, RichText, ref, Sprite, withCommas } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { SacrificeDonateData } from '@/static_data/SacrificeDonateData';
import { KitSprite } from '@/theme';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { orSay } from './orSay';
import { type Bounds, PortionChooser } from './PortionChooser';

/**
 * Bounds left out fall back to a step of 1 and a minimum of 0.
 */
interface Donation extends Bounds {
  readonly data: SacrificeDonateData;
  readonly callFunc?: (count: number) => void;
}

/** Dialog for the number of portions to give. */
export class SacrificeDonatePanel extends PortionChooser {
  private _quality = ref(KitSprite, 'panel/itemNode/quality');
  private _icon = ref(Sprite, 'panel/itemNode/icon');
  private _numLb = ref(Label, 'panel/itemNode/numLb');
  private _nameLb = ref(Label, 'panel/itemNode/nameLb');
  private _heldLb = ref(Label, 'panel/itemNode/donateValLb');
  private _donateDescLb = ref(RichText, 'panel/donateValLb');
  private _editBox = ref(EditBox, 'panel/editbox');

  private _donateData!: SacrificeDonateData;
  private _callFunc?: (count: number) => void;

  initData({ data, callFunc, ...bounds }: Donation): void {
    const { name, num } = data.itemInfo;
    this._donateData = data;
    this._callFunc = callFunc;
    fillCell(this._quality, this._icon, this._numLb, data.itemInfo);
    // Has to follow fillCell, which is handed the same label; the text set here is the one that
    // stays.
    this._numLb.text = inShort(num);
    this._nameLb.text = `${getText('new.world.legion.apply.label3')}   ${name}`;
    this._heldLb.text = getText('dialog.attStone.text2') + withCommas(data.limitNum);
    // Only whole portions count: 250 held at 100 a portion give a maximum of 2. With less than one
    // portion held the maximum is 0, and the number starts at 0.
    this._begin(Math.floor(data.limitNum / num), bounds);
  }

  /**
   * The total is the number times the value of one portion, so 3 portions worth 20 show 60.
   */
  setNum(num: number): void {
    this._curVal = num;
    this._editBox.text = num;
    this._donateDescLb.text =
      getText('sacrifice.desc.text1') + withCommas(num * this._donateData.donate);
    this._callFunc?.(num);
  }

  _editEnd(): void {
    // Everything but digits is dropped before clamping: "1a2" becomes 12, "-5" becomes 5, and an
    // empty field becomes 0.
    this._choose(Number(this._editBox.text.replace(/\D/g, '')));
  }

  _onClickNorBtn(_touch: unknown, name: string): void {
    if (name === 'btnMax') {
      this.setNum(this._maxVal);
    } else if (name === 'btnCancel') {
      this.node.active = false;
    } else if (this._curVal <= 0) {
      // The panel stays open here, so the player can still change the number.
      inform('sacrifice.desc.text4');
    } else {
      this._confirm();
    }
  }

  private _confirm(): void {
    // Data and count are taken into locals because the panel may be filled for another gift before
    // the question is answered; the callback then still sends what was asked.
    const { _donateData: data, _curVal: count } = this;
    const { name, num } = data.itemInfo;
    const question = markedText('sacrifice.desc.text5', name, num * count);
    MessageBox.Show(question, '', () => donate(data, count));
    this.node.active = false;
  }
}

/** Sends a gift. The portions are counted anew, since the player's level may have changed. */
function donate({ resourceType, value, itemInfo }: SacrificeDonateData, count: number): void {
  // The request carries units, not portions: 3 portions of 100 are sent as 300.
  ask(
    Protocol.C_2_S_SACRIFICE_HEAVEN_DONATE,
    { itemType: resourceType, itemId: value, itemNum: count * itemInfo.num },
    Protocol.S_2_C_SACRIFICE_HEAVEN_DONATE,
    orSay('sacrifice.refused'),
  );
}
