import { disc, line, softLight } from '../brush';
import { paintGlyph } from '../glyph';
import { paintShape } from '../paintShape';
import { BRUSH_FONT, CLOUD_CONTOUR, GOLD_ICON, GOLD_INGOT, GOLD_TEXT } from '../palette';
import { downwards, faint, type Ramp } from '../ramp';
import type { Effect } from './Effect';
import {
  arcStroke,
  dryStroke,
  easeOut,
  glow,
  type Pen,
  scatter,
  span,
  spark,
  swell,
  TURN,
} from './strokes';

const GOLD = '#ffd873';

/** Rings of ink and gold run out from a tap. */
export const ripple: Effect = {
  width: 110,
  height: 110,
  frames: 6,
  paint(pen, t) {
    const wide = easeOut(t);
    const fade = 1 - t;
    arcStroke(
      pen,
      { radius: 12 + 34 * wide, width: 7 * fade, from: 0.1, sweep: 0.96 },
      faint('#ffe9a8', fade),
    );
    arcStroke(
      pen,
      { radius: 6 + 22 * wide, width: 5 * fade, from: 0.6, sweep: 0.9 },
      faint('#c9502f', fade),
    );
    for (let point = 0; point < 6; point++) {
      const angle = (point / 6 + 0.04) * TURN;
      const reach = 14 + 34 * wide;
      spark(pen, Math.cos(angle) * reach, Math.sin(angle) * reach, 7 * fade, '#fff6d8');
    }
  },
};

/** A frame of light runs round something that can be collected. */
export const halo: Effect = {
  width: 110,
  height: 110,
  frames: 12,
  paint(pen, t) {
    const breath = 0.7 + 0.3 * Math.sin(t * TURN);
    const edge = new Path2D();
    edge.roundRect(-42, -42, 84, 84, 12);
    pen.lineJoin = 'round';
    for (const [width, strength] of [
      [14, 0.1],
      [9, 0.18],
      [5, 0.35],
      [2, 0.95],
    ] as const) {
      pen.lineWidth = width;
      pen.strokeStyle = faint(GOLD, strength * breath);
      pen.stroke(edge);
    }
    // Two lights run along the edge, opposite to each other.
    pen.lineCap = 'round';
    const round = 4 * 84 - 21;
    for (const start of [t, t + 0.5]) {
      for (const [width, length, colour] of [
        [7, 44, faint('#fff0b0', 0.45)],
        [3.2, 26, '#ffffff'],
      ] as const) {
        pen.setLineDash([length, round - length]);
        pen.lineDashOffset = -start * round + length / 2;
        line(pen, edge, width, colour);
      }
    }
  },
};

/** A ring of light turns round a round button or a seal. */
export const ring: Effect = {
  width: 120,
  height: 120,
  frames: 12,
  paint(pen, t) {
    const breath = 0.7 + 0.3 * Math.sin(t * TURN);
    for (const [width, strength] of [
      [15, 0.12],
      [8, 0.22],
      [2.4, 0.9],
    ] as const) {
      pen.lineWidth = width;
      pen.strokeStyle = faint(GOLD, strength * breath);
      pen.beginPath();
      pen.arc(0, 0, 45, 0, TURN);
      pen.stroke();
    }
    for (const start of [t, t + 0.5]) {
      arcStroke(pen, { radius: 45, width: 8, from: start, sweep: 0.24 }, '#fffbe6');
      const angle = (start + 0.2) * TURN;
      spark(pen, Math.cos(angle) * 45, Math.sin(angle) * 45, 9, '#ffffff');
    }
  },
};

/** A bead of jade beside the name of a city that is open to the player; its middle is that of the city's ground. */
export const openMark: Effect = {
  width: 136,
  height: 110,
  frames: 1,
  paint(pen) {
    pen.translate(-54, 42);
    softLight(pen, 0, 0, 13, 0.7, '#58d39a');
    disc(pen, 0, 0, 8, '#14302a');
    disc(pen, 0, 0, 6.4, '#58d39a');
    disc(pen, -1.8, -2, 2.2, '#dcffe9');
  },
};

/** Light on the ground round a city, in which two gleams go round. */
export const groundLight = (colour: string): Effect => ({
  width: 156,
  height: 80,
  frames: 8,
  paint(pen, t) {
    const flat = 0.48;
    const ellipse = (radius: number) => {
      pen.beginPath();
      pen.ellipse(0, 0, radius, radius * flat, 0, 0, TURN);
    };
    for (const [width, strength] of [
      [16, 0.14],
      [9, 0.26],
      [3.4, 0.95],
    ] as const) {
      pen.lineWidth = width;
      pen.strokeStyle = faint(colour, strength);
      ellipse(66);
      pen.stroke();
    }
    pen.fillStyle = faint(colour, 0.22);
    ellipse(64);
    pen.fill();
    // Half a turn, after which the gleams have changed places
    for (const from of [t / 2, t / 2 + 0.5])
      arcStroke(pen, { radius: 66, width: 9, from, sweep: 0.2, flat }, '#fffbe6');
  },
});

