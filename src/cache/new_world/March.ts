import { KeepAlive } from '@/cache/connection/KeepAlive';
import type { NationalWarPlayerMoveInfo } from '@/network/protocol/ProtocolNewWorld';
import { marchSeconds, placeOnRoute } from '@/rules/newWorld';
import type { CityPath } from '@/static_data/CityPath';
import { StaticData } from '@/static_data/StaticData';

/** An army on the road. Those of a country that go from one city to another at a time march as one. */
export class March {
  readonly route: readonly CityPath[];

  /** How long the whole way takes. The server tells only when it ends. */
  private _seconds = 0;

  constructor(private _info: NationalWarPlayerMoveInfo) {
    const { from_city_id, to_city_id } = _info;
    this.route = StaticData.instance.redLandMap.getPath(from_city_id, to_city_id);
    this.info = _info;
  }

  /** The latest that the server has told. */
  get info(): NationalWarPlayerMoveInfo {
    return this._info;
  }
  set info(info: NationalWarPlayerMoveInfo) {
    this._info = info;
    this._seconds = Math.max(marchSeconds(this.route), this._secondsLeft);
  }

  /** Servers tell again and again of armies that simply march on. */
  hasNews({ member_num, end_time }: NationalWarPlayerMoveInfo): boolean {
    return member_num !== this._info.member_num || end_time !== this._info.end_time;
  }

  get name(): string {
    return nameOfMarch(this._info);
  }

  /** It has arrived, or turned back. */
  get isOver(): boolean {
    return this._info.member_num <= 0 || this._secondsLeft <= 0;
  }

  /** Where it is now, and whether it looks to the left; null for one that does not know the way. */
  get place(): ReturnType<typeof placeOnRoute> {
    return placeOnRoute(this.route, 1 - this._secondsLeft / this._seconds);
  }

  private get _secondsLeft(): number {
    return this._info.end_time - KeepAlive.instance.serverUTCTime;
  }
}

export function nameOfMarch({
  from_city_id,
  to_city_id,
  country_id,
}: Pick<NationalWarPlayerMoveInfo, 'from_city_id' | 'to_city_id' | 'country_id'>): string {
  return `${from_city_id}_${to_city_id}_${country_id}`;
}
