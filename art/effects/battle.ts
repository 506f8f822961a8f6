/*
 * Short battle animations, each a function of a moment t that paints one frame round 0, 0.
 * framesOf passes index / frames, so with 8 frames t runs from 0 to 0.875 and 1 is left out.
 * Effects that repeat let t run through whole rounds, or wrap particles with % 1, so that the last
 * frame leads into the first; the others fade out near the end. Several leave the pen moved,
 * turned or faded, so each frame needs a pen in a fresh state.
 */
import { paintShape } from '../paintShape';
import { downwards, faint, ramp, sideways } from '../ramp';
import type { Effect } from './Effect';
import {
  arcStroke,
  easeOut,
  flame,
  glow,
  type Pen,
  scatter,
  span,
  spark,
  swell,
  TURN,
} from './strokes';

const JADE = '#8ff0d0';
const GOLD = '#ffd873';

/** A sickle of light cuts across. */
export const slash: Effect = {
  width: 200,
  height: 200,
  frames: 8,
  paint(pen, t) {
    // The argument reaches 1 at t 0.56, so the cut has its full length just as the fade begins at
    // 0.55.
    const cut = easeOut(t * 1.8);
    const fade = 1 - span(t, 0.55, 1);
    pen.globalAlpha = fade;
    pen.rotate(-0.35);
    const arc = { from: -0.3, sweep: 0.05 + 0.5 * cut };
    // Three strokes over the same angle, each narrower and brighter than the one before. The
    // radius grows from 70 to 77, which moves the bright core towards the outer edge of the
    // sickle.
    arcStroke(pen, { radius: 70, width: 46 * (1 - t * 0.5), ...arc }, faint(JADE, 0.4));
    arcStroke(pen, { radius: 74, width: 28 * (1 - t * 0.4), ...arc }, '#c9fff0');
    arcStroke(pen, { radius: 77, width: 11 * (1 - t * 0.4), ...arc }, '#ffffff');
    scatter('slash', 9, (x, y, size) => {
      const reach = 60 + 34 * cut + 8 * x;
      // Turns y from -1 to 1 into -0.25 to 0.15 of a turn, which keeps the sparks within the
      // stretch that the full arc covers, -0.3 to 0.25.
      const angle = (-0.25 + 0.4 * ((y + 1) / 2)) * TURN;
      spark(
        pen,
        Math.cos(angle) * reach,
        Math.sin(angle) * reach,
        3 + 7 * size * swell(t),
        '#eafff8',
      );
    });
  },
};

/** Weapons meet: a star of short strokes. */
export const clash: Effect = {
  width: 160,
  height: 160,
  frames: 7,
  paint(pen, t) {
    const open = easeOut(t * 1.5);
    pen.globalAlpha = 1 - span(t, 0.5, 1);
    glow(pen, 0, 0, 60 * open + 10, '#ffe2a0', 0.8);
    for (let ray = 0; ray < 12; ray++) {
      pen.save();
      // The extra 0.02 turns shift the rays by 0, 7.2 or 14.4 degrees in rotation, so the star
      // looks irregular: ray 1 stands at 37.2 degrees instead of 30.
      pen.rotate((ray / 12 + 0.02 * (ray % 3)) * TURN);
      const reach = (ray % 2 ? 50 : 74) * open;
      pen.fillStyle = ray % 2 ? '#fff6d8' : '#ffc65a';
      pen.beginPath();
      // The inner end moves outwards while the base gets thinner, so a stroke seems to fly off: at
      // the last frame, t 0.86, it starts about 21 further out and is only 1.1 thick.
      pen.moveTo(reach * 0.25 + 24 * t, -4 * (1 - t));
      pen.lineTo(reach, 0);
      pen.lineTo(reach * 0.25 + 24 * t, 4 * (1 - t));
      pen.fill();
      pen.restore();
    }
    spark(pen, 0, 0, 26 * (1 - t), '#ffffff');
  },
};

