/*
 * Plays server messages about legions to the client and checks the player's legion id and post,
 * the announced events, the toasts and the open windows. All tests share one stage, which is put
 * back to a known player before each of them. Small helpers send the frequent messages, and
 * `newsOf` records which of four events a step causes, in their order.
 */
import { furnish } from '@test/samplePlayer';
import { openTestStage, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { PeerList } from '@/cache/connection/PeerList';
import { EventCenter } from '@/cache/EventCenter';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { ChatMsgType, InviteType } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { LEGION_MEMBER_TYPE } from '@/core/enum/LegionEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { NEW_WORLD_LEGION_POS as Post } from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { parseMarkup } from '@/engine/markup';
import { Protocol } from '@/network/protocol/Protocol';
import {
  NationalWarLegionMember,
  Protocol_S2C_NewWorldLegionDetailInfo,
} from '@/network/protocol/ProtocolNewWorld';
import { LegionRankInfo } from './LegionRankInfo';

const { role, server, toasts } = await openTestStage();
const ME = { name: '主公', server_name: '涿郡' };
const {
  NEW_WORLD_MY_LEGION_STAT_UPDATE: MINE,
  NEW_WORLD_LEGION_NEW_MEMBER_NOTICE: OTHERS,
  NEW_WORLD_LEGION_APPLY_UPDATE: APPLIED,
  ON_COMMON_MENU_REDPOINT_STATE_CHANGE: DOT,
} = EventEnum;

// Name, account and both server values are fixed here because the tests tell the player from
// others by them.
beforeEach(() => {
  furnish(role);
  role.mainCity.buildMap.get(BuildEnum.MAIN_CITY)!.cur_level = 220;
  Object.assign(role, { accName: ME.name, accId: 1, countryId: COUNTRY_TYPE.SHU });
  vi.spyOn(PeerList.get(), 'serverName', 'get').mockReturnValue(ME.server_name);
  vi.spyOn(PeerList.get(), 'serverId', 'get').mockReturnValue('s101');
  // Emptied in place, since the stage and the tests hold the same arrays.
  toasts.length = 0;
  server.requests.length = 0;
});

/** Events announced during a callback. */
function newsOf(happen: () => void): EventEnum[] {
  // The spy still calls the real `emit`, so listeners react as usual and events that they announce
  // in turn are recorded too.
  const emit = vi.spyOn(EventCenter.instance, 'emit');
  happen();
  // Read before `mockRestore`, which also resets the recorded calls.
  const news = emit.mock.calls.map(([event]) => event);
  emit.mockRestore();
  return news.filter((event) => [MINE, OTHERS, APPLIED, DOT].includes(event));
}

const standing = () => [role.newWorld.myLegionId, role.newWorld.legionPosition];
/**
 * Fields that a test doesn't name keep the defaults of the message class, so each call is a whole
 * new detail and not a change to the last one.
 */
const detail = (values: Partial<Protocol_S2C_NewWorldLegionDetailInfo>) =>
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, {
    ...new Protocol_S2C_NewWorldLegionDetailInfo(),
    ...values,
  });
/**
 * Makes the player leader of legion 7; the later tests count on this id.
 */
const found = () =>
  server.answer(Protocol.S_2_C_NEWWORLD_CREATE_LEGION, { legion_id: 7, result: 0 });

