import { Account } from '@/cache/account/Account';
import { Model } from '@/cache/Model';
import type { GENERAL_DIRLL_TYPE } from '@/core/enum/GeneralEnum';
import { ITEM_TYPE } from '@/core/enum/ItemEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { bestDrill } from '@/rules/drill';
import { rebirthsForLevel } from '@/rules/rebirth';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';
import { type FeastData, GeneralData } from '@/static_data/GeneralData';
import type { GeneralSkinData } from '@/static_data/GeneralSkinData';
import type { SkillGrowth } from '@/static_data/SkillUpgradeJson';
import { StaticData } from '@/static_data/StaticData';
import { toInt } from '@/static_data/toInt';
import { fillSkillText } from '@/utils/fillSkillText';

/** The fields of a general that screens write back when an answer was theirs. */
type GeneralField = keyof GeneralInfo | 'feast_data' | 'own_soldiers';

const NOBODY = 0;
/** Generals whose bonds are asked for together after a login, and frames until the next ones have their turn. */
const BONDS_AT_ONCE = 10;
const BONDS_PAUSE = 30;

/** Groups of bond effects: attributes, attack and defence, chances, soldiers. */
const BOND_BUCKETS: readonly (readonly EFFECT_TYPE[])[] = [
  [EFFECT_TYPE.LEADER, EFFECT_TYPE.ATTACK, EFFECT_TYPE.MENTAL],
  [EFFECT_TYPE.ALL_ATTACK, EFFECT_TYPE.ALL_DEFENSE],
  [EFFECT_TYPE.CRIT_PROBABILITY, EFFECT_TYPE.BEAT_BACK_PROBABILITY, EFFECT_TYPE.REDUCTION_PERCENT],
  [EFFECT_TYPE.MILITARY_STRENGTH],
];

/** The player's own generals: who they are, what they wear, and what follows from their numbers. */
export abstract class GeneralRoster extends Model {
  /** False while the pages of a load are coming in. */
  isLoadAllGeneral = false;

  /** The looks that the player has collected. */
  readonly allCollectSkinMap = new Map<number, GeneralSkinData>();

  private _generalList = new Map<number, GeneralData>();
  /** The records of before a new load: screens hold them, so they are filled anew. */
  protected _formerList = new Map<number, GeneralData>();
  /** Generals whose bonds are still to be asked for. */
  private _unasked: number[] = [];

  override destroy(): void {
    this._unasked = [];
  }

  // The roster

  /** The owned generals by their ids, the best ones first. */
  get generalList(): ReadonlyMap<number, GeneralData> {
    return this._generalList;
  }

  get allGenerals(): GeneralData[] {
    return [...this._generalList.values()];
  }

  getGeneralById(id: number): GeneralData | undefined {
    return this._generalList.get(id);
  }

  /** Largest number of generals. */
  getGenralMaxNum(): number {
    return Account.get().role.generalMaxNum;
  }

  /** The rebirths that a general can reach now. */
  getMaxReincarnationTime(): number {
    return rebirthsForLevel(Account.get().role.level);
  }

  /** Sets a field of an owned general, or a field of the record in it. */
  amendGeneralData<Field extends GeneralField>(
    id: number,
    value: GeneralData[Field],
    key: Field,
  ): void;
  amendGeneralData(id: number, value: number, key: 'feast_data', subkey: keyof FeastData): void;
  amendGeneralData(id: number, value: unknown, key: GeneralField, subkey?: string): void {
    const general = this.getGeneralById(id);
    const record = subkey ? general?.[key] : general;
    if (record) {
      Object.assign(record, { [subkey ?? key]: value });
    }
  }

  addGeneral(info: GeneralInfo): void {
    this._addGeneral(info);
  }

  _addGeneral(info: GeneralInfo | GeneralData): void {
    const general = info instanceof GeneralData ? info : this._readGeneral(info);
    this._generalList.set(general.id, general);
    if (this.isLoadAllGeneral) {
      this._askBonds(general.id);
    }
  }

  delGeneral(id: number): void {
    this._generalList.delete(id);
  }

  /** Forgets the roster before it is loaded anew. */
  clearGeneral(): void {
    this._formerList = this._generalList;
    this._generalList = new Map();
    this.isLoadAllGeneral = false;
  }

  /**
   * Puts one general in another's place, who hands him all that he wears and his places in battle. With 0 for the
   * new one all goes back. A general who begins anew follows himself, and keeps everything.
   */
  changeGeneral(removedId: number, addedId: number): void {
    if (removedId === addedId) {
      return;
    }
    this._handOverItems(removedId, addedId);
    this.delGeneral(removedId);
    Account.get().role.formation.deleteGeneral(removedId, Math.max(addedId, NOBODY));
  }

  /** The best quality first, and of equals the higher id. */
  _sortList(): void {
    const generals = this.allGenerals.sort(
      (one, other) => other.quality_type - one.quality_type || other.id - one.id,
    );
    this._generalList = new Map(generals.map((general) => [general.id, general]));
  }

  // Looks and weapons

