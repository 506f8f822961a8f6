import { openTestStage, settle } from '@test/testStage';
import { beforeAll, expect, test } from 'vitest';
import { HYPER_TEXT_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { clock } from '@/engine';
import { HyperTexts } from './HyperTexts';

beforeAll(() => openTestStage());

test('a line of two rows lies on none of the others', async () => {
  const layer = UIManager.instance.tips;
  const toasts = new HyperTexts(() => layer);
  const before = layer.children.length;
  for (const text of ['甲', '乙'.repeat(40), '丙', '丁']) {
    toasts.show(text, HYPER_TEXT_TYPE.NORMAL, '');
  }
  for (let step = 0; step < 12; step++) {
    await settle();
    clock.run(0.1);
  }
  const lines = layer.children.slice(before);
  const gaps = lines.slice(1).map((line, index) => {
    const upper = lines[index];
    return upper.y - upper.height / 2 - (line.y + line.height / 2);
  });
  expect(gaps.map(Math.round)).toEqual([0, 0, 0]);
});
