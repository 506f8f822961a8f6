import type { Drawing } from '../Drawing';

/**
 * What a file of this folder gives: a picture, several by name, or one that depends on the words that follow in
 * its path.
 */
export type Scene =
  Drawing | ((...words: string[]) => Drawing | undefined) | { readonly [name: string]: Scene };

const scenes = import.meta.glob<Scene>(['./*.ts', '!./index.ts'], {
  eager: true,
  import: 'default',
});

/** The picture at "ui/scenes/FILE", or at "ui/scenes/FILE/NAME/WORD…" where a file has more than one. */
export function findScene(path: string): Drawing | undefined {
  const [root, folder, file, ...words] = path.split('/');
  if (root !== 'ui' || folder !== 'scenes') return undefined;
  let scene: Scene | undefined = scenes[`./${file}.ts`];
  while (scene && typeof scene === 'object' && !isDrawing(scene))
    scene = scene[words.shift() ?? ''];
  return typeof scene === 'function' ? scene(...words) : scene;
}

const isDrawing = (scene: Scene): scene is Drawing => 'paint' in scene;
