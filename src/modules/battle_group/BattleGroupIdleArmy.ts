import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { BattleGroupTroopTypeEnum, BattleSideEnum } from '@/core/enum/BattleEnum';
import { ref } from '@/engine';
import { Soldier } from '@/modules/battle/Soldier';
import type { BattleTeam } from '@/utils/BattleReportGroup';
import type { Lord } from './Lord';
import { LordPlate } from './LordPlate';

/** Seconds between two cheers of a rider; no two riders cheer at the same time. */
const CHEER = 1.1;
const APART = 0.5;

/** A member who waits beside the field for his turn. */
export class BattleGroupIdleArmy extends UIItem {
  // Set before the figure enters the scene.
  battleTeam: BattleTeam | null = null;
  lord: Lord | null = null;

  private _plate = ref(LordPlate, 'plate');
  private _rider = ref(Soldier, 'place/rider');

  override start(): void {
    const isMirrored = this.node.scaleX < 0;
    if (this.lord) {
      const { ATTACK, DEFENSE } = BattleGroupTroopTypeEnum;
      this._plate.init(this.lord, isMirrored ? DEFENSE : ATTACK);
    }
    this._plate.node.scaleX = isMirrored ? -1 : 1;
    this._rider.setSide(isMirrored ? BattleSideEnum.RIGHT : BattleSideEnum.LEFT);
    this._rider.node.scaleX = -1;
    this._rider.setFilePath(`${VexaPath.BATTLE_ARMY}lance_gold`);
  }

  /** Goes on until the next battle. */
  cheer(isCheering: boolean): void {
    const rider = this._rider;
    this.unscheduleAll();
    if (isCheering) {
      this.schedule(() => rider.play(ActionEnum.CHEER), CHEER + APART * Math.random());
    }
  }
}
