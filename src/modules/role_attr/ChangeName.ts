import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { ask } from '@/core/common/ask';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { EditBox, Label, Node, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { nameFault } from '@/utils/nameFault';
import { warn } from '@/utils/warn';

/** Gives the player another name: once for nothing, then for gold. Any screen can hold this panel. */
export class ChangeName extends UIItem {
  /** Runs once the player has his new name. */
  onRenamed: (() => void) | null = null;

  private _nameBox = ref(EditBox);
  private _free = ref(Node);
  private _price = ref(Node);
  private _cost = ref(Label);

  /** The name that the server has been asked for, until it answers. */
  private _newName = '';

  override onLoad(): void {
    super.onLoad();
    this._nameBox.text = Account.get().role.accName;
    this._showPrice();
    this.hear(Protocol.S_2_C_MODITY_ACCNAME_COST, this._showPrice);
    this.hear(Protocol.S_2_C_MODITY_ACCOUNT_NAME, this._onAnswer);
  }

  onSure(): void {
    const { accName } = Account.get().role;
    const name = this._nameBox.text.trim();
    const fault = name === accName ? 'change.name.same' : nameFault(name);
    if (fault) {
      warn(fault);
      return;
    }
    const cost = priceOfChange();
    const question = new MessageBoxOption(
      cost ? getText('change.name.ask', cost, name) : getText('change.name.askfree', name),
    );
    question.cost = cost;
    question.success = () => this._send(name);
    MessageBox.Show(question);
  }

  private _showPrice(): void {
    const cost = priceOfChange();
    this._free.active = cost === 0;
    this._price.active = cost > 0;
    this._cost.text = cost;
  }

  private _send(name: string): void {
    this._newName = name;
    ask(Protocol.C_2_S_MODITY_ACCOUNT_NAME, { name }, Protocol.S_2_C_MODITY_ACCOUNT_NAME, {
      // The player may have closed the panel meanwhile.
      onAnswer: (answer) => this._onAnswer(answer),
    });
  }

  private _onAnswer({ ret }: Answers['S_2_C_MODITY_ACCOUNT_NAME']): void {
    const name = this._newName;
    this._newName = '';
    if (!name) {
      return;
    }
    if (ret !== ServerRetEnum.SUCCESS) {
      warn('createAccount.refused');
      return;
    }
    const { role } = Account.get();
    role.accName = name;
    role.hasFreeChangeName = 0;
    Account.get().lastLoginRoleName &&= role.accName;
    EventCenter.instance.emit(EventEnum.ACCOUNT_INFO_UPDATE);
    inform('change.name.done', role.accName);
    if (this.isValid) {
      this.onRenamed?.();
    }
  }
}

/** The gold for another name; 0 while the player may choose one for nothing. */
function priceOfChange(): number {
  const { hasFreeChangeName, modifyAccountNameCost } = Account.get().role;
  return hasFreeChangeName ? 0 : modifyAccountNameCost;
}
