/*
 * Plays through the land screens against a test server: what a panel offers, when a deed is
 * refused, which requests follow an answer and how pages, deadlines and notices behave. Tests open
 * a valley or a land with openValley and openLand, feed answers through the tell functions and
 * then read texts, toasts and the log of requests. The stage and its role are shared by all tests,
 * so beforeEach resets what they change. Two clocks matter: the faked system time, from which
 * deadlines are reckoned, and the engine's clock, which moves tweens and countdowns and has to be
 * run by hand.
 */
import { confirm } from '@test/buttons';
import { furnish } from '@test/samplePlayer';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { RedLandType } from '@/core/enum/NewWorldEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, RichText } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import {
  NationalWarOccupyResInfo,
  NationalWarResOccupier,
  NationalWarResOccupyInfo,
} from '@/network/protocol/ProtocolNewWorld';
import { harvestOf } from '@/rules/lands';
import { NewWorldLandItem } from './NewWorldLandItem';

const { NEUTRAL, SHU, WU } = COUNTRY_TYPE;
const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  // Only the sources of time are faked; real timers go on, so waiting for a screen to settle still
  // works.
  vi.useFakeTimers({ toFake: ['Date', 'performance'] });
  furnish(role);
  role.countryId = SHU;
  // The harvests expected below depend on the level, so it is pinned.
  vi.spyOn(role, 'level', 'get').mockReturnValue(210);
  vi.spyOn(role.battle, 'showBattle').mockReturnValue();
  role.newWorld.resAttackTime = 0;
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * Whole seconds, so that adding to them gives exact limits.
 */
const now = () => Math.floor(KeepAlive.instance.serverUTCTime);
const textOf = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;
const panel = () => UIManager.instance.getView(ViewModule.NEW_WORLD_LAND_INFO_VIEW)!;

type OwnRecord = Answers['S_2_C_NEWWORLD_PERSONAL_RESOURCE'];
/**
 * By default the player holds no land and has two occupations and three plunders left; a test
 * overrides what it needs.
 */
const tellOwn = (own: Partial<OwnRecord> = {}) =>
  server.answer(Protocol.S_2_C_NEWWORLD_PERSONAL_RESOURCE, {
    ...{ occupy_num: 2, plunder_num: 3, index: 0, ident: 0, res_pos: 0, end_time: 0 },
    ...own,
  });

const landState = (ident: number, more: Partial<NationalWarResOccupyInfo> = {}) =>
  Object.assign(new NationalWarResOccupyInfo(), { ident, ...more });

/** Opens the first page with the given lands. */
async function openValley(...lands: NationalWarResOccupyInfo[]): Promise<NewWorldLandItem[]> {
  const { node } = await openView(ViewModule.NEW_WORLD_RESOURCE_VIEW);
  await settle();
  tellFirstPage(lands);
  return node.getComponentsInChildren(NewWorldLandItem);
}

function tellFirstPage(lands: readonly NationalWarResOccupyInfo[] = []): void {
  // All six lands are listed in order, so the first item is the land with ident 1. Lands that the
  // test does not give are blank.
  const occupy_info_ary = [1, 2, 3, 4, 5, 6].map(
    (ident) => lands.find((land) => land.ident === ident) ?? landState(ident),
  );
  server.answer(Protocol.S_2_C_NEWWORLD_MINE_INFO_BY_PAGE, { index: 1, occupy_info_ary });
  // Runs past the 0.12 seconds of the fade-in.
  clock.run(0.3, 0.05);
}

const holders = (count: number) =>
  Array.from({ length: count }, (_, index) =>
    Object.assign(new NationalWarResOccupier(), { name: `主公${index}`, res_pos: index + 1 }),
  );

interface Holding {
  country?: COUNTRY_TYPE;
  count?: number;
  /** Seconds until the harvest. */
  left?: number;
  own?: Partial<OwnRecord>;
  protectedFor?: number;
  /** Seconds until the player can drive another lord away. */
  rest?: number;
}

