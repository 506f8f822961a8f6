/*
 * Supplies the frames for the world boss scene, looked up by atlas path. The name behind the
 * folder picks a clip from a table, and a name without a clip goes on to the boss's body parts.
 * Clips are functions, so frames are built only when asked for. Both blows combine the same trail
 * of light and burst of dust, timed so that the dust starts just before the trail's tip arrives.
 */
import { demonParts } from '../beasts/demons';
import { disc } from '../brush';
import type { Drawing } from '../Drawing';
import { paintRelief } from '../people/relief';
import { faint } from '../ramp';
import { fighterLoop } from '../troops/fighter';
import { type Effect, framesOf } from './Effect';
import { arcStroke, easeOut, glow, type Pen, scatter, span, spark, TURN } from './strokes';

/** The scene of the world boss: his parts, his crest, his blows, and the riders who charge him. */

/** Flames stand on his head. */
const crest: Effect = {
  width: 150,
  height: 150,
  frames: 6,
  paint(pen, t) {
    pen.scale(1.37, 1.37);
    pen.translate(-98, -14);
    // The shift is 0 at y 56 and grows upward, about 3.5 at most at y 14, so the flames keep their
    // roots while their tips sway.
    const sway = (x: number, y: number) =>
      [x + Math.sin(t * TURN + y / 13) * ((56 - y) / 12), y] as const;
    paintRelief(pen, 'ox.crest', { X: '#b8382a' }, { warp: sway });
  },
};

/** Embers rise round him as long as he only stands there. */
const embers: Effect = {
  width: 660,
  height: 260,
  frames: 10,
  paint(pen, t) {
    scatter('embers', 34, (across, up, born) => {
      const age = (t + born) % 1;
      // An ember climbs 190 in its life and shrinks to nothing on the way, so it can start again
      // below unnoticed.
      const [x, y] = [across * 300 + 12 * Math.sin(age * 5 + born * 9), 100 + up * 24 - age * 190];
      glow(pen, x, y, 11 * (1 - age), '#ff9a3a', 0.7);
      disc(pen, x, y, 2.4 * (1 - age), '#ffe6a0');
    });
  },
};

/** The light that a blade leaves behind, and what flies up where it strikes. */
function paintBlow(pen: Pen, t: number, from: number, sweep: number, colour: string): void {
  // The tip runs ahead and the tail follows later; only the arc between them shines. For the axe
  // at t 0.5 the tip is at the end, 0.2 turns, while the tail is about halfway, near 0.41.
  const tip = easeOut(span(t, 0.3, 0.5));
  const tail = easeOut(span(t, 0.42, 0.8));
  const fade = 1 - span(t, 0.6, 1);
  // Both are 0 up to t 0.3 and 1 from 0.8 on, so there is no arc to paint.
  if (tip <= tail) return;
  const arc = { from: from + sweep * tail, sweep: sweep * (tip - tail) };
  arcStroke(pen, { ...arc, radius: 176, width: 92 }, faint(colour, 0.5 * fade));
  arcStroke(pen, { ...arc, radius: 182, width: 46 }, faint('#fff6d8', 0.95 * fade));
}

function paintDust(pen: Pen, t: number, x: number, y: number): void {
  const burst = span(t, 0.46, 1);
  // Without this the glow would stand at full size before the blow, since it is largest at burst
  // 0.
  if (burst === 0) return;
  glow(pen, x, y, 110 * (1 - burst), '#ffd08a', 0.9);
  scatter('blow', 14, (across, _up, born) => {
    // The factor 3.1 is just short of half a turn, so the dust goes up and comes almost back to
    // the ground.
    const [reach, height] = [across * 130 * easeOut(burst), 90 * born * Math.sin(burst * 3.1)];
    disc(pen, x + reach, y - height, 5 + 9 * burst, faint('#e8c890', 0.7 * (1 - burst)));
    spark(pen, x + reach * 1.2, y - height * 1.3, 9 * (1 - burst), '#fff0c0');
  });
}

const axeBlow: Effect = {
  width: 460,
  height: 440,
  frames: 10,
  paint(pen, t) {
    paintBlow(pen, t, 0.62, -0.42, '#ff8a3c');
    paintDust(pen, t, -10, 176);
  },
};

const bladeBlow: Effect = {
  width: 820,
  height: 400,
  frames: 10,
  paint(pen, t) {
    for (const side of [-1, 1]) {
      pen.save();
      // Mirroring comes before the shift, so the second blade swings round -180 as an exact
      // reflection of the first.
      pen.scale(side, 1);
      pen.translate(180, 20);
      paintBlow(pen, t, 0.3, -0.46, '#7ad0e8');
      paintDust(pen, t, 70, 140);
      pen.restore();
    }
  },
};

/**
 * Takes its action type from fighterLoop, so an action unknown there does not compile.
 */
const rider = (action: Parameters<typeof fighterLoop>[1]) =>
  fighterLoop('lance_teal', action, 1.5, 'left');

/**
 * The closing slash belongs to it: the name is what remains after cutting off this length.
 */
const FOLDER = 'anim/module/world_boss/';

/** Frames of a world boss by the path of the atlas. */
export function worldBossFrames(path: string): Record<string, Drawing> | undefined {
  if (!path.startsWith(FOLDER)) return undefined;
  const name = path.slice(FOLDER.length);
  return CLIPS[name]?.() ?? demonParts(name);
}

/**
 * Declared below the function that reads it, which works because the table is read only when that
 * function is called, after the module has loaded.
 */
const CLIPS: Readonly<Record<string, () => Record<string, Drawing>>> = {
  crest: () => framesOf(crest),
  boss_stand: () => framesOf(embers),
  boss_atk1: () => framesOf(axeBlow),
  boss_atk2: () => framesOf(bladeBlow),
  soldier_stand: () => rider('idle'),
  soldier_run: () => rider('walk'),
  soldier_atk: () => rider('attack'),
  soldier_hit: () => rider('dead'),
};
