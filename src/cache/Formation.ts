import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { Model } from './Model';

export interface FormationData {
  id: number;
  level: number;
  /** The generals by their places. */
  generals: Record<number, number>;
}

/** The formations in which the player's generals fight. */
export class Formation extends Model {
  defaultID = 0;
  formations: FormationData[] = [];

  constructor() {
    super('Formation');
    this.hear(Protocol.S_2_C_ALL_FORMATION_INFOS, this._onAllFormations);
  }

  getDefaultFormation(): FormationData | undefined {
    return this.formations.find(({ id }) => id === this.defaultID);
  }

  /** Takes a general out of every formation; a new one takes his places, if there is one. */
  deleteGeneral(id: number, newId = 0): void {
    for (const { generals } of this.formations) {
      const place = Object.keys(generals)
        .map(Number)
        .find((one) => generals[one] === id);
      if (place === undefined) {
        continue;
      }
      delete generals[place];
      if (newId) {
        generals[place] = newId;
      }
    }
  }

  private _onAllFormations({ default_id, formations }: Answers['S_2_C_ALL_FORMATION_INFOS']): void {
    this.defaultID = default_id;
    this.formations = formations.map(({ formation_id, lvl, formationInfos }) => ({
      id: formation_id,
      level: lvl,
      generals: Object.fromEntries(
        formationInfos.map(({ index, general_id }) => [index, general_id]),
      ),
    }));
  }
}
