/*
 * Fills the store from the real table files, then checks that each accessor yields rows and that
 * the list of files to load matches the files there are.
 */
import { expect, test } from 'vitest';
import { readAllTables } from '../../practice/tables';
import { BaseStaticDataJson } from './BaseStaticDataJson';
import { fillStaticData } from './fillStaticData';
import { PreLoadedJson } from './PreLoadedJson';
import { StaticData } from './StaticData';
import { type Tables, tableClasses } from './tables';

const store = fillStaticData();

test('Every table finds rows in its file', () => {
  const isEmpty = (name: keyof Tables) => {
    const table = store[name];
    // Tables outside the common base class keep their rows in `data`.
    const rows = table instanceof BaseStaticDataJson ? table.json : table.data;
    return !Object.keys(rows as object).length;
  };
  expect((Object.keys(tableClasses()) as (keyof Tables)[]).filter(isEmpty)).toEqual([]);
});

test('The client loads every table file', () => {
  const loaded = [
    PreLoadedJson.FILE_NAME,
    ...StaticData.JSON_ARY.map((path) => path.split('/').at(-1)),
  ];
  // Sorted because order does not matter; a file listed twice still fails.
  expect(loaded.sort()).toEqual(
    readAllTables()
      .map(({ name }) => name)
      .sort(),
  );
});
