/*
 * Plays the server for the legion pages: a test opens a page, gives it answers by hand, and then
 * reads the texts shown, the requests sent or the toasts. One stage with its role, server and list
 * of toasts serves all tests, so `beforeEach` makes the player leader of legion 7 again and
 * empties the toasts. Another standing is set by a further `join`. `openPage` and `requests` both
 * empty the list of requests, so a check counts just what was sent since then.
 */
import { confirm, findDeep } from '@test/buttons';
import { furnish } from '@test/samplePlayer';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { PeerList } from '@/cache/connection/PeerList';
import { EventCenter } from '@/cache/EventCenter';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { LEGION_MEMBER_TYPE as Rank } from '@/core/enum/LegionEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { NEW_WORLD_LEGION_POS as Post } from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, EditBox, Label, type Node, ScrollView } from '@/engine';
import { Protocol, type RequestId } from '@/network/protocol/Protocol';
import {
  NationalWarLegion,
  NationalWarLegionApplicant,
  NationalWarLegionMember,
  Protocol_S2C_NewWorldLegionDetailInfo,
} from '@/network/protocol/ProtocolNewWorld';
import { Protocol_S2C_NewWorldDeclararionInfoLimit } from '@/network/protocol/ProtocolNewWorldLegion';
import { LEGION_PAGE_SIZE } from '@/rules/legion';

const { role, server, toasts } = await openTestStage();
const {
  MODULE_NEWWORLD_LEGION_RANK: LIST,
  MODULE_NEWWORLD_LEGION_INFO: TENT,
  MODULE_NEWWORLD_LEGION_MEMBER: MEMBERS,
  MODULE_NEWWORLD_LEGION_APPLY: GATE,
} = MOUDLE_TYPE;
const ID = 7;

beforeEach(() => {
  furnish(role);
  role.mainCity.buildMap.get(BuildEnum.MAIN_CITY)!.cur_level = 220;
  Object.assign(role, { accId: 1, countryId: COUNTRY_TYPE.SHU });
  // Account 1 on server s101 is the player himself. The test of the member list relies on this
  // when it adds account 1 of s109 as somebody else.
  vi.spyOn(PeerList.get(), 'serverId', 'get').mockReturnValue('s101');
  join(Post.LEADER);
  toasts.length = 0;
});

/**
 * Tells the legion's details as the server would, with `values` over the defaults, so `{ id: 0 }`
 * leaves the player without a legion. The post is set after the answer, so whatever runs during
 * the answer still finds the old post.
 */
function join(post: Post, values = {}): void {
  const detail = { ...new Protocol_S2C_NewWorldLegionDetailInfo(), id: ID, level: 1, ...values };
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, detail);
  role.newWorld.legionPosition = post;
}

async function openPage(tab: MOUDLE_TYPE): Promise<Node> {
  const { node } = await openView(ViewModule.COMMON_VIEW, tab);
  // Drops what the page asked for while it opened, so that a test counts its own requests only.
  server.requests.length = 0;
  return node;
}

/** Loads the player anew, which takes the rest of a list that has only begun. */
function loseLink(): void {
  EventCenter.instance.emit(EventEnum.ROLE_LOAD);
  clock.tick();
  server.requests.length = 0;
}

/** Requests since the last call. */
function requests(id: RequestId<object>): unknown[] {
  const asked = server.sent(id);
  server.requests.length = 0;
  return asked;
}
const textOf = (page: Node, name: string) => findDeep(page, name)!.getComponent(Label)!.text;
/**
 * Reads the rows from top to bottom by falling `y`, since the order of the children need not be
 * the order on the screen.
 */
const textsOf = (page: Node, name: string) =>
  findDeep(page, 'scroll')!
    .getComponent(ScrollView)!
    .content!.children.toSorted((one, other) => other.y - one.y)
    .map((row) => textOf(row, name));

// List of all legions

const legionsFrom = (first: number, count: number) =>
  Array.from({ length: count }, (_, index) => ({
    ...new NationalWarLegion(),
    legion_name: `军团${first + index}`,
  }));

