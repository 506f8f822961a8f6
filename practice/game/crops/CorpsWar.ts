import { SeasonEnum } from '@/core/enum/BuildEnum';
import { CORP_OPEN_STATE, MOST_BATTLES, openStateAt } from '@/rules/corpsBattle';
import { dateAfter, seasonsPassed } from '../date';
import { draw } from '../dice';
import type { Player } from '../Player';
import { type Area, worldOf } from '../world/world';
import type { Corps } from './Corps';
import { corpsOf } from './CorpsHall';
import { Siege } from './Siege';

/** Minutes between two battles of the same evening. */
const BETWEEN = 15;
/** Share of a corps' simulated members who sign up for a battle. */
const SIGN_UPS = 0.7;

/** Battles that the corps of a server have declared. */
export class CorpsWar {
  sieges: readonly Siege[] = [];
  private _lastId = 0;

  constructor(private readonly _lords: readonly Player[]) {}

  battlesFor({ row }: Area): readonly Siege[] {
    return this.sieges.filter(({ area }) => area.row === row);
  }

  find(areaId: number, minute: number): Siege | undefined {
    return this.sieges.find(({ area, minute: own }) => area.row.ident === areaId && own === minute);
  }

  /**
   * Whether a corps may declare a battle: not for a country's permanent land, and once for each
   * place.
   */
  mayDeclare(corps: Corps, area: Area): boolean {
    const battles = this.battlesFor(area);
    return (
      !!area.row.attackable &&
      !area.row.initCountryType &&
      area.corps !== corps &&
      battles.length < MOST_BATTLES &&
      !battles.some(({ attacker }) => attacker === corps)
    );
  }

  declare(corps: Corps, area: Area): Siege {
    const minute = (this.sieges.length * BETWEEN) % 60;
    const siege = new Siege(area, corps, area.corps, nextAutumn(), minute);
    for (const side of [corps, area.corps]) {
      if (!side) continue;
      const idle = side.members.map(({ player }) => player).filter((one) => this._isIdle(one));
      siege.sign(side, ...draw(idle, Math.ceil(idle.length * SIGN_UPS)));
    }
    this.sieges = [...this.sieges, siege];
    area.isBesieged = true;
    return siege;
  }

  /** Declares battles for a simulated leader, and attacks on what the corps holds. */
  declareBattles(corps: Corps): readonly Siege[] {
    const { leader } = corps;
    if (!leader || this.sieges.some((siege) => siege.concerns(corps))) return [];
    const areas = worldOf(this._lords);
    const wanted = this._isIdle(leader)
      ? areas.filter((area) => area.corps && this.mayDeclare(corps, area))
      : [];
    const rivals = corpsOf(this._lords).corps.filter(({ country }) => country !== corps.country);
    const held = areas.filter((area) => area.corps === corps);
    const [rival] = draw(rivals, 1);
    return [
      ...draw(wanted, 1).map((area) => this.declare(corps, area)),
      ...draw(
        held.filter((area) => this.mayDeclare(rival, area)),
        1,
      ).map((area) => this.declare(rival, area)),
    ];
  }

  /** Starts the battles of this year's autumn evening, each once. */
  openDue(): readonly Siege[] {
    const { season } = dateAfter(seasonsPassed());
    if (openStateAt(season, new Date().getHours()) !== CORP_OPEN_STATE.FIGHTING) return [];
    const due = this.sieges.filter(({ autumn, id }) => id === 0 && autumn === seasonsPassed());
    for (const siege of due) siege.open(++this._lastId);
    return due;
  }

  /** Removes and returns the battles of past autumns. */
  takeDue(): readonly Siege[] {
    const due = this.sieges.filter(({ autumn }) => seasonsPassed() > autumn);
    for (const siege of due) this.remove(siege);
    return due;
  }

  remove(siege: Siege): void {
    this.sieges = this.sieges.filter((one) => one !== siege);
    siege.area.isBesieged = this.battlesFor(siege.area).length > 0;
  }

  private _isIdle(player: Player): boolean {
    return this._lords.includes(player);
  }
}

/** Number of the next autumn that has not begun. */
function nextAutumn(): number {
  let season = seasonsPassed() + 1;
  while (dateAfter(season).season !== SeasonEnum.AUTUMN) season++;
  return season;
}

const wars = new WeakMap<readonly Player[], CorpsWar>();

/** War of a server, by its list of lords. */
export function warOf(lords: readonly Player[]): CorpsWar {
  const war = wars.get(lords) ?? new CorpsWar(lords);
  wars.set(lords, war);
  return war;
}
