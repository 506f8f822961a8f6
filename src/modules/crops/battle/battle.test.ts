/*
 * Drives the sign-up board, the sign-up page and the battle screen on a simulated stage: a test
 * feeds server answers, then reads labels, nodes, toasts and the requests sent back. All tests
 * share one role, one server and the battles already declared, so order matters. What one test
 * leaves behind is either cleaned up at its end or used by a later one. The last table checks the
 * lane arithmetic without any screen.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { expect, test } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { CropsStateEnum } from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, Toggle } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  ProtocolCorpBattleAttackerData as Fighter,
  ProtocolCorpBattle,
  type ProtocolCorpBattlePlayerInfo,
} from '@/network/protocol/ProtocolWorld';
import { getText } from '@/utils/getText';
import { CorpBattleIdleArmyView } from './CorpBattleIdleArmyView';
import { CorpBattleSignInMemberItemView } from './CorpBattleSignInMemberItemView';
import { CropBattleSignInView } from './CropBattleSignInView';
import { placeInLane } from './lanePlaces';

/**
 * The first two are corps ids, the last two ids of places on the world map.
 */
const [OWN, FOE, XIANGYANG, FARM] = [7, 8, 32, 51];

const { role, server, toasts } = await openTestStage();
Object.assign(role.crops, { cropsId: OWN, cropsState: CropsStateEnum.CROPS });

/**
 * Declares one battle at 襄阳. Fields passed in are spread last, so they win over the defaults:
 * 20:05, with the player's corps attacking. Without `defence_corp_id` the place is defended by no
 * corps.
 */
const declare = (battle: Partial<ProtocolCorpBattle>) =>
  server.answer(Protocol.S_2_C_MUTIL_BATTLE_MSG, {
    world_area_id: XIANGYANG,
    battle_count: 1,
    corp_battles: [
      Object.assign(new ProtocolCorpBattle(), {
        ...{ hour: 20, minute: 5, attack_corp_id: OWN, attack_corp_name: '白羽兵' },
        ...battle,
      }),
    ],
  });
/** The player joins a corps; 0 for none. */
function join(cropsId: number): void {
  // The field is set directly, without a server answer, so the event has to be emitted by hand for
  // open views to redraw.
  role.crops.cropsId = cropsId;
  EventCenter.instance.emit(EventEnum.CORP_BATTLE_STATE_UPDATE);
}
/**
 * A missing node or label gives undefined, so the comparison in a test fails with a readable
 * difference instead of an exception.
 */
const textOf = ({ node }: { node: Node }, path: string) =>
  node.find(path)?.getComponent(Label)?.text;

/** Enters a battle; the answer opens its screen. */
async function enter(battle_id: number) {
  // This only asks to enter; the answer below carries what the screen needs. Its `delta_time` of
  // 3725 seconds is 1 h 2 min 5 s, which the screen shows as 01:02:05.
  role.corpBattle.openView(battle_id, XIANGYANG);
  server.answer(Protocol.S_2_C_MUTIL_BATTLER_PVP_ADD_REP, {
    ...{ ret: 0, battle_id, buff_type: [1, 1, 0, 0], attack_lvl: 0, def_lvl: 0 },
    ...{ cool_time: 0, delta_time: 3725 },
  });
  return openView(ViewModule.CORP_BATTLE_VIEW);
}

