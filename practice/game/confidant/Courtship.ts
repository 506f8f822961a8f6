import { CONFIDANT_NPC_TYPE } from '@/core/enum/ConfidantEnum';
import { WomenJson } from '@/static_data/WomenJson';
import { table } from '../table';
import { Lady } from './Lady';

const women = table(WomenJson);

/** Where a player looks for people, whom he meets there, and how close he is to each beauty. */
export class Courtship {
  /** A row of the places, 0 before his first search. */
  place = 0;
  /** Who is there; 0 stands where somebody has left. */
  people: number[] = [];
  /** Whom the matchmaker has named, and whether she is willing. */
  promise: { readonly id: number; readonly isWilling: boolean } | null = null;
  /** The moment from which his wife may have news for him, in milliseconds since 1970. */
  childFrom = 0;
  private readonly _ladies = new Map<number, Lady>();

  /** Those whom he has ever talked to. */
  get ladies(): Lady[] {
    return [...this._ladies.values()];
  }

  find(id: number): Lady | undefined {
    return this._ladies.get(id);
  }

  /** A lady whom he meets: from now on he knows her. */
  meet(id: number): Lady | undefined {
    const row = women.getItemById(id);
    if (!this._ladies.has(id) && row?.type === CONFIDANT_NPC_TYPE.BEAUTY) {
      this._ladies.set(id, new Lady(row));
    }
    return this.find(id);
  }

  isHere(id: number): boolean {
    return id > 0 && this.people.includes(id);
  }

  /** Somebody goes his way. */
  leave(id: number): void {
    const place = this.people.indexOf(id);
    if (place >= 0) this.people[place] = 0;
  }
}
