import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { BattleSideEnum } from '@/core/enum/BattleEnum';
import { Label, ref } from '@/engine';
import { Soldier } from '@/modules/battle/Soldier';
import type { BattleTeam } from '@/utils/BattleReportGroup';

/** A member who waits beside the field for his turn. */
export class BattleGroupIdleArmy extends UIItem {
  /** Set before the figure enters the scene. */
  battleTeam: BattleTeam | null = null;

  private _playerName = ref(Label, 'player_name');
  private _rider = ref(Soldier, 'rider');

  override start(): void {
    const isMirrored = this.node.scaleX < 0;
    this._playerName.text = this.battleTeam?.playerName ?? '';
    this._playerName.node.scaleX = isMirrored ? -1 : 1;
    this._rider.setSide(isMirrored ? BattleSideEnum.RIGHT : BattleSideEnum.LEFT);
    this._rider.node.scaleX = -1;
    this._rider.setFilePath(`${VexaPath.BATTLE_ARMY}lance_gold`);
  }
}
