import { afterAll, expect, test, vi } from 'vitest';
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
import { StaticData } from '@/static_data/StaticData';
import { readAllTables, readTable } from '../../practice/tables';

const files = import.meta.glob<PrefabElement>(['./**/*.tsx', '!./**/*.test.tsx'], {
  import: 'default',
});

StaticData.instance.initPreLoaded(readTable('PreLoaded'));
StaticData.instance.init(readAllTables());

const faults: string[] = [];
prefabFaults.report = (fault) => faults.push(fault);
for (const level of ['error', 'warn'] as const) {
  vi.spyOn(console, level).mockImplementation((...words) => {
    faults.push(words.join(' '));
  });
}
afterAll(() => vi.restoreAllMocks());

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
