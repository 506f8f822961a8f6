/*
 * Holds the exclusive weapons by general id. A full report from the server replaces the whole map
 * and is announced, while the answer to an upgrade changes a single record within it.
 */
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { exclusiveWeaponInfo } from '@/network/protocol/ProtocolEquipment';

/** Progress of the generals' exclusive weapons. */
export class ExclusiveWeapon extends Model {
  private _exclusiveWeaponMap: ReadonlyMap<number, exclusiveWeaponInfo> = new Map();

  constructor() {
    super('ExclusiveWeapon');
    this.hear(Protocol.S_2_C_EXCLUSIVE_WEAPON_INFOS, this._onWeaponInfoNetBack);
    this.hear(Protocol.S_2_C_EXCLUSIVE_WEAPON_UPGRADE, this._onUpgrade);
  }

  /** Weapons by general id; generals without one are missing. */
  get exclusiveWeaponMap(): ReadonlyMap<number, exclusiveWeaponInfo> {
    return this._exclusiveWeaponMap;
  }

  private _onWeaponInfoNetBack(info: Answers['S_2_C_EXCLUSIVE_WEAPON_INFOS']): void {
    // Should two weapons name the same general, the later one stays.
    this._exclusiveWeaponMap = new Map(info.weapons.map((weapon) => [weapon.general_id, weapon]));
    EventCenter.instance.emit(EventEnum.EXCLUSIVE_WEAPON_LOAD_SUCCESS, info);
  }

  private _onUpgrade(answer: Answers['S_2_C_EXCLUSIVE_WEAPON_UPGRADE']): void {
    const { success, general_id, ex_rank, ex_level } = answer;
    const weapon = this._exclusiveWeaponMap.get(general_id);
    if (weapon && success === 1) {
      // The record itself is changed, so whoever already holds it sees the new rank and level. A
      // refused upgrade or an unlisted general changes nothing.
      Object.assign(weapon, { ex_rank, ex_level });
    }
  }
}
