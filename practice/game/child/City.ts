import { CommonConfig } from '@/core/config/CommonConfig';
import {
  CHILD_CITY_ID,
  CHILD_CITY_QUARTER,
  CHILD_CITY_QUALITY as Quality,
} from '@/core/enum/ChildEnum';
import { REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import {
  AFFAIRS,
  CHILD_CITY_BASE_COUNTS,
  capOf,
  gainOf,
  TYPE_DIFF,
  thresholdsOf,
} from '@/rules/childCity';
import { cityValue, prosperityOf } from '@/rules/childDigs';
import { type ChildCityRow, RedChildrenCityJson } from '@/static_data/RedChildrenCityJson';
import {
  RequirementIncidentJson,
  type RequirementIncidentRow,
  type RequirementValueRow,
} from '@/static_data/RequirementIncidentJson';
import { draw, roll } from '../dice';
import { table } from '../table';
import { addTalents, noTalents, type Talent, type Talents } from './talents';

const cities = table(RedChildrenCityJson);
const incidents = table(RequirementIncidentJson);

const GREAT_CITIES: readonly number[] = [
  CHILD_CITY_ID.YE_CHENG,
  CHILD_CITY_ID.CHANG_AN,
  CHILD_CITY_ID.LUO_YANG,
];
const OFFERED = 3;
/** How often a city of the offer is a great one, or else a town and no village. */
const CHANCE_OF_GREAT_CITY = 0.08;
const CHANCE_OF_TOWN = 0.35;

/** The talents that the values of a city raise. */
const TALENTS: Partial<Record<number, Talent>> = {
  [Value.LEADER_GROWTH]: 'leaderIncrease',
  [Value.INTELLIGENCE]: 'mentality',
  [Value.LEADER]: 'leader',
  [Value.FORCE]: 'attack',
  [Value.FORCE_GROWTH]: 'attackIncrease',
  [Value.INTELLIGENCE_GROWTH]: 'mentalityIncrease',
};

/** The least and the most that an affair brings, by the city's quality. */
const GAINS = [
  [0, 0],
  [21, 31],
  [33, 49],
  [46, 68],
];

/** The city that a child governs, or those among which it chooses. */
export class City {
  exchanges = 0;
  offer: number[] = [];
  row?: ChildCityRow;
  quarter = 0;
  /** By `REQUIREMENT_TYPE`. */
  readonly values = new Map<number, number>();
  /** What has happened: rows of the incidents. */
  readonly events = new Set<number>();
  /** The skills that the child has found. */
  readonly skills: number[] = [];
  /** What the incidents have taught it. */
  private readonly _learnt = noTalents();

  constructor() {
    this.exchange();
  }

  /** Offers different cities. */
  exchange(): void {
    this.offer = [];
    while (this.offer.length < OFFERED) {
      const quality = rollQuality();
      const choice = Object.values(cities.json).filter(
        (city) => city.quality === quality && !this.offer.includes(city.ident),
      );
      this.offer.push(...draw(choice, 1).map(({ ident }) => ident));
    }
  }

  take(id: number): void {
    this.row = cities.json[id];
    for (const affair of AFFAIRS) {
      this.values.set(affair, CHILD_CITY_BASE_COUNTS[this.quality] / AFFAIRS.length);
    }
    this.values.set(Value.ACTION, CommonConfig.CHILD_MAX_ACTION_VAL);
  }

  get quality(): number {
    return this.row?.quality ?? 0;
  }

  valueOf(type: Value): number {
    if (type === Value.PROSPERITY) return prosperityOf(this.values, this._baseCount);
    return cityValue(this.values, type, this._baseCount);
  }

  add(type: Value, count: number): void {
    this.values.set(type, this.valueOf(type) + count);
  }

  /** How far an affair can still go; the last stretch takes a teacher. */
  roomFor(affair: Value): number {
    return Math.max(0, capOf(this.values, affair, this.quality) - this.valueOf(affair));
  }

  /** Spends an action on an affair, and gives what it has brought. */
  govern(affair: Value): number {
    const [least, most] = GAINS[this.quality];
    const gain = Math.min(least + roll(most - least + 1), this.roomFor(affair));
    this.add(Value.ACTION, -1);
    this.add(affair, gain);
    this._seeWhatHappens();
    return gain;
  }

  teach(affair: Value): void {
    this.values.set(affair + TYPE_DIFF, 1);
  }

  /** Actions that are left are gone. */
  nextQuarter(): void {
    this.quarter++;
    this.values.set(Value.ACTION, CommonConfig.CHILD_MAX_ACTION_VAL);
    this._seeWhatHappens();
  }

  get isOver(): boolean {
    return this.quarter > CHILD_CITY_QUARTER.SEVEN;
  }

  /** Nobody leaves for good while there is something left to dig for. */
  get canGoOn(): boolean {
    const isLast = this.quarter === CHILD_CITY_QUARTER.SEVEN;
    return !this.isOver && !(isLast && this.valueOf(Value.LEFT_TREASURE_TIME) > 0);
  }

  /** What the child takes home from its affairs, and from what has happened. */
  get lessons(): Talents {
    const lessons = { ...this._learnt };
    for (const affair of AFFAIRS) {
      const gain = gainOf(affair, this.quality, this.valueOf(affair));
      addTalents(lessons, { [TALENTS[affair + CommonConfig.CHILD_AFFAIRS_TYPE_DIFF]!]: gain });
    }
    return lessons;
  }

  /** Among the achievements of all cities; each of the great ones has one of its own. */
  get achieved(): number[] {
    const { CHILD_ACHIEVE_IDS } = CommonConfig;
    const own = GREAT_CITIES.indexOf(this.row?.ident ?? 0);
    const ofCity = own < 0 ? undefined : CHILD_ACHIEVE_IDS.at(own - GREAT_CITIES.length);
    return CHILD_ACHIEVE_IDS.filter((id) => this.events.has(id) || id === ofCity);
  }

  /** What an achievement gives a child for good. */
  static honourOf(id: number): Talents {
    const honour = noTalents();
    for (const { valueType, value } of incidents.json[id].ResultIncident) {
      addTalents(honour, { [TALENTS[valueType]!]: value });
    }
    return honour;
  }

  private get _baseCount(): number {
    return CHILD_CITY_BASE_COUNTS[this.quality];
  }

  /** What an affair has reached may move another one, until nothing more happens. */
  private _seeWhatHappens(): void {
    const ofQuarter = this.row?.[`quarter${this.quarter + 1}`]?.split(',').map(Number) ?? [];
    const awaited = [...ofQuarter, ...CommonConfig.CHILD_ACHIEVE_IDS.slice(0, AFFAIRS.length)];
    const event = awaited
      .map((id) => incidents.json[id])
      .find((incident) => !this.events.has(incident.ident) && this._hasReached(incident));
    if (!event) return;
    this.events.add(event.ident);
    if (ofQuarter.includes(event.ident)) event.ResultIncident.forEach(this._gain, this);
    this._seeWhatHappens();
  }

  private _hasReached({ ident, Incident }: RequirementIncidentRow): boolean {
    const [{ valueType, value }] = Incident;
    const isAchievement = CommonConfig.CHILD_ACHIEVE_IDS.includes(ident);
    const most = thresholdsOf(this.quality).at(-1) ?? 0;
    return this.valueOf(valueType) >= (isAchievement ? most : value);
  }

  private _gain({ valueType, value }: RequirementValueRow): void {
    const talent = TALENTS[valueType];
    if (talent) {
      this._learnt[talent] += value;
    } else {
      const isAffair = AFFAIRS.includes(valueType);
      this.add(valueType, isAffair ? Math.min(value, this.roomFor(valueType)) : value);
    }
  }
}

function rollQuality(): Quality {
  const dice = Math.random();
  if (dice < CHANCE_OF_GREAT_CITY) return Quality.THREE;
  return dice < CHANCE_OF_GREAT_CITY + CHANCE_OF_TOWN ? Quality.TWO : Quality.ONE;
}
