/*
 * Draws the volleys of a battle and what they do on arrival. Arrows, knives, stones and talismans
 * share one builder, which mirrors the pen, sets out three places with trails and calls back to
 * paint a single object. The remaining effects paint themselves from the moment t alone and keep
 * nothing between frames. Their scattered bits therefore need a fixed seed to give the same places
 * in each frame, or they would jump about instead of moving.
 */
import { at, disc, inked, line, write } from '../brush';
import { INK } from '../palette';
import { faint, sideways } from '../ramp';
import { paintArrow } from './battle';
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

/** Three flying objects on their way to the left, each with a trail of light. */
function flight(trail: string, paintOne: (pen: Pen, t: number, index: number) => void): Effect {
  return {
    width: 170,
    height: 84,
    frames: 4,
    paint(pen, t) {
      // Mirrored here once, so the callbacks draw their object pointing right and it still flies
      // left.
      pen.scale(-1, 1);
      for (const [index, [x, y]] of [
        [-20, -22],
        [22, 0],
        [-34, 21],
      ].entries()) {
        // The three bob a third of a loop apart, and a whole turn over t brings each back to its
        // start.
        const bob = 2.5 * Math.sin((t + index / 3) * TURN);
        at(pen, x! + bob, y!, 1, () => {
          pen.fillStyle = sideways(
            pen,
            [
              [0, faint(trail, 0)],
              [1, faint(trail, 0.75)],
            ],
            -46,
            0,
          );
          pen.fill(new Path2D('M-46 0L0-4V4Z'));
          paintOne(pen, t, index);
        });
      }
    },
  };
}

export const fireArrows = flight('#ff8a3a', (pen, t, index) => {
  at(pen, -12, 0, 1, () => paintArrow(pen, 32));
  glow(pen, 24, 0, 20, '#ffb04a', 0.9);
  // A quarter turn lays the upright flame down: its foot at y 5 comes to x 32, and the tongue
  // streams back over the shaft, 16 to 28 long.
  pen.translate(27, 0);
  pen.rotate(-Math.PI / 2);
  flame(pen, 0, 5, 22 + 6 * Math.sin((t + index / 3) * TURN), 0.1 * Math.sin(t * TURN));
});

export const knives = flight('#dff6f0', (pen, t, index) => {
  pen.rotate(0.16 * Math.sin((t + index / 3) * TURN));
  line(pen, 'M-14 0C-20-5-24 4-30-1M-14 1C-20 5-23 8-28 7', 2, '#c23a28');
  inked(pen, 'M2-4.4L25-2.6L33 0L25 2.6L2 4.4Z', '#f2f5f0', 1.4);
  line(pen, 'M5 0H27', 1, '#9fb3ae');
  // The ink must come before the narrower brown stroke, which leaves 1.1 of it showing on either
  // side as an outline.
  line(pen, 'M-12 0H1', 5, INK);
  line(pen, 'M-12 0H1', 2.8, '#7a4c2c');
  line(pen, 'M2-6V6', 3, '#d3a04c');
});

export const stones = flight('#cbb184', (pen, t, index) => {
  // One size for each place in the flight; a further place would need a further size.
  const size = [0.8, 1.1, 0.7][index]!;
  pen.rotate((t + index / 3) * (TURN / 4));
  pen.scale(size, size);
  inked(pen, 'M-15 4L-10-11L4-15L15-5L13 9L0 14L-11 12Z', '#8d7757', 2.4);
  inked(pen, 'M-9-9L4-13L12-5L2-2Z', '#c3ad86', 0);
  line(pen, 'M2-2L-2 11M2-2L12 2', 1.4, '#5a4632');
});

export const talismans = flight('#c9a0ff', (pen, t, index) => {
  glow(pen, 6, 0, 26, '#b98aff', 0.7);
  pen.rotate(0.2 * Math.sin((t + index / 3) * TURN));
  // Both long edges shift by the same bend, so the paper ripples without changing its height: at
  // bend 4 the left control points lie at -12 and 4, the right ones at -4 and 12, 16 apart each
  // time.
  const bend = 4 * Math.sin((t + index / 2) * TURN);
  inked(
    pen,
    `M-16-8C-6 ${-8 - bend} 8 ${-8 + bend} 20-8V8C8 ${8 + bend}-6 ${8 - bend}-16 8Z`,
    '#ffe08a',
    1.6,
  );
  line(pen, 'M-12 0H4M-9-4V4M-4-5L-1 5M2-5V5M8-4L14 0L8 4M8 0H16', 1.8, '#c0281c');
});

/** Strings snap and hands let go: a breath of wind at those who shoot. */
export const loosed: Effect = {
  width: 140,
  height: 110,
  frames: 6,
  paint(pen, t) {
    pen.scale(-1, 1);
    pen.globalAlpha = 1 - span(t, 0.45, 1);
    glow(pen, -10, 0, 40 * easeOut(t * 2), '#fff0c0', 0.6);
    scatter('loosed', 9, (x, y, moment) => {
      // Each streak starts near 20 and gains between 22 and 66 depending on its moment, so the
      // breath spreads out as it goes.
      const reach = 20 + 44 * easeOut(t * 1.4) * (0.5 + moment);
      pen.fillStyle = faint('#fffbe8', 0.9);
      at(pen, -42 + reach + x * 14, y * 34, 1, () =>
        pen.fill(new Path2D('M-20 0L8-1.7L14 0L8 1.7Z')),
      );
    });
  },
};

