import { gamePaths } from '../kit/gamePictures';
import type { List } from '../paint/List';

const pictures: Record<string, string[]> = {};
for (const path of gamePaths) {
  const cut = path.lastIndexOf('/');
  const folder = `ui/${path.slice(0, cut)}`;
  pictures[folder] ??= [];
  pictures[folder].push(path.slice(cut + 1));
}

/** Stamps, flags and banners that data and code name one by one. */
export default { pictures } satisfies List;
