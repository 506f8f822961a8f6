/*
 * Checks how rewards are shown, on one stage opened before the tests and shared by them. Two tests
 * drive the reward window and close it at the end; the last fills a single item prefab directly.
 * Time moves by hand through the clock, so whether a tap closes the window depends on how far it
 * has run.
 */
import rewardItem from '@assets/prefabs/modules/common_ui/reward_item_ui';
import { tap } from '@test/scene';
import { openTestStage, openView } from '@test/testStage';
import { expect, test } from 'vitest';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, instantiate, Label, type Node, screen } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import { RewardItemView } from './RewardItemView';

const { role } = await openTestStage();

const textOf = (node: Node, name: string) => node.find(name)!.getComponent(Label)!.text;

test('the window of five rewards can be closed once the last one has come', async () => {
  const rewards = [1, 2, 50_000, 1_234_567, 8].map((num) =>
    getCostInfo(REWARD_GOODS_TYPE.COIN, num),
  );
  // `openView` lets some frames pass; the clock begins with the window.
  const start = clock.now;
  const window = await openView(ViewModule.COMMON_REWARD_UI, rewards);
  const counts = window.node.find('layout')!.children.map((item) => textOf(item, 'num'));
  // A count of 1 stays blank. Decimals past the second are cut, not rounded: 1,234,567 / 10,000 =
  // 123.4567 reads 123.45万.
  expect(counts).toEqual(['', '2', '5万', '123.45万', '8']);

  // Time already spent in opening is taken off: after 100 ms this runs 0.64 s, so the taps fall at
  // 0.74 s and 0.79 s.
  clock.run(0.74 - (clock.now - start) / 1000);
  tap(window.node);
  expect(window.isValid).toBe(true);
  clock.run(0.05);
  tap(window.node);
  expect(window.isValid).toBe(false);
});

test('rewards that come while the window is open join those in it', async () => {
  const { COMMON_REWARD_UI } = ViewModule;
  const silver = getCostInfo(REWARD_GOODS_TYPE.COIN, 2);
  const window = await openView(COMMON_REWARD_UI, silver);
  UIManager.instance.open(COMMON_REWARD_UI, [silver, getCostInfo(REWARD_GOODS_TYPE.COIN, 3)]);
  clock.run(0.3);
  tap(window.node);
  expect(window.isValid).toBe(true);
  clock.run(0.5);
  const items = window.node.find('layout')!.children;
  // Equal rewards stay separate entries; their counts are not added up.
  expect(items.map((item) => textOf(item, 'num'))).toEqual(['2', '2', '3']);
  expect(new Set(items.map(({ x }) => x)).size).toBe(3);
  tap(window.node);
  expect(window.isValid).toBe(false);
});

test.each([
  [{ costType: REWARD_GOODS_TYPE.COIN, value: 5, num: 1, multiplyLv: 1 }, 86, ['银两', '430']],
  [{ costType: REWARD_GOODS_TYPE.EQUIPMENT, value: 101, num: 3 }, 86, ['青铜短剑', '3']],
])('a table row %j reads %j for a player of level %i', (row, level, texts) => {
  // The expected 430 is 5 × 86, so the first row depends on this level.
  expect(role.level).toBe(level);
  const node = instantiate(rewardItem);
  screen.root.addChild(node);
  node.getComponent(RewardItemView)!.init(row);
  expect([textOf(node, 'lblName'), textOf(node, 'lblNum')]).toEqual(texts);
});
