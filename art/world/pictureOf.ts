import type { Drawing } from '../Drawing';
import type { Piece } from './Piece';
import type { Season } from './seasons';

/** Room round a piece for the contour it gets when it is touched. */
const MARGIN = 3;
const GLOW = '#ffe08a';
const CONTOUR = 2.2;

/** The picture's rectangle round the foot of the piece, in whole pixels. */
function frameOf({ box: { left, top, right, bottom } }: Piece) {
  const [x, y] = [Math.floor(left) - MARGIN, Math.floor(top) - MARGIN];
  return { x, y, width: Math.ceil(right) + MARGIN - x, height: Math.ceil(bottom) + MARGIN - y };
}

/** The picture of a piece alone, as large as the piece reaches. */
export function pictureOf(piece: Piece, season: Season = 'spring'): Drawing {
  const { x, y, width, height } = frameOf(piece);
  return {
    width,
    height,
    paint(pen) {
      pen.translate(-x, -y);
      piece.paint(pen, season);
    },
  };
}

/** Middle of that picture, measured from the foot of the piece. */
export function middleOf(piece: Piece): { x: number; y: number } {
  const { x, y, width, height } = frameOf(piece);
  return { x: x + width / 2, y: y + height / 2 };
}

/** Drawing under a finger: lighter, with a golden contour. */
export function pressed(drawing: Drawing): Drawing {
  const { width, height } = drawing;
  return {
    width,
    height,
    isFleeting: true,
    paint(pen) {
      const paint = () => {
        pen.save();
        drawing.paint(pen);
        pen.restore();
      };
      const cover = (mode: GlobalCompositeOperation, colour: string) => {
        pen.globalCompositeOperation = mode;
        pen.fillStyle = colour;
        pen.fillRect(0, 0, width, height);
        pen.globalCompositeOperation = 'source-over';
      };
      paint();
      cover('source-in', GLOW);
      widen(pen, width, height);
      paint();
      cover('source-atop', 'rgba(255,244,214,0.12)');
    },
  };
}

/** Paints copies beside the picture, which widens it in all directions. */
function widen(pen: CanvasRenderingContext2D, width: number, height: number): void {
  const { a: scale, e: left, f: top } = pen.getTransform();
  const copy = (x: number, y: number) =>
    pen.drawImage(pen.canvas, left, top, width * scale, height * scale, x, y, width, height);
  copy(-CONTOUR, 0);
  copy(CONTOUR, 0);
  copy(0, -CONTOUR);
  copy(0, CONTOUR);
}
