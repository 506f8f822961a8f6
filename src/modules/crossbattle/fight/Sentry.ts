import { VexaPath } from '@/config/VexaPath';
import { MultipleEffect } from '@/core/common/MultipleEffect';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { Component, ref, stopTweens, tween } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

/** Speed in pixels a second, and seconds of rest at each end of his way. */
const WALKING_SPEED = 26;
const REST_TIME = 2.2;

/** A soldier who walks up and down before his camp. */
export class Sentry extends Component {
  /** Length of his way, which starts at his place. */
  way = 0;

  private _man = ref(MultipleEffect, '');

  /** Begins to walk in the clothes of a soldier. */
  guard(soldierId: number): void {
    const file = StaticData.instance.soldier.getSoldierFileNameById(soldierId);
    if (file) {
      this._man.load(VexaPath.BATTLE_ARMY + file);
    }
    stopTweens(this.node);
    const seconds = Math.abs(this.way) / WALKING_SPEED;
    tween(this.node)
      .call(() => this._go(this.way))
      .by(seconds, { x: this.way })
      .call(() => this._man.act(ActionEnum.IDLE))
      .delay(REST_TIME)
      .call(() => this._go(-this.way))
      .by(seconds, { x: -this.way })
      .call(() => this._man.act(ActionEnum.IDLE))
      .delay(REST_TIME)
      .forever()
      .start();
  }

  /** The pictures look to the left. */
  private _go(way: number): void {
    const { node } = this;
    node.scaleX = way < 0 ? node.scaleY : -node.scaleY;
    this._man.act(ActionEnum.WALK);
  }
}
