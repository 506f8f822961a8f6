import type { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { UIItem } from '@/core/common/UIItem';
import { Animator, ease, Node, ref, stopTweens, tween } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { playEffect } from './effects';

/** Clips of the variants. */
const MOTIONS = ['master_skill_bg', 'master_skill_bg_1'];
const EFFECT = { x: 500, y: -80, scaleX: 1.5, scaleY: 1.5, sample: 10, speed: 0.8 };

/** The banner that announces the skill of a side's lord. */
export class MasterSkillView extends UIItem {
  private _blue = ref(Node, 'blue');
  private _red = ref(Node, 'red');

  private _isFirst = true;
  private _masterSkillId = 0;
  private _callBack: (() => void) | null = null;
  private _isStart = false;
  private _isStop = false;
  private _effectNode: SingleEffectNode | null = null;
  private _animNode: Node | null = null;

  /** Chooses the variant: blue for the side that comes first, red for the other. */
  set isFirst(value: boolean) {
    this._isFirst = value;
  }

  set masterSkillId(value: number) {
    this._masterSkillId = value;
  }

  /** Runs when the banner has been shown, but not when it has been stopped. */
  set callBack(value: () => void) {
    this._callBack = value;
  }

  override start(): void {
    if (this._isStop) {
      return;
    }
    this._isStart = true;
    const { majestySkill } = StaticData.instance;
    const name = `ZGJN_00${majestySkill.getMasterSkillEffectId(this._masterSkillId)}`;
    this._effectNode = playEffect(this.node, name, {
      ...EFFECT,
      placed: (effect) => this._onLoaded(effect),
      ended: () => this._end(),
    });
  }

  override onDestroy(): void {
    this._stopMovement();
  }

  /** Hides the banner. One that has not started yet never will. */
  stop(): void {
    this._isStop = true;
    if (this._isStart) {
      this._stopMovement();
      this._effectNode?.destroy();
    }
    this.node.active = false;
  }

  private _onLoaded(effect: SingleEffectNode): void {
    if (!this.node.activeInScene) {
      return;
    }
    this._blue.active = this._isFirst;
    this._red.active = !this._isFirst;
    this._animNode = this._isFirst ? this._blue : this._red;
    for (const animator of this._animNode.getComponentsInChildren(Animator)) {
      const motion = MOTIONS.find((name) => name in animator.motions);
      if (motion) {
        animator.play(motion);
      }
    }
    tween(effect)
      .to(0.5, { x: 0, y: EFFECT.y }, ease.expoIn)
      .delay(0.6)
      .call(() => this._end())
      .start();
  }

  /** Ends the effect and calls back once, also if there is none or a short one. */
  private _end(): void {
    const callBack = this._isStop ? null : this._callBack;
    this._callBack = null;
    this._stopMovement();
    callBack?.();
  }

  private _stopMovement(): void {
    for (const animator of this._animNode?.getComponentsInChildren(Animator) ?? []) {
      animator.stop();
    }
    if (this._effectNode) {
      stopTweens(this._effectNode);
    }
  }
}
