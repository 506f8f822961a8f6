import type { CrossBattlePlayer } from '@/network/protocol/ProtocolCrossBattle';
import { GeneralDrag } from './GeneralDrag';

/** The picture of a member's general at the foot of the raid, from where he comes into the formation. */
export class ListGeneralDrag extends GeneralDrag {
  private _data: CrossBattlePlayer | null = null;

  set data(member: CrossBattlePlayer | null) {
    this._data = member;
  }

  protected override get _member(): CrossBattlePlayer | null {
    return this._data;
  }
}
