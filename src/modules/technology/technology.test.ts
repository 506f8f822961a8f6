/*
 * Tests the technology screen from taps and server answers to the requests, texts and toasts that
 * follow. One stage serves all tests; beforeEach resets the role, opens the page with technologies
 * 1 and 2 at level 2, and clears what opening it sent. Runs are driven by confirm, which starts
 * one, and grant, which answers a step and lets the pause before the next one pass.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { TechItemLogic } from './TechItemLogic';

const { NAVY_TECH_ID } = CommonConfig;
const UP = 'left/up_level';
const ALL = 'left/one_key_up_level';

const { role, server, toasts } = await openTestStage();
let page: Node;
/**
 * Read by the mock at each call, so a test can change the building while the page is open.
 */
let building = 20;

beforeAll(() => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(30);
  vi.spyOn(role.mainCity, 'getBuildLevelById').mockImplementation(() => building);
  // Fixed steps and costs keep the expected numbers independent of the table. The cost of 0 counts
  // as 1, which gives technology 2 a price of 3 at level 2, against 120 for technology 1.
  for (const [id, step, cost] of [
    [1, 5, 40],
    [2, 10, 0],
  ] as const) {
    const row = StaticData.instance.tech.getItemById(id)!;
    row.LevelLimit[0].increase = step;
    row.Cost[0].increase = cost;
  }
});
beforeEach(async () => {
  building = 20;
  Object.assign(role, { geste: 100_000, vipLevel: 5, navyLevel: 5 });
  const { node } = await openView(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_TECHNOLOGY);
  page = node.find(`container/${MOUDLE_TYPE.MOUDLE_TECHNOLOGY}`)!;
  load(2, 2);
  clock.tick();
  server.requests.length = 0;
  toasts.length = 0;
});

/**
 * Ids follow the position: load(4) yields only technology 1, at level 4.
 */
const load = (...levels: number[]) =>
  server.answer(Protocol.S_2_C_TECHNOLOGY_LOAD, {
    techs: levels.map((level, index) => ({ id: index + 1, level })),
  });
const items = () => page.getComponentsInChildren(TechItemLogic);
const line = (name: string) =>
  page.find(`right/RightTechInfo/${name}/value`)!.getComponent(Label)!.text;
const press = (button: string) => tap(page.find(button)!);
const steps = () => server.sent(Protocol.C_2_S_TECHNOLOGY_INTERSIFY);
/** Answers a step, and waits for the next one. */
function grant(id: number, level: number): void {
  // Must be in place before the answer, because the answer is what sets the timer for the next
  // step. The 125 matches STEP in the view.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  server.answer(Protocol.S_2_C_TECHNOLOGY_INTERSIFY, { id, level, tech_time: 0 });
  vi.advanceTimersByTime(125);
  vi.useRealTimers();
}
async function confirm(): Promise<void> {
  clock.run(0.4);
  press(ALL);
  await settle();
  question()!.onConfirm();
}

test('the navy stands on top, the first of the list is chosen', () => {
  expect(items().map(({ techId }) => techId)).toEqual([NAVY_TECH_ID, 1, 2]);
  expect(items().map(({ upCost }) => upCost)).toEqual([1500, 120, 3]);
  // Level 3 comes next and the step is 5, hence building level 15.
  expect(['level', 'limit', 'cost'].map(line)).toEqual(['2级', '兵部15级', '120战功']);
  tap(items()[0].node);
  expect(['level', 'limit', 'cost'].map(line)).toEqual(['5级', '需要等级6级', '1,500战功']);
});

test('without enough merit nothing is asked for', () => {
  // One short of the price of 120.
  role.geste = 119;
  press(UP);
  expect([steps(), toasts]).toEqual([[], [getText('lk.tech.error2')]]);
});

test('an answer raises the level, and is told; one with the old level is a refusal', () => {
  press(UP);
  // The second tap must not send the same level again.
  press(UP);
  expect(steps()).toEqual([{ id: 1, level: 2 }]);
  grant(1, 3);
  expect([line('level'), toasts.length, steps().length]).toEqual(['3级', 1, 1]);

  tap(items()[0].node);
  press(UP);
  server.answer(Protocol.S_2_C_NAVY_LEVEL_UP, { level: 6 });
  expect([role.navyLevel, line('level')]).toEqual([6, '6级']);

  toasts.length = 0;
  // Level 3 is already reached, so this answer counts as a refusal.
  grant(1, 3);
  expect(toasts).toEqual([getText('lk.tech.changed')]);
});

test('a run takes all missing levels in turn, but the navy', async () => {
  // Building 20 allows level 4 with a step of 5, but only level 2 with a step of 10, so just
  // technology 1 is raised, twice.
  await confirm();
  expect(steps()).toEqual([{ id: 1, level: 2 }]);
  grant(1, 3);
  expect(steps()).toEqual([
    { id: 1, level: 2 },
    { id: 1, level: 3 },
  ]);
  grant(1, 4);
  expect(steps()).toHaveLength(2);
  await confirm();
  expect(toasts.at(-1)).toBe(getText('tech.uplevel.error1'));
});

test('a run that goes on takes no tap', async () => {
  // Allows level 5, so one step is still queued while the taps below are tried.
  building = 25;
  await confirm();
  grant(1, 3);
  clock.run(0.4);
  press(UP);
  press(ALL);
  await settle();
  expect(steps()).toHaveLength(2);
  expect(question()).toBeNull();
  grant(1, 4);
  grant(1, 5);
});

test('a run ends for good when merit runs out, or when nobody answers', async () => {
  building = 50;
  await confirm();
  role.geste = 0;
  // The level is granted, but the next step finds no merit and drops the rest of the queue.
  grant(1, 3);
  expect([steps().length, toasts.at(-1)]).toEqual([1, getText('lk.tech.error2')]);

  role.geste = 100_000;
  await confirm();
  // Longer than the five seconds allowed for an answer, so the tap below is accepted again.
  clock.run(6);
  press(UP);
  grant(1, 4);
  grant(1, 5);
  // One step from the first run, one from the second, and the single tap; the late answers set off
  // nothing more.
  expect(steps()).toHaveLength(3);
});

test('below both levels the run is not open yet', () => {
  role.vipLevel = 4;
  press(ALL);
  expect(toasts).toEqual([getText('tech.up.all.tips', 5, 100)]);
});

test('when the building is too low, the button leads there, until it has grown', () => {
  const lead = vi.spyOn(role.mainCity, 'showBuildLevelView').mockReturnValue();
  // Level 4 is the top for building 20, so up_building takes the place of up_level.
  load(4);
  press('left/up_building');
  expect(lead).toHaveBeenCalledWith(BuildEnum.MILITARY);
  lead.mockRestore();
  building = 25;
  load(4);
  clock.run(0.5);
  press(UP);
  expect(steps()).toEqual([{ id: 1, level: 4 }]);
});
