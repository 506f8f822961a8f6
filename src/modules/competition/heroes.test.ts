/*
 * Checks the hero story, the hero show and the points exchange against a scripted server. The
 * tests push answers with server.answer, tap nodes, and then read labels, toasts and the recorded
 * requests. One stage serves the whole file, while the competition cache is renewed for each test.
 * openHeroes brings the hero story to a known state, and tellHero gives the details of one hero.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { Competition } from '@/cache/competition/Competition';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ACTIVITY_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import {
  HeroStoryPlayerData,
  Protocol_S2C_Competition_Challenge,
  Protocol_S2C_Competition_ChallengeInfo,
  Protocol_S2C_Competition_Like,
} from '@/network/protocol/ProtocolCompetition';

const CONFIRM = 'spBg/bottomBar/layout/confirm';
const [CAO, SUN] = [
  { accid: 1, serverID: '1', serverIDLen: 1 },
  { accid: 2, serverID: '1', serverIDLen: 1 },
];

const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  // The role outlives a test, so without a new cache the counters, heroes and points of one test
  // would reach the next.
  Object.assign(role, { competition: new Competition() });
});

const textAt = (node: Node, path: string) => node.find(path)?.getComponent(Label)?.text;
const asked = () => server.requests.map(([id]) => id);

/**
 * Opens the view before it answers: first the counters, then the list, then the details of CAO
 * alone. A test that needs SUN's details must tell them itself.
 */
async function openHeroes(freeThumbsUp: number, goldThumbsUp: number): Promise<Node> {
  const { node } = await openView(ViewModule.COMPETITION_HERO_STORY_VIEW);
  const counters = { freeThumbsUp, goldThumbsUp, count: 0, fighterInfo: [] };
  server.answer(Protocol.S_2_C_COMPETITION_CHALLENGEID, counters);
  const players = [CAO, SUN].map((id, round) => {
    // CAO gets round 1 and SUN round 2. The length counts bytes: two characters of three bytes
    // each in UTF-8 make 6.
    return { ...new HeroStoryPlayerData(), ...id, name: '英雄', nameLen: 6, round: round + 1 };
  });
  server.answer(Protocol.S_2_C_COMPETITION_CHALLENGEINFOS, { players });
  tellHero(CAO, { thumbsUp: 3, totalThumbsUp: 8 });
  return node;
}

function tellHero(id: typeof CAO, more = {}): void {
  // Later entries win, so a test can override the empty army, and one that passes no generalLoc
  // describes a hero without generals.
  const hero = { ...new Protocol_S2C_Competition_ChallengeInfo(), ...id, generalLoc: [], ...more };
  server.answer(Protocol.S_2_C_COMPETITION_CHALLENGEINFO, hero);
}

test('likes count for the hero who got them, also when another one is looked at meanwhile', async () => {
  const window = await openHeroes(2, 0);
  const likes = () => textAt(window, 'left_bg/info_layout/likes/value');
  // Two of the three free likes are used, so the label tells what is left: 3 - 2 = 1.
  expect([textAt(window, 'like_num'), likes()]).toEqual(['1/3', '8']);
  expect(textAt(window, 'left_bg/info_layout/bonus/value')).toBe('30%');
  tap(window.find('like')!);
  expect(asked()).toContain(Protocol.C_2_S_CROSS_SERVER_COMPETITION_LIKE_16FIGHT);
  EventCenter.instance.emit(EventEnum.COMPETITION_ON_HERO_SELECT, 1);
  tellHero(SUN, { totalThumbsUp: 5 });
  // The answer names CAO although SUN is shown by now. Its times of 3 use up the free likes, 3 - 3
  // = 0, but SUN's total must stay at 5.
  const like = { ...new Protocol_S2C_Competition_Like(), ...CAO, times: 3, costType: Kind.COIN };
  server.answer(Protocol.S_2_C_COMPETITION_LIKE, like);
  expect([textAt(window, 'like_num'), likes()]).toEqual(['0/3', '5']);
  expect(textAt(window, 'tips_node/layout/tip_num')).toBe('3');
  toasts.length = 0;
  clock.run(0.4);
  tap(window.find('like')!);
  expect(toasts).toEqual(['本届的次数已经用尽']);
  // The same list comes again while SUN is selected. The latest request for details must still be
  // for him, so a new list may not move the choice back to the first hero.
  server.answer(Protocol.S_2_C_COMPETITION_CHALLENGEINFOS, { players: Competition.instance.heros });
  expect(server.sent(Protocol.C_2_S_CROSS_SERVER_COMPETITION_CHALLENGE_16FIGHTINFO).at(-1)).toEqual(
    expect.objectContaining({ accid: SUN.accid }),
  );
});

test('a hero without an army does not stand with that of the one before him', async () => {
  const window = await openHeroes(0, 0);
  const army = () =>
    window.find('right_bg/formation_parent')!.children.filter((place) => place.find('icon')?.active)
      .length;
  tellHero(CAO, { formationId: 1, generalLoc: [{ index: 2, general_id: 502, skin_id: 0 }] });
  expect(army()).toBe(1);
  EventCenter.instance.emit(EventEnum.COMPETITION_ON_HERO_SELECT, 1);
  // The view must clear the icon that CAO's general left, though this answer lists no place to
  // overwrite.
  tellHero(SUN);
  expect(army()).toBe(0);
});