/** Opens the panel of the first land with its workers. */
async function openLand(holding: Holding = {}): Promise<Node> {
  // Without arguments the land is free, unprotected and open to a rested player. The 20,000
  // seconds apply only when a country holds it.
  const { country = NEUTRAL, count = 0, left = 20_000, own, protectedFor = 0, rest = 0 } = holding;
  tellOwn(own);
  role.newWorld.resAttackTime = now() + rest;
  const [land] = await openValley(landState(1, { protect_time: now() + protectedFor }));
  tap(land.node);
  await settle();
  // A free land has no harvest to wait for, so its end is 0.
  tellOwners(country, count, country ? now() + left : 0);
  clock.tick();
  // Both lists are emptied in place, as the stage keeps using the same arrays. Tests then see only
  // what happens after the panel has opened.
  server.requests.length = 0;
  toasts.length = 0;
  return panel().node;
}

/**
 * The ident can be changed to imitate an answer that belongs to another land.
 */
const tellOwners = (country_id: COUNTRY_TYPE, count: number, end_time: number, ident = 1) =>
  server.answer(Protocol.S_2_C_NEWWORLD_MINE_OWNER_INFO, {
    ...{ index: 1, ident, end_time, plunder_res_num: 2, country_id, count },
    occupier_ary: holders(count),
  });

/**
 * Serves both as part of the player's record and as the expected body of requests.
 */
const HELD = { index: 1, ident: 1 };

// Each digit is the face of one place: 1 taken, 2 open to the player, 3 not available. So "11112"
// has four workers and offers the fifth place, while "11133" offers none because the player
// already works there. Silver is what he gets or would get: 59,762 as the owner of a free land,
// 53,786 or about nine tenths of it as the second man, and 0 when the land is full without him.
test.each<[string, Holding, places: string, deeds: string, silver: number]>([
  ['a free land', {}, '33333', 'occupy', 59_762],
  ['of others', { country: WU, count: 2 }, '11333', 'occupy plunder', 59_762],
  ['to follow', { country: SHU, count: 4 }, '11112', 'tips', 86_058],
  ['to be the second', { country: SHU, count: 1 }, '12222', 'tips', 53_786],
  ['full', { country: SHU, count: 5 }, '11111', 'tips', 0],
  ['his own', { country: SHU, count: 3, own: { ...HELD, res_pos: 1 } }, '11133', 'tips', 83_667],
  ['followed', { country: SHU, count: 4, own: { ...HELD, res_pos: 3 } }, '11113', 'tips', 75_300],
])('a land shows who works there, and what it would bring: %s', async (_, holding, ...seen) => {
  // The last three columns are gathered in "seen", so the array compared at the end has to keep
  // their order: places, deeds, silver.
  const node = await openLand(holding);
  const slots = node.find('mid_parent/owner_layout')!.children;
  const states = slots.map((slot) =>
    [1, 2, 3].find((state) => slot.find(`state_${state}`)!.active),
  );
  const deeds = ['occupy', 'plunder'].filter((name) => node.find(`buttons/${name}`)!.active);
  if (node.find('tips')!.active) {
    deeds.push('tips');
  }
  // The label groups its digits, as in "59,762", which Number would turn into NaN.
  const silver = Number(textOf(node, 'profit/silver').replaceAll(',', ''));
  expect([states.join(''), deeds.join(' '), silver]).toEqual(seen);
});

test('big lands bring less than huge ones, small ones nothing to followers', () => {
  const { HUGE, BIG, SMALL } = RedLandType;
  // A big land brings four fifths of a huge one: 200,880 food against 251,100. The zeros for a
  // small land come from this function only; its panel reckons with harvestOfSmallLand.
  expect([HUGE, BIG, SMALL].map((type) => harvestOf(type, 210, 1))).toEqual([
    { silver: 59_762, food: 251_100 },
    { silver: 47_810, food: 200_880 },
    { silver: 0, food: 0 },
  ]);
});

const {
  C_2_S_NEWWORLD_OCCUPY_MINE: TAKE,
  C_2_S_NEWWORLD_FORCE_OCCUPY_MINE: FORCE,
  C_2_S_NEWWORLD_PLUNDER_MINE: PLUNDER,
} = Protocol;