test('further legions come below the ones that are seen, also after a search', async () => {
  const page = await openPage(LIST);
  const { C_2_S_NEWWORLD_LEGION_RANK: ASK, S_2_C_NEWWORLD_LEGION_RANK: PAGE } = Protocol;
  const tell = (pos: number, count: number) =>
    server.answer(PAGE, { pos, cd_time: 0, legion_ary: legionsFrom(pos, count) });
  const scroll = findDeep(page, 'scroll')!.getComponent(ScrollView)!;
  tell(0, LEGION_PAGE_SIZE);
  await settle();
  const [legion] = legionsFrom(57, 1);
  findDeep(page, 'search_box')!.getComponent(EditBox)!.type(legion.legion_name);
  tap(findDeep(page, 'search_btn')!);
  // The legion found stands at place 57, far beyond the first page, so the search must show it
  // without the places between.
  server.answer(Protocol.S_2_C_NEWWORLD_QUERY_LEGION, { result: 1, op_rank: 57, legion: [legion] });
  await settle();
  expect(textsOf(page, 'name')).toEqual(['军团57']);
  // Requests without values are left out. One must remain, for the page that begins right after
  // the first.
  expect(requests(ASK).filter((values) => values)).toEqual([{ pos: LEGION_PAGE_SIZE }]);
  tap(findDeep(page, 'search_cancel_btn')!);
  await settle();
  // The answer to the search comes again after the search was cancelled. It must not replace the
  // full list, which the scrolling below needs.
  server.answer(Protocol.S_2_C_NEWWORLD_QUERY_LEGION, { result: 1, op_rank: 57, legion: [legion] });
  scroll.scrollToBottom();
  await settle();
  const before = scroll.offset.y;
  expect(before).toBeGreaterThan(0);
  // The same page is told twice, and neither answer may move what the player is looking at.
  tell(LEGION_PAGE_SIZE, 3);
  tell(LEGION_PAGE_SIZE, 3);
  await settle();
  expect(scroll.offset.y).toBe(before);
  scroll.scrollToBottom();
  await settle();
  // The names carry the places: three legions from place 10 end with 11 and 12, which fits a page
  // size of 10.
  expect(textsOf(page, 'name').slice(-2)).toEqual(['军团11', '军团12']);
  expect(requests(ASK)).toEqual([]);
});

test('while he rests, a player neither founds nor finds a legion', async () => {
  join(Post.COMMON, { id: 0 });
  const page = await openPage(LIST);
  // The rest ends 90 seconds from the server's present time, hence 01:30 on the label.
  const cd_time = KeepAlive.instance.serverUTCTime + 90;
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_RANK, { pos: 0, cd_time, legion_ary: [] });
  expect(textOf(page, 'lb_time_val')).toContain('01:30');
  tap(findDeep(page, 'auto_join_btn')!);
  expect(requests(Protocol.C_2_S_NEWWORLD_AUTO_JOIN_LEGION)).toEqual([]);
});

// Home page

test('ten cities count, the first three stand on the table', async () => {
  const page = await openPage(TENT);
  // Twelve cities of 10 points make 120, of which ten count, hence 100. The first city's share of
  // 0.1234 is shown as 12.3%, and a share of 1 as 100.0%.
  const occupy_info_ary = Array.from({ length: 12 }, (_, index) => ({
    city_id: 101 + index,
    city_integral: 10,
    occupy_val: index ? 1 : 0.1234,
  }));
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_OCCUPANCY, { occupy_info_ary });
  expect([textOf(page, 'lb_score'), textOf(page, 'lb_score_valid')]).toEqual(['120', '有效 100']);
  const shares = [0, 1].map((place) => textOf(findDeep(page, `rank${place}`)!, 'lbOccupancy'));
  expect(shares).toEqual(['12.3%', '100.0%']);
  // An empty list must also clear the table, not just the score.
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_OCCUPANCY, { occupy_info_ary: [] });
  expect([textOf(page, 'lb_score'), findDeep(page, 'rank0')]).toEqual(['0', undefined]);
});

test('an officer writes for all; what he has sent stays, whatever comes meanwhile', async () => {
  join(Post.DEPUTY, { msg: '旧' });
  const page = await openPage(TENT);
  const box = findDeep(page, 'eb_notice')!.getComponent(EditBox)!;
  // Goes the whole way of a player: the text counts once the box has lost the focus and the
  // question is confirmed.
  const write = async (text: string) => {
    box.focus();
    box.type(text);
    box.blur();
    await confirm();
  };
  await write('<b>今晚攻许昌');
  expect(requests(Protocol.C_2_S_NEWWORLD_EDIT_ANNOUNCEMENT)).toEqual([{ msg: '<b>今晚攻许昌' }]);
  // Details with the old notice arrive between the request and its answer. The text sent must
  // still win when result 1 confirms it.
  join(Post.DEPUTY, { msg: '旧' });
  server.answer(Protocol.S_2_C_NEWWORLD_EDIT_ANNOUNCEMENT, { result: 1 });
  expect([role.legion.legionDetailInfo?.msg, box.text]).toEqual(['<b>今晚攻许昌', '<b>今晚攻许昌']);
  // Writing the notice that already stands sends nothing.
  await write('<b>今晚攻许昌');
  expect(requests(Protocol.C_2_S_NEWWORLD_EDIT_ANNOUNCEMENT)).toEqual([]);

  await write('明日再战');
  // Result 0 refuses the text. The page then asks for the details again, and their answer puts the
  // valid notice back into the box.
  server.answer(Protocol.S_2_C_NEWWORLD_EDIT_ANNOUNCEMENT, { result: 0 });
  expect(requests(Protocol.C_2_S_NEWWORLD_LEGION_DETAILINFO)).toHaveLength(1);
  join(Post.DEPUTY, { msg: '<b>今晚攻许昌' });
  expect(box.text, 'a refused text is gone').toBe('<b>今晚攻许昌');
});

