/*
 * Builds the drawings for push buttons, window tabs and round buttons, mostly as tables filled
 * when the module loads. Loading only creates the drawings; a painter runs later, when its drawing
 * is painted. A push button goes from colour and height through buttonLook to button, which stacks
 * the colours of a Dress in layers, while round buttons and the close button share paintRound.
 * Constants that a table reads while loading must stand above it.
 */
import { line } from '../brush';
import type { Fill } from '../paintShape';
import { CINNABAR, GOLD_EDGE, LACQUER_DARKEST, VERDIGRIS, VERDIGRIS_EDGE } from '../palette';
import { faint, outwards, type Ramp, ramp } from '../ramp';
import { type KitDrawing, part } from './KitDrawing';
import { type Box, disc, fill, fillWithShadow, hollow, hollowLayers, SHADOW_SMALL } from './layers';

export type ButtonColour = 'gold' | 'red' | 'green';
export type ButtonHeight = 'row' | 'main' | 'start';
/**
 * For one height the three drawings agree in size, margin and slice, so one can replace another
 * without moving its surroundings.
 */
export type ButtonLook = Record<'normal' | 'pressed' | 'off', KitDrawing>;

interface Dress {
  face: Ramp;
  darkEdge: string;
  rim: Fill;
}

const DRESSES: Record<ButtonColour, Dress> = {
  gold: {
    face: ramp('ffeeb6 → f1c56c 46 % → d5983f 54 % → e8b75e'),
    darkEdge: '#55300f',
    rim: GOLD_EDGE,
  },
  red: {
    face: ramp('ea6f50 → c23f2c 46 % → 9a2a1d 54 % → b53a29'),
    darkEdge: '#3d0f0b',
    rim: GOLD_EDGE,
  },
  green: {
    face: ramp('6b9a95 → 3e706c 46 % → 2b5552 54 % → 3a6a66'),
    darkEdge: '#0f2422',
    rim: GOLD_EDGE,
  },
};
/**
 * Serves all three colours, so a gold, a red and a green button look the same when off.
 */
const OFF: Dress = {
  face: ramp('77706a → 57504b 46 % → 46403c 54 % → 524b46'),
  darkEdge: '#1f1a17',
  rim: '#6b6560',
};

const HEIGHTS: Record<ButtonHeight, number> = { row: 46, main: 58, start: 84 };

const MARGIN = 6;

function button(height: number, dress: Dress, pressed = false): KitDrawing {
  const radius = 0.16 * height;
  // The fixed border covers the corner and 8 more. At 'start' the radius is 0.16 × 84 = 13.44 and
  // the slice 21.44; part then adds the margin, which makes 27.44.
  const slice = radius + 8;
  return part({ width: 130, height, margin: MARGIN, slice }, (pen, box) => {
    // Moves all that follows 2 down, still inside the margin of 6; part restores the pen
    // afterwards.
    if (pressed) pen.translate(0, 2);
    const body = hollow(box, radius);
    if (pressed) fill(pen, body, box, '#0d0504');
    else fillWithShadow(pen, body, '#0d0504', SHADOW_SMALL);
    hollowLayers(pen, box, radius, [
      [1.5, dress.rim],
      [3.5, dress.darkEdge],
      [4.5, dress.face],
    ]);
    if (pressed) {
      hollowLayers(pen, box, radius, [[4.5, faint('#2a0d06', 0.34)]]);
      return;
    }
    pen.fillStyle = faint('#ffffff', 0.42);
    // Keeps equal distance from both sides: at 'row' the line starts at 13.86 and is 102.28 long,
    // which leaves 13.86 on the right.
    pen.fillRect(radius + 6.5, 5.7, box.width - 2 * radius - 13, 1.6);
  });
}

function buttonLook(colour: ButtonColour, height: ButtonHeight): ButtonLook {
  const pixels = HEIGHTS[height];
  return {
    normal: button(pixels, DRESSES[colour]),
    pressed: button(pixels, DRESSES[colour], true),
    off: button(pixels, OFF),
  };
}

function allHeights(colour: ButtonColour): Record<ButtonHeight, ButtonLook> {
  return {
    row: buttonLook(colour, 'row'),
    main: buttonLook(colour, 'main'),
    start: buttonLook(colour, 'start'),
  };
}

