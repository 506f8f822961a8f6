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

  override start(): void {
    for (const man of this._men) {
      man.setFilePath(`${VexaPath.BATTLE_ARMY}spear_teal`);
      man.setSide(BattleSideEnum.LEFT);
    }
  }

  placeAt(x: number): void {
    stopTweens(this.node);
    this.node.active = true;
    this.node.x = x;
  }

  walkTo(x: number): void {
    const { node } = this;
    if (x === node.x) {
      return;
    }
    stopTweens(node);
    this._act(ActionEnum.WALK, x < node.x ? BattleSideEnum.RIGHT : BattleSideEnum.LEFT);
    tween(node)
      .to(WALK, { x })
      .call(() => this._act(ActionEnum.IDLE, BattleSideEnum.LEFT))
      .start();
  }

  private _act(action: ActionEnum, side: BattleSideEnum): void {
    for (const man of this._men) {
      man.setSide(side);
      man.play(action);
    }
  }
}
