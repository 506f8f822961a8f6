/*
 * Plays the server for the challenge cups and checks the cached state, the requests sent and what
 * the window shows. The helpers build on each other: tell sets the stage of a cup, seat fills its
 * places, fight reports duels, and openCup and openBets bring the real window to that point. One
 * test stage serves the whole run, so its role, toasts and requests are reset before each test. A
 * cup must be told its stage before seats or bets mean anything to it.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import {
  type ChallengeBattleEnterEnum,
  ChallengeChipEnum,
  ChallengeResultEnum,
  ChallengeTypeEnum,
  ChallengeTopTypeEnum as Stage,
} from '@/core/enum/ChallengeEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, Toggle } from '@/engine';
import { ArenaGeneralItemView } from '@/modules/arena/ArenaGeneralItemView';
import { DataBuffer } from '@/network/DataBuffer';
import { Protocol } from '@/network/protocol/Protocol';
import { ChallengeBattleItem, ChallengeNameItem } from '@/network/protocol/ProtocolChallengeCup';
import { CUP_PRIZES } from '@/rules/challenge';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { pack } from '../../../practice/link/codec';

const { CHALLENGE_CUP, CHALLENGE_NATION } = ChallengeTypeEnum;
const REPORT = '270101155227823';

/**
 * Opened once and shared, which is why leftovers of one test would show up in the next without the
 * reset below.
 */
const stage = await openTestStage();
beforeEach(() => {
  stage.role.resetVars();
  Object.assign(stage.role, { accName: '刘备', money: 1000 });
  // Emptied in place, so that whoever else holds these arrays goes on writing into the same ones.
  stage.toasts.length = 0;
  stage.server.requests.length = 0;
});

const cups = () => stage.role.challenge;

interface Clocks {
  apply?: number;
  play?: number;
  bets?: number;
}

/** The server tells the stage of a cup. */
const tell = (cup_type: ChallengeTypeEnum, cc_type: Stage, { apply, play, bets }: Clocks = {}) =>
  stage.server.answer(Protocol.S_2_C_CHALLENGE_CUP_RESULT, {
    cup_type,
    cc_type,
    remain_time: 0,
    remain_cup_time: play ?? 0,
    remain_apply_time: apply ?? 0,
    remain_chip_in_time: bets ?? 0,
  });

/** The seats of a cup; guards sit on those without a name. */
function seat(names: readonly string[], pos = -1, cup_type = CHALLENGE_CUP): void {
  // The records are packed for the empty names too, so that the index in this list still equals
  // the seat when the guards are filtered out.
  const records = names.map((name, place) =>
    pack(ChallengeNameItem, { pos: place, is_npc: 0, name }),
  );
  // Guards send no name, but the others keep their place: for 孙策, an empty name and 刘备, records
  // with pos 0 and 2 are sent.
  const bytes = Buffer.concat(records.filter((_, place) => names[place] !== ''));
  const pp = new DataBuffer(Uint8Array.from(bytes));
  stage.server.answer(Protocol.S_2_C_CHALLENGE_NAME, { cup_type, data_len: bytes.length }, pp);
  // The list of seats does include the guards. The three names above give three entries, the
  // middle one marked as npc.
  const challenge_info = names.map((name) => ({ is_npc: name === '' ? 1 : 0 }));
  stage.server.answer(Protocol.S_2_C_REQUEST_TOP64, { cup_type, pos, challenge_info });
}

type Fight = readonly [level: Stage, winner: number, loser: number, names?: readonly string[]];

/** Tells of fights; without names everybody is called by his seat. */
function fight(list: readonly Fight[], b_enter = 0, reportId = REPORT): void {
  // Report ids count up from the given one by the place in the list: with REPORT the first fight
  // ends in 823, the second in 824. This holds while the last three digits have no leading zero
  // and the sum stays below 1000.
  const records = list.map(([c_type, winer_pos, loser_pos, names], place) =>
    pack(ChallengeBattleItem, {
      c_type,
      winer_pos,
      winer_country_id: 1,
      win_name: names?.[0] ?? `将${winer_pos}`,
      loser_pos,
      loser_country_id: 2,
      loser_name: names?.[1] ?? `将${loser_pos}`,
      general_report_id: reportId.slice(0, -3) + (Number(reportId.slice(-3)) + place),
    }),
  );
  const bytes = Buffer.concat(records);
  const { server } = stage;
  const cup_type = CHALLENGE_CUP;
  // The list comes in three messages. The first says whether the player has just come in, the
  // second carries the packed fights with their length in bytes, and the last closes the list.
  server.answer(Protocol.S_2_C_CUP_BATTLE_INFO_BEGIN, { cup_type, b_enter });
  const pp = new DataBuffer(Uint8Array.from(bytes));
  server.answer(Protocol.S_2_C_CUP_BATTLE_INFO, { cup_type, data_len: bytes.length }, pp);
  server.answer(Protocol.S_2_C_CUP_BATTLE_INFO_END, { cup_type });
}

