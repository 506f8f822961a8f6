import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import type { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { shareOfTechs } from '@/rules/technology';
import { StaticData } from '@/static_data/StaticData';
import { TechInfo } from './TechInfo';

/** Technologies of the player, of which the server always sends all, and those of his corps or legion. */
export class Tech extends Model {
  /** Levels of the corps' or legion's technologies, by id, as far as they have been asked for. */
  private _joint: ReadonlyMap<number, number> = new Map();

  constructor() {
    super('Tech');
    this.hear(Protocol.S_2_C_TECHNOLOGY_LOAD, this._onLoad);
    this.hear(Protocol.S_2_C_LOAD_CROPS_TECHNOLOGY, ({ crops_tech_list }) =>
      this._takeJoint(crops_tech_list.map((one) => [one.tech_id, one.tech_level])),
    );
    this.hear(Protocol.S_2_C_NEWWORLD_TECHNOLOGY_INFO, ({ tech_info_ary }) =>
      this._takeJoint(tech_info_ary.map((one) => [one.tech_id, one.level])),
    );
  }

  private _onLoad({ techs }: Answers['S_2_C_TECHNOLOGY_LOAD']): void {
    const infos = new Map(techs.map(({ id, level }) => [id, new TechInfo(id, level)]));
    EventCenter.instance.emit(EventEnum.TECH_LOAD_FINISH, infos);
  }

  // Those of the corps or legion

  /** Asks for their levels; `JOINT_TECH_UPDATE` tells that they have come. */
  askJoint(): void {
    const { crops, newWorld } = Account.get().role;
    if (newWorld.hasLegion) {
      this.watch(Protocol.C_2_S_NEWWORLD_LEGION_TECHNOLOGY_INFO, {});
    } else if (crops.hasCrop) {
      this.watch(Protocol.C_2_S_LOAD_CROPS_TECHNOLOGY, { crops_id: crops.cropsId });
    }
  }

  private _takeJoint(levels: readonly (readonly [id: number, level: number])[]): void {
    this._joint = new Map(levels);
    EventCenter.instance.emit(EventEnum.JOINT_TECH_UPDATE);
  }

  /** What they add together to everything with that effect, as a fraction. */
  jointShare(effect: EFFECT_TYPE): number {
    const { crops, newWorld } = Account.get().role;
    const levels = newWorld.hasLegion || crops.hasCrop ? this._joint : [];
    return shareOfTechs(levels, (id) => StaticData.instance.tech.getItemById(id), effect);
  }
}