/**
 * Paints an arrow that points right, its tail at 0, 0 and its tip at length + 11. The shaft is
 * stroked twice, 4 wide in dark and 1.8 in light, which leaves an edge of 1.1 on both sides.
 * Colours, widths and the round cap stay set on the pen, so callers save and restore it.
 */
export function paintArrow(pen: Pen, length: number): void {
  pen.lineCap = 'round';
  pen.strokeStyle = '#2a1712';
  pen.lineWidth = 4;
  const path = new Path2D(`M0 0H${length}M2 -3L8 0L2 3M7 -3L13 0L7 3`);
  pen.stroke(path);
  pen.strokeStyle = '#e9d3a0';
  pen.lineWidth = 1.8;
  pen.stroke(path);
  pen.fillStyle = '#f4f7f2';
  pen.strokeStyle = '#2a1712';
  pen.lineWidth = 1.2;
  const head = new Path2D(`M${length - 2} -4L${length + 11} 0L${length - 2} 4Z`);
  pen.fill(head);
  pen.stroke(head);
}

/** Arrows on their way to the left. */
export const arrows: Effect = {
  width: 120,
  height: 60,
  frames: 3,
  paint(pen, t) {
    // paintArrow points right; the mirror turns the whole flight to the left, with the streak of
    // air still behind each arrow.
    pen.scale(-1, 1);
    for (const [x, y] of [
      [-34, -16],
      [-8, 0],
      [-42, 15],
    ] as const) {
      pen.save();
      pen.translate(x + 3 * Math.sin((t + y / 40) * TURN), y);
      pen.fillStyle = sideways(
        pen,
        [
          [0, 'rgba(255,250,230,0)'],
          [1, 'rgba(255,250,230,0.6)'],
        ],
        -16,
        2,
      );
      pen.fillRect(-16, -1, 18, 2);
      paintArrow(pen, 32);
      pen.restore();
    }
  },
};

/** Arrows rain down and stay in the ground. */
export const volley: Effect = {
  width: 260,
  height: 200,
  frames: 12,
  paint(pen, t) {
    scatter('volley', 16, (x, y, _, index) => {
      // The starts are spread from -0.1 to 0.37. Those below 0 put the first four arrows in the
      // air at t 0 already, so the opening frame is not empty; the last one lands at about 0.62,
      // well before the fade at 0.82.
      const start = (index / 16) * 0.5 - 0.1;
      const fall = span(t, start, start + 0.25);
      if (!fall) return;
      pen.save();
      pen.globalAlpha = 1 - span(t, 0.82, 1);
      pen.translate(x * 105 + 70 * (1 - fall), 50 + y * 30 - 170 * (1 - fall));
      // Must fit the path of the fall, 70 to the left and 170 down: atan2(170, -70) is about 1.96.
      // Change those distances and the arrow would slide sideways unless this angle changes too.
      pen.rotate(1.95);
      // Moves the arrow back along its shaft, so that the landing point is near the tip: the tip
      // is at 41 for a length of 30, hence 3 beyond that point.
      pen.translate(-38, 0);
      paintArrow(pen, 30);
      pen.restore();
    });
  },
};

/** Flames leap up and die down; played again and again they keep burning. */
export const fire: Effect = {
  width: 180,
  height: 160,
  frames: 10,
  paint(pen, t) {
    glow(pen, 0, 40, 88, '#ff8a3a', 0.5 * swell(t) + 0.15);
    scatter('fire', 9, (x, y, moment, index) => {
      // Flames are tallest in the middle, 84 against 28 at the edges, and flicker by 14. The sine
      // goes round twice in a loop and so ends where it began.
      const height = 28 + 56 * (1 - Math.abs(x)) + 14 * Math.sin((t + moment) * TURN * 2);
      const rise = 0.35 + 0.65 * swell(t + 0.1 * y);
      flame(
        pen,
        x * 62,
        62 - 8 * Math.abs(y),
        height * rise,
        0.12 * Math.sin((t * 2 + index / 4) * TURN),
      );
    });
    scatter('embers', 10, (x, _, moment) => {
      // Each ember has its own place in the cycle and starts again after 1: with a moment of 0.25
      // it is at 0.15 when t is 0.9. It is transparent at the top, so the jump back down is not
      // seen.
      const rise = (t + moment) % 1;
      pen.globalAlpha = 1 - rise;
      pen.fillStyle = '#ffd98a';
      pen.fillRect(x * 66 + 6 * Math.sin(rise * 9), 50 - 120 * rise, 2.6, 2.6);
    });
  },
};

