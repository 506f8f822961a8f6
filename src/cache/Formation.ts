import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { Formations } from '@/network/protocol/ProtocolFormation';
import { Model } from './Model';

/** A formation as the server told it, and who stands where. */
export interface FormationData extends Formations {
  /** The generals by their places. */
  generals: Map<number, number>;
  /** The places by their generals. */
  generals_pos: Map<number, number>;
}

/** The formations in which the player's generals fight. */
export class Formation extends Model {
  defaultID = 0;
  /** By their ids. */
  readonly formationList = new Map<number, FormationData>();

  constructor() {
    super('Formation');
    this.hear(Protocol.S_2_C_ALL_FORMATION_INFOS, this._onAllFormations);
  }

  getDefaultFormation(): FormationData | undefined {
    return this.formationList.get(this.defaultID);
  }

  /** Takes a general out of every formation; a new one takes his places, if there is one. */
  deleteGeneral(id: number, newId = 0): void {
    for (const { generals, generals_pos } of this.formationList.values()) {
      const place = generals_pos.get(id);
      generals_pos.delete(id);
      if (!place) {
        continue;
      }
      generals.delete(place);
      if (newId) {
        generals.set(place, newId);
        generals_pos.set(newId, place);
      }
    }
  }

  private _onAllFormations({ default_id, formations }: Answers['S_2_C_ALL_FORMATION_INFOS']): void {
    for (const formation of formations) {
      const members = formation.formationInfos.filter(({ general_id }) => general_id > 0);
      this.formationList.set(formation.formation_id, {
        ...formation,
        generals: new Map(members.map(({ index, general_id }) => [index, general_id])),
        generals_pos: new Map(members.map(({ index, general_id }) => [general_id, index])),
      });
    }
    this.defaultID = default_id;
  }
}
