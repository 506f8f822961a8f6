import { CONFIDANT_NPC_TYPE } from '@/core/enum/ConfidantEnum';
import { WomenJson } from '@/static_data/WomenJson';
import { table } from '../table';
import { Lady } from './Lady';

const women = table(WomenJson);

/** State of a player's search for confidants: his place, the people there, and his confidants. */
export class Courtship {
  /** Table row of the place; 0 before the first search. */
  place = 0;
  /** People at the place, by id; 0 for somebody who has left. */
  people: number[] = [];
  /** Proposal of the matchmaker, and the lady's answer. */
  promise: { readonly id: number; readonly isWilling: boolean } | null = null;
  /** Earliest time for the next pregnancy, in milliseconds since 1970. */
  childFrom = 0;
  private readonly _ladies = new Map<number, Lady>();

  /** All ladies whom the player knows. */
  get ladies(): Lady[] {
    return [...this._ladies.values()];
  }

  find(id: number): Lady | undefined {
    return this._ladies.get(id);
  }

  /** Lady with this id; a first meeting creates her record. */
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

  /** Removes a person from the place. */
  leave(id: number): void {
    const place = this.people.indexOf(id);
    if (place >= 0) this.people[place] = 0;
  }
}
