import { Account } from '@/cache/account/Account';
import { CommonConfig } from '@/core/config/CommonConfig';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { Model } from './Model';

/** The player's confidants, and the search for new ones. */
export class Confidant extends Model {
  /** By their ids, in the server's order. */
  readonly confidantsMap = new Map<number, ConfidantData>();
  /** By what they strengthen, each kind in the order of `getConfidantsSort`, which fills it. */
  readonly confidantsTypeMap = new Map<number, ConfidantData[]>();

  /** Talks held today. */
  talkNum = 0;

  constructor() {
    super('Confidant');
    this.hear(Protocol.S_2_C_CONFIDANT_INFO, this._s2cConfidantInfo);
  }

  /** The highest rank first, then those whom the player knows best. */
  getConfidantsSort(): ConfidantData[] {
    const sorted = [...this.confidantsMap.values()].sort(
      (one, other) => other.iconType - one.iconType || other.dearLv - one.dearLv,
    );
    this.confidantsTypeMap.clear();
    for (const confidant of sorted) {
      const kind = this.confidantsTypeMap.get(confidant.attrType) ?? [];
      kind.push(confidant);
      this.confidantsTypeMap.set(confidant.attrType, kind);
    }
    return sorted;
  }

  private _s2cConfidantInfo({ talkNum, confidants }: Answers['S_2_C_CONFIDANT_INFO']): void {
    this.talkNum = talkNum;
    this.confidantsMap.clear();
    for (const { ident, level, happyLv } of confidants) {
      const row = StaticData.instance.womenJson.getItemById(ident);
      if (row) {
        const confidant = new ConfidantData(row);
        this.confidantsMap.set(ident, Object.assign(confidant, { dearLv: level, happyLv }));
      }
    }
    Account.get().role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_FRIEND);
  }
}
