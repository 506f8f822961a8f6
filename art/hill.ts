/*
 * Draws a hill as a sampled silhouette with a vertical gradient and, if a ridge colour is given,
 * short strokes and a contour. Position and size seed the dice, so repainting repeats the shape.
 * One rise function serves both outline and strokes, which keeps the strokes on the slope.
 */
import { dice } from './dice';
import { downwards, type Ramp } from './ramp';

export interface Hill {
  /** The middle of its foot. */
  x: number;
  y: number;
  halfWidth: number;
  height: number;
  colours: Ramp;
  /** Colour of the ridge line; none leaves a plain silhouette. */
  ridge?: string;
}

/** Paints a hill whose foot fades away when its last colour is clear. */
export function paintHill(pen: CanvasRenderingContext2D, hill: Hill): void {
  const { x, y, halfWidth, height, ridge } = hill;
  const { between } = dice(`${x} ${halfWidth} ${height}`);
  const lean = between(-0.2, 0.2);
  const [m, n] = [between(0, 6), between(0, 6)];
  const rise = (s: number) => {
    // Here s runs from -1 to 1. The lean vanishes at both ends, so the foot stays at y, while a
    // lean of 0.2 moves the peak to about s = 0.19.
    const slope = Math.max(0, 1 - Math.abs(s - lean * (1 - s * s)) ** 1.6) ** 1.3;
    const rough = (0.05 * Math.sin(8 * s + m) + 0.025 * Math.sin(15 * s + n)) * (1 - Math.abs(s));
    return height * (slope + rough);
  };

  const outline = new Path2D();
  for (let step = 0; step <= 48; step++) {
    const s = step / 24 - 1;
    outline.lineTo(x + s * halfWidth, y - rise(s));
  }
  pen.save();
  pen.fillStyle = downwards(pen, hill.colours, y - height, y);
  // Filling closes the outline along the foot by itself; the later stroke leaves that edge open,
  // so no line is drawn there.
  pen.fill(outline);
  if (ridge) {
    pen.lineCap = 'round';
    pen.lineWidth = 1.5;
    for (let stroke = 0; stroke < halfWidth / 5; stroke++) {
      const s = between(-0.75, 0.75);
      const top = y - rise(s) + height * between(0.02, 0.16);
      pen.strokeStyle = stroke % 2 ? 'rgba(34,70,82,0.25)' : 'rgba(240,246,225,0.3)';
      pen.beginPath();
      pen.moveTo(x + s * halfWidth, top);
      pen.lineTo(x + s * halfWidth * 1.04, top + height * between(0.08, 0.22));
      pen.stroke();
    }
    pen.strokeStyle = ridge;
    pen.stroke(outline);
  }
  pen.restore();
}