test('a reward for gold is not sent at another price than the one agreed to', async () => {
  role.gold = 999;
  const window = await openHeroes(0, 1);
  tap(window.find('god_like')!);
  await settle();
  const box = question()!.node;
  // The count of paid likes rises from 1 to 2 while the box is open. The player agreed to the
  // price for the old count, so confirming must send nothing.
  const counters = { freeThumbsUp: 0, goldThumbsUp: 2, count: 0, fighterInfo: [] };
  server.answer(Protocol.S_2_C_COMPETITION_CHALLENGEID, counters);
  server.requests.length = 0;
  tap(box.find(CONFIRM)!);
  expect(asked()).toEqual([]);
});

test('a victory is told by the rank of the beaten hero, who is marked everywhere', async () => {
  const window = await openHeroes(0, 0);
  // The spy keeps the replay from starting and still shows which report id was handed on.
  const play = vi.spyOn(Competition.instance, 'showBattle').mockReturnValue();
  const fight = { ...new Protocol_S2C_Competition_Challenge(), ...CAO, isWin: 1 };
  server.answer(Protocol.S_2_C_COMPETITION_CHALLENGE, { ...fight, battleReportId: '7' });
  expect(toasts).toEqual(['挑战成功！', expect.stringContaining('亚军')]);
  expect([window.find('fighted')?.active, play.mock.lastCall]).toEqual([true, ['7']]);
  // This view opens after the fight and gets no answer of its own here, so its mark has to come
  // from the cache.
  const { node } = await openView(ViewModule.COMPETITION_HERO_SHOW_VIEW);
  const marks = ['first', 'second'].map((name) => node.find(`board/${name}/fighted`)?.active);
  expect(marks).toEqual([true, false]);
});

test('an exchange lists first what the level allows, and sends where the server has it', async () => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(60);
  const good = (price: number, rank = 0) => ({ reward: [Kind.COIN, 0, 5], price, rank });
  // The keys are the levels that the goods need. At level 60 the groups 1 and 50 are open and
  // share a title, while 80 and 100 are masked under a title each: three titles and five goods
  // make eight rows.
  const goods = { 1: [good(1), good(2, 3)], 50: [good(9)], 80: [good(3)], 100: [good(4)] };
  const offer = vi.spyOn(role.activity, 'getActivityInfo').mockReturnValue(goods as never);
  const history = { activityType: ACTIVITY_TYPE.FULL_CUP_MATCHPOINT, rank: 4, itemInfo: [] };
  // At the last visit he had no rank.
  server.answer(Protocol.S_2_C_COMPETITION_EXCHANGEINFO, { ...history, rank: 0 });
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.COMPETITION_POINT_EXCHANGE);
  await settle();
  server.answer(Protocol.S_2_C_COMPETITION_POINTS_INFO, { integral: 9, point: 0 });
  const panel = node.find(`container/${MOUDLE_TYPE.COMPETITION_POINT_EXCHANGE}`)!;
  const exchange = panel.find('competition_exchange')!;
  const rows = exchange.find('list/competition_exchange_list/scroll/view/content')!.children;
  const seen = rows.map((row) => [textAt(row, 'price'), row.find('mask')?.active]);
  const title = [undefined, undefined];
  expect(seen).toEqual([
    title,
    ['1', false],
    ['2', false],
    ['9', false],
    title,
    ['3', true],
    title,
    ['4', true],
  ]);
  server.answer(Protocol.S_2_C_COMPETITION_EXCHANGEINFO, history);
  // The good in row 2 asks for rank 3. It was open while the rank was 0 and is masked now that the
  // rank is 4.
  expect(rows[2].find('mask')?.active).toBe(true);
  tap(rows[3]);
  server.requests.length = 0;
  // An integral of 8 does not cover the price of 9, and the 9 in point must not count instead.
  // With an integral of 9 the question appears.
  server.answer(Protocol.S_2_C_COMPETITION_POINTS_INFO, { integral: 8, point: 9 });
  tap(exchange.find('exchange')!);
  await settle();
  expect(question()).toBeNull();
  server.answer(Protocol.S_2_C_COMPETITION_POINTS_INFO, { integral: 9, point: 0 });
  tap(exchange.find('exchange')!);
  await settle();
  tap(question()!.node.find(CONFIRM)!);
  // Row 3 of the list is sent as place 0 of group 50, since the row number also counts titles and
  // the goods of other groups.
  expect(server.requests).toEqual([
    [Protocol.C_2_S_COMPETITION_POINTS_EXCHANGE, { ident: 50, index: 0 }],
  ]);
  toasts.length = 0;
  server.answer(Protocol.S_2_C_COMPETITION_EXCHANGEINFO, history);
  clock.run(1.5, 0.1);
  expect([toasts, asked().at(-1)]).toEqual([
    ['货架有变，请再看一眼'],
    Protocol.C_2_S_COMPETITION_POINTS_INFO,
  ]);
  // The role is shared and beforeEach renews only its competition, so the mocked goods have to be
  // taken back here.
  offer.mockRestore();
});

test('an exchange shows its own pay, also when that has come while the other one was looked at', async () => {
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.COMPETITION_POINT_EXCHANGE);
  await settle();
  const panel = node.find(`container/${MOUDLE_TYPE.COMPETITION_POINT_EXCHANGE}`)!;
  panel.active = false;
  Competition.instance.curActivityType = ACTIVITY_TYPE.FULL_CUP_INTEGRAL;
  // The points arrive while this panel is off and the other activity is current. Back on, the
  // panel must show the integral of 9, not the 70 in point.
  server.answer(Protocol.S_2_C_COMPETITION_POINTS_INFO, { integral: 9, point: 70 });
  panel.active = true;
  clock.run(3);
  expect(textAt(panel, 'competition_exchange/owned')).toBe('9');
});
