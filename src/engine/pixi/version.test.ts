/*
 * Fails when the installed pixi.js is any release but this one.
 */
import { VERSION } from 'pixi.js';
import { expect, test } from 'vitest';

test('the inner parts that this folder replaces are those of this version', () => {
  expect(VERSION).toBe('8.23.0');
});
