/*
 * Tests the looks of a city: choosing one in the view, the fight power they give, and picking one
 * from a chest. The tests share one role whose owned looks come from the server's answer, a list
 * of ids joined by commas plus the id that is worn. Each test relies on looks 2 and 4 being owned
 * and 2 being worn when it starts.
 */
import { middleOf, tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { expect, test } from 'vitest';
import { Account } from '@/cache/account/Account';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { DialogUtil } from '@/utils/DialogUtil';

const { server } = await openTestStage();
server.answer(Protocol.S_2_C_CITY_SKIN_INFO, { default_id: 2, skin_infos: '2,4' });

test('only a look that the player owns and does not wear can be put on', async () => {
  const { node } = await openView(ViewModule.AREA_CITY_CHANGE_SKIN);
  const frame = node.children.find((child) => child.find('useBtn'))!;
  const items = frame.find('list/view/content')!.children;
  const names = items.map((item) => item.find('name')!.getComponent(Label)!.text);
  expect(names).toEqual(['青瓦城', '铜雀台', '白帝城', '建业宫', '桃花坞', '瑞雪城']);

  const useBtn = frame.find('useBtn')!;
  const buttons = () => ({
    use: useBtn.active && useBtn.getComponent(Button)!.interactable,
    back: frame.find('backBtn')!.active,
  });
  // The view opens on the look that is worn. The third item is not owned, so neither button is
  // offered, and the fourth is owned but not worn, so it can be put on.
  expect(buttons()).toEqual({ use: false, back: true });
  tap(items[2]);
  expect(buttons()).toEqual({ use: false, back: false });
  tap(items[3]);
  expect(buttons()).toEqual({ use: true, back: false });

  // A second quick tap does not take it off again, although another button has come under the finger.
  server.requests.length = 0;
  // The place is kept because the second tap has to hit the same spot after the answer has changed
  // the buttons.
  const place = middleOf(useBtn);
  tap(place);
  const { accId: accid } = Account.get().role;
  server.answer(Protocol.S_2_C_CITY_SKIN_SELECT, { accid, ident: 4 });
  expect(buttons()).toEqual({ use: false, back: true });
  // So little time passes that the tap still belongs to the first one; exactly one request may
  // have been sent.
  clock.tick(0.06);
  tap(place);
  expect(server.requests).toEqual([[Protocol.C_2_S_CITY_SKIN_SELECT, { ident: 4 }]]);
  UIManager.instance.hideAll();
});

test('the last look that runs out takes its fight power with it', () => {
  const { cityShape } = Account.get().role;
  // Read out as a number before the answer, since cityShape itself changes with it.
  const { forceValue } = cityShape;
  server.answer(Protocol.S_2_C_CITY_SKIN_INFO, { default_id: 0, skin_infos: '' });
  expect([forceValue > 0, cityShape.forceValue]).toEqual([true, 0]);
  // Gives the looks back, as the next test needs number 2 to be owned.
  server.answer(Protocol.S_2_C_CITY_SKIN_INFO, { default_id: 2, skin_infos: '2,4' });
});

test('what the player owns cannot be chosen from a chest', async () => {
  // Look 2 is owned already and look 3 is not, so only the second item is free.
  const rewards = [2, 3].map((value) => ({ costType: REWARD_GOODS_TYPE.CITYFACADE, value }));
  const open = async () => {
    DialogUtil.show(ViewModule.CITY_SKIN_BOX_VIEW, { dbId: 7, name: '', rewards });
    await settle();
    const dialog = UIManager.instance.getView(ViewModule.COMMON_DIALOG_VIEW)!;
    const board = dialog.node.find('bg')!;
    const [box] = board.find('mid_parent/body')!.children;
    const [owned, free] = box.find('list/view/content')!.children;
    return { dialog, owned, free, confirm: board.find('bottom_parent/layout/confirm')! };
  };
  const used = () => server.sent(Protocol.C_2_S_CITY_SKIN_CHEST_USE);

  const first = await open();
  // The tap on the owned item clears the choice made before it, so confirming closes the dialog
  // without a request.
  tap(first.free);
  tap(first.owned);
  expect(first.free.find('selected')!.active).toBe(false);
  tap(first.confirm);
  expect([used(), first.dialog.isValid]).toEqual([[], false]);

  const second = await open();
  tap(second.free);
  tap(second.confirm);
  // The index counts from 0, so look 3 is number 1. The dialog stays until the server has
  // answered.
  expect([used(), second.dialog.isValid]).toEqual([[{ ep_db_id: 7, index: 1 }], true]);
  server.answer(Protocol.S_2_C_CITY_SKIN_CHEST_USE, { ep_db_id: 7, index: 1 });
  expect(second.dialog.isValid).toBe(false);
});
