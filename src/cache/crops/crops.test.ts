/*
 * Checks the corps and their battles from the outside: a `GameServer` gives answers as the network
 * would, and the tests look at the role's models, the requests sent and the notices shown. Before
 * each test the shared role is reset, and the player is put into corps 7 as an ordinary starting
 * point. Lists of corps travel as packed bytes, which `listOf` frames and `tellNames` sends
 * between their begin and end messages. Several tests depend on the order of their messages, since
 * they check what is left over from earlier ones.
 */
import '@/cache/role/roleModels';
import { GameServer } from '@test/gameServer';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { CropsPositionEnum as Post, CropsStateEnum as State } from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import { DataBuffer } from '@/network/DataBuffer';
import { Protocol } from '@/network/protocol/Protocol';
import { CropsIdName, CropsInfo } from '@/network/protocol/ProtocolCrops';
import { ProtocolCorpBattle } from '@/network/protocol/ProtocolWorld';
import { fillStaticData } from '@/static_data/fillStaticData';
import { getText } from '@/utils/getText';
import { pack } from '../../../practice/link/codec';
import { CropAutoApproveSetting } from './CropAutoApproveSetting';

/**
 * One role serves all tests, so what a test changes in it has to be undone by the reset in
 * `beforeEach`.
 */
const { role } = Account.get();
const OWN = 7;
let server: GameServer;
let toasts: string[];

beforeAll(() => {
  fillStaticData();
  screen.root.addComponent(UpdateManager);
});
beforeEach(() => {
  server = new GameServer();
  role.resetVars();
  toasts = [];
  // Gathers the notices instead of showing them, so that a test can compare their words and
  // number.
  vi.spyOn(UIManager.instance, 'showHyperText').mockImplementation((text) => {
    toasts.push(String(text));
  });
  // Sets the membership directly, without the messages and events of joining.
  Object.assign(role.crops, { cropsId: OWN, cropsState: State.CROPS });
});

/** Lists of corps say where they end, and hold one record after the other. */
function listOf(records: Buffer[], cut = 0): DataBuffer {
  // With `cut` the last bytes are missing while the stated end still counts them, as in a message
  // that was torn off.
  const body = Buffer.concat(records);
  const list = new DataBuffer();
  list.writeInt(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME);
  // The end counts from the first byte, so it includes 4 bytes for the message id and 4 for this
  // number: a body of 100 bytes ends at 108.
  list.writeInt(8 + body.length);
  list.writeBinary(body.subarray(0, body.length - cut));
  // Skips the message id, since the handler begins to read at the end offset. The id therefore
  // doesn't matter, and the same frame serves for pages of details.
  list.readInt();
  return list;
}
const named = (crops_id: number, crops_name: string) => pack(CropsIdName, { crops_id, crops_name });
/**
 * The begin message empties the old list and ends a search; the end message counts the pages.
 */
const tellNames = (...records: Buffer[]) => {
  server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME_BEGIN, {});
  server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME, {}, listOf(records));
  server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME_END, {});
};

test('the list of corps passes over what has no name, and holds the record of the own corps', () => {
  // The details come before the list here, so the record of corps 7 exists before it has a name.
  const details = pack(CropsInfo, { ...new CropsInfo(), crops_id: OWN, current_num: 12 });
  server.answer(Protocol.S_2_C_LOAD_CROPS_INFO_PER_PAGE, {}, listOf([details]));
  // Corps 0 fails for its id and corps 2 for its missing name, which leaves 1 and 7.
  tellNames(named(1, '虎豹骑'), named(0, '无名'), named(2, ''), named(OWN, '白羽兵'));
  const { crops } = role;
  expect(crops.cropsIdNameAry.map(({ crops_name }) => crops_name)).toEqual(['虎豹骑', '白羽兵']);
  // Has to be the same object, not an equal one: otherwise later details would reach only one of
  // the two.
  expect(crops.cropsIdNameAry[1]).toBe(crops.selfCropsInfo);
  expect(crops.selfCropsInfo?.current_num).toBe(12);
  crops.searchCrops('虎');
  expect(crops.getCropsIdNamePageData()).toHaveLength(1);
});

test('a stranger to all corps takes none without an id for his own', () => {
  // The player's id is now 0 like that of the first record, which also has a name. Only the demand
  // for an id above 0 keeps it out.
  role.crops.cropsId = 0;
  tellNames(named(0, '无名'), named(1, '虎豹骑'));
  expect(role.crops.cropsIdNameAry.map(({ crops_id }) => crops_id)).toEqual([1]);
});

