/*
 * Turns a path into an asset of one kind: each loader finds or reads its file and wraps the
 * content under the name taken from the path. What a missing file does depends on the kind: a
 * prefab throws, a sound becomes silence and a plain file gets an empty address.
 */
import type { Sound } from '@pixi/sound';
import { addFont } from '../addFont';
import type { PrefabElement } from '../jsx-runtime';
import { Asset } from './Asset';
import type { AssetFolder } from './AssetFolder';
import { AudioClip } from './AudioClip';
import { FontAsset } from './FontAsset';
import { fetchScripts } from './fetchScripts';
import { goOn } from './goOn';
import { JsonAsset } from './JsonAsset';
import { Prefab } from './Prefab';
import { nameOf } from './paths';
import { TextAsset } from './TextAsset';
import { yieldToPage } from './yieldToPage';

/**
 * Maps each prefab file to a function that imports its default export, so a prefab's code is
 * loaded only when it is asked for.
 */
const prefabFiles = import.meta.glob<PrefabElement>(
  ['/assets/prefabs/**/*.tsx', '!/assets/prefabs/**/*.test.tsx'],
  { import: 'default' },
);

export async function loadPrefab(path: string): Promise<Prefab> {
  const file = prefabFiles[`/assets/${path}.tsx`];
  if (!file) {
    throw new Error(`There is no prefab "${path}"`);
  }
  await yieldToPage();
  // Has to come before the import in the next line, which then finds its scripts in the browser's
  // cache.
  await fetchScripts(path);
  return new Prefab(nameOf(path), await file());
}

export function loadJson(path: string, folder: AssetFolder): JsonAsset | Promise<JsonAsset> {
  const content = folder.readJson(`${path}.json`);
  // A folder that reads synchronously gives the asset within the call; otherwise a promise comes
  // back.
  return goOn(content, (json) => new JsonAsset(nameOf(path), json));
}

export async function loadText(path: string, folder: AssetFolder): Promise<TextAsset> {
  const response = await folder.read(folder.get(path, '.txt'));
  return new TextAsset(nameOf(path), await response.text());
}

/** Loads a font without waiting for it; another one is shown until then. */
export function loadFont(path: string, folder: AssetFolder): FontAsset {
  const address = folder.get(path, '.woff2', '.ttf');
  const font = new FontAsset(nameOf(path));
  // Without a browser there is no `FontFace`; the asset is returned all the same.
  if (typeof FontFace !== 'undefined') {
    addFont(font.family, address).catch((error: Error) => console.error(address, error.message));
  }
  return font;
}

/** A missing or broken sound becomes silence; one that only did not arrive can be asked for again. */
export async function loadAudio(path: string, folder: AssetFolder): Promise<AudioClip> {
  const address = folder.find(path, '.mp3', '.flac', '.wav');
  if (!address) {
    console.warn(`There is no sound "${path}"`);
  }
  // Without an `AudioContext` nothing is read, and the clip is silent.
  if (!address || typeof AudioContext === 'undefined') {
    return new AudioClip(nameOf(path));
  }
  const sound = await decode(await (await folder.read(address)).arrayBuffer());
  if (!sound) {
    console.warn(`The sound "${address}" cannot be played`);
  }
  return new AudioClip(nameOf(path), sound);
}

async function decode(source: ArrayBuffer): Promise<Sound | null> {
  const { Sound, sound: library } = await import('@pixi/sound');
  library.disableAutoPause = true; // A page can be seen without having the keyboard.
  return new Promise((resolve) => {
    Sound.from({
      source,
      preload: true,
      // An error resolves to null instead of rejecting, so the caller can warn and go on with
      // silence.
      loaded: (error, sound) => resolve(error ? null : (sound ?? null)),
    });
  });
}

/** Films and the like, which are played from where they lie. */
export async function loadPlainFile(path: string, folder: AssetFolder): Promise<Asset> {
  return new Asset(nameOf(path), folder.find(path, '.mp4', '.webm') ?? '');
}