/** Circle on the ground under a standing figure. */
export const footRing: Effect = {
  width: 150,
  height: 70,
  frames: 12,
  paint(pen, t) {
    const flat = 0.38;
    glow(pen, 0, 0, 34, GOLD, 0.35);
    arcStroke(pen, { radius: 62, width: 7, from: t, sweep: 0.42, flat }, GOLD);
    arcStroke(pen, { radius: 62, width: 7, from: t + 0.5, sweep: 0.42, flat }, '#e0603c');
    arcStroke(pen, { radius: 46, width: 4, from: -t, sweep: 0.7, flat }, faint('#fff3c4', 0.9));
  },
};

/** A golden arrow that points upwards and beckons. */
export const pointer: Effect = {
  width: 70,
  height: 90,
  frames: 10,
  paint(pen, t) {
    const beck = 7 * Math.sin(t * TURN);
    pen.translate(0, beck);
    glow(pen, 0, -6, 34, GOLD, 0.35 + 0.15 * Math.sin(t * TURN));
    const arrow = new Path2D('M0-34L25-5L11-8L14 27L0 20L-14 27L-11-8L-25-5Z');
    pen.lineJoin = 'round';
    pen.lineWidth = 6;
    pen.strokeStyle = '#3a160c';
    pen.stroke(arrow);
    pen.fillStyle = downwards(pen, GOLD_TEXT, -34, 27);
    pen.fill(arrow);
    pen.lineWidth = 1.6;
    pen.strokeStyle = '#fffbe6';
    pen.stroke(new Path2D('M-17-10L0-29L9-19'));
  },
};

/** Arrow that falls on a place. */
export const marker: Effect = {
  ...pointer,
  paint(pen, t) {
    pen.scale(1, -1);
    pointer.paint(pen, t);
  },
};

/** Crossed sabres high over who can be fought: the place that they mark lies a tenth above the foot of the field. */
export const sabres: Effect = {
  width: 70,
  height: 280,
  frames: 10,
  paint(pen, t) {
    pen.translate(-33, -140 + 4 * (1 + Math.sin(t * TURN)));
    paintGlyph(pen, 'crossed-sabres', 66, GOLD_ICON);
  },
};

/** A brush draws its circle round the two principles while something loads. */
export const loading: Effect = {
  width: 130,
  height: 130,
  frames: 16,
  paint(pen, t) {
    arcStroke(pen, { radius: 48, width: 15, from: t, sweep: 0.78 }, '#160b08');
    arcStroke(
      pen,
      { radius: 48, width: 9, from: t + 0.03, sweep: 0.7 },
      downwards(pen, GOLD_TEXT, -50, 50),
    );
    pen.rotate(-t * TURN);
    pen.translate(-25, -25);
    paintGlyph(pen, 'yin-yang', 50, GOLD_ICON);
  },
};

/** Gold rays and glints: something has succeeded. */
export const burst: Effect = {
  width: 240,
  height: 240,
  frames: 12,
  paint(pen, t) {
    const open = easeOut(t * 1.3);
    const fade = 1 - span(t, 0.55, 1);
    glow(pen, 0, 0, 100 * open + 12, '#ffe08a', 0.8 * fade);
    pen.save();
    pen.rotate(t * 0.5);
    for (let ray = 0; ray < 14; ray++) {
      pen.rotate(TURN / 14);
      const length = (ray % 2 ? 78 : 108) * open;
      const light = [
        [0, faint('#fff4c4', 0.65 * fade)],
        [1, faint('#ffd05a', 0)],
      ] as const;
      pen.fillStyle = downwards(pen, light, 10, length);
      pen.beginPath();
      pen.moveTo(-3, 12);
      pen.lineTo(-10, length);
      pen.lineTo(10, length);
      pen.lineTo(3, 12);
      pen.fill();
    }
    pen.restore();
    arcStroke(
      pen,
      { radius: 96 * open, width: 10 * fade, from: 0.2, sweep: 0.95 },
      faint('#ffe9a8', fade),
    );
    scatter('burst', 22, (x, y, moment) => {
      const reach = 30 + 84 * open * (0.5 + moment / 2);
      const angle = Math.atan2(y, x);
      const size = 9 * swell(span(t, moment * 0.3, 0.7 + moment * 0.3));
      spark(
        pen,
        Math.cos(angle) * reach,
        Math.sin(angle) * reach,
        size,
        moment > 0.4 ? '#ffffff' : GOLD,
      );
    });
  },
};