// The player is 刘备 on seat 2. He loses to seat 3 and must stay out, although a later list still
// names his seat.
test('winners reach the next level, whoever loses has no seat, and guards are in no list', () => {
  cups().currentChallengeType = CHALLENGE_CUP;
  tell(CHALLENGE_CUP, Stage.TOP_64, { apply: 60 });
  seat(['孙策', '', '刘备'], 2);
  expect(cups().top64Players.map(({ name, is_npc }) => [name, is_npc])).toEqual([
    ['孙策', false],
    ['', true],
    ['刘备', false],
  ]);
  expect([cups().challengePos, cups().isSignUp]).toEqual([2, true]);
  // Two fights with guards: in the first the winner has no name, in the second the loser has no
  // seat.
  const guards: Fight[] = [
    [Stage.TOP_64, 5, 4, ['', '周瑜']],
    [Stage.TOP_64, 6, -1],
  ];
  // Pairs from seat 8 up: pair 0 is 8 against 9, pair 27 is 62 against 63.
  const many = Array.from(
    { length: 28 },
    (_, pair): Fight => [Stage.TOP_64, 8 + 2 * pair, 9 + 2 * pair],
  );
  fight([[Stage.TOP_64, 3, 2, ['孙策', '刘备']], ...guards, ...many]);
  // The seats told of are 0 to 6 and 8 to 63, which makes 63. The fights number 1 + 2 + 28, so 31
  // winners move up.
  expect([cups().top64Players.length, cups().top32Players.length]).toEqual([63, 31]);
  // The 31 fights without the two against guards.
  expect(cups().battle).toHaveLength(29);
  // Having signed up outlasts the defeat; taking part does not.
  expect([cups().isJoinChallenge, cups().isSignUp]).toEqual([false, true]);
  // The server still has him in its list of seats.
  tell(CHALLENGE_CUP, Stage.TOP_32, { play: 60 });
  seat(['孙策', '', '刘备'], 2);
  expect([cups().isJoinChallenge, cups().isSignUp]).toEqual([false, true]);
});

// A row gives the title, the flag for coming in, the fights and the last three digits of the
// report that should be played. In the first and third rows that fight is second in the list,
// hence 823 + 1 = 824.
test.each<[string, number, Fight[], string | undefined]>([
  [
    'who comes in sees his own fight',
    0,
    [
      [4, 1, 2],
      [4, 3, 5, ['刘备', '曹操']],
      [4, 6, 7],
    ],
    '824',
  ],
  [
    'of another stage he sees none',
    0,
    [
      [3, 3, 5, ['刘备', '曹操']],
      [4, 6, 7],
    ],
    undefined,
  ],
  [
    'who is there sees the last one',
    1,
    [
      [4, 1, 2],
      [4, 6, 7],
    ],
    '824',
  ],
])('%s', (_, b_enter, fights, played) => {
  const play = vi.fn();
  EventCenter.instance.on(EventEnum.ON_CHALLENGE_BATTLE_PLAYING, play, cups());
  cups().currentChallengeType = CHALLENGE_CUP;
  tell(CHALLENGE_CUP, Stage.TOP_8);
  fight(fights, b_enter as ChallengeBattleEnterEnum);
  // Taken off before the check, with the same three arguments as it was put on, so that a failing
  // check leaves no listener behind for later tests.
  EventCenter.instance.off(EventEnum.ON_CHALLENGE_BATTLE_PLAYING, play, cups());
  // If nothing was played, lastCall is undefined and the whole chain yields undefined, which is
  // what the second row expects.
  expect(play.mock.lastCall?.[0].general_report_id.slice(-3)).toBe(played);
});