// "said" is matched as a part of the toasts, so an empty one accepts anything and the request
// alone decides. Two rows mark the limit for driving a lord away: 12,601 seconds left is too
// early, 12,600 is enough. The wait of 3,725 seconds is told as 62 whole minutes.
test.each<[string, Holding, deed: string, said: string, request: number | null]>([
  ['free', {}, 'occupy', '', TAKE],
  ['another is held', { own: { index: 2, ident: 7 } }, 'occupy', '一顶斗笠', null],
  ['twice today', { own: { occupy_num: 0 } }, 'occupy', '次数已尽', null],
  ['guarded', { country: WU, count: 1, left: 12_601 }, 'occupy', '守军正盛', null],
  ['tired', { country: WU, count: 1, left: 12_600, rest: 3725 }, 'occupy', '62分', null],
  ['weak', { country: WU, count: 1, left: 12_600 }, 'occupy', '', FORCE],
  ['plundered', { country: WU, count: 1 }, 'plunder', '', PLUNDER],
  ['watched', { country: WU, count: 1, protectedFor: 60 }, 'plunder', '猛虎', null],
  ['robbed enough', { country: WU, count: 1, own: { plunder_num: 0 } }, 'plunder', '尽', null],
])(
  'a land is taken or plundered only when it can be: %s',
  async (_, holding, deed, said, request) => {
    const node = await openLand(holding);
    tap(node.find(`buttons/${deed}`)!);
    await confirm();
    // Comparing the whole list also shows that no other kind of deed was sent by mistake.
    expect([TAKE, FORCE, PLUNDER].filter((id) => server.sent(id).length)).toEqual(
      request ? [request] : [],
    );
    expect(toasts.join()).toMatch(said);
    if (request === TAKE) {
      // Occupy is 1 for taking a land as its owner and 0 for following another lord.
      expect(server.sent(TAKE)).toEqual([{ ...HELD, occupy: 1 }]);
    }
  },
);

// Following needs at least 7,200 seconds, but a remaining time of 0 does not stop it.
test.each([
  [7200, true],
  [7199, false],
  [0, true],
])('with %i seconds left a lord is followed: %s', async (left, isAsked) => {
  const node = await openLand({ country: SHU, count: 1, left });
  // Index 4 is the fifth and last place. With one worker, all places after the first are open.
  tap(node.find('mid_parent/owner_layout')!.children[4].find('state_2')!);
  const request = { ...HELD, occupy: 0 };
  expect(server.sent(TAKE)).toEqual(isAsked ? [request] : []);
});

test('who comes too late reads so; who comes in time is told, and sees his place', async () => {
  await openLand();
  const answer = { ...HELD, res_pos: 1, occupy: 1, end_time: 0, occupy_num: 1 };
  // A result of 1 means that somebody else was faster: no land is recorded and nothing is asked
  // for.
  server.answer(Protocol.S_2_C_NEWWORLD_OCCUPY_MINE, { ...answer, result: 1 });
  expect(role.newWorld.lands.hasLand).toBe(false);
  expect(server.requests).toEqual([]);
  // The same answer with result 0 gives him the land. It has no end time, which is why his own
  // record has to be asked for afterwards.
  server.answer(Protocol.S_2_C_NEWWORLD_OCCUPY_MINE, { ...answer, result: 0 });
  expect(toasts).toEqual([expect.stringMatching('来迟一步'), expect.stringMatching('归主公了')]);
  expect(role.newWorld.personalRes).toMatchObject({ ...HELD, res_pos: 1, occupy_num: 1 });
  expect(server.sent(Protocol.C_2_S_NEWWORLD_GET_MINE_OWNER_INFO)).toEqual([HELD]);
  const { C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO: ASK_FOR_OWN } = Protocol;
  const { C_2_S_NEWWORLD_REQUEST_MINE_INFO_BY_PAGE: ASK_FOR_LANDS } = Protocol;
  expect(server.sent(ASK_FOR_OWN), 'asks how long he keeps it').toHaveLength(1);
  expect(server.sent(ASK_FOR_LANDS), 'asks how the valley looks now').toHaveLength(1);

  const occupy_info = landState(HELD.ident, { country_id: WU, occupier_num: 1 });
  server.answer(Protocol.S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST, { index: 1, occupy_info });
  // The log was not emptied in between, so the second request is the one that the news has caused.
  expect(server.sent(ASK_FOR_OWN), 'asks whether he was driven away').toHaveLength(2);
});

