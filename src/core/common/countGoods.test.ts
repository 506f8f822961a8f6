/*
 * Takes one label through a first amount, a loss and a change of kind. After each step it reads
 * the label's text together with the texts that then hang among the tips.
 */
import { setStage } from '@test/testStage';
import { expect, test } from 'vitest';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, Node, screen } from '@/engine';
import { countGoods } from './countGoods';

const { COIN, GOLD } = REWARD_GOODS_TYPE;

test('an amount counts to its new value and tells the difference; another kind is simply there', async () => {
  await setStage();
  const node = new Node('amount');
  const label = node.addComponent(Label);
  screen.root.addChild(node);
  const told = () => UIManager.instance.tips.getComponentsInChildren(Label).map(({ text }) => text);

  countGoods(label, COIN, 900);
  expect([label.text, told()]).toEqual(['900', []]);
  // No time has passed yet, so the number still stands at 900 while the difference is already
  // told.
  countGoods(label, COIN, 700);
  expect([label.text, told()]).toEqual(['900', ['-200']]);
  clock.run(2, 0.1);
  expect([label.text, told()]).toEqual(['700', []]);
  // Another kind has no earlier amount to compare with.
  countGoods(label, GOLD, 20_000);
  expect([label.text, told()]).toEqual(['2万', []]);
  node.destroy();
});