test('a bet is counted in its own cup and level, and not in the next cup', () => {
  cups().currentChallengeType = CHALLENGE_CUP;
  // The name length is in bytes: two characters of three bytes each in UTF-8 make 6.
  const count = (cup_type: ChallengeTypeEnum, cc_type: Stage, chip_count: number) =>
    stage.server.answer(Protocol.S_2_C_CHIP_IN_COUNT, {
      ...{ cup_type, cc_type, chip_count },
      ...{ challenge_name: '孙策', challenge_name_len: 6 },
    });
  count(CHALLENGE_NATION, Stage.TOP_8, 9);
  count(CHALLENGE_CUP, Stage.TOP_8, 3);
  count(CHALLENGE_CUP, Stage.TOP_4, 5);
  count(CHALLENGE_CUP, Stage.TOP_2, 7);
  // One player with a count per level. The 3 and the 5 land in their own places, while the 9 of
  // the other cup and the 7 of TOP_2 appear nowhere.
  expect(cups().chipPlayers.map(({ chip_count }) => chip_count)).toEqual([[0, 3, 5]]);
  stage.server.answer(Protocol.S_2_C_CHIP_IN_STAT, {
    cup_type: CHALLENGE_CUP,
    ret: ChallengeChipEnum.YES,
  });
  // A new sign-up begins the next cup, which clears both the counts and the mark of the player's
  // own bet.
  tell(CHALLENGE_CUP, Stage.TOP_64, { apply: 60 });
  expect([cups().chipPlayers, cups().isChip]).toEqual([[], false]);
});

test('neither a seat nor names of one cup reach the other', () => {
  cups().currentChallengeType = CHALLENGE_CUP;
  tell(CHALLENGE_CUP, Stage.TOP_64, { apply: 60 });
  seat(['孙策', '', '刘备'], 2);
  // The getters answer for the current cup, so switching it is enough to read the other one.
  cups().currentChallengeType = CHALLENGE_NATION;
  tell(CHALLENGE_NATION, Stage.TOP_64);
  seat(['', '曹操', ''], -1, CHALLENGE_NATION);
  expect([cups().isSignUp, cups().isJoinChallenge]).toEqual([false, false]);
  // Switching back must find the first cup as it was, seat 2 included.
  cups().currentChallengeType = CHALLENGE_CUP;
  expect(cups().top64Players.map(({ name }) => name)).toEqual(['孙策', '', '刘备']);
  expect([cups().isSignUp, cups().challengePos]).toEqual([true, 2]);
});

/**
 * Gives undefined when the node or its label is missing, so a wrong path fails in the comparison.
 */
const textOf = (node: Node, path: string) => node.find(path)?.getComponent(Label)?.text;

/**
 * The stage is told after the window is open, so the window must react to the message itself.
 */
async function openCup(cc_type: Stage, clocks: Clocks = {}): Promise<Node> {
  const { node } = await openView(ViewModule.CHALLENGE_VIEW);
  tell(CHALLENGE_CUP, cc_type, clocks);
  return node;
}

test('the 19th seat has a page of its own, and whoever was chosen before it is not dared', async () => {
  const node = await openCup(Stage.TOP_64, { apply: 60 });
  // Seats 0 to 17 fill the first page of 18, and seat 18 is left alone on the second.
  seat(Array.from({ length: 19 }, (_, place) => `将${place}`));
  await settle();
  const list = node.find('body/challenge_fight_ui')!;
  const arrows = () => [list.find('left')!.active, list.find('right')!.active];
  expect([list.find('body')!.children.length, ...arrows()]).toEqual([18, false, true]);
  // This choice must be forgotten when the page turns; otherwise the dare below would go to a seat
  // that is out of sight.
  tap(list.find('body')!.children[4]);
  tap(list.find('right')!);
  await settle();
  expect([list.find('body')!.children.length, ...arrows()]).toEqual([1, true, false]);
  tap(node.find('btns/sign_in')!);
  expect(stage.server.sent(Protocol.C_2_S_DARE_CHALLENGER)).toEqual([]);
  expect(stage.toasts).toEqual([getText('cup.dare.none')]);
  tap(list.find('body')!.children[0]);
  // Another player takes a seat, and the other cup goes on.
  const taken = { cup_type: CHALLENGE_CUP, pos: 5, ret: 0, cd_time: 0 };
  // Neither a change on seat 5 nor news of the other cup may undo the choice of seat 18.
  stage.server.answer(Protocol.S_2_C_UPDATE_CHALLENGER_CDTIME, taken);
  tell(CHALLENGE_NATION, Stage.TOP_4, { play: 60 });
  tap(node.find('btns/sign_in')!);
  // The first item of the second page is seat 18, so the request carries the seat and not the
  // index on the page.
  expect(stage.server.sent(Protocol.C_2_S_DARE_CHALLENGER)).toEqual([
    { cup_type: CHALLENGE_CUP, pos: 18 },
  ]);
});

