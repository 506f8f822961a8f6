import { BUST, type Look, paintBust } from './bust';
import type { Drawing } from './Drawing';
import { paintHill } from './hill';
import { paintShape } from './paintShape';
import { CLOUD_CONTOUR, QUALITY_GROUND } from './palette';
import { paintFigure } from './people/figure';
import { downwards, outwards, ramp } from './ramp';

/** The top of each headgear in the field of the bust, where it rises above the usual. */
const TOPS: Partial<Record<Look['head'], number>> = {
  helm: -32,
  lion: -22,
  plumes: -23,
  flower: -12,
  crest: -32,
  feather: -32,
  horned: -17,
  kerchief: -7,
  pelt: -17,
  topknot: -15,
  wings: -40,
};

/** Fits head and shoulders into a square of that size. */
function paintHead(pen: CanvasRenderingContext2D, look: Look, size: number, view = 204): void {
  const top = Math.min(TOPS[look.head] ?? 0, -6) - 4;
  // A tall headgear makes the person a little smaller and takes the rest from the chest.
  const seen = view + (-top - 10) * 0.4;
  pen.scale(size / seen, size / seen);
  pen.translate(seen / 2 - 100, -top);
  paintBust(pen, look, { armDown: 38 + top });
}

/** Cards, the largest that show heads, are little wider. */
export const HEAD = 112;

/** Head and shoulders without a ground: for cells, cards and lists alike. */
export function headPicture(look: Look): Drawing {
  return {
    width: HEAD,
    height: HEAD,
    paint: (pen) => paintHead(pen, look, HEAD),
  };
}

/** A round head before its quality's ground. */
export function roundPicture(look: Look, quality = 0): Drawing {
  return {
    width: 100,
    height: 100,
    paint(pen) {
      pen.beginPath();
      pen.arc(50, 50, 50, 0, Math.PI * 2);
      pen.clip();
      paintGround(pen, 100, 100, quality);
      pen.translate(0, 3);
      paintHead(pen, look, 100, 180);
    },
  };
}

/** The field of a general's card; stars, name and marks are laid over its dark foot. */
export function cardPicture(look: Look, quality = 0): Drawing {
  const [width, height] = [136, 176];
  return {
    width,
    height,
    paint(pen) {
      pen.beginPath();
      pen.rect(0, 0, width, height);
      pen.clip();
      paintGround(pen, width, height, quality);
      paintFarHills(pen, width, height);
      pen.save();
      pen.translate(-0.01 * width, 0.115 * height);
      pen.scale((1.02 * width) / BUST.width, (1.02 * width) / BUST.width);
      paintBust(pen, look);
      pen.restore();
      pen.fillStyle = downwards(pen, FOOT, 0.55 * height, height);
      pen.fillRect(0, 0.55 * height, width, 0.45 * height);
    },
  };
}

const FOOT = [
  [0, 'rgba(18,10,8,0)'],
  [0.5, 'rgba(18,10,8,0.66)'],
  [1, 'rgba(18,10,8,0.88)'],
] as const;

function paintGround(
  pen: CanvasRenderingContext2D,
  width: number,
  height: number,
  quality: number,
): void {
  const colours = QUALITY_GROUND[quality] ?? QUALITY_GROUND[0];
  pen.fillStyle = outwards(pen, colours, width / 2, 0.38 * height, 0.72 * height);
  pen.fillRect(0, 0, width, height);
}

function paintFarHills(pen: CanvasRenderingContext2D, width: number, height: number): void {
  pen.fillStyle = 'rgba(255,255,255,0.13)';
  pen.beginPath();
  pen.arc(width / 2, 0.39 * height, 0.37 * width, 0, Math.PI * 2);
  pen.fill();
  const colours = ramp('1a0d16 → 1a0d16');
  pen.save();
  pen.globalAlpha = 0.16;
  const y = 0.8 * height;
  paintHill(pen, { x: 0.18 * width, y, halfWidth: 0.42 * width, height: 0.4 * height, colours });
  paintHill(pen, { x: 0.9 * width, y, halfWidth: 0.4 * width, height: 0.38 * height, colours });
  pen.restore();
}

/** Paper, a pale range and a cinnabar sun: what large portraits stand before. */
export const portraitGround: Drawing = {
  width: 300,
  height: 405,
  paint(pen) {
    const { width, height } = portraitGround;
    pen.beginPath();
    pen.rect(0, 0, width, height);
    pen.clip();
    pen.fillStyle = downwards(pen, ramp('f3e8c8 → ecdcb0 55 % → d9bf86'), 0, height);
    pen.fillRect(0, 0, width, height);
    pen.fillStyle = 'rgba(203,79,55,0.8)';
    pen.beginPath();
    pen.arc(0.54 * width, 0.33 * height, 0.31 * width, 0, Math.PI * 2);
    pen.fill();
    paintRange(pen);
  },
};

/** Figure down to the belt before that background, with everything that he carries. */
export function largePicture(look: Look): Drawing {
  const { width, height } = portraitGround;
  return {
    width,
    height,
    paint(pen) {
      portraitGround.paint(pen);
      pen.translate(width / 2 - 100 * FIGURE, FIGURE_TOP);
      pen.scale(FIGURE, FIGURE);
      paintFigure(pen, look);
    },
  };
}

const FIGURE = 1.22;
const FIGURE_TOP = 84;

const PALE: readonly (readonly [number, string])[] = [
  [0, '#7fa6a8'],
  [0.5, '#a9c3ae'],
  [1, 'rgba(224,210,166,0)'],
];

function paintRange(pen: CanvasRenderingContext2D): void {
  const hills = [
    [40, 90, 150],
    [262, 100, 135],
    [8, 54, 92],
    [95, 46, 60],
    [232, 42, 62],
    [296, 50, 88],
  ] as const;
  for (const [x, halfWidth, height] of hills) {
    const ridge = 'rgba(242,213,140,0.6)';
    paintHill(pen, { x, y: 245, halfWidth, height, colours: PALE, ridge });
  }
  paintShape(pen, 'cloud', { K: CLOUD_CONTOUR }, { x: 34, y: 250, scale: 0.42, opacity: 0.9 });
  paintShape(pen, 'cloud', { K: CLOUD_CONTOUR }, { x: 282, y: 262, scale: 0.36, opacity: 0.8 });
}
