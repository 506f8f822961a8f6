/*
 * Turns the lists of all features into albums ready to be painted. While the module loads, it
 * reads the lists, merges their entries into maps by path and hands `pictures` the descriptions
 * from the tables. `openAlbum` later looks into these maps and asks `pictures` for the drawings,
 * so importers wait for the top-level awaits before they can open an album.
 */
import { kitMargins } from '../kit';
import { pictures } from '../pictures';
import { describeFrom } from '../Subject';
import { loadScenes } from '../scenes';
import type { Album } from './Album';
import { type List, spread } from './List';
import { tables } from './tables';

/** File with the margins of the interface's parts, from which the theme lays them out. */
const KIT_MARGINS = '../src/theme/kitMargins.json';

const lists = await readLists();
await loadScenes();

const folders = new Map<string, Set<string>>();
for (const [folder, names] of lists.flatMap((list) => Object.entries(list.pictures ?? {}))) {
  folders.set(folder, new Set([...(folders.get(folder) ?? []), ...names.flatMap(spread)]));
}
/**
 * Only the left side is spread: "x/{a,b}" with the value "x/c" makes x/c the other album of both
 * x/a and x/b.
 */
const likes = new Map(
  lists
    .flatMap((list) => Object.entries(list.like ?? {}))
    .flatMap(([paths, like]) => spread(paths).map((path) => [path, like])),
);
const edges = new Map(lists.flatMap((list) => Object.entries(list.edges ?? {})));
const clips = new Set(lists.flatMap((list) => list.clips ?? []).flatMap(spread));

pictures.describe = describeFrom(tables.values());

/** The paths of all albums that the lists ask for. */
export const albumPaths: readonly string[] = [...folders.keys(), ...clips];

export function openAlbum(path: string): Album {
  const isClip = clips.has(path);
  // A path that no list names gives an empty folder album, not an error.
  const album = isClip ? clipAlbum(path) : folderAlbum(path, folders.get(path) ?? new Set());
  const like = likes.get(path);
  // The other album is opened with its own `like` too, so a chain is followed to its end and must
  // not lead back to its start.
  return like ? { ...album, like: openAlbum(like) } : album;
}

function folderAlbum(path: string, names: ReadonlySet<string>): Album {
  const drawings = new Map(
    [...names].map((name) => {
      const drawing = pictures.picture(`${path}/${name}`);
      if (!drawing) {
        throw new Error(`Nothing paints "${path}/${name}"`);
      }
      return [name, drawing];
    }),
  );
  // Paths of notes count from `assets`, which main.ts puts in front when it writes; hence the
  // leading ".." of this one.
  const notes = path === 'ui/kit' ? { [KIT_MARGINS]: kitMargins } : {};
  return { path, drawings, edge: edges.get(path), isClip: false, notes };
}

function clipAlbum(path: string): Album {
  const frames = pictures.atlas(path);
  if (!frames) {
    throw new Error(`Nothing paints the frames of "${path}"`);
  }
  const actions = pictures.json(path);
  return {
    path,
    drawings: new Map(Object.entries(frames)),
    isClip: true,
    notes: actions ? { [`${path}.json`]: actions } : {},
  };
}

/** Reads all lists; one with errors does not stop the others, as somebody may be writing it. */
async function readLists(): Promise<List[]> {
  const files = import.meta.glob<List>('../list/*.ts', { import: 'default' });
  const lists = await Promise.allSettled(Object.values(files).map((load) => load()));
  return lists.flatMap((list) => {
    if (list.status === 'fulfilled') {
      return list.value;
    }
    console.error('A list cannot be read:', list.reason);
    return [];
  });
}
