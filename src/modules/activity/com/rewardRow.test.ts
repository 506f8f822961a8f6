/*
 * Checks that destroying a row also destroys the icons it no longer shows.
 */
import exchangeRow from '@assets/prefabs/modules/activity/exchange_reward_item';
import { setStage } from '@test/testStage';
import { expect, test } from 'vitest';
import { instantiate, screen } from '@/engine';
import { CostInfoData } from '@/static_data/CostInfoData';
import { CommonActivityRewardItemView } from './CommonActivityRewardItemView';

test('the icons that a row has put aside go with it', async () => {
  await setStage();
  const node = instantiate(exchangeRow);
  screen.root.addChild(node);
  const row = node.getComponent(CommonActivityRewardItemView)!;
  row.setRewards([new CostInfoData(), new CostInfoData()]);
  // Copied now, since the next call empties the row.
  const icons = [...node.find('goods/rewards')!.children];
  // Both icons leave the tree here, so only the row's `onDetach` can still destroy them.
  row.setRewards([]);
  node.destroy();
  expect(icons.map(({ isValid }) => isValid)).toEqual([false, false]);
});
