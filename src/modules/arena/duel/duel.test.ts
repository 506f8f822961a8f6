/*
 * Plays duels on a test stage whose clock is moved by hand. `reportOf` makes a report from a list
 * of blows, `open` gives it to the view in place of a loaded one, and the small readers after it
 * take texts, bar widths and the end of the duel from the nodes. The run of the clock adds up
 * within a test, so each expectation depends on the steps before it. The first blow begins after a
 * run-in of 0.6 seconds, and the others follow a second apart.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import type { View } from '@/core/common/View';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { ChatMsgType } from '@/core/enum/ChatEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node } from '@/engine';
import {
  BattleChallengeAction,
  BattleChallengeReport,
  duelReport,
} from '@/utils/ChallengeBattleReport';
import { writeWhole } from '@/utils/reportForms';
import { ChallengePlayerResult } from './ChallengePlayerResult';

const { WIN, FAIL, EVEN } = BattleResultEnum;
const ID = '270101155227823';
const DUELIST = {
  playerName: '常山客',
  playerLevel: 60,
  generalId: 502,
  generalName: '关羽',
  generalLevel: 58,
  hurt: 500,
  bloodFlow: 1000,
};
/** Seconds in which a blow lands, and in which both have come to rest after it. */
const LANDS = 0.45;
const BLOW = 1;

const stage = await openTestStage();

interface Duel {
  blows?: readonly number[];
  result?: BattleResultEnum;
  defender?: Partial<typeof DUELIST>;
}

/**
 * Each blow uses the same attack, as the tests vary only the hurt. The fields are first written in
 * the form of `duelReport`, which is what the constructor takes.
 */
function reportOf({ blows = [], result = WIN, defender = {} }: Duel): BattleChallengeReport {
  const rounds = blows.map((hurt) => ({ action: BattleChallengeAction.AT_PI, hurt }));
  const defence = { ...DUELIST, playerName: '江东客', ...defender };
  return new BattleChallengeReport(
    writeWhole(duelReport, { version: 110, offense: DUELIST, defence, rounds, result }),
  );
}

/** Opens a duel whose two have just begun to run. */
async function open(duel: Duel, opener: View | null = null): Promise<Node> {
  // The report is handed over within the call itself, so no test has to wait for a download.
  vi.spyOn(BattleChallengeReport, 'load').mockImplementation((_path, give) => give(reportOf(duel)));
  const { node } = await openView(ViewModule.ARENA_CHALLENGE_UI, ID, opener);
  return node.find('container')!;
}
const say = (node: Node, path: string) => node.find(path)?.getComponent(Label)?.text;
/**
 * Widths are rounded because a quarter lost leaves 193.5; a bar that cannot be found gives -1,
 * which no real width equals.
 */
const barsOf = (node: Node) =>
  ['left', 'right'].map((side) => Math.round(node.find(`${side}_player/blood`)?.width ?? -1));
const isOver = (node: Node) => node.find('again_btn')!.active;

test('the two strike in turn, and every second blow begins a round', async () => {
  const node = await open({ blows: [250, 500, 0, 0, 750] });
  expect(say(node, 'left_player/general')).toBe('关羽 Lv58 武力 500');
  clock.run(0.6 + LANDS);
  // The left one strikes first: 250 of 1,000 are gone on the right, and 193.5 rounds to 194.
  expect(barsOf(node)).toEqual([258, 194]);
  clock.run(BLOW);
  // The answer takes 500 from the left one, half of 258.
  expect(barsOf(node)).toEqual([129, 194]);
  expect([say(node, 'round'), isOver(node)]).toEqual(['1', false]);
  clock.run(3 * BLOW);
  // Blows one, three and five hit the right one: 250 + 0 + 750 use up all 1,000, and the fifth
  // opens round 3.
  expect([say(node, 'round'), say(node, 'right_player/blood_text')]).toEqual(['3', '0/1,000']);
  clock.run(BLOW);
  expect(isOver(node)).toBe(true);
  expect(node.find('result_btn')!.active).toBe(false);
});

