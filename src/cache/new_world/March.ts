import { KeepAlive } from '@/cache/connection/KeepAlive';
import type { NationalWarPlayerMoveInfo } from '@/network/protocol/ProtocolNewWorld';
import { marchSeconds } from '@/rules/newWorld';
import { StaticData } from '@/static_data/StaticData';

/** An army on the road. Troops of a country that march together between two cities are one army. */
export class March {
  /** Usual length of the march in seconds. */
  private _usualSeconds?: number;
  /** Remaining seconds at the time of the server's last message. */
  private _secondsTold = 0;

  constructor(private _info: NationalWarPlayerMoveInfo) {
    this.info = _info;
  }

  /** Latest record of the server. */
  get info(): NationalWarPlayerMoveInfo {
    return this._info;
  }
  set info(info: NationalWarPlayerMoveInfo) {
    this._info = info;
    this._secondsTold = this.secondsLeft;
  }

  /** Whether a record differs from the last one; servers repeat them. */
  hasNews({ member_num, end_time }: NationalWarPlayerMoveInfo): boolean {
    return member_num !== this._info.member_num || end_time !== this._info.end_time;
  }

  get name(): string {
    return nameOfMarch(this._info);
  }

  /** Whether the army has arrived or turned back. */
  get isOver(): boolean {
    return this._info.member_num <= 0 || this.secondsLeft <= 0;
  }

  /**
   * Share of the way that is done, from 0 to 1. The server sends only the end of the march, so its
   * length is the usual one, or the remaining time if that was longer.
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
