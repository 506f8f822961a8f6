/** What an attack tells of its player. */
export type Note =
  /** He sets out for another feature. */
  | { readonly about: 'round'; readonly feature: string }
  /** Something has been attacked: a screen, a file, a button. */
  | { readonly about: 'target'; readonly target: string }
  /** A tap has asked for a deed: the name of the request. */
  | { readonly about: 'deed'; readonly deed: string }
  /** A second quick tap has asked once more how things are, which costs nobody anything. */
  | { readonly about: 'question'; readonly question: string }
  /** He is back in his game after so many milliseconds. */
  | { readonly about: 'return'; readonly time: number }
  /** Something is wrong, with an example. */
  | { readonly about: 'fault'; readonly fault: string; readonly example: string }
  | { readonly about: 'end of round' };

/** Attacks run in processes of their own, which tell the first one. */
export const tell = (note: Note): void => {
  if (process.connected) process.send?.(note);
};
