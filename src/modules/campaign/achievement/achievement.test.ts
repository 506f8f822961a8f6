/*
 * Drives both achievement tabs through a test stage: openTab opens a tab and tell plays the
 * server's record, after which the tests tap and compare the requests, toasts and labels that
 * follow. Time moves by clock.run, so waits are checked exactly. The player, the server and the
 * chapter picked in VexaConfig are shared by the tests, and the hooks below put the last two
 * pieces of state, opened chapters and picks, back in place.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { VexaConfig } from '@/config/VexaConfig';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';

const { MOUDLE_ACHIEVEMENT, MOUDLE_HARD_ACHIEVEMENT } = MOUDLE_TYPE;
const HARD_CHAPTER = 201;

const { role, server, toasts } = await openTestStage();
vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);

// Chapters 1 and 2 fill the normal tab and 201 the hard one. One test takes 201 away, so the list
// is set anew before every test.
beforeEach(() => {
  role.charInfo!.counterpart_loc = [1, 2, HARD_CHAPTER];
});
// The picked chapter lives in VexaConfig and outlasts the window. Without this reset a pick made
// in one test would carry over to the next.
afterEach(() => {
  Object.assign(VexaConfig, { ACHIEVEMENT_SELECT_ID: 0, ACHIEVEMENT_SELECT_HARD_ID: 0 });
});

async function openTab(type: MOUDLE_TYPE): Promise<Node> {
  const window = await openView(ViewModule.COMMON_VIEW, type);
  clock.run(0.5);
  await settle();
  // Forgets what opening the tab has sent, so that later checks see just the requests the test
  // itself causes.
  server.requests.length = 0;
  return window.node.find(`container/${type}`)!;
}

/**
 * Plays the server's answer with the score, the rewards already claimed and one enemy, given as
 * id, rank and number of victories.
 */
async function tell(cur_score: number, reward_list: number[], npc = [0, 0, 0]): Promise<void> {
  const [npc_id, rank, times] = npc;
  const npc_list = [{ npc_id, rank, times }];
  server.answer(Protocol.S_2_C_LOAD_ACHIEVEMENT, {
    instance_process: 40,
    cur_score,
    reward_list,
    npc_list,
  });
  await settle();
}
const getButton = (tab: Node) => tab.find('integral_info_ui/get_btn')!;
const canClaim = (tab: Node) => getButton(tab).getComponent(Button)!.interactable;

test.each([MOUDLE_ACHIEVEMENT, MOUDLE_HARD_ACHIEVEMENT])(
  'tab %i claims all rewards that are due, and asks what has become of each',
  async (type) => {
    const tab = await openTab(type);
    const chapter = type === MOUDLE_ACHIEVEMENT ? 2 : HARD_CHAPTER;
    const scores = StaticData.instance.campaign
      .getCampaignRewardById(chapter)
      .map(({ needScore }) => needScore);
    // The score equals the fourth threshold and the second reward is already claimed, so the
    // first, third and fourth are due. This also checks that reaching a threshold exactly is
    // enough.
    await tell(scores[3], [scores[1]]);
    expect(canClaim(tab)).toBe(true);
    tap(getButton(tab));
    const due = [scores[0], scores[2], scores[3]];
    expect(server.sent(Protocol.C_2_S_DRAW_ACHIEVE_REWARD)).toEqual(
      due.map((start_score) => ({ instance_id: chapter, start_score })),
    );
    // The button locks as soon as the claims are sent, before any of them is answered.
    expect(canClaim(tab)).toBe(false);
    for (const _ of due) {
      server.answer(Protocol.S_2_C_DRAW_ACHIEVE_REWARD, { result: 0 });
    }
    expect(toasts).toEqual(Array(3).fill('领取成功'));
    // The record is asked for again with a delay after each success: nothing at 0.4, and all three
    // requests by 0.6.
    clock.run(0.4);
    expect(server.sent(Protocol.C_2_S_LOAD_ACHIEVEMENT)).toHaveLength(0);
    clock.run(0.2);
    expect(server.sent(Protocol.C_2_S_LOAD_ACHIEVEMENT)).toEqual(
      Array(3).fill({ instance_id: chapter }),
    );
  },
);