test('the player founds a legion, loses it and belongs to his country again', () => {
  // A result other than 0 founds nothing and only shows a toast.
  server.answer(Protocol.S_2_C_NEWWORLD_CREATE_LEGION, { legion_id: 7, result: 2 });
  expect([role.newWorld.hasLegion, toasts.length]).toEqual([false, 1]);
  expect(newsOf(found)).toEqual([MINE]);
  expect(standing()).toEqual([7, Post.LEADER]);
  expect(server.requests).toEqual([[Protocol.C_2_S_NEWWORLD_LEGION_DETAILINFO, undefined]]);
  detail({ id: 7 });
  expect(role.legion.isInLegion).toBe(true);
  // Here 1 stands for success, unlike the 0 for founding. The legion id falls back to the
  // country's, which `hasLegion` doesn't count as a legion.
  expect(
    newsOf(() => server.answer(Protocol.S_2_C_NEWWORLD_DISSOLVE_LEGION, { result: 1 })),
  ).toEqual([MINE]);
  expect([...standing(), role.legion.legionDetailInfo]).toEqual([
    COUNTRY_TYPE.SHU,
    Post.COMMON,
    null,
  ]);
  // An empty detail even takes the country's id away and leaves 0.
  detail({ id: 0 });
  expect([role.legion.isInLegion, role.newWorld.myLegionId]).toEqual([false, 0]);
});

test('only the player himself joins; a namesake of another server is a new member', () => {
  const join = (somebody: typeof ME) =>
    newsOf(() =>
      server.answer(Protocol.S_2_C_NEWWORLD_JOIN_LEGION_INFORM, { legion_id: 11, ...somebody }),
    );
  const namesake = { ...ME, server_name: '许昌' };
  expect([join(namesake), role.newWorld.hasLegion]).toEqual([[OTHERS], false]);
  expect([join(ME), ...standing()]).toEqual([[MINE], 11, Post.COMMON]);
  // The namesake stands first in the list, yet the player's own joining is announced before the
  // news of others.
  const batch = newsOf(() =>
    server.answer(Protocol.S_2_C_NEWWORLD_BATCH_JOIN_LEGION, {
      legion_id: 12,
      num: 5,
      member_ary: [namesake, ME].map((one) => ({
        ...{ member_id: 1, name_len: 0, server_name_len: 0 },
        ...one,
      })),
    }),
  );
  expect([batch, role.newWorld.myLegionId]).toEqual([[MINE, OTHERS], 12]);
});

test('a post changes with the commander, and with the own row of the member list', () => {
  found();
  const change = (legion_id: number, somebody: typeof ME) => {
    server.answer(Protocol.S_2_C_NEWWORLD_COMMANDER_CHANGE_INFROM, { legion_id, ...somebody });
    return role.newWorld.legionPosition;
  };
  const other = { ...ME, name: '关羽' };
  // News of legion 8 leaves the leader of legion 7 alone. Another commander in his own legion
  // makes him a common member, and his own name brings the post back.
  expect([change(8, other), change(7, other), change(7, ME)]).toEqual([
    Post.LEADER,
    Post.COMMON,
    Post.LEADER,
  ]);
  const own = { acc_id: 1, server_id: 's101', position: LEGION_MEMBER_TYPE.DEPUTY_COMMANDER };
  // The first row has the same account id on another server. A search by account alone would stop
  // there and miss the deputy's post in the second row.
  const member_ary = [{ ...own, server_id: 's109', position: 0 }, own].map((values) => ({
    ...new NationalWarLegionMember(),
    ...values,
  }));
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_MEMBERS_BEGIN, { member_ary });
  expect(role.newWorld.legionPosition).toBe(Post.DEPUTY);
});

test('a founder whom the server also tells as a new member remains the commander', () => {
  found();
  // Taken alone, this message would make him a common member, as it does for anyone who joins; the
  // detail that follows names him as commander and settles the post.
  server.answer(Protocol.S_2_C_NEWWORLD_JOIN_LEGION_INFORM, { legion_id: 7, ...ME });
  const { name: commander_name, server_name: commander_server_name } = ME;
  detail({ id: 7, commander_name, commander_server_name });
  expect(standing()).toEqual([7, Post.LEADER]);
  // This detail names him only as a deputy, so the newest detail decides, not the founding.
  detail({ id: 7, sub_commander_2_name: ME.name, sub_commander_2_server_name: ME.server_name });
  expect(standing()).toEqual([7, Post.DEPUTY]);
});

