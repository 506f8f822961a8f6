import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import type { Answers } from '@/network/protocol/Protocol';
import type { SacrificeHeavenPlayerRank } from '@/network/protocol/ProtocolSacrifice';

type Totals = Answers['S_2_C_SACRIFICE_HEAVEN_COUNTRY_OLD_ALL_RANK'];
type Batch = Answers['S_2_C_SACRIFICE_HEAVEN_SUB_RANK'];

const { SHU, WU, WEI } = COUNTRY_TYPE;

/** Gifts of the three nations in a period, and the greatest donors. */
export class SacrificeCountryRankData {
  activityIndex = 0;
  beginTime = 0;
  endTime = 0;

  private readonly _points = new Map<number, number>();
  private _ranks = emptyRanks();

  get pointWei(): number {
    return this.pointOf(WEI);
  }
  get pointShu(): number {
    return this.pointOf(SHU);
  }
  get pointWu(): number {
    return this.pointOf(WU);
  }

  get rankWeiArr(): readonly SacrificeHeavenPlayerRank[] {
    return this.rankOf(WEI);
  }
  get rankShuArr(): readonly SacrificeHeavenPlayerRank[] {
    return this.rankOf(SHU);
  }
  get rankWuArr(): readonly SacrificeHeavenPlayerRank[] {
    return this.rankOf(WU);
  }

  /** Points of a nation; 0 for players without one. */
  pointOf(country: number): number {
    return this._points.get(country) ?? 0;
  }

  /** Donors of a nation, the greatest first. */
  rankOf(country: number): readonly SacrificeHeavenPlayerRank[] {
    return this._ranks.get(country) ?? [];
  }

  /** The totals; the lists of donors follow them, from the beginning. */
  parseBaseData(data: Totals): void {
    this.activityIndex = data.activityIndex;
    this.beginTime = data.beginTime;
    this.endTime = data.endTime;
    this._points.set(WEI, data.weiPoint).set(SHU, data.shuPoint).set(WU, data.wuPoint);
    this._ranks = emptyRanks();
  }

  /** More donors of one nation. */
  parseCountryRankData({ countryId, playerRank }: Batch): void {
    this._ranks.get(countryId)?.push(...playerRank);
  }
}

const emptyRanks = () =>
  new Map<number, SacrificeHeavenPlayerRank[]>([SHU, WU, WEI].map((country) => [country, []]));
