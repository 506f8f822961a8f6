/*
 * Tests the corps windows through what the player sees and what the server is asked: the list of
 * all corps, members, applicants, gifts, the two texts and automatic approval. `enter` sets up the
 * role and the corps, a page is opened, and answers are fed in by hand, ids mostly before details.
 * Role, server and toasts are shared by all tests; the hook before each test resets only the
 * country, the waiting times, the requests and the toasts. Other facts about the role must be set
 * by the test that depends on them.
 */
import { findDeep } from '@test/buttons';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { CropInfo } from '@/cache/crops/CropInfo';
import { EventCenter } from '@/cache/EventCenter';
import { CDManager } from '@/cache/role/CDManager';
import {
  CropsContiributeEnum as Gift,
  CropsPositionEnum as Post,
  CropsStateEnum as State,
} from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, EditBox, Label, type Node, RichText, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { CropsApplyMemberInfo, CropsMemberInfo } from '@/network/protocol/ProtocolCrops';
import { getText } from '@/utils/getText';

/**
 * Id of the player's corps. `enter` counts on from it, so further corps have 8, 9 and so on.
 */
const OWN = 7;
const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  role.countryId = COUNTRY_TYPE.SHU;
  CDManager.instance.clearCD();
  // Both arrays are emptied in place, because the stage goes on writing to the same ones.
  server.requests.length = 0;
  toasts.length = 0;
});
/**
 * Unlike a lenient lookup, this throws when the path is wrong, so a misspelt path cannot pass for
 * an empty text.
 */
const textOf = (root: Node, path: string) => root.find(path)!.getComponent(Label)!.text;
const isSeen = (root: Node, name: string) => findDeep(root, name) !== undefined;

/** Enters a server with `count` corps, of which the first is the player's. */
function enter(state: State, post = Post.LEADER, count = 1): CropInfo[] {
  const list = Array.from({ length: count }, (_, index) =>
    Object.assign(new CropInfo(OWN + index), { crops_name: `军团${index}` }),
  );
  // Only a member has a corps id. An applicant gets 0, though the first corps is still entered as
  // his own below.
  const cropsId = state === State.CROPS ? OWN : 0;
  Object.assign(role.crops, { cropsState: state, cropsId, positionId: post });
  role.crops.cropsIdNameAry = list;
  role.crops.selfCropsInfo = list[0];
  return list;
}

async function openPage(tab: MOUDLE_TYPE): Promise<Node> {
  const { node } = await openView(ViewModule.COMMON_VIEW, tab);
  return node;
}

async function openList(): Promise<Node> {
  const page = await openPage(MOUDLE_TYPE.MOUDLE_CROP_WORLD);
  // This message closes the list of ids and names; the rows are there to be read only after it.
  server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME_END, {});
  await settle();
  return page;
}

/** Sends the details of corps. */
function tellDetails(list: readonly CropInfo[], details: Partial<CropInfo> = {}): void {
  // Fresh objects carry just the id and the given details, so the page has to match them to its
  // rows by id.
  const page = list.map((one) => Object.assign(new CropInfo(one.crops_id), details));
  EventCenter.instance.emit(EventEnum.CROPS_PAGE_INFO_UPDATE, page);
  server.answer(Protocol.S_2_C_LOAD_CROPS_INFO_PER_PAGE_END, {});
}

