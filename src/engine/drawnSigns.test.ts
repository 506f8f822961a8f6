/*
 * Runs texts through drawnSigns, among them ones that must come out unchanged, such as times,
 * grouped numbers and doubled asterisks.
 */
import { expect, test } from 'vitest';
import { drawnSigns } from './drawnSigns';

test.each([
  ['奖励: 银两*510000,军令*2', '奖励：银两×510,000，军令×2'],
  ['主公技:30', '主公技：30'],
  ['x 1,200', '×1,200'],
  ['X10', '×10'],
  ['x1.2万', '×1.2万'],
  ['使用条件： 60级', '使用条件：60级'],
  ['主公 张-三', '主公 张-三'],
  ['今日 20:00 开战，已有1,200人', '今日 20:00 开战，已有1,200人'],
  ['**', '**'],
])('%j is drawn as %j', (text, drawn) => expect(drawnSigns(text)).toBe(drawn));