/** A wave rolls over from the right. */
export const flood: Effect = {
  width: 260,
  height: 150,
  frames: 10,
  paint(pen, t) {
    // The argument stays between 0.08 and 0.89, away from both ends of the swell, so the first and
    // last frames still show water. The square root keeps the wave dense for longer: 0.25 becomes
    // 0.5.
    pen.globalAlpha = swell(t * 0.9 + 0.08) ** 0.5;
    for (const [depth, colour, foam] of [
      [0, '#2f6c78', '#8ec3c4'],
      [1, '#4c98a2', '#c9ebe4'],
      [2, '#79b9b8', '#f4fffb'],
    ] as const) {
      // The waves go from back to front, each 18 lower and 7 further right than the one behind, so
      // that all three crests can be seen. Together they travel 72 to the left by the last frame.
      const x = 44 - 80 * t + depth * 7;
      const y = 66;
      const height = (92 - depth * 18) * (0.55 + 0.45 * swell(t));
      const crest = new Path2D(
        `M${x - 88} ${y}C${x - 40} ${y - 6} ${x - 30} ${y - height} ${x + 18} ${y - height}` +
          `C${x + 46} ${y - height} ${x + 50} ${y - height * 0.6} ${x + 28} ${y - height * 0.56}` +
          `C${x + 42} ${y - height * 0.3} ${x + 52} ${y - 8} ${x + 70} ${y}Z`,
      );
      pen.fillStyle = colour;
      pen.fill(crest);
      pen.lineWidth = 3;
      pen.strokeStyle = foam;
      pen.stroke(crest);
    }
    scatter('spray', 14, (x, y, moment) => {
      const rise = (t * 1.6 + moment) % 1;
      pen.fillStyle = faint('#f4fffb', 1 - rise);
      pen.beginPath();
      pen.arc(
        10 - 90 * t + x * 80,
        30 - 90 * swell(rise) + y * 10,
        2.8 * (1 - rise) + 0.6,
        0,
        TURN,
      );
      pen.fill();
    });
  },
};

/** Lightning strikes from above. */
export const thunder: Effect = {
  width: 160,
  height: 240,
  frames: 8,
  paint(pen, t) {
    // With 8 frames this gives two flashes: frames 0 and 1 bright, 2 dim, 3 and 4 bright, and dim
    // from 5 on, while the fade sets in after 0.65.
    const flash = t < 0.15 || (t > 0.3 && t < 0.55) ? 1 : 0.45;
    pen.globalAlpha = flash * (1 - span(t, 0.65, 1));
    glow(pen, 0, 86, 74, '#a9c8ff', 0.9);
    // From the second flash on the bolt is mirrored and a little narrower, so it looks like
    // another stroke. The ring below is symmetric and hardly shows the change.
    if (t >= 0.3) pen.scale(-0.9, 1);
    const bolt = new Path2D(
      'M18-118L-16-40L8-34L-24 30L2 34L-10 92L34 18L8 14L36-40L12-46L44-118Z',
    );
    pen.lineJoin = 'round';
    pen.strokeStyle = faint('#7fa6ff', 0.5);
    pen.lineWidth = 12;
    pen.stroke(bolt);
    pen.fillStyle = downwards(pen, ramp('8fb4ff → f4f8ff 60 % → ffffff'), -118, 92);
    pen.fill(bolt);
    pen.translate(0, 88);
    arcStroke(pen, { radius: 20 + 44 * t, width: 6, from: 0, sweep: 1, flat: 0.3 }, '#dfeaff');
  },
};

