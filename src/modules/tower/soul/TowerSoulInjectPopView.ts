/*
 * Lets the player settle on an amount of weapon souls and asks the server to inject it. Typing and
 * the buttons for more, less and the maximum all end in _choose, which keeps the amount within
 * bounds, writes it to the box and switches the inject button. The view closes when the level-up
 * answer arrives, not when the request is sent.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { CommonEditBox } from '@/core/common/CommonEditBox';
import { View } from '@/core/common/View';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, EditBox, Label, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { ADD_EACH_COUNT, listSouls } from '@/rules/souls';
import { StaticData } from '@/static_data/StaticData';
import { warn } from '@/utils/warn';

/** Asks how many weapon souls are to flow into the five. */
export class TowerSoulInjectPopView extends View {
  private _held = ref(Label, 'panel/held');
  private _editBox = ref(EditBox, 'panel/num_editbox');
  private _digits = ref(CommonEditBox, 'panel/num_editbox');
  private _inject = ref(Button, 'panel/btn_inject');

  private _value = 0;

  override start(): void {
    super.start();
    this._digits.editChangedFunc = () => this._choose(Number(this._editBox.text));
    // Leaving the box writes the amount in force over whatever was typed.
    this._editBox.node.on('editing-ended', () => this._choose(this._value));
    this.hear(Protocol.S_2_C_GENERAL_SOUL_LEVEL_UP, this.disposeSelf);
    this.on(EventEnum.CHARACTER_RES_UPDATE, this._showHeld);
    // Set before _showHeld, which cuts it down to what the player can afford.
    this._value = ADD_EACH_COUNT;
    this._showHeld();
  }

  private _showHeld(): void {
    this._held.text = Account.get().role.weaponSoul;
    this._choose(this._value);
  }

  onAdd(): void {
    this._choose(this._value + ADD_EACH_COUNT);
  }

  onReduce(): void {
    this._choose(this._value - ADD_EACH_COUNT);
  }

  onMax(): void {
    this._choose(mostOf());
  }

  onRules(): void {
    UIManager.instance.open(ViewModule.TOWER_SOUL_RULE_VIEW);
  }

  onInject(): void {
    if (this._value <= 0) {
      warn('tower.generalChoose.notice2');
      return;
    }
    ask(
      Protocol.C_2_S_GENERAL_SOUL_LEVELUP,
      { value: this._value },
      Protocol.S_2_C_GENERAL_SOUL_LEVEL_UP,
    );
  }

  private _choose(value: number): void {
    const most = mostOf();
    // The lower bound is 1, or 0 when nothing can be injected. With a most of 500, 0 becomes 1 and
    // 700 becomes 500; with a most of 0, any number becomes 0.
    this._value = Math.max(Math.min(1, most), Math.min(most, value));
    // A focused box is rewritten only when the entry is too high. An emptied box reads as 0 and
    // counts as 1, but stays empty so that typing can go on.
    if (!this._editBox.isFocused || value > most) {
      this._editBox.text = this._value;
    }
    this._inject.interactable = most > 0;
  }
}

/** Largest amount that the player can inject. */
function mostOf(): number {
  const { weaponSoul, general } = Account.get().role;
  const { souls } = StaticData.instance;
  const held = general.soulInfo ? listSouls(general.soulInfo) : [];
  // Sums the experience that each soul still lacks to its top. The product below turns it into
  // weapon souls; without a soul record the room is 0.
  const room = held.reduce((sum, exp, type) => sum + souls.getTopExp(type + 1) - exp, 0);
  return Math.min(weaponSoul, room * CommonConfig.SOUL_MULIPLE_COUNT);
}