test('a fight for a land is shown and tires, also when the panel has closed meanwhile', async () => {
  await openLand({ country: WU, count: 1, left: 600 });
  // The panel is gone before the answer comes, so the fight has to be shown and recorded without
  // it.
  panel().disposeSelf();
  const attack_time = now() + 3600;
  server.answer(Protocol.S_2_C_NEWWORLD_FORCE_OCCUPY_MINE, {
    ...{ ...HELD, result: 1, end_time: 0, attack_time, occupy_num: 1 },
    ...{ report_id: '2701020304050', add_ress: 'reports:80' },
  });
  expect(role.battle.showBattle).toHaveBeenCalledExactlyOnceWith('2701020304050', 'reports:80');
  const { node } = UIManager.instance.getView(ViewModule.NEW_WORLD_RESOURCE_VIEW)!;
  expect(textOf(node, 'occupations/num')).toBe('1/2');
  // The wait is one hour, which reads 01:00 or, once a second has passed, 00:59.
  expect(textOf(node, 'rest/num')).toMatch(/^0[01]:/);
  // Only an open panel asks who works on the land.
  expect(server.sent(Protocol.C_2_S_NEWWORLD_GET_MINE_OWNER_INFO)).toEqual([]);

  tap(node.find('hasten')!);
  await settle();
  // The question is open while 3,700 seconds pass, more than the wait of 3,600. Running the
  // engine's clock then lets the countdown notice it and hide the button, so the confirmation
  // sends nothing.
  vi.setSystemTime(Date.now() + 3_700_000);
  clock.run(1.2, 0.2);
  await confirm();
  expect(server.sent(Protocol.C_2_S_NEWWORLD_GOLD_RESET_OCCUPY_MINE_CD), 'rested anyway').toEqual(
    [],
  );
});

test('plunderers read what they bring home once they have seen the fight', async () => {
  await openLand({ country: WU, count: 1 });
  const loot = { plunder_num: 2, food: 25_110, money: 5976, golden: 0 };
  const fight = { report_id: '2701020304050', add_ress: '' };
  server.answer(Protocol.S_2_C_NEWWORLD_PLUNDER_MINE, { ...loot, ...fight, result: 0 });
  clock.tick();
  // The valley is asked for once, to learn of the land's new protection.
  expect(server.sent(Protocol.C_2_S_NEWWORLD_REQUEST_MINE_INFO_BY_PAGE)).toEqual([{ index: 1 }]);
  const { node } = UIManager.instance.getView(ViewModule.NEW_WORLD_RESOURCE_VIEW)!;
  // The number comes from the answer to the plunder itself, without a request for the player's
  // record.
  expect(textOf(node, 'plunders/num')).toBe('2/3');
  // The loot had no gold, and the toast does not mention any.
  expect(toasts).toEqual(['掠得粮草25,110、银两5,976']);

  // The land is protected now, even if the server tells that only to others.
  const occupy_info_ary = [landState(1, { protect_time: now() + 60 })];
  // The panel is still open and has to take over the protection from this answer for the whole
  // page.
  server.answer(Protocol.S_2_C_NEWWORLD_MINE_INFO_BY_PAGE, { index: 1, occupy_info_ary });
  server.requests.length = 0;
  tap(panel().node.find('buttons/plunder')!);
  expect(server.sent(Protocol.C_2_S_NEWWORLD_PLUNDER_MINE)).toEqual([]);
});

test('only news of the land on show are asked after, and it closes with its page', async () => {
  await openLand({ country: WU, count: 1 });
  const { S_2_C_NEWWORLD_MINE_STATUS_CHANGE_BROADCAST: CHANGE } = Protocol;
  // The first piece of news has the right ident on another page, the second the right page with
  // another ident. Both parts have to match before the panel asks.
  server.answer(CHANGE, { index: 2, occupy_info: landState(1) });
  server.answer(CHANGE, { index: 1, occupy_info: landState(2) });
  expect(server.requests).toEqual([]);
  server.answer(CHANGE, { index: 1, occupy_info: landState(1) });
  expect(server.sent(Protocol.C_2_S_NEWWORLD_GET_MINE_OWNER_INFO)).toEqual([HELD]);
  // Five workers of the player's own country would bring up the tips if this answer were taken for
  // the open land.
  tellOwners(SHU, 5, 0, 2);
  expect(panel().node.find('tips')!.active, 'the answer for another land').toBe(false);
  const pages = UIManager.instance.getView(ViewModule.NEW_WORLD_PAGE_VIEW)!;
  // The panel belongs to a land of page 1 and has to close when that page is left.
  pages.onRight();
  expect(panel()).toBeNull();
});