test('the board shows who has signed up for the chosen battle, and nobody of another', async () => {
  declare({ defence_corp_id: FOE });
  const view = await openView(ViewModule.CORP_BATTLE_SIGN_VIEW);
  // Sends part of a member list for the battle at 20:`minute`. Place, hour and minute together
  // tell which battle it belongs to.
  const tell = (minute: number, ...ids: number[]) =>
    server.answer(Protocol.S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE, {
      ...{ world_area_id: XIANGYANG, hour: 20, minute },
      player_info: ids.map(
        (acc_id): ProtocolCorpBattlePlayerInfo => ({
          ...{ acc_id, name: `第${acc_id}人`, position_id: 7, level: 9, name_len: 0 },
        }),
      ),
    });
  // Member 2 comes in both messages and must be kept once, and member 4 belongs to 20:30, not to
  // the chosen 20:05. That leaves 1, 2 and 3, hence 3/50 in the label.
  tell(5, 1, 2);
  tell(5, 2, 3);
  tell(30, 4);
  const items = view.node.getComponentsInChildren(CorpBattleSignInMemberItemView);
  expect(items.map(({ member }) => member?.acc_id)).toEqual([1, 2, 3]);
  expect([textOf(view, 'time/label'), textOf(view, 'labels/city_name')]).toEqual([
    '20:05',
    '襄阳(3/50)',
  ]);
  // A leader can lose his post.
  const canRemove = () => view.node.find('panel/remove')?.active;
  const standing = (position_id: number) => {
    const news = { crops_state: CropsStateEnum.CROPS, position_id, crops_level: 1 };
    server.answer(Protocol.S_2_C_LOAD_CROPS_PERSON_INFO, news);
    return canRemove();
  };
  // Post 0 may remove others and post 7 may not. The view stays open between the two answers, so
  // the button has to follow the news.
  expect([0, 7].map(standing)).toEqual([true, false]);
  toasts.length = 0;
  // The text number is the first number of the request plus `ret`: withdrawing gives 25 + 2 = 27,
  // signing up gives 15 + 0 = 15.
  server.answer(Protocol.S_2_C_HANDLE_JOIN_OR_QUIT_RES, { op_type: 2, ret: 2 });
  server.answer(Protocol.S_2_C_HANDLE_JOIN_OR_QUIT_RES, { op_type: 1, ret: 0 });
  expect(toasts).toEqual(
    ['dialog.crop.apply.text27', 'dialog.crop.apply.text15'].map((key) => getText(key)),
  );
  join(0);
  expect([textOf(view, 'time/label'), textOf(view, 'labels/city_name')]).toEqual(['', '']);
  // No battle is declared again here: the board must find the known one as soon as the corps id
  // fits.
  join(OWN);
  expect(textOf(view, 'time/label')).toBe('20:05');
  view.disposeSelf();
});

test('one place of many is chosen on the board, and however often it is tapped', async () => {
  const places = [XIANGYANG, 33, 41, FARM];
  for (const world_area_id of places) {
    const battle = Object.assign(new ProtocolCorpBattle(), { hour: 20, attack_corp_id: OWN });
    server.answer(Protocol.S_2_C_MUTIL_BATTLE_MSG, { world_area_id, corp_battles: [battle] });
  }
  const view = await openView(ViewModule.CORP_BATTLE_SIGN_VIEW);
  const tabs = view.node.find('top/city')!.getComponentsInChildren(Toggle);
  // Translates checked tabs into places by index. Two checked tabs would give two places and none
  // an empty list, so the comparison proves that exactly one is chosen.
  const chosen = () => tabs.flatMap(({ isChecked }, index) => (isChecked ? places[index] : []));
  expect([tabs.length, chosen()]).toEqual([4, [XIANGYANG]]);
  // The second round taps the tab that is already checked, which must not uncheck it.
  for (let times = 0; times < 2; times++) {
    tap(tabs[1].node);
    expect(chosen()).toEqual([33]);
  }
  view.disposeSelf();
  // An empty list withdraws the battles of a place. The three extra places are cleared, and the
  // declaration after the loop replaces the battle left at 襄阳 with the usual one at 20:05.
  for (const world_area_id of places.slice(1)) {
    server.answer(Protocol.S_2_C_MUTIL_BATTLE_MSG, { world_area_id, corp_battles: [] });
  }
  declare({ defence_corp_id: FOE });
});