describe('all corps', () => {
  // Puts the ids of all detail requests into one list, repeats included, so that a double request
  // shows up.
  const asked = () =>
    server
      .sent(Protocol.C_2_S_LOAD_CROPS_INFO_PER_PAGE)
      .flatMap(({ crops_id_list }) => crops_id_list ?? []);

  test('details come as the list scrolls, none twice, and leave it where it stands', async () => {
    const corps = enter(State.NONE, Post.PU_TONG, 100);
    const page = await openList();
    // Of 100 corps only those near the visible part may be asked for at first.
    expect(asked().length).toBeLessThan(30);
    const list = findDeep(page, 'scroll')!.getComponent(ScrollView)!;
    list.scrollToOffset({ y: 3_000 });
    // Read back instead of assuming 3000, since the list may stop earlier at its end.
    const place = list.offset.y;
    tellDetails(corps, { crops_leader_name: '玄德' });
    // As many different ids as ids in total means that none was asked for twice, and the offset
    // shows that the new details did not move the list.
    expect([list.offset.y, new Set(asked()).size]).toEqual([place, asked().length]);
    // All corps got the same leader, so it does not matter which of them this row shows after
    // scrolling.
    const row = list.content!.children[0];
    expect(textOf(row, 'leader')).toBe('玄德');
  });

  test('what a lost link has swallowed is asked for again', async () => {
    enter(State.NONE, Post.PU_TONG, 5);
    await openList();
    EventCenter.instance.emit(EventEnum.ROLE_LOAD);
    server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_ID_NAME_END, {});
    // Exactly two requests for the same corps: one before the link was lost and one after the role
    // was loaded again.
    expect(asked().filter((id) => id === OWN)).toHaveLength(2);
  });

  // The number is the rest of the waiting time in seconds: 3725 is 1 h 2 min 5 s, the 01:02:05
  // looked for below. While it runs, the button to apply is missing.
  test.each([
    ['a stranger', State.NONE, 0, ['apply_btn', 'create_btn', 'gap']],
    ['who has left one lately', State.NONE, 3_725, ['create_btn']],
    ['an applicant', State.APPLY, 0, ['apply_btn', 'cancel_apply_btn', 'create_btn', 'guest']],
    ['a member', State.CROPS, 0, ['sign_out_btn', 'guest', 'myLegion']],
  ])('%s finds what he can do', async (_, state, rest, expected) => {
    const corps = enter(state);
    CDManager.instance.setCD(CDTimeEnum.JOIN_CORPS, rest);
    const page = await openList();
    tellDetails(corps);
    const parts = ['apply_btn', 'cancel_apply_btn', 'create_btn', 'sign_out_btn', 'gap', 'guest'];
    // Both sides are sorted, because only the set of visible parts matters, not their order.
    expect([...parts, 'myLegion'].filter((name) => isSeen(page, name)).sort()).toEqual(
      expected.sort(),
    );
    expect(findDeep(page, 'cd_time')!.getComponent(RichText)!.text.includes('01:02:05')).toBe(
      rest > 0,
    );
  });

  test('a search that finds nothing leaves nobody to apply to', async () => {
    const corps = enter(State.NONE, Post.PU_TONG, 3);
    const page = await openList();
    tellDetails(corps, { country_id: COUNTRY_TYPE.SHU });
    findDeep(page, 'search_box')!.getComponent(EditBox)!.type('无此军团');
    tap(findDeep(page, 'search_btn')!);
    expect(isSeen(page, 'nothing')).toBe(true);
    // The button can still be tapped, but the corps selected before the search must not receive an
    // application.
    tap(findDeep(page, 'apply_btn')!);
    expect(server.sent(Protocol.C_2_S_APPLY_JOIN_CROPS)).toEqual([]);
    // Ending the search brings the list back with its first corps selected, so the same tap now
    // sends a request.
    tap(findDeep(page, 'search_cancel_btn')!);
    tap(findDeep(page, 'apply_btn')!);
    expect(server.sent(Protocol.C_2_S_APPLY_JOIN_CROPS)).toEqual([{ crops_id: OWN }]);
  });

  test('a leader does not leave his comrades', async () => {
    const [own] = enter(State.CROPS);
    // Two members make the difference: the player is the leader and somebody would be left behind.
    Object.assign(own, { crops_leader_name: role.accName, current_num: 2 });
    tap(findDeep(await openList(), 'sign_out_btn')!);
    expect(toasts).toEqual([getText('dialog.cg.error2')]);
  });
});

/**
 * Starts from the defaults of the protocol class, so that a test names only what it is about.
 */
const member = (acc_id: number, position_id: Post, rank = 1) => ({
  ...new CropsMemberInfo(),
  ...{ acc_id, position_id, rank, name: `团员${acc_id}` },
});

