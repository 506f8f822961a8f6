/*
 * Reads the rule files as text and fails on any import statement found that is neither type-only
 * nor from an allowed path.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

/** Anything else would draw the screens into the server. */
const ALLOWED =
  /^import type |from '(@\/config\/settings|@\/core\/enum\/\w+|@\/core\/config\/CommonConfig|\.\/\w+)';$/;

test('rules depend on settings, enumerations and types alone', () => {
  const files = readdirSync('src/rules').filter((name) => !name.includes('.test.'));
  // `[^;]+` also crosses line breaks, so an import wrapped over several lines is tested whole.
  const imports = files.flatMap((name) =>
    [...readFileSync(`src/rules/${name}`, 'utf8').matchAll(/^import [^;]+;$/gm)].map(
      ([line]) => line,
    ),
  );
  // An empty list would pass the next check without testing anything.
  expect(imports.length).toBeGreaterThan(0);
  expect(imports.filter((line) => !ALLOWED.test(line))).toEqual([]);
});
