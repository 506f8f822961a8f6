/*
 * Checks the built client in `dist` rather than its sources: names that must outlive minifying,
 * the fonts, the number of scripts a prefab needs, and patterns that older browsers refuse.
 */
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { build } from 'vite';
import { beforeAll, expect, test } from 'vitest';
import { SCRIPT_LIST, type ScriptList } from '@/engine/assets/scriptList';
import { signsOf } from './fontSigns';

const FOLDER = 'dist/assets';

// An existing build is tested as it is, so changes in the sources show only after a new one.
beforeAll(async () => {
  if (!existsSync(FOLDER)) {
    await build({ logLevel: 'warn' });
  }
}, 300_000);

interface Exported {
  readonly name: string;
  readonly prototype?: Record<string, { readonly name: string }>;
}

/** Imports the part of the built client that contains some code. */
async function importPartWith(code: string): Promise<Exported[]> {
  // Names of built files do not tell what is in them, so the part is found by a piece of its text.
  const file = readdirSync(FOLDER).find(
    (name) => name.endsWith('.js') && readFileSync(`${FOLDER}/${name}`, 'utf8').includes(code),
  );
  const part = await import(/* @vite-ignore */ `${process.cwd()}/${FOLDER}/${file}`);
  // Exports may have been renamed, so callers find a class by its own `name` and not by its key.
  return Object.values<Exported>(part);
}

test('classes and methods keep their names, by which listeners and assets are told apart', async () => {
  const exported = await importPartWith('getEventListenersIndex');
  const eventCenter = exported.find(({ name }) => name === 'EventCenter');
  expect(eventCenter?.prototype?.hasEventListener.name).toBe('hasEventListener');
});

test('both fonts are light, and can write the names of the countries', () => {
  const fonts = readdirSync(FOLDER).filter((name) => name.endsWith('.woff2'));
  const bytes = fonts.reduce((sum, name) => sum + statSync(`${FOLDER}/${name}`).size, 0);
  // The limit holds for both files together.
  expect([fonts.length, bytes < 2_000_000]).toEqual([2, true]);
  for (const signs of fonts.map((name) => signsOf(`${FOLDER}/${name}`))) {
    expect([...'魏蜀吴'].filter((sign) => !signs.has(sign.charCodeAt(0)))).toEqual([]);
  }
});

test('no screen waits for a crowd of scripts', () => {
  const { prefabs }: ScriptList = JSON.parse(readFileSync(`dist/${SCRIPT_LIST}`, 'utf8'));
  // Twenty scripts still pass, 21 do not.
  const crowded = Object.keys(prefabs).filter((path) => prefabs[path].length > 20);
  expect(crowded).toEqual([]);
});

test('no script looks behind in a pattern, at which Safari before 16.4 refuses all of it', () => {
  const scripts = readdirSync(FOLDER).filter((name) => name.endsWith('.js'));
  // Finds `(?<=` and `(?<!`, but lets named groups such as `(?<year>` pass.
  const refused = scripts.filter((name) =>
    /\(\?<[=!]/.test(readFileSync(`${FOLDER}/${name}`, 'utf8')),
  );
  expect(refused).toEqual([]);
});
