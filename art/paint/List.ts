/**
 * The pictures of one feature: every file of `art/list` exports one by default. "{a,b}" in a path or name stands
 * for either.
 */
export interface List {
  /** Names of pictures by their folder, whose small ones share an atlas. */
  pictures?: Readonly<Record<string, readonly string[]>>;
  /** The longest edge of a folder's pages where one sees few of its many pictures at a time. */
  edges?: Readonly<Record<string, number>>;
  /** Paths of what moves: each is an atlas of frames by itself. */
  clips?: readonly string[];
  /** Atlases, and for each another one in which pictures of the same names look the same: those are not stored twice. */
  like?: Readonly<Record<string, string>>;
}

/** "a/{b,c}/{d,e}" as "a/b/d", "a/b/e", "a/c/d", "a/c/e". */
export function spread(text: string): string[] {
  const [all, before = '', choice = '', after = ''] = /^(.*?)\{(.*?)\}(.*)$/.exec(text) ?? [];
  return all ? choice.split(',').flatMap((one) => spread(before + one + after)) : [text];
}