/** A whirlwind turns on the spot. */
export const whirl: Effect = {
  width: 160,
  height: 180,
  frames: 8,
  paint(pen, t) {
    for (let ring = 0; ring < 8; ring++) {
      const height = ring / 7;
      pen.save();
      pen.translate(6 * Math.sin((t + height) * TURN), 70 - 138 * height);
      const colour = ring % 2 ? '#eafaf2' : '#8cc7b4';
      // The power above 1 keeps the funnel slim for longer: half way up the radius is about 31,
      // where an even cone would have 34.
      const arc = { radius: 10 + 48 * height ** 1.2, width: 8 + 5 * height, flat: 0.3 };
      arcStroke(pen, { ...arc, from: t + ring * 0.37, sweep: 0.62 }, faint(colour, 0.85));
      // Covers 0.55 to 0.85 of the round, after the first stroke's 0 to 0.62. The gap that is left
      // makes the turning visible, and one whole turn per loop closes the animation.
      arcStroke(pen, { ...arc, from: t + 0.55 + ring * 0.37, sweep: 0.3 }, faint('#4f9a88', 0.7));
      pen.restore();
    }
  },
};

/** Boulders come down in a cloud of dust. */
export const rocks: Effect = {
  width: 240,
  height: 200,
  frames: 11,
  paint(pen, t) {
    scatter('rocks', 7, (x, y, moment, index) => {
      const start = (index / 7) * 0.45 - 0.12;
      const fall = span(t, start, start + 0.28);
      // Stays 0 until the boulder has landed, so dust rises only from the impact. It is painted
      // before the boulder, which therefore lies in front of it.
      const after = span(t, start + 0.28, start + 0.6);
      if (!fall) return;
      const [left, ground] = [x * 84, 62 + y * 16];
      if (after) {
        const dust = 16 + 30 * easeOut(after);
        glow(pen, left, ground, dust, '#cbb184', 0.9 * (1 - after));
      }
      pen.save();
      pen.globalAlpha = 1 - span(t, 0.85, 1);
      // The square makes the boulder speed up as it drops: after half of its time it has come down
      // only a quarter of the 190, while it drifts sideways evenly.
      pen.translate(left + 30 * (1 - fall), ground - 190 * (1 - fall ** 2));
      pen.rotate(x * 2 + fall * 2);
      pen.scale(0.8 + 0.5 * moment, 0.8 + 0.5 * moment);
      const rock = new Path2D('M-15 4L-10-11L4-15L15-5L13 9L0 14L-11 12Z');
      pen.fillStyle = downwards(pen, ramp('b7a384 → 7b684f → 4b3d30'), -15, 14);
      pen.fill(rock);
      pen.lineWidth = 2.2;
      pen.lineJoin = 'round';
      pen.strokeStyle = '#22130f';
      pen.stroke(rock);
      pen.restore();
    });
  },
};

/** Green vapour bubbles up. */
export const poison: Effect = {
  width: 150,
  height: 130,
  frames: 10,
  paint(pen, t) {
    scatter('poison', 13, (x, y, moment) => {
      // A bubble wraps from the top to the bottom. Size and strength both follow the swell of its
      // rise, so it is faintest where it jumps.
      const rise = (t + moment) % 1;
      const size = 8 + 18 * swell(rise);
      glow(
        pen,
        x * 44,
        40 - 76 * rise + y * 8,
        size,
        moment > 0.5 ? '#8fbf4a' : '#4c8a4f',
        0.75 * swell(rise),
      );
    });
  },
};

/** Leaves of jade light rise round the healed. */
export const heal: Effect = {
  width: 150,
  height: 170,
  frames: 10,
  paint(pen, t) {
    glow(pen, 0, 48, 60, '#7fe0a8', 0.5 * swell(t) + 0.1);
    arcStroke(
      pen,
      { radius: 54, width: 8, from: t, sweep: 0.8, flat: 0.32 },
      faint('#b8f5d0', swell(t)),
    );
    scatter('heal', 12, (x, _, moment) => {
      const rise = (t + moment) % 1;
      pen.save();
      pen.globalAlpha = swell(rise);
      pen.translate(x * 50, 56 - 120 * rise);
      // Leaves rock up to 0.7 radians, about 40 degrees, to either side, once in each rise. The
      // moment shifts the rocking, so that they do not move in step.
      pen.rotate(Math.sin((rise + moment) * TURN) * 0.7);
      pen.fillStyle = moment > 0.5 ? '#e4ffe9' : '#6fd39a';
      pen.fill(new Path2D('M0-8C6-3 6 4 0 9C-6 4-6-3 0-8Z'));
      pen.restore();
    });
  },
};

