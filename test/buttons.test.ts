/*
 * Compares requests named in the sources with those in the button tests, by text alone.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

const files = readdirSync('src', { recursive: true, encoding: 'utf8' });
const read = (isWanted: (file: string) => boolean) =>
  files.filter(isWanted).map((file) => readFileSync(`src/${file}`, 'utf8'));

test('each button that rests until its answer is tapped twice somewhere, or there is a reason', () => {
  const rows = read((file) => file.endsWith('.buttons.test.ts')).join('\n');
  const callers = read((file) => /\.tsx?$/.test(file) && !file.includes('.test.')).filter((code) =>
    code.includes('import { ask }'),
  );
  // A call is read up to its first comma and an assignment up to its semicolon, so a choice
  // between two requests yields both.
  const asked = callers
    .flatMap((code) => code.match(/\bask\([^,]*|\brequest = [^;]*/g) ?? [])
    .flatMap((words) => words.match(/\bC_2_S_\w+/g) ?? []);
  // Whole words only: a longer name does not cover a shorter one.
  const missing = asked.filter((request) => !new RegExp(`\\b${request}\\b`).test(rows));
  expect([...new Set(missing)].sort()).toEqual([]);
});
