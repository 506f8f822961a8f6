/*
 * Paints the inside of a smelting house with a burning furnace and a mould full of bronze. FIRE is
 * the point that ties the scene together: the warmth of the bricks, the furnace, the stream, the
 * glow and the dark edges are placed from it. The room comes first, then the tools, the furnace
 * and the mould, and light and shade go over the whole at the end.
 */
import {
  glow,
  inked,
  inside,
  line,
  oval,
  type Pen,
  rect,
  SCREEN,
  screenPicture,
  shadowed,
  veil,
} from '../brush';
import { dice } from '../dice';
import { flame } from '../land/fire';
import { paintBeam, paintColumn } from '../land/rooms';
import { GOLD_EDGE, INK } from '../palette';
import { downwards, faint, outwards, ramp, sideways } from '../ramp';
import { placeThing } from '../things/paintThing';

const { left: LEFT, width: WIDTH } = SCREEN;
const RIGHT = LEFT + WIDTH;
const FLOOR = 560;
/** The middle of the furnace, and the height of its mouth. */
const FIRE = { x: 420, y: 470 };

/** Large bricks, warmer near the furnace. */
function paintWall(pen: Pen): void {
  veil(pen, downwards(pen, ramp('2c1712 → 54291b 60 % → 2a130d'), 80, FLOOR));
  const { between } = dice('smelting house');
  for (let row = 0; row < 9; row++) {
    for (let stone = 0; stone < 16; stone++) {
      // Odd rows start half a brick further left, so that the joints don't line up.
      const [x, y] = [LEFT + stone * 104 - (row % 2) * 52, 126 + row * 48];
      // Falls from 1 at the fire to 0 at a distance of 520, measured from the middle of the brick.
      // Halfway, at 260, it is 0.5, and the brick's opacity becomes 0.07 + 0.17 plus up to 0.05 by
      // chance.
      const near = Math.max(0, 1 - Math.hypot(x + 52 - FIRE.x, y + 24 - FIRE.y) / 520);
      rect(pen, x + 2, y + 2, 100, 44, faint('#e8844a', 0.07 + near * 0.34 + between(0, 0.05)));
      rect(pen, x + 2, y + 2, 100, 2.4, faint('#ffd9a0', 0.06 + near * 0.14));
    }
  }
  rect(
    pen,
    LEFT,
    FLOOR,
    WIDTH,
    400,
    downwards(pen, ramp('6a3a24 → 3a1c12 60 % → 1f0d08'), FLOOR, 760),
  );
  line(pen, `M${LEFT} ${FLOOR}H${RIGHT}`, 5, INK);
}

/** The furnace of clay, bound with bronze; the fire looks out of its mouth and its top. */
function paintFurnace(pen: Pen): void {
  const { x, y } = FIRE;
  const foot = FLOOR + 44;
  for (const [side, tall, lean] of [
    [-34, 74, -8],
    [34, 78, 10],
    [0, 104, 2],
  ] as const) {
    // These flames start at y 226, below the furnace's upper edge at 214. Painted before the body,
    // they lose their feet behind it.
    flame(pen, x + side, 226, 22, tall, lean);
  }
  const body = `M${x - 74} 214H${x + 74}C${x + 84} 300 ${x + 152} 380 ${x + 160} ${foot}H${x - 160}C${x - 152} 380 ${x - 84} 300 ${x - 74} 214Z`;
  // This first pass is there for the shadow; the clay covers its ink right afterwards.
  shadowed(pen, 24, 8, () => inked(pen, body, INK, 3));
  const clay = ramp('4e2c20 → a8674a 24 % → c4855e 42 % → 8a4c34 70 % → 3e2018');
  inked(pen, body, sideways(pen, clay, x - 160, x + 160), 3);
  // The bronze bands are plain rectangles, 340 wide, and wider than the furnace. The clip gives
  // them its curved sides.
  inside(pen, new Path2D(body), () => {
    for (const [top, height] of [
      [214, 22],
      [308, 16],
      [foot - 34, 34],
    ] as const) {
      rect(pen, x - 170, top - 2, 340, height + 4, INK);
      rect(
        pen,
        x - 170,
        top,
        340,
        height,
        sideways(
          pen,
          ramp('5c3518 → e0ae55 36 % → f5d79c 48 % → 8a5a24 74 % → 4a2a12'),
          x - 160,
          x + 160,
        ),
      );
    }
  });
  // A positive inset narrows the arch and a negative one widens it, while the foot stays at y +
  // 84. The radius is half the width, so the top remains a true half circle: 86 for the frame at
  // -12, 74 for the opening.
  const mouth = (by: number) =>
    `M${x - 74 + by} ${y + 84}V${y - 6}A${74 - by} ${74 - by} 0 0 1 ${x + 74 - by} ${y - 6}V${y + 84}Z`;
  inked(pen, mouth(-12), downwards(pen, GOLD_EDGE, y - 90, y + 84), 3);
  inked(
    pen,
    mouth(0),
    outwards(pen, ramp('fff6c8 → ffc44e 30 % → f0701e 62 % → 8a2210'), x, y + 40, 110),
    3,
  );
  inside(pen, new Path2D(mouth(2)), () => {
    for (const [side, tall, lean] of [
      [-46, 78, 8],
      [46, 84, -8],
      [-18, 104, -4],
      [20, 110, 6],
    ] as const) {
      // The flames start 4 below the opening, so the clip hides their feet.
      flame(pen, x + side, y + 88, 22, tall, lean);
    }
  });
}

/** Molten bronze runs from the mouth into its mould. */
function paintMould(pen: Pen): void {
  const { x, y } = FIRE;
  const hot = ramp('fff6c8 → ffb43c 50 % → ee6a1f');
  inked(
    pen,
    `M${x - 16} ${y + 84}H${x + 16}L${x + 26} ${y + 128}H${x - 26}Z`,
    downwards(pen, hot, y + 84, y + 128),
    2.6,
  );
  inked(
    pen,
    `M${x - 120} ${y + 124}H${x + 120}L${x + 106} ${y + 172}H${x - 106}Z`,
    downwards(pen, ramp('a89a86 → 6c5f52 50 % → 3a312a'), y + 124, y + 172),
    3,
  );
  // The pool must come after the stream and the mould, because it covers the place where both
  // meet, between y + 124 and y + 128.
  inked(pen, oval(x, y + 130, 84, 11), outwards(pen, hot, x, y + 130, 80), 2.6);
}

/** The smelting house. */
const house = screenPicture((pen) => {
  paintWall(pen);
  paintBeam(pen, LEFT, RIGHT, 92, { height: 34 });
  for (const column of [30, 700]) {
    paintColumn(pen, column, 13, 126, FLOOR + 16, { rings: [14, 26] });
  }
  placeThing(pen, 'bellows', { x: 228, y: 540, scale: 1.7 });
  placeThing(pen, 'ore', { x: 612, y: 574, scale: 0.9, made: { metal: 'copper' } });
  placeThing(pen, 'ore', { x: 660, y: 590, scale: 0.7, made: { metal: 'patina' } });
  paintFurnace(pen);
  paintMould(pen);
  glow(pen, FIRE.x, FIRE.y + 30, 360, 0.5, '#ff9a3a');
  veil(pen, outwards(pen, ramp('0f070500 → 0f070500 46 % → 0f0705c4'), FIRE.x, 400, 820));
});

export default { house };