test('whoever founds a legion sees its banner raised', async () => {
  role.gold = 500;
  const { node } = await openView(ViewModule.NEW_WORLD_CREATE_CROPS_VIEW);
  findDeep(node, 'eb_name')!.getComponent(EditBox)!.type('白耳');
  tap(findDeep(node, 'btn_create')!);
  // Here 0 is the result of success, while the notice above is accepted with 1.
  server.answer(Protocol.S_2_C_NEWWORLD_CREATE_LEGION, { legion_id: ID, result: 0 });
  await settle();
  expect(UIManager.instance.getView(ViewModule.WON_VIEW)).not.toBeNull();
});

// Each case gives the words expected in the toast, the result of the request and the level told
// afterwards. The player enters 50, so a record with 50 confirms his limits and one with 0
// contradicts them.
test.each([
  ['已张榜公布', 0, 50],
  ['门槛与主公所定不同', 1, 0],
])(
  'whether the limits for new members are saved tells their record: %s',
  async (said, result, level_limit) => {
    const page = await openPage(TENT);
    tap(findDeep(page, 'btn_setting')!);
    await settle();
    const setting = UIManager.instance.getView(ViewModule.NEW_WORLD_LEGION_SETTING)!.node;
    findDeep(findDeep(setting, 'levelBar')!, 'edit_box')!.getComponent(EditBox)!.text = '50';
    tap(findDeep(setting, 'ok_btn')!);
    server.answer(Protocol.S_2_C_NEWWORLD_LEGION_EDIT_LIMIT, { result });
    // The answer alone says nothing yet; the toast waits for the record that follows.
    expect(toasts).toEqual([]);
    const record = new Protocol_S2C_NewWorldDeclararionInfoLimit();
    const limits = { ...record, legion_id: ID, level_limit, auto_apply: 1 };
    server.answer(Protocol.S_2_C_NEWWORLD_DECLARATION_INFO_LIMIT, limits);
    expect(toasts).toEqual([expect.stringContaining(said)]);
  },
);

test('what the commander writes for new members stays when the present limits are told again', async () => {
  const page = await openPage(TENT);
  tap(findDeep(page, 'btn_setting')!);
  await settle();
  const setting = UIManager.instance.getView(ViewModule.NEW_WORLD_LEGION_SETTING)!.node;
  const level = findDeep(findDeep(setting, 'levelBar')!, 'edit_box')!.getComponent(EditBox)!;
  // Each round tells a limit of 10, reads the box and then writes into it. The first round reads
  // 10; the second reads the 50 written before, although 10 was told again. The 70 is never read.
  const seen = [50, 70].map((written) => {
    const record = new Protocol_S2C_NewWorldDeclararionInfoLimit();
    const limits = { ...record, legion_id: ID, level_limit: 10 };
    server.answer(Protocol.S_2_C_NEWWORLD_DECLARATION_INFO_LIMIT, limits);
    const { text } = level;
    level.text = written;
    return text;
  });
  expect(seen).toEqual(['10', '50']);
});

test('who loses his post loses its buttons, also while he looks at them', async () => {
  const page = await openPage(TENT);
  const isSeen = () =>
    ['btn_setting', 'btn_recruit', 'eb_notice'].map((name) => !!findDeep(page, name));
  expect(isSeen()).toEqual([true, true, true]);
  join(Post.COMMON);
  role.newWorld.legionPosition = Post.COMMON;
  // Tells the details once more, because `join` changed the post only after its own answer. This
  // one arrives with the lower post in force.
  server.answer(Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, role.legion.legionDetailInfo!);
  expect(isSeen()).toEqual([false, false, false]);
});

// Members

const member = (member_id: number, values: Partial<NationalWarLegionMember> = {}) => ({
  ...new NationalWarLegionMember(),
  ...{ acc_id: member_id, server_id: 's101', member_id, name: `将${member_id}` },
  ...values,
});

