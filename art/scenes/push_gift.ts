/*
 * Paints a gift's board in two silks, a blossoming branch and a flame. The board is built from the
 * outside in: shadow, gold rim, silk, then two thin lines. The silk's painter fills more than the
 * board covers and relies on the clip set round it. Both boards share the same measures, so
 * whatever is laid on one fits the other.
 */
import { disc, glow, inside, line, type Pen, picture, rays, rect, shadowed } from '../brush';
import { dice } from '../dice';
import { hollow, inset } from '../kit/layers';
import { paintBlossoms } from '../land/festive';
import { flame } from '../land/fire';
import { weaveClouds } from '../paintShape';
import { GOLD_EDGE } from '../palette';
import { downwards, faint, outwards, type Ramp, ramp, sideways } from '../ramp';
import { type MountainTones, paintMassifs } from '../world/mountains';

/** The board of a gift, with room for its shadow. */
const BOARD = { x: 20, y: 16, width: 840, height: 420 };
const RIGHT = BOARD.x + BOARD.width;
const FOOT = BOARD.y + BOARD.height;
/** Position of the light behind the giver. */
const LIGHT = { x: 168, y: 214 };

interface Silk {
  field: Ramp;
  hills: MountainTones;
  rays: Ramp;
}

/** Cinnabar for those who rise, purple for those who rule. */
const SILKS = {
  level: {
    field: ramp('ffc060 → e26a30 20 % → a82a1c 48 % → 5a120d'),
    hills: {
      slope: ramp('8a2216d9 → 5e150ecc → 3a0c0800'),
      ridge: '#f6d07cc0',
      strokes: ['#2a080055', '#ffd08a26'],
    },
    rays: ramp('fff0b066 → ffd07033 50 % → ffb05000'),
  },
  ruler: {
    field: ramp('ffe0a0 → b070d0 20 % → 5c2f94 48 % → 281248'),
    hills: {
      slope: ramp('54288ad9 → 361a66cc → 1e0e3e00'),
      ridge: '#e8c8a0c0',
      strokes: ['#14082a55', '#e8c8ff26'],
    },
    rays: ramp('fff0c866 → e0b0ff33 50 % → a070ff00'),
  },
} satisfies Record<string, Silk>;

function paintField(pen: Pen, { field, hills, rays: tone }: Silk): void {
  const { x, y } = LIGHT;
  // The gradient and the rays start from the same point as the glow, so moving LIGHT moves all
  // three together.
  rect(pen, 0, 0, RIGHT, FOOT, outwards(pen, field, x, y, 760));
  pen.globalAlpha = 0.5;
  weaveClouds(pen, { left: BOARD.x, top: BOARD.y, right: RIGHT, bottom: FOOT });
  pen.globalAlpha = 1;
  rays(pen, x, y, { count: 18, reach: 720, half: 52, tone });
  glow(pen, x, y, 230, 0.5, '#ffd070');
  // The feet stand at 456, which is 20 below the board, so the clip hides where the hills end.
  paintMassifs(pen, hills, [
    [420, FOOT + 20, 190, 150],
    [640, FOOT + 20, 170, 190],
    [820, FOOT + 20, 160, 130],
  ]);
  const { between } = dice('gold dust');
  for (let grain = 0; grain < 170; grain++) {
    const strength = between(0.15, 0.75);
    disc(pen, between(20, RIGHT), between(20, FOOT), between(0.6, 2), faint('#ffe6a0', strength));
  }
  // Words and goods stand on a calmer ground.
  const calm = ramp('16060500 → 16060594 34 % → 160605a6 75 % → 16060566');
  // The shade starts from nothing at x 250, leaving the light at x 168 untouched, and is deepest
  // at 75 %, about x 707, where a6 gives 65 % opacity.
  rect(pen, 250, BOARD.y, RIGHT - 250, BOARD.height, sideways(pen, calm, 250, RIGHT));
}

const board = (silk: Silk) =>
  picture(RIGHT + 20, FOOT + 24, (pen) => {
    shadowed(pen, 14, 5, () => {
      pen.fillStyle = '#150a07';
      pen.fill(hollow(BOARD, 16));
    });
    pen.fillStyle = downwards(pen, GOLD_EDGE, BOARD.y, FOOT);
    // The insets make the frame: 2 pixels of the dark shape stay visible, then 5 of gold up to the
    // silk at 7. The line drawn at 7 afterwards covers the seam between gold and silk.
    pen.fill(hollow(inset(BOARD, 2), 16));
    inside(pen, hollow(inset(BOARD, 7), 15), () => paintField(pen, silk));
    line(pen, hollow(inset(BOARD, 7), 15), 2.4, '#2a0d07');
    line(pen, hollow(inset(BOARD, 12), 14), 1.3, faint('#ffe2a0', 0.55));
  });

/** Branch that grows from the upper right corner and sways round it. */
const bough = picture(230, 120, (pen) => paintBlossoms(pen, 204, 26, -0.92));

/** The flame of a bowl, its foot in the middle below. */
const fire = picture(80, 100, (pen) => {
  glow(pen, 40, 58, 40, 0.7, '#ff9a3c');
  // The two low flames come first, so that the tall one in the middle burns in front of them.
  for (const [x, wide, tall, lean] of [
    [28, 11, 42, -8],
    [53, 11, 46, 8],
    [40, 16, 74, 2],
  ] as const)
    flame(pen, x, 92, wide, tall, lean);
});

export default {
  board: { level: board(SILKS.level), ruler: board(SILKS.ruler) },
  bough,
  fire,
};
