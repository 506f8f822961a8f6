/*
 * Keeps the lord's seals in two maps and derives from them an amount and a rate for the generals'
 * power. Full records, steps up and changes of place alter the seals, and after each of them both
 * sums are worked out anew. Combining and rebuilding only ask the server for a full record, whose
 * answer then takes the first of these paths. A sum that changes from a value above 0 makes the
 * role receive a new total power.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { MedalInfo, NewMedalInfo } from '@/network/protocol/ProtocolEquipment';
import { powerOfSeals } from '@/rules/seals';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';

/** The lord's seals. Those that he wears strengthen his whole army. */
export class Medal extends Model {
  private readonly _medal = new Map<number, MedalInfo>();
  private readonly _newMedal = new Map<number, NewMedalInfo>();
  /** Bonus of the seals for every general's power: an amount and a rate. */
  private _forceValue = 0;
  private _forceRate = 0;

  constructor() {
    super('medal');
    this.hear(Protocol.S_2_C_MEDAL_INFO, this._onMedalInfo);
    this.hear(Protocol.S_2_C_MEDAL_INTENSIFY, this._onIntensify);
    this.hear(Protocol.S_2_C_MEDAL_HANDLE, this._onHandled);
    this.hear(Protocol.S_2_C_MEDAL_COMBINE, this._askForRecord);
    this.hear(Protocol.S_2_C_MEDAL_REBUILD, this._askForRecord);
  }

  get forceValue(): number {
    return this._forceValue;
  }

  get forceRate(): number {
    return this._forceRate;
  }

  private _onMedalInfo(info: Answers['S_2_C_MEDAL_INFO']): void {
    const { role } = Account.get();
    // Seals are added or replaced by their medalId; one that the answer lacks stays. The maps hold
    // the answer's own objects, so a later change of level or pos is written into info too.
    for (const seal of info.medalInfo) {
      this._medal.set(seal.medalId, seal);
    }
    for (const seal of info.new_medal_info) {
      this._newMedal.set(seal.medalId, seal);
    }
    role.general.sealsData = info;
    role.setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_MEDAL);
    this._updateForce();
    // Comes last, so that listeners already find the new sums.
    EventCenter.instance.emit(EventEnum.EQUIP_MEDAL_UPDATE, info);
  }

  /** No new record follows a step up. */
  private _onIntensify({ medal_id, level }: Answers['S_2_C_MEDAL_INTENSIFY']): void {
    const seal = this._newMedal.get(medal_id);
    if (seal) {
      seal.level = level;
      this._updateForce();
    }
  }

  /** A seal is put on in the place of another one, or taken off. */
  private _onHandled({ medalId, pos }: Answers['S_2_C_MEDAL_HANDLE']): void {
    // Both kinds share the places: when seal 7 goes to place 2, a seal of either kind that was
    // there gets 0.
    for (const seal of [...this._medal.values(), ...this._newMedal.values()]) {
      if (seal.medalId === medalId) {
        seal.pos = pos;
      } else if (pos > 0 && seal.pos === pos) {
        seal.pos = 0;
      }
    }
    this._updateForce();
  }

  private _askForRecord(): void {
    Connection.get().send(Protocol.C_2_S_MEDAL_INFO);
  }

  /**
   * When amount and rate both change, the total is requested twice, once for each.
   */
  private _updateForce(): void {
    const seals = [[...this._medal.values()], [...this._newMedal.values()]] as const;
    const { amount, rate } = powerOfSeals(...seals, StaticData.instance);
    const [formerValue, formerRate] = [this._forceValue, this._forceRate];
    this._forceValue = amount;
    announceChange(formerValue, amount);
    this._forceRate = rate;
    announceChange(formerRate, rate);
  }
}

/** The first share comes with the login and is no news. */
function announceChange(former: number, share: number): void {
  // From 0 to 50 nothing is requested; from 50 to 80, or back to 0, it is.
  if (former > 0 && former !== share) {
    Account.get().role.requestChangeFightForce(Formula.computeTotalPower());
  }
}