test.each([
  ['lost', ChallengeResultEnum.LOSE, REPORT, true],
  ['refused', ChallengeResultEnum.CD_TIME_COOLING, '0000000000000', false],
])(
  'a dare that is %s says so, and shows the duel if there was one',
  async (_, ret, id, isShown) => {
    const node = await openCup(Stage.TOP_64, { apply: 60 });
    // Opening is replaced by a stub, so the test sees whether the duel would be shown without
    // building its window.
    const open = vi.spyOn(UIManager.instance, 'open').mockReturnValue();
    const answer = { cup_type: CHALLENGE_CUP, ret, general_report_id: id, cd_time: 90 };
    // Set by hand, as no seat was tapped here. It equals the seat in the update below, which must
    // still not be taken for the player's own success.
    cups().darePos = 5;
    stage.server.answer(Protocol.S_2_C_DARE_CHALLENGER, answer);
    // Another player has more luck with that seat.
    const taken = { cup_type: CHALLENGE_CUP, pos: 5, ret: 0, cd_time: 0 };
    stage.server.answer(Protocol.S_2_C_UPDATE_CHALLENGER_CDTIME, taken);
    expect(cups().isJoinChallenge).toBe(false);
    expect([open.mock.calls.length > 0, stage.toasts.length]).toEqual([isShown, 1]);
    open.mockRestore();
    expect(node.find('line')!.active).toBe(true);
    // The answer left 90 seconds to wait, so another press sends the player a second message.
    tap(node.find('btns/sign_in')!);
    expect(stage.toasts).toHaveLength(2);
  },
);

test('nobody is no choice for the main general', async () => {
  const node = await openCup(Stage.TOP_64, { apply: 60 });
  tap(node.find('general/change_general')!);
  await settle();
  const choices = node.getComponentsInChildren(ArenaGeneralItemView);
  expect(choices.map(({ general }) => general.id)).not.toContain(0);
});

test('who has won a seat cannot dare, and who is driven from it can again', async () => {
  const node = await openCup(Stage.TOP_64, { apply: 60 });
  seat(['孙策', '']);
  const taken = { cup_type: CHALLENGE_CUP, pos: 0, ret: 0, cd_time: 0 };
  cups().darePos = 0;
  // The update names the seat he has just dared, and so it becomes his before the answer to the
  // dare arrives.
  stage.server.answer(Protocol.S_2_C_UPDATE_CHALLENGER_CDTIME, taken);
  expect(cups().challengePos).toBe(0);
  stage.server.answer(Protocol.S_2_C_DARE_CHALLENGER, {
    ...{ cup_type: CHALLENGE_CUP, ret: ChallengeResultEnum.WIN, cd_time: 0 },
    general_report_id: '0000000000000',
  });
  expect(node.find('btns/sign_in')!.active).toBe(false);
  // Emptied here so that the count below covers the second update alone.
  stage.server.requests.length = 0;
  // The same message means the opposite now: he already holds seat 0, so somebody else has taken
  // it, and the list of seats is asked for anew.
  stage.server.answer(Protocol.S_2_C_UPDATE_CHALLENGER_CDTIME, taken);
  expect(stage.server.sent(Protocol.C_2_S_REQUEST_TOP64)).toHaveLength(1);
  // The new list has -1 as his seat, which brings the button back.
  seat(['孙策', '']);
  expect(node.find('btns/sign_in')!.active).toBe(true);
});