/**
 * Three arrows climb in columns of their own, a third of a cycle apart, which is 3 of the 9
 * frames. For falling values the same picture is turned upside down after the glow is painted, so
 * shape, movement and shading flip together and the first colour stays at the tip.
 */
function chevrons(colours: readonly [string, string], upwards: boolean): Effect {
  return {
    width: 120,
    height: 140,
    frames: 9,
    paint(pen, t) {
      glow(pen, 0, 10, 58, colours[1], 0.4 * swell(t));
      pen.scale(1, upwards ? 1 : -1);
      for (let row = 0; row < 3; row++) {
        const rise = (t + row / 3) % 1;
        pen.save();
        pen.globalAlpha = swell(rise);
        pen.translate([-26, 0, 26][row]!, 44 - 92 * rise);
        const arrow = new Path2D('M0-15L16 2H7V16H-7V2H-16Z');
        pen.lineJoin = 'round';
        pen.lineWidth = 4.5;
        pen.strokeStyle = '#2a130a';
        pen.stroke(arrow);
        // The text of a ramp takes its colours without the "#", which the glow above needs:
        // "#fff6cc" becomes "fff6cc".
        pen.fillStyle = downwards(
          pen,
          ramp(`${colours[0].slice(1)} → ${colours[1].slice(1)}`),
          -15,
          16,
        );
        pen.fill(arrow);
        pen.restore();
      }
    },
  };
}

/** Arrows for rising and for falling values. */
export const raise = chevrons(['#fff6cc', '#f0a83a'], true);
export const lower = chevrons(['#e6d0ff', '#7d4fb0'], false);

/** Shield of light round a troop. */
export const guard: Effect = {
  width: 150,
  height: 150,
  frames: 8,
  paint(pen, t) {
    const light = 0.65 + 0.35 * Math.sin(t * TURN);
    const dome = new Path2D('M-56 50C-60-20-36-62 0-62S60-20 56 50C30 62-30 62-56 50Z');
    pen.fillStyle = downwards(
      pen,
      [
        [0, faint('#ffe9a8', 0.5 * light)],
        [1, faint('#ffe9a8', 0.04)],
      ],
      -62,
      60,
    );
    pen.fill(dome);
    pen.lineWidth = 2.5;
    pen.strokeStyle = faint('#ffdf8a', 0.9 * light);
    pen.stroke(dome);
    const sweep = -70 + 140 * t;
    pen.save();
    // The clip is set before the slant, so the dome keeps its form and only the strip of light
    // leans. At t 0 the strip still lies outside the dome, and the loop starts without a gleam.
    pen.clip(dome);
    pen.transform(1, 0, -0.4, 1, 0, 0);
    pen.fillStyle = faint('#ffffff', 0.35);
    pen.fillRect(sweep, -70, 12, 140);
    pen.restore();
  },
};

/** A lasting change lies on the ground around an army: two strokes go round, and light rises from them. */
function aura(light: string, dark: string, rises = true): Effect {
  return {
    width: 190,
    height: 110,
    frames: 10,
    paint(pen, t) {
      pen.save();
      pen.translate(0, 22);
      pen.scale(1, 0.42);
      glow(pen, 0, 0, 88, dark, 0.55);
      pen.restore();
      pen.translate(0, 22);
      // Half a turn in a loop is enough: the two strokes are alike and stand half a turn apart, so
      // at the end each has taken the other's place and no jump shows.
      const turn = rises ? t / 2 : -t / 2;
      for (const half of [0, 0.5]) {
        const arc = { radius: 76, from: turn + half, sweep: 0.44, flat: 0.42 };
        arcStroke(pen, { ...arc, width: 9 }, faint(dark, 0.8));
        arcStroke(pen, { ...arc, width: 4 }, light);
      }
      scatter('aura', 9, (x, y, moment) => {
        const way = (t + moment) % 1;
        // The same way serves both directions: at 0.25 a rising spark is 11.5 up, a sinking one
        // 34.5. Its size swells from nothing and back, which hides the wrap.
        const height = 46 * (rises ? way : 1 - way);
        spark(pen, x * 72, y * 18 - height, 5 * swell(way), light);
      });
    },
  };
}