/** Light and glints float above an open chest or a finished work. */
export const shimmer: Effect = {
  width: 150,
  height: 150,
  frames: 12,
  paint(pen, t) {
    glow(pen, 0, 10, 64, GOLD, 0.4 + 0.12 * Math.sin(t * TURN));
    scatter('shimmer', 16, (x, y, moment) => {
      const rise = (t + moment) % 1;
      spark(
        pen,
        x * 52,
        46 - 96 * rise + y * 10,
        7 * swell(rise),
        moment > 0.5 ? '#ffffff' : '#ffe9a8',
      );
    });
  },
};

/** Puff of smoke in which something appears or disappears. */
export const smoke: Effect = {
  width: 150,
  height: 120,
  frames: 9,
  paint(pen, t) {
    const open = easeOut(t);
    scatter('smoke', 11, (x, y, moment) => {
      const size = (10 + 15 * moment) * (0.5 + open * 0.8) * (1 - span(t, 0.45, 1) * 0.8);
      pen.globalAlpha = 1 - span(t, 0.5, 1);
      pen.fillStyle = moment > 0.5 ? '#f0e6cc' : '#d9caa4';
      pen.beginPath();
      pen.arc(x * 50 * open, 22 - 34 * open * moment + y * 16, size, 0, TURN);
      pen.fill();
    });
  },
};

/** Coins and ingots fall into the treasury. */
export const coins: Effect = {
  width: 220,
  height: 200,
  frames: 14,
  paint(pen, t) {
    glow(pen, 0, 60, 80, GOLD, 0.5 * swell(t));
    scatter('coins', 15, (x, y, moment, index) => {
      const start = (index / 15) * 0.55 - 0.08;
      const fall = span(t, start, start + 0.3);
      if (!fall) return;
      pen.save();
      pen.globalAlpha = 1 - span(t, 0.85, 1);
      pen.translate(x * 74, 62 + y * 14 - 170 * (1 - fall ** 2));
      pen.rotate(x * (1 - fall) * 3);
      paintShape(pen, 'ingot', GOLD_INGOT, { x: -18, y: -18, scale: 0.42 + 0.2 * moment });
      pen.restore();
    });
  },
};

/** Clouds draw together over the whole screen; painted at half its size. */
export const cloudsClose: Effect = {
  width: 640,
  height: 360,
  frames: 10,
  paint(pen, t) {
    paintClouds(pen, 1 - easeOut(t * 1.1));
  },
};

/** The clouds part again. */
export const cloudsOpen: Effect = {
  ...cloudsClose,
  paint(pen, t) {
    paintClouds(pen, t ** 1.5);
  },
};

function paintClouds(pen: Pen, apart: number): void {
  pen.fillStyle = faint('#efe4c6', 1 - span(apart, 0, 0.5));
  pen.fillRect(-320, -180, 640, 360);
  scatter('clouds', 26, (x, y, moment, index) => {
    const side = index % 2 ? 1 : -1;
    const left = side * (Math.abs(x) * 250 + 40 + 420 * apart);
    paintShape(
      pen,
      'cloud',
      { K: CLOUD_CONTOUR },
      { x: left, y: y * 190, scale: 0.9 + moment * 0.9 },
    );
  });
}

/** A word of the brush that lands on a stroke of ink, or on nothing. */
export function word(
  text: string,
  colours: Ramp,
  ink = '#5a130d',
  size = 64,
  { stays = false, bare = false } = {},
): Effect {
  const width = Math.max(180, text.length * size * 1.15 + 70);
  return {
    width,
    height: size * 1.9,
    frames: 12,
    paint(pen, t) {
      const land = easeOut(span(t, 0, 0.3));
      pen.globalAlpha = land * (stays ? 1 : 1 - span(t, 0.82, 1));
      if (!bare) {
        pen.save();
        pen.scale(0.3 + 0.7 * land, 1);
        dryStroke(pen, width - 12, size * 0.95, '#1a0b07');
        dryStroke(pen, width - 30, size * 0.7, ink);
        pen.restore();
      }
      pen.scale(1.7 - 0.7 * land, 1.7 - 0.7 * land);
      pen.font = `${size}px ${BRUSH_FONT}`;
      pen.textAlign = 'center';
      pen.textBaseline = 'middle';
      pen.lineJoin = 'round';
      pen.lineWidth = size * 0.14;
      pen.strokeStyle = '#2d0806';
      pen.strokeText(text, 0, 0);
      pen.fillStyle = downwards(pen, colours, -size / 2, size / 2);
      pen.fillText(text, 0, 0);
      for (const [x, y, moment] of [
        [-0.36, -0.5, 0.3],
        [0.34, 0.34, 0.45],
        [0.42, -0.42, 0.55],
      ] as const) {
        spark(pen, x * width, y * size, 12 * swell(span(t, moment, moment + 0.3)), '#fffbe6');
      }
    },
  };
}
