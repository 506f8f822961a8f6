/*
 * Paints what a small fighter wears and carries, in the space of his upper body: hips at 0, 0, y
 * growing downwards, his face to the right. The outfit chooses shapes and colours, and the stance
 * gives the angle of the weapon, the strength of its sweep and the draw of a bow. The body's
 * painter calls for the head, then the shield, then the weapon, and lays the front arm and hand
 * over them. Most weapons are drawn along the x axis from the hand, but a bow spans both hands.
 */
import { at, disc, inked, line, type Pen } from '../brush';
import { INK } from '../palette';
import { darker, faint, lighter } from '../ramp';
import type { Stance } from './moves';
import type { Outfit } from './outfits';

/** Centre of the head above the hips. */
const HEAD = { x: 1.2, y: -20.6 };
const WOOD = '#9a6a42';
const BLADE = '#f2f5f0';

/** A head that looks to the right, with whatever it wears. */
export function paintHead(pen: Pen, outfit: Outfit): void {
  const { skin, metal, plume, plumeKind, headgear } = outfit;
  at(pen, HEAD.x, HEAD.y, 1, () => {
    // Feathers go first so that the head covers their roots. The numbers in the path are parted
    // only by their minus signs: a bend of -7 puts the tip at (-11, -25), one of -1 at (-5, -25).
    if (plumeKind === 'feathers') {
      for (const bend of [-7, -1]) {
        inked(
          pen,
          `M-1-5C${bend - 8}-12 ${bend - 8}-20 ${bend - 4}-25C${bend}-19 ${bend + 2}-12 2-6Z`,
          plume,
          1,
        );
      }
    }
    // The skin's smaller disc leaves a rim of 1.1 in ink, and the eye to the right of the middle
    // gives the direction of his look.
    disc(pen, 0, 0, 6, INK);
    disc(pen, 0, 0, 4.9, skin);
    disc(pen, 3, 0.6, 0.95, INK);
    const trim = headgear === 'band' || headgear === 'scarf' ? plume : metal;
    switch (headgear) {
      case 'band':
        inked(pen, 'M-5.6-0.6C-6.4-8 6-8.4 5.6-2.2C2-3.6-2-3.2-5.6-0.6Z', '#2c1d18', 1);
        line(pen, 'M-5.6-2.4C-2-4.4 2-4.6 5.4-3', 2.2, trim);
        line(pen, 'M-5.4-2.2L-9.4-0.4M-5.4-2.2L-8.6 2', 1.6, trim);
        break;
      case 'scarf':
        inked(pen, 'M-6-1C-7-8.6 6.6-9 6-2.2C2-3.8-2-3.4-6-1Z', trim, 1.1);
        inked(pen, 'M-5.4-2L-10.6-2.6L-8.4 2Z', trim, 0.9);
        break;
      case 'bun':
        inked(pen, 'M-5.8 0C-6.6-8 5.8-8.6 5.2-2.4C2-3.6-2.4-3-3.6 1Z', '#2c1d18', 1);
        disc(pen, -0.8, -7.8, 3, INK);
        disc(pen, -0.8, -7.8, 2, '#3a2720');
        line(pen, 'M-3.4-6H2', 1.4, '#c23a28');
        break;
      case 'hood':
        inked(
          pen,
          'M-7 5C-9-6-3-9.4 1.6-8.2C6-7 6.6-3.4 5.4-2C2-3.4-0.6-2-1 5Z',
          darker(plume, 0.15),
          1.2,
        );
        break;
      case 'straw':
        inked(
          pen,
          'M-10.4-1.4C-5-4.6-2-9.4 0.4-9.4S6-4.6 10.8-1.2C5 0.2-5 0.2-10.4-1.4Z',
          '#d9b768',
          1.1,
        );
        line(pen, 'M0.4-9.4L-4-1.4M0.4-9.4L4.4-1.2', 0.7, faint('#7a5a2a', 0.8));
        break;
      // Helm, horns and whatever has no case of its own share this metal cap; horns are added over
      // it.
      default:
        inked(pen, 'M-6.4 2.4C-8-8.8 7.4-9.6 6.8-1.8L1.4-2.2L-1 3.8L-5.8 4.8Z', metal, 1.2);
        line(pen, 'M-4.6-3.6C-3-6.4 1-7.4 4-5.8', 1, faint('#ffffff', 0.7));
        if (headgear === 'horns') {
          inked(pen, 'M-3.4-5.6C-7-8-8.4-11.4-7.4-14.6C-4.6-12.4-2.4-9.6-0.8-7.4Z', '#f0e2c0', 1);
          inked(pen, 'M2.2-6.8C4.6-9.6 5-12.6 3.4-15.4C7.4-13.6 8-9 5.6-5.4Z', '#f0e2c0', 1);
        }
    }
    // This leaves just the callback. Tufts and brushes need a helm to sit on, while the feathers
    // above go with any headgear.
    if (headgear !== 'helm') return;
    if (plumeKind === 'tuft') inked(pen, 'M0.4-7C-0.6-13-8-13-9-8C-6-9-3-7-0.4-6.4Z', plume, 1);
    if (plumeKind === 'brush') {
      inked(pen, 'M0.6-7.2C1-13-2-16-7-16C-12-15.6-13-10-12-5C-9.4-9.4-4-9-1.4-6Z', plume, 1.1);
      line(pen, 'M-1-9C-3-13-6-13.6-9-12', 0.9, faint(lighter(plume, 0.5), 0.8));
    }
  });
}

