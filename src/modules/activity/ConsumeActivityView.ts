/*
 * Lists the gifts for spent gold and lets the player take those he has reached. Two things must be
 * there before the rows are drawn: the day record and the server's consume record, which holds the
 * gold spent and the state of each tier. `init` therefore waits and asks, and the answer is stored
 * and leads back to `init`. Tiers and rows are matched by their amount of gold.
 */
import { ask } from '@/core/common/ask';
import { BtnTypeEnum, OperationTypeNum } from '@/core/enum/ActivityEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { RichText, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import type { CommonActivityRewardItemView } from './com/CommonActivityRewardItemView';
import { tellRefusal, whenRefused } from './com/whenRefused';
import { StepActivityView } from './StepActivityView';

/** Gifts for the gold that is spent while the activity lasts. */
export class ConsumeActivityView extends StepActivityView {
  private _consumeLb = ref(RichText, 'desc/consume/consume_lb');

  private _consumeInfo: Answers['S_2_C_LOAD_CONSUME_REWARD'] | null = null;
  private _isAsked = false;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_LOAD_CONSUME_REWARD, this._s2cLoadConsumeInfo);
    this.hear(Protocol.S_2_C_GET_CONSUME_REWARD_REPLY, this._drawRewardCallback);
  }

  override init(): void {
    // Without the consume record `_cost` would read 0 and no tier would be found, so the rows are
    // held back until both records are there.
    if (this._day && this._consumeInfo) {
      super.init();
    } else if (!this._isAsked) {
      // Once: each answer leads here again.
      this._isAsked = true;
      this.watch(Protocol.C_2_S_ACTIVITY_INFO, { activityType: this._activityType });
    }
  }

  protected override _describe(): string {
    return getText('allactivity.xiaofeihuodong');
  }

  protected override _titleOf(gold: string): string {
    return getText('allactivity.xiaofeiman') + gold + getText('allactivity.goldcoin');
  }

  protected override _showRewardHeader(): void {
    this._showColumns(
      [getText('allactivity.getcondition'), -232],
      [getText('allactivity.bonuscontent'), 0],
      [getText('allactivity.activityAllreadyCost', this._cost), 282],
    );
  }

  protected override _showState(row: CommonActivityRewardItemView, gold: number): void {
    row.setBtnText(OperationTypeNum.GET);
    // Spent gold enables the button from the exact amount on: with 500 spent the step of 500 is
    // enabled, that of 501 is not.
    row.setBtn(this._cost >= gold);
    const isDrawn = this._tierOf(gold)?.ret === OperationTypeNum.GOT;
    row.showBtn(isDrawn ? BtnTypeEnum.GOT : BtnTypeEnum.BTN);
  }

  protected override _drawReward(_index: number, gold: number): void {
    const tier = this._tierOf(gold);
    // `_isOn` comes last because it tells the player when time is up; a tier that is unknown or
    // already taken ends quietly before that.
    if (tier && tier.ret !== OperationTypeNum.GOT && this._isOn()) {
      const { _activityType: activity_type } = this;
      ask(
        Protocol.C_2_S_GET_CONSUME_REWARD,
        { activity_type, gold },
        Protocol.S_2_C_GET_CONSUME_REWARD_REPLY,
        whenRefused(this._activityType),
      );
    }
  }

  private get _cost(): number {
    return this._consumeInfo?.cost ?? 0;
  }

  private set _consumeNum(gold: number) {
    const text = getText('common.activity.consume.label0', gold);
    this._consumeLb.text = StringUtil.wrapOutline(text);
  }

  private _tierOf(gold: number) {
    return this._consumeInfo?.consumes.find((tier) => tier.gold === gold);
  }

  private _s2cLoadConsumeInfo(info: Answers['S_2_C_LOAD_CONSUME_REWARD']): void {
    this._consumeInfo = info;
    // Goes through the setter, which writes the amount into the text above the list.
    this._consumeNum = info.cost;
    this.init();
  }

  private _drawRewardCallback({ gold, ret }: Answers['S_2_C_GET_CONSUME_REWARD_REPLY']): void {
    // The keys of the steps are text and the answer carries a number, so the key is parsed first.
    // If several steps share an amount, the last one is meant.
    const index = this._rewardList.findLastIndex(({ key }) => Number.parseInt(key, 10) === gold);
    if (ret !== ServerRetEnum.SUCCESS) {
      tellRefusal(this._activityType);
      return;
    }
    if (index < 0) {
      return;
    }
    const tier = this._tierOf(gold);
    if (tier) {
      // Changes the stored record that `_showState` and `_drawReward` read, so the gift counts as
      // taken without a new record from the server.
      tier.ret = OperationTypeNum.GOT;
    }
    this._celebrate(index);
  }
}
