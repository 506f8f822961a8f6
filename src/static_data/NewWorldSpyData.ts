import { CommonConfig } from '@/core/config/CommonConfig';
import type { Answers } from '@/network/protocol/Protocol';
import { NationalWarSpyCityInfo } from '@/network/protocol/ProtocolNewWorld';
import { handedIn } from './handedIn';

/** Today's actions of the player's spies, and their positions. */
export class NewWorldSpyData {
  spyNum = 0;
  /** Spies beyond the usual number. */
  spyExNum = 0;
  seekNum = 0;
  seekExNum = 0;
  /** Attacks on spies that were found. */
  attackNum = 0;
  leftSpyNum = 0;
  leftSeekNum = 0;

  private _cityInfos: NationalWarSpyCityInfo[] = [];

  /** The cities with a spy of the player, and until when he stays there. */
  get cityInfos(): readonly NationalWarSpyCityInfo[] {
    return this._cityInfos;
  }

  /** Whether a spy of the player is in a city, or in any. */
  isSpying(cityId?: number): boolean {
    return this._cityInfos.some(
      ({ city_id, end_time }) => city_id === (cityId ?? city_id) && end_time > handedIn.time(),
    );
  }

  setCityInfo(city_id: number, end_time: number): void {
    const known = this._cityInfos.find((info) => info.city_id === city_id);
    if (known) {
      known.end_time = end_time;
    } else {
      this._cityInfos.push(Object.assign(new NationalWarSpyCityInfo(), { city_id, end_time }));
    }
  }

  parseData(info: Answers['S_2_C_NEWWORLD_PLAYER_SPY_INFO']): void {
    this.spyNum = info.spy_num;
    this.spyExNum = info.spy_limit_num;
    this.seekNum = info.search_spy_num;
    this.seekExNum = info.search_spy_limit;
    this.attackNum = info.spy_attack_num;
    this._cityInfos = info.city_info_ary;
  }

  resetLeftNums(): void {
    this.leftSpyNum = Math.max(0, CommonConfig.BASE_SPY_NUM + this.spyExNum - this.spyNum);
    this.leftSeekNum = Math.max(0, CommonConfig.BASE_SEEK_NUM + this.seekExNum - this.seekNum);
  }
}
