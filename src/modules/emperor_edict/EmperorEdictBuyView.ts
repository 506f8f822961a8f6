/*
 * Sells fixed packages of levels. initData connects the buttons and is meant to run once, or a tap
 * would act twice. A tap on a package stores its size and price and asks for confirmation; _buy
 * then checks the gold and sends the request.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { LEVEL_PRICE, LEVELS_ON_SALE } from '@/rules/emperorEdict';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';

/**
 * Dialog that sells levels for gold. It is part of the edict's screen, which shows and hides it.
 */
export class EmperorEdictBuyView extends UIItem {
  private _panel = ref(Node, 'panel');

  private _curItem = 0;
  private _gold = 0;

  initData(): void {
    this._panel.find('btn_close')?.on('click', this._hide, this);
    for (const levels of LEVELS_ON_SALE) {
      const button = this._panel.find(`lv${levels}`);
      const name = button?.find('name')?.getComponent(Label)?.text ?? '';
      button?.on('click', () => this._choose(levels, name));
    }
  }

  showSelf(): void {
    // Works as a switch: a call while the dialog is open closes it.
    this.node.active = !this.node.active;
  }

  private _hide(): void {
    this.node.active = false;
  }

  private _choose(levels: number, name: string): void {
    this._curItem = levels;
    this._gold = levels * LEVEL_PRICE;
    MessageBox.Show(getText('passport.text30', this._gold) + name, '', () => this._buy());
  }

  private _buy(): void {
    const { role } = Account.get();
    // Checked after the confirmation, against the gold the player has by then. Exactly the price
    // is enough.
    if (role.gold < this._gold) {
      warn('goldNotEnough');
      return;
    }
    // Remembered before sending, so that the answer can be compared with it: an unchanged level
    // brings the warning.
    const { level } = role.emperorEdict.passportInfo;
    ask(Protocol.C_2_S_PASSPORT_BUY_LEVEL, { level: this._curItem }, Protocol.S_2_C_PASSPORT_INFO, {
      onAnswer: (info) => {
        if (info.level === level) {
          warn('passport.changed');
        }
      },
    });
    // A purchase has no answer of its own, so the new level is asked for.
    Connection.get().send(Protocol.C_2_S_PASSPORT_INFO);
    // Closes without waiting for the answer, so the warning may appear after the dialog has gone.
    this._hide();
  }
}
