import { AwakeCostData, type AwakeCostRow } from './AwakeCostData';
import { handedIn } from './handedIn';
import { picturePath } from './picturePath';

/** The numbers of an event; the gains are those of a whole awakening. */
const NUMBERS = [
  'ident',
  'effectType',
  'effectValue',
  'effectLimit',
  'effectTypeLimit',
  'proficiency',
  'leaderIncrease',
  'leaderRateIncrease',
  'strengthIncrease',
  'strengthRateIncrease',
  'intellectIncrease',
  'intellectRateIncrease',
  'awakeIncrease',
  'attrType',
] as const;

export interface AwakeRow extends Record<(typeof NUMBERS)[number], number> {
  name: string;
  icon: string;
  Cost?: AwakeCostRow[];
}

/** Event of a child's awakening, from its table or made by the screen. */
export class AwakeData {
  /** The place on the awakening screen. */
  index = 0;
  ident = 0;
  skillId = 0;
  /** A `CHILD_AWAKE_EVENT_TYPE`. */
  eventType = 0;
  /** The kind of event: a row of certain kinds makes a double hit. */
  effectType = 0;
  /** The grade of the event. */
  effectValue = 0;
  effectLimit = 0;
  effectTypeLimit = 0;
  proficiency = 0;
  leaderIncrease = 0;
  leaderRateIncrease = 0;
  strengthIncrease = 0;
  strengthRateIncrease = 0;
  intellectIncrease = 0;
  intellectRateIncrease = 0;
  awakeIncrease = 0;
  attrType = 0;
  name = '';

  private _icon = '';
  private _costList: AwakeCostData[] = [];

  get icon(): string {
    return this._icon;
  }

  /** Takes a path below the pictures' root, with or without extension. */
  set icon(path: string) {
    this._icon = picturePath(path);
  }

  get costList(): readonly AwakeCostData[] {
    return this._costList;
  }

  addCost(cost: AwakeCostData): void {
    this._costList.push(cost);
  }

  /** Reads the event of that id; without one the record keeps what it holds. */
  praseById(id: number): void {
    const row = handedIn.tables().awakeJson.getItemById(id);
    if (row) {
      this.prase(row);
    }
  }

  prase(row: AwakeRow): void {
    for (const column of NUMBERS) {
      this[column] = row[column];
    }
    this.name = row.name;
    this.icon = row.icon;
    this._costList = (row.Cost ?? []).map((entry) => {
      const cost = new AwakeCostData();
      cost.prase(entry);
      return cost;
    });
  }
}
