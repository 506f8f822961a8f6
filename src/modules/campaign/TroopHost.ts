import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { BattleSideEnum } from '@/core/enum/BattleEnum';
import { lineUp } from '@/modules/battle_group/figures';
import { StaticData } from '@/static_data/StaticData';

/** The soldiers of an enemy who can be fought, in their ranks on the road. */
export class TroopHost extends UIItem {
  private _soldierId = 0;

  show(soldierId: number): void {
    this._soldierId = soldierId;
    const file = StaticData.instance.soldier.getSoldierFileNameById(soldierId);
    for (const soldier of this._soldiers()) {
      soldier.resetFilePath(file && VexaPath.BATTLE_ARMY + file);
      soldier.stand();
    }
  }

  /** The enemy has been beaten. */
  fall(): void {
    for (const soldier of this._soldiers()) {
      soldier.fall();
    }
  }

  private _soldiers() {
    return lineUp(this.node, this._soldierId, BattleSideEnum.RIGHT);
  }
}
