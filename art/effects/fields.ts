/*
 * Builds animated effects that cover a whole battlefield, and title pieces that spell out a
 * strategy's name. Most field effects come from one small battle effect, painted again at a list
 * of places that each start at their own delay; the flood instead draws its own rows of waves and
 * spray. The title pieces reuse battle effects too, as small moving pictures behind the lettering.
 * Each painter works from the moment t and keeps no state between frames, so a frame can be
 * painted on its own.
 */
import { at, line, writeEdged } from '../brush';
import { GOLD_TEXT } from '../palette';
import { downwards, faint } from '../ramp';
import * as battle from './battle';
import type { Effect } from './Effect';
import { arcStroke, easeOut, glow, type Pen, scatter, span, spark, swell, TURN } from './strokes';

/** The places of a field that something strikes one after the other, the farthest first. */
const PLACES = [
  [-130, -46, 0.7, 0.12],
  [-22, -52, 0.66, 0.3],
  [74, -50, 0.68, 0.18],
  [160, -32, 0.76, 0.02],
  [-164, -4, 0.84, 0.26],
  [-64, -4, 0.84, 0],
  [28, 2, 0.86, 0.34],
  [118, 20, 0.92, 0.22],
  [-118, 44, 1, 0.08],
  [-18, 50, 1, 0.2],
  [78, 58, 1, 0.06],
] as const;

/** The field on which the armies stand, painted smaller than it is shown. */
const FIELD = { width: 440, height: 240 };

/** Repeats an effect all over a field. */
function everywhere(effect: Effect, scale: number, glare: string): Effect {
  return {
    ...FIELD,
    frames: 14,
    paint(pen, t) {
      // The glare goes down first so that the strikes lie over it. Squashing it to 0.7 makes the
      // round glow 200 wide and 140 high to each side, like light on flat ground.
      at(pen, 0, 10, 1, () => {
        pen.scale(1, 0.7);
        glow(pen, 0, 0, 200, glare, 0.5 * swell(t));
      });
      for (const [x, y, size, delay] of PLACES) {
        // Each place runs on its own clock, which the effect receives in place of t. The longest
        // delay, 0.34, ends at 0.98, so every strike fits into the cycle.
        const moment = span(t, delay, delay + 0.64);
        if (moment <= 0 || moment >= 1) continue;
        at(pen, x, y, scale * size, () => {
          // Fades in over the first ninth of the strike and out over its last fifth.
          pen.globalAlpha = Math.min(1, 5 * (1 - moment), 9 * moment);
          effect.paint(pen, moment);
        });
      }
    },
  };
}

/** Row behind row of waves rolls over the field to the left. */
const floods: Effect = {
  ...FIELD,
  frames: 14,
  paint(pen, t) {
    const tones = ['#2b6472', '#3a7d89', '#539aa2', '#74b6b6'];
    for (const [row, tone] of tones.entries()) {
      // Rows start 0.05 apart; the fourth runs from 0.15 to 1.
      const rise = swell(span(t, row * 0.05, 0.85 + row * 0.05));
      if (!rise) continue;
      const foot = -32 + row * 37;
      paintWaves(pen, {
        foot,
        height: (44 + row * 5) * rise,
        shift: (t * 92 + row * 23) % 46,
        tone,
      });
    }
    // Each droplet climbs twice in a cycle from its own starting point. It is transparent when its
    // rise wraps to 0, which hides the jump back down.
    scatter('sprays', 34, (x, y, moment) => {
      const rise = (t * 2 + moment) % 1;
      pen.fillStyle = faint('#f4fffb', (1 - rise) * swell(t));
      pen.beginPath();
      pen.arc(x * 205 - 18 * rise, 10 + y * 66 - 56 * swell(rise), 2.6 * (1 - rise) + 0.5, 0, TURN);
      pen.fill();
    });
  },
};

interface Waves {
  foot: number;
  height: number;
  /**
   * Distance moved to the left, from 0 to below 46, the length of one breaker. Wrapping there puts
   * each breaker where its neighbour was.
   */
  shift: number;
  tone: string;
}

