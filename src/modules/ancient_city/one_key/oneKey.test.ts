/*
 * Plays whole automatic explorations against a test server whose answers are given by hand. A test
 * opens the run with its settings, sends answers such as a new floor or a reward, and compares
 * what the client asks for next. asked both advances the clock and empties the list of requests,
 * so each call covers just the time since the one before, and the order of answers and calls
 * matters. Log lines, the sum, the toasts and the two end buttons show what the player sees.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  AncientBattleType,
  AncientCity,
  AncientRewardType,
} from '@/cache/ancient_city/AncientCity';
import {
  AncientCityOneKeyConfig,
  BuyStrategy,
  SilkStrategy,
} from '@/cache/ancient_city/AncientCityOneKeyConfig';
import { jadeGoods } from '@/cache/ancient_city/merchantGoods';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, RichText, withCommas } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

const { CUR, ESCAPE, FINAL, FIND } = AncientRewardType;
/**
 * The usual find. Sums in the tests are multiples of its 900.
 */
const SILVER = { cost_type: REWARD_GOODS_TYPE.COIN, id: 0, value: 900 };
const { ANCIENT_CITY, ANCIENT_CITY_ONE_KEY, ANCIENT_CITY_ONE_KEY_REWARD } = ViewModule;

const { role, server, toasts } = await openTestStage();
// Level is mocked as a getter and stays at 70 for all tests, while the values in beforeEach are
// assigned afresh for each.
vi.spyOn(role, 'level', 'get').mockReturnValue(70);

beforeEach(() => {
  Object.assign(role, { vipLevel: 0, gold: 1000 });
  // A new cache for each test, so that no floor, reward or count is carried over. The day's data
  // is answered next, and only then are the requests and toasts of this preparation dropped.
  Object.assign(role, { ancientCity: new AncientCity() });
  AncientCity.instance.curCityId = 1;
  enter(0);
  server.requests.length = 0;
  toasts.length = 0;
});
afterEach(async () => {
  await settle();
});

/**
 * The day's data. The city has a layer of 6: the tests go down to 6 for the final reward, and the
 * secret room lies behind it as 7.
 */
const enter = (used_times: number, extra_times = 0) =>
  server.answer(Protocol.S_2_C_ANCIENT_CITY_ENTER, {
    used_times,
    extra_times,
    merchantNum: 0,
    citys: [{ id: 1, layer: 6, first_pass: 1 }],
  });
const goDown = (cur_layer: number) =>
  server.answer(Protocol.S_2_C_ANCIENT_CITY_ENTER_SCENE, { detour_times: 0, cur_layer });
const meetTroop = () => server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_NPC, { npc_pos: 0 });
/**
 * A victory is sent as 1 and a defeat as 0, which is how StoryView.onBattleRes tells them apart.
 */
const endFight = (isWon: boolean, battle_type = AncientBattleType.NPC) =>
  server.answer(Protocol.S_2_C_ANCIENT_CITY_BATTLE_RES, { battle_type, res: Number(isWon) });
const reward = (reward_type: AncientRewardType, rewards = [SILVER]) =>
  server.answer(Protocol.S_2_C_ANCIENT_CITY_GET_REWARD, { reward_type, rewards });
const offerRoom = (exists: number) =>
  server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM, { exists });
const drawRate = (rate: number) =>
  server.answer(Protocol.S_2_C_ANCIENT_CITY_CHANGE_REWARD, { rate });
/** Requests since the last call, after everything earlier has been shown. */
function asked(): string[] {
  // StoryView holds a request back until its events are shown, one each 0.35 seconds. In 2.5
  // seconds about seven of them pass (2.45) and the request still goes out.
  clock.run(2.5);
  // Turns the protocol table round, from id to name, so that a failed comparison can be read.
  const names = new Map(Object.entries(Protocol).map(([name, id]) => [id, name]));
  // Taking the requests out makes the next call start from nothing. Each becomes its short name
  // and its values, as "ENTER_SCENE 1 1 0"; one without values is the bare name, as "ENTER".
  return server.requests
    .splice(0)
    .filter(([id]) => !names.get(id)?.includes('CONFIDANT'))
    .map(([id, values]) =>
      [
        names.get(id)?.replace(/C_2_S_(ANCIENT_CITY_)?/, ''),
        ...Object.values((values as object | undefined) ?? {}),
      ].join(' '),
    );
}