test('the page fetches the details of those who come along, each once', async () => {
  // Post 0 gives the player the leader's controls, which are expected further down. It stays set
  // for the next test, which removes a member.
  role.crops.positionId = 0;
  const farm = Object.assign(new ProtocolCorpBattle(), { hour: 20, attack_corp_id: OWN });
  server.answer(Protocol.S_2_C_MUTIL_BATTLE_MSG, { world_area_id: FARM, corp_battles: [farm] });
  // Forgets earlier requests, so that the lists found below were asked for by this page alone.
  server.requests.length = 0;
  const view = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_CORP_BATTLE_SIGN_IN);
  const lists = server.sent(Protocol.C_2_S_LOAD_ALL_MEMBER_INFO_FROM_MUTI_BATTLE);
  // Two battles are known by now, but only the list of the one shown first may be fetched.
  expect(lists).toMatchObject([{ world_area_id: XIANGYANG }]);
  const page = view.node.getComponentInChildren(CropBattleSignInView)!;
  const asked = () => server.sent(Protocol.C_2_S_LOAD_SINGLE_MEMBER_FROM_MUTI_BATTLE).length;
  // Opening the page may have asked for details already, so the checks count from here.
  const before = asked();
  const tell = (acc_id: number) =>
    server.answer(Protocol.S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE, {
      ...{ world_area_id: XIANGYANG, hour: 20, minute: 5 },
      player_info: [{ acc_id, name: '甲', position_id: 7, level: 9, name_len: 0 }],
    });
  // The same member is announced twice, and the second message must not cause another request.
  tell(21);
  tell(21);
  expect(asked() - before).toBe(1);
  // A lost link has taken the answer along.
  EventCenter.instance.emit(EventEnum.ROLE_LOAD);
  // After the role has been loaded again, member 21 counts as not yet asked for, so the next
  // message brings the second request.
  await settle();
  tell(21);
  expect(asked() - before).toBe(2);
  const bar = 'centerPanel/content/bottomBar';
  const shown = () =>
    ['leader', 'add_btn', 'quit_btn'].map((name) => page.node.find(`${bar}/${name}`)?.active);
  expect(shown()).toEqual([true, true, false]);
  // A long list comes in several messages.
  tell(role.accId);
  // This part does not contain the player. It must add to the list and not replace it, or the
  // button to sign up would come back.
  tell(22);
  expect(shown()).toEqual([true, false, true]);
  expect(textOf(page, 'centerPanel/leftNode/battle/info/content/nameLb')).toBe('襄阳');
  join(0);
  expect(page.node.find(bar)?.active).toBe(false);
  join(OWN);
  UIManager.instance.hide(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_CORP_BATTLE_SIGN_IN);
});

test('news of another battle leave a leader with the member he has chosen', async () => {
  const page = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_CORP_BATTLE_SIGN_IN).then(
    ({ node }) => node.getComponentInChildren(CropBattleSignInView)!.node,
  );
  // The battle at `FARM` is still there from the test before, at 20:00, so the minute here is 0.
  const tellMembers = () =>
    server.answer(Protocol.S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE, {
      ...{ world_area_id: FARM, hour: 20, minute: 0 },
      player_info: [31, 32].map((acc_id) => ({
        ...{ acc_id, name: '乙', position_id: 7, level: 9, name_len: 0 },
      })),
    });
  // Moves from the battle at 襄阳, which the page shows first, to the one at `FARM`, as the place in
  // the removal request below confirms.
  tap(page.find('centerPanel/leftNode/res')!);
  tellMembers();
  // Chooses the second row, which is member 32. The first row would prove nothing, since a
  // selection that had been reset could end there too.
  tap(page.find('centerPanel/content/scrollLimited/view/content')!.children[1]);
  // Now comes news of the other battle and the same list once more. A request for member 31 at the
  // end would mean that the choice had been lost.
  declare({ defence_corp_id: FOE });
  tellMembers();
  tap(page.find('centerPanel/content/bottomBar/leader/remove_btn')!);
  expect(server.sent(Protocol.C_2_S_REMOVE_MEMBER_FROM_MUTI_BATTLE)).toMatchObject([
    { world_area_id: FARM, acc_id: 32 },
  ]);
  UIManager.instance.hide(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_CORP_BATTLE_SIGN_IN);
});

