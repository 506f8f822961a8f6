import { line } from '../brush';
import { paintHill } from '../hill';
import { type Fill, paintShape, paintTile } from '../paintShape';
import {
  GOLD_EDGE,
  GOLD_TEXT,
  HAIRLINE,
  LACQUER,
  LACQUER_DARKEST,
  PAPER,
  WELL_RIM,
} from '../palette';
import { downwards, faint, outwards, ramp, sideways } from '../ramp';
import { type KitDrawing, part } from './KitDrawing';
import {
  type Box,
  disc,
  fill,
  fillWithShadow,
  hollow,
  hollowLayers,
  inset,
  pointed,
  SHADOW_LARGE,
  SHADOW_SMALL,
} from './layers';

const PANEL_RADIUS = 12;
const PANEL_MARGIN = 12;

type Corner = readonly [right: boolean, bottom: boolean];
const LOWER_CORNERS: readonly Corner[] = [
  [false, true],
  [true, true],
];
const ALL_CORNERS: readonly Corner[] = [[false, false], [true, false], ...LOWER_CORNERS];

/** Paints an ornament that is drawn for the upper left corner into others, mirrored. */
function atCorners(
  pen: CanvasRenderingContext2D,
  { x, y, width, height }: Box,
  corners: readonly Corner[],
  paint: () => void,
): void {
  for (const [right, bottom] of corners) {
    pen.save();
    pen.translate(right ? x + width : x, bottom ? y + height : y);
    pen.scale(right ? -1 : 1, bottom ? -1 : 1);
    paint();
    pen.restore();
  }
}

function paintPanel(pen: CanvasRenderingContext2D, box: Box): void {
  fillWithShadow(pen, hollow(box, PANEL_RADIUS), '#150a07', SHADOW_LARGE);
  hollowLayers(pen, box, PANEL_RADIUS, [
    [2, GOLD_EDGE],
    [5, '#1a0d09'],
    [6.5, LACQUER],
  ]);
  pen.save();
  pen.clip(hollow(inset(box, 6.5), PANEL_RADIUS));
  paintTile(pen, 'grain', { left: 0, top: 0, right: box.width, bottom: box.height });
  pen.restore();
  line(pen, hollow(inset(box, 11), PANEL_RADIUS), 1.2, HAIRLINE);
}

function panelWith(frets: readonly Corner[], width: number, height: number): KitDrawing {
  return part({ width, height, margin: PANEL_MARGIN, slice: 40 }, (pen, box) => {
    paintPanel(pen, box);
    atCorners(pen, inset(box, 15), frets, () => paintShape(pen, 'fret', {}, { scale: 0.62 }));
  });
}

/** Panel for dialogs, with space for a title plaque and a close button on the upper edge. */
export const panel = panelWith(LOWER_CORNERS, 620, 420);
export const panelFretted = panelWith(ALL_CORNERS, 620, 420);
/** Panel for tips and other small windows. */
export const panelPlain = panelWith([], 350, 420);

/** The gold fitting on a window's corner, held by a stud. */
function paintCap(pen: CanvasRenderingContext2D): void {
  const bar = (end: number) => new Path2D(`M3.5 ${end}V12A8.5 8.5 0 0 0 12 3.5H${end}`);
  const gold = pen.createLinearGradient(0, 0, 44, 44);
  for (const [place, colour] of ramp('ffefb4 → e9bd69 → d8a552')) gold.addColorStop(place, colour);
  line(pen, bar(62), 10, '#150a07');
  line(pen, bar(60.5), 6.8, gold);
  fill(pen, disc(3, 3, 7.5), { x: 0, y: 0, width: 6, height: 6 }, '#150a07');
  pen.fillStyle = outwards(pen, ramp('ffefb4 → c98f45 45 % → 5a3616'), 1.5, 1, 8);
  pen.fill(disc(3, 3, 6));
}

export const windowFrame = part(
  { width: 1256, height: 600, margin: PANEL_MARGIN, slice: 64 },
  (pen, box) => {
    paintPanel(pen, box);
    atCorners(pen, box, ALL_CORNERS, () => paintCap(pen));
  },
);

/** Frame of a large picture, of whose edge it covers 9 pixels. */
export const pictureFrame = part({ width: 160, height: 160, slice: 30 }, (pen, box) => {
  const ring = (outer: number, inner: number) => {
    const path = hollow(inset(box, outer), PANEL_RADIUS);
    path.addPath(hollow(inset(box, inner), PANEL_RADIUS));
    return path;
  };
  pen.fillStyle = '#150a07';
  pen.fill(ring(0, 9), 'evenodd');
  pen.fillStyle = downwards(pen, GOLD_EDGE, 0, box.height);
  pen.fill(ring(1.5, 5), 'evenodd');
  line(pen, hollow(inset(box, 7), PANEL_RADIUS), 1.2, '#8a5f32');
});

