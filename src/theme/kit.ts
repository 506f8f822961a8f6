import margins from './kitMargins.json';

type Painted = keyof typeof margins;
/** Parts that come in several qualities are told apart by any number. */
type ByNumber<Path> = Path extends `ui/kit/${infer Folder}/${infer _Number extends number}`
  ? `ui/kit/${Folder}/${number}`
  : Path extends `ui/kit/${infer Folder}/${infer _Number extends number}/${infer Name}`
    ? `ui/kit/${Folder}/${number}/${Name}`
    : Path;
/** The folders or names below one, such as the colours of the buttons. */
type Below<Folder extends string> = Painted extends infer Path
  ? Path extends `ui/kit/${Folder}/${infer Name}`
    ? Name extends `${infer First}/${string}`
      ? First
      : Name
    : never
  : never;

/** The path of a part's picture: `npm run paint ui/kit` lists them all. */
export type KitPath = ByNumber<Painted>;
export type ButtonColour = Below<'buttons'>;
export type ButtonHeight = Below<`buttons/${ButtonColour}`>;
export type RoundColour = Below<'rounds'>;
export type BarColour = Below<'barFaces'>;

const byPath: Readonly<Record<string, number>> = margins;

/** Distance by which a part's picture exceeds it, for the shadow. */
export function marginOf(path: KitPath): number {
  return byPath[path] ?? 0;
}

/** The part that is painted for a path: what is rarer than the last colour has that one. */
export function paintedPart(path: KitPath): KitPath {
  if (path in byPath) {
    return path;
  }
  const [, folder, quality, name] = /^(ui\/kit\/\w+\/)(\d+)(.*)$/.exec(path) ?? [];
  for (let colour = Number(quality); colour > 0; colour--) {
    const lower = `${folder}${colour}${name}`;
    if (lower in byPath) {
      return lower as KitPath;
    }
  }
  return path;
}
