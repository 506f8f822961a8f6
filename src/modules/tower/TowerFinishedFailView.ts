/*
 * Offers the player a choice after a defeat in the tower: continue or leave. The number of earlier
 * defeats decides whether continuing is free or costs gold, and a price has to be confirmed in a
 * message box first. The view closes only when the answer grants the continuation, or when the
 * player exits or logs in again.
 */
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { GOLD_PAY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { FREE_CONTINUES } from '@/rules/tower';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { MessageBox, MessageBoxOption } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { adviseClimber } from './adviseClimber';

const GOLD = 0xffcc00;

/** A guard of the tower has won: the player fights on, at first for nothing and then for gold, or leaves. */
export class TowerFinishedFailView extends UIView {
  private _advice = ref(Label, 'bg/advice');
  private _freeTimes = ref(Label, 'bg/freetime_bg/lb_free_times_val');
  private _freeBox = ref(Node, 'bg/freetime_bg');
  private _goldBox = ref(Node, 'bg/cost_gold');
  private _gold = ref(Label, 'bg/cost_gold/lb_gold');

  /**
   * What this continuation costs; 0 means free and skips the question.
   */
  private _price = 0;

  /** The number of defeats on this floor before this one. */
  override init(_isWon: boolean, _reward: null, failedTimes: number): void {
    // If FREE_CONTINUES were 3, earlier defeats of 0, 1 and 2 would leave 3, 2 and 1, and from the
    // third on it stays 0.
    const left = Math.max(0, FREE_CONTINUES - failedTimes);
    const price = StaticData.instance.types.getGoldPayValByType(GOLD_PAY_TYPE.CONTINUE_TOWER);
    this._price = left > 0 ? 0 : price;
    this._freeTimes.text = left;
    this._freeBox.active = left > 0;
    // The label gets the full price even while continuing is free, but its box is hidden then.
    this._gold.text = price;
    this._goldBox.active = left === 0;
    this._advice.text = adviseClimber();
    this.hear(Protocol.S_2_C_CONTINUE_RUSH_TOWER, this._onContinue);
    this.on(EventEnum.RELOGIN_SUCCESS, this.disposeSelf);
  }

  _onGoOn(): void {
    if (this._price === 0) {
      this._continue();
      return;
    }
    const price = StringUtil.rich(this._price, GOLD);
    const option = new MessageBoxOption(StringUtil.format(getText('tower.continue.ask'), price));
    option.cost = this._price;
    // The request is sent only from here, after the player agrees to the price.
    option.success = () => this._continue();
    MessageBox.Show(option);
  }

  private _continue(): void {
    ask(Protocol.C_2_S_CONTINUE_RUSH_TOWER, {}, Protocol.S_2_C_CONTINUE_RUSH_TOWER);
  }

  private _onContinue({ ret }: Answers['S_2_C_CONTINUE_RUSH_TOWER']): void {
    // After a refusal the view stays open, so the player can try again or leave.
    if (ret === 0) {
      this.disposeSelf();
    } else {
      warn('tower.continue.refused');
    }
  }

  _onExit(): void {
    this.disposeSelf();
    // The fight view sends the request to leave and closes itself; if it is already gone, nothing
    // more is done.
    UIManager.instance.getView(ViewModule.TOWER_FIGHT_VIEW)?._onSure();
  }
}
