/*
 * Opens dialogs on a test stage, answers them by tapping their buttons, and checks which callbacks
 * run, which toasts appear and what reaches the server. One stage with its role is shared by the
 * tests, so what one test changes in the role is furnished anew before the next. Dialogs are found
 * among the children of the tips layer, and a test awaits `settle()` after asking before it looks
 * for them there.
 */
import { furnish } from '@test/samplePlayer';
import { tap } from '@test/scene';
import { openTestStage, settle } from '@test/testStage';
import { afterEach, expect, test, vi } from 'vitest';
import { CDManager } from '@/cache/role/CDManager';
import { ConsumeTipEnum } from '@/core/enum/ConsumeTipEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { DISCOUNT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { type Node, RichText, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { MessageBox, MessageBoxOption } from './MessageBox';

const { role, server, toasts } = await openTestStage();

// One test switches BUY_WAREHOUSE off and changes the gold, while a later one needs that same
// question to open.
afterEach(() => {
  furnish(role);
});

const boxes = (): Node[] => UIManager.instance.tips.children;
const questions = () =>
  boxes().map((box) => box.find('spBg/texts/lines/content')!.getComponent(RichText)!.text);
/**
 * Looks in the last box, which is the upper one when two are open; it throws when none is open.
 */
const button = (name: string) => boxes().at(-1)!.find(`spBg/bottomBar/layout/${name}`)!;

function question(content: string, success: () => void): MessageBoxOption {
  const option = new MessageBoxOption(content);
  option.success = success;
  return option;
}

test('of two open dialogs a tap confirms and closes the upper one, once', async () => {
  const [lower, upper] = [vi.fn(), vi.fn()];
  MessageBox.Show(question('lower', lower));
  await settle();
  MessageBox.Show(question('upper', upper));
  await settle();
  expect(questions()).toEqual(['lower', 'upper']);

  // Fetched before the tap, since the tap closes this dialog.
  const view = UIManager.instance.getView(ViewModule.MESSAGE_BOX_VIEW, 'upper')!;
  tap(button('confirm'));
  // A second confirmation on the view that has just closed must neither run `success` again nor
  // close the lower dialog.
  view.onConfirm();
  expect(questions()).toEqual(['lower']);
  expect([lower.mock.calls.length, upper.mock.calls.length]).toEqual([0, 1]);
});

test('a question that was switched off counts as confirmed, as far as the gold goes', async () => {
  const buy = vi.fn();
  const ask = () => {
    const option = question('buy?', buy);
    option.cost = 50;
    option.consumeTip = ConsumeTipEnum.BUY_WAREHOUSE;
    MessageBox.Show(option);
  };
  ask();
  await settle();
  tap(boxes()[0].find('spBg/texts/lines/tip_toggle')!);
  tap(button('confirm'));
  expect(buy).toHaveBeenCalledTimes(1);

  // With 40 gold against a cost of 50, the switched-off question opens no dialog, yet the cost is
  // still checked: a toast appears and `buy` stays at one call.
  role.gold = 40;
  ask();
  expect(toasts).toEqual(['黄金不足']);
  // Exactly 50 is enough, as only less than the cost is refused.
  role.gold = 50;
  ask();
  // Gives a dialog time to appear, so that the empty list means something.
  await settle();
  expect(boxes()).toEqual([]);
  expect(buy).toHaveBeenCalledTimes(2);
});

test('a very long question scrolls, and can be answered', async () => {
  const sure = vi.fn();
  // 80 times 5 characters, 400 in all, are more than the box can show at once.
  MessageBox.Show(question('此事可行？'.repeat(80), sure));
  await settle();
  const { y, height } = button('confirm').worldBox;
  // The confirm button must lie wholly between 0 and 720 in height, however long the text is.
  expect(y > 0 && y + height < 720).toBe(true);
  const texts = boxes()[0].find('spBg/texts')!.getComponent(ScrollView)!;
  expect(texts.maxOffset.y).toBeGreaterThan(100);
  const content = texts.node.find('lines/content')!;
  expect(content.toWorld().x, 'above the middle of the buttons').toBe(640);
  tap(button('confirm'));
  expect(sure).toHaveBeenCalledOnce();
});

test('ticking "do not ask again" and cancelling changes nothing', async () => {
  const fail = vi.fn();
  MessageBox.Show('buy?', '', null, fail, '', '', ConsumeTipEnum.BUY_WAREHOUSE);
  await settle();
  tap(boxes()[0].find('spBg/texts/lines/tip_toggle')!);
  tap(button('cancel'));
  expect(fail).toHaveBeenCalledOnce();
  // The tick takes effect only together with a confirmation, so this question will be asked again.
  expect(role.tipSetting.getResult(ConsumeTipEnum.BUY_WAREHOUSE)).toBe(false);
});

test('ending a countdown costs one gold at least', async () => {
  const ask = () => MessageBox.showKillCDTime(CDTimeEnum.MILITARY, DISCOUNT_TYPE.MILITARY_CD);
  ask();
  expect(toasts).toEqual(['当前无需加速']);

  // A countdown of 1 at a discount of 0.5 still gives a price of 1, as the question below shows.
  CDManager.instance.setCD(CDTimeEnum.MILITARY, 1);
  role.discountInfo.set(DISCOUNT_TYPE.MILITARY_CD, 0.5);
  ask();
  await settle();
  expect(questions()).toEqual(['立即完成需花费1黄金\n是否继续？']);
  tap(button('confirm'));
  // The index 0 is the default of `showKillCDTime`, passed on into the request.
  expect(server.requests.at(-1)).toEqual([
    Protocol.C_2_S_DELETE_CD_TIME,
    { cd_type: CDTimeEnum.MILITARY, index: 0 },
  ]);
});
