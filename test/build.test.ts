import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { build } from 'vite';
import { expect, test } from 'vitest';

const FOLDER = 'dist/assets';

interface Exported {
  readonly name: string;
  readonly prototype?: Record<string, { readonly name: string }>;
}

/** What the part of the built client in which some code has ended up offers to the other parts. */
async function importPartWith(code: string): Promise<Exported[]> {
  const file = readdirSync(FOLDER).find(
    (name) => name.endsWith('.js') && readFileSync(`${FOLDER}/${name}`, 'utf8').includes(code),
  );
  const part = await import(/* @vite-ignore */ `${process.cwd()}/${FOLDER}/${file}`);
  return Object.values<Exported>(part);
}

test('classes and methods keep their names, by which listeners and assets are told apart', async () => {
  if (!existsSync(FOLDER)) {
    await build({ logLevel: 'warn' });
  }
  const exported = await importPartWith('getEventListenersIndex');
  expect(exported.map(({ name }) => name)).toEqual(
    expect.arrayContaining(['EventCenter', 'Connection', 'getText']),
  );
  const eventCenter = exported.find(({ name }) => name === 'EventCenter');
  expect(eventCenter?.prototype?.hasEventListener.name).toBe('hasEventListener');
}, 300_000);
