import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { BattleSideEnum } from '@/core/enum/BattleEnum';
import { refs, stopTweens, tween } from '@/engine';
import { Soldier } from '@/modules/battle/Soldier';

const WALK = 1.2;

/** The player's men on the way: they have come as far as the next guard. */
export class HolyBattleMen extends UIItem {
  _men = refs(Soldier);
  /** Present or next place. */
  goal = 0;

  override start(): void {
    for (const man of this._men) {
      man.setFilePath(`${VexaPath.BATTLE_ARMY}spear_teal`);
      man.setSide(BattleSideEnum.LEFT);
    }
  }

  placeAt(x: number): void {
    this.goal = x;
    this.node.x = x;
    this.node.active = true;
  }

  walkTo(x: number): void {
    const { node } = this;
    this.goal = x;
    stopTweens(node);
    this._act(ActionEnum.WALK, x < node.x);
    tween(node)
      .to(WALK, { x })
      .call(() => this._act(ActionEnum.IDLE))
      .start();
  }

  /** Plays a movement; the soldiers face forward unless they return to the start. */
  private _act(action: ActionEnum, isBack = false): void {
    for (const man of this._men) {
      man.node.scaleX = isBack ? 1 : -1;
      man.play(action);
    }
  }
}