describe('members', () => {
  /** Opens the member list with its first member selected. */
  async function open(members: CropsMemberInfo[]): Promise<Node> {
    const page = await openPage(MOUDLE_TYPE.MOUDLE_CROP_INFO);
    const crops_member_id = members.map(({ acc_id }) => acc_id);
    // The ids must be known before the details, and the first of them becomes the selected member.
    server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_MEMBER_ID, { crops_member_id });
    server.answer(Protocol.S_2_C_LOAD_CROPS_MEMBER_INFO_PER_PAGE, {
      crops_member_info_list: members,
    });
    return page;
  }
  const BUTTONS = ['kick_btn', 'pass_leader_btn', 'position_up_btn'];
  // Keeps the order of `BUTTONS`, so results can be compared with slices of it without sorting.
  const offered = (page: Node) => BUTTONS.filter((name) => isSeen(page, name));

  // Ranks 25 and 26 lie on both sides of a limit: down to 25 a member can be made leader, from 26
  // on he can only be dismissed. Two members of equal post have no power over each other.
  test.each<[string, Post, number, Post, number, string[]]>([
    ['a leader and a plain member', Post.LEADER, 1, Post.PU_TONG, 25, BUTTONS.slice(0, 2)],
    ['a leader and one of low rank', Post.LEADER, 1, Post.PU_TONG, 26, BUTTONS.slice(0, 1)],
    ['his equal', Post.DU_JUN, 1, Post.DU_JUN, 2, []],
    ['somebody without rights', Post.PU_TONG, 1, Post.PU_TONG, 2, []],
  ])('%s', async (_, post, ownRank, other, rank, expected) => {
    enter(State.CROPS, post);
    // The other member is put first and so selected; the player's own entry must be in the list
    // too.
    const page = await open([member(5, other, rank), member(role.accId, post, ownRank)]);
    expect(offered(page)).toEqual(expected);
  });

  // Rank 1 is enough for a plain member, while rank 0 is not. Rank 11 is too low in the post of
  // `DU_JUN`, and a deputy does not rise by this button even with rank 1.
  test.each([
    [Post.PU_TONG, 1, true],
    [Post.PU_TONG, 0, false],
    [Post.DU_JUN, 11, false],
    [Post.DEPUTY_LEADER, 1, false],
  ])('in post %i with rank %i the player can rise: %s', async (post, rank, canRise) => {
    enter(State.CROPS, post);
    expect(offered(await open([member(role.accId, post, rank)]))).toEqual(
      canRise ? ['position_up_btn'] : [],
    );
  });

  test('a post that is taken away takes its buttons along', async () => {
    enter(State.CROPS);
    const page = await open([member(5, Post.PU_TONG), member(role.accId, Post.LEADER)]);
    // Makes sure there were buttons to lose; otherwise the last check would pass on a page that
    // never had them.
    expect(offered(page)).not.toEqual([]);
    const news = { crops_state: State.CROPS, position_id: Post.PU_TONG, crops_level: 1 };
    server.answer(Protocol.S_2_C_LOAD_CROPS_PERSON_INFO, news);
    expect(offered(page)).toEqual([]);
  });
});

test('who decides after another leader reads that the applicant has gone', async () => {
  enter(State.CROPS);
  const page = await openPage(MOUDLE_TYPE.MOUDLE_CROP_APPLY);
  server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_APPLY_MEMBER_ID, { apply_member_id: [3, 4] });
  tap(findDeep(page, 'refuse_btn')!);
  // The refusal of applicant 3 is answered by news that he has withdrawn, because another leader
  // or he himself was quicker.
  const gone = { result: 0, exit_type: 0, member_id: 3 };
  server.answer(Protocol.S_2_C_APPLY_EXIT_CROPS, gone);
  expect(toasts).toEqual([getText('dialog.cg.apply.gone')]);
  await settle();
  clock.run(1);
  tap(findDeep(page, 'refuse_btn')!);
  // The second tap must concern applicant 4: the one who has gone has left the list, and the next
  // has moved into his place.
  expect(server.sent(Protocol.C_2_S_REFUSE_APPLY)).toEqual([{ acc_id: 3 }, { acc_id: 4 }]);
});

