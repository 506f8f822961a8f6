import { KeepAlive } from '@/cache/connection/KeepAlive';
import type { NationalWarPlayerMoveInfo } from '@/network/protocol/ProtocolNewWorld';
import { marchSeconds, placeOnRoute } from '@/rules/newWorld';
import type { CityPath } from '@/static_data/CityPath';
import { StaticData } from '@/static_data/StaticData';

/** An army on the road. Those of a country that go from one city to another at a time march as one. */
export class March {
  private _route?: readonly CityPath[];
  /** What was left of the way, in seconds, when the server told of it. */
  private _secondsTold = 0;

  constructor(private _info: NationalWarPlayerMoveInfo) {
    this.info = _info;
  }

  /** The latest that the server has told. */
  get info(): NationalWarPlayerMoveInfo {
    return this._info;
  }
  set info(info: NationalWarPlayerMoveInfo) {
    this._info = info;
    this._secondsTold = this._secondsLeft;
  }

  get route(): readonly CityPath[] {
    const { from_city_id, to_city_id } = this._info;
    this._route ??= StaticData.instance.redLandMap.getPath(from_city_id, to_city_id);
    return this._route;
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

  /**
   * Where it is now, and whether it looks to the left; null for one that does not know the way. The server tells only
   * when the march ends, so it counts as long as usual, or longer if more was left.
   */
  get place(): ReturnType<typeof placeOnRoute> {
    const seconds = Math.max(marchSeconds(this.route), this._secondsTold);
    return placeOnRoute(this.route, 1 - this._secondsLeft / seconds);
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
