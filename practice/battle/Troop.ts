import type { BattleSideEnum } from '@/core/enum/BattleEnum';
import { DAMAGE_TYPE, EFFECT_TYPE as Effect } from '@/core/enum/TypeEnum';
import { SoldierJson } from '@/static_data/SoldierJson';
import { table } from '../game/table';
import type { Army, Unit } from './Army';
import { beats, isShooter, paceOf } from './arms';
import { Buff, type Spell } from './buffs';
import { type Skill, skillOf } from './skills';

/**
 * Values for each kind of damage: the general's attribute, the factor of his soldiers, and the
 * effects that raise it.
 */
const DAMAGES = {
  [DAMAGE_TYPE.PHYSICS]: {
    attribute: 'leader',
    attack: { rate: 'leaderAtkRate', effect: Effect.PHYSICS_ATTACK_PERCENT },
    defense: { rate: 'leaderDefRate', effect: Effect.PHYSICS_DEFENSE_PERCENT },
  },
  [DAMAGE_TYPE.FIGHT_METHOD]: {
    attribute: 'attack',
    attack: { rate: 'strengthAtkRate', effect: Effect.TACTICS_ATTACK_PERCENT },
    defense: { rate: 'strengthDefRate', effect: Effect.TACTICS_DEFENSE_PERCENT },
  },
  [DAMAGE_TYPE.STRATEGY]: {
    attribute: 'mental',
    attack: { rate: 'intellectAtkRate', effect: Effect.PLAN_ATTACK_PERCENT },
    defense: { rate: 'intellectDefRate', effect: Effect.PLAN_DEFENSE_PERCENT },
  },
} as const;

export type Damage = keyof typeof DAMAGES;

/** Morale at which a troop uses its skill. */
export const FULL_MORALE = 100;
const PREY_BONUS = 0.25;
/** Speed bonus larger than all differences between kinds of soldiers. */
const FIRST_STRIKE_SPEED = 5;
/** Amount added to every attribute, so that weak generals have a chance. */
const BASE_ATTRIBUTE = 30;
const WEIGHT_OF_ATTRIBUTES = 0.75;
/** Smallest factor of an attack, whatever protects the target. */
const LEAST_ADVANTAGE = 0.2;

const soldiers = table(SoldierJson);
const [plainSoldier] = Object.values(soldiers.json);

/** Unit in a running battle. */
export class Troop {
  soldiers: number;
  morale = 0;
  /** Morale gained in the present round. */
  moraleGain = 0;
  isRevived = false;
  readonly buffs = new Map<Buff, Spell>();
  readonly skill: Skill | undefined;

  private readonly _soldier;
  private readonly _rates;

  constructor(
    readonly unit: Unit,
    private readonly _army: Army,
    readonly side: BattleSideEnum,
  ) {
    this.soldiers = unit.curSoldierNum;
    this.skill = skillOf(unit.skillId);
    this._soldier = soldiers.getSoldierById(unit.soldierId) ?? plainSoldier;
    this._rates = unit.rates ?? this._soldier;
  }

  get pos(): number {
    return this.unit.pos;
  }

  /** Row of the troop; places 1 to 3 are the front. */
  get rank(): number {
    return Math.floor((this.pos - 1) / 3);
  }

  get file(): number {
    return (this.pos - 1) % 3;
  }

  get isAlive(): boolean {
    return this.soldiers > 0;
  }

  get isShooter(): boolean {
    return isShooter(this._soldier.type);
  }

  get isReady(): boolean {
    return this.morale >= FULL_MORALE && !!this.skill && !this.buffs.has(Buff.TIRED);
  }

  get speed(): number {
    const pace =
      this.strengthOf(Buff.SWIFT) - this.strengthOf(Buff.SLOW) + (this._army.isFirst ? 1 : 0);
    return paceOf(this._soldier.type) + FIRST_STRIKE_SPEED * pace;
  }

  /**
   * Strength of an attack. It shrinks more slowly than the number of soldiers, so that a battle can
   * turn.
   */
  get strength(): number {
    return (this.soldiers + this.unit.maxSoldierNum) / 2;
  }

  /** Share of the full strength that buffs cost in each round. */
  get wear(): number {
    const { POISONED, BURNING, HEALING } = Buff;
    return this.strengthOf(POISONED) + this.strengthOf(BURNING) - this.strengthOf(HEALING);
  }

  /** Factor of an attack on a target; 1 for equal troops. */
  advantageOver(target: Troop, damage: Damage): number {
    const defense = target._defenseOf(damage) * (1 - this.effectOf(Effect.IGNORE_DEFENSE));
    const prey = beats(this._soldier.type, target._soldier.type) ? PREY_BONUS : 0;
    const own = 1 + this.strengthOf(Buff.STRONGER) - this.strengthOf(Buff.WEAKER);
    const foes = 1 + target.strengthOf(Buff.EXPOSED) - target.strengthOf(Buff.GUARDED);
    const more = 1 + target.effectOf(Effect.MILITARY_STRENGTH);
    return (
      (this._attackOf(damage) / defense) ** WEIGHT_OF_ATTRIBUTES *
      (1 + prey) *
      Math.max((own * foes * target._exposure) / more, LEAST_ADVANTAGE)
    );
  }

  /** Total strength of a buff on the troop. */
  strengthOf(buff: Buff): number {
    const { times, value } = this.buffs.get(buff) ?? { times: 0, value: 0 };
    return times * value;
  }

  /** Total of an effect from the army and from the unit itself. */
  effectOf(type: Effect): number {
    return (this._army.effects.get(type) ?? 0) + (this.unit.effects?.get(type) ?? 0);
  }

  /** Adds the morale gained in the round, and returns the gain. */
  gainMorale(): number {
    const gain = Math.min(this.moraleGain, FULL_MORALE - this.morale);
    this.morale += gain;
    this.moraleGain = 0;
    return gain;
  }

  /** Takes soldiers, or restores them for a negative amount, and returns the real number. */
  lose(wish: number): number {
    const most = this.soldiers;
    const loss = Math.max(most - this.unit.maxSoldierNum, Math.min(Math.round(wish), most));
    this.soldiers -= loss;
    if (!this.isAlive) this.buffs.clear();
    return loss;
  }

  /**
   * Share of an attack that reaches the troop, after the protection of its army and of its general.
   */
  private get _exposure(): number {
    const { decHurt, effects } = this._army;
    const ofArmy = decHurt / 10_000 + (effects.get(Effect.REDUCTION_PERCENT) ?? 0);
    return (1 - ofArmy) * (1 - (this.unit.effects?.get(Effect.REDUCTION_PERCENT) ?? 0));
  }

  private _attackOf(damage: Damage): number {
    const { attribute, attack } = DAMAGES[damage];
    const ofRank = this.rank === 1 ? this.effectOf(Effect.PROMOTE_MIDDLE_ATTACK) : 0;
    const raise = this.effectOf(attack.effect) + this.effectOf(Effect.ALL_ATTACK_PERCENT) + ofRank;
    return (BASE_ATTRIBUTE + this.unit[attribute]) * this._rates[attack.rate] * (1 + raise);
  }

  private _defenseOf(damage: Damage): number {
    const { attribute, defense } = DAMAGES[damage];
    const ofRank = this.rank === 0 ? this.effectOf(Effect.PROMOTE_FRONT_DEFENSE) : 0;
    const raise =
      this.effectOf(defense.effect) + this.effectOf(Effect.ALL_DEFENSE_PERCENT) + ofRank;
    return (BASE_ATTRIBUTE + this.unit[attribute]) * this._rates[defense.rate] * (1 + raise);
  }
}