// A win is worth less after three blows than after one, and neither a loss nor a draw brings
// anything.
test.each<[string, Duel, RegExp]>([
  ['a single blow', { blows: [1000] }, /10%/],
  ['more of them', { blows: [500, 1, 500] }, /得胜.*6%/],
  ['a loss', { blows: [1, 1000], result: FAIL }, /落败.*0%/],
  ['a draw', { result: EVEN }, /未分胜负.*0%/],
])('the arena says what a duel is worth: %s', async (_, duel, toast) => {
  const arena = await openView(ViewModule.ARENA_VIEW);
  const node = await open(duel, arena);
  clock.run(6);
  expect(stage.toasts).toEqual([expect.stringMatching(toast)]);
  // A draw has no winner to announce, so its effect stays hidden.
  expect(node.find('result_effect')!.active).toBe(duel.result !== EVEN);
  tap(node.find('again_btn')!);
  clock.run(6);
  // The replay tells the worth once more, beside the first toast.
  expect(stage.toasts).toHaveLength(2);
});

// The result is told from the challenger's side. The defender therefore reads the opposite word,
// while a bystander such as the third name reads the challenger's.
test.each([
  ['江东客', WIN, 'TZTX003'],
  ['江东客', FAIL, 'TZTX002'],
  ['渔樵客', WIN, 'TZTX002'],
])(
  '%s reads how the duel has ended for him, or else for the challenger',
  async (name, result, word) => {
    stage.role.accName = name;
    const load = vi.spyOn(ChallengePlayerResult.prototype, 'load');
    await open({ result });
    expect(load).toHaveBeenCalledWith(`effect/battle/challenge/${word}`);
  },
);

test('without blows the duel ends after the run-in, also when nobody has come', async () => {
  const node = await open({ defender: { generalId: 0 } });
  // Half a second is still within the run-in; the next 0.2 seconds pass its end at 0.6.
  clock.run(0.5);
  expect(isOver(node)).toBe(false);
  clock.run(0.2);
  expect([isOver(node), say(node, 'round'), stage.toasts]).toEqual([true, '1', []]);
});

test('a skipped blow does not land, and the replay begins with full bars', async () => {
  const node = await open({ blows: [500, 500, 500] });
  // At 1.6 seconds the first blow has landed and the second has only just begun, so the left bar
  // must stay full after the skip.
  clock.run(0.6 + BLOW);
  tap(node.find('result_btn')!);
  clock.run(1);
  expect([isOver(node), barsOf(node)]).toEqual([true, [258, 129]]);
  tap(node.find('again_btn')!);
  expect([isOver(node), barsOf(node)]).toEqual([false, [258, 258]]);
  // Skipped on the run, the two stay where they are.
  clock.run(0.3);
  tap(node.find('result_btn')!);
  clock.run(2);
  // A precision of -1 accepts a difference of less than 5, enough for a figure stopped on the run.
  expect(node.find('battleground/left')!.x).toBeCloseTo(-255, -1);
  expect(barsOf(node)).toEqual([258, 258]);
});

test('a report that cannot be had says so and closes; a late sound leaves the music alone', async () => {
  const pause = vi.spyOn(AudioMgr.instance, 'pauseBgm');
  const stop = vi.spyOn(AudioMgr.instance, 'stopSfxById');
  let start = (_id: number) => {};
  // The promise stays open until `start` is called, so the sound begins only after the view has
  // closed.
  vi.spyOn(AudioMgr.instance, 'playSfx').mockReturnValueOnce(
    new Promise((resolve) => {
      start = resolve;
    }),
  );
  // Calling back without a report stands for one that could not be loaded.
  vi.spyOn(BattleChallengeReport, 'load').mockImplementation((_path, give) => give());
  UIManager.instance.open(ViewModule.ARENA_CHALLENGE_UI, ID);
  await settle();
  expect(UIManager.instance.getView(ViewModule.ARENA_CHALLENGE_UI)).toBeNull();
  expect(stage.toasts).toHaveLength(1);
  start(7);
  await settle();
  // The late sound 7 is stopped as soon as it is known, and the music is not paused for it.
  expect([stop.mock.calls, pause.mock.calls]).toEqual([[[7]], []]);
});

test('only what the arena has opened is shared with the address of its reports', async () => {
  stage.role.arena.reportAddress = 'reports.example:80';
  const arena = await openView(ViewModule.ARENA_VIEW);
  for (const [opener, host] of [
    [arena, 'http://reports.example:80'],
    [null, ''],
  ] as const) {
    const node = await open({}, opener);
    clock.run(1);
    tap(node.find('send_to_chat')!);
    tap(node.parent!.find('nodeShare/btnCorps')!);
    expect(stage.server.requests.at(-1)?.[1]).toMatchObject({
      msg_type: ChatMsgType.CHAT_CROPS,
      content: `${host}/BattleReport/${ID},常山客,江东客`,
    });
    // Closed before the next round, which opens the same view with another opener.
    UIManager.instance.hide(ViewModule.ARENA_CHALLENGE_UI);
  }
});