/** The last eight, of whom the player chooses the second. */
async function openBets(money: number): Promise<Node> {
  stage.role.money = money;
  const node = await openCup(Stage.TOP_8, { play: 90, bets: 60 });
  // Eight fights of the round before: 0 beats 1, 2 beats 3, up to 14 against 15. The winners with
  // the even seats fill the top_8 row.
  fight(Array.from({ length: 8 }, (_, pair): Fight => [Stage.TOP_16, 2 * pair, 2 * pair + 1]));
  await settle();
  // A row holds a box and then its arrow for each fighter, so child 2 is the second box, where the
  // winner from seat 2 stands.
  tap(node.find('body/challenge_top_fight_ui/top_8')!.children[2]);
  tap(node.find('bets/chip')!);
  await settle();
  return node;
}
const confirm = async () => {
  // Fails at once when no question is open, so a test cannot pass by confirming nothing.
  tap(question()!.node.find('spBg/bottomBar/layout/confirm')!);
  await settle();
};

test('a bet costs 100, and goes to whom the player was asked about', async () => {
  // One short of the price: even a confirmed bet sends nothing.
  await openBets(99);
  await confirm();
  expect(stage.server.sent(Protocol.C_2_S_CHIP_MONEY)).toEqual([]);
  UIManager.instance.hideAll();
  await openBets(100);
  // With enough money the tap alone must not pay either; the request waits for the confirmation.
  expect(stage.server.sent(Protocol.C_2_S_CHIP_MONEY)).toEqual([]);
  await confirm();
  // The 2 is the seat from the first round, not the place in the row, which would be 1.
  expect(stage.server.sent(Protocol.C_2_S_CHIP_MONEY)).toEqual([
    { cup_type: CHALLENGE_CUP, pos: 2 },
  ]);
});

test('no bet is paid when the stage ends behind the question', async () => {
  await openBets(100);
  // The stage moves on while the question is still open, so the confirmation comes too late and
  // yields a message in place of a request.
  tell(CHALLENGE_CUP, Stage.TOP_4, { play: 60 });
  await confirm();
  expect([stage.server.sent(Protocol.C_2_S_CHIP_MONEY), stage.toasts.length]).toEqual([[], 1]);
});

test('bets that go on by themselves stay ticked until the server has ended them', async () => {
  const node = await openCup(Stage.TOP_8, { play: 90, bets: 60 });
  const auto = node.find('bets/auto_chip')!;
  const isTicked = () => auto.getComponent(Toggle)!.isChecked;
  stage.server.answer(Protocol.S_2_C_AUTO_CHIP_MONEY_STATE, { state: 1 });
  // The tap sends the request and clears the tick at once, ahead of any answer.
  tap(auto);
  expect([stage.server.sent(Protocol.C_2_S_AUTO_CHIP_MONEY).length, isTicked()]).toEqual([
    1,
    false,
  ]);
  // No answer to the request comes, so after some seconds the tick has to return to the state the
  // server last told.
  clock.run(6, 0.5);
  expect(isTicked()).toBe(true);
});

test('the bracket lights the ways of those who have won', async () => {
  const node = await openCup(Stage.NONE);
  const levels = [Stage.TOP_16, Stage.TOP_8, Stage.TOP_4, Stage.TOP_2];
  // The lower seat wins throughout. Round 0 has 8 fights between neighbours, round 1 has 4, round
  // 2 has 2, and in round 3 seat 0 beats seat 8.
  fight(
    levels.flatMap((level, round) =>
      Array.from({ length: 8 >> round }, (_, pair): Fight => {
        // In round 1, pair 3 gives 3 * 4 = 12 as the first seat and 12 + 2 = 14 as the loser, both
        // winners of the round before.
        const first = pair * (2 << round);
        return [level, first, first + (1 << round)];
      }),
    ),
  );
  // Collects for each row whether the winning line of its arrows is lit; the boxes between them
  // are skipped.
  const rows = ['top_8', 'top_4', 'top_2', 'top_1'].map((name) => {
    const row = node.find(`body/challenge_top_fight_ui/${name}`)!;
    return row.children.flatMap((child) =>
      child.name === 'arrow' ? [child.find('up')!.active] : [],
    );
  });
  // In top_8 stand seats 0, 2, 4 and so on, of whom 0, 4, 8 and 12 won again, so every second way
  // is lit. The last two rows have no arrows.
  expect(rows).toEqual([
    [true, false, true, false, true, false, true, false],
    [true, false, true, false],
    [],
    [],
  ]);
  expect(textOf(node, 'body/challenge_top_fight_ui/top_1/challenge_rank_item_result/name')).toBe(
    '将0',
  );
});

