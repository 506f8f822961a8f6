/*
 * Checks that the pictures named by the lists and the sources can be found on disk. The import of
 * `../onNode` stands first so that its globals are set before `./albums` loads the painters'
 * modules.
 */
import '../onNode';
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { DiskFolder } from '@/engine/assets/DiskFolder';
import { albumPaths, openAlbum } from './albums';

const folder = new DiskFolder();

/** The client's code and prefabs, but for the list of beginnings that names follow. */
const sources = ['src', 'assets/prefabs'].flatMap((root) =>
  readdirSync(root, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.|VexaPath/.test(file))
    .map((file) => readFileSync(`${root}/${file}`, 'utf8')),
);
/**
 * Takes 'ui/kit/button' but not 'ui/kit/', as a path that ends in a slash is not yet a full name.
 */
const NAMED = /['"]((?:ui|images)\/\w+\/[\w/]*[a-z\d])['"]/gi;

function hasPicture(path: string): boolean {
  const atlas = folder.findAtlas(path);
  const layout = atlas ? folder.layoutOf(atlas) : null;
  if (layout && !(layout instanceof Promise)) {
    const name = path.slice(atlas!.length + 1);
    const like = layout.likeOf(name);
    // A twin is stored in another album, so the search goes on there; a picture on no page needs a
    // file of its own.
    if (like ? hasPicture(like) : layout.pageOf(name) > 0) {
      return true;
    }
  }
  return folder.find(path, '.png', '.webp', '.jpg') !== null;
}

test('every picture that a list, the code or a prefab names has a file: else run `npm run paint PATH`', () => {
  const listed = albumPaths.flatMap((album) => {
    const { drawings, isClip } = openAlbum(album);
    if (isClip) {
      // Frames have no files of their own, so the atlas answers for the whole clip.
      return folder.hasAtlas(album) ? [] : [album];
    }
    return [...drawings.keys()]
      .map((name) => `${album}/${name}`)
      .filter((path) => !hasPicture(path));
  });
  const named = sources
    .flatMap((text) => [...text.matchAll(NAMED)].map(([, path]) => path!))
    .filter((path) => !folder.hasAtlas(path) && !hasPicture(path));
  expect([...new Set([...listed, ...named])].sort()).toEqual([]);
});
