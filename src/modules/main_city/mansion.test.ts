/*
 * Tests the mansion: the order in which horses play their clips, which buttons the household and
 * the player's level open, and how often the confidants are asked for. All tests share one stage
 * and one role, so tests that open views hide them again. The spy on isFunctionOpen answers true
 * until the last test restores the real rule.
 */
import { tap } from '@test/scene';
import { openTestStage, openView } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Protocol } from '@/network/protocol/Protocol';
import { AniPlayTotalData } from './AniPlayTotalData';
import { HORSE_SEQUENCES } from './horseSequences';

const { role, server, toasts } = await openTestStage();
const gate = vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);

test('a horse plays each clip as often as it should, and begins again', () => {
  const data = new AniPlayTotalData(HORSE_SEQUENCES[0]);
  // The first sequence adds up to 2 + 1 + 2 + 1 + 3 + 1 = 10 plays. The current clip and ten calls
  // of next() make eleven, so the last one must be the first clip again.
  const plays = [data.curAni.aniFile, ...Array.from({ length: 10 }, () => data.next())];
  const movements = plays.map((clip) => clip.replace('xtmj1_', ''));
  expect(movements.join(' ')).toBe('cc cc tt dj dj sw dj dj dj dt cc');
});

// A child opens both ways even without a wife, while a wife alone opens only her own.
test.each([
  [{ wifeId: 0, childNum: 0 }, [false, false]],
  [{ wifeId: 0, childNum: 2 }, [true, true]],
  [{ wifeId: 5, childNum: 0 }, [true, false]],
])('with %j the ways to wife and school are open: %j', async (household, open) => {
  const { node } = await openView(ViewModule.MANSION_VIEW);
  EventCenter.instance.emit(EventEnum.CONFIDANT_BUILDINFO_UPDATE, household);
  const buttons = ['btnWife', 'btnSchool'].map((name) => node.find(`mainBg/${name}`)!.active);
  expect(buttons).toEqual(open);
  UIManager.instance.hideAll();
});

test('whoever goes on to the confidants has asked for them once', async () => {
  // Emptying the array in place keeps the stage's own list, so only requests from the two openings
  // below are counted.
  server.requests.length = 0;
  await openView(ViewModule.MANSION_VIEW);
  await openView(ViewModule.CONFIDANT_VIEW);
  const questions = server.sent(Protocol.C_2_S_CONFIDANT_INFO);
  expect(questions).toHaveLength(1);
  UIManager.instance.hideAll();
});

test('below their levels the stable is locked and the confidants stay closed', async () => {
  const { node } = await openView(ViewModule.MANSION_VIEW);
  expect(node.find('mainBg/btnHorse')!.active).toBe(false);
  expect(node.find('mainBg/horseLock')!.active).toBe(true);
  // The stub keeps any screen from really opening, so the test can tell a refused tap from an
  // accepted one.
  const show = vi.spyOn(UIManager.instance, 'show').mockImplementation(() => {});
  tap(node.find('mainBg/btnConfidant')!);
  expect(show).not.toHaveBeenCalled();
  // The list is not cleared in this file, so this also requires that no earlier test left a
  // message.
  expect(toasts).toEqual(['主城达到100级开放']);
});

test('no way leads into the mansion before it stands in the city', () => {
  // This has to stay in the last test, because earlier ones rely on the mocked answer.
  gate.mockRestore();
  const stage = { stateId: 1, endTime: 0, progress: 0, globalReward: 0, firstReward: 0 };
  server.answer(Protocol.S_2_C_SUPREMACY_LIST_INFO, { curStateId: 1, stateInfos: [stage] });
  const level = vi.spyOn(role, 'level', 'get');
  const { RACETRACK, CONFIDANT } = SUPREMACY_FUNTION_TYPE;
  // The level just below the limit and the limit itself are tried, so a rule off by one fails
  // here.
  const isOpen = [CommonConfig.MANSION_SHOW_LV - 1, CommonConfig.MANSION_SHOW_LV].map((lord) => {
    level.mockReturnValue(lord);
    return [RACETRACK, CONFIDANT].map((type) => role.supremacy.isFunctionOpen(type));
  });
  expect(isOpen).toEqual([
    [false, false],
    [true, true],
  ]);
});