/** Effect of shots on their target. */
export const struck: Effect = {
  width: 150,
  height: 130,
  frames: 8,
  paint(pen, t) {
    pen.globalAlpha = 1 - span(t, 0.6, 1);
    scatter('struck', 6, (x, y, moment, index) => {
      // Arrows land one after another: index 0 flies from 0 to 0.22, index 5 from 0.3 to 0.52. At
      // 0 an arrow is not yet in the picture.
      const hit = span(t, index * 0.06, index * 0.06 + 0.22);
      if (!hit) return;
      // The remaining way shrinks from 70 to 0, half as much upward as to the right, which matches
      // the tilt of 0.46 radians below; change both together or arrows will slide sideways.
      const way = 70 * (1 - hit);
      at(pen, x * 46 + way, 24 + y * 26 - way * 0.5, 0.9, () => {
        pen.rotate(Math.PI - 0.46);
        pen.translate(-34, 0);
        paintArrow(pen, 26);
      });
      // The clamp in span yields exactly 1 from the moment of landing, so the glint appears only
      // then and shrinks as t goes on.
      if (hit === 1) spark(pen, x * 46 - 3, 26 + y * 26, 13 * (1 - t) * (0.6 + moment), '#fff3c8');
    });
  },
};

/** A stone bursts, and dust rises. */
export const crumble: Effect = {
  width: 170,
  height: 130,
  frames: 9,
  paint(pen, t) {
    const out = easeOut(t * 1.3);
    scatter('dust', 9, (x, y, moment) => {
      const size = (16 + 22 * moment) * (0.4 + out);
      glow(pen, x * 60 * out, 34 + y * 12 - 26 * out * moment, size, '#d2ba8c', 0.95 * (1 - t));
    });
    // Set after the dust, which fades through its own strength; set earlier, it would fade the
    // dust twice.
    pen.globalAlpha = 1 - span(t, 0.6, 1);
    scatter('shards', 9, (x, y, moment) => {
      // Shards are highest at about t 0.45 and back on the ground at about 0.91, while out carries
      // them sideways.
      const height = 64 * swell(t * 1.1) * (0.5 + moment);
      at(pen, x * 72 * out, 36 + y * 8 - height, 0.5 + 0.6 * moment, () => {
        pen.rotate(x * 8 * t);
        inked(pen, 'M-7 2L-3-6L6-4L7 4L-2 7Z', '#8d7757', 2);
      });
    });
  },
};

/** A seal of light burns the sign of the spell into the ground. */
export const seal: Effect = {
  width: 170,
  height: 150,
  frames: 10,
  paint(pen, t) {
    const drawn = easeOut(t * 2);
    pen.globalAlpha = 1 - span(t, 0.65, 1);
    glow(pen, 0, 16, 74 * drawn, '#a878f0', 0.7);
    for (const [radius, colour] of [
      [66, '#c9a0ff'],
      [50, '#ffe08a'],
    ] as const) {
      // The sweep of 0.94 leaves a small gap between the pointed ends, and it is this gap that
      // shows the ring turning.
      const arc = { radius: radius * drawn, width: 7, flat: 0.5, from: t, sweep: 0.94 };
      at(pen, 0, 30, 1, () => arcStroke(pen, arc, colour));
    }
    // The sign shrinks from 1.4 to its full-drawn size of 1 and rises by 16 while the rings open,
    // all done by t 0.5.
    at(pen, 0, 8 - 16 * drawn, 1.4 - 0.4 * drawn, () => {
      glow(pen, 0, 0, 44, '#ffe9a8', 0.8);
      write(pen, '敕', 0, 0, 62, '#c0281c');
    });
  },
};

const NOTES = '宫商角徵羽';

/** Strings sound: rings spread, and the five notes rise from them. */
export const notes: Effect = {
  width: 180,
  height: 170,
  frames: 12,
  paint(pen, t) {
    for (const delay of [0, 0.33, 0.66]) {
      const part = (t + delay) % 1;
      const arc = {
        radius: 18 + 66 * part,
        width: 8 * (1 - part),
        flat: 0.4,
        from: delay,
        sweep: 0.97,
      };
      at(pen, 0, 44, 1, () => arcStroke(pen, arc, faint('#b8f0dc', 0.9 * (1 - part))));
    }
    for (const [index, note] of [...NOTES].entries()) {
      // Steps of 0.4 start the notes at 0, 0.4, 0.8, 0.2 and 0.6: evenly spread over the loop, yet
      // neighbours never rise side by side. The swell below is 0 at both ends and hides the jump
      // back down.
      const rise = (t + index * 0.4) % 1;
      pen.globalAlpha = swell(rise);
      const x = (index - 2) * 30 + 7 * Math.sin((rise + index / 5) * TURN);
      disc(pen, x, 50 - 106 * rise, 15, 'rgba(20,48,44,0.72)');
      write(pen, note, x, 50 - 106 * rise, 23, '#e8fff4');
    }
  },
};

/** Blossoms that whirl round a charmed troop. */
export const petals: Effect = {
  width: 180,
  height: 170,
  frames: 12,
  paint(pen, t) {
    glow(pen, 0, 20, 76, '#ffb0c8', 0.45 * swell(t) + 0.15);
    scatter('petals', 22, (_, y, moment) => {
      const turn = (t + moment) * TURN;
      const reach = 40 + 34 * Math.abs(y);
      at(pen, Math.cos(turn) * reach, 14 + y * 58 + Math.sin(turn) * 15, 0.7 + 0.5 * moment, () => {
        // Petals are opaque at the lowest point of their orbit, which reads as the front, and
        // almost gone at the back.
        pen.globalAlpha = 0.55 + 0.45 * Math.sin(turn);
        pen.rotate(turn * 2);
        inked(
          pen,
          'M0-9C7-7 8 3 0 9C-8 3-7-7 0-9Z',
          moment > 0.5 ? '#ffd3df' : '#f58fb0',
          1,
          '#b0416a',
        );
      });
    });
  },
};
