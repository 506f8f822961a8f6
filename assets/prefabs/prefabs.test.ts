import { afterAll, expect, test, vi } from 'vitest';
import { pictures } from '@/art/pictures';
import {
  assets,
  instantiate,
  Label,
  missingHandlers,
  type Node,
  type PrefabElement,
  prefabFaults,
  RichText,
} from '@/engine';
import { DiskFolder } from '@/engine/assets/DiskFolder';
import { StaticData } from '@/static_data/StaticData';
import { readAllTables, readTable } from '../../practice/tables';

const files = import.meta.glob<PrefabElement>(['./**/*.tsx', '!./**/*.test.tsx'], {
  import: 'default',
});

StaticData.instance.initPreLoaded(readTable('PreLoaded'));
StaticData.instance.init(readAllTables());
assets.folder = new DiskFolder();

const faults: string[] = [];
prefabFaults.report = (fault) => faults.push(fault);
const error = vi.spyOn(console, 'error').mockImplementation((...words) => {
  faults.push(words.join(' '));
});
afterAll(() => error.mockRestore());

/** Pictures are looked up as in the game, but not painted. */
const blank = { width: 10, height: 10, paint: () => {} };
assets.drawings = {
  picture: (path) => pictures.picture(path) && blank,
  atlas: () => ({ blank }),
  json: () => undefined,
};

/** Texts such as "#8#" whose number has no text. */
function missingTexts(root: Node): string[] {
  const texts = [Label, RichText].flatMap((type) =>
    root.getComponentsInChildren<Label | RichText>(type).map(({ text }) => text),
  );
  return texts.filter(
    (text) => /^#.+#$/.test(text) && !StaticData.instance.localText.getLangById(text.slice(1, -1)),
  );
}

test.each(Object.keys(files))('%s finds its nodes, handlers, texts and pictures', async (path) => {
  faults.length = 0;
  const root = instantiate(await files[path]());
  await assets.whenIdle();
  expect([...faults, ...missingHandlers(root), ...missingTexts(root)]).toEqual([]);
});
