/** Message of an attack about its player. */
export type Note =
  /** Start of a round on another feature. */
  | { readonly about: 'round'; readonly feature: string }
  /** Attacked target: a screen, a file or a button. */
  | { readonly about: 'target'; readonly target: string }
  /** Action that a tap has requested, with the name of the request. */
  | { readonly about: 'deed'; readonly deed: string }
  /** Question that a second quick tap has repeated, which does no harm. */
  | { readonly about: 'question'; readonly question: string }
  /** Return to the game after some milliseconds. */
  | { readonly about: 'return'; readonly time: number }
  /** Fault with an example. */
  | { readonly about: 'fault'; readonly fault: string; readonly example: string }
  | { readonly about: 'end of round' };

/** Sends a note to the main process, as attacks run in processes of their own. */
export const tell = (note: Note): void => {
  if (process.connected) process.send?.(note);
};
