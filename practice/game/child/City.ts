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
/** Probability of a great city in the offer, and of a town instead of a village. */
const CHANCE_OF_GREAT_CITY = 0.08;
const CHANCE_OF_TOWN = 0.35;

/** Talent that each value of a city raises. */
const TALENTS: Partial<Record<number, Talent>> = {
  [Value.LEADER_GROWTH]: 'leaderIncrease',
  [Value.INTELLIGENCE]: 'mentality',
  [Value.LEADER]: 'leader',
  [Value.FORCE]: 'attack',
  [Value.FORCE_GROWTH]: 'attackIncrease',
  [Value.INTELLIGENCE_GROWTH]: 'mentalityIncrease',
};

/** Smallest and largest gain of an affair, by the city's quality. */
const GAINS = [
  [0, 0],
  [21, 31],
  [33, 49],
  [46, 68],
];

/** City that a child governs, or the cities among which it chooses. */
export class City {
  exchanges = 0;
  offer: number[] = [];
  row?: ChildCityRow;
  quarter = 0;
  /** State of the affairs, by `REQUIREMENT_TYPE`. */
  readonly values = new Map<number, number>();
  /** Incidents that have happened, as table rows. */
  readonly events = new Set<number>();
  /** Skills that the child has found. */
  readonly skills: number[] = [];
  /** Talents gained from incidents. */
  private readonly _learnt = noTalents();

  constructor() {
    this.exchange();
  }

  /** Replaces the offered cities. */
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

  /** Points that an affair can still gain; the last ones need a teacher. */
  roomFor(affair: Value): number {
    return Math.max(0, capOf(this.values, affair, this.quality) - this.valueOf(affair));
  }

  /** Spends an action on an affair, and returns its gain. */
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

  /** Starts the next quarter; unused actions are lost. */
  nextQuarter(): void {
    this.quarter++;
    this.values.set(Value.ACTION, CommonConfig.CHILD_MAX_ACTION_VAL);
    this._seeWhatHappens();
  }

  get isOver(): boolean {
    return this.quarter > CHILD_CITY_QUARTER.SEVEN;
  }

  /** Whether the child can finish: it must have used all its digs. */
  get canGoOn(): boolean {
    const isLast = this.quarter === CHILD_CITY_QUARTER.SEVEN;
    return !this.isOver && !(isLast && this.valueOf(Value.LEFT_TREASURE_TIME) > 0);
  }

  /** Talents that the child gains from affairs and incidents. */
  get lessons(): Talents {
    const lessons = { ...this._learnt };
    for (const affair of AFFAIRS) {
      const gain = gainOf(affair, this.quality, this.valueOf(affair));
      addTalents(lessons, { [TALENTS[affair + CommonConfig.CHILD_AFFAIRS_TYPE_DIFF]!]: gain });
    }
    return lessons;
  }

  /** Ids of the achievements; each great city has its own. */
  get achieved(): number[] {
    const { CHILD_ACHIEVE_IDS } = CommonConfig;
    const own = GREAT_CITIES.indexOf(this.row?.ident ?? 0);
    const ofCity = own < 0 ? undefined : CHILD_ACHIEVE_IDS.at(own - GREAT_CITIES.length);
    return CHILD_ACHIEVE_IDS.filter((id) => this.events.has(id) || id === ofCity);
  }

  /** Permanent talents for an achievement. */
  static talentsOfAchievement(id: number): Talents {
    const honour = noTalents();
    for (const { valueType, value } of incidents.json[id].ResultIncident) {
      addTalents(honour, { [TALENTS[valueType]!]: value });
    }
    return honour;
  }

  private get _baseCount(): number {
    return CHILD_CITY_BASE_COUNTS[this.quality];
  }

  /** Triggers incidents until no further one applies; an incident may change other affairs. */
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
