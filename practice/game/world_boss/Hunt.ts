import { bloodOf } from '@/rules/worldBoss';
import { WorldBossJson } from '@/static_data/WorldBossJson';
import { Dice } from '../../battle/Dice';
import { daysPassed } from '../date';
import type { Service } from '../feature';
import type { Player } from '../Player';
import { table } from '../table';
import { armyAgainstDemon, type Demon, hurtBy, type Strike, strikeDemon } from './demonFights';

const demons = Object.values(table(WorldBossJson).json);
/** Share of the demon's health that one strike of the strongest lord costs. */
const STRONGEST = 0.1;
/** Level with which a demon is measured before his own is set. */
const TRIAL_LEVEL = 100;
/** Parts of the day in which each simulated lord strikes once. */
const HOURS = [
  [0, 0.3],
  [0.1, 0.7],
  [0.3, 1],
] as const;

/** Simulated lord with the damage of his strikes, and their times as parts of the day. */
interface Hunter {
  readonly player: Player;
  readonly hurt: number;
  readonly times: readonly number[];
  reportId: string;
}

/** Player with his total and best damage. */
interface Guest {
  readonly player: Player;
  hurt: number;
  best: number;
  reportId: string;
}

/** Rank in the fight against the demon. */
export interface Rank {
  readonly player: Player;
  readonly hurt: number;
  readonly reportId: string;
}

const hunts = new WeakMap<readonly Player[], Hunt>();

/** Fight of all lords against the demon of one day. */
export class Hunt {
  /** Present fight on the service's server. */
  static of(service: Service): Hunt {
    const lords = service.lords();
    const known = hunts.get(lords);
    if (known?.isOpen) return known;
    const hunt = new Hunt(service);
    hunts.set(lords, hunt);
    return hunt;
  }

  readonly demon: Demon;
  private readonly _day = Math.floor(daysPassed());
  private readonly _hunters: readonly Hunter[];
  private readonly _guests: Guest[] = [];

  private constructor(private readonly _service: Service) {
    const row = demons[this._day % demons.length];
    const trial = { row, level: TRIAL_LEVEL };
    this._hunters = _service.lords().map((player) => {
      const dice = new Dice(this._seedOf(player));
      return {
        player,
        hurt: hurtBy(armyAgainstDemon(player, false), trial, this._seedOf(player)),
        times: HOURS.map(([from, to]) => dice.between(from, to)),
        reportId: '',
      };
    });
    const strongest = Math.max(...this._hunters.map(({ hurt }) => hurt));
    this.demon = { row, level: Math.ceil(strongest / STRONGEST / bloodOf(1)) };
  }

  get isOpen(): boolean {
    return Math.floor(daysPassed()) === this._day;
  }

  /** First ranks, whose fights have reports. */
  best(count: number): Rank[] {
    return this._ranks()
      .slice(0, count)
      .map(({ player, hurt, reportId }) => {
        return { player, hurt, reportId: reportId || this._reportOf(player) };
      });
  }

  /** Rank of a player, from 1; 0 before his first strike. */
  rankOf(player: Player): number {
    return this._ranks().findIndex((rank) => rank.player === player) + 1;
  }

  /** Total and best damage of a player. */
  deedsOf(player: Player): Pick<Guest, 'hurt' | 'best'> {
    return this._guests.find((guest) => guest.player === player) ?? { hurt: 0, best: 0 };
  }

  strike(player: Player, army = armyAgainstDemon(player, true)): Strike {
    const strike = strikeDemon(army, this.demon, this._service.battlefield);
    let guest = this._guests.find((one) => one.player === player);
    if (!guest) {
      guest = { player, hurt: 0, best: 0, reportId: '' };
      this._guests.push(guest);
    }
    guest.hurt += strike.hurt;
    if (strike.hurt >= guest.best) {
      guest.best = strike.hurt;
      guest.reportId = strike.reportId;
    }
    return strike;
  }

  private _ranks(): Rank[] {
    const hour = this.isOpen ? daysPassed() - this._day : 1;
    const hunters = this._hunters.map(({ player, hurt, times, reportId }) => {
      return { player, hurt: hurt * times.filter((time) => time <= hour).length, reportId };
    });
    return [...hunters, ...this._guests]
      .filter(({ hurt }) => hurt > 0)
      .sort((one, other) => other.hurt - one.hurt);
  }

  /** Report of a simulated lord, whose strikes are all equal. */
  private _reportOf(player: Player): string {
    const hunter = this._hunters.find((one) => one.player === player);
    if (!hunter) return '';
    const army = armyAgainstDemon(player, false);
    const seed = this._seedOf(player);
    hunter.reportId = strikeDemon(army, this.demon, this._service.battlefield, seed).reportId;
    return hunter.reportId;
  }

  private _seedOf({ id }: Player): number {
    return id + this._day * 1000;
  }
}
