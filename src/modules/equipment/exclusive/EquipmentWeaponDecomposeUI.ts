/*
 * Lets the player pick a number from 1 up to the pieces held and sends the sale of that many. init
 * must run before start, since start already shows the name of the piece. Each button that changes
 * the number ends in _choose, which keeps the number, its label and the text in step. The outcome
 * is not shown here: the view closes once the request is out, and EquipmentWeaponUI hears the
 * answer.
 */
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { Button, Label, RichText, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { exclusiveWeaponObject } from '@/network/protocol/ProtocolEquipment';
import { STONES_FOR_PIECE } from '@/rules/exclusiveWeapons';
import { StaticData } from '@/static_data/StaticData';
import { toInt } from '@/static_data/toInt';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

/** Asks how many pieces of a drawing are to be sold. */
export class EquipmentWeaponDecomposeUI extends UIView {
  private _minusBtn = ref(Button, 'panel/minusBtn');
  private _addBtn = ref(Button, 'panel/addBtn');
  private _maxBtn = ref(Button, 'panel/maxBtn');
  private _comformBtn = ref(Button, 'panel/comformBtn');
  private _cancelBtn = ref(Button, 'panel/cancelBtn');
  private _numLabel = ref(Label, 'panel/num');
  private _infoLabel = ref(RichText, 'panel/info');

  private _piece = 0;
  private _max = 0;
  private _num = 1;

  override init({ type, num }: Pick<exclusiveWeaponObject, 'type' | 'num'>): void {
    this._piece = toInt(type);
    this._max = toInt(num);
  }

  override start(): void {
    super.start();
    this._minusBtn.node.on('click', () => this._step(-1), this);
    this._addBtn.node.on('click', () => this._step(1), this);
    this._maxBtn.node.on('click', () => this._choose(this._max), this);
    this._comformBtn.node.on('click', this._sell, this);
    this._cancelBtn.node.on('click', this.disposeSelf, this);
    this._choose(1);
  }

  /**
   * A step out of range is dropped: with 3 pieces, plus at 3 stays at 3 and minus at 1 stays at 1.
   */
  private _step(by: number): void {
    const num = this._num + by;
    if (num >= 1 && num <= this._max) {
      this._choose(num);
    }
  }

  private _choose(num: number): void {
    this._num = num;
    this._numLabel.text = num;
    const name = StaticData.instance.exclusiveWeaponDrawing.getItemById(this._piece)?.name ?? '';
    // The stones promised here are the same product that EquipmentWeaponUI reports after the sale.
    this._infoLabel.text = StringUtil.format(
      getText('exWeapon.decompose.text0'),
      `<color = #b69cfe>${name}*${num}</c>`,
      num * STONES_FOR_PIECE,
    );
  }

  private _sell(): void {
    const request = { ident: this._piece, num: this._num };
    ask(Protocol.C_2_S_EXCLUSIVE_WEAPON_SELL, request, Protocol.S_2_C_EXCLUSIVE_WEAPON_SELL);
    this.disposeSelf();
  }
}
