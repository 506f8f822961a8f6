import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { showGeneral } from '@/cache/general/showGeneral';
import { announce } from '@/core/common/announce';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { CommandSoldierData } from '@/static_data/CommandSoldierData';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import { Dispatches } from './Dispatches';

/** The military mansion: the elite forces, the generals who command them, and those whom it sends away. */
export class Command extends Dispatches {
  /** All elite forces by id, the player's first. */
  readonly soldiersMap = new Map<number, CommandSoldierData>();

  /** Quarters for forces of other countries, and how many of them are taken. */
  allUnclokPos = 0;
  leftUnclokPos = 0;
  /** Forces that the player has won from other kingdoms, and from nobody's land. */
  enmeyCountryNum = 0;
  neutralCountryNum = 0;
  /** When a force can be reset again, in seconds of the server. */
  militaryResetCD = 0;

  constructor() {
    super('Command');
    this.hear(
      Protocol.S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST,
      this._s2cEliteForceSoldierList,
    );
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP, this._s2cSkillLevelUp);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_RESET, this._s2cMaterialReset);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL, this._s2cGeneral);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN, this._s2cGeneralDown);
    // These answers contain little more than an id, so the list is loaded anew.
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_UNLOCK_ENEMY_COUNTRY, () => this.loadForces());
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION, () => this.loadForces());
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_MILITARY_MASION_RESET_LEVEL_UP, () => this.loadForces());
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_CD, this._onHurried);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_TRAIN_MILITARY_MASION_UNLOCK_CD, this._onHurried);
  }

  /** Elite forces that fight like a kind of ordinary soldiers. */
  getEliteForceSoldierByType(type: number): CommandSoldierData[] {
    return [...this.soldiersMap.values()].filter(({ soldierType }) => soldierType === type);
  }

  loadForces(): void {
    Connection.get().send(Protocol.C_2_S_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST);
  }

  private _s2cEliteForceSoldierList(
    list: Answers['S_2_C_GENERAL_EXTRA_ELITE_FORCE_SOLDIER_LIST'],
  ): void {
    this.allUnclokPos = list.allUnclokPos;
    this.leftUnclokPos = list.allUnclokPos - list.canUnclokPos;
    this.enmeyCountryNum = list.enmeyCountryNum;
    this.neutralCountryNum = list.neutralCountryNum;
    this.militaryResetCD = list.military_reset_cd;
    for (const entry of list.soldierList) {
      this._recordOf(entry.soldier_id, 0)?.updateNetData(entry);
    }
    for (const id of StaticData.instance.eliteForceJson.eliteForceMap.keys()) {
      this._recordOf(id, 1);
    }
    EventCenter.instance.emit(EventEnum.COMMAND_UPDATE_INFO_UI_EVENT);
  }

  private _recordOf(id: number, sortType: number): CommandSoldierData | undefined {
    const row = StaticData.instance.eliteForceJson.eliteForceMap.get(id);
    if (row && !this.soldiersMap.has(id)) {
      this.soldiersMap.set(id, Object.assign(new CommandSoldierData(row), { sortType }));
    }
    return this.soldiersMap.get(id);
  }

  private _onHurried(): void {
    inform('command.tip11');
    this.loadForces();
  }

  private _s2cSkillLevelUp({
    soldier_id,
    pos,
    skill_level,
  }: Answers['S_2_C_GENERAL_EXTRA_MILITARY_MASION_SKILL_LEVELUP']): void {
    this.soldiersMap.get(soldier_id)?.upgradeSkillLevel(skill_level, pos);
    EventCenter.instance.emit(EventEnum.COMMAND_UPDATE_INFO_UI_EVENT);
  }

  /** The books come back from a force that begins anew. */
  private _s2cMaterialReset({
    items,
  }: Answers['S_2_C_GENERAL_EXTRA_MILITARY_MASION_MATERIAL_RESET']): void {
    const { material } = Account.get().role;
    announce(ViewModule.COMMAND_RESET_REWARD_VIEW, items);
    inform('command.tip22');
    const counts = new Map(material.materialMap);
    for (const { id, num } of items) {
      counts.set(id, (counts.get(id) ?? 0) + num);
    }
    material.updateResourceById(REWARD_GOODS_TYPE.MATERIAL, [...counts]);
    // The server may have counted them already.
    Connection.get().send(Protocol.C_2_S_LOAD_RESOURCE_WAREHOUSE);
    this.loadForces();
  }

  /** A force has one commander, and a general one force: both leave the one before. */
  private _s2cGeneral({
    soldier_id,
    general_id,
  }: Answers['S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL']): void {
    const { general } = Account.get().role;
    inform('command.tip30');
    this._release(general_id);
    const force = this.soldiersMap.get(soldier_id);
    if (force) {
      this._release(force.generalId);
      force.generalId = general_id;
    }
    general.amendGeneralData(general_id, soldier_id, 'military_id');
    this._announce(general_id);
  }

  private _s2cGeneralDown({
    general_id,
  }: Answers['S_2_C_GENERAL_EXTRA_MILITARY_MANSION_GENERAL_DOWN']): void {
    inform('command.tip31');
    this._release(general_id);
    this._announce(general_id);
  }

  private _release(generalId: number): void {
    const { general } = Account.get().role;
    const force = this.soldiersMap.get(general.getGeneralById(generalId)?.military_id ?? 0);
    if (force) {
      force.generalId = 0;
    }
    general.amendGeneralData(generalId, 0, 'military_id');
  }

  private _announce(generalId: number): void {
    EventCenter.instance.emit(EventEnum.COMMAND_UPDATE_INFO_UI_EVENT);
    showGeneral(Account.get().role.general.getGeneralById(generalId) ?? null);
  }
}
