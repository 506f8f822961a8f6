import { at, disc, inked, line, type Pen } from '../brush';
import type { Drawing } from '../Drawing';
import { INK } from '../palette';
import { darker, faint } from '../ramp';
import { paintHead, paintShield, paintWeapon } from './gear';
import { limb, type Spot } from './limb';
import { mountOf, paintMount, THROWN } from './mounts';
import { ACTIONS, type Action, framesOf, type Stance, stanceIn } from './moves';
import { type Outfit, outfitOf } from './outfits';

/** Tunics tell the sides apart; whatever else a soldier wears tells his kind and his grade. */
const SIDES = {
  left: { cloth: '#3f7f8c', coat: '#a46a3c' },
  right: { cloth: '#b5402c', coat: '#6a4634' },
} as const;
export type Side = keyof typeof SIDES;
/** Clothes of a fighter who belongs to neither side, and his horse. */
export type Livery = { readonly cloth: string; readonly coat: string };

/** Size of all frames, and the height of the feet in them. */
const FRAME = { width: 124, height: 92, ground: 76 };
/** Frame and body sizes of fighters that need more space. */
const SIZES: Partial<Record<Outfit['body'], { frame: number; body: number }>> = {
  rider: { frame: 1.1, body: 1 },
  elephant: { frame: 1.15, body: 0.86 },
  giant: { frame: 1.45, body: 1.45 },
};

const HIPS = -9;
const SHOULDERS = -20;
const BOOTS = '#4a2f20';

function paintLeg(pen: Pen, hip: number, [x, y]: Spot, up: number, tone: string): void {
  const [footX, footY] = [hip * 1.3 + x, -1.2 - y];
  const knee: Spot = [(hip + footX) / 2 + 1.2 + y * 0.5, (HIPS - up + footY) / 2 - y * 0.4];
  limb(pen, [[hip, HIPS - up], knee, [footX, footY]], 3.2, tone);
  limb(
    pen,
    [
      [footX - 0.4, footY + 0.4],
      [footX + 1.8, footY + 0.6],
    ],
    2,
    BOOTS,
  );
}

/** The upper half, its hips at 0, 0. */
function paintBody(pen: Pen, outfit: Outfit, cloth: string, stance: Stance): void {
  const { weapon, metal, cape, shield } = outfit;
  const sleeve = darker(cloth, 0.28);
  const shoulder: Spot = [0.4, SHOULDERS - HIPS];
  const reach = ([x, y]: Spot): Spot => [shoulder[0] + x, shoulder[1] + y];
  const [hand, other] = [reach(stance.hand), reach(stance.other)];
  const isArcher = weapon === 'bow' || weapon === 'crossbow';
  if (cape) {
    inked(pen, `M-2-12C-10-9-12 0-${11 + stance.lean * 0.14} 8L-3 6L2-8Z`, cape, 1.2);
  }
  limb(
    pen,
    [shoulder, [(shoulder[0] + other[0]) / 2, (shoulder[1] + other[1]) / 2 + 1.4], other],
    2.8,
    darker(sleeve, 0.2),
  );
  inked(pen, 'M-6 0C-7.4-10-4.4-15 0-15S7.4-10 6 0L8.4 4.4C3 6-3 6-8.4 4.4Z', cloth, 1.4);
  inked(pen, 'M-5.8-11C-3-13 3-13 5.8-11L5.4-2.6C2-1.4-2-1.4-5.4-2.6Z', metal, 1);
  line(pen, 'M-5.6-8H5.6M-5.5-5H5.5M-2-12V-2M2-12V-2', 0.7, faint(INK, 0.45));
  line(pen, 'M-6.4-0.9H6.4', 2, '#d3a04c');
  paintHead(pen, outfit);
  if (shield) at(pen, other[0], other[1], 1, () => paintShield(pen, outfit));
  paintWeapon(pen, outfit, { hand, other, stance });
  limb(
    pen,
    [shoulder, [(shoulder[0] + hand[0]) / 2 - 1, (shoulder[1] + hand[1]) / 2 + 1.8], hand],
    3,
    sleeve,
  );
  disc(pen, hand[0], hand[1], 1.9, INK);
  disc(pen, hand[0], hand[1], 1.2, isArcher ? '#edc49a' : '#e2b486');
}

function shade(pen: Pen, halfWidth: number, x = 1): void {
  pen.fillStyle = 'rgba(36,26,20,0.28)';
  pen.beginPath();
  pen.ellipse(x, 0, halfWidth, 3.6, 0, 0, Math.PI * 2);
  pen.fill();
}

