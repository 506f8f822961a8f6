import type { Drawing } from '../Drawing';

/**
 * Content of a file in this folder: a picture, several by name, or a function of the words that
 * follow in its path.
 */
export type Scene =
  Drawing | ((...words: string[]) => Drawing | undefined) | { readonly [name: string]: Scene };

const files = import.meta.glob<Scene>(['./*.ts', '!./index.ts'], { import: 'default' });
const scenes = new Map<string, Scene>();

/** Loads the scenes. A file with errors does not stop the others, as somebody may be writing it. */
export async function loadScenes(): Promise<void> {
  await Promise.all(
    Object.entries(files).map(async ([path, load]) => {
      try {
        scenes.set(path.slice('./'.length, -'.ts'.length), await load());
      } catch (error) {
        console.error(`The scene "${path}" cannot be read:`, error);
      }
    }),
  );
}

/** The picture at "ui/scenes/FILE", or at "ui/scenes/FILE/NAME/WORD…" where a file has more than one. */
export function findScene(path: string): Drawing | undefined {
  const [root, folder, file = '', ...words] = path.split('/');
  if (root !== 'ui' || folder !== 'scenes') return undefined;
  let scene = scenes.get(file);
  while (scene && typeof scene === 'object' && !isDrawing(scene))
    scene = scene[words.shift() ?? ''];
  return typeof scene === 'function' ? scene(...words) : scene;
}

const isDrawing = (scene: Scene): scene is Drawing => 'paint' in scene;
