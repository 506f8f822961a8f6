/*
 * Paints one wide picture of a camp where recruits are registered. Everything is laid down from
 * far to near: land, stockade, tents, troops, light, goods, recruits, the clerk and at last his
 * desk. That order alone decides what hides what between these steps, so a new object must be
 * inserted at its depth.
 */
import { inked, line, type Pen, picture, softLight } from '../brush';
import { dice } from '../dice';
import { lookOf } from '../faces';
import { paintStockade } from '../land/stockade';
import { INK } from '../palette';
import { paintStanding } from '../people/figure';
import { downwards, ramp } from '../ramp';
import { soldierOf } from '../soldier';
import { paintRanks, standard } from '../troops/ranks';
import { paintPlaced, stand } from '../world/Piece';
import { crates, jars, tent, weaponRack } from '../world/props';
import { LANDS, Landscape } from '../world/scenes/Landscape';

/** Recruits; the first in the line comes last. */
const RECRUITS = [
  ['tan ochre robe band soft stubble', 84, 0.64],
  ['light green robe bun soft slim', 214, 0.66],
  ['ruddy blue robe band fierce full', 346, 0.69],
] as const;

/** A desk with the roll of names, a brush and an ink stone; the middle of its foot at 0, 0. */
function paintDesk(pen: Pen): void {
  inked(pen, 'M-128 6H128L140 20H-140Z', 'rgba(36,26,20,0.25)', 0);
  inked(pen, 'M-120-92H120V8H-120Z', downwards(pen, ramp('a8382a → 6c1a14'), -92, 8), 2.6);
  line(pen, 'M-112-74H112M-112-10H112', 2.4, '#e9bd69');
  // The top overlaps the front by 2 and juts out at least 12 on each side.
  inked(pen, 'M-132-108H132L138-90H-138Z', downwards(pen, ramp('b8824c → 7a4a2a'), -108, -90), 2.6);
  inked(pen, 'M-84-116H30L36-102H-92Z', '#f3e6c2', 2);
  line(pen, 'M-70-112H14M-74-107H20', 1.4, INK);
  inked(pen, 'M-96-118Q-88-122-84-116L-92-102Q-100-104-96-118Z', '#c9a86a', 1.8);
  inked(pen, 'M62-116H92L96-104H58Z', '#3a3432', 1.8);
  line(pen, 'M74-110L104-150', 5, INK);
  // Starts a little higher than the ink below it, so the brush keeps a dark tip.
  line(pen, 'M76-113L104-150', 2.6, '#c9a26a');
}

/** Camp with a clerk who registers recruits, and soldiers in ranks behind him. */
const camp = picture(1232, 576, (pen) => {
  const earth = {
    ground: ramp('ddcb98 → c9b076 45 % → a98d56'),
    marks: ['#7a7440', '#faeec4'],
  } as const;
  pen.save();
  pen.translate(-140, -216);
  pen.scale(0.9, 0.9);
  // The earth is spread after the plain, so its ground and marks replace those of the plain.
  new Landscape(pen, { ...LANDS.plain, ...earth, relief: 1 }, dice('draft')).paint();
  pen.restore();
  // Runs past both edges of the picture, which is 1232 wide, so that no end of the fence is seen.
  paintStockade(pen, {
    from: -20,
    to: 1260,
    top: 96,
    foot: 160,
    step: 15,
    wood: ramp('c79a66 → a2744a → 6f4a2e'),
    rails: [118, 144],
  });
  paintPlaced(
    pen,
    [
      stand(tent('#cfc39c'), 90, 214, 2),
      stand(tent('#d9c79a'), 236, 200, 1.9),
      stand(weaponRack, 344, 218, 1.8),
      stand(standard('募', '#a5281b', 3.1), 452, 352),
    ],
    'autumn',
  );
  for (const [kind, x, y] of [
    ['spear_teal', 480, 232],
    ['bow_teal', 660, 240],
    ['spear_teal', 850, 236],
  ] as const) {
    // The ranks are given no position, so the origin moves to each troop, and the restore keeps
    // the moves from adding up.
    pen.save();
    pen.translate(x, y);
    paintRanks(pen, soldierOf(kind), {
      files: 4,
      ranks: 2,
      toSide: [34, 0],
      toBack: [10, 26],
      scale: 1.35,
    });
    pen.restore();
  }
  // Falls on the troops and the ground but not on the people, who are painted later.
  softLight(pen, 400, 470, 420, 0.6, '#f6e8be', 0.5);
  paintPlaced(pen, [stand(jars, 52, 470, 1.8), stand(crates, 742, 520, 2)], 'autumn');
  // The line slopes down towards the desk: x = 84 stands at about 519 and x = 346 at about 540,
  // with the scale growing as well.
  for (const [words, x, scale] of RECRUITS)
    paintStanding(pen, lookOf(words), { x, y: 512 + x * 0.08, scale });
  // His feet are lower than the foot of the desk, 580 against 560, yet he sits behind it because
  // the desk is painted over him.
  paintStanding(pen, lookOf('fair red mail helm steel goatee scroll'), {
    x: 610,
    y: 580,
    scale: 0.82,
    turned: true,
  });
  // This move is not undone, so anything added after the desk would be placed relative to it.
  pen.translate(580, 560);
  paintDesk(pen);
});

export default { camp };
