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