test('the list of members is whole at its end, and tells who takes over and when', async () => {
  const page = await openPage(MEMBERS);
  const begin = (...member_ary: NationalWarLegionMember[]) =>
    server.answer(Protocol.S_2_C_NEWWORLD_LEGION_MEMBERS_BEGIN, { member_ary });
  // Zero `seconds` are sent as 0 and not as the present time, so `end(0, 0)` means that nobody is
  // to take over.
  const end = (supp_leader: number, seconds: number) =>
    server.answer(Protocol.S_2_C_NEWWORLDLEGION_MEMBERS_END, {
      supp_leader,
      transfer_time: seconds && KeepAlive.instance.serverUTCTime + seconds,
    });
  // This part belongs to a list that the lost link cuts off. It must not count, or the total below
  // would not be 3.
  begin(member(2));
  loseLink();
  begin(member(1, { position: Rank.COMMANDER }), member(2));
  begin(member(1, { server_id: 's109', member_id: 3 }));
  // Until the end is told the label must exist but stay empty, so that no partial number is seen.
  expect(findDeep(page, 'count') && textOf(page, 'count')).toBe('');
  // 3725 seconds are 1 hour, 2 minutes and 5 seconds. Member 2 is named as successor, so his row
  // offers to cancel the change and the other member's row offers to make one.
  end(2, 3725);
  await settle();
  expect([textOf(page, 'count'), textOf(page, 'lb_time')]).toEqual(['3/30', '01:02:05']);
  // Taps a row counted from the top and returns the names of the visible buttons, or undefined if
  // no menu is open. A second tap on the same row closes its menu, and the player's own row has
  // none.
  const buttons = async (row: number) => {
    const rows = findDeep(page, 'scroll')!.getComponent(ScrollView)!.content!.children;
    tap(rows.toSorted((one, other) => other.y - one.y)[row]);
    await settle();
    return findDeep(page, 'right_menu')
      ?.children.filter(({ active }) => active)
      .map(({ name }) => name);
  };
  expect(await buttons(1)).toEqual(['btn_look', 'btn_appoint', 'btn_cancel_change', 'btn_kickout']);
  expect(await buttons(1)).toBeUndefined();
  expect(await buttons(2)).toContain('btn_change_master');
  expect(await buttons(0)).toBeUndefined();
  begin(member(1));
  end(0, 0);
  expect(findDeep(page, 'transfer_node')).toBeUndefined();
});

// Applicants

test('each applicant stands once, however many lists are on their way', async () => {
  role.legion.hasNewApply = true;
  const page = await openPage(GATE);
  expect(role.legion.hasNewApply).toBe(false);
  const tell = (...names: string[]) =>
    server.answer(Protocol.S_2_C_NEWWORLD_LEGION_APPLY_LIST_BEGIN, {
      applicant_ary: names.map((name) => ({ ...new NationalWarLegionApplicant(), name })),
    });
  const end = () => server.answer(Protocol.S_2_C_NEWWORLD_LEGION_APPLY_LIST_END, {});
  // Each round begins a list, loses it, and then tells the whole one in two parts. The second
  // round must replace the names of the first, not add to them.
  for (const _ of [1, 2]) {
    tell('甲');
    loseLink();
    tell('甲', '乙');
    tell('丙');
    end();
  }
  await settle();
  expect(textsOf(page, 'lb_name')).toEqual(['[]甲', '[]乙', '[]丙']);

  // Nobody answers the refusal of all.
  tap(findDeep(page, 'refuse_all_btn')!);
  expect(requests(Protocol.C_2_S_NEWWORLD_APPLYLIST)).toEqual([]);
  // With no answer the page asks for the list by itself after a while, but not at once.
  clock.run(6);
  expect(requests(Protocol.C_2_S_NEWWORLD_APPLYLIST)).toHaveLength(1);
  server.answer(Protocol.S_2_C_NEWWORLD_APPROVE_JOIN_LEGION, { is_confirm: 1, result: 99 });
  // The toasts were not emptied before in this test, so the single one also proves that the
  // unanswered refusal showed none.
  expect([toasts.length, requests(Protocol.C_2_S_NEWWORLD_APPLYLIST).length]).toEqual([1, 1]);

  // There is no room for anybody.
  tell('甲');
  end();
  toasts.length = 0;
  tap(findDeep(page, 'agree_all_btn')!);
  // An empty list of members means that nobody was taken in, which the player must be told.
  server.answer(Protocol.S_2_C_NEWWORLD_BATCH_JOIN_LEGION, { legion_id: ID, member_ary: [] });
  expect(toasts).toEqual(['未予收录']);
  // An end without a beginning is an empty list, so the applicant told before disappears.
  end();
  await settle();
  expect(findDeep(page, 'nobody')).toBeDefined();
});