test('pages are turned from the first to the last, and late answers are left aside', async () => {
  const [land] = await openValley(landState(1, { name: '邻人', country_id: WU, occupier_num: 2 }));
  expect(textOf(land.node, 'plate/holders')).toBe('2/5');
  const pages = UIManager.instance.getView(ViewModule.NEW_WORLD_PAGE_VIEW)!;
  server.requests.length = 0;
  // On the first page this must not send a request.
  pages.onLeft();
  // Nine turns are tried, but from page 1 only seven lead on, to pages 2 to 8; the last two are
  // ignored.
  for (let turn = 0; turn < 9; turn++) {
    pages.onRight();
  }
  expect(server.sent(Protocol.C_2_S_NEWWORLD_REQUEST_MINE_INFO_BY_PAGE)).toEqual(
    [2, 3, 4, 5, 6, 7, 8].map((index) => ({ index })),
  );
  const { node } = UIManager.instance.getView(ViewModule.NEW_WORLD_RESOURCE_VIEW)!;
  // Read from the nodes and not from the view's list, so lands that are fading out still count.
  const names = () => node.getComponentsInChildren(NewWorldLandItem).map(({ json }) => json.name);
  const former = names();
  const occupy_info_ary = [landState(19)];
  // Page 8 is current, so the answer for page 7 must not replace what is there. The answer for
  // page 8 then does.
  server.answer(Protocol.S_2_C_NEWWORLD_MINE_INFO_BY_PAGE, { index: 7, occupy_info_ary });
  expect(names()).toEqual(former);
  server.answer(Protocol.S_2_C_NEWWORLD_MINE_INFO_BY_PAGE, { index: 8, occupy_info_ary });
  expect(names()).not.toEqual(former);
  UIManager.instance.hide(ViewModule.NEW_WORLD_RESOURCE_VIEW);
  // Closing the valley also closes the page control and tells the server that the player has left.
  expect(UIManager.instance.getView(ViewModule.NEW_WORLD_PAGE_VIEW)).toBeNull();
  expect(server.sent(Protocol.C_2_S_NEWWORLD_QUIT_RESOURCE_LAYER)).toHaveLength(1);
});

test('a page to which the player turns back before the next has come is seen again', async () => {
  await openValley();
  const pages = UIManager.instance.getView(ViewModule.NEW_WORLD_PAGE_VIEW)!;
  // Both turns happen before any answer, so the lands of page 1 are fading out when page 1 is
  // wanted again.
  pages.onRight();
  pages.onLeft();
  // Lets the fade-out finish, so that only lands built anew can have full opacity at the end.
  clock.run(0.3, 0.05);
  tellFirstPage();
  const { node } = UIManager.instance.getView(ViewModule.NEW_WORLD_RESOURCE_VIEW)!;
  expect(node.find('lands')!.opacity).toBe(255);
});

test('a land whose time is over is asked for anew, and so is whether the player still has one', async () => {
  await openValley(landState(1, { occupier_num: 1, country_id: SHU, end_time: now() + 5 }));
  server.requests.length = 0;
  // The land ends after 5 seconds and the request waits one more, so 8 seconds cover both. System
  // time and engine clock move together, since the deadline depends on the first and the countdown
  // on the second.
  for (let second = 0; second < 8; second++) {
    vi.setSystemTime(Date.now() + 1000);
    clock.run(1, 0.1);
  }
  // The log has to hold exactly one request, so the seconds after the deadline do not repeat it.
  expect(server.sent(Protocol.C_2_S_NEWWORLD_REQUEST_MINE_INFO_BY_PAGE)).toEqual([{ index: 1 }]);
  expect(server.sent(Protocol.C_2_S_NEWWORLD_REQUEST_PERSONAL_RESOURCE_INFO)).toHaveLength(1);
});

test('the panel of a land asks once who is there now when the time of its workers is over', async () => {
  // The time ends after 3 seconds; the 5 that follow would show whether the panel keeps asking.
  await openLand({ country: SHU, count: 2, left: 3 });
  for (let second = 0; second < 8; second++) {
    vi.setSystemTime(Date.now() + 1000);
    clock.run(1, 0.1);
  }
  expect(server.sent(Protocol.C_2_S_NEWWORLD_GET_MINE_OWNER_INFO)).toEqual([HELD]);
});

