import { KeepAlive } from '@/cache/connection/KeepAlive';
import type { NationalWarPlayerMoveInfo } from '@/network/protocol/ProtocolNewWorld';
import { marchSeconds } from '@/rules/newWorld';
import { StaticData } from '@/static_data/StaticData';

/** An army on the road. Those of a country that go from one city to another at a time march as one. */
export class March {
  /** How long it takes as a rule. */
  private _usualSeconds?: number;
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
    this._secondsTold = this.secondsLeft;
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
    return this._info.member_num <= 0 || this.secondsLeft <= 0;
  }

  /**
   * How much of its way lies behind it, from 0 to 1. The server tells only when the march ends, so it counts as long as
   * usual, or longer if more was left.
   */
  get share(): number {
    const { from_city_id, to_city_id } = this._info;
    this._usualSeconds ??= marchSeconds(
      StaticData.instance.redLandMap.getPath(from_city_id, to_city_id),
    );
    const seconds = Math.max(this._usualSeconds, this._secondsTold, 1);
    return Math.min(1, Math.max(0, 1 - this.secondsLeft / seconds));
  }

  get secondsLeft(): number {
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
