import {
  BattleAtkTypeEnum,
  BattleResultEnum,
  BattleSideEnum,
  BattleAtkEffectEnum as Blow,
} from '@/core/enum/BattleEnum';
import { DAMAGE_TYPE, EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { identOf } from '@/rules/militaryBooks';
import { MilitaryBookJson } from '@/static_data/MilitaryBookJson';
import type { GeneralAlive } from '@/utils/BattleReport';
import { table } from '../game/table';
import type { Army } from './Army';
import { Buff, VALUES } from './buffs';
import { Chronicle } from './Chronicle';
import { Dice } from './Dice';
import { type Aim, type Gift, Reach, Side, type Skill, skillOf } from './skills';
import { type Damage, FULL_MORALE, Troop } from './Troop';

const { LEFT, RIGHT } = BattleSideEnum;
const books = table(MilitaryBookJson);
const { PRE_WAR, PRE_ROUND } = BattleAtkTypeEnum;

/** Number of rounds after which the battle is a draw. */
const MOST_ROUNDS = 20;
/** Loss from a normal attack, as a share of the attacker's strength. */
const COMMON_LOSS = 0.16;
/** Round from which attacks become stronger, and their growth in each further round. */
const LATE = { round: 6, growth: 0.3 };
const SPREAD = 0.1;
/**
 * Largest loss from one attack, as a share of the troop's full strength, so that nobody falls
 * before his turn.
 */
const HARDEST = 0.45;
const CRITICAL = { rate: 0.12, power: 1.6 };
const COUNTER = { rate: 0.25, power: 0.6 };
const MORALE = { ofBlow: 35, ofLoss: 15 };
const GROWTH_OF_SKILL = 0.01;
/** Soldiers restored by a normal healing, as a share of the full strength. */
const HEALED = 0.16;
const REVIVED = 0.3;
const MOST_TIMES = 3;

/** Skill of a side's military book; 0 without one. */
const bookSkillOf = ({ bookId, bookRank, bookLevel }: Omit<Army, 'masterSkill'>): number =>
  books.getBookInfoByIdent(identOf(bookId, bookRank, bookLevel))?.skillId ?? 0;

/** Battle of two armies, fought in the constructor. Equal seeds give equal battles. */
export class Battle {
  private readonly _chronicle = new Chronicle();
  private readonly _dice: Dice;
  private readonly _troops: readonly Troop[];

  constructor(
    readonly attacker: Army,
    readonly defender: Army,
    seed: number,
    mostRounds = MOST_ROUNDS,
  ) {
    this._dice = new Dice(seed);
    this._troops = [
      ...attacker.units.map((unit) => new Troop(unit, attacker, LEFT)),
      ...defender.units.map((unit) => new Troop(unit, defender, RIGHT)),
    ];
    while (this._isOpen && this.rounds.length < mostRounds) this._playRound();
  }

  get rounds() {
    return this._chronicle.rounds;
  }

  /** Result for the attacker. */
  get result(): BattleResultEnum {
    if (this._isOpen) return BattleResultEnum.EVEN;
    return this._standing(LEFT).length > 0 ? BattleResultEnum.WIN : BattleResultEnum.FAIL;
  }

  /** Remaining soldiers of a side's units. */
  leftOf(side: BattleSideEnum): GeneralAlive[] {
    return this._troops
      .filter((troop) => troop.side === side)
      .map(({ pos, soldiers }) => ({ pos, leftSoldierNum: soldiers }));
  }

  /** Army of a side after the battle, without fallen units. */
  armyAfter(side: BattleSideEnum): Army {
    const army = side === LEFT ? this.attacker : this.defender;
    const units = this._standing(side).map(({ unit, soldiers }) => {
      return { ...unit, curSoldierNum: soldiers };
    });
    return { ...army, units };
  }

  private get _isOpen(): boolean {
    return this._standing(LEFT).length > 0 && this._standing(RIGHT).length > 0;
  }

  private _standing(side: BattleSideEnum): Troop[] {
    return this._troops.filter((troop) => troop.side === side && troop.isAlive);
  }

  // Rounds

  private _playRound(): void {
    this._chronicle.beginRound();
    if (this.rounds.length === 1) this._open();
    else this._wear();
    for (const troop of this._inTurn()) {
      if (!this._isOpen) return;
      if (troop.isAlive && !troop.buffs.has(Buff.CONFUSED)) this._act(troop);
    }
    this._raiseMorale();
  }

  /** Uses the books and strategies of the lords, and the skills for the start of a battle. */
  private _open(): void {
    const sides = [
      { ...this.attacker, troops: this._standing(LEFT) },
      { ...this.defender, troops: this._standing(RIGHT) },
    ];
    for (const { buffs = [], troops } of sides) {
      this._chronicle.beginAction();
      if (this.attacker.isRousing) this._rouse(troops);
      for (const type of buffs) {
        this._lay({ type, value: VALUES[type], rounds: MOST_ROUNDS }, troops);
      }
    }
    const lords = sides.flatMap(({ masterSkill, troops: [troop], ...side }) => [
      { troop, id: bookSkillOf(side) },
      { troop, id: masterSkill },
    ]);
    const generals = this._inTurn()
      .filter(({ skill }) => skill?.when === PRE_WAR)
      .map((troop) => ({ troop, id: troop.unit.skillId }));
    for (const { troop, id } of [...lords, ...generals]) {
      const skill = skillOf(id);
      if (!skill || !troop.isAlive || !this._isOpen) continue;
      this._chronicle.beginAction();
      this._use(skill, troop);
    }
  }

  private _rouse(troops: readonly Troop[]): void {
    for (const troop of troops) troop.morale = FULL_MORALE;
    this._chronicle.tellMorale(troops.map((troop) => [troop, FULL_MORALE]));
  }

  /** Applies the buffs that cost or restore soldiers, and removes expired ones. */
  private _wear(): void {
    for (const side of [LEFT, RIGHT]) {
      this._chronicle.beginAction();
      const troops = this._standing(side);
      this._lose(troops.map((troop) => [troop, troop.wear * troop.unit.maxSoldierNum]));
      for (const buff of new Set(troops.flatMap(({ buffs }) => [...buffs.keys()]))) {
        const freed = troops.filter(({ buffs }) => buffs.get(buff)?.end === this.rounds.length);
        for (const { buffs } of freed) buffs.delete(buff);
        this._chronicle.tellBuff(buff, freed);
      }
    }
  }

  /**
   * Order of the turns: skills for the start of a round first, then by speed; equals in random
   * order.
   */
  private _inTurn(): Troop[] {
    const turns = this._troops
      .filter(({ isAlive }) => isAlive)
      .map((troop) => {
        const isEarly = troop.isReady && troop.skill?.when === PRE_ROUND;
        return { troop, isEarly, speed: troop.speed + this._dice.next() };
      });
    return turns
      .sort((one, other) => +other.isEarly - +one.isEarly || other.speed - one.speed)
      .map(({ troop }) => troop);
  }

  private _raiseMorale(): void {
    this._chronicle.beginAction();
    for (const side of [LEFT, RIGHT]) {
      const gains = this._standing(side).map((troop) => [troop, troop.gainMorale()] as const);
      this._chronicle.tellMorale(gains.filter(([, gain]) => gain > 0));
    }
  }

  // Turns

  private _act(troop: Troop): void {
    this._chronicle.beginAction();
    troop.moraleGain += MORALE.ofBlow;
    if (troop.skill && troop.isReady) {
      this._use(troop.skill, troop);
      troop.morale -= FULL_MORALE;
      this._chronicle.tellMorale([[troop, -FULL_MORALE]]);
    } else {
      this._strike(troop);
    }
  }

  /** Normal attack, which may be countered. */
  private _strike(troop: Troop): void {
    const foe = this._aim(troop);
    this._hit(troop, [foe], DAMAGE_TYPE.PHYSICS, this._attack(troop));
    const isClose = foe.isAlive && !troop.isShooter && !foe.buffs.has(Buff.CONFUSED);
    const rate = COUNTER.rate + foe.strengthOf(Buff.ANSWERING);
    if (isClose && this._dice.chance(rate + foe.effectOf(EFFECT_TYPE.BEAT_BACK_PROBABILITY))) {
      const power = COUNTER.power * this._attack(foe, 0, [Blow.BACK, Blow.CRITICAL_BACK]);
      this._hit(foe, [troop], DAMAGE_TYPE.PHYSICS, power);
    }
  }

  private _use(skill: Skill, troop: Troop): void {
    // All parts of a skill have the same target, even if it falls meanwhile.
    const aim = this._aim(troop);
    const effects = skill.effects.map(
      (effect) => [effect, this._reach(troop, aim, effect)] as const,
    );
    const buffs = skill.buffs.map((buff) => [buff, this._reach(troop, aim, buff)] as const);
    const growth = 1 + GROWTH_OF_SKILL * troop.unit.skillLevel;
    const force = growth * this._attack(troop, skill.id);
    for (const [{ damage, power }, troops] of effects) {
      if (damage === DAMAGE_TYPE.ASSIST) this._help(troop.side, troops, force * power);
      else this._hit(troop, troops, damage, force * power);
    }
    for (const [buff, troops] of buffs) this._lay(buff, troops);
  }

  /** Reports an attack with its critical hit, and returns its factor. */
  private _attack(troop: Troop, skillId = 0, [usual, critical] = [0, Blow.CRITICAL]): number {
    const rate = CRITICAL.rate + troop.strengthOf(Buff.GATHERED);
    const isCritical = this._dice.chance(rate + troop.effectOf(EFFECT_TYPE.CRIT_PROBABILITY));
    this._chronicle.tellAttack(troop, skillId, isCritical ? critical : usual);
    return isCritical ? CRITICAL.power : 1;
  }

  private _hit(troop: Troop, foes: readonly Troop[], damage: Damage, power: number): void {
    const late = 1 + LATE.growth * Math.max(0, this.rounds.length - LATE.round);
    const force = COMMON_LOSS * power * late * troop.strength;
    const dodging = foes.filter((foe) => this._dice.chance(foe.strengthOf(Buff.DODGING)));
    this._lose(
      foes.map((foe) => {
        if (dodging.includes(foe)) return [foe, 0];
        foe.moraleGain += MORALE.ofLoss;
        const luck = this._dice.between(1 - SPREAD, 1 + SPREAD);
        const more = troop.effectOf(EFFECT_TYPE.ALL_ATTACK) - foe.effectOf(EFFECT_TYPE.ALL_DEFENSE);
        const loss = force * luck * troop.advantageOver(foe, damage) + more;
        return [foe, Math.max(1, Math.min(loss, HARDEST * foe.unit.maxSoldierNum))];
      }),
      true,
    );
  }

  /** Restores soldiers. The first fallen troop returns, once in a battle. */
  private _help(side: BattleSideEnum, troops: readonly Troop[], power: number): void {
    this._lose(troops.map((troop) => [troop, -power * HEALED * troop.unit.maxSoldierNum]));
    const fallen = this._troops.find(
      (troop) => troop.side === side && !troop.isAlive && !troop.isRevived,
    );
    if (!fallen) return;
    fallen.isRevived = true;
    fallen.lose(-REVIVED * fallen.unit.maxSoldierNum);
    this._chronicle.tellRevival(fallen);
  }

  private _lay({ type, value, rounds }: Gift, troops: readonly Troop[]): void {
    const isByChance = type === Buff.CONFUSED || type === Buff.TIRED;
    const taken = troops.filter(
      (troop) => troop.isAlive && (!isByChance || this._dice.chance(value)),
    );
    for (const { buffs } of taken) {
      const times = Math.min((buffs.get(type)?.times ?? 0) + 1, MOST_TIMES);
      buffs.set(type, { times, value, end: this.rounds.length + rounds });
    }
    this._chronicle.tellBuff(type, taken);
  }

  /**
   * Takes soldiers from troops of one side; negative amounts restore them. Those who lose nothing are reported only
   * after a blow.
   */
  private _lose(wishes: readonly (readonly [Troop, number])[], isBlow = false): void {
    const losses = wishes.map(([troop, wish]) => [troop, troop.lose(wish)] as const);
    this._chronicle.tellLosses(losses.filter(([, loss]) => isBlow || loss !== 0));
  }

  // Targets

  /** Target of a troop: the enemy in front of it, or any enemy for ranged units. */
  private _aim(troop: Troop): Troop {
    const foes = this._standing(troop.side === LEFT ? RIGHT : LEFT);
    if (troop.isShooter) return this._dice.choose(foes);
    const distanceTo = ({ rank, file }: Troop) => 10 * rank + Math.abs(file - troop.file);
    return foes.reduce((near, foe) => (distanceTo(foe) < distanceTo(near) ? foe : near));
  }

  private _reach(troop: Troop, aim: Troop, { target, range }: Aim): Troop[] {
    if (target === Side.SELF) return [troop];
    const center = target === Side.FOES ? aim : troop;
    const troops = this._standing(center.side);
    const ranks = troops.map(({ rank }) => rank);
    switch (range) {
      case Reach.ONE:
        return [center];
      case Reach.FRONT:
        return troops.filter(({ rank }) => rank === Math.min(...ranks));
      case Reach.REAR:
        return troops.filter(({ rank }) => rank === Math.max(...ranks));
      case Reach.FILE:
        return troops.filter(({ file }) => file === center.file);
      default:
        return troops;
    }
  }
}