/** Groups contents inside a panel. */
export const well = part({ width: 120, height: 120, slice: 12 }, (pen, box) => {
  pen.globalAlpha = 0.82;
  fill(pen, hollow(box, 8), box, ramp('120a08 → 1d120d'));
  pen.globalAlpha = 1;
  line(pen, hollow(inset(box, 0.75), 8), 1.5, WELL_RIM);
});

function row(ground: string, rim: string): KitDrawing {
  return part({ width: 240, height: 76, slice: 12 }, (pen, box) => {
    fill(pen, hollow(box, 7), box, ramp(ground));
    line(pen, hollow(inset(box, 0.75), 7), 1.5, rim);
  });
}

export const listRow = row('3a251a → 261710', WELL_RIM);
export const listRowSelected = row('7a2a1c → 471410', '#eec77a');
export const listRowOwn = row('31504c → 1c302e', WELL_RIM);

/** Sets off every second line of a table. */
export const stripe = part({ width: 16, height: 16, slice: 4 }, (pen, box) => {
  pen.fillStyle = faint('#d6a257', 0.07);
  pen.fillRect(0, 0, box.width, box.height);
});

/** Title plaque on the upper edge of a dialog. */
export const titlePlaque = part(
  { width: 264, height: 56, margin: PANEL_MARGIN, slice: [36, 12, 36, 12] },
  (pen, box) => {
    fillWithShadow(pen, pointed(box, 18), LACQUER_DARKEST, SHADOW_LARGE);
    fill(pen, pointed(box, 18, 2), inset(box, 2), GOLD_EDGE);
    fill(pen, pointed(box, 18, 5.5), box, '#2a0906');
    fill(pen, pointed(box, 18, 7), inset(box, 7), ramp('b83a28 → 8d2419 → 5a120d'));
    for (const x of [26, box.width - 26]) {
      const stud = { x: x - 4, y: box.height / 2 - 4, width: 8, height: 8 };
      fill(pen, disc(x, box.height / 2, 4), stud, GOLD_TEXT);
    }
  },
);

/** Band behind a section's title: a gold edge on the left, cinnabar that fades to the right. */
export const heading = part({ width: 400, height: 32, slice: [6, 4, 4, 4] }, (pen, box) => {
  pen.fillStyle = sideways(pen, fading('#8d2419', 0.9, 0), 4, box.width);
  pen.fillRect(4, 0, box.width - 4, box.height);
  pen.fillStyle = downwards(pen, GOLD_EDGE, 0, box.height);
  pen.fillRect(0, 0, 4, box.height);
});

/** Band behind a number that is the main thing on a screen, such as the fight power. */
export const valueBand = part({ width: 420, height: 44, slice: [24, 4, 24, 4] }, (pen, box) => {
  const stops = [
    [0, faint('#8d2419', 0.2)],
    [0.3, faint('#8d2419', 0.95)],
    [0.7, faint('#8d2419', 0.95)],
    [1, faint('#8d2419', 0.2)],
  ] as const;
  pen.fillStyle = sideways(pen, stops, 0, box.width);
  pen.fill(pointed(box, 20));
});

/** The bar along the upper edge of the screen. */
export const headBar = part({ width: 1280, height: 61 }, (pen, { width }) => {
  pen.fillStyle = downwards(pen, ramp('4a2c1d → 2c1a11 45 % → 1a0f0b'), 0, 57);
  pen.fillRect(0, 0, width, 57);
  paintTile(pen, 'grain', { left: 0, top: 0, right: width, bottom: 57 });
  pen.fillStyle = sideways(pen, ramp('7e4f23 → ffefb4 40 % → e9bd69 60 % → 7e4f23'), 0, width);
  pen.fillRect(0, 57, width, 3);
  pen.fillStyle = LACQUER_DARKEST;
  pen.fillRect(0, 60, width, 1);
});

/** The cinnabar flag at the left end of the head bar that carries a window's title. */
export const headFlag = part({ width: 214, height: 57, slice: [8, 4, 32, 4] }, (pen, box) => {
  const cloth = new Path2D(`M0 0H${box.width}L${box.width - 24} 57H0Z`);
  fill(pen, cloth, box, ramp('98291c → 49110c'));
  const edge = new Path2D(`M${box.width - 1} 0L${box.width - 25} 57`);
  line(pen, edge, 2.4, downwards(pen, ramp('ffe7a6 → c98f45'), 0, 57));
});

/** The amount of one resource, or a cost. */
export const chip = part({ width: 154, height: 34, slice: 10 }, (pen, box) => {
  fill(pen, hollow(box, 7), box, faint('#120a07', 0.8));
  line(pen, hollow(inset(box, 0.75), 7), 1.5, downwards(pen, GOLD_EDGE, 0, box.height));
});

