import type { Drawing } from '../Drawing';

/** From this edge on a picture has a file of its own, and is seen from afar, as whole screens are. */
const SCENE = 320;

export function isScene({ width, height }: Drawing): boolean {
  return Math.max(width, height) >= SCENE;
}

/** How many pixels a picture gets for each of the design; `isClip` is for frames, which nobody looks at closely. */
export function densityOf(drawing: Drawing, isClip: boolean): number {
  if (drawing.isFleeting) {
    return 1;
  }
  if (isScene(drawing)) {
    return isClip ? 1 : 1.5;
  }
  return isClip ? 1.5 : 2;
}
