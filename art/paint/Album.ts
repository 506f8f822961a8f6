import type { Drawing } from '../Drawing';

/** Pictures that are painted together: those of a folder, or the frames of an animation. */
export interface Album {
  /** Path of the atlas without an ending. */
  path: string;
  drawings: ReadonlyMap<string, Drawing>;
  /** The longest edge of its pages, if it is not the usual one. */
  edge?: number;
  /** An album in which some of them may lie already, by the same names. */
  like?: Album;
  /** Whether the drawings are frames of a clip, all of which must lie on the album's pages. */
  isClip: boolean;
  /** Additional data about the pictures, by the path of its JSON file. */
  notes: Readonly<Record<string, unknown>>;
}