test('the own corps keeps its name from the list when its details come', () => {
  tellNames(named(1, '虎豹骑'), named(OWN, '白羽兵'));
  // The opposite order to the first test: the details fill the record that the list has made, and
  // leave its name alone.
  const details = pack(CropsInfo, { ...new CropsInfo(), crops_id: OWN, current_num: 12 });
  server.answer(Protocol.S_2_C_LOAD_CROPS_INFO_PER_PAGE, {}, listOf([details]));
  const { selfCropsInfo, cropsIdNameAry } = role.crops;
  expect(selfCropsInfo).toMatchObject({ crops_name: '白羽兵', current_num: 12 });
  expect(cropsIdNameAry[1]).toBe(selfCropsInfo);
});

test('a torn page gives the corps that are whole', () => {
  const pages = [1, 2].map((crops_id) => pack(CropsInfo, { ...new CropsInfo(), crops_id }));
  const told = vi.spyOn(EventCenter.instance, 'emit');
  // Five bytes are missing from the second record, so what is left of it is shorter than a whole
  // one and isn't read.
  server.answer(Protocol.S_2_C_LOAD_CROPS_INFO_PER_PAGE, {}, listOf(pages, 5));
  // Neither corps is the player's own, so no `SELF_CROPS_INFO_UPDATE` comes before the event for
  // the page.
  const [[event, records]] = told.mock.calls;
  expect([event, records]).toMatchObject([EventEnum.CROPS_PAGE_INFO_UPDATE, [{ crops_id: 1 }]]);
  expect(records).toHaveLength(1);
});

test('a member who has left joins another corps, of which nothing is left over from the first', () => {
  const { crops, corpBattle } = role;
  tellNames(named(OWN, '白羽兵'), named(8, '虎豹骑'));
  crops.selfCropsInfo = crops.cropsIdNameAry[0];
  const tellBattle = (world_area_id: number, defence_corp_id: number) => {
    const battle = { ...new ProtocolCorpBattle(), attack_corp_id: OWN, defence_corp_id };
    server.answer(Protocol.S_2_C_MUTIL_BATTLE_MSG, { world_area_id, corp_battles: [battle] });
  };
  tellBattle(32, 8);
  expect(corpBattle.corpBattles.size).toBe(1);
  server.answer(Protocol.S_2_C_EXIT_CROPS, { result: 0, e_type: 1, refresh_time: 0 });
  expect([crops.hasCrop, crops.selfCropsInfo, corpBattle.corpBattles.size]).toEqual([
    false,
    null,
    0,
  ]);
  // Nobody defends here, and the player without a corps has the id 0 as well; the two zeros must
  // not make this his battle.
  tellBattle(33, 0);
  expect(corpBattle.corpBattles.size).toBe(0);
  // The confirmation below names member 5, and a player without a corps heeds it only if it is
  // about himself.
  role.accId = 5;
  const answer = { crops_id: 8, acc_id: 5, member_name: [] };
  server.answer(Protocol.S_2_C_CONFIRM_APPLY, answer as never);
  // The stored record is still that of corps 7, which the getter withholds from a member of 8.
  expect([crops.hasCrop, crops.selfCropsInfo]).toEqual([true, null]);
  // The battle for 32 counts again because corps 8 defends there; the one for 33 concerns only his
  // former corps.
  expect([32, 33].map((place) => corpBattle.getBattleByCity(place)?.length)).toEqual([1, 0]);
});

test('only members ask for the members of their corps after a lost link', () => {
  const questions = () => server.sent(Protocol.C_2_S_LOAD_CROPS_MEMBER_ID).length;
  const news = { crops_state: State.CROPS, position_id: Post.PU_TONG, crops_level: 1 };
  server.answer(Protocol.S_2_C_LOAD_CROPS_PERSON_INFO, news);
  server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_MEMBER_ID, { crops_member_id: [5, 6] });
  EventCenter.instance.emit(EventEnum.ROLE_LOAD);
  // The first request comes from the personal info, as no members of corps 7 had been requested,
  // and the second from `ROLE_LOAD`.
  expect(questions()).toBe(2);
  // The corps is lost without a message, so its member list is still there. The next `ROLE_LOAD`
  // has to empty it without sending a third request.
  role.crops.cropsId = 0;
  EventCenter.instance.emit(EventEnum.ROLE_LOAD);
  expect([questions(), role.crops.cropsMemberIdAry]).toEqual([2, []]);
});