/** A row of breakers, high in the middle and low at both ends. */
function paintWaves(pen: Pen, { foot, height, shift, tone }: Waves): void {
  // Half an ellipse 216 wide to each side. The last breaker can start at 183 and end at 229,
  // beyond that edge, where the square root would give NaN without the lower bound.
  const swellAt = (x: number) => height * Math.sqrt(Math.max(0, 1 - (x / 216) ** 2));
  let crest = '';
  let foam = '';
  for (let left = -206 - shift + 46; left < 184; left += 46) {
    const [here, next] = [swellAt(left), swellAt(left + 46)];
    // A breaker ends at the height where the next one begins, so the crest has no gaps.
    const [low, top, end] = [foot - here * 0.34, foot - here, foot - next * 0.34];
    const curl = `C${left + 6} ${low} ${left - 8} ${top + 6} ${left - 2} ${top}C${left + 16} ${top - 8} ${left + 34} ${top + 12} ${left + 46} ${end}`;
    // The crest is one joined path because it gets filled; the foam starts anew at each breaker
    // because it is only stroked.
    crest += `${crest ? 'L' : 'M'}${left} ${low}${curl}`;
    foam += `M${left} ${low}${curl}`;
    if (here > 26)
      foam += `M${left + 4} ${top + 10}C${left + 16} ${top + 4} ${left + 26} ${top + 16} ${left + 34} ${end + 3}`;
  }
  const water = [
    [0, tone],
    [0.75, faint(tone, 0.85)],
    [1, faint(tone, 0)],
  ] as const;
  pen.save();
  pen.globalAlpha = Math.min(1, height / 20);
  pen.fillStyle = downwards(pen, water, foot - height, foot + 34);
  pen.fill(new Path2D(`${crest}C150 ${foot + 34}-150 ${foot + 34}-206 ${foot}Z`));
  pen.lineJoin = 'round';
  // The wider dark line must come first, so that it shows as an edge around the pale one.
  line(pen, foam, 3.4, '#1d4a56');
  line(pen, foam, 2, '#f4fffb');
  pen.restore();
}

/** Effects on a whole field, by the name before "_FULL". */
export const FIELDS: Readonly<Record<string, Effect>> = {
  FIRE: everywhere(battle.fire, 0.78, '#ff8a3a'),
  FLOOD: floods,
  ROCKS: everywhere(battle.rocks, 0.62, '#cbb184'),
  THUNDER: everywhere(battle.thunder, 0.68, '#a9c8ff'),
  VOLLEY: everywhere(battle.volley, 0.62, '#fff0c0'),
};

/** The strategy of a lord: its name over a ring of ink, and what it calls behind that. */
function strategy(name: string, called: Effect, tone: string): Effect {
  return {
    width: 400,
    height: 230,
    frames: 12,
    paint(pen, t) {
      const drawn = easeOut(t * 2.4);
      glow(pen, 0, 0, 112, tone, 0.95);
      arcStroke(pen, { radius: 88, width: 28, from: -0.3, sweep: 0.96 * drawn }, '#1a0b07');
      arcStroke(pen, { radius: 88, width: 11, from: -0.26, sweep: 0.86 * drawn }, tone);
      // The three copies run out of step: at t = 0 they stand at 0.175, 0.525 and 0.35.
      for (const [x, y, scale] of [
        [-70, -6, 0.6],
        [70, -10, 0.6],
        [0, 26, 0.9],
      ] as const)
        at(pen, x, y, scale, () => called.paint(pen, (t + 0.35 + x / 400) % 1));
      for (const [index, letter] of [...name].entries()) {
        const land = easeOut(span(t, 0.05 + index * 0.09, 0.28 + index * 0.09));
        if (!land) continue;
        // Centres the row: four letters stand at -138, -46, 46 and 138. Each shrinks from double
        // size as it lands.
        at(pen, (index - (name.length - 1) / 2) * 92, 4, 2 - land, () => {
          pen.globalAlpha = land;
          writeEdged(pen, letter, 0, 0, 92, downwards(pen, GOLD_TEXT, -44, 44), 13);
        });
      }
      for (const [x, y, moment] of [
        [-150, -40, 0.5],
        [154, 36, 0.62],
        [54, -52, 0.74],
      ] as const)
        spark(pen, x, y, 18 * swell(span(t, moment, moment + 0.26)), '#fffbe6');
    },
  };
}

/** Effects of strategies by the number of their pictures. */
export const STRATEGIES: Readonly<Record<string, Effect>> = {
  1: strategy('火烧连营', battle.fire, '#f07a34'),
  2: strategy('水淹七军', battle.flood, '#4fb0b8'),
  3: strategy('太平要术', battle.thunder, '#8fb0ff'),
  4: strategy('白衣渡江', battle.whirl, '#7fd0b0'),
};