interface Choices {
  times?: number;
  silk?: SilkStrategy;
  buy?: readonly BuyStrategy[];
}

async function run({ times = 1, silk = SilkStrategy.NEVER, buy = [] }: Choices = {}) {
  await openView(ANCIENT_CITY);
  // Drops what the city's own view has asked for. Requests made on opening the run come later and
  // are kept for the first call of asked.
  server.requests.length = 0;
  const config = new AncientCityOneKeyConfig();
  Object.assign(config, { times, silk });
  for (const strategy of buy) {
    config.setBuyStrategy(strategy, true);
  }
  const { node } = await openView(ANCIENT_CITY_ONE_KEY_REWARD, config);
  return node;
}
/**
 * Removes the colour tags. Brackets in a player's name survive, as they have been made full width
 * before.
 */
const logOf = (node: Node) =>
  node
    .find('scroll/view/content')!
    .getComponentsInChildren(RichText)
    .map(({ text }) => text.replace(/<.*?>/g, ''));
const sumOf = (node: Node) =>
  node
    .find('reward_bg/list/view/content')!
    .getComponentsInChildren(Label)
    .map(({ text }) => text);
/**
 * Exactly one of the two buttons may be active, so each use also checks that the view is not
 * caught between running and over.
 */
const hasEnded = (node: Node) => {
  const [isRunning, isOver] = ['stop_sweep', 'take_reward'].map((name) => node.find(name)!.active);
  expect(isRunning).not.toBe(isOver);
  return isOver;
};

test('two explorations follow one another, each when the day has been asked for anew', async () => {
  const node = await run({ times: 2 });
  for (const done of [0, 1]) {
    expect(asked()).toEqual(['ENTER_SCENE 1 1 0']);
    // The day's data arrives in the middle of an exploration; the next request must still be a
    // move, not a second beginning.
    enter(done);
    goDown(5);
    expect(asked()).toEqual(['MOVE 0']);
    meetTroop();
    expect(asked()).toEqual(['ATTACK']);
    endFight(true);
    reward(CUR);
    expect(asked()).toEqual(['MOVE 0']);
    goDown(6);
    offerRoom(0);
    reward(CUR);
    expect(asked()).toEqual(['GET_REWARD 0']);
    reward(FINAL, [{ ...SILVER, value: 1800 }]);
    expect(asked()).toEqual(['ENTER']);
    // The run goes on even after the last exploration, since the count is known only with the next
    // answer to ENTER. The sum grows by what was finally given: 1800, then 3600.
    expect([hasEnded(node), sumOf(node)]).toEqual([false, [withCommas(1800 * (done + 1))]]);
    enter(done + 1);
    // The same answer twice: the next round expects one ENTER_SCENE only, and after the last round
    // none at all.
    enter(done + 1);
  }
  expect([asked(), hasEnded(node), toasts]).toEqual([[], true, []]);
  expect(logOf(node).filter((line) => line.includes('银两*1800'))).toHaveLength(2);
  tap(node.find('take_reward')!);
  expect(UIManager.instance.getView(ANCIENT_CITY_ONE_KEY_REWARD)).toBeNull();
});

