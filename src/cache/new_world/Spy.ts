import { Account } from '@/cache/account/Account';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { ask } from '@/core/common/ask';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { NationalWarCitySpyInfo } from '@/network/protocol/ProtocolNewWorld';
import { NewWorldSpyData } from '@/static_data/NewWorldSpyData';
import { StaticData } from '@/static_data/StaticData';
import { BattleUtil } from '@/utils/BattleUtil';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';

/** Spies of the player in other cities, and foreign spies found in his own country's. */
export class Spy extends Model {
  readonly data = new NewWorldSpyData();

  /** Spies found in the last requested city. */
  private _found: readonly NationalWarCitySpyInfo[] = [];
  /** Parts of a list of spies whose end has not come yet. */
  private _arriving: NationalWarCitySpyInfo[] = [];
  private _searchTime = 0;

  constructor() {
    super('Spy');
    this.hear(Protocol.S_2_C_NEWWORLD_PLAYER_SPY_INFO, this._onCounts);
    this.hear(Protocol.S_2_C_NEWWORLD_SPY_INFO, this._onSent);
    this.hear(Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_BEGIN, ({ spy_info_ary }) => {
      this._arriving.push(...spy_info_ary);
    });
    this.hear(Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_END, this._onFound);
    this.hear(Protocol.S_2_C_NEWWORLD_SPY_RESULT, this._onSearched);
    this.on(EventEnum.ROLE_LOAD, () => {
      this._arriving = [];
    });
  }

  get found(): readonly NationalWarCitySpyInfo[] {
    return this._found;
  }

  /** Earliest time of the next search, in server seconds. */
  get searchTime(): number {
    return this._searchTime;
  }

  // Actions

  /** Sends a spy into a city of another country. */
  send(to_city_id: number): void {
    if (this.data.leftSpyNum <= 0) {
      warn('newWorld.spy.out');
      return;
    }
    if (this.data.isSpying(to_city_id)) {
      warn('newWorld.spy.there', nameOfCity(to_city_id));
      return;
    }
    const from_city_id = Account.get().role.newWorld.myCityId;
    const request = { from_city_id, to_city_id };
    ask(Protocol.C_2_S_NEWWORLD_SPY, request, Protocol.S_2_C_NEWWORLD_SPY_INFO, {
      onAnswer: ({ result, city_id }) => {
        const tell = result === 0 ? inform : warn;
        tell(result === 0 ? 'newWorld.spy.sent' : 'newWorld.spy.fail', nameOfCity(city_id));
      },
    });
  }

  /** Requests the spies found in a city; the event `NEW_WORLD_SPY_FOUND` announces them. */
  look(city_id: number): void {
    this._arriving = [];
    this.watch(Protocol.C_2_S_NEWWORLD_REQUIRE_CITY_SPY_INFO, { city_id });
  }

  /** Searches a city of the player's country for spies. */
  search(city_id: number): void {
    if (this.data.leftSeekNum <= 0) {
      warn('newWorld.spy.seek.out');
      return;
    }
    const { C_2_S_NEWWORLD_INVESTIGATE_SPY, S_2_C_NEWWORLD_SPY_RESULT } = Protocol;
    ask(C_2_S_NEWWORLD_INVESTIGATE_SPY, { city_id }, S_2_C_NEWWORLD_SPY_RESULT, {
      onAnswer: ({ success }) => {
        if (success > 0) {
          inform('newWorld.spy.found', nameOfCity(city_id), success);
        } else {
          inform('newWorld.spy.none');
        }
      },
    });
  }

  /** Attacks a found spy by his `index`, and shows the fight. */
  attack(city_id: number, index: number): void {
    const { C_2_S_NEWWORLD_ATTACK_SPY, S_2_C_NEWWORLD_ATTACK_SPY_RESULT } = Protocol;
    const name = this._found.find((spy) => spy.index === index)?.name ?? '';
    ask(C_2_S_NEWWORLD_ATTACK_SPY, { city_id, index }, S_2_C_NEWWORLD_ATTACK_SPY_RESULT, {
      onAnswer: ({ report_id, add_ress }) => {
        // The report itself shows the result.
        if (BattleUtil.getBattlePath(report_id, add_ress)) {
          Account.get().role.battle.showBattle(report_id, add_ress);
        } else {
          inform('newWorld.spy.escape', name);
        }
        this.look(city_id);
      },
    });
  }

  // Server messages

  private _onCounts(info: Answers['S_2_C_NEWWORLD_PLAYER_SPY_INFO']): void {
    const former = this.data.cityInfos;
    this.data.parseData(info);
    for (const spied of former) {
      if (!this.data.cityInfos.some(({ city_id }) => city_id === spied.city_id)) {
        tellReturn(spied.city_id);
      }
    }
    this._tellCounts();
  }

  private _onSent({ city_id, result, spy_num }: Answers['S_2_C_NEWWORLD_SPY_INFO']): void {
    if (result !== 0) {
      return;
    }
    const end = KeepAlive.instance.serverUTCTime + CommonConfig.NEW_WORLD_SPY_SINGLE_TIME;
    this.data.spyNum = spy_num;
    this.data.setCityInfo(city_id, Math.floor(end));
    this._tellCounts();
    EventCenter.instance.emit(EventEnum.NEW_WORLD_SPY_SUCCESS, { city_id });
  }

  private _onSearched({ city_id }: Answers['S_2_C_NEWWORLD_SPY_RESULT']): void {
    // Only the server knows whether the search has counted.
    Connection.get().send(Protocol.C_2_S_NEWWORLD_GET_PLAYER_SPY_INFO);
    this.look(city_id);
  }

  private _onFound({ find_spy_time }: Answers['S_2_C_NEWWORLD_CITY_SPY_INFO_END']): void {
    this._found = this._arriving;
    this._arriving = [];
    this._searchTime = find_spy_time;
    EventCenter.instance.emit(EventEnum.NEW_WORLD_SPY_FOUND);
  }

  private _tellCounts(): void {
    this.data.resetLeftNums();
    EventCenter.instance.emit(EventEnum.NEW_WORLD_SPY_SEEK_TIME);
  }
}

/** Reports a spy's return with what he has seen; a captured one brings nothing. */
function tellReturn(cityId: number): void {
  const players = Account.get().role.newWorld.getCityPlayerInfo(cityId);
  if (players) {
    const { shu_num, wu_num, wei_num } = players;
    inform('newWorld.spy.back', nameOfCity(cityId), shu_num + wu_num + wei_num);
  }
}

const nameOfCity = (cityId: number) => StaticData.instance.redLandMap.getCityName(cityId);
