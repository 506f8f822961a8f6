/*
 * Plays chapter entries, questions about beaten enemies and late answers against the role's
 * campaign model, with a test server in place of the real one. Both ways of opening a view are
 * replaced by a recorder, so `shown` tells what the player would have seen. Each test starts with
 * a cleared model, empty records and chapters 1 to 3 open. Views depend on assets that load after
 * the answer, so tests call `arrive` before they look at `shown`.
 */
import { openTestStage } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { CampaignNpcStateEnum, CampaignTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { assets } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { Campaign } from './Campaign';

const { NORMAL, ACTIVITY, HARD, ELITE } = CampaignTypeEnum;
/** The first enemies of the first chapter, one behind the other. */
const [FIRST, SECOND, THIRD] = [71, 72, 73];

const { role, server, toasts } = await openTestStage();
let model: Campaign;
let shown: unknown[][];

beforeAll(() => {
  // Both spies share this recorder, so `shown` does not tell `show` from `open`; the view comes
  // first, then its arguments.
  const record = (view: ViewModule, ...rest: unknown[]) => void shown.push([view, ...rest]);
  vi.spyOn(UIManager.instance, 'show').mockImplementation(record);
  vi.spyOn(UIManager.instance, 'open').mockImplementation(record);
});

beforeEach(() => {
  shown = [];
  toasts.length = 0;
  server.requests.length = 0;
  model = role.campaign;
  model.clear();
  // The character data is shared and one test adds chapters 4 and 5 to it, so the open ones are
  // set anew.
  role.charInfo!.counterpart_loc = [1, 2, 3];
  role.charInfo!.counts = 3;
});

/** The answer to an entry, and the map that it needs. */
async function answer(instance_id: number, ...npc_id_ary: number[]): Promise<void> {
  server.answer(Protocol.S_2_C_INSTANCE_INFO, { instance_id, npc_id_ary });
  await arrive();
}
async function arrive(): Promise<void> {
  // One wait covers only the loads known at that moment; more rounds also catch those that start
  // when an earlier one is done.
  for (let round = 0; round < 12; round++) {
    await assets.whenIdle();
  }
}

// With 1 to 3 open, a normal 5 falls back to 3, the last open one, while the side way keeps its 5.
test.each([
  { what: 'an open chapter', id: 2, type: NORMAL, asks: 2 },
  { what: 'a chapter behind one that is not passed', id: 5, type: NORMAL, asks: 3 },
  { what: 'a side way', id: 5, type: NORMAL, isHidden: true, asks: 5 },
  { what: 'a hard chapter while none is open', id: 999, type: HARD, asks: 999 },
])('$what leads to chapter $asks', ({ id, type, isHidden, asks }) => {
  expect(model.enterInstance(id, type, isHidden)).toBe(true);
  expect(server.requests).toEqual([
    [Protocol.C_2_S_ENTER_INSTANCE, { battle_type: type, instance_id: asks }],
  ]);
  // The first entry still waits for its answer, so asking for the same chapter again is refused.
  expect(model.enterInstance(asks, type)).toBe(false);
});

test.each([
  [147, ACTIVITY_TYPE.JINENGSHU_CAMPAIGN],
  [150, ACTIVITY_TYPE.INSTANCE_ACTIVITY],
])('activity chapter %i asks for its own kind', (id, activity_type) => {
  model.enterInstance(id, ACTIVITY);
  // The request names only the kind of activity, not the chapter, so the model has to derive the
  // kind from the chapter id.
  expect(server.requests).toEqual([[Protocol.C_2_S_ACTIVITY_INSTANCE_INFO, { activity_type }]]);
});

test('questions about who is beaten never open the map, however many are under way', async () => {
  // Two questions are open at once, so a single flag for "do not open the map" would be used up by
  // the first answer.
  model.requestInstancePassedNpc(1);
  model.requestInstancePassedNpc(2);
  await answer(1, FIRST);
  await answer(2, SECOND);
  expect(model.isNpcPass(SECOND)).toBe(true);
  expect([model.curCampaignId, shown]).toEqual([0, []]);

  // A real entry afterwards must open the map, which shows that no question is still counted as
  // waiting.
  model.enterInstance(1, NORMAL);
  await answer(1, FIRST);
  expect(shown).toEqual([
    [ViewModule.CAMPAIGN_VIEW, ViewShowType.REPLACE_ALL, undefined, 1, NORMAL],
  ]);
});

test('an enemy is shown without his map, but not before the one who bars the way', async () => {
  model.showCampaign(1, SECOND);
  // With only the first enemy beaten, the second is the one to fight now.
  await answer(1, FIRST);
  const { PLAYING, PASS } = CampaignNpcStateEnum;
  const [[view, id, npc, , state]] = shown;
  expect([view, id, state]).toEqual([ViewModule.PRE_FIGHT_VIEW, 1, PLAYING]);
  expect(npc).toMatchObject({ ident: SECOND });

  // No answer is played from here on: what is known of chapter 1 is used again.
  model.showCampaign(1, FIRST);
  await arrive();
  expect(shown[1]).toContain(PASS);
  model.showCampaign(1, THIRD);
  await arrive();
  // The second enemy still stands before the third, so a toast names him and the number of views
  // stays at 2.
  expect([shown.length, toasts]).toEqual([2, ['请先击败黄巾渠帅']]);
});

test('beating enemies passes the chapter and opens the next', async () => {
  model.enterInstance(3, NORMAL);
  await answer(3);
  expect(model.isPassInstance(3)).toBe(false);
  const heard = vi.fn();
  EventCenter.instance.on(EventEnum.INSTANCE_UPDATE, heard, heard);
  // Chapter 2 is not the one entered, so its beaten enemy must not count here.
  server.answer(Protocol.S_2_C_ADD_PASS_NPCID, { instance_id: 2, npc_id: 1 });
  expect(model.curCampaignCount).toBe(0);
  // The chapter id fits this time, but under another type the count must stay at 0 as well.
  model.curCampaignType = ELITE;
  server.answer(Protocol.S_2_C_ADD_PASS_NPCID, { instance_id: 3, npc_id: 1 });
  expect(model.curCampaignCount).toBe(0);
  model.curCampaignType = NORMAL;
  // Goes through ids 1 to 19 in order, waiting after each one for whatever it loads.
  for (let npc_id = 1; npc_id < 20; npc_id++) {
    server.answer(Protocol.S_2_C_ADD_PASS_NPCID, { instance_id: 3, npc_id });
    await arrive();
  }
  expect(model.isPassInstance(3)).toBe(true);
  server.answer(Protocol.S_2_C_ADD_NEW_INSTANCE, { instance_id_ary: [4, 5] });
  expect([role.charInfo!.counterpart_loc, role.charInfo!.counts]).toEqual([[1, 2, 3, 4, 5], 5]);
  // One update is heard for the whole run, not one for each beaten enemy.
  expect(heard).toHaveBeenCalledOnce();
});

test('a chapter left before its map has come stays away', async () => {
  model.enterInstance(2, NORMAL);
  // Answers directly, because the `answer` helper would wait until the map is there.
  server.answer(Protocol.S_2_C_INSTANCE_INFO, { instance_id: 2, npc_id_ary: [] });
  // Falls between the answer and the end of the loading, so the map that comes later must find the
  // chapter left.
  model.clear();
  await arrive();
  expect(shown).toEqual([]);
});
