import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { Toast } from '@/core/common/Toast';
import { UIView } from '@/core/common/UIView';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { Duration, Position, ToastColor, ToastType } from '@/core/enum/ToastEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { type Node, ref, withCommas } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { OfficerRow } from '@/static_data/PrestigeConfigJson';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';

const { LONG } = Duration;
const { CENTER } = Position;

/** A screen on which the player draws the salary of his office, once a day. */
export abstract class SalaryView extends UIView {
  private _head = ref(CommonHeadView, 'common_head_ui');

  /** Whether he has still to draw it, as far as the server has told. */
  protected _isSalaryDue = false;

  protected abstract get _office(): OfficerRow | undefined;
  /** Buttons that draw the salary, locked together. */
  protected abstract get _salaryButtons(): readonly Node[];
  /** Shows the office, and whether its salary can be drawn. */
  protected abstract _showSalary(): void;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_LOAD_OFFICIALPOSITION, this._onOfficialPosition);
    // After a refusal too, since the assistant may have drawn it.
    this.hear(Protocol.S_2_C_DRAW_SALARY, this._askForOffice);
    this._askForOffice();
  }

  override start(): void {
    super.start();
    this._head.resTypeAry = [REWARD_GOODS_TYPE.COIN, REWARD_GOODS_TYPE.ORANGE_JADE];
    this._head.closeBtn.on('click', this.disposeSelf, this);
  }

  onSalary(): void {
    const { _office: office } = this;
    if (!office || !this._isSalaryDue) {
      return;
    }
    if (Account.get().role.money + office.salary > Formula.getMaxCoin()) {
      const text = getText('dialog.official.error2');
      Toast.ShowText(text, LONG, ToastType.ONE, CENTER, ToastColor.RED);
      return;
    }
    ask(Protocol.C_2_S_DRAW_SALARY, {}, Protocol.S_2_C_DRAW_SALARY, {
      locks: this._salaryButtons,
      onAnswer: ({ ret }) => {
        if (ret === ServerRetEnum.SUCCESS) {
          tellSalary(office);
        }
      },
    });
  }

  private _askForOffice(): void {
    this.watch(Protocol.C_2_S_LOAD_OFFICIALPOSITION);
  }

  private _onOfficialPosition({ IsDrawSalary }: Answers['S_2_C_LOAD_OFFICIALPOSITION']): void {
    this._isSalaryDue = IsDrawSalary !== 1;
    this._showSalary();
  }
}

function tellSalary({ salary, jade }: OfficerRow): void {
  const silver = `${getText('dialog.official.text1')}${withCommas(salary)}${getText('dialog.official.text2')}`;
  const text = jade > 0 ? `${silver} ${getText('gz.text02')}${jade}` : silver;
  Toast.ShowText(text, LONG, ToastType.MORE, CENTER, ToastColor.GREEN);
}
