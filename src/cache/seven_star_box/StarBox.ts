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

/** Largest number of lines in the record. */
const LINES = 100;

/** Player's state in one of the two activities of the seven stars. */
export class StarBox {
  keyNum = 0;
  /** Bit n is set while chest n is reached and not opened. */
  openIndex = 0;
  /** Whether the box is opened automatically, and how often still. */
  isSevenStarBoxAuto = false;
  sevenStarBoxAutoTimes = 0;
  constructor(
    private readonly _type: StarActivity,
    /** Record of prizes, which both activities share. */
    private readonly _record: string[],
  ) {}

  /** Possible prizes at each of the ten places. */
  get rewardList(): readonly (readonly CostInfoData[])[] {
    const { rewards = [] } = Account.get().role.activity.getActivityInfo(this._type) ?? {};
    return rewards.map((options) => options.map(getActivityCostData));
  }

  /** Shows a prize that the player has won, and adds it to the record. */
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

  /**
   * Uses a key. An automatic run is not ended by the last key: the refusal of its next draw tells
   * the player why.
   */
  useKey(): void {
    this.keyNum = Math.max(0, this.keyNum - 1);
    this.sevenStarBoxAutoTimes = Math.max(0, this.sevenStarBoxAutoTimes - 1);
    if (this.sevenStarBoxAutoTimes === 0 && this.keyNum > 0) {
      this.isSevenStarBoxAuto = false;
    }
  }
}
