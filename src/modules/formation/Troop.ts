import { VexaPath } from '@/config/VexaPath';
import { MultipleEffect } from '@/core/common/MultipleEffect';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { Component, type Point, stopTweens, tween } from '@/engine';
import { needsRoom } from '@/modules/battle/ranks';
import { StaticData } from '@/static_data/StaticData';

/** Number of men in a rank, and the distance of the ranks. */
const ON_FOOT = { men: 3, step: 25 };
const WIDE = { men: 2, step: 46 };
/** The way of a new troop, which marches in from the lower left. */
const WAY: Point = { x: -54, y: -27 };
const MARCH_SECONDS = 0.3;
const FADE_SECONDS = 0.15;
/** No two men move quite alike. */
const PACES = [1, 0.93, 1.06, 0.97, 1.03, 0.9];

/** The soldiers of a general on his place of the drill ground. */
export class Troop extends Component {
  private _generalId = 0;
  private _soldierId = 0;

  /** Shows a general with his soldiers; unchanged ones are not animated. */
  show(generalId: number, soldierId: number): void {
    if (generalId === this._generalId && soldierId === this._soldierId) {
      return;
    }
    const isNew = generalId !== this._generalId;
    this._generalId = generalId;
    this._soldierId = soldierId;
    stopTweens(this.node);
    this.node.opacity = 255;
    this._dress(soldierId);
    if (isNew) {
      this._march();
    }
  }

  leave(): void {
    if (this._generalId) {
      this._generalId = 0;
      this._soldierId = 0;
      stopTweens(this.node);
      tween(this.node).to(FADE_SECONDS, { opacity: 0 }).start();
    }
  }

  private _dress(soldierId: number): void {
    const { soldier } = StaticData.instance;
    const path = VexaPath.BATTLE_ARMY + soldier.getSoldierFileNameById(soldierId);
    const { men, step } = needsRoom(soldierId) ? WIDE : ON_FOOT;
    for (const [index, man] of this._men.entries()) {
      // From the back to the front, so that nearer soldiers are drawn in front.
      const rank = Math.floor(index / men) - (men - 1) / 2;
      const file = (index % men) - (men - 1) / 2;
      man.node.setPosition((file - rank) * step, (-(file + rank) * step) / 2);
      man.node.active = index < men * men;
      man.pace = PACES[index % PACES.length];
      man.load(path);
    }
  }

  private _march(): void {
    this._act(ActionEnum.WALK);
    this.node.position = WAY;
    tween(this.node)
      .to(MARCH_SECONDS, { x: 0, y: 0 })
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
