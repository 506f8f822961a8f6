import { Account } from '@/cache/account/Account';
import type { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getActivityCostData } from '@/static_data/costInfo';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { NoticeUtil } from '@/utils/NoticeUtil';
import { StringUtil } from '@/utils/StringUtil';

export type StarActivity = ACTIVITY_TYPE.SEVENSTAR_BOX | ACTIVITY_TYPE.SEVENSTAR_SPIN;

/** The record goes back so far. */
const LINES = 100;

/** What the player has in one of the two activities of the seven stars. */
export class StarBox {
  keyNum = 0;
  /** Bit n is set while chest n is reached and still shut. */
  openIndex = 0;
  /** It is opened again and again, and how often still. */
  isSevenStarBoxAuto = false;
  sevenStarBoxAutoTimes = 0;
  constructor(
    private readonly _type: StarActivity,
    /** Takes a line for each prize. */
    private readonly _record: string[],
  ) {}

  /** What can lie at each of the ten places. */
  get rewardList(): readonly (readonly CostInfoData[])[] {
    const { rewards = [] } = Account.get().role.activity.getActivityInfo(this._type) ?? {};
    return rewards.map((options) => options.map(getActivityCostData));
  }

  /** Tells the player what he has won, and writes it down. */
  showRewardHint(slot: number, option: number): void {
    const prize = this.rewardList[slot]?.[option];
    if (!prize) {
      return;
    }
    NoticeUtil.showRewardByCost(prize);
    const time = DateTimeUtil.dateHourMin(DateTimeUtil.getNowTime());
    const name = StringUtil.rich(prize.name, prize.color);
    const line = StringUtil.format(getText('sevenstar.record'), time, name, inShort(prize.num));
    this._record.unshift(line);
    this._record.splice(LINES);
  }

  /** With the last key the run goes on: its next draw finds none, and the player reads why it ends. */
  useKey(): void {
    this.keyNum = Math.max(0, this.keyNum - 1);
    this.sevenStarBoxAutoTimes = Math.max(0, this.sevenStarBoxAutoTimes - 1);
    if (this.sevenStarBoxAutoTimes === 0 && this.keyNum > 0) {
      this.isSevenStarBoxAuto = false;
    }
  }
}