export const buttons: Record<ButtonColour, Record<ButtonHeight, ButtonLook>> = {
  gold: allHeights('gold'),
  red: allHeights('red'),
  green: allHeights('green'),
};

function tab(box: Box, rim: Fill, face: Ramp): KitDrawing {
  // The space above the box counts as height: y 4 and height 46 give 50, as for the selected top
  // tab. The painter uses this box, not the part's, to keep the offset.
  const height = box.y + box.height;
  return part({ width: box.width, height, slice: 16 }, (pen) =>
    hollowLayers(pen, box, 8, [
      [0, LACQUER_DARKEST],
      [1.2, rim],
      [3.8, face],
    ]),
  );
}

const TOP_TAB: Box = { x: 0, y: 0, width: 122, height: 50 };
const SIDE_TAB: Box = { x: 0, y: 0, width: 120, height: 54 };

/** Tabs along the top stand behind the window's frame; one at rest is 4 lower than the selected one. */
export const tabs = {
  top: tab({ ...TOP_TAB, y: 4, height: 46 }, VERDIGRIS_EDGE, VERDIGRIS),
  topSelected: tab(TOP_TAB, GOLD_EDGE, CINNABAR),
  side: tab(SIDE_TAB, VERDIGRIS_EDGE, VERDIGRIS),
  sideSelected: tab(SIDE_TAB, GOLD_EDGE, CINNABAR),
};

/**
 * Taken from the keys of ROUND_FACES, so a new face also demands an entry in rounds.
 */
export type RoundColour = keyof typeof ROUND_FACES;

/** Faces of the round buttons, lit from above. */
const ROUND_FACES = {
  dark: ramp('7a5238 → 4a2d1e 55 % → 24130c'),
  red: ramp('c9462f → 94281b 55 % → 4f110b'),
  green: ramp('3f8583 → 265b5c 55 % → 123133'),
  blue: ramp('3f7c9c → 24536f 55 % → 10293b'),
  purple: ramp('8a5cab → 5a3878 55 % → 2c1840'),
  bronze: ramp('a87a48 → 74502c 55 % → 3a2412'),
};

/**
 * Discs round one centre shrink step by step: radius 32 and ring 4 give 32, 30.5, 28 and 26.8, so
 * 2.5 of gold shows. Half the width serves as both centre coordinates, so the box must be square
 * and begin at 0, 0.
 */
function paintRound(pen: CanvasRenderingContext2D, box: Box, face: Ramp, ring: number): void {
  const radius = box.width / 2;
  fillWithShadow(pen, disc(radius, radius, radius), LACQUER_DARKEST, SHADOW_SMALL);
  fill(pen, disc(radius, radius, radius - 1.5), box, GOLD_EDGE);
  fill(pen, disc(radius, radius, radius - ring), box, '#1a0b07');
  pen.fillStyle = outwards(pen, face, radius, radius * 0.62, radius * 1.2);
  pen.fill(disc(radius, radius, radius - ring - 1.2));
}

function round(radius: number, face: Ramp, ring: number): KitDrawing {
  return part({ width: 2 * radius, height: 2 * radius, margin: MARGIN }, (pen, box) =>
    paintRound(pen, box, face, ring),
  );
}

/** Round buttons that carry a glyph. */
export const rounds: Record<RoundColour, KitDrawing> = {
  dark: round(32, ROUND_FACES.dark, 4),
  red: round(32, ROUND_FACES.red, 4),
  green: round(32, ROUND_FACES.green, 4),
  blue: round(32, ROUND_FACES.blue, 4),
  purple: round(32, ROUND_FACES.purple, 4),
  bronze: round(32, ROUND_FACES.bronze, 4),
};
/** The one great button of the main city. */
export const roundLarge = round(58, ROUND_FACES.red, 5.5);

export const closeButton = part({ width: 44, height: 44, margin: MARGIN }, (pen, box) => {
  paintRound(pen, box, ramp('d24a33 → a02c1d 55 % → 5c140d'), 3.6);
  const cross = new Path2D('M14.6 14.6L29.4 29.4M29.4 14.6L14.6 29.4');
  pen.lineCap = 'round';
  line(pen, cross, 7.4, '#4a0e0a');
  line(pen, cross, 4.2, '#fff3cf');
});