test('a row never shows the applicant who stood there before', async () => {
  enter(State.CROPS);
  const page = await openPage(MOUDLE_TYPE.MOUDLE_CROP_APPLY);
  const apply = (acc_id: number) =>
    server.answer(Protocol.S_2_C_APPLY_JOIN_CROPS, {
      ...new CropsApplyMemberInfo(),
      ...{ acc_id, name: `来客${acc_id}`, level: 30 },
    });
  const names = () =>
    findDeep(page, 'scrollLimited')!
      .getComponent(ScrollView)!
      .content!.children.map((row) => textOf(row, 'nameLb') + textOf(row, 'lvLb'));
  apply(1);
  // The same application arrives twice and must fill one row only.
  apply(1);
  apply(2);
  // Name and level are joined without a space: 来客1 at level 30 reads 来客130.
  expect(names()).toEqual(['来客130', '来客230']);
  // The new ids replace the old applicants. Their details are unknown yet, so the rows must be
  // blank and not keep the former names.
  server.answer(Protocol.S_2_C_LOAD_ALL_CROPS_APPLY_MEMBER_ID, { apply_member_id: [3, 4] });
  expect(names()).toEqual(['', '']);
  tap(findDeep(page, 'accept_btn')!);
  // Accepting works by id and does not wait for the details.
  expect(server.sent(Protocol.C_2_S_CONFIRM_APPLY)).toEqual([{ acc_id: 3 }]);
  server.answer(Protocol.S_2_C_REFUSE_APPLY, { acc_id: 3 });
  server.answer(Protocol.S_2_C_REFUSE_APPLY, { acc_id: 4 });
  // With the last applicant gone the button stays visible but cannot be pressed.
  expect(findDeep(page, 'accept_btn')!.getComponent(Button)!.interactable).toBe(false);
});

// At level 50 the money for a day ends at 500: after 400 there is room for 100, and after 600 the
// result is 0, not -100. A negative entry becomes 0 as well. Gold is held by the smaller of two
// limits: 24,834 for a rich player at this technology level, or the 100 he owns.
test.each([
  [Gift.MONEY, { level: 50, given: 400 }, '999', 100],
  [Gift.MONEY, { level: 50, given: 600 }, '999', 0],
  [Gift.MONEY, { level: 50, given: 0 }, '-20', 0],
  [Gift.GOLD, { gold: 1_000_000 }, '999999999', 24_834],
  [Gift.GOLD, { gold: 100 }, '999', 100],
])('a gift %i with %o stays within its limits', async (kind, facts, typed, expected) => {
  const { level = 50, given = 0, gold = 0 }: Record<string, number> = facts;
  // The level is a getter and cannot be assigned like the other facts, so it is mocked.
  vi.spyOn(role, 'level', 'get').mockReturnValue(level);
  Object.assign(role.crops, { preDayMoneyContribute: given });
  Object.assign(role, { gold, vipLevel: 12 });
  const technology = { tech_id: 31, tech_level: 50, cost_plan: 0 };
  const { node } = await openView(ViewModule.CROPS_CONTRIBUTE_VIEW, kind, technology);
  const field = findDeep(node, 'edit_box')!.getComponent(EditBox)!;
  field.type(typed);
  expect(Number(field.text)).toBe(expected);
});

// The server sends no direct answer to the gift, just the new total of the day. Starting from 0, a
// total of 5 means that the 5 gold were taken, and 0 that they were refused.
test.each([
  ['taken', 5, [], 1],
  ['refused', 0, ['crops.refused'], 0],
])(
  'gold that only the total of the day answers counts as %s if that is %i',
  async (_, gold_contribute, words, looks) => {
    enter(State.CROPS);
    Object.assign(role.crops, { preDayGoldContribute: 0 });
    Object.assign(role, { gold: 100, vipLevel: 12 });
    const technology = { tech_id: 31, tech_level: 50, cost_plan: 0 };
    const { node } = await openView(ViewModule.CROPS_CONTRIBUTE_VIEW, Gift.GOLD, technology);
    findDeep(node, 'edit_box')!.getComponent(EditBox)!.type('5');
    tap(findDeep(node, 'confirm')!);
    server.answer(Protocol.S_2_C_PER_DAY_CONTRIBUTE, { contribute: 0, gold_contribute });
    // Time has to pass before the outcome is judged, since the total alone may come without a
    // verdict.
    clock.run(2, 0.1);
    expect(toasts).toEqual(words.map((key) => getText(key)));
    // The technology is loaded again only after a gift that was taken; a refused one has changed
    // nothing there.
    expect(server.sent(Protocol.C_2_S_LOAD_CROPS_TECHNOLOGY)).toHaveLength(looks);
  },
);

