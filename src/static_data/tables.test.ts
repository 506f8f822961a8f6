import { expect, test } from 'vitest';
import { fillStaticData } from './fillStaticData';

const store = fillStaticData();

test('x', () => {
  expect(store.general.getItemById(5)?.name).toBe('周仓');
  expect(store.skill.getSkillDescById(1, 25)).toBe('');
  expect(store.types.getCostTypeById(1)?.name).toBe('银两');
  expect(store.localText.getLangByKey('lk.campass.text8')).toBe('');
});