const turn = (pen: Pen, degrees: number) => pen.rotate((degrees * Math.PI) / 180);

/** A man on foot who looks to the right, his feet at 0, 0. */
function paintMan(pen: Pen, outfit: Outfit, cloth: string, stance: Stance): void {
  const { up, lean, near, far, fallen } = stance;
  shade(pen, 11 + 11 * fallen, 1 - 24 * fallen);
  if (fallen > 0) {
    pen.translate(-4 * fallen, -3.4 * fallen);
    turn(pen, -86 * fallen);
  }
  const trousers = darker(cloth, 0.5);
  paintLeg(pen, 2.4, far, up, darker(trousers, 0.25));
  paintLeg(pen, -2.4, near, up, trousers);
  pen.translate(0, HIPS - up);
  turn(pen, lean);
  paintBody(pen, outfit, cloth, stance);
}

/** A fighter who looks to the right, his feet at 0, 0. */
export function paintFighter(pen: Pen, outfit: Outfit, side: Side | Livery, stance: Stance): void {
  const { cloth, coat } = typeof side === 'string' ? SIDES[side] : side;
  const mount = mountOf(outfit.body);
  if (!mount) {
    paintMan(pen, outfit, cloth, stance);
    return;
  }
  shade(pen, 2 * mount.front[0]);
  paintMount(pen, mount, { outfit, cloth, coat, stance }, () => {
    turn(pen, stance.lean);
    paintBody(pen, outfit, cloth, stance);
  });
  // Thrown, he lies beside his mount.
  if (stance.fallen >= THROWN) at(pen, 4, 5, 1, () => paintMan(pen, outfit, cloth, stance));
}

const frameName = (action: Action, index: number, side: Side) =>
  `${side === 'left' ? 'left_' : ''}${action}_${index}`;

/** The frames of one action. They look to the left, as the right side does. */
export function fighterLoop(name: string, action: Action, size = 1, side: Side = 'right') {
  const outfit = outfitOf(name);
  const { frame, body } = SIZES[outfit.body] ?? { frame: 1, body: 1 };
  const [width, height] = [FRAME.width * frame * size, FRAME.height * frame * size];
  const frames = Array.from({ length: framesOf(action) }, (_, index): [string, Drawing] => [
    frameName(action, index, side),
    {
      width,
      height,
      paint(pen) {
        pen.translate(width / 2, (height * FRAME.ground) / FRAME.height);
        pen.scale(-size * body, size * body);
        paintFighter(pen, outfit, side, stanceIn(outfit.weapon, action, index));
      },
    },
  ]);
  return Object.fromEntries(frames);
}

/** Frames of a fighter in the clothes of both sides. */
export function fighterFrames(name: string, size = 1): Record<string, Drawing> {
  const loops = ACTIONS.flatMap((action) =>
    (['right', 'left'] as const).map((side) => fighterLoop(name, action, size, side)),
  );
  return Object.assign({}, ...loops);
}

const FRAMES_PER_SECOND = 14;
/** Duration of frames in lasting actions, such as the slow breath of idle fighters. */
const HOLDS: Partial<Record<Action, number>> = { idle: 4 };

/** Actions that use the frames of another one. */
const ALIKE: Readonly<Record<string, Action>> = {
  run: 'walk',
  hit_1: 'attack',
  hit_2: 'attack',
  hit_3: 'attack',
  hit_4: 'attack',
  hit_5: 'attack',
  die1: 'dead',
  die2: 'dead',
};

/** The list of actions beside a fighter's atlas; those of the left side have names of their own. */
export function fighterActions(): Record<string, number | string[]> {
  const actions: Record<string, number | string[]> = { sample: FRAMES_PER_SECOND };
  const own = ACTIONS.map((action) => [action, action] as const);
  for (const side of ['right', 'left'] as const) {
    const look = side === 'left' ? 'left/' : '';
    for (const [name, action] of [...own, ...Object.entries(ALIKE)]) {
      actions[look + name] = Array.from(
        { length: framesOf(action) * (HOLDS[action] ?? 1) },
        (_, index) => frameName(action, Math.floor(index / (HOLDS[action] ?? 1)), side),
      );
    }
    const down = frameName('dead', framesOf('dead') - 1, side);
    for (const name of ['die1_idle', 'die2_idle']) actions[look + name] = [down];
  }
  return actions;
}