test('in battle the own side stands near, and its members come, go and inspire themselves', async () => {
  declare({ battle_id: 3, defence_corp_id: FOE, defence_corp_name: '虎豹骑' });
  const fighter = (attack_name: string, attack_level = 0) =>
    Object.assign(new Fighter(), { attack_name, attack_level });
  const view = await enter(3);
  const tell = (attacker: number, ...names: string[]) =>
    server.answer(Protocol.S_2_C_MUTIL_BATTLER_PVP_ATTACKER_DATA, {
      ...{ battle_type: 2, attacker },
      attacker_data: names.map((name) => fighter(name)),
    });
  tell(1, '甲', role.accName);
  tell(2, '丙');
  await settle();
  // In these messages `op` 1 brings a member in, 2 takes him out and 0 changes the one who is
  // there.
  const change = (op: number, member: Fighter) =>
    server.answer(Protocol.S_2_C_MUTIL_BATTLER_PLAYER_CHANGE, {
      ...{ battle_type: 2, op, attacker: 1, attacker_data: member },
    });
  // The player is already in the lane, so adding him again must not give him a second place.
  for (const name of ['丁', role.accName]) {
    change(1, fighter(name));
  }
  change(2, fighter('甲'));
  change(0, fighter(role.accName, 4));
  await settle();
  clock.run(1);
  const placeOf = (name: string) =>
    view.node
      .getComponentsInChildren(CorpBattleIdleArmyView)
      .filter(({ memberName }) => memberName === name)
      .map(({ node }) => [node.x, node.y]);
  // When 甲 leaves, the others move up: the player to index 0 and 丁 to index 1, one row further at
  // -290 + 75 = -215. The enemy 丙 holds index 0 of the far lane, and 甲 must be gone.
  expect([role.accName, '丁', '丙', '甲'].map(placeOf)).toEqual([
    [[-440, -290]],
    [[-440, -215]],
    [[440, 280]],
    [],
  ]);
  // The 4 is the new attack level of the player. His side counts 2 after one arrival and one
  // departure, the other side 1.
  expect(
    ['atk_buff', 'remain_time', 'attack_name', 'defense_name'].map((name) =>
      textOf(view, `labels/${name}`),
    ),
  ).toEqual(['4', '01:02:05', '白羽兵[2/50]', '虎豹骑[1/50]']);

  // The second corps has won the place before and lost it again.
  for (const atk_corp_name of ['白羽兵', '锦帆']) {
    server.answer(Protocol.S_2_C_MUTI_BATTLE_CROPS_OCCUPY, {
      ...{ world_area_id: XIANGYANG, atk_corp_name, def_corp_name: '虎豹骑' },
    });
  }
  server.answer(Protocol.S_2_C_MUTIL_BATTLE_MSG, {
    ...{ world_area_id: XIANGYANG, battle_count: 0, corp_battles: [] },
  });
  // The later message about 锦帆 must not undo the victory of the player's corps.
  expect(textOf(view, 'result_ui/label')).toBe(getText('corp.battle.won', '襄阳'));
  tap(view.node.find('close')!);
  expect(server.requests.at(-1)).toEqual([
    Protocol.C_2_S_REQUEST_MUTI_BATTLE_EXIT,
    { battle_id: 3 },
  ]);
});

test('who hears of his victory only after the battle has left the list has won all the same', async () => {
  declare({ battle_id: 6, defence_corp_id: FOE });
  const view = await enter(6);
  // Here the list empties first and the message of victory follows, the reverse of the test above.
  server.answer(Protocol.S_2_C_MUTIL_BATTLE_MSG, { world_area_id: XIANGYANG, corp_battles: [] });
  server.answer(Protocol.S_2_C_MUTI_BATTLE_CROPS_OCCUPY, {
    ...{ world_area_id: XIANGYANG, atk_corp_name: '白羽兵', def_corp_name: '虎豹骑' },
  });
  expect(textOf(view, 'result_ui/label')).toBe(getText('corp.battle.won', '襄阳'));
  view.disposeSelf();
});

test('who is dismissed during a battle does not read that it is over', async () => {
  declare({ battle_id: 5, defence_corp_id: FOE });
  const view = await enter(5);
  server.answer(Protocol.S_2_C_EXIT_CROPS, { result: 0, e_type: 1, refresh_time: 0 });
  expect(view.isValid).toBe(false);
  // The role is shared, so membership is put back for the tests that follow.
  Object.assign(role.crops, { cropsId: OWN, cropsState: CropsStateEnum.CROPS });
});

test('a garrison of 50 at most defends what belongs to nobody', async () => {
  declare({ battle_id: 4 });
  await enter(4);
  const place = role.corpBattle.currentPlace!;
  // The place is a shared object, so its count is kept and put back after the second call.
  const { npcCount } = place;
  const few = await role.corpBattle.getDefenceMembers();
  place.npcCount = 999;
  const many = await role.corpBattle.getDefenceMembers();
  place.npcCount = npcCount;
  // An empty garrison would pass this check as well; the next line fails in that case, because it
  // reads the first defender.
  expect(few.length % npcCount).toBe(0);
  expect(few[0].attack_name).not.toBe('');
  expect(many).toHaveLength(50);
});

// Rows hold 1, 3, 5 and so on. Index 3 has row 1 and step 2: near, x is -440 + 90 = -350 and y is
// -290 + 75 - 75 = -290; far, x is 440 - 85 + 85 = 440 and y is 280 - 70 = 210.
test.each([
  [0, false, -440, -290],
  [1, false, -440, -215],
  [3, false, -350, -290],
  [0, true, 440, 280],
  [3, true, 440, 210],
])('member %i of a lane (far: %j) stands at %i, %i', (index, isFar, x, y) => {
  expect(placeInLane(index, isFar)).toEqual({ x, y });
});
