import type { Point } from '@/engine';

/**
 * Figure of a boss before the tower, and its movements; positions count from the middle of the
 * picture.
 */
export interface GuardShape {
  /** The middle of his picture, from that of the screen. */
  readonly place: Point;
  readonly scale: number;
  /** Position of his speech from the middle of the screen. */
  readonly speech: Point;
  /** The tower as he guards it. */
  readonly land: string;
  /**
   * Moves a point of his picture.
   * @param seconds since he was first seen
   * @param blow how hard he has just been hit, from 1 to 0
   */
  bend(point: Point, seconds: number, blow: number): void;
}

/** The tower when nobody guards it any more. */
export const FREE_LAND = 'ui/scenes/knight_tower/land';

/**
 * Moving part of the dragon, from the claw up to the head, and the corner of his mouth, where the
 * whiskers grow.
 */
const NECK: Point = { x: -70, y: -126 };
const RISE = 200;
const BEHIND = 140;
const MOUTH: Point = { x: -270, y: 184 };

const DRAGON: GuardShape = {
  place: { x: 330, y: 46 },
  speech: { x: -50, y: 10 },
  scale: 1,
  land: 'ui/scenes/knight_tower/land/body',
  bend(point, seconds, blow) {
    const share = ease((point.y - NECK.y) / RISE) * ease((BEHIND - point.x) / BEHIND);
    if (share > 0) {
      const sway = wave(seconds, 3);
      turn(point, MOUTH, 3 * wave(seconds, 2.2) * ease((MOUTH.x - point.x) / 90));
      turn(point, NECK, 2 * sway * share);
      point.x += (8 * blow + 4 * sway) * share;
    }
  },
};

/** Guards on two feet: their shoulders rise, and a blow throws them back. */
const GENERAL: GuardShape = {
  place: { x: 297, y: 69 },
  speech: { x: 30, y: 200 },
  scale: 0.85,
  land: FREE_LAND,
  bend(point, seconds, blow) {
    const share = ease((point.y + 150) / 260);
    point.y += 5 * wave(seconds, 3.2) * share;
    point.x += 10 * blow * share;
  },
};

const SHAPES: Readonly<Record<string, GuardShape>> = { ld_yaolong: DRAGON };

/** Figure of a boss, by the name of his animation. */
export const shapeOf = (mcName: string): GuardShape => SHAPES[mcName] ?? GENERAL;

/** Swings between -1 and 1. */
const wave = (seconds: number, period: number) => Math.sin((seconds / period) * 2 * Math.PI);

/** Linear share from 0 to 1, for everything on the way. */
function ease(share: number): number {
  const way = Math.min(1, Math.max(0, share));
  return way * way * (3 - 2 * way);
}

function turn(point: Point, pivot: Point, degrees: number): void {
  const angle = (degrees * Math.PI) / 180;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  const x = point.x - pivot.x;
  const y = point.y - pivot.y;
  point.x = pivot.x + x * cos - y * sin;
  point.y = pivot.y + x * sin + y * cos;
}
