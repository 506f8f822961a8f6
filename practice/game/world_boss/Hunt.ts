import { bloodOf } from '@/rules/worldBoss';
import { WorldBossJson } from '@/static_data/WorldBossJson';
import { Dice } from '../../battle/Dice';
import { daysPassed } from '../date';
import type { Service } from '../feature';
import type { Player } from '../Player';
import { table } from '../table';
import { armyAgainstDemon, type Demon, hurtBy, type Strike, strikeDemon } from './demonFights';

const demons = Object.values(table(WorldBossJson).json);
/** As strong is the demon of a day that the strongest lord brings down so much of him with one strike. */
const STRONGEST = 0.1;
/** By this a demon is measured before his level is known. */
const TRIAL_LEVEL = 100;
/** When lords whom nobody plays strike: each once in one of these parts of the day. */
const HOURS = [
  [0, 0.3],
  [0.1, 0.7],
  [0.3, 1],
] as const;

/** A lord whom nobody plays: what each of his strikes does, and when they come, as parts of the day. */
interface Hunter {
  readonly player: Player;
  readonly hurt: number;
  readonly times: readonly number[];
  reportId: string;
}

/** Somebody who plays, and what all his strikes have done. */
interface Guest {
  readonly player: Player;
  hurt: number;
  best: number;
  reportId: string;
}

/** How somebody stands in the hunt. */
export interface Rank {
  readonly player: Player;
  readonly hurt: number;
  readonly reportId: string;
}

const hunts = new WeakMap<readonly Player[], Hunt>();

/** All the lords of a server against the demon of one day. */
export class Hunt {
  /** That of today. */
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

  /** Those who have done most, the first ones first. Their fights can be watched. */
  best(count: number): Rank[] {
    return this._ranks()
      .slice(0, count)
      .map(({ player, hurt, reportId }) => {
        return { player, hurt, reportId: reportId || this._reportOf(player) };
      });
  }

  /** Counted from 1; 0 before the first strike. */
  rankOf(player: Player): number {
    return this._ranks().findIndex((rank) => rank.player === player) + 1;
  }

  /** What somebody who plays has done so far, and with his best strike. */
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

  /** All strikes of a lord whom nobody plays are alike. */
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
