/*
 * Animates a teacher and a child who swing together during a drill. A stroke starts the swings, a
 * spreading ring and a rising word, all timed by STRIKES and STRIKE. Running tweens of a node are
 * stopped before new ones start, so a quick repeat replaces the animation instead of mixing with
 * it.
 */
import type { ChildData } from '@/cache/child/ChildData';
import { CHILD_PURPLE_TRAIN_TYPE as Drill } from '@/core/enum/ChildEnum';
import { Component, ease, Label, Node, ref, stopTweens, tween } from '@/engine';
import { standingHead } from '@/modules/arena/standingHead';
import { StandingGeneral } from '@/modules/general/insight/StandingGeneral';
import type { GeneralData } from '@/static_data/GeneralData';
import { getText } from '@/utils/getText';
import { KidFigure } from '../KidFigure';
import type { Doing } from '../kidLook';
import { pupilLook } from './pupilLook';

const DOINGS: Partial<Record<Drill, Doing>> = {
  [Drill.LEADER]: 'flag',
  [Drill.STRENGTH]: 'staff',
  [Drill.INTELLECT]: 'stars',
};

/**
 * Each strike leans and returns, taking STRIKE for either half, so a full stroke lasts 2 * 3 *
 * 0.18 = 1.08. The ring and the word use the same product and stay in step if these values change.
 */
const STRIKES = 3;
const STRIKE = 0.18;
const LEAN = 8;
const RISE = 0.9;

/** Animated drill: the child copies the teacher's movements. */
export class DrillScene extends Component {
  private _teacherNode = ref(Node, 'teacher');
  private _teacher = ref(StandingGeneral, 'teacher/figure');
  private _pupilNode = ref(Node, 'pupil');
  private _pupil = ref(KidFigure, 'pupil/kid');
  private _ring = ref(Node, 'ring');
  private _word = ref(Label, 'word');

  private _height = 0;

  override onLoad(): void {
    // Remembers the resting height, because each word drifts upwards; without it, the next one
    // would start where the last one stopped.
    this._height = this._word.node.y;
    this._ring.opacity = 0;
    this._word.node.opacity = 0;
  }

  show(child: ChildData, kind: Drill): void {
    this._pupil.show(pupilLook(child), DOINGS[kind] ?? 'flag');
  }

  /** Shows another teacher, or an empty post without one. */
  showTeacher(general: GeneralData | null): void {
    const { _teacherNode: node } = this;
    node.active = general !== null;
    if (general) {
      this._teacher.show(standingHead(general.generalIconFile));
      stopTweens(node);
      node.opacity = 0;
      tween(node).to(0.2, { opacity: 255 }).start();
    }
  }

  /** Plays a stroke of both, with the gained value if there is one. */
  strike(grown: string): void {
    for (const node of [this._teacherNode, this._pupilNode]) {
      stopTweens(node);
      // Stopping the tweens can cut off the fade-in of a new teacher, who would then stay half
      // transparent.
      node.opacity = 255;
      const strikes = tween(node);
      for (let strike = 0; strike < STRIKES; strike++) {
        strikes.to(STRIKE, { angle: -LEAN }, ease.sineOut).to(STRIKE, { angle: 0 }, ease.sineIn);
      }
      strikes.start();
    }
    this._ripple();
    this._say(grown && getText('child.purple.grown', grown));
  }

  private _ripple(): void {
    const { _ring: ring } = this;
    stopTweens(ring);
    Object.assign(ring, { scale: 0.4, opacity: 255 });
    tween(ring)
      .to(2 * STRIKES * STRIKE, { scale: 1.6, opacity: 0 }, ease.sineOut)
      .start();
  }

  private _say(words: string): void {
    const { node } = this._word;
    stopTweens(node);
    this._word.text = words;
    Object.assign(node, { y: this._height, opacity: 0 });
    // The word waits 1.08 until the swings are over, appears within 0.1, then rises by 40 while
    // fading.
    tween(node)
      .delay(2 * STRIKES * STRIKE)
      .to(0.1, { opacity: 255 })
      .to(RISE, { y: this._height + 40, opacity: 0 }, ease.sineIn)
      .start();
  }
}