test('after a refusal nothing can be claimed until the next record', async () => {
  const tab = await openTab(MOUDLE_ACHIEVEMENT);
  await tell(999, []);
  tap(getButton(tab));
  server.answer(Protocol.S_2_C_DRAW_ACHIEVE_REWARD, { result: 1 });
  // Longer than the delay after a success, so a request for the record would have shown up by now.
  clock.run(1);
  expect(toasts).toEqual(['领取失败']);
  expect([server.sent(Protocol.C_2_S_LOAD_ACHIEVEMENT).length, canClaim(tab)]).toEqual([0, false]);
  await tell(999, []);
  expect(canClaim(tab)).toBe(true);
});

test('a reward that nobody answers can be claimed again', async () => {
  const tab = await openTab(MOUDLE_ACHIEVEMENT);
  await tell(20, []);
  tap(getButton(tab));
  // The claim stays unanswered for this whole run; then the record is asked for once, and its
  // answer frees the button.
  clock.run(6, 0.5);
  expect(server.sent(Protocol.C_2_S_LOAD_ACHIEVEMENT)).toHaveLength(1);
  await tell(20, []);
  expect(canClaim(tab)).toBe(true);
});

// A lower number is a better grade, and 0 means none yet. With 3 asked for, 1 and 3 reach it,
// while 0 and 4 do not.
test.each([
  { grade: 0, isReached: false },
  { grade: 1, isReached: true },
  { grade: 3, isReached: true },
  { grade: 4, isReached: false },
])('the grade asked for is S; $grade reaches it: $isReached', async ({ grade, isReached }) => {
  const { campaign } = StaticData.instance;
  // The rows on screen follow the order of the table, so the index found here also finds the row.
  const place = campaign.getCampaignRecordById(2).findIndex(({ rankType }) => rankType === 3);
  const tab = await openTab(MOUDLE_ACHIEVEMENT);
  await tell(0, [], [campaign.getCampaignRecordById(2)[place].objectId, grade, 1]);
  const rows = tab
    .find('fight_appraise_ui')!
    .children.filter(({ name }) => name === 'appraise_list_item');
  expect(rows[place].find('finish_icon')!.active).toBe(isReached);
  expect(rows[place].find('evaluate_txt')!.getComponent(Label)!.text).toBe('S');
});

test('nobody has to be beaten more often than asked', async () => {
  const [{ objectId, times }] = StaticData.instance.campaign.getCampaignChallengeById(2);
  const tab = await openTab(MOUDLE_ACHIEVEMENT);
  // Two victories more than asked: if 3 are asked, the record says 5 and the cell must read 3/3.
  await tell(0, [], [objectId, 1, times + 2]);
  const cell = tab.find('challenge_count_ui/general_item_0')!;
  expect(cell.find('progress_txt')!.getComponent(RichText)!.text).toContain(`${times}/${times}`);
  tap(cell);
  expect(server.sent(Protocol.C_2_S_ENTER_INSTANCE)).toEqual([{ battle_type: 0, instance_id: 2 }]);
});

test('a picked chapter is still picked when the window opens again', async () => {
  const tab = await openTab(MOUDLE_ACHIEVEMENT);
  const chapters = tab.find('copy_list_ui/ScrollView/view/content')!.children;
  // The list runs from the newest chapter down: with 1 and 2 opened, the second entry is chapter
  // 1.
  tap(chapters[1]);
  expect(server.sent(Protocol.C_2_S_LOAD_ACHIEVEMENT)).toEqual([{ instance_id: 1 }]);
  UIManager.instance.hideAll();
  const next = await openTab(MOUDLE_ACHIEVEMENT);
  await tell(0, []);
  const place = next.find('copy_progress_ui/place_txt')!.getComponent(Label)!;
  expect(place.text).toBe('广宗');
});

test('without a hard chapter the hard tab stays empty', async () => {
  role.charInfo!.counterpart_loc = [1, 2];
  const tab = await openTab(MOUDLE_HARD_ACHIEVEMENT);
  await tell(999, []);
  expect(tab.find('copy_list_ui/ScrollView/view/content')!.children).toHaveLength(0);
  expect(tab.find('hint')!.active).toBe(true);
  // A score of 999 would be enough for a claim, but with no chapter to claim for, the tap must
  // send nothing.
  tap(getButton(tab));
  expect(server.sent(Protocol.C_2_S_DRAW_ACHIEVE_REWARD)).toHaveLength(0);
});
