import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import type { CrossBattlePlayer } from '@/network/protocol/ProtocolCrossBattle';
import type { FormationSlot } from './FormationItem';
import { GeneralDrag } from './GeneralDrag';

/** The picture of a general who stands in a formation; in that of the player's team he can change his place. */
export class FormationGeneralDrag extends GeneralDrag {
  /** Set for the places of the player's team. */
  isOwnTeam = false;

  private _data: FormationSlot | null = null;

  set data(slot: FormationSlot | null) {
    this._data = slot;
  }

  protected override get _member(): CrossBattlePlayer | null {
    const { _data: slot } = this;
    if (!slot || !this.isOwnTeam) {
      return null;
    }
    const { members } = CrossBattle.instance;
    return members.find(({ general }) => general.formationPos === slot.index) ?? null;
  }
}