export const auras: Readonly<Record<string, Effect>> = {
  RAISE: aura('#fff0b0', '#f0a83a'),
  GUARD: aura('#e4f2ff', '#5f9ad0'),
  HEAL: aura('#dcffe6', '#4fb07a'),
  GATHER: aura('#ffe2c0', '#e8662e'),
  LOWER: aura('#ecd9ff', '#7d4fb0', false),
};

/** The fire of full morale, behind the ranks. */
export const morale: Effect = {
  width: 140,
  height: 150,
  frames: 8,
  paint(pen, t) {
    glow(pen, 0, 40, 66, '#ffb14a', 0.45);
    arcStroke(pen, { radius: 52, width: 7, from: t, sweep: 0.7, flat: 0.34 }, GOLD);
    arcStroke(pen, { radius: 46, width: 5, from: t + 0.5, sweep: 0.6, flat: 0.34 }, '#e8552e');
    for (let tongue = 0; tongue < 7; tongue++) {
      const x = (tongue - 3) * 15;
      // The middle tongue moves between 16 and 44, the outermost between about 5 and 33, so the
      // height stays above 0. The shift of 0.31 keeps neighbours from leaping together.
      const height = 30 + 14 * Math.sin((t + tongue * 0.31) * TURN) - Math.abs(x) * 0.25;
      flame(
        pen,
        x,
        46 - 12 * Math.cos((x / 52) * 1.5),
        height,
        0.1 * Math.sin((t + tongue / 5) * TURN),
      );
    }
  },
};

/** Power gathers before a blow. */
export const gather: Effect = {
  width: 170,
  height: 170,
  frames: 10,
  paint(pen, t) {
    const drawn = easeOut(t);
    glow(pen, 0, 0, 24 + 46 * swell(t), GOLD, 0.9 * swell(t));
    arcStroke(
      pen,
      { radius: 76 - 56 * drawn, width: 10, from: t, sweep: 0.45 },
      faint('#fff2c4', 1 - t),
    );
    arcStroke(
      pen,
      { radius: 76 - 56 * drawn, width: 10, from: t + 0.5, sweep: 0.45 },
      faint(GOLD, 1 - t),
    );
    scatter('gather', 14, (x, y, moment) => {
      // Counts down from 1 to 0, so the spark moves from the rim at 78 to the middle. Added to the
      // angle below, it also turns the spark by one radian on its way, which bends the path into a
      // spiral.
      const near = 1 - ((t + moment) % 1);
      const angle = Math.atan2(y, x) + near;
      spark(
        pen,
        Math.cos(angle) * 78 * near,
        Math.sin(angle) * 78 * near,
        6 * swell(near),
        '#fff6d8',
      );
    });
  },
};

/** A banner of the army goes up and waves. */
export const rally: Effect = {
  width: 150,
  height: 170,
  frames: 10,
  paint(pen, t) {
    const up = easeOut(t * 2.2);
    pen.globalAlpha = 1 - span(t, 0.8, 1);
    glow(pen, 0, 0, 70, '#ffcf6a', 0.5 * swell(t));
    pen.translate(-16, 70 + 60 * (1 - up));
    // Shifts each point up or down in proportion to its x, so what stands at x 0 keeps still and
    // the cloth waves more the further out it is: by up to 3 at x 50, twice in the animation.
    pen.transform(1, 0.06 * Math.sin(t * 2 * TURN), 0, 1, 0, 0);
    paintShape(pen, 'banner', { c: ramp('d8553c → b5402c → 741d16') }, { scale: 2 });
  },
};