/** The shield on an arm, its middle at 0, 0. */
export function paintShield(pen: Pen, { shield = '', weapon }: Outfit): void {
  // A sword goes with the tall, pointed shield, other weapons with the round one; both get the
  // same boss.
  if (weapon === 'sword') {
    inked(
      pen,
      'M-6.4-7.4C-2-9.6 3-9.6 6.6-7.2C6.8 1 4 6.4 0 8.6C-4 6.4-6.6 1-6.4-7.4Z',
      shield,
      1.4,
    );
    line(pen, 'M-4.4-5.6C-1.4-7 2.4-7 4.6-5.4', 1, faint('#ffffff', 0.55));
  } else {
    disc(pen, 0, 0, 6.8, INK);
    disc(pen, 0, 0, 5.6, shield);
  }
  disc(pen, 0.2, -0.6, 2.7, INK);
  disc(pen, 0.2, -0.6, 1.9, '#e0ae55');
}

/**
 * Both places are measured from the hips, not from the shoulder as in the stance; paintBody
 * converts them. The hand holds the weapon or pulls the bowstring, and the other one holds the
 * bow.
 */
interface Grip {
  hand: readonly [x: number, y: number];
  other: readonly [x: number, y: number];
  stance: Stance;
}

/** The weapon in his hands, and the sweep of a blow. */
export function paintWeapon(pen: Pen, { weapon, plume }: Outfit, grip: Grip): void {
  const { hand, other, stance } = grip;
  const { aim, sweep, draw } = stance;
  // A bow leaves before the pen is moved, as its string and arrow are drawn from one hand to the
  // other; aim and sweep don't affect it.
  if (weapon === 'bow') {
    paintBow(pen, hand, other, draw);
    return;
  }
  pen.save();
  pen.translate(hand[0], hand[1]);
  // Aim is in degrees and counts upwards, hence the minus on a canvas whose y grows downwards: 90
  // points the weapon straight up.
  pen.rotate((-aim * Math.PI) / 180);
  // The light is painted before the weapon to stay behind it. At 0.05 its strength would be a mere
  // 0.031, so fainter sweeps are skipped.
  if (sweep > 0.05 && weapon !== 'crossbow')
    paintSweep(pen, weapon === 'spear' || weapon === 'lance', sweep);
  switch (weapon) {
    case 'sword':
      inked(pen, 'M4-1.7L24-2.4L29-0.6L24 1.6L4 1.5Z', BLADE, 1.1);
      line(pen, 'M-4 0H4', 2.6, '#4a2d1c');
      line(pen, 'M3.6-4V3.8', 2.2, '#d3a04c');
      break;
    case 'axe':
      shaft(pen, -16, 27, 2);
      inked(pen, 'M18-2C17-10 23-13 30-12C27-7 27-3 29 1L20 1.6Z', BLADE, 1.2);
      inked(pen, 'M19 1.6L17 7L23 2Z', BLADE, 0.9);
      break;
    case 'crossbow':
      // Here draw only tells whether the string is pulled back and a bolt lies ready; how far
      // doesn't matter, unlike with the bow.
      line(pen, draw > 0 ? 'M16-9L6-1.4L16 8' : 'M16-9V8', 1, '#f6efda');
      shaft(pen, -5, 16, 2.8);
      line(pen, 'M16-10C21-5 21 4 16 9', 3.6, INK);
      line(pen, 'M16-10C21-5 21 4 16 9', 2, '#7a4c2c');
      if (draw > 0) inked(pen, 'M8-2.2H22L27-0.8L22 0.6H8Z', BLADE, 0.8);
      break;
    default: {
      // Weapons without a case of their own are painted as spears. Plume and point are measured
      // from the shaft's front end, so a spear's tip reaches 40 and a lance's 51.
      const [back, head] = weapon === 'lance' ? [-24, 40] : [-22, 29];
      shaft(pen, back, head, 1.7);
      inked(pen, `M${head - 8} 0.8L${head - 13} 5.6L${head - 4} 2.2Z`, plume, 0.8);
      inked(pen, `M${head - 1}-3L${head + 11}-0.4L${head - 1} 2.6L${head + 1.4}-0.2Z`, BLADE, 1);
    }
  }
  // The arm and hand that paintBody draws next need the body's coordinates again.
  pen.restore();
}

