import { inked } from '../brush';
import { flame } from '../land/fire';
import { GOLD_TEXT } from '../palette';
import { ramp, sideways } from '../ramp';
import type { Effect } from './Effect';
import { ring, word } from './screen';

/** Effect with some moments that each last for several frames; repeated frames need no space. */
function staged(effect: Effect, moments: readonly (readonly [moment: number, frames: number])[]) {
  const shown = moments.flatMap(([moment, frames]) => Array<number>(frames).fill(moment));
  return {
    ...effect,
    frames: shown.length,
    paint: (pen, moment) => effect.paint(pen, shown[Math.round(moment * shown.length)] ?? 0),
  } satisfies Effect;
}

/** A word that lands and can be read for a while. */
const landing = (text: string, size: number, frames: number): Effect =>
  staged(word(text, GOLD_TEXT, '#8d2419', size), [
    [0.12, 2],
    [0.3, frames],
  ]);

/** A ring of light in a few steps, as wide as what it surrounds needs. */
const glimmer = (scale: number): Effect => {
  const paint: Effect['paint'] = (pen, moment) => {
    pen.scale(scale, scale);
    ring.paint(pen, moment);
  };
  return staged(
    { ...ring, width: ring.width * scale, height: ring.height * scale, paint },
    [0, 1 / 6, 1 / 3].map((moment) => [moment, 3]),
  );
};

/** A torch beside the stage. */
const torch: Effect = {
  width: 60,
  height: 200,
  frames: 4,
  paint(pen, moment) {
    const sway = Math.sin(moment * 2 * Math.PI);
    inked(pen, 'M-4 0H4L3 98H-3Z', sideways(pen, ramp('a8633a → 5a3220'), -4, 4));
    flame(pen, 0, -4, 15, 62 + 8 * Math.cos(moment * 2 * Math.PI), 6 * sway);
    inked(pen, 'M-19-8H19L11 12H-11Z', sideways(pen, GOLD_TEXT, 24, -24));
  },
};

/** Lights during the search for a match, by the end of their path. */
export const TOURNAMENT: Readonly<Record<string, Effect>> = {
  QT_001_1: landing('强敌现身', 44, 28),
  QT_001_2: landing('匹配成功', 44, 28),
  QT_001_3: glimmer(0.62),
  QT182_3: landing('迎战', 52, 46),
  QT182_4: landing('出战', 52, 46),
  QT182_5: torch,
  QT182_6: glimmer(1),
};
