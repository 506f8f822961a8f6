import { ActionEnum } from '@/core/enum/ActionEnum';
import { Component, ease, Node, ref, stopTweens, tween } from '@/engine';

/** Position of the body at a time, and the angle of its weapon, forwards below 0. */
interface Pose {
  readonly seconds: number;
  readonly x?: number;
  readonly y?: number;
  readonly angle?: number;
  readonly weapon?: number;
  /** Horizontal scale of a lying figure. */
  readonly scaleX?: number;
}

/** A blow lands 0.4 seconds after it has begun: until then the fighter swings. */
const SWING = 0.31;
const STRIKE = 0.09;
const HOLD = 0.12;
const BACK: Pose = { seconds: 0.18 };

const strike = (swing: Omit<Pose, 'seconds'>, end: Omit<Pose, 'seconds'>): readonly Pose[] => [
  { seconds: SWING, ...swing },
  { seconds: STRIKE, ...end },
  { seconds: HOLD, ...end },
  BACK,
];

const MOVES: Readonly<Partial<Record<ActionEnum, readonly Pose[]>>> = {
  [ActionEnum.AT_CI]: strike({ x: -34, angle: 4, weapon: -72 }, { x: 76, angle: -8, weapon: -84 }),
  [ActionEnum.AT_TIAO]: strike(
    { x: -14, angle: -7, weapon: -124 },
    { x: 56, angle: 5, weapon: -8 },
  ),
  [ActionEnum.AT_PI]: strike({ x: -20, angle: 7, weapon: 44 }, { x: 58, angle: -10, weapon: -80 }),
  [ActionEnum.AT_BISHA]: strike(
    { x: 16, y: 96, angle: 10, weapon: 64 },
    { x: 88, angle: -12, weapon: -88 },
  ),
  [ActionEnum.AT_MIAOSHA]: strike(
    { x: -70, angle: 9, weapon: 34 },
    { x: 170, angle: -10, weapon: -86 },
  ),
  [ActionEnum.ATTACK]: [{ seconds: 0.06, x: -34, angle: 9, weapon: 14 }, { seconds: 0.32 }],
  [ActionEnum.DIE1]: [
    { seconds: 0.08, x: -24, angle: 12, weapon: 20 },
    { seconds: 0.36, x: -6, y: 34, angle: 86, weapon: 12, scaleX: 0.6 },
  ],
  [ActionEnum.DIE2]: [
    { seconds: 0.14, x: -40, y: 70, angle: 34, weapon: 50 },
    { seconds: 0.34, x: -30, y: 34, angle: 89, weapon: 30, scaleX: 0.6 },
  ],
  [ActionEnum.DIE1_IDLE]: [],
  [ActionEnum.DIE2_IDLE]: [],
};
/** The two halves of a stride. */
const STRIDE: readonly Pose[] = [
  { seconds: 0.1, y: 14, angle: -8, weapon: -10 },
  { seconds: 0.1, y: 0, angle: -6, weapon: -4 },
];
const TO_REST: readonly Pose[] = [{ seconds: 0.15 }];

/** Moves the body of a duellist and the weapon in his hand; he looks to the right. */
export class DuelFigure extends Component {
  private _weapon = ref(Node, 'weapon');

  act(action: ActionEnum): void {
    const isRunning = action === ActionEnum.RUN;
    const poses = isRunning ? STRIDE : (MOVES[action] ?? TO_REST);
    stopTweens(this.node);
    stopTweens(this._weapon);
    const body = tween(this.node);
    const weapon = tween(this._weapon);
    for (const { seconds, x = 0, y = 0, angle = 0, weapon: lean = 0, scaleX = 1 } of poses) {
      body.to(seconds, { x, y, angle, scaleX }, ease.sineOut);
      weapon.to(seconds, { angle: lean }, ease.sineOut);
    }
    body.repeat(isRunning ? Infinity : 1).start();
    weapon.repeat(isRunning ? Infinity : 1).start();
  }
}
