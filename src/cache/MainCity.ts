import { BuildEnum } from '@/core/enum/BuildEnum';
import { clock } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { Building, Protocol_S2C_CityInfos } from '@/network/protocol/ProtocolMainCity';
import { Model } from './Model';

/** The buildings of the main city and the queues that build them. */
export class MainCity extends Model {
  builds: Building[] = [];
  /** When each building queue is free again. */
  timeList: number[] = [];

  constructor() {
    super('MainCity');
    this.hear(Protocol.S_2_C_CITY_INFOS, this._onCityInfos);
  }

  /** The level of the main hall, which is the player's own. */
  get level(): number {
    return this.getBuildLevelById(BuildEnum.MAIN_CITY);
  }

  /** Seconds until a building queue is free. */
  getBuildTeamTime(index: number): number {
    return Math.max(0, (this.timeList[index] ?? 0) - clock.now / 1000);
  }

  getBuildLevelById(id: BuildEnum): number {
    return this.builds.find((build) => build.build_type === id)?.cur_level ?? 0;
  }

  getBuildIdByBuildType(type: BuildEnum): number {
    return type;
  }

  private _onCityInfos({ build_list }: Protocol_S2C_CityInfos): void {
    this.builds = build_list;
  }
}