function goldPlate(width: number, height: number, radius: number, face: Fill): KitDrawing {
  return part({ width, height, margin: 6, slice: radius + 6 }, (pen, box) => {
    fillWithShadow(pen, hollow(box, radius), LACQUER_DARKEST, SHADOW_SMALL);
    hollowLayers(pen, box, radius, [
      [1.5, GOLD_EDGE],
      [3.5, '#1a0d09'],
      [4.5, face],
    ]);
  });
}

/** A small lacquered plate that lies on a picture: names of buildings, chosen server. */
export const plate = goldPlate(120, 30, 7, ramp('3d251a → 1b100c'));
export const tooltip = goldPlate(160, 60, 8, LACQUER);

/** Carries short news over everything else. */
export const toastBand = part({ width: 700, height: 48 }, (pen, { width, height }) => {
  const band = (colour: string, opacity: number) =>
    [
      [0, faint(colour, 0)],
      [0.25, faint(colour, opacity)],
      [0.75, faint(colour, opacity)],
      [1, faint(colour, 0)],
    ] as const;
  pen.fillStyle = sideways(pen, band('#120806', 0.96), 0, width);
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = sideways(pen, band('#f0c974', 0.95), 0, width);
  pen.fillRect(0, 0, width, 1.4);
  pen.fillRect(0, height - 1.4, width, 1.4);
});

/** Coloured light over the upper part of a tip; white, so that the quality's colour can tint it. */
export const tipGlow = part({ width: 350, height: 112, slice: [20, 20, 20, 4] }, (pen, box) => {
  const face = inset(box, 6.5);
  pen.beginPath();
  pen.rect(0, 0, box.width, box.height);
  pen.clip();
  fill(
    pen,
    hollow({ ...face, height: box.height * 2 }, PANEL_RADIUS),
    box,
    fading('#ffffff', 0.64, 0.14),
  );
});

/** Paper for letters and scrolls. */
export const paper = part({ width: 240, height: 160, margin: 6, slice: 24 }, (pen, box) => {
  fillWithShadow(pen, hollow(box, 9), '#3a2416', SHADOW_SMALL);
  hollowLayers(pen, box, 9, [[1.6, PAPER]]);
  line(pen, hollow(inset(box, 6), 9), 1.2, faint('#8a6034', 0.5));
});

/** Speech bubble whose tail points down to the left. */
export const speechBubble = part(
  { width: 220, height: 90, margin: 8, slice: [52, 16, 16, 26] },
  (pen, box) => {
    const body = hollow({ ...box, height: box.height - 14 }, 9);
    const tail = new Path2D(`M24 ${box.height - 16}L20 ${box.height}L44 ${box.height - 16}Z`);
    fillWithShadow(pen, body, '#3a2416', SHADOW_SMALL);
    line(pen, tail, 3.2, '#3a2416');
    hollowLayers(pen, { ...box, height: box.height - 14 }, 9, [[1.6, PAPER]]);
    fill(pen, tail, box, PAPER[PAPER.length - 1]![1]);
  },
);

/** A thin line between the sections of a text. */
export const divider = part({ width: 120, height: 1.5, slice: [4, 0, 4, 0] }, (pen, box) => {
  pen.fillStyle = WELL_RIM;
  pen.fillRect(0, 0, box.width, box.height);
});

/** Darkens everything under a dialog. */
export const dim = part({ width: 16, height: 16, slice: 4 }, (pen, box) => {
  pen.fillStyle = faint('#0f0705', 0.76);
  pen.fillRect(0, 0, box.width, box.height);
});

function fading(colour: string, from: number, to: number) {
  return [
    [0, faint(colour, from)],
    [1, faint(colour, to)],
  ] as const;
}

/** Background behind windows: hills at night. */
export const nightHills = part({ width: 1280, height: 720 }, (pen, { width, height }) => {
  pen.fillStyle = downwards(pen, ramp('2b3a3a → 1d2626 → 120f0d'), 0, height);
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = outwards(pen, fading('#d8cba8', 0.22, 0), 980, 136, 110);
  pen.fillRect(840, 0, 280, 280);
  fill(pen, disc(980, 136, 40), { x: 0, y: 96, width: 0, height: 80 }, faint('#cfc4a4', 0.4));
  const ranges = [
    { y: 460, halfWidth: 250, height: 260, feet: [90, 420, 800, 1170], colour: '#2f4a4c' },
    { y: 600, halfWidth: 230, height: 230, feet: [-10, 280, 620, 960, 1280], colour: '#263837' },
    { y: 740, halfWidth: 260, height: 200, feet: [120, 500, 860, 1200], colour: '#1b2423' },
  ];
  for (const { feet, colour, ...hill } of ranges) {
    const colours = [
      [0, colour],
      [1, faint(colour, 0)],
    ] as const;
    for (const x of feet) paintHill(pen, { ...hill, x, colours });
  }
});
