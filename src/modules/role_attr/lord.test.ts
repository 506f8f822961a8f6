/*
 * Plays through the lord's windows: skills, portraits, renaming and titles. Most steps open a
 * view, give an answer in the server's name, let the view settle, tap a node and then look at the
 * messages sent and the toasts shown. The stage is opened once for the whole file, so role, server
 * and toasts are shared, and the records are emptied where a test needs to count from zero.
 */
import { middleOf, tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { expect, test } from 'vitest';
import { Account } from '@/cache/account/Account';
import { CommonMenuBtn } from '@/core/common/CommonMenuBtn';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { MajestySkillTypeEnum } from '@/core/enum/RoleEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, EditBox, Label, type Node, RichText, screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { RoleAvatarItemView } from './RoleAvatarItemView';

const { ATTACK, COMMON } = MajestySkillTypeEnum;
/**
 * The module of each kind opens its tab, and also names the page's node within the window.
 */
const TAB = {
  [ATTACK]: MOUDLE_TYPE.MOUDLE_MASTER_ATTACK,
  [COMMON]: MOUDLE_TYPE.MOUDLE_MASTER_COMMON,
};

const { role, server, toasts } = await openTestStage();

/** Opens the page of a kind of skills, with points to spend and points that its skills hold. */
async function openSkills(type: typeof ATTACK | typeof COMMON, left: number, held: object = {}) {
  const window = await openView(ViewModule.COMMON_VIEW, TAB[type]);
  // Each of the five entries of point_ary gets the same number, so it does not matter which of
  // them belongs to the page. The keys of held are effect types, which Object.entries turns into
  // strings, hence the Number.
  server.answer(Protocol.S_2_C_MASTER_LOAD_ALL_INFO, {
    point_num: 5,
    point_ary: [left, left, left, left, left],
    skill_info_ary: Object.entries(held).map(([effect, point]) => ({
      skill_type: type,
      effect_type: Number(effect),
      point,
    })),
  });
  await settle();
  // Whatever opening the window has sent or said is dropped, so that the tests count only what
  // follows.
  server.requests.length = 0;
  toasts.length = 0;
  return window.node.find(`container/${TAB[type]}`)!;
}

// The price of a point rises at 50 held. At 49 the one point left is enough, and the tap sends a
// request. At 50 the next step costs two, so one point left brings a toast and no request, and two
// points left bring a request again.
test.each([
  [49, 1, 1, []],
  [50, 1, 0, ['点数不足，需要2点']],
  [50, 2, 1, []],
])(
  'with %i points in the dear skill and %i left, a tap asks %i times',
  async (held, left, asked, said) => {
    const page = await openSkills(ATTACK, left, { [EFFECT_TYPE.IGNORE_DEFENSE]: held });
    const points = page.find('container/attr_item_3/point_count')?.getComponent(RichText)?.text;
    // The hint about the higher price appears at 50 held and not yet at 49.
    expect(points?.includes('再加需')).toBe(held === 50);
    tap(page.find('container/attr_item_3/add_btn')!);
    expect(server.sent(Protocol.C_2_S_MASTER_ALLOC_SKILL)).toHaveLength(asked);
    expect(toasts).toEqual(said);
  },
);

test('a skill tells what it gives now and with the next point', async () => {
  const { PHYSICS_ATTACK_PERCENT: attack, MILITARY_ORDERS_LIMIT: orders } = EFFECT_TYPE;
  // Reads the gain of the first skill and of the one at index last. The second one holds no points
  // in either case below, so it shows the step from zero to one.
  const gains = (page: Node, last = 1) =>
    [0, last].map(
      (index) => page.find(`container/attr_item_${index}/now/gain`)?.getComponent(RichText)?.text,
    );
  // The value now, a wide space, and the coloured value after one more point.
  const told = (now: string, next: string) => `${now}　<color=#5fd08a>${next}</c>`;
  const ofAttack = await openSkills(ATTACK, 1, { [attack]: 15 });
  // Half a percent a point: 15 points give 7.5%, and a 16th makes it 8.0%.
  expect(gains(ofAttack)).toEqual([told('+7.5%', '+8.0%'), told('+0.0%', '+0.5%')]);
  UIManager.instance.hideAll();
  const common = await openSkills(COMMON, 1, { [orders]: 2 });
  // This effect is a plain number of three a point, without a percent sign: 2 points give 6, and a
  // third gives 9.
  expect(gains(common, 2)).toEqual([told('+6', '+9'), told('+0.0%', '+0.5%')]);
});

test('points are marked on their tab, and in the city only while that tab is open', async () => {
  const { MOUDLE_MASTER_STRATEGY: STRATEGY, MOUDLE_MASTER_DEFENSE: DEFENSE } = MOUDLE_TYPE;
  const city = role.mainCity.buildMap.get(BuildEnum.MAIN_CITY)!;
  const needed = StaticData.instance.mainCityDialogConfig.getFuncLimitLevelById(STRATEGY);
  // Closes everything, sets the city's level and the free points, opens the window anew, and gives
  // the modules of the marked tabs together with the mark of the master as a whole.
  const marked = async (level: number, ...point_ary: number[]) => {
    UIManager.instance.hideAll();
    city.cur_level = level;
    server.answer(Protocol.S_2_C_MASTER_LOAD_ALL_INFO, { point_num: 5, point_ary });
    const window = await openView(ViewModule.COMMON_VIEW, TAB[ATTACK]);
    const tabs = window.node.getComponentsInChildren(CommonMenuBtn);
    const types = tabs.filter(({ hasRedPoint }) => hasRedPoint).map(({ menuId }) => menuId);
    return [types, role.master.isRedPoint];
  };
  // Points wait at index 1, for defense, and at index 4, for strategy. One level below the limit
  // only defense is marked.
  expect(await marked(needed - 1, 0, 5, 0, 0, 5)).toEqual([[DEFENSE], true]);
  // With points for the closed strategy tab alone, neither a tab nor the master is marked.
  expect(await marked(needed - 1, 0, 0, 0, 0, 5)).toEqual([[], false]);
  // The same points count as soon as the city reaches the needed level.
  expect(await marked(needed, 0, 0, 0, 0, 5)).toEqual([[STRATEGY], true]);
});

test('a held button goes on adding points, until the window closes', async () => {
  const page = await openSkills(ATTACK, 100);
  // The touch is not ended anywhere in this test, so the button stays held even while the window
  // closes.
  screen.input.touchStart(0, middleOf(page.find('container/attr_item_0/add_btn')!));
  clock.run(1, 0.05);
  const asked = server.sent(Protocol.C_2_S_MASTER_ALLOC_SKILL).length;
  expect(asked).toBeGreaterThanOrEqual(5);
  UIManager.instance.hideAll();
  // The same stretch of time passes again, and the count must stand still: closing the window ends
  // the repetition without the finger being lifted.
  clock.run(1, 0.05);
  expect(server.sent(Protocol.C_2_S_MASTER_ALLOC_SKILL)).toHaveLength(asked);
  // The city shows how many points are left, so a late answer counts, too.
  server.requests.length = 0;
  // Although its window is gone, the answer makes the client load the master's information once
  // more.
  server.answer(Protocol.S_2_C_MASTER_ALLOC_SKILL, { skill_type: ATTACK, point: asked });
  expect(server.sent(Protocol.C_2_S_MASTER_LOAD_ALL_INFO)).toHaveLength(1);
});

test('a reset spares what is locked, and warns of a complete child skill', async () => {
  // With 25 points the child skill is complete. Only the friend lock is tapped below, so the child
  // skill is left open to the reset.
  const page = await openSkills(COMMON, 5, { [EFFECT_TYPE.CHILD]: 25 });
  tap(page.find('friendLock')!);
  tap(page.find('resetBtn')!);
  await settle();
  // The reset asks first. Its question is the last child of the tips layer, and the request goes
  // out although the warning was shown.
  tap(UIManager.instance.tips.children.at(-1)!.find('spBg/bottomBar/layout/confirm')!);
  expect(toasts).toEqual(['子嗣技能已满，未勾选保留便需重新加点']);
  expect(server.sent(Protocol.C_2_S_MASTER_RESET_SKILL)).toEqual([
    { skill_type: COMMON, lock_friend: 1, lock_child: 0 },
  ]);
});

test('the lord wears another portrait only if it is not the one he wears', async () => {
  role.initGeneralId = 503;
  Object.assign(role.master, { imgType: 1, imgId: 503 });
  const view = await openView(ViewModule.ROLE_AVATAR_VIEW);
  // Of these portrait types, only the portrait he wears comes into the list.
  server.answer(Protocol.S_2_C_MASTER_LOAD_HEAD_PORTRAIT, { portrait_type: [1, 2] });
  await settle();
  const portraits = () =>
    view.node.getComponentsInChildren(RoleAvatarItemView).map(({ ident }) => ident);
  expect(portraits()).toEqual([503]);

  server.answer(Protocol.S_2_C_MASTER_IMG_BUY, { img_id: 102 });
  await settle();
  expect(portraits()).toEqual([503, 102]);

  toasts.length = 0;
  const [worn, bought] = view.node.getComponentsInChildren(RoleAvatarItemView);
  const confirm = view.node.find('container/content/confirm')!;
  // Each is chosen and confirmed in turn: the worn one brings just a toast, the bought one just a
  // request.
  for (const { node } of [worn, bought]) {
    tap(node);
    tap(confirm);
  }
  expect(toasts).toEqual(['该头像正在使用中']);
  // A bought portrait goes out as type 4, whereas the one he wears was set as type 1.
  const wish = { img_type: 4, img_id: 102 };
  expect(server.sent(Protocol.C_2_S_MASTER_SET_HEAD_PORTRAIT)).toEqual([wish]);

  // A list that is made anew keeps the choice.
  server.answer(Protocol.S_2_C_MASTER_SEND_IMG, { img_type: 1, img_id: 503 });
  server.answer(Protocol.S_2_C_MASTER_IMG_BUY, { img_id: 103 });
  await settle();
  clock.tick(0.4);
  tap(confirm);
  // No portrait was tapped since the list changed, so the second, equal wish comes from the choice
  // that was kept.
  expect(server.sent(Protocol.C_2_S_MASTER_SET_HEAD_PORTRAIT)).toEqual([wish, wish]);

  // One that he has lost meanwhile is no longer chosen.
  server.answer(Protocol.S_2_C_MASTER_SEND_IMG, { img_type: 1, img_id: 503 });
  server.answer(Protocol.S_2_C_MASTER_LOAD_HEAD_PORTRAIT, { portrait_type: [1, 2, 3] });
  await settle();
  // Type 3 puts further portraits at the end of the list. The last one is chosen here and
  // disappears when the next answer leaves that type out.
  tap(view.node.getComponentsInChildren(RoleAvatarItemView).at(-1)!.node);
  server.answer(Protocol.S_2_C_MASTER_LOAD_HEAD_PORTRAIT, { portrait_type: [1, 2] });
  await settle();
  clock.tick(0.4);
  tap(confirm);
  expect(toasts.at(-1)).toBe('请先选择头像');
});

test('a new name holds once the server has taken it, whether or not the window is still open', async () => {
  role.accName = '关中云长';
  Account.get().lastLoginRoleName = role.accName;
  role.hasFreeChangeName = 1;
  let view = await openView(ViewModule.ROLE_CHANGE_NAME_VIEW);
  // Types a name and presses the button. A question follows only for a name that passes the first
  // check, so confirming it is optional.
  const rename = async (name: string) => {
    view.node.getComponentInChildren(EditBox)!.text = name;
    tap(view.node.find('container/changeName/sureBtn')!);
    await settle();
    const question = UIManager.instance.tips.children.at(-1);
    if (question) {
      clock.tick(0.4);
      tap(question.find('spBg/bottomBar/layout/confirm')!);
    }
  };
  toasts.length = 0;
  // An empty name and the name he already has are each turned down with a toast. Only the third
  // attempt reaches the server.
  await rename('');
  await rename('关中云长');
  await rename('燕人翼德');
  expect(toasts).toHaveLength(2);
  expect(server.sent(Protocol.C_2_S_MODITY_ACCOUNT_NAME)).toEqual([{ name: '燕人翼德' }]);

  // A refusal by the server changes nothing and leaves the window open for another try.
  server.answer(Protocol.S_2_C_MODITY_ACCOUNT_NAME, { ret: ServerRetEnum.FAILED });
  expect([role.accName, view.isValid]).toEqual(['关中云长', true]);
  clock.tick(0.4);
  await rename('燕人翼德');
  server.answer(Protocol.S_2_C_MODITY_ACCOUNT_NAME, { ret: ServerRetEnum.SUCCESS });
  // Success sets the name, uses up the free change and closes the window.
  expect([role.accName, role.hasFreeChangeName, view.isValid]).toEqual(['燕人翼德', 0, false]);
  expect(toasts).toHaveLength(4);
  // A lost link leads back to the role by this name.
  expect(Account.get().lastLoginRoleName).toBe('燕人翼德');

  view = await openView(ViewModule.ROLE_CHANGE_NAME_VIEW);
  await rename('常山子龙');
  // The window is closed before the answer arrives, and the role must still take the name.
  view.disposeSelf();
  server.answer(Protocol.S_2_C_MODITY_ACCOUNT_NAME, { ret: ServerRetEnum.SUCCESS });
  expect(role.accName).toBe('常山子龙');
});

test('only the first three ranks carry a title, and one title is worn', async () => {
  const view = await openView(ViewModule.ROLE_ATTR_VIEW);
  server.answer(Protocol.S_2_C_MASTER_LOAD_ALL_INFO, {
    master_level: 10,
    exp: 120,
    point_num: 0,
    skill_info_ary: [],
  });
  // Rank 4 as officer is one too low for a title, while ranks 3 and 1 earn theirs. The selected
  // title is number 2, counted from one, so the flag stands on the second node.
  server.answer(Protocol.S_2_C_MASTER_TITLE_INFO, {
    select: 2,
    officer: 4,
    athletics_rank: 3,
    tournament_rank: 1,
  });
  const box = view.node.find('container/content')!;
  const titles = box.find('titleBox/title_node')!.children;
  expect(titles.map((title) => title.active)).toEqual([false, true, true]);
  expect(titles.map((title) => title.find('flag')!.active)).toEqual([false, true, false]);
  // The answer holds only the 120. The 270 comes from the client's own data.
  expect(box.find('majestyBox/lbMajestyExp')!.getComponent(Label)!.text).toBe('120/270');
});