/** Writes a text of the corps on a page, which the server accepts or refuses. */
async function write(page: Node, part: string, text: string, result: number): Promise<void> {
  // Both parts have a button called `btn`, so the part is found first and the button inside it.
  tap(findDeep(findDeep(page, part)!, 'btn')!);
  await settle();
  const sheet = UIManager.instance.getView(ViewModule.CROPS_NOTICE_VIEW)!.node;
  findDeep(sheet, 'edit_box')!.getComponent(EditBox)!.type(text);
  tap(findDeep(sheet, 'change_btn')!);
  // Each text has its own answer. In both, `result` 0 means accepted and anything else passed here
  // means refused.
  const isBoard = part === 'boardNode';
  const { S_2_C_UPDATE_BOARD_MESSAGE, S_2_C_DECLARE_MESSAGE } = Protocol;
  server.answer(isBoard ? S_2_C_UPDATE_BOARD_MESSAGE : S_2_C_DECLARE_MESSAGE, { result });
}
/**
 * Rich text is split into segments; joined, they give what the player reads, without the markup
 * that was understood as such.
 */
const written = (page: Node, part: string) =>
  findDeep(page, part)!
    .getComponentInChildren(RichText)!
    .segments.map(({ text }) => text)
    .join('');

test('a declaration shows what the server has taken, and acts as no markup', async () => {
  const [own] = enter(State.CROPS);
  Object.assign(own, { isLoaded: true, declare_content: '旧' });
  const page = await openList();
  await write(page, 'declarationNode', '不成', 1);
  expect(written(page, 'declarationNode')).toBe('旧');
  // The text looks like a tag with a click handler. Reading it back letter for letter shows that
  // it was displayed and not interpreted.
  await write(page, 'declarationNode', '<on click="disposeSelf">新</on>', 0);
  expect(written(page, 'declarationNode')).toBe('<on click="disposeSelf">新</on>');
});

test('a notice that was refused on one page does not come back with the next one on another', async () => {
  const [own] = enter(State.CROPS);
  Object.assign(own, { isLoaded: true, board_content: '旧' });
  const window = await openPage(MOUDLE_TYPE.MOUDLE_CROP_INFO);
  // Returns the parent of the notice, because `write` and `written` look for `boardNode` below the
  // node they get. It is looked up again after each change of tab, as each page has its own.
  const turnTo = async (tab: number) => {
    tap(findDeep(window, `btn_${tab}`)!);
    await settle();
    return findDeep(window, 'boardNode')!.parent!;
  };
  // The refused draft is written on the second tab and the accepted one on the first. If the draft
  // were kept, 不成 would turn up in place of 新.
  await write(await turnTo(2), 'boardNode', '不成', 1);
  const members = await turnTo(1);
  await write(members, 'boardNode', '新', 0);
  // The page and the stored corps must agree, so that other pages show the accepted notice too.
  expect([written(members, 'boardNode'), role.crops.selfCropsInfo?.board_content]).toEqual([
    '新',
    '新',
  ]);
});

// A field left empty is sent as -1, meaning no condition, so 30 and nothing gives `30,-1`. If both
// are empty, the level becomes 0 instead.
test.each([
  ['30', '', '30,-1'],
  ['', '5000', '-1,5000'],
  ['', '', '0,-1'],
])('automatic approval from "%s" and "%s" on', async (level, contribution, setting_str) => {
  const { node } = await openView(ViewModule.CROPS_AUTO_JOIN_VIEW);
  findDeep(node, 'levelBar')!.getComponentInChildren(EditBox)!.type(level);
  findDeep(node, 'contributeBar')!.getComponentInChildren(EditBox)!.type(contribution);
  tap(findDeep(node, 'ok_btn')!);
  expect(server.sent(Protocol.C_2_S_CROPS_AUTO_JION_SETTING)).toEqual([{ setting_str }]);
});