// The columns are the settings, the explorations already used, the first requests, whether the run
// is over at once, and the toasts.
test.each([
  [{ times: 0 }, 0, [], true, []],
  [{}, 3, [], true, ['探索次数已用完，探索结束']],
  [{ buy: [BuyStrategy.BUY_TIMES] }, 3, ['BUY_TIMES'], false, []],
])(
  'run %#: begins with what the day and the settings allow',
  async (choices, used, requests, ends, words) => {
    enter(used);
    const node = await run(choices);
    expect([asked(), hasEnded(node), toasts]).toEqual([requests, ends, words]);
    if (requests.length > 0) {
      // The day's data may come in between: nothing is bought twice, and no exploration begins twice.
      enter(used);
      expect(asked()).toEqual([]);
      // The purchase is confirmed first and the day's data follows with one extra exploration;
      // together they lead to a single beginning.
      server.answer(Protocol.S_2_C_ANCIENT_CITY_BUY_TIMES, { extra_times: 1 });
      enter(used, 1);
      expect(asked()).toEqual(['ENTER_SCENE 1 1 0']);
    }
  },
);

const { NEVER, ONCE20, ONCE100, ALWAYS } = SilkStrategy;
// The columns are the strategy, the gold, the rates the server draws in turn, the requests for
// them, and the number of warnings. With too little gold (19 or 99) there is a warning instead of
// a draw, and ALWAYS stops once 5 is drawn.
test.each([
  [NEVER, 1000, [], [], 0],
  [ONCE20, 1000, [2], ['CHANGE_REWARD 1'], 0],
  [ONCE20, 19, [], [], 1],
  [ONCE100, 1000, [3], ['CHANGE_REWARD 0'], 0],
  [ALWAYS, 1000, [2, 3, 5], ['CHANGE_REWARD 0', 'CHANGE_REWARD 0', 'CHANGE_REWARD 0'], 0],
  [ALWAYS, 99, [], [], 1],
])('silk %i with %i gold draws %j', async (silk, gold, rates, draws, warnings) => {
  const node = await run({ silk });
  role.gold = gold;
  goDown(6);
  reward(CUR);
  // The first request is the beginning of the exploration, which is the same in each case.
  const requests = asked().slice(1);
  for (const rate of rates) {
    drawRate(rate);
    requests.push(...asked());
  }
  expect(requests).toEqual([...draws, 'GET_REWARD 0']);
  expect(toasts).toHaveLength(warnings);
  // The last rate counts, not the product of all: 2, 3 and 5 give 900 * 5 = 4500. Without a draw
  // the sum stays at 900.
  expect(sumOf(node)).toEqual([withCommas(900 * (rates.at(-1) ?? 1))]);
});

test.each([
  [true, ['REPAIR_SECRET_ROOM']],
  [false, ['GET_REWARD 0']],
])('a secret room is entered: %s', async (isEntering, requests) => {
  const node = await run({ buy: isEntering ? [BuyStrategy.ENTER_SECRET] : [] });
  goDown(6);
  // The room is offered before the reward of the floor, yet the decision is expected only after
  // both.
  offerRoom(1);
  reward(CUR);
  expect(asked().slice(1)).toEqual(requests);
  expect(logOf(node).at(-1)).toBe(isEntering ? '修好机关，步入密室' : '壁后似有密室，过门不入');
  if (isEntering) {
    // Entering takes two steps: the repair has to be confirmed before the floor below, 7, is asked
    // for.
    server.answer(Protocol.S_2_C_ANCIENT_CITY_REPAIR_SECERT_ROOM, {});
    expect(asked()).toEqual(['ENTER_SCENE 1 7 0']);
    goDown(7);
    reward(CUR);
    expect(asked()).toEqual(['GET_REWARD 0']);
  }
});

