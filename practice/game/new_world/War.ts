import { MAX_LIFE } from '@/rules/newWorld';
import type { City } from './City';
import type { Warlord } from './Warlord';

/** Largest number of simultaneous fights, one for each lane. */
const LANES = 5;
/**
 * Milliseconds between two attacks of a simulated lord, and for which a troop is safe after a
 * fight.
 */
const PAUSE = 6000;
/** Points for fights and for attacks on a wall. */
const POINTS = { won: 100, streak: 10, lost: 20, wall: 50 };
/** Longest streak that brings additional points. */
const MAX_STREAK = 10;
/** Report id of a fight without a report. */
export const NO_REPORT = '';

/** A fight between two troops. */
export interface Bout {
  readonly attacker: Warlord;
  readonly defender: Warlord;
  /** Whether the attacker has won. */
  readonly isWon: boolean;
  readonly reportId: string;
}

/** Function that decides a fight. */
export type Judge = (attacker: Warlord, defender: Warlord) => Omit<Bout, 'attacker' | 'defender'>;

/** Receiver of the events at a city. */
export interface WarWitness {
  onPoints(warlord: Warlord, points: number): void;
  onBout(war: War, bout: Bout): void;
  /** Called when a resting troop has recovered from a defeat. */
  onRecovery(warlord: Warlord): void;
  /** Called when a troop attacks the wall. */
  onStorm(warlord: Warlord): void;
  /** Called when the wall has fallen. The winner is the country with the most merits. */
  onFall(war: War, winner: number): void;
}

/**
 * War for one city. Troops of its owners defend it; all others attack a defending troop or, without
 * one, the wall. Players choose their fights themselves, `round` lets simulated lords fight.
 */
export class War {
  /** Merits for the city's next fall, in points. */
  readonly merits = new Map<Warlord, number>();
  /** Troops in the city; one that has just fought moves to the end. */
  private _troops: Warlord[] = [];

  constructor(
    readonly city: City,
    private readonly _judge: Judge,
    private readonly _witness: WarWitness,
  ) {}

  get troops(): readonly Warlord[] {
    return this._troops;
  }

  get defenders(): Warlord[] {
    return this._troops.filter(({ country }) => country === this.city.country);
  }

  get attackers(): Warlord[] {
    return this._troops.filter(({ country }) => country !== this.city.country);
  }

  join(warlord: Warlord): void {
    this._troops.push(warlord);
  }

  leave(warlord: Warlord): void {
    this._troops = this._troops.filter((one) => one !== warlord);
  }

  /** Troops that a warlord can attack here. */
  enemiesOf(warlord: Warlord, time: number): Warlord[] {
    const isDefender = warlord.country === this.city.country;
    const enemies = isDefender ? this.attackers : this.defenders;
    return enemies.filter((one) => one.life > 0 && one.isThere(time));
  }

  /** Lets simulated lords fight in the free lanes. */
  round(time: number): void {
    if (time < this.city.protectedUntil || !this.attackers.length) return;
    const isReady = (one: Warlord) => one.life > 0 && one.readyAt <= time;
    const fighters = this._troops.filter((one) => !one.send && isReady(one));
    const busy = new Set<Warlord>();
    for (const fighter of fighters) {
      if (busy.size >= 2 * LANES) return;
      if (busy.has(fighter)) continue;
      const enemies = this.enemiesOf(fighter, time);
      const enemy = enemies.find((one) => isReady(one) && !busy.has(one));
      if (enemy) {
        busy.add(fighter).add(enemy);
        this.fight(fighter, enemy, time);
      } else if (!enemies.length && fighter.country !== this.city.country) {
        busy.add(fighter);
        if (this.storm(fighter, time)) return;
      }
    }
  }

  fight(attacker: Warlord, defender: Warlord, time: number): Bout {
    const bout = { attacker, defender, ...this._judge(attacker, defender) };
    const [winner, loser] = bout.isWon ? [attacker, defender] : [defender, attacker];
    winner.wins++;
    loser.wins = 0;
    loser.life--;
    this._credit(winner, POINTS.won + POINTS.streak * Math.min(winner.wins - 1, MAX_STREAK));
    this._credit(loser, POINTS.lost);
    for (const one of [attacker, defender]) this._rest(one, time);
    this._witness.onBout(this, bout);
    return bout;
  }

  /** Attacks the wall, and returns whether the city has fallen. */
  storm(warlord: Warlord, time: number): boolean {
    const { city } = this;
    city.defence = Math.max(0, city.defence - warlord.level);
    this._credit(warlord, POINTS.wall);
    this._rest(warlord, time);
    this._witness.onStorm(warlord);
    if (city.defence > 0) return false;
    this._witness.onFall(this, this._conqueror);
    this.merits.clear();
    return true;
  }

  /** Repairs the wall and restores resting troops, if no enemy is here. */
  rest(): void {
    if (this.attackers.length > 0) return;
    const { city } = this;
    city.defence = Math.min(city.row.defend, city.defence + city.row.repair);
    for (const one of this._troops) {
      if (one.life >= MAX_LIFE) continue;
      one.life++;
      this._witness.onRecovery(one);
    }
  }

  private get _conqueror(): number {
    const sums = new Map<number, number>();
    for (const [{ country }, points] of this.merits) {
      sums.set(country, (sums.get(country) ?? 0) + points);
    }
    sums.delete(this.city.country);
    return [...sums].reduce((best, one) => (one[1] > best[1] ? one : best))[0];
  }

  private _credit(warlord: Warlord, points: number): void {
    this._witness.onPoints(warlord, points);
    this.merits.set(warlord, (this.merits.get(warlord) ?? 0) + points);
  }

  private _rest(warlord: Warlord, time: number): void {
    warlord.readyAt = time + PAUSE;
    this.leave(warlord);
    this.join(warlord);
  }
}
