/** What an attack tells of its player. */
export type Note =
  | { readonly about: 'round'; readonly round: number }
  | { readonly about: 'taps' }
  /** He is back in his game after so many milliseconds. */
  | { readonly about: 'return'; readonly time: number }
  /** Something is wrong, with an example. */
  | { readonly about: 'fault'; readonly fault: string; readonly example: string };

/** Attacks run in processes of their own, which tell the first one. */
export const tell = (note: Note): void => {
  process.send?.(note);
};
