import type { Drawing } from '../Drawing';

/** What is painted in one go: the pictures of a folder, or the frames of what moves. */
export interface Album {
  /** Where its atlas lies, without an ending. */
  path: string;
  drawings: ReadonlyMap<string, Drawing>;
  /** The longest edge of its pages, if it is not the usual one. */
  edge?: number;
  /** An album in which some of them may lie already, by the same names. */
  like?: Album;
  /** Its drawings are frames that follow one another: all of them lie on its pages. */
  isClip: boolean;
  /** What else is to be known of the pictures, by the path of its JSON file. */
  notes: Readonly<Record<string, unknown>>;
}
