/*
 * Tests the holy battle from the model up to the map, with the test itself playing the server: it
 * sends guard lists, progress and fight results, then checks the model, the nodes, the toasts and
 * the requests that went out. One stage serves all the tests; before each, the role's variables
 * are reset and its gold is set to 100. Delays and movements pass when a test runs the clock, so
 * the order of news, taps and clock steps is part of what is tested.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { EHolyBattleDayWeek, EHolyBattleGuardType as Type } from '@/core/enum/EventBattleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, ScrollView } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';

const { NORMAL, MIDDLE, DEMON, STONE } = Type;
const { DAY, WEEK } = EHolyBattleDayWeek;
const { C_2_S_HOLY_BATTLE_ATTACK_GUARD: ATTACK, C_2_S_HOLY_BATTLE_REFRESH_GUARD: REFRESH } =
  Protocol;
const SOULS = { costType: 12, id: 0, num: 150 };

const { role, server, toasts } = await openTestStage();

beforeEach(() => {
  role.resetVars();
  role.gold = 100;
});
afterEach(() => {
  // Unanswered requests run out.
  clock.run(6, 0.1);
});

type Guard = [guardType: number, index: number, alive?: number];
/**
 * A guard stands unless told otherwise: [NORMAL, 0] is alive, [NORMAL, 0, 0] is beaten.
 */
const post = (guards: Guard[], refreshNum = 0) =>
  server.answer(Protocol.S_2_C_HOLY_BATTLE_INFO, {
    refreshNum,
    secretGuard: guards.map(([guardType, index, alive = 1]) => {
      return { guardType, index, alive, level: 120, imgType: 0, imgId: 0 };
    }),
  });
const endFight = (isWin: number, [guardType, index]: Guard) =>
  server.answer(Protocol.S_2_C_HOLY_BATTLE_ATTACK_GUARD, {
    ...{ guardType, index, isWin, multiple: 0, battleReportId: '240b02030405600' },
    reward: [SOULS],
  });
/**
 * The map hands this view a whole row of its table; here the ident of the post is enough.
 */
const openGuard = async (ident = 1): Promise<Node> =>
  (await openView(ViewModule.HOLY_BATTLE_ENEMY_INFO_VIEW, { ident })).node.find('panel')!;
const textOf = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;

// Model

test('each post has its guard; one of an unknown kind is counted, but stands nowhere', () => {
  const { holyBattle } = role;
  post([
    [NORMAL, 0],
    [MIDDLE, 5, 0],
    [STONE, 0],
    [DEMON, 13],
    [9, 1],
  ]);
  // The post follows from kind and index. MIDDLE counts from post 1, so index 5 stands at 6; STONE
  // and DEMON count from post 7, so index 0 stands at 7 and index 13 at 20.
  const types = [1, 2, 6, 7, 20].map((place) => holyBattle.getEnemyAt(place)?.guardType);
  expect(types).toEqual([NORMAL, undefined, MIDDLE, STONE, DEMON]);
  // The beaten MIDDLE guard does not count, while kind 9 does, although it has no post.
  expect([NORMAL, MIDDLE, 9].map((type) => holyBattle.getGuardCount(type))).toEqual([1, 0, 1]);
  post([]);
  expect([holyBattle.getGuards(DAY), holyBattle.getGuards(WEEK)]).toEqual([[], []]);
});

test('news change the progress that they name, and a reward can be taken once', () => {
  const { holyBattle } = role;
  const [task] = StaticData.instance.holyBattleTask.arrTasks;
  const tell = (...pairs: [number, number][]) =>
    server.answer(Protocol.S_2_C_HOLY_BATTLE_TASK_INFO, {
      taskId: pairs.map(([value1, value2]) => ({ value1, value2 })),
    });
  // One short of the goal is not enough for a reward.
  tell([7, 0], [task.ident, task.count - 1]);
  expect(holyBattle.hasReward()).toBe(false);
  tell([task.ident, task.count], [8, 1]);
  // News is merged, not put in place of the old: 7 stays though the second message leaves it out,
  // the task keeps its position, and 8 is added at the end.
  expect(holyBattle.arrTask.map(({ value1 }) => value1)).toEqual([7, task.ident, 8]);
  expect(holyBattle.hasReward()).toBe(true);
  const answer = { ident: task.ident, reward: [SOULS] };
  // The same ident with isTask 0 means an achievement, so the task's reward must still wait.
  server.answer(Protocol.S_2_C_HOLY_BATTLE_GET_REWARD, { ...answer, isTask: 0 });
  expect(holyBattle.hasReward()).toBe(true);
  server.answer(Protocol.S_2_C_HOLY_BATTLE_GET_REWARD, { ...answer, isTask: 1 });
  expect([holyBattle.hasReward(), holyBattle.getFinishCount(1, task.ident)]).toEqual([false, -1]);
});