test('merchants sell what the settings allow and the purse can pay', async () => {
  const { BUY_GOLD_MERCHANT, BUY_JADE_MERCHANT } = BuyStrategy;
  const node = await run({ buy: [BUY_GOLD_MERCHANT, BUY_JADE_MERCHANT] });
  goDown(1);
  asked();
  const [first] = jadeGoods();
  // Just enough jade to buy the first goods up to their limit. The amount stays the same after the
  // purchase, so only the limit can keep them from being bought again.
  vi.spyOn(role.jade, 'orangeJade', 'get').mockReturnValue(
    (first.cost * first.qtyLimit) / first.exchange,
  );
  server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_MERCHANT, {});
  expect(asked()).toEqual([`EXCHANGE ${first.ident} ${first.qtyLimit}`, 'MOVE 0']);
  // Another one has no more of what has been bought.
  server.answer(Protocol.S_2_C_ANCIENT_CITY_EXCHANGE, { id: first.ident, num: first.qtyLimit });
  server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_MERCHANT, {});
  expect(asked()).toEqual(['MOVE 0']);
  server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_GOLD_MERCHANT, {});
  expect(asked()).toEqual(['GOLD_MERCHANT_BUY_ALL', 'MOVE 0']);
  role.gold = 10;
  server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_GOLD_MERCHANT, {});
  // One toast for each visit that met an empty purse: two from the jade merchants, though the
  // first also sold something, and one for the gold.
  expect([asked(), toasts]).toEqual([['MOVE 0'], ['橙玉不足', '橙玉不足', '黄金不足']]);
  expect(logOf(node).slice(-3)).toEqual([
    '遇橙玉商人，以橙玉换得货物',
    '遇黄金商人，买下全部货物',
    '遇黄金商人，未作交易',
  ]);
});

test('other players are fought by the settings, and their names are no markup', async () => {
  // The name contains a tag, which must appear as text in the log instead of making the line bold.
  const rival = { name: '<b>甲', level: 30, power: 5000, general_id: 1 };
  const node = await run({ buy: [BuyStrategy.AGREE_CHALLENGE] });
  goDown(1);
  asked();
  server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_PLAYER, rival);
  expect(asked()).toEqual(['CHALLENGE 1']);
  endFight(false, AncientBattleType.PLAYER);
  server.answer(Protocol.S_2_C_ANCIENT_CITY_GET_LOSE_JADE, { cost_type: 16 });
  // Unlike a defeat by a troop, one by another player does not stop the run: it moves on without a
  // question.
  expect([asked(), toasts]).toEqual([['MOVE 0'], ['技不如人，被夺去1枚橙玉']]);
  expect(logOf(node).at(-1)).toBe('狭路相逢，与＜b＞甲（30级，战力5,000）切磋，惜败一招。');
});

test('after a lost fight only the player spends gold, and the run ends with the exploration', async () => {
  const node = await run({ times: 3 });
  goDown(2);
  meetTroop();
  asked();
  endFight(false);
  // No request may follow by itself, as a rematch costs gold; the panel waits for the player.
  expect([asked(), node.find('defeat')!.active]).toEqual([[], true]);
  // The link is lost, and the troop is met again: no attack that costs gold follows by itself.
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  expect(asked()).toEqual(['MOVE 0']);
  goDown(2);
  expect(asked()).toEqual(['MOVE 0']);
  meetTroop();
  endFight(false);
  expect([asked(), node.find('defeat')!.active]).toEqual([[], true]);
  tap(node.find('defeat/again')!);
  await settle();
  // The rematch is asked for only when the question is confirmed, and the panel disappears with
  // it.
  question()!.onConfirm();
  expect([asked(), node.find('defeat')!.active]).toEqual([['ATTACK'], false]);
  endFight(false);
  expect(asked()).toEqual([]);
  // The exploration ends here with a reward other than the final one. The 900 are kept, but the
  // two explorations left of the three are not begun.
  reward(FIND);
  enter(0);
  expect([asked(), hasEnded(node), toasts, sumOf(node)]).toEqual([
    ['ENTER'],
    true,
    ['本次探索中止'],
    ['900'],
  ]);
});

test.each([
  ['the final reward was given unseen', true, [], ['1,800']],
  ['the exploration is lost', false, ['本次探索中止'], []],
])('a lost link: %s', async (_what, isTaken, words, sum) => {
  // The two cases differ in whether the final reward had been asked for when the link broke. If
  // so, the sum counts as given, 900 * 2 = 1800; if not, nothing is kept and a toast says so.
  const node = await run({ silk: ONCE20 });
  goDown(6);
  reward(CUR);
  asked();
  if (isTaken) {
    drawRate(2);
    expect(asked()).toEqual(['GET_REWARD 0']);
  }
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  expect(asked()).toEqual(['MOVE 0']);
  // The server reports the exploration as used up instead of returning the player to a floor, from
  // which the run has to conclude that it is over.
  server.answer(Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES, { times: 1, extra_times: 0 });
  enter(1);
  expect([asked(), hasEnded(node), toasts, sumOf(node)]).toEqual([['ENTER'], true, words, sum]);
});