  /** The looks that a general can wear, his own first; none while the player has collected none. */
  getSkinsByGeneralId(id: number): GeneralSkinData[] {
    const skins = [...this.allCollectSkinMap.values()].filter(({ linkGenerals }) =>
      linkGenerals.some(({ ident }) => ident === id),
    );
    const own = skins[0] && StaticData.instance.generalSkin.getBaseSkinById(skins[0].generalId);
    return own ? [own, ...skins] : skins;
  }

  hasSkin(id: number): boolean {
    return this.allCollectSkinMap.has(id);
  }

  getWeaponByGeneralId(id: number): ExclusiveWeaponData | undefined {
    return StaticData.instance.exclusiveWeapon.getWeaponByGid(id);
  }

  // Values derived from the numbers

  /** A general's attributes with all that is added to them. */
  getGeneralLeaderAttackMentalById(id: number): { leader: number; attack: number; mental: number } {
    const general = this.getGeneralById(id);
    return {
      leader: general?.totalLeader ?? 0,
      attack: general?.totalAttack ?? 0,
      mental: general?.totalMental ?? 0,
    };
  }

  /** A general's force in the challenge cup. */
  computeGeneralAttack(id: number): number {
    const general = this.getGeneralById(id);
    if (!general) {
      return 0;
    }
    const weapons = this.soloForces.reduce((sum, force) => sum + toInt(force), 0);
    const horses = Account.get().role.stable.getHorseEffectByType(EFFECT_TYPE.ATTACK);
    return general.attack + general.tavern_add_attack + weapons + horses;
  }

  /** Force of each of the lord's solo weapons in duels. */
  get soloForces(): number[] {
    const { gfItemId, equipment } = Account.get().role;
    return gfItemId
      .map((id) => equipment.allEquipList.get(id))
      .filter((item) => item?.effectType === EFFECT_TYPE.SOLO_FORCE)
      .map((item) => Number(item?.effectJsonVal));
  }

  /** The soldiers whom a general takes into battle. */
  getGeneralCurrentSoldiers({ current_soldiers, limit_soldier_num }: GeneralData): number {
    return limit_soldier_num ? Math.min(current_soldiers, limit_soldier_num) : current_soldiers;
  }

  /** The best drill that the player's VIP level or his own level gives him. */
  getPatternType(): GENERAL_DIRLL_TYPE {
    const { vipLevel, level } = Account.get().role;
    return bestDrill(vipLevel, level);
  }

  /** Bonuses of a general's bonds, in four sums. */
  getGeneralLinkAddPower(id: number): number[] {
    const { generalLinkCfg, generalLinkData } = StaticData.instance;
    const bonds = generalLinkData.getDataByLinkId(generalLinkCfg.getLinkGeneralIdByGeneralId(id));
    const reached = this.getGeneralById(id)?.sworn_data;
    const effects = bonds.flatMap(({ ident, Effect }) => Effect.slice(0, reached?.get(ident) ?? 0));
    return BOND_BUCKETS.map((types) =>
      effects
        .filter(({ effectType }) => types.includes(effectType))
        .reduce((sum, { value }) => sum + value, 0),
    );
  }

  computeSkillAttr(
    toolTip: string,
    level: number,
    effects: readonly SkillGrowth[] | null | undefined,
    is_float = false,
    is_ten = false,
  ): string {
    return fillSkillText(toolTip, level, effects, is_float, is_ten);
  }

  private _handOverItems(removedId: number, addedId: number): void {
    const { role } = Account.get();
    const { equipWearList, equipBagList, flagsBagList, storeItemsList } = role.equipment;
    const items = equipWearList.get(removedId);
    equipWearList.delete(removedId);
    if (!items?.size) {
      return;
    }
    for (const item of items.values()) {
      item.generalId = Math.max(addedId, NOBODY);
    }
    if (addedId > NOBODY) {
      equipWearList.set(addedId, items);
      return;
    }
    for (const item of items.values()) {
      const bag = item.type === ITEM_TYPE.ITEM_FLAG ? flagsBagList : storeItemsList;
      equipBagList.set(item.dbId, item);
      bag.set(item.dbId, item);
    }
    role.usedWarehouseNum += items.size;
  }

  private _readGeneral(info: GeneralInfo): GeneralData {
    const general = this._formerList.get(info.id) ?? new GeneralData();
    general.updateNetInfo(info);
    // A feast may have taken place while the link was lost.
    general.feast_data = undefined;
    return general;
  }

  /**
   * Asks for the bonds of all, the best generals first. The fight power waits for one answer; the others have to be there
   * before a bond grows, which a red point tells, or a list is sorted by attributes.
   */
  protected _askForAllBonds(): void {
    const isAsking = this._unasked.length > 0;
    this._unasked = [...this.generalList.keys()];
    if (!isAsking) {
      this._askNextBonds();
    }
  }

  private _askNextBonds(): void {
    for (const id of this._unasked.splice(0, BONDS_AT_ONCE)) {
      this._askBonds(id);
    }
    if (this._unasked.length > 0) {
      UpdateManager.instance.registerFrameUpdate(BONDS_PAUSE, () => this._askNextBonds());
    }
  }

  private _askBonds(general_id: number): void {
    Connection.get().send(Protocol.C_2_S_SWORN_CONDITION_INFO, { general_id });
  }
}
