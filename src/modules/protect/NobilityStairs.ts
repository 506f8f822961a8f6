import { onScreen } from '@/core/common/onScreen';
import { shine } from '@/core/common/shine';
import { Component, ease, Node, type Point, ref, refs, stopTweens, tween } from '@/engine';
import { Hat } from './Hat';
import { StairStep } from './StairStep';
import type { Standing } from './standings';
import { stepAt } from './steps';

/** Distance from the feet to the middle of the picture. */
const UP = 135;
/** Seconds of a step, and its height. */
const [CLIMB, LIFT] = [0.4, 10];

/** The stairs from one title to the next, and the player on them. */
export class NobilityStairs extends Component {
  _steps = refs(StairStep);

  private _lord = ref(Node, 'lord');
  private _hat = ref(Hat, 'lord/hat');

  private _step: number | null = null;

  show({ title, step, gifts }: Standing): void {
    for (const [index, one] of this._steps.entries()) {
      one.show(index <= step, index <= step && index > step - gifts);
    }
    this._hat.show(title?.hat ?? null);
    // The figure may still be moving there.
    if (step !== this._step) {
      this._step = step;
      stopTweens(this._lord);
      this._lord.position = placeOn(step);
    }
  }

  /** Nodes on the stairs that react to touches. */
  get touched(): Node[] {
    return this._steps.map(({ node }) => node);
  }

  takeGifts(): void {
    for (const step of this._steps) {
      step.take();
    }
  }

  /** Shows how he has come here from a lower step: each lotus turns to gold under his feet. */
  climb(from: number, to: number): void {
    const { _lord: lord } = this;
    stopTweens(lord);
    lord.position = placeOn(from);
    const way = tween(lord);
    for (let step = from + 1; step <= to; step++) {
      const [start, end] = [placeOn(step - 1), placeOn(step)];
      const middle = { x: (start.x + end.x) / 2, y: end.y + LIFT };
      const lotus = this._steps[step];
      lotus.wait();
      way
        .to(CLIMB / 2, middle, ease.sineOut)
        .to(CLIMB / 2, end, ease.sineIn)
        .call(() => lotus.bloom());
    }
    way.call(() => shine(lord)).start();
  }
}

function placeOn(step: number): Point {
  const { x, y } = stepAt(step);
  return onScreen(x, y - UP);
}
