import { CommonConfig } from '@/core/config/CommonConfig';
import { GeneralTypeEnum } from '@/core/enum/GeneralEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { type AttrCompostions, GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { sum } from '@/utils/sum';
import type { GeneralRow } from './GeneralJson';
import { handedIn, type TableChild } from './handedIn';
import { picturePath } from './picturePath';
import { StaticData } from './StaticData';
import { toInt } from './toInt';

/** The army level that feasts have raised, and the way to the next. */
export interface FeastData {
  lvl: number;
  exp: number;
}

/** A head in a list, or anything else that stands for a general. */
export interface GeneralHolder {
  readonly general_data: GeneralData | null;
}

const { BOY_GENERAL, GIRL_GENERAL, SAR_VEK_GENERAL } = GeneralTypeEnum;
const WITHOUT_SUCCESSOR: readonly number[] = [BOY_GENERAL, GIRL_GENERAL, SAR_VEK_GENERAL];
/** Index of the force among a general's compositions. */
const FORCE = 1;

/** Whether a child of the player has become this general. */
export const isChildGeneral = (row: GeneralRow | null): boolean =>
  row?.type === BOY_GENERAL || row?.type === GIRL_GENERAL;

// The fields of the server's record; the constructor sets them.
export interface GeneralData extends Omit<GeneralInfo, 'name' | 'skill_id'> {}

/** General of the player, with the last server data and values derived from it. */
// biome-ignore lint/suspicious/noUnsafeDeclarationMerging: the constructor sets them
export class GeneralData {
  general_json: GeneralRow | null = null;
  /** Id of the general after the next insight; 0 for none. */
  next_id = 0;

  /** Number of reached effects by bond id. */
  readonly sworn_data = new Map<number, number>();
  /** Total bonuses in whole numbers, by `EFFECT_TYPE`. */
  readonly sworn_addon = new Map<EFFECT_TYPE, number>();
  sworn_add_leader = 0;
  sworn_add_attack = 0;
  sworn_add_mental = 0;
  /** A bond has opened an effect that the player has not seen yet. */
  hasNewBond = false;

  /** Parts of each attribute; empty until they have been requested. */
  attr_compositions: readonly AttrCompostions[] = [];
  /** Absent until it has been asked for. */
  feast_data?: FeastData;
  /** Into what each soldier type has been reinforced. Absent until it has been asked for. */
  own_soldiers?: Map<number, number>;

  private _name = '';
  private _skillId = 0;

  constructor() {
    Object.assign(this, new GeneralInfo());
  }

  updateNetInfo(info: Partial<GeneralInfo>): void {
    Object.assign(this, info);
    const row = StaticData.instance.general.generalMap.get(this.id);
    if (row) {
      this.updateJsonInfo(row);
    }
  }

  updateJsonInfo(row: GeneralRow): void {
    this.general_json = row;
    const nextId = toInt(row.nextId);
    if (nextId > 0 && !WITHOUT_SUCCESSOR.includes(toInt(row.type))) {
      this.next_id = nextId;
    }
  }

  // Identity

  /** The name that the player has given, or else his own. */
  get name(): string {
    return this._name || (this.general_json?.name ?? '');
  }
  set name(name: string) {
    this._name = name;
  }

  get isChild(): boolean {
    return isChildGeneral(this.general_json);
  }

  /** The picture of the look that he wears. */
  get generalIconFile(): string {
    const worn = StaticData.instance.generalSkin.getItemById(this.general_skin_id);
    return worn ? picturePath(worn.icon) : this.norIconFile;
  }

  /** The picture of the look that he was born with. */
  get norIconFile(): string {
    return picturePath(this.general_json?.icon);
  }

  /** A look can bring a skill of its own. */
  get skill_id(): number {
    const worn = StaticData.instance.generalSkin.getItemById(this.general_skin_id);
    return worn?.skillID || this._skillId;
  }
  set skill_id(id: number) {
    this._skillId = id;
  }

