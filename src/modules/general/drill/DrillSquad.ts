/*
 * Shows the soldiers of one general and keeps them moving. `show` compares the ids of general and
 * soldier with those shown last, and lets men dress and march in when either differs. While he
 * drills, `update` gathers time in `_waited` and makes them strike together. Marching in and
 * cheering set that time back to zero, so a stroke does not cut them short.
 */
import { VexaPath } from '@/config/VexaPath';
import { MultipleEffect } from '@/core/common/MultipleEffect';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { Component, stopTweens, tween } from '@/engine';
import { needsRoom } from '@/modules/battle/ranks';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { isDrilling } from './isDrilling';

/** Seconds between two strokes that all of them make together. */
const PAUSE = 1.6;
/** The way of new soldiers, who march in from the left. */
const WAY = -80;
/** No two men move quite alike. */
const PACES = [1, 0.93, 1.06, 0.97, 1.03, 0.9];

/** The soldiers of the chosen general, as his arm and their clothes are; they drill with him. */
export class DrillSquad extends Component {
  private _generalId = 0;
  private _soldierId = 0;
  private _isDrilling = false;
  private _waited = 0;

  show(general: GeneralData | null): void {
    // Set before the early return, because the same general can begin or stop drilling without a
    // change of ids.
    this._isDrilling = general !== null && isDrilling(general);
    this.node.active = general !== null;
    const { id = 0, fighterId: soldierId = 0 } = general ?? {};
    if (id === this._generalId && soldierId === this._soldierId) {
      return;
    }
    this._generalId = id;
    this._soldierId = soldierId;
    if (general) {
      this._dress(soldierId);
      this._march();
    }
  }

  cheer(): void {
    this._waited = 0;
    this._act(ActionEnum.CHEER);
  }

  override update(seconds: number): void {
    this._waited += seconds;
    if (this._isDrilling && this._waited > PAUSE) {
      this._waited = 0;
      this._act(ActionEnum.ATTACK);
    }
  }

  private _dress(soldierId: number): void {
    const { soldier } = StaticData.instance;
    const path = VexaPath.BATTLE_ARMY + soldier.getSoldierFileNameById(soldierId);
    const isGreat = needsRoom(soldierId);
    for (const [index, man] of this._men.entries()) {
      man.pace = PACES[index % PACES.length];
      man.defaultAction = ActionEnum.IDLE;
      // Large soldiers need the space of two, so every second man stays hidden: of six, those at
      // 0, 2 and 4 remain.
      man.node.active = !isGreat || index % 2 === 0;
      man.load(path);
    }
  }

  private _march(): void {
    const { node } = this;
    // The end of an earlier march would otherwise move the men to idle in the middle of this one.
    stopTweens(node);
    this._waited = 0;
    this._act(ActionEnum.WALK);
    Object.assign(node, { x: WAY, opacity: 0 });
    tween(node)
      .to(0.4, { x: 0, opacity: 255 })
      .call(() => this._act(ActionEnum.IDLE))
      .start();
  }

  private _act(action: ActionEnum): void {
    for (const man of this._men) {
      man.act(action);
    }
  }

  private get _men(): MultipleEffect[] {
    return this.node.getComponentsInChildren(MultipleEffect);
  }
}
