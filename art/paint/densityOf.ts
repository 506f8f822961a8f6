import type { Drawing } from '../Drawing';

/**
 * Edge length from which on a picture has a file of its own and the lower density of whole scenes.
 */
const SCENE = 320;

export function isScene({ width, height }: Drawing): boolean {
  return Math.max(width, height) >= SCENE;
}

/** Kind of an album: parts of the interface need sharp edges, and clips need little quality. */
export type AlbumKind = 'interface' | 'picture' | 'clip';

/** Pixels for each of the design, small pictures and scenes. A phone shows 1.1 of them, the usual large screen 1.5. */
const DENSITY = { interface: [2, 1.5], picture: [1.25, 1.25], clip: [1.15, 0.75] } as const;

export function densityOf(drawing: Drawing, kind: AlbumKind): number {
  const [small, scene] = DENSITY[kind];
  if (drawing.density) {
    return drawing.density;
  }
  if (drawing.isFleeting) {
    return Math.min(1, scene);
  }
  return isScene(drawing) ? scene : small;
}