  // Abilities

  /** Soldiers that he uses: the elite force that he commands, or else his own. */
  get fighterId(): number {
    const force = StaticData.instance.eliteForceJson.eliteForceMap.get(this.military_id);
    return force?.connectSoldier ?? this.battle_soldier_id;
  }

  get totalLeader(): number {
    return this.leader + this.tavern_add_leader + this._horses.leader + this.sworn_add_leader;
  }

  get totalAttack(): number {
    return this.attack + this.tavern_add_attack + this._horses.attack + this.sworn_add_attack;
  }

  get totalMental(): number {
    return this.mental + this.tavern_add_mentality + this._horses.mental + this.sworn_add_mental;
  }

  // Growth. A child of the player has the values that it has learnt.

  get baseLeaderInc(): number {
    return this._child?.leaderInc ?? this.general_json?.leaderIncrease ?? 0;
  }

  get baseAttackInc(): number {
    return this._child?.strengthInc ?? this.general_json?.strengthIncrease ?? 0;
  }

  get baseMentalInc(): number {
    return this._child?.intellInc ?? this.general_json?.intellectIncrease ?? 0;
  }

  /** Occupation, as the "Occupation" rows of the types table number it. */
  get occupationType(): number {
    return this._child?.occId || (this.general_json?.occupationType ?? 0);
  }

  private get _child(): TableChild | undefined {
    return this.isChild ? handedIn.player().child.getChildDataByGeneralId(this.id) : undefined;
  }

  /** Force in a duel. While its parts are missing it is 0, and they are requested. */
  get generalAttack(): number {
    const force = this.attr_compositions[FORCE];
    if (!force) {
      Connection.get().send(Protocol.C_2_S_GENERAL_EXTRA_ATTR_COMPOSITIONS, { id: this.id });
      return 0;
    }
    const weapons = handedIn.player().general.soloForces;
    return Math.trunc(sum([...weapons, ...force.vals]));
  }

  set attrCompositions(compositions: readonly AttrCompostions[]) {
    this.attr_compositions = compositions;
  }

  // Bonds

  /** Takes over how far his bonds have come; those that are not named stay as they are. */
  updateNetSornData(answer: Pick<Answers['S_2_C_SWORN_CONDITION_INFO'], 'items'>): void {
    console.log('sworn bonds', answer);
    for (const { ident, progress } of answer.items) {
      this.hasNewBond ||= progress > (this.sworn_data.get(ident) ?? progress);
      this.sworn_data.set(ident, progress);
    }
    const effects = [...this.sworn_data].flatMap(([ident, progress]) => {
      const bond = StaticData.instance.generalLinkData.getItemById(ident);
      return bond?.Effect.slice(0, progress) ?? [];
    });
    const sumOf = (type: EFFECT_TYPE) =>
      sum(effects.filter(({ effectType }) => effectType === type).map(({ value }) => value));
    this.sworn_add_leader = sumOf(EFFECT_TYPE.LEADER);
    this.sworn_add_attack = sumOf(EFFECT_TYPE.ATTACK);
    this.sworn_add_mental = sumOf(EFFECT_TYPE.MENTAL);
    this.sworn_addon.clear();
    for (const { effectType, value } of effects) {
      this.sworn_addon.set(effectType, (this.sworn_addon.get(effectType) ?? 0) + toInt(value));
    }
    handedIn.player().setFightEffectItem(CommonConfig.COMPUTE_FIGHT_EFFECT_SWORN);
  }

  /** Bonus of the player's horses for every general; undefined before the first report. */
  private get _horses(): { leader: number; attack: number; mental: number } {
    const shares = handedIn.player().general.fightForceAttrs;
    return {
      leader: shares?.horseLeaderAttr ?? 0,
      attack: shares?.horseAttackAttr ?? 0,
      mental: shares?.horseMentalityAttr ?? 0,
    };
  }
}