test('applications give the commander one red dot, which also later windows show', () => {
  const apply = () =>
    newsOf(() => server.answer(Protocol.S_2_C_NEWWORLD_APPLY_JOIN_LEGION_INFORM, {}));
  // Without a legion the application is announced but gives no dot. Once he leads one, the first
  // application brings the dot and the second doesn't repeat it.
  expect(apply()).toEqual([APPLIED]);
  found();
  expect([apply(), apply()]).toEqual([[DOT, APPLIED], [APPLIED]]);
  const { MODULE_NEWWORLD_LEGION_APPLY } = MOUDLE_TYPE;
  // A tab created later missed the first announcement, so its creation has to repeat the dot for
  // as long as `hasNewApply` is set.
  const openTab = () =>
    newsOf(() =>
      EventCenter.instance.emit(EventEnum.ON_COMMON_MENU_CREATE, MODULE_NEWWORLD_LEGION_APPLY),
    ).filter((event) => event === DOT);
  expect(openTab()).toEqual([DOT]);
  role.legion.hasNewApply = false;
  expect(openTab()).toEqual([]);
});

test('who goes is named with his server, unless it is the player', () => {
  const leave = (somebody: typeof ME, is_kick: number) => {
    server.answer(Protocol.S_2_C_NEWWORLD_QUIT_LEGION_INFORM, { ...somebody, is_kick });
    // Takes the toast off the list, so each call sees only its own.
    return toasts.pop();
  };
  for (const isKicked of [0, 1]) {
    expect(leave({ name: '吕布', server_name: '徐州' }, isKicked)).toContain('[徐州]吕布');
  }
  expect(leave(ME, 1)).toContain('主公');
  expect(leave(ME, 0)).toMatch(/^辞别/);
});

test("an advert's name is no markup, and its link looks for the very name", () => {
  // Put into the markup as it is, the quote would end the attribute and the rest would become a
  // second `click`. The test expects exactly one link, whose parameter still holds the name
  // unchanged.
  const legion_name = 'a" click="x';
  server.answer(Protocol.S_2_C_NEWWORLD_RECRUITMENT_TALENTS_BROADCAST, { legion_name });
  const [line] = role.chatMgr.getMsgByChannel(ChatMsgType.CHAT_REDLAND_WORLD);
  const links = parseMarkup(line.s_content).filter(({ click }) => click);
  const param = `${InviteType.REDLAND_LEGION_ADV},${legion_name}`;
  expect(links).toMatchObject([{ click: '_chatItemClick', param }]);
});

test('the window of the list becomes that of the legion', async () => {
  const { MODULE_NEWWORLD_LEGION_RANK, MODULE_NEWWORLD_LEGION_INFO } = MOUDLE_TYPE;
  // Waits for the window to open and lists its pages by their module numbers; undefined means that
  // no such window is open.
  const openPages = async () => {
    await settle();
    const window = UIManager.instance.getView(ViewModule.COMMON_VIEW, MODULE_NEWWORLD_LEGION_RANK);
    return window?.node.find('container')?.children.map(({ name }) => Number(name));
  };
  found();
  expect(await openPages()).toBeUndefined();
  server.answer(Protocol.S_2_C_NEWWORLD_QUIT_LEGION, {});
  UIManager.instance.showMoudle(MODULE_NEWWORLD_LEGION_RANK);
  expect(await openPages()).toEqual([MODULE_NEWWORLD_LEGION_RANK]);
  // With the list open, founding swaps the page inside the window, which is still found under the
  // list's module. The first founding above opened nothing.
  found();
  expect(await openPages()).toEqual([MODULE_NEWWORLD_LEGION_INFO]);
});

test('who joins a legion lives where it does', () => {
  found();
  // No move message is sent here: `OwnTroop` takes the home from the detail if both ids are above
  // 0 and the city is a new one.
  detail({ id: 7, city_id: 105 });
  expect(role.newWorld.myCityId).toBe(105);
});

test('a legion has room by its level', () => {
  // From level 1 to 18 the room grows by 34, an average of two places for each of the 17 steps.
  expect([1, 18].map((level) => LegionRankInfo.getMaxMember(level))).toEqual([30, 64]);
});
