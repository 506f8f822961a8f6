/*
 * Shows the player's own general on the stairs and moves him. onLoad sets the picture and prepares
 * the looping dust; afterwards walk starts or ends the steps, strike throws the figure forwards
 * and back, and cheer lets it shine. All of them act on the same figure node, and walk stops
 * whatever tween runs on it before it does anything else.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { shine } from '@/core/common/shine';
import { Component, ease, Node, ref, stopTweens, tween, WrapMode } from '@/engine';
import { standingHead } from '@/modules/arena/standingHead';
import { StandingGeneral } from '@/modules/general/insight/StandingGeneral';
import { Formula } from '@/utils/Formula';

/** Height and seconds of a step. */
const STEP = 7;
const HALF_STEP_TIME = 0.125;
/** Distance of an attack. */
const LUNGE = 16;

/** The player himself on the stairs of the tower. */
export class TowerHero extends Component {
  private _figure = ref(Node, 'figure');

  /**
   * Null until onLoad has made it, hence the checks in walk.
   */
  private _heroEffect: SingleEffectNode | null = null;

  override onLoad(): void {
    const { imgType, imgId } = Account.get().role.master;
    this._figure
      .getComponent(StandingGeneral)
      ?.show(standingHead(Formula.generalIcon(imgType, imgId)));
    const dust = new SingleEffectNode();
    dust.sample = 20;
    dust.load(`${VexaPath.EFFECT_UI}tower_hero_walk`, false, WrapMode.Loop, false);
    this.node.addChild(dust);
    this._heroEffect = dust;
  }

  walk(isWalking: boolean): void {
    const { _figure: figure, _heroEffect: dust } = this;
    stopTweens(figure);
    // The stopped step may have left him in mid-air, so he is put back on the ground whether he
    // starts or halts.
    figure.y = 0;
    if (isWalking) {
      dust?.play();
      this._step();
    } else if (dust) {
      dust.stop();
      dust.active = false;
    }
  }

  /**
   * Goes up 7 and down again in 0.125 seconds each, then calls itself for the next step. This goes
   * on until walk stops the tweens of the figure.
   */
  private _step(): void {
    tween(this._figure)
      .to(HALF_STEP_TIME, { y: STEP }, ease.sineOut)
      .to(HALF_STEP_TIME, { y: 0 }, ease.sineIn)
      .call(() => this._step())
      .start();
  }

  strike(): void {
    tween(this._figure)
      .to(0.1, { x: LUNGE, angle: -8 }, ease.sineOut)
      .to(0.25, { x: 0, angle: 0 }, ease.sineInOut)
      .start();
  }

  /** Lets the soldiers celebrate. */
  cheer(): void {
    shine(this._figure);
  }
}