test.each([
  [0, 1],
  [1, 0],
])(
  'after a fight that ends with %i the guard is at %i; it is watched in any case, and told afterwards',
  (isWin, alive) => {
    // Keeps the battle from opening and records which report would have been shown.
    const show = vi.spyOn(role.battle, 'showBattle').mockImplementation(() => {});
    post([
      [NORMAL, 0],
      [NORMAL, 1],
    ]);
    // As long as the fight is awaited, the reward must not be told; the first tick after that
    // brings the toast, after a defeat as well.
    const awaited = vi.spyOn(role.battle, 'isAwaited', 'get').mockReturnValue(true);
    endFight(isWin, [NORMAL, 0]);
    expect(role.holyBattle.arrSecretGuard.map((guard) => guard.alive)).toEqual([alive, 1]);
    expect([toasts, show.mock.calls]).toEqual([[], [['240b02030405600']]]);
    awaited.mockReturnValue(false);
    clock.tick();
    expect(toasts).toEqual(['将魂*150']);
  },
);

// Guard at close range

test.each([
  { refreshNum: 2, type: NORMAL, seen: ['lblFreeTimes', 'btnRefresh'], attackAt: 125 },
  { refreshNum: 3, type: NORMAL, seen: ['spGold', 'lblCost', 'btnRefresh2'], attackAt: 125 },
  { refreshNum: 0, type: DEMON, seen: [], attackAt: 0 },
])('after $refreshNum refreshes a guard of type $type offers $seen', async (row) => {
  post([[row.type, 0]], row.refreshNum);
  // A DEMON with index 0 stands at post 7, a NORMAL one at post 1.
  const buttons = (await openGuard(row.type === DEMON ? 7 : 1)).find('buttons')!;
  const seen = buttons.children.filter(({ active }) => active).map(({ name }) => name);
  expect(seen).toEqual([...row.seen, 'btnAttack']);
  expect(buttons.find('btnAttack')!.x).toBe(row.attackAt);
});

test('who cannot pay sends nothing; whoever wants no multiple needs no gold', async () => {
  // Too little for the paid refresh, which is offered after three refreshes, and too little for a
  // multiple.
  role.gold = 4;
  post([[NORMAL, 0]], 3);
  const panel = await openGuard();
  tap(panel.find('buttons/btnRefresh2')!);
  tap(panel.find('multiples/toggleCost')!);
  tap(panel.find('buttons/btnAttack')!);
  expect([server.sent(REFRESH), server.sent(ATTACK), toasts]).toEqual([
    [],
    [],
    ['黄金不足', '黄金不足'],
  ]);
  // The second tap takes the wish for a multiple back, so the same attack now goes out, with
  // multiple 0.
  tap(panel.find('multiples/toggleCost')!);
  tap(panel.find('buttons/btnAttack')!);
  expect(server.sent(ATTACK)).toEqual([{ guardType: NORMAL, index: 0, multiple: 0 }]);
});

test('the choice of a multiple lasts until the next guard, and its pop-up alone closes after a fight', async () => {
  post([
    [NORMAL, 0],
    [MIDDLE, 1],
  ]);
  const first = await openGuard();
  tap(first.find('multiples/nodeChooseDouble/btnChooseDouble')!);
  clock.run(0.5);
  tap(first.find('multiples/nodeChooseDouble/choices/toggle2')!);
  clock.run(0.5);
  tap(first.find('buttons/btnAttack')!);
  expect(server.sent(ATTACK)).toMatchObject([{ multiple: 3 }]);
  tap(first.find('btnClose')!);
  await settle();
  const second = await openGuard(2);
  // Long enough for the first panel's closing after its attack to fall due; it must not take the
  // second panel with it. The same time after the second attack does close that one.
  clock.run(1.2);
  expect(second.isValid).toBe(true);
  tap(second.find('buttons/btnAttack')!);
  expect(server.sent(ATTACK)[1]).toMatchObject({ index: 1, multiple: 3 });
  clock.run(1.2);
  expect(second.isValid).toBe(false);
});

test('a jade is the last reward that is shown, and a row without a number is an amount', async () => {
  const row = StaticData.instance.holyBattleEnemy.getEnemyByIdent(NORMAL)!;
  const soul = { rewardType: 0, costType: 12, value: 500, num: 0 };
  // The first row has num 0, so its value 500 is the amount; the second, of rewardType 3, shows
  // its num 2 and ends the list, so the third gets no cell.
  vi.spyOn(row, 'Reward', 'get').mockReturnValue([soul, { ...soul, rewardType: 3, num: 2 }, soul]);
  post([[NORMAL, 0]]);
  const cells = (await openGuard()).find('nodeReward')!.children;
  expect(cells.map((cell) => textOf(cell, 'num'))).toEqual(['500', '2']);
});

