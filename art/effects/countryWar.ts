import { inked } from '../brush';
import { paintGlyph } from '../glyph';
import { flame } from '../land/fire';
import { paintThrower } from '../land/thrower';
import { GOLD_ICON } from '../palette';
import { faint } from '../ramp';
import { clash, paintArrow } from './battle';
import type { Effect } from './Effect';
import { easeOut, glow, type Pen, scatter, span, swell, TURN } from './strokes';

// A volley at the wall of a city. Its parts begin together, so each waits until the one before it is over.

/** Arrows of a volley, by how far each lies beside its way and behind the first. */
const VOLLEY = [
  [0, 0],
  [-15, 0.16],
  [13, 0.1],
  [-4, 0.3],
] as const;

function paintVolley(pen: Pen, t: number, from: number, to: number, climb: number): void {
  pen.rotate(climb);
  for (const [side, behind] of VOLLEY) {
    const way = span(t, behind, behind + 0.7);
    if (way <= 0 || way >= 1) continue;
    pen.save();
    pen.globalAlpha = Math.min(1, 4 * way, 4 * (1 - way));
    pen.translate(from + (to - from) * way, side);
    pen.fillStyle = faint('#fff6d8', 0.5);
    pen.fillRect(-34, -1, 36, 2);
    paintArrow(pen, 26);
    pen.restore();
  }
}

/** Arrows leave the troop. */
const loosed: Effect = {
  width: 240,
  height: 130,
  frames: 5,
  paint: (pen, t) => paintVolley(pen, t + 0.1, -70, 70, -0.2),
};

/** Arrows that hit the wall in the middle of the field. */
const arriving: Effect = {
  width: 260,
  height: 130,
  frames: 7,
  paint: (pen, t) => paintVolley(pen, span(t, 0.3, 1), -110, -34, 0.16),
};

/** Stones that fly off, by their direction. */
const SPLINTERS = [-2.9, -2.4, -2, -1.5, -0.9, -2.65] as const;

const struck: Effect = {
  width: 190,
  height: 170,
  frames: 12,
  paint(pen, t) {
    const burst = span(t, 0.42, 1);
    if (burst <= 0) return;
    glow(pen, 0, 0, 44 + 20 * burst, '#ff9a3c', 0.9 * (1 - burst));
    pen.save();
    pen.scale(0.62, 0.62);
    clash.paint(pen, 0.1 + burst * 0.85);
    pen.restore();
    for (const [index, angle] of SPLINTERS.entries()) {
      const reach = (34 + 8 * (index % 3)) * easeOut(burst * 1.3) + 10;
      pen.save();
      pen.globalAlpha = 1 - span(burst, 0.6, 1);
      pen.translate(Math.cos(angle) * reach, Math.sin(angle) * reach + 60 * burst * burst);
      pen.rotate(burst * 4 + index);
      inked(pen, 'M-5 0L-1-5L5-2L2 5Z', '#8d7a58', 1.2);
      pen.restore();
    }
    scatter('wall dust', 8, (x, y, moment) => {
      pen.fillStyle = faint('#d8c69a', 0.5 * (1 - burst));
      pen.beginPath();
      pen.arc(x * 40 * (0.5 + burst), 14 + y * 16 - 10 * burst, 5 + 9 * moment * burst, 0, TURN);
      pen.fill();
    });
  },
};

/** Houses that burn behind the wall; their foot is at 0, 36. */
const fire: Effect = {
  width: 76,
  height: 90,
  frames: 12,
  paint(pen, t) {
    for (const [x, wide, tall, start] of [
      [-12, 8, 34, 0],
      [14, 7, 28, 0.4],
      [1, 10, 46, 0.7],
    ] as const) {
      const leap = 1 + 0.14 * Math.sin((t + start) * TURN);
      flame(pen, x, 36, wide, tall * leap, 5 + 4 * Math.sin((t + start) * TURN * 2));
    }
  },
};

/** The stone thrower draws its arm back, waits, and lets go; its foot is at 0, 50. */
const thrower: Effect = {
  width: 150,
  height: 170,
  frames: 16,
  paint(pen, t) {
    pen.translate(0, 50);
    const back = easeOut(t * 2);
    const blow = span(t, 0.8, 0.9);
    paintThrower(pen, t < 0.8 ? back : 1 - blow + 0.12 * Math.sin(span(t, 0.9, 1) * TURN));
  },
};

/** Two sabres strike sparks from each other, left of the great letters of the countdown. */
const call: Effect = {
  width: 440,
  height: 150,
  frames: 12,
  paint(pen, t) {
    const blow = swell(span(t, 0, 0.3));
    pen.translate(-166, 0);
    glow(pen, 0, 0, 40 + 22 * blow, '#ffd98a', 0.25 + 0.4 * blow);
    const size = 88 + 8 * blow;
    pen.translate(-size / 2, -size / 2);
    paintGlyph(pen, 'crossed-sabres', size, GOLD_ICON);
  },
};

export const COUNTRY_WAR: Readonly<Record<string, Effect>> = {
  wall_atk: loosed,
  wall_fly: arriving,
  wall_hit: struck,
  xsj_start_fight: call,
  fire,
  thrower,
};
