/*
 * Stacks four toasts, one of them long, until the pile reaches the top of the screen, and checks
 * that they touch without overlapping. The finger at -200 counts as low, so lines come in at 214.
 */
import { openTestStage, settle } from '@test/testStage';
import { beforeAll, expect, test, vi } from 'vitest';
import { HYPER_TEXT_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { clock, screen } from '@/engine';
import { UITouchHelper } from '../UITouchHelper';
import { HyperTexts } from './HyperTexts';

beforeAll(() => openTestStage());

test('lines above a finger stay in sight, and one of two rows lies on none of the others', async () => {
  const layer = UIManager.instance.tips;
  const toasts = new HyperTexts(() => layer);
  vi.spyOn(UITouchHelper.instance, 'placeWithin').mockReturnValue(layer.toWorld({ x: 0, y: -200 }));
  const before = layer.children.length;
  for (const text of ['甲', '乙'.repeat(40), '丙', '丁']) {
    toasts.show(text, HYPER_TEXT_TYPE.NORMAL, '');
  }
  for (let step = 0; step < 12; step++) {
    await settle();
    clock.run(0.1);
  }
  const lines = layer.children.slice(before);
  // Distance from each line's top to the bottom of the line before it, or to the screen's upper
  // edge for the first. A negative gap would mean an overlap or a line out of sight.
  const gaps = lines.map((line, index) => {
    const end = lines[index - 1];
    const above = end ? end.y - end.height / 2 : screen.visibleSize.height / 2;
    return Math.round(above - line.y - line.height / 2);
  });
  expect(gaps).toEqual([0, 0, 0, 0]);
});
