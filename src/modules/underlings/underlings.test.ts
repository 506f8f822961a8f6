/*
 * Tests the MOUDLE_UNDERLINGS page by playing server answers into it and reading back its labels,
 * buttons, messages and requests. One stage serves all tests, so beforeEach clears the role's
 * majesty, reopens the page and empties the recorded lists. tellFollowers and tellMajesty send
 * answers filled up with defaults, and the small readers look into the current page, which has to
 * be found again whenever the view is reopened.
 */
import { confirm, findDeep } from '@test/buttons';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Toast } from '@/core/common/Toast';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { FollowerInfo, Protocol_S2C_MajestyInfo } from '@/network/protocol/ProtocolOfficer';

const { role, server, toasts } = await openTestStage();
let page: Node;
const centred: string[] = [];

beforeAll(() => {
  // Toast.ShowText is replaced so that its texts land in centred, apart from the stage's own
  // toasts.
  vi.spyOn(Toast, 'ShowText').mockImplementation((text) => void centred.push(text));
});
beforeEach(async () => {
  role.majesty = null;
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_UNDERLINGS);
  await settle();
  page = findDeep(node, String(MOUDLE_TYPE.MOUDLE_UNDERLINGS))!;
  // Emptied only after the page has settled, so that what the opening itself sent or showed does
  // not count in a test. The arrays are shortened in place because the stage holds the same ones.
  server.requests.length = 0;
  toasts.length = 0;
  centred.length = 0;
});

const text = (path: string) => page.find(path)!.getComponent(Label)!.text;
const canTap = (path: string) => page.find(path)!.getComponent(Button)!.interactable;
const slots = () => page.find('follower_list')!.children;
const names = () => slots().map((slot) => slot.find('name')!.getComponent(Label)!.text);
const questions = () => server.sent(Protocol.C_2_S_LOAD_FOLLOWER_INFO_BY_ID).length;

/**
 * Ids follow the position, from 1: the second name gets followerId 2. With no names it plays an
 * empty list with count 0.
 */
function tellFollowers(leftNum: number, ...followers: string[]): void {
  const followerInfo = followers.map((followerName, index) => {
    return { ...new FollowerInfo(), followerId: index + 1, followerName, level: 50 };
  });
  const count = followerInfo.length;
  server.answer(Protocol.S_2_C_LOAD_FOLLOWER_INFO_BY_ID, { leftNum, count, followerInfo });
}

/**
 * The defaults describe a majesty in office with one draw left of each kind; values come last and
 * so override them.
 */
const tellMajesty = (values: Partial<Protocol_S2C_MajestyInfo>) =>
  server.answer(Protocol.S_2_C_MAJESTY_INFO, {
    ...new Protocol_S2C_MajestyInfo(),
    majestyId: 9,
    officer: 1,
    leftOrderNum: 1,
    leftVitalityNum: 1,
    ...values,
  });

test('three seats stay in their order, and taxes need somebody who pays them', () => {
  tellFollowers(1);
  expect([names(), canTap('get_reward')]).toEqual([['虚席', '虚席', '虚席'], false]);
  // The same answer comes twice, and there must still be three slots: a new list replaces the old
  // one and is not added to it.
  for (let times = 0; times < 2; times++) {
    tellFollowers(1, '马超', '严颜');
  }
  expect([names(), canTap('get_reward')]).toEqual([['马超', '严颜', '虚席'], true]);
  // The button needs both a draw left and a follower: above it was closed with one draw and
  // nobody, here with a follower and no draw.
  tellFollowers(0, '马超');
  expect(canTap('get_reward')).toBe(false);
  // A reward of 0 brings neither a message nor a new question; the 10,000 below brings one of
  // each.
  server.answer(Protocol.S_2_C_SUB_CITY_REWARD_DRAW, { rewardNum: 0, leftNum: 0 });
  expect([centred, questions()]).toEqual([[], 0]);
  server.answer(Protocol.S_2_C_SUB_CITY_REWARD_DRAW, { rewardNum: 10_000, leftNum: 0 });
  expect([centred, questions()]).toEqual([['属城进贡，获得银两10,000'], 1]);
});

