/*
 * Drives the whole boss screen on a test stage: taps go in at the buttons, server answers are fed
 * by hand, and the labels, wounds, toasts and sent requests are compared. A fresh screen with
 * three attacks left is opened before each test, while role, server and toasts are shared, so
 * goThere empties the records. Time moves by clock.run, which lets a test look at the ride at a
 * chosen moment.
 */
import { confirm, findDeep } from '@test/buttons';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ShowDailyInfo } from '@/network/protocol/ProtocolDaily';
import {
  CrossRankInfo,
  Protocol_S2C_CrossWorldBossPlayerInfo,
} from '@/network/protocol/ProtocolWorldBoss';
import { StaticData } from '@/static_data/StaticData';
import { Demon } from './Demon';

const { role, server, toasts } = await openTestStage();
// Replaced by a mock, so that no battle opens and the arguments of its calls can be compared.
role.battle.showBattle = vi.fn();
let boss: Node;

beforeEach(async () => {
  await goThere(3);
});
afterEach(() => {
  vi.mocked(role.battle.showBattle).mockClear();
});

async function goThere(left: number, state = 1): Promise<void> {
  UIManager.instance.hideAll();
  boss = (await openView(ViewModule.WORLD_BOSS_VIEW, left, state)).node;
  // Emptied after the opening, whose own requests would otherwise be counted with those of the
  // test.
  server.requests.length = 0;
  toasts.length = 0;
}

const says = (name: string) => findDeep(boss, name)?.getComponent(Label)?.text;

/**
 * The rest of the answer keeps the defaults of its class unless more overrides them.
 */
const tellPlayer = (hurt: number, more = {}) =>
  server.answer(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_PLAYER_INFO, {
    ...new Protocol_S2C_CrossWorldBossPlayerInfo(),
    hurt,
    ...more,
  });
const tellBoss = (id: number, level: number) =>
  server.answer(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_INFO, { id, level });

/** The demon who is seen, and his wounds. */
async function demon() {
  // The screen puts off showing the damage, so its wounds are counted after settling.
  await settle();
  const node = findDeep(boss, 'figure')!.children[0];
  const wounds = node.getComponent(Demon)?._wounds.filter(({ active }) => active);
  return [node.name, wounds?.length];
}

test('all lords ride with the player before his battle opens, and the demon shows its wounds after it', async () => {
  // This sets the seen damage to 0, so that the later 1,000,001 is a blow and not an old state.
  tellPlayer(0);
  tellBoss(1, 10);
  expect([says('name'), says('lv'), await demon()]).toEqual(['蚩尤', '  Lv.10', ['demon_1', 0]]);
  tap(findDeep(boss, 'btn_fight')!);
  const report = { hit_times: 9, battle_report_id: '24ab' };
  server.answer(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_BATTLE, report);
  expect([
    says('time_lb'),
    server.sent(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_LOAD).length,
  ]).toEqual(['2', 1]);
  // The result is told while the lords still ride; it must not show before the battle.
  tellPlayer(1_000_001);
  tellBoss(1, 10);
  clock.run(0.5, 0.05);
  expect([vi.mocked(role.battle.showBattle).mock.calls, await demon()]).toEqual([
    [],
    ['demon_1', 0],
  ]);
  // An impatient tap in the middle of the ride
  tap(findDeep(boss, 'btn_fight')!);
  // One request in total, so the second tap sent nothing.
  expect(server.sent(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_ATTACK)).toHaveLength(1);
  clock.run(2, 0.05);
  expect(vi.mocked(role.battle.showBattle).mock.calls).toEqual([['24ab']]);
  clock.run(3, 0.05);
  // The first blow, 1, 2 and 5 %
  expect(await demon()).toEqual(['demon_1', 4]);
});

test('a demon who falls under the blow makes room for the next one, whom nobody has hurt', async () => {
  tellPlayer(19_000_000);
  tellBoss(1, 10);
  expect([await demon(), findDeep(boss, 'reward_redpoint')?.active]).toEqual([
    ['demon_1', 8],
    true,
  ]);
  server.answer(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_BATTLE, {
    hit_times: 1,
    battle_report_id: '24ab',
  });
  // The damage is back to 0 before the new demon is named, so for a moment it belongs to the old
  // one.
  tellPlayer(0);
  tellBoss(2, 12);
  clock.run(6, 0.05);
  expect([says('name'), await demon(), findDeep(boss, 'reward_redpoint')]).toEqual([
    '刑天',
    ['demon_2', 0],
    undefined,
  ]);
});

// At level 10 the fourth threshold lies at 1,000,000 and has to be exceeded: the exact amount
// leaves the point dark, one more lights it, and drawing the fourth reward puts it out.
test.each([
  [1_000_000, [1, 2, 3], false],
  [1_000_001, [1, 2, 3], true],
  [1_000_001, [1, 2, 3, 4], false],
])(
  'after damage of %i, with the rewards %j drawn, the red point is %s',
  (hurt, reward_ident, isRed) => {
    tellBoss(1, 10);
    tellPlayer(hurt, { reward_ident });
    // A hidden node is not found by findDeep, so undefined stands for a dark point.
    expect(findDeep(boss, 'reward_redpoint') !== undefined).toBe(isRed);
  },
);