test('a guard whom a new day has taken away is not fought any more', async () => {
  post([[NORMAL, 0]]);
  const panel = await openGuard();
  // Index 0 of either kind falls on post 1, so another guard now stands where the panel was
  // opened.
  post([[MIDDLE, 0]]);
  expect(textOf(panel, 'lblTitle')).toContain('青铜武士');
  tap(panel.find('buttons/btnAttack')!);
  post([[MIDDLE, 0, 0]]);
  await settle();
  expect(panel.isValid).toBe(false);
  clock.run(1.2);
  // There is one warning in all; neither the later news nor the time that passes adds another.
  expect(toasts).toEqual(['守军已经换防，请重新看过']);
});

// Way

async function openMap(guards: Guard[]): Promise<Node> {
  // The view has to listen before the guards are sent, and it builds one post a frame, so the
  // clock must run before the posts can be looked up.
  const { node } = await openView(ViewModule.HOLY_BATTLE_VIEW);
  post(guards);
  clock.run(0.5);
  await settle();
  return node;
}
/**
 * Looked up afresh each time, because building a post again destroys its old nodes.
 */
const iconAt = (map: Node, place: number) =>
  map.find(`svMap/view/content/nodeEnemy${place}/NodeItem/spIcon`)!;

test('shards and bare posts answer no attack; a touch on a kind leads to its first guard who stands', async () => {
  const map = await openMap([
    [NORMAL, 0, 0],
    [NORMAL, 1],
    [DEMON, 0, 0],
    [DEMON, 3],
    [DEMON, 6],
  ]);
  // A beaten NORMAL guard leaves a figure of shards without a badge, a beaten DEMON nothing at
  // all.
  const looks = [1, 2, 7, 10].map((place) => iconAt(map, place).children.map(({ name }) => name));
  const standing = ['SingleEffectNode', 'badge'];
  expect(looks).toEqual([['SingleEffectNode'], standing, [], standing]);
  // Posts 1 and 7 hold beaten guards and each give a warning; post 20 has no guard and stays
  // silent, hence two toasts for three taps.
  for (const place of [1, 7, 20]) {
    tap(iconAt(map, place));
  }
  await settle();
  expect(toasts).toEqual(['它正忙着把自己拼回去', '它正忙着把自己拼回去']);
  expect(UIManager.instance.getView(ViewModule.HOLY_BATTLE_ENEMY_INFO_VIEW)).toBeNull();
  tap(map.find('kinds/kind_3')!);
  // The jump waits 0.01 seconds. It passes over the beaten guard at post 7 and goes to index 3, at
  // post 10.
  clock.run(0.1);
  expect(map.find('svMap')!.getComponent(ScrollView)!.offset.x).toBe(-(158 + 1720 - 540));
});

test('a guard falls once his fight has been seen to its end, and the way goes on', async () => {
  let end = () => {};
  vi.spyOn(role.battle, 'showBattle').mockImplementation(() => {});
  // Holds back what the map wants to do after the fight, so that the test decides when the fight
  // has been seen.
  vi.spyOn(role.battle, 'tellAfter').mockImplementation((news) => {
    end = news;
  });
  const map = await openMap([
    [NORMAL, 0],
    [NORMAL, 1],
  ]);
  const ring = (place: number) =>
    map.find(`svMap/view/content/nodeEnemy${place}/NodeItem/ring`)!.active;
  endFight(1, [NORMAL, 0]);
  clock.run(1);
  // The victory is already in the model, yet the guard keeps his ring and badge until the fight
  // has been watched.
  expect([ring(1), iconAt(map, 1).find('badge') !== null]).toEqual([true, true]);
  end();
  // Leaves time for the fall; only at its end is post 1 built anew and the ring moved on to post
  // 2.
  clock.run(2.5);
  expect([ring(1), ring(2), iconAt(map, 1).find('badge')]).toEqual([false, true, null]);
});

test('the mark at the rewards follows progress that comes behind the result of a fight', async () => {
  const mark = (await openMap([[NORMAL, 0]])).find('btnReward/spRewardRedPoint')!;
  const [{ ident, count }] = StaticData.instance.holyBattleTask.arrTasks;
  expect(mark.active).toBe(false);
  // No other news follows, so the mark has to react to the progress itself.
  server.answer(Protocol.S_2_C_HOLY_BATTLE_TASK_INFO, {
    taskId: [{ value1: ident, value2: count }],
  });
  expect(mark.active).toBe(true);
});
