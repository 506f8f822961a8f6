/*
 * Opens the daily window on a test stage, plays the server's answers and checks the rows, the taps
 * and the requests sent. A helper sets the player's level and delivers both answers, so that each
 * test begins with a finished list. The cases cover locked rows, the texts and targets of open
 * ones, live changes of the record and the request repeated on a new day.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import { DAILY_CONFIG } from '@/cache/daily/DailyConfig';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { DailyTypeEnum } from '@/core/enum/TaskEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ShowDailyInfo } from '@/network/protocol/ProtocolDaily';

const { role, server, toasts } = await openTestStage();

const NOW = () => Math.floor(Date.now() / 1000);

/**
 * The daily answer has to precede the tournament's, because the window drops the latter while it
 * has no record. The rows are returned as a copied array, taken after the list has settled.
 */
async function openWindow(level: number, daily = {}, start_time = 0): Promise<Node[]> {
  vi.spyOn(role, 'level', 'get').mockReturnValue(level);
  const { node } = await openView(ViewModule.DAILY_ACTIVITY_VIEW);
  server.answer(Protocol.S_2_C_SHOW_DAILY_INFO, {
    ...new Protocol_S2C_ShowDailyInfo(),
    ...daily,
  });
  server.answer(Protocol.S_2_C_TOURNAMENT_LOAD, { start_time, cur_integral: 35 });
  await settle();
  return [...node.find('item_list')!.children];
}
/**
 * The list is built in the order of DAILY_CONFIG, so an index there is also the index of the row.
 */
const rowOf = (rows: Node[], type: DailyTypeEnum) =>
  rows[DAILY_CONFIG.findIndex(({ ident }) => ident === type)];
const says = (row: Node, name = 'tips') => row.find(name)?.getComponent(Label)?.text;

// Level 9 is one below the lowest level asked for, 10. The second row is the cup, which keeps its
// start time as the tip and shows its level on the chip.
test('who is too young finds all missions locked, and stays in the window', async () => {
  const rows = await openWindow(9, { challenge_remain_time: 3600 });
  expect(rows.map((row) => says(row))).toEqual([
    '10级开放',
    expect.stringMatching(/^下届开始: \d\d:\d\d$/),
    '50级开放',
    '60级开放',
    '80级开放',
    '100级开放',
    '120级开放',
  ]);
  expect(says(rows[1], 'chip_status')).toBe('30级开放');
  expect(rows.every((row) => row.find('lock')?.active)).toBe(true);
  tap(rows[3]);
  expect([toasts, rows[3].isValid]).toEqual([['主公等级不足'], true]);
});

// The columns are the mission, the changed fields of the record, the seconds until the tournament,
// the tip and the outcome of a tap. A string as the outcome is a warning, an object describes the
// screen to be opened.
test.each<[DailyTypeEnum, object, number, string, string | object]>([
  [
    DailyTypeEnum.ELITE_INSTANCE,
    { elite_attack_left_num: 3, elite_attack_total_num: 5 },
    0,
    '今日已挑战: 2/5',
    { viewModule: ViewModule.ELITE_VIEW, params: [3, 5] },
  ],
  [
    DailyTypeEnum.QUN_XIONG,
    {},
    20_000,
    '当前积分:35',
    { viewModule: ViewModule.TOURNAMENT_VIEW, params: [] },
  ],
  [DailyTypeEnum.QUN_XIONG, {}, 8000, '尚未开赛', '尚未开赛'],
  [
    DailyTypeEnum.TIGER_PRISON_PASS,
    { world_boss_hit_left_time: 2 },
    0,
    '剩余讨伐次数: 2',
    '讨伐尚未开始',
  ],
  [
    DailyTypeEnum.TIGER_PRISON_PASS,
    { world_boss_hit_left_time: 2, world_boss_state: 1 },
    0,
    '剩余讨伐次数: 2',
    { viewModule: ViewModule.WORLD_BOSS_VIEW, params: [2, 1] },
  ],
])(
  'mission %i with %j, %i seconds before a tournament',
  async (type, daily, wait, text, result) => {
    // A wait of 0 stays 0, which stands for no tournament, instead of becoming the present time.
    const rows = await openWindow(200, daily, wait && NOW() + wait);
    // The stub records the call without opening the target screen.
    const open = vi.spyOn(UIManager.instance, 'showByLoadingInfo').mockImplementation(() => {});
    const row = rowOf(rows, type);
    expect(says(row)).toBe(text);
    tap(row);
    expect(UIManager.instance.getView(ViewModule.DAILY_ACTIVITY_VIEW)).toBeNull();
    // With no screen opened the list of calls is empty, opened is undefined and the first toast is
    // compared instead.
    const [opened] = open.mock.calls.flat();
    open.mockRestore();
    expect(opened ?? toasts[0]).toEqual(
      typeof result === 'string' ? result : expect.objectContaining(result),
    );
  },
);

test('a new count of explorations shows at once, and a cup that is near calls', async () => {
  const rows = await openWindow(200, { left_quest_times: 5, challenge_remain_time: 59 });
  const row = rowOf(rows, DailyTypeEnum.EXPLORE_SECRETS);
  EventCenter.instance.emit(EventEnum.ON_ANCIENT_TIMES_CHANGE, 4);
  expect([says(row), role.dailyActivity.left_quest_times]).toEqual(['剩余探索次数: 4', 4]);
  // The values test the edges: 59 seconds give a red point, 60 do not, and neither does 0.
  const calls = [59, 60, 0].map((challenge_remain_time) => {
    const info = { ...new Protocol_S2C_ShowDailyInfo(), challenge_remain_time };
    server.answer(Protocol.S_2_C_SHOW_DAILY_INFO, info);
    return role.dailyActivity.hasTotalRedPoint();
  });
  expect(calls).toEqual([true, false, false]);
});

test('a new day asks once for the tournament, too', async () => {
  await openWindow(200);
  // The requests made while opening are counted first, so that only the one caused by the new
  // daily record is measured.
  const asked = server.sent(Protocol.C_2_S_TOURNAMENT_LOAD).length;
  EventCenter.instance.emit(EventEnum.UPDATE_GAMETIME);
  await settle();
  server.answer(Protocol.S_2_C_SHOW_DAILY_INFO, new Protocol_S2C_ShowDailyInfo());
  expect(server.sent(Protocol.C_2_S_TOURNAMENT_LOAD)).toHaveLength(asked + 1);
});