test.each([
  { ret: 0, says: '已放他归去，从此各守一方' },
  // Another lord has conquered him during the question.
  { ret: 1, says: '他已不在麾下，另投明主去了' },
])('a follower who is released with the answer $ret', async ({ ret, says }) => {
  tellFollowers(1, '马超', '严颜');
  tap(slots()[1].find('release')!);
  // The list changes while the question is open, and 严颜 now has id 1. The request must still carry
  // 2, the id at the moment of the tap.
  tellFollowers(1, '严颜');
  await confirm();
  expect(server.requests.at(-1)).toEqual([Protocol.C_2_S_GIVE_UP_FOLLOWER, { followerId: 2 }]);
  server.answer(Protocol.S_2_C_GIVE_UP_FOLLOWER, { ret });
  expect([...centred, ...toasts]).toEqual([says]);
  expect(questions()).toBe(1);
});

// Each button needs a majestyId, a draw left and its own threshold, 60 orders or 100 vitality: 59
// keeps the first closed, 99 the second. With officer 0 the labels read 0, yet the buttons still
// go by the numbers sent, so 75 orders open the first.
test.each([
  { useOrder: 59, vitality: 100, shown: ['59/60', '100/100'], open: [false, true] },
  { useOrder: 75, vitality: 99, officer: 0, shown: ['0/60', '0/100'], open: [true, false] },
  {
    useOrder: 60,
    vitality: 100,
    leftOrderNum: 0,
    shown: ['60/60', '100/100'],
    open: [false, true],
  },
  { majestyId: 0, useOrder: 60, vitality: 100, shown: ['0/60', '0/100'], open: [false, false] },
])('what a majesty has done: $shown', ({ shown, open, ...values }) => {
  tellMajesty(values);
  expect([text('left_bg/bg/military'), text('left_bg/bg1/active')]).toEqual(shown);
  expect([canTap('left_bg/get_military'), canTap('left_bg/get_active')]).toEqual(open);
});

test('a liege of whom only the login has told is there on every visit, without the reward that was drawn', async () => {
  tellMajesty({ name: '刘备', useOrder: 60, vitality: 100 });
  server.answer(Protocol.S_2_C_MAJESTY_REWARD_DRAW, { drawType: 0, rewardNum: 5, leftNum: 0 });
  // No majesty record is sent after the reopening, so the name and the drawn reward must come from
  // what was kept outside the page.
  UIManager.instance.hide(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_UNDERLINGS);
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_UNDERLINGS);
  await settle();
  page = findDeep(node, String(MOUDLE_TYPE.MOUDLE_UNDERLINGS))!;
  expect(text('left_bg/item_info/value')).toBe('刘备');
  expect([canTap('left_bg/get_military'), canTap('left_bg/get_active')]).toEqual([false, true]);
});

test('facts that are missing keep what is shown, and a reward that is drawn rests until the next record', () => {
  const area = { worldAreaId: 11, areaId: 2 };
  tellMajesty({ name: '刘备', level: 90, vipLvl: 7, useOrder: 60, vitality: 100, ...area });
  // This record has no name, so the rows keep 刘备, 90 and 35% although it says level 12. Its order
  // and vitality do count for the buttons.
  tellMajesty({ name: '', level: 12, useOrder: 60, vitality: 100 });
  expect(['', '1', '4'].map((row) => text(`left_bg/item_info${row}/value`))).toEqual([
    '刘备',
    '90',
    '35%',
  ]);
  // drawType 1 closes get_active and leaves get_military open. Unlike the taxes, a reward of 0 is
  // announced here.
  server.answer(Protocol.S_2_C_MAJESTY_REWARD_DRAW, { drawType: 1, rewardNum: 0, leftNum: 0 });
  expect(toasts).toEqual(['主上勤勉，随从同沾恩泽，获得粮草0']);
  expect([canTap('left_bg/get_military'), canTap('left_bg/get_active')]).toEqual([true, false]);
});