test.each([
  ['its leader has left it himself', Post.LEADER, 'dialog.cg.text9'],
  ['a member has been sent away', Post.PU_TONG, 'dialog.cg.text10'],
])('when a corps is disbanded, %s', (_, positionId, words) => {
  role.crops.positionId = positionId;
  server.answer(Protocol.S_2_C_DISBAND_CROPS, { crops_id: OWN });
  // All notices are compared, so a second one would fail the test too.
  expect([role.crops.hasCrop, ...toasts]).toEqual([false, getText(words)]);
});

// A missing number counts as 0, and 0 is a condition that everybody meets: "20," gives level 20
// and contribution 0. Only numbers below 0 switch a condition off.
test.each([
  ['20,', [20, 0, true]],
  ['200,50000', [200, 50_000, true]],
  ['-1,-1', [-1, -1, false]],
  ['', [0, 0, true]],
  [undefined, [-1, -1, false]],
])('"%s" lets applicants in by themselves: %j', (text, expected) => {
  const setting = new CropAutoApproveSetting();
  setting.parseSettingStr(text);
  expect([setting.level, setting.contribution, setting.isOpen]).toEqual(expected);
});

test('the news of a promotion or of a new leader gives the player his rights', () => {
  const [ME, OTHER] = [role.accId, role.accId + 1];
  const posts: (number | undefined)[] = [];
  role.crops.positionId = Post.PU_TONG;
  // The promotion of the other one comes first and must leave the player's post as it is.
  for (const acc_id of [OTHER, ME]) {
    server.answer(Protocol.S_2_C_ADVANCE_POSITION, { acc_id, position_id: Post.DEPUTY_LEADER });
    posts.push(role.crops.positionId);
  }
  for (const [acc_id, recver_acc_id] of [
    [OTHER, ME],
    [ME, OTHER],
  ]) {
    // This post goes to the one who hands over the lead. In the first round the player receives
    // the lead; in the second he gives it away and becomes deputy.
    const recver_position_id = Post.DEPUTY_LEADER;
    server.answer(Protocol.S_2_C_TRANSFER_CROPS_POSITION, {
      ...{ acc_id, recver_acc_id, recver_position_id },
    });
    posts.push(role.crops.positionId);
  }
  expect(posts).toEqual([Post.PU_TONG, Post.DEPUTY_LEADER, Post.LEADER, Post.DEPUTY_LEADER]);
});

test('after a lost link only battles go on that the login names, unless it never names any', () => {
  const battle = { ...new ProtocolCorpBattle(), attack_corp_id: OWN };
  const tellBattle = (world_area_id: number) =>
    server.answer(Protocol.S_2_C_MUTIL_BATTLE_MSG, { world_area_id, corp_battles: [battle] });
  // Plays a new login: the battles named between its start and `S_2_C_CHAR_LOAD_END` are those
  // that the server still knows.
  const battlesAfterLogin = (...named: number[]) => {
    EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
    named.forEach(tellBattle);
    server.answer(Protocol.S_2_C_CHAR_LOAD_END, {});
    return [...role.corpBattle.corpBattles.keys()];
  };
  tellBattle(32);
  tellBattle(33);
  // The order of these three matters. The first and last logins both name nothing, but the battles
  // survive only the first, because by the last one the server has been seen to name them.
  expect(battlesAfterLogin()).toEqual([32, 33]);
  expect(battlesAfterLogin(33)).toEqual([33]);
  expect(battlesAfterLogin()).toEqual([]);
});

test('battles are told with whoever defends, and with their minutes', () => {
  const { chatMgr } = role;
  const lines = vi.spyOn(chatMgr, 'appendMsg');
  // The defender is left at its defaults, so the message has to name the garrison of the city
  // instead of a corps.
  const battle = Object.assign(new ProtocolCorpBattle(), {
    ...{ year: 194, hour: 20, minute: 5, attack_corp_id: OWN, attack_corp_name: '白羽兵' },
  });
  server.answer(Protocol.S_2_C_MUTIL_BATTLE_MSG, { world_area_id: 32, corp_battles: [battle] });
  const [[{ s_content }]] = lines.mock.calls;
  // The minute 5 has to be filled up to two digits.
  expect(s_content).toContain('20:05');
  expect(s_content).toContain('襄阳守军');
});