test.each([
  ['the attacks are used up elsewhere', { world_boss_state: 1 }, '今日交战次数已用完', '0'],
  ['the day is over', { world_boss_state: 0, world_boss_hit_left_time: 2 }, '讨伐尚未开始', '2'],
])('an attack is refused when %s', async (_, daily, toast, left) => {
  tap(findDeep(boss, 'btn_fight')!);
  // A player info instead of a battle is the refusal; it names no reason, hence the request for
  // the daily info.
  tellPlayer(0);
  clock.run(1.2, 0.1);
  expect(server.sent(Protocol.C_2_S_SHOW_DAILY_INFO)).toHaveLength(1);
  const info = { ...new Protocol_S2C_ShowDailyInfo(), ...daily };
  server.answer(Protocol.S_2_C_SHOW_DAILY_INFO, info);
  expect([toasts, says('time_lb')]).toEqual([[toast], left]);
  // The same news without a request.
  server.answer(Protocol.S_2_C_SHOW_DAILY_INFO, info);
  expect(toasts).toHaveLength(1);
});

test('before the hunt nobody can attack; without an attack left the player is offered one, five times a day', async () => {
  await goThere(3, 0);
  tap(findDeep(boss, 'btn_fight')!);
  expect([toasts, server.requests]).toEqual([['讨伐尚未开始'], []]);
  await goThere(0);
  // Four are bought already, so this is the last purchase of the day.
  tellPlayer(0, { buy_times: 4 });
  tap(findDeep(boss, 'btn_fight')!);
  await confirm();
  expect(server.sent(Protocol.C_2_S_CROSS_SERVER_WORLD_BOSS_BUY_TIMES)).toHaveLength(1);
  tellPlayer(0, { buy_times: 5 });
  // The player info has already named the fifth purchase, yet the answer must still add one
  // attack: 0 + 1 = 1, whatever hit_times says.
  server.answer(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_BUY_TIMES, { hit_times: 3, buy_times: 5 });
  expect(says('time_lb')).toBe('1');
  clock.run(1, 0.1);
  tap(findDeep(boss, 'btn_add')!);
  expect(toasts).toEqual(['将士已尽全力，今日不能再添次数']);
});

test('whoever is in the ranking can be watched, also on another server', async () => {
  const entry = (rank: number, name: string, report_address: string) =>
    Object.assign(new CrossRankInfo(), { rank, name, value: 9e6, report_id: 'f1', report_address });
  const rank_info = [entry(1, '关羽', 'peer.example:80'), entry(4, '张飞', '')];
  server.answer(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO, {
    self_rank: 0,
    self_hit_num: 0,
    rank_info,
  });
  await settle();
  const rows = findDeep(findDeep(boss, 'world_boss_rank_ui')!, 'content')!.children;
  const ranks = rows.map((row) => [
    findDeep(row, 'lbName')?.getComponent(Label)?.text,
    findDeep(row, 'lbIndex')?.getComponent(Label)?.text,
    findDeep(row, 'rank1') !== undefined,
  ]);
  // The first rank shows a medal and hides its number, which is therefore not found; the fourth
  // shows 4.
  expect(ranks).toEqual([
    ['关羽', undefined, true],
    ['张飞', '4', false],
  ]);
  for (const row of rows) {
    tap(row);
  }
  expect(vi.mocked(role.battle.showBattle).mock.calls).toEqual([
    ['f1', 'peer.example:80'],
    ['f1', ''],
  ]);
});

test('a claimed achievement is stamped, its goods are named, and the demon keeps the wound', async () => {
  tellPlayer(500_000);
  tellBoss(1, 10);
  tap(findDeep(boss, 'btn_reward')!);
  await settle();
  const rewards = UIManager.instance.getView(ViewModule.WORLD_BOSS_REWARD_VIEW)!.node;
  const [first, second] = findDeep(rewards, 'achievements')!.find('view/content')!.children;
  expect([first, second].map((row) => findDeep(row, 'getBtn') !== undefined)).toEqual([true, true]);
  server.answer(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_ACHIEVE_REWARD, { ident: 1, is_double: 0 });
  expect([first, second].map((row) => findDeep(row, 'getBtn') !== undefined)).toEqual([
    false,
    true,
  ]);
  expect(toasts).toHaveLength(1);
  // The second achievement is still to be drawn.
  expect(findDeep(boss, 'reward_redpoint')?.active).toBe(true);
  // Others strike as well, while he reads.
  const ownRow = (self_rank: number) => {
    server.answer(Protocol.S_2_C_CROSS_SERVER_WORLD_BOSS_RANK_INFO, {
      ...{ self_rank, self_hit_num: 500_000, rank_info: [] },
    });
    const rows = rewards.find('panel/ranks/view/content')!.children;
    return rows.findIndex((row) => row.find('own')!.active);
  };
  // Ranks 1 and 2 have rows of their own, and rank 4 falls into the third row.
  expect([1, 2, 4].map(ownRow)).toEqual([0, 1, 2]);
});

test('the coins for a rank grow with the player', () => {
  const level = vi.spyOn(role, 'level', 'get');
  const coins = [100, 101].map((each) => {
    level.mockReturnValue(each);
    return StaticData.instance.worldBossReward.getReward(1)?.rewards.at(-1)?.num;
  });
  // The coins come to 1200 per level: 1200 * 100 = 120,000 and 1200 * 101 = 121,200.
  expect(coins).toEqual([120_000, 121_200]);
});
