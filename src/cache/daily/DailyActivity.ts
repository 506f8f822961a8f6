import { DAILY_CONFIG } from '@/cache/daily/DailyConfig';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import { DailyTypeEnum } from '@/core/enum/TaskEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';

/** Seconds before a challenge cup in which the player is called. */
const CALL = 60;

/** Progress of the player in the daily missions. */
export class DailyActivity extends Model {
  /** None before the server has told it. */
  dailyInfo: Answers['S_2_C_SHOW_DAILY_INFO'] | null = null;

  constructor() {
    super('DailyActivity');
    this.hear(Protocol.S_2_C_SHOW_DAILY_INFO, this._s2cShowDailyInfo);
  }

  get left_quest_times(): number {
    return this.dailyInfo?.left_quest_times ?? -1;
  }

  get city_challenge_num(): number {
    return this.dailyInfo?.city_challenge_num ?? -1;
  }

  get elite_attack_left_num(): number {
    return this.dailyInfo?.elite_attack_left_num ?? -1;
  }

  /** Whether a mission has a red dot; only the challenge cup can have one. */
  hasRedPoint(type: DailyTypeEnum): boolean {
    const wait = this.dailyInfo?.challenge_remain_time ?? 0;
    return type === DailyTypeEnum.CHALLENGE && wait > 0 && wait < CALL;
  }

  hasTotalRedPoint(): boolean {
    return DAILY_CONFIG.some(({ ident }) => this.hasRedPoint(ident));
  }

  private _s2cShowDailyInfo(info: Answers['S_2_C_SHOW_DAILY_INFO']): void {
    this.dailyInfo = info;
    EventCenter.instance.emit(EventEnum.DAILY_ACTIVITY_UPDATE);
    EventCenter.instance.emit(EventEnum.FIND_UI_UPDATE);
  }
}
