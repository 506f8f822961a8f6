import { BattleResultEnum, ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import type { Army } from '../../battle/Army';
import { armyOf, duelistOf } from '../../battle/armies';
import type { Battlefield } from '../../battle/Battlefield';
import { findEnemy } from '../campaign/chapters';
import type { Player } from '../Player';
import type { Area } from '../world/world';
import type { Siege } from './Siege';

/** A fighter on the battlefield, with his steps of inspiration. */
export interface Fighter {
  readonly name: string;
  /** Undefined for soldiers of a garrison. */
  readonly player?: Player;
  readonly army: () => Army;
  attack: number;
  defence: number;
}

/** Duel of two champions; the challenger is missing until somebody accepts. */
export interface Challenge {
  readonly champion: Fighter;
  readonly isOffense: boolean;
  challenger?: Fighter;
  readonly openedAt: number;
}

/** Share by which each step of inspiration strengthens an army. */
const INSPIRED = 0.02;
/** Number of consecutive fights after which a winner leaves the field. */
const MOST_FIGHTS = 3;

const fighterOf = (player: Player): Fighter => ({
  ...{ name: player.name, player, attack: 0, defence: 0 },
  army: () => armyOf(player),
});

export function armyOfFighter({ army, attack, defence }: Fighter): Army {
  const { effects: own, ...rest } = army();
  const effects = new Map(own);
  for (const [effect, level] of [
    [EFFECT_TYPE.ALL_ATTACK_PERCENT, attack],
    [EFFECT_TYPE.ALL_DEFENSE_PERCENT, defence],
  ] as const) {
    effects.set(effect, (effects.get(effect) ?? 0) + INSPIRED * level);
  }
  return { ...rest, effects };
}

/** Both sides of a running battle; it exists while a player watches. */
export class CorpsField {
  offense: readonly Fighter[];
  defence: readonly Fighter[];
  /** Players who watch the battle or inspire their army. */
  readonly visitors = new Set<Player>();
  challenge: Challenge | null = null;
  nextDuelAt = 0;
  /** Whether the series of fights is under way. */
  isRunning = false;
  /** The report of the last fight. */
  reportId = '';
  private readonly _wins = new Map<Fighter, number>();

  constructor(siege: Siege) {
    const { attacker, defender, area } = siege;
    this.offense = siege.signedOf(attacker).map(fighterOf);
    this.defence = defender ? siege.signedOf(defender).map(fighterOf) : garrisonOf(area);
  }

  get isOver(): boolean {
    return this.offense.length === 0 || this.defence.length === 0;
  }

  find(player: Player): Fighter | undefined {
    return [...this.offense, ...this.defence].find((fighter) => fighter.player === player);
  }

  /** Adds a fighter who has not signed up. */
  join(player: Player, isOffense: boolean): Fighter {
    const fighter = fighterOf(player);
    if (isOffense) this.offense = [...this.offense, fighter];
    else this.defence = [...this.defence, fighter];
    return fighter;
  }

  isOffense(fighter: Fighter): boolean {
    return this.offense.includes(fighter);
  }

  /** Removes a fighter. A champion who waits for a challenger takes his challenge along. */
  leave(fighter: Fighter): void {
    if (this.challenge?.champion === fighter) this.challenge = null;
    this.offense = this.offense.filter((one) => one !== fighter);
    this.defence = this.defence.filter((one) => one !== fighter);
  }

  /** Lets the first fighters of both armies fight, and returns those who leave the field. */
  clash(battlefield: Battlefield): readonly Fighter[] {
    const [attacker] = this.offense;
    const [defender] = this.defence;
    const armies = [attacker, defender].map(armyOfFighter);
    if (armies.some(({ units }) => units.length === 0)) {
      const isAttackerReady = armies[0].units.length > 0;
      return this._settle(
        isAttackerReady ? attacker : defender,
        isAttackerReady ? defender : attacker,
      );
    }
    const { result, reportId } = battlefield.fight(armies[0], armies[1], {
      kind: ReportFieldTypeEnum.PVP_CORPS,
    });
    this.reportId = reportId;
    const hasWon = result === BattleResultEnum.WIN;
    return this._settle(hasWon ? attacker : defender, hasWon ? defender : attacker);
  }

  /** Opens a duel, or accepts the open one. */
  stepForward(fighter: Fighter): boolean {
    const { challenge } = this;
    const isOffense = this.isOffense(fighter);
    if (!challenge) {
      this.challenge = { champion: fighter, isOffense, openedAt: Date.now() };
      return true;
    }
    if (challenge.challenger || challenge.isOffense === isOffense) return false;
    challenge.challenger = fighter;
    return true;
  }

  /** Fights the open duel, lets its fighters watch it, and returns the loser. */
  duel(
    battlefield: Battlefield,
    show: (duelist: Player, reportId: string) => void,
  ): readonly Fighter[] {
    const { champion, challenger } = this.challenge ?? {};
    this.challenge = null;
    if (!champion?.player || !challenger?.player) return [];
    const duelists = [champion.player, challenger.player] as const;
    const { result, reportId } = battlefield.duel(duelistFor(duelists[0]), duelistFor(duelists[1]));
    for (const duelist of duelists) if (this.visitors.has(duelist)) show(duelist, reportId);
    const hasWon = result === BattleResultEnum.WIN;
    return this._settle(hasWon ? champion : challenger, hasWon ? challenger : champion);
  }

  private _settle(winner: Fighter, loser: Fighter): readonly Fighter[] {
    const wins = (this._wins.get(winner) ?? 0) + 1;
    this._wins.set(winner, wins);
    const mates = this.isOffense(winner) ? this.offense : this.defence;
    // An army keeps its last fighter, since nobody could replace him.
    const leaving = wins % MOST_FIGHTS === 0 && mates.length > 1 ? [loser, winner] : [loser];
    for (const fighter of leaving) this.leave(fighter);
    return leaving;
  }
}

const duelistFor = (player: Player) =>
  duelistOf(player, player.mainGeneral || (player.generals[0]?.id ?? 0));

/** Garrison from the tables, which defends a place without an owner. */
function garrisonOf({ row }: Area): readonly Fighter[] {
  const armies = findEnemy(row.premiseCampaignId, row.defObjectId)?.armies ?? [];
  return Array.from({ length: row.npcCount }, () => armies)
    .flat()
    .map((army) => ({ name: army.name, army: () => army, attack: 0, defence: 0 }));
}
