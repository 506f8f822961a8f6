/*
 * Turns the name of a function into a drawing of its glyph in gold on a dark disc. Names without
 * an entry in the table give undefined, which the caller has to handle. The drawing moves the pen
 * and does not move it back, so whoever paints more afterwards must save and restore it.
 */
import type { Drawing } from '../../Drawing';
import { type Glyph, paintGlyph } from '../../glyph';
import { rounds } from '../../kit/buttons';
import { GOLD_ICON } from '../../palette';

/** Sign on the disc of each function that a building leads to. */
const SIGNS: Readonly<Record<string, Glyph>> = {
  appoint: 'tied-scroll',
  auto_sea: 'compass',
  book: 'secret-book',
  cast: 'flame',
  channel: 'treasure-map',
  crops: 'flying-flag',
  dispatch: 'wingfoot',
  draft: 'barracks-tent',
  drill: 'crossed-swords',
  elite: 'tiger-head',
  etched: 'broken-tablet',
  exchange: 'medal',
  feast: 'teapot',
  follower: 'three-friends',
  formation: 'star-formation',
  general: 'mounted-knight',
  harvest: 'wheat',
  intensify: 'anvil-impact',
  levy: 'coins',
  market: 'trade',
  nation: 'wax-seal',
  patrol: 'asian-lantern',
  port: 'shooner-sailboat',
  rebuild: 'big-wave',
  recruit: 'warlord-helmet',
  refine: 'gems',
  shop: 'shop',
  smelt: 'metal-bar',
  soul: 'spark-spirit',
  stage: 'bugle-call',
  supremacy: 'stone-throne',
  task: 'scroll-quill',
  tech: 'cog',
  tower: 'pagoda',
  work: 'gears',
};

const SIZE = 64;
const GLYPH = 40;

/** The dark disc of a function with its golden sign. */
export function entrySign(name: string): Drawing | undefined {
  const glyph = SIGNS[name];
  if (!glyph) return undefined;
  const { dark } = rounds;
  return {
    width: SIZE,
    height: SIZE,
    paint(pen) {
      // Shifts the disc's outer margin off the sheet, so that the disc itself begins at the
      // corner.
      pen.translate(-dark.margin, -dark.margin);
      dark.paint(pen);
      // Adding the margin undoes the first shift; the glyph then starts (64 - 40) / 2 = 12 from
      // each edge.
      const edge = dark.margin + (SIZE - GLYPH) / 2;
      pen.translate(edge, edge);
      paintGlyph(pen, glyph, GLYPH, GOLD_ICON);
    },
  };
}