test.each([
  [ONCE100, 2, 'GET_REWARD 0'],
  [ALWAYS, 5, 'GET_REWARD 0'],
  [ALWAYS, 2, 'CHANGE_REWARD 0'],
])('a lost link: silk %i that has drawn %i goes on with %s', async (silk, rate, next) => {
  await run({ silk });
  goDown(6);
  reward(CUR);
  expect(asked()).toContain('CHANGE_REWARD 0');
  drawRate(rate);
  // The link breaks before the request that follows the draw has gone out. The run must remember
  // what was drawn: ONCE100 does not pay twice, and ALWAYS goes on only below 5.
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  goDown(6);
  // After a lost link the reward comes back empty: it only says that the way is free and adds
  // nothing to the log.
  reward(CUR, []);
  expect(asked()).toEqual([next]);
});

test('a silent server is asked once more, a troop may bar the way, then the player gets out with what he has', async () => {
  const node = await run();
  goDown(3);
  asked();
  // Long enough for each stage of the silence to pass: the move is repeated, then an attack is
  // tried, then the exploration is left.
  clock.run(26);
  const [again, fight, ...leave] = asked();
  expect([again, fight, leave]).toEqual(['MOVE 0', 'ATTACK', ['ESCAPE', 'ENTER']]);
  expect(hasEnded(node)).toBe(true);
  // Late answers no longer set the run going, but a late reward for the escape is still added to
  // the sum.
  meetTroop();
  expect(asked()).toEqual([]);
  reward(ESCAPE);
  clock.run(1);
  expect(sumOf(node)).toEqual(['900']);
});

test('a stop waits for the end of the exploration', async () => {
  const node = await run({ times: 3 });
  goDown(6);
  // Tapped in the middle of an exploration: its final reward is still fetched, and only the two
  // that would follow are dropped.
  tap(node.find('stop_sweep')!);
  reward(CUR);
  expect(asked()).toContain('GET_REWARD 0');
  reward(FINAL);
  enter(1);
  expect([asked(), hasEnded(node), toasts]).toEqual([['ENTER'], true, ['探索已停止']]);
});

test('the settings begin a run with as many explorations as the day still has', async () => {
  const { node } = await openView(ANCIENT_CITY_ONE_KEY);
  const times = () => node.find('panel/exp_time_parent/nums')!.getComponent(Label)!.text;
  const shown = [times()];
  const options = 'panel/scroll/view/content/option_';
  for (const path of ['max', 'right', 'left']) {
    tap(node.find(`panel/exp_time_parent/${path}`)!);
    shown.push(times());
  }
  tap(node.find(`${options}1/buy_times`)!);
  tap(node.find('panel/exp_time_parent/max')!);
  shown.push(times());
  tap(node.find(`${options}1/buy_times`)!);
  shown.push(times());
  // In turn: the start, max, right (already at the limit), left, max with purchases allowed (3 +
  // 5), and the count falling back when they are switched off.
  expect(shown).toEqual(['1', '3', '3', '2', '8', '3']);
  tap(node.find(`${options}2/silk_3`)!);
  tap(node.find('panel/bottom_parent/one_key')!);
  await settle();
  const run = UIManager.instance.getView(ANCIENT_CITY_ONE_KEY_REWARD)!;
  expect(run.node.find('explore_num')!.getComponent(Label)!.text).toBe('已探索 0/3 次');
  // The choices must have reached the cache as well as the run that was opened.
  expect(AncientCity.instance.getConfig()).toMatchObject({ times: 3, silk: ALWAYS });
});