test('a small land that the server does not list is not offered again while the player works it', async () => {
  tellOwn();
  const [land] = await openValley(landState(1));
  // The kind of land decides which panel a tap opens, so the first land is turned into a small one
  // before the tap.
  land.json = { ...land.json, type: RedLandType.SMALL };
  tap(land.node);
  await settle();
  const { node } = UIManager.instance.getView(ViewModule.NEW_WORLD_SINGLE_LAND_INFO_VIEW)!;
  // Each call lets the server report an empty land, then tells whether the panel offers it and
  // whether it shows a remaining time.
  const offer = () => {
    tellOwners(NEUTRAL, 0, 0);
    clock.tick();
    const time = node.find('profit_time')!.getComponent(RichText)!.text;
    return [node.find('occupy')!.active, time !== ''];
  };
  const answer = { end_time: now() + 3600, total_num: 3, occupy_num: 1 };
  server.answer(Protocol.S_2_C_NEWWORLD_OCCUPY_SINGLE_MINE, answer);
  // This record names no land although he has just taken one. It must not wipe out the time from
  // the answer before it.
  tellOwn({ occupy_num: 1 });
  expect(offer()).toEqual([false, true]);
  // Its time may end early, which only a record that has named the land tells.
  tellOwn({ index: 5, ident: 1 });
  // The record before this one named a land, so now an empty one does mean that his work is over,
  // and the land is offered again.
  tellOwn();
  expect(offer()).toEqual([true, false]);
});

test('notices come in parts and in order, name who did what, and offer the fights', async () => {
  const { node } = await openView(ViewModule.NEW_WORLD_NOTICE_VIEW);
  const list = node.find('scroll/view/content')!;
  // The master's name has angle brackets to show that they come out as plain characters. The other
  // lord is given no server, hence the empty "[]" before his name in the expected lines.
  const notice = (status: number, report_id = '') =>
    Object.assign(new NationalWarOccupyResInfo(), {
      ...{ status, report_id, index: 5, ident: 2, food: 10_000, money: 7, golden: 8 },
      ...{ master_name: '<甲>', master_server_name: '许昌', player_name: '乙' },
    });
  const { S_2_C_NEWWORLD_MINE_INFO_BEGIN: BEGIN, S_2_C_NEWWORLD_MINE_INFO_END: END } = Protocol;
  // Two parts with six events in all; the rows must not appear until the end message has come.
  server.answer(BEGIN, { occupy_info_ary: [notice(0, '2701020304050'), notice(1)] });
  server.answer(BEGIN, { occupy_info_ary: [2, 3, 4, 5].map((status) => notice(status)) });
  expect(list.children).toEqual([]);
  server.answer(END, { add_ress: 'reports:80' });
  clock.run(0.2, 0.05);
  // Colour tags are removed so that only the words are compared.
  const lines = list.children.map((row) =>
    row
      .find('line')!
      .getComponent(RichText)!
      .text.replace(/<[^>]*>/g, ''),
  );
  // The lines follow the statuses 0 to 5. Gold appears only in the first, although each event
  // carries 8 of it, because only a successful plunder mentions gold.
  expect(lines).toEqual([
    '[]乙掠夺了[许昌]＜甲＞的涿县大桑，得粮草10,000、银两7，还从灶台下挖出黄金8',
    '[]乙来涿县大桑掠夺，被[许昌]＜甲＞的锄头打了回去',
    '[许昌]＜甲＞占得涿县大桑，挽起了裤脚',
    '[许昌]＜甲＞赶走[]乙，强占涿县大桑',
    '[]乙强占涿县大桑未成，[许昌]＜甲＞仍在田里',
    '涿县大桑收成已毕，[许昌]＜甲＞得粮草10,000、银两7',
  ]);
  // The first notice has a report and the second has none, so index 1 is the first row without the
  // button.
  expect(list.children.map((row) => row.find('watch')!.active).indexOf(false)).toBe(1);
  tap(list.children[0].find('watch')!);
  // The id comes from the notice itself, but the address from the end message, which was sent once
  // for the whole list.
  expect(role.battle.showBattle).toHaveBeenCalledExactlyOnceWith('2701020304050', 'reports:80');
});
