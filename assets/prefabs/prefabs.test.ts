/*
 * Instantiates every prefab below this folder and expects no faults. Tables, account and update
 * manager are set up once while the module loads, before any prefab is made. Reports from the
 * engine and the console then gather in one shared array, and each test adds its own checks of
 * handlers, texts, font sizes and classes.
 */
import '@/cache/role/roleModels';
import { afterAll, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { ViewModule } from '@/core/enum/ViewModule';
import screens from '@/core/manager/Screens.ts?raw';
import { UpdateManager } from '@/core/manager/UpdateManager';
import {
  assets,
  instantiate,
  Label,
  missingHandlers,
  type Node,
  type PrefabElement,
  prefabFaults,
  RichText,
  screen,
} from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { readAllTables, readTable } from '../../practice/tables';

/**
 * The glob is lazy: each entry is a function that imports the prefab when its test calls it, so a
 * prefab that fails to load fails only its own test.
 */
const files = import.meta.glob<PrefabElement>(['./**/*.tsx', '!./**/*.test.tsx'], {
  import: 'default',
});

StaticData.instance.initPreLoaded(readTable('PreLoaded'));
StaticData.instance.init(readAllTables());
screen.root.addComponent(UpdateManager);
Account.get().role.resetVars();

const faults: string[] = [];
// Engine faults and console output go to the same array, so even a mere warning fails the test of
// the prefab that caused it.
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
  // The hash signs are cut off before the lookup, so "#8#" asks for "8". Plain texts do not match
  // and pass; an id whose text is empty is reported too.
  return texts.filter(
    (text) => /^#.+#$/.test(text) && !StaticData.instance.localText.getLangById(text.slice(1, -1)),
  );
}

/** Phones show the game at half its size: below this, sentences cannot be read there. */
const SMALLEST_SENTENCE = 20;

function smallSentences(root: Node): string[] {
  const rich = root.getComponentsInChildren(RichText);
  // A label counts as a sentence if it wraps, having a width but no shrink, or if its words
  // contain Chinese punctuation. "加载中..." has neither, so it may be smaller.
  const plain = root.getComponentsInChildren(Label).filter(({ text, maxWidth, shrink }) => {
    const id = /^#(.+)#$/.exec(text)?.[1];
    // Ids are looked up first, since punctuation shows only in the final words; an unknown id
    // counts as having none.
    const words = id ? StaticData.instance.localText.getLangById(id) : text;
    return (maxWidth > 0 && !shrink) || /[，。；！？]/.test(words ?? '');
  });
  // Rich texts are checked whatever they contain. Size 20 passes and 19 is reported, under the
  // node's name if the text is empty.
  return [...rich, ...plain]
    .filter(({ fontSize }) => fontSize < SMALLEST_SENTENCE)
    .map(({ node, text, fontSize }) => `The sentence "${text || node.name}" has size ${fontSize}`);
}

/** The class that the list of screens names for each prefab. */
const screenClasses = new Map(
  [...screens.matchAll(/\[ViewModule\.(\w+)\]: import\('[^']+'\)\s*\.(\w+)/g)].map(
    ([, view, name]) => [`${ViewModule[view as keyof typeof ViewModule]}.tsx`, name],
  ),
);

function wrongClass(root: Node, path: string): string[] {
  // Only the first dot is replaced, so "./modules/a.tsx" becomes "prefabs/modules/a.tsx", the form
  // of the keys in screenClasses.
  const listed = screenClasses.get(path.replace('.', 'prefabs'));
  const found = (root.getComponent('View') ?? root.getComponent('UIItem'))?.constructor.name;
  // Prefabs that are not listed pass. A listed one without a View or UIItem is reported as
  // undefined.
  return !listed || listed === found ? [] : [`Screens.ts lists a ${listed}, but it is a ${found}`];
}

test.each(Object.keys(files))('%s finds its nodes, handlers, texts and pictures', async (path) => {
  // Empties the array in place, because the reporters hold on to this very array.
  faults.length = 0;
  const root = instantiate(await files[path]());
  // Pictures load after instantiation, so faults about them arrive only once loading is done.
  await assets.whenIdle();
  // All checks go into one list, so a failure shows every fault of the prefab at once.
  expect([
    ...faults,
    ...missingHandlers(root),
    ...missingTexts(root),
    ...smallSentences(root),
    ...wrongClass(root, path),
  ]).toEqual([]);
});