test('each stage says how the player stands', async () => {
  const node = await openCup(Stage.NONE);
  const status = () => [node.find('btns/sign_in')!.active, node.find('status')!.active];
  // Between cups the button stays visible, but pressing it brings just a message.
  expect(status()).toEqual([true, false]);
  tap(node.find('btns/sign_in')!);
  expect(stage.toasts).toHaveLength(1);
  tell(CHALLENGE_CUP, Stage.TOP_64, { apply: 60 });
  expect(status()).toEqual([true, false]);
  const count = { cup_type: CHALLENGE_CUP, challenge_count: 24 };
  stage.server.answer(Protocol.S_2_C_CHALLENGE_COUNT, count);
  stage.server.answer(Protocol.S_2_C_CHALLENGE_COUNT, { ...count, cup_type: CHALLENGE_NATION });
  expect(textOf(node, 'challenge_count')).toContain('24');
  // With a seat of his own the status picture takes the place of the button.
  seat(['刘备'], 0);
  expect(status()).toEqual([false, true]);
  tell(CHALLENGE_CUP, Stage.TOP_2, { play: 60 });
  expect([status(), textOf(node, 'header/title')]).toEqual([[false, true], '决赛']);
  expect(node.find('challenge_count')!.active).toBe(false);
  // The header writes the time from a callback that is scheduled every second, so the clock has to
  // run before there is text to read. From 60 seconds it is then in the fifties.
  clock.run(2.5);
  expect(textOf(node, 'header/count_down')).toMatch(/^00:00:5/);
});

test('a cup that ends before the eyes of the player names its champion', async () => {
  const entered = () => stage.server.sent(Protocol.C_2_S_ENTER_CHALLENGE_CUP).length;
  await openCup(Stage.TOP_1, { play: 60 });
  expect(entered()).toBe(1);
  tell(CHALLENGE_CUP, Stage.NONE);
  tell(CHALLENGE_CUP, Stage.NONE);
  // The first NONE after the final asks for the cup again, and the repeated one does not, so the
  // count is 2 and not 3.
  expect(entered()).toBe(2);
});

test('the end of the sign-up is seen without a word of the server, and so are open bets', async () => {
  const node = await openCup(Stage.TOP_64, { apply: 60, play: 90 });
  // The names of all who have signed up end it at once.
  stage.server.answer(Protocol.S_2_C_CHALLENGE_NAME_END, { cup_type: CHALLENGE_CUP });
  // The sign-up clock is over, so the header must move to the next title and count the 90 seconds
  // of play, of which over 80 are left.
  clock.run(2.5);
  expect(textOf(node, 'header/title')).toBe(getText('challenge.new.text5'));
  expect(textOf(node, 'header/count_down')).toMatch(/^00:01:2/);
  tell(CHALLENGE_CUP, Stage.TOP_8, { play: 90, bets: 60 });
  // Time left for bets opens them; the next message carries none and closes them again.
  expect(cups().challengeData.is_can_chip_in).toBe(1);
  tell(CHALLENGE_CUP, Stage.TOP_4, { play: 90 });
  expect(cups().challengeData.is_can_chip_in).toBe(0);
});

test('the rules tell the prizes that the cups give', () => {
  const { localText } = StaticData.instance;
  const grades = [
    Stage.TOP_1,
    Stage.TOP_2,
    Stage.TOP_4,
    Stage.TOP_8,
    Stage.TOP_16,
    Stage.TOP_32,
    Stage.TOP_64,
  ];
  for (const [row, grade] of grades.entries()) {
    // The texts lie in three blocks, for money, gold and geste. The row is added to the number
    // before the block: for TOP_4, row 2, these are the texts 442, 450 and 458. The order of the
    // grades must therefore match the order of the texts. Commas between the digits are removed,
    // as Number would give NaN for them.
    const told = [439, 447, 455].map((first) =>
      Number(localText.getLangById(first + 1 + row).replace(/,/g, '')),
    );
    const { money, gold, geste } = CUP_PRIZES[grade]!;
    expect(told).toEqual([money, gold, geste]);
  }
});