function shaft(pen: Pen, from: number, to: number, width: number): void {
  pen.lineCap = 'round';
  // The wider line below leaves a rim of 1 on either side of the wood.
  line(pen, `M${from} 0H${to}`, width + 2, INK);
  line(pen, `M${from} 0H${to}`, width, WOOD);
}

/** Light behind a blade that swings, or along one that is thrust. */
function paintSweep(pen: Pen, isThrust: boolean, sweep: number): void {
  // Strength follows the sweep: 0.5 gives 0.31. The pen is already turned to the aim, so the light
  // follows the weapon.
  pen.fillStyle = faint('#fffbe8', 0.62 * sweep);
  const path = isThrust
    ? 'M6-5L44-1.6L6-2ZM2 4L42 0.8L4 2ZM12 8L36 3.4L14 6Z'
    : 'M30-1C28-18 16-30-4-33C12-25 20-14 20-1Z';
  pen.fill(new Path2D(path));
}

function paintBow(pen: Pen, hand: Grip['hand'], other: Grip['other'], draw: number): void {
  const [x, y] = other;
  // A negative draw counts as 0. Between 0 and 1 the tips move back from 3 to 6 behind the holding
  // hand, as if the wood were bending.
  const bend = 3 + 3 * Math.max(0, draw);
  const [top, foot] = [`${x - bend} ${y - 15}`, `${x - bend} ${y + 15}`];
  const wood = `M${top}C${x + 6} ${y - 8} ${x + 6} ${y + 8} ${foot}`;
  // At rest the string runs straight from tip to tip; once drawn it passes through the pulling
  // hand, where the arrow starts too.
  line(pen, draw > 0 ? `M${top}L${hand[0]} ${hand[1]}L${foot}` : `M${top}L${foot}`, 1, '#f6efda');
  line(pen, wood, 4, INK);
  line(pen, wood, 2.1, '#b07a42');
  if (draw > 0) {
    line(pen, `M${hand[0]} ${hand[1]}L${x + 7} ${y}`, 1.5, '#f1e6cb');
    inked(pen, `M${x + 6} ${y - 2.6}L${x + 12} ${y}L${x + 6} ${y + 2.6}Z`, BLADE, 0.8);
  }
}
