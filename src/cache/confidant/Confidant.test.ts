/*
 * Tests the confidant model through its surroundings: answers go in through a `GameServer`, and
 * the effects are read from the records, the sent requests, the toasts and the panel events.
 * `tell`, `know` and `talk` build the usual answers. The listeners are registered once and write
 * into shared arrays, which are emptied before each test together with the role. Time is moved by
 * hand with `clock`, and the texts and numbers expected here come from the static tables.
 */
import '../role/roleModels';
import { GameServer } from '@test/gameServer';
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { GameData } from '@/cache/account/GameData';
import { EventCenter } from '@/cache/EventCenter';
import { HyperTextData } from '@/core/common/HyperTextData';
import { CommonConfig } from '@/core/config/CommonConfig';
import {
  CONFIDANT_NPC_TYPE,
  CONFIDANT_PANEL_KEY,
  CONFIDANT_RELATE_TYPE,
  CONFIDANT_TALK_EVENT,
  CONFIDANT_TALK_TYPE as Talk,
  CONFIDANT_BREAK_TYPE as Way,
} from '@/core/enum/ConfidantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { clock, screen } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ConfidantInfo } from '@/network/protocol/ProtocolConfidant';
import { Protocol_S2C_RankPowerAttriInfo } from '@/network/protocol/ProtocolGeneral';
import { StaticData } from '@/static_data/StaticData';
import { readAllTables, readTable } from '../../../practice/tables';
import type { ConfidantPanel } from './ConfidantPanel';
import {
  wordsOfBreak,
  wordsOfFarewell,
  wordsOfGift,
  wordsOfTalk,
  wordsOfWelcome,
} from './confidantWords';

// Vitest lifts this above the imports, so the models already load with the silent version.
vi.mock(import('@/core/common/tellAside'), () => ({ tellAside: () => {} }));

const { TALK_PANEL, SEARCH_PANEL } = CONFIDANT_PANEL_KEY;
const { NPC, CONFIDANT, WIFE } = CONFIDANT_RELATE_TYPE;
/** Ids of 蔡文姬, 辛宪英 and 甄姬, whose favourite gift is the golden pillow. */
const [CAI, XIN, ZHEN] = [4, 12, 3];
const [ROUGE, PILLOW] = [1, 19];

/**
 * The same role serves all tests; `resetVars` renews its contents, not the object.
 */
const { role } = Account.get();
let server: GameServer;
let toasts: string[];
/** Shown dialogues with their events, and names of the other requested panels. */
const shown: unknown[] = [];
/**
 * Filled by the talk panel only; it tells what a dialogue is about without comparing its words.
 */
const events: CONFIDANT_TALK_EVENT[] = [];
/** Steps of automatic searches. */
const steps: EventEnum[] = [];

// The update manager must hang on the root for the clock to drive scheduled steps. Tables and
// listeners are needed just once, as the reset before each test leaves them alone.
beforeAll(() => {
  screen.root.addComponent(UpdateManager);
  StaticData.instance.initPreLoaded(readTable('PreLoaded'));
  StaticData.instance.init(readAllTables());
  const hear = EventCenter.instance;
  hear.on(EventEnum.CONFIDANT_SHOW_PANEL, onPanel, 'test');
  for (const event of [
    EventEnum.CONFIDANT_DO_NEXT_AUTO_SEARCH,
    EventEnum.CONFIDANT_STOP_AUTO_FIND,
  ]) {
    hear.on(event, () => steps.push(event), 'test');
  }
});

/**
 * Dialogues are noted by their words and other panels by their key, so one list shows the order of
 * both.
 */
function onPanel(panel: ConfidantPanel): void {
  if (panel.key === TALK_PANEL) {
    shown.push(panel.params.data.talkDesc);
    events.push(panel.params.data.talkEvent);
  } else {
    shown.push(panel.key);
  }
}

beforeEach(() => {
  // Goes first, so that the reset does not run with a level or a random number faked by the test
  // before.
  vi.restoreAllMocks();
  server = new GameServer();
  role.resetVars();
  role.general.fightForceAttrs = new Protocol_S2C_RankPowerAttriInfo();
  toasts = [];
  for (const list of [shown, events, steps]) {
    // Emptied in place, because the listeners keep writing into these very arrays.
    list.length = 0;
  }
  // Has to be set anew each time, since the restoring above removes it. A text of several pieces
  // is joined, so the tests can compare plain strings.
  vi.spyOn(UIManager.instance, 'showHyperText').mockImplementation((text) => {
    toasts.push(
      typeof text === 'string'
        ? text
        : text.map((piece) => (piece instanceof HyperTextData ? piece.text : piece)).join(''),
    );
  });
});

/**
 * Fields that are not given are sent with their defaults. A later `tell` therefore also sets back
 * what an earlier one has set, such as `talkNum`.
 */
const tell = (values: Partial<Protocol_S2C_ConfidantInfo>) =>
  server.answer(Protocol.S_2_C_CONFIDANT_INFO, { ...new Protocol_S2C_ConfidantInfo(), ...values });
/** Sends a lady's record with her friendship level. */
function know(id: number, dearLv: number, { exp = 0, happyLv = 0, isConfidant = false } = {}) {
  // The level goes into both messages, which have to agree. Without `isConfidant` the list is sent
  // empty, and she is known through her personal record alone.
  const confidants = isConfidant ? [{ ident: id, level: dearLv, happyLv }] : [];
  tell({ confidants });
  const state = { npcId: id, level: dearLv, exp, happyLevel: happyLv, lockTime: 0 };
  server.answer(Protocol.S_2_C_CONFIDANT_PERSONAL_INFO, state);
  // Forgets the panels that the preparation itself has opened.
  shown.length = 0;
  return role.confidant.npcInfoMap.get(id)!;
}
const talk = (npcId: number, op: Talk, ident: number, add_exp = 0, num = 1, happlyLevel = 0) =>
  server.answer(Protocol.S_2_C_CONFIDANT_TALK, { npcId, op, ident, add_exp, num, happlyLevel });
const sent = () => server.requests.map(([id]) => id);

describe('the search', () => {
  test.each([
    [300 | (1 << 31), 300, false],
    [300, 300, true],
    [0, 0, true],
  ])('countdown word %i: %i seconds, to be cleared first: %s', (cdTime, seconds, mustClear) => {
    // The highest bit of `cdTime` says that the countdown need not be cleared first; the seconds
    // are in the bits below. A plain 300 must be cleared, and so must 0.
    tell({ cdTime, npc: [CAI, 0, 24] });
    const { confidant } = role;
    expect([confidant.searchCdTime, confidant.needKillCd]).toEqual([seconds, mustClear]);
    // Two seconds later 300 has become 298, while 0 does not go below zero.
    clock.run(2, 1);
    expect([confidant.searchCdTime, confidant.placeId]).toEqual([Math.max(0, seconds - 2), 1]);
  });

  // The first ten talks are free. The next one costs 6, and each further one 2 more: after 32
  // talks that is 6 + 22 * 2 = 50, which is also the limit, so 60 talks change nothing.
  test.each([
    [9, 0],
    [10, 6],
    [11, 8],
    [32, 50],
    [60, 50],
  ])('after %i talks the next one costs %i', (talkNum, price) => {
    tell({ talkNum });
    expect(role.confidant.getTalkPrice()).toBe(price);
  });

  test('begins anew with each day, and leaves the player where he is', () => {
    const { confidant } = role;
    tell({ talkNum: 12 });
    shown.length = 0;
    // Leaves only what `beginDay` sends, which has to be nothing.
    server.requests.length = 0;
    confidant.beginDay();
    expect([confidant.talkNum, confidant.getTalkPrice(), sent()]).toEqual([0, 0, []]);
    // The window and the mansion may both ask.
    for (const _ of [1, 2]) {
      confidant.lookAgain();
    }
    // Each question gets its answer; neither may open a panel, or the player would be moved from
    // where he is.
    for (const _ of [1, 2]) {
      tell({ surplusLookforCount: 12 });
    }
    expect([confidant.surplusLookforCount, shown]).toEqual([12, []]);
  });

  test('what one of the people gives, he says with words of his own', () => {
    // Takes the second event, so that words picked simply from the first one would fail.
    const [, second] = StaticData.instance.womenJson.getItemById(24)!.Event!;
    server.answer(Protocol.S_2_C_CONFIDANT_NPC_REWARD, { npcId: 24, rewardId: second.ident });
    expect([shown, toasts]).toEqual([[second.content], ['素绢团扇*1']]);
    // The meeting counts as a talk, but he gets no record with a dear level.
    expect([role.confidant.talkNum, role.confidant.npcInfoMap.size]).toEqual([1, 0]);
  });
});

describe('dear levels', () => {
  test('come packed for all at once, and unknown ids are left out', () => {
    // Level and experience share one number, with the level in the lowest eight bits: 2563 = 10 *
    // 256 + 3 is level 3 with 10 points, and 1028 = 4 * 256 + 4 is level 4 with 4. There is no
    // woman 999.
    server.answer(Protocol.S_2_C_CONFIDANT_NPC_INFO, { npcInfo: '12,2563;4,1028;999,1' });
    // An empty text must leave the known records as they are.
    server.answer(Protocol.S_2_C_CONFIDANT_NPC_INFO, { npcInfo: '' });
    const levels = [...role.confidant.npcInfoMap.values()].map((one) => [one.dearLv, one.dearExp]);
    expect(levels).toEqual([
      [3, 10],
      [4, 4],
    ]);
    // The list of confidants contains no experience.
    tell({ confidants: [{ ident: XIN, level: 5, happyLv: 2 }] });
    // The level follows the list, while the 10 points from the packed text survive.
    expect(role.confidant.confidantsMap.get(XIN)).toMatchObject({ dearLv: 5, dearExp: 10 });
  });

  test('rise with talks, several at once, up to the highest', () => {
    const { womanLevelJson } = StaticData.instance;
    // Points that lead up to a level from the one below it.
    const need = (level: number) => womanLevelJson.getExpLimit(level, 1);
    const cai = know(CAI, 3, { exp: 1 });
    // Half of the points count, rounded down: 7 and 6 both give 3, so 1 becomes 4 and then 7.
    talk(CAI, Talk.TALK, 1, 7);
    talk(CAI, Talk.TALK, 1, 6);
    expect([cai.dearExp, cai.upData, toasts]).toEqual([7, [], ['相谈甚欢！亲密 +3', '亲密 +3']]);
    // Exactly enough for two levels. The 7 points from before are left over, and `upData` names
    // both levels reached.
    talk(CAI, Talk.TALK, 1, (need(4) + need(5)) * 2);
    expect([cai.dearLv, cai.dearExp, cai.upData]).toEqual([5, 7, [4, 5]]);
    // Puts her just below the highest level. Reaching it sets the experience to -1, and the
    // leftover points are gone.
    Object.assign(cai, { dearLv: 99, upData: [] });
    talk(CAI, Talk.TALK, 1, need(100) * 2);
    expect([cai.dearLv, cai.dearExp, cai.upData]).toEqual([100, -1, [100]]);
    // Nothing can be added any more, yet it counts as the fifth talk.
    talk(CAI, Talk.TALK, 1, 100);
    expect([cai.dearLv, role.confidant.talkNum, toasts.at(-1)]).toEqual([
      100,
      5,
      '你二人已无话不谈，亲密无可再增',
    ]);
  });

  test('the same gift pleases each in her way', () => {
    // Fixes the choice among several possible lines.
    vi.spyOn(Math, 'random').mockReturnValue(0);
    const zhen = know(ZHEN, 9);
    talk(ZHEN, Talk.LOVE_FAMOUS, PILLOW, 0, 1, 2);
    expect([zhen.expAdd, zhen.isUpHappylv, zhen.talkDesc]).toEqual([
      360,
      true,
      '你从何处寻来的？……罢了，坐吧。',
    ]);
    // Back to the level at which the first gift found her, so the two gifts are compared on equal
    // terms.
    zhen.dearLv = 9;
    talk(ZHEN, Talk.OTHER_FAMOUS, 12);
    expect([zhen.expAdd, zhen.talkDesc]).toEqual([300, '放下吧。心意我知道了。']);
    const cai = know(CAI, 12, { isConfidant: true });
    // Three at once; `expAdd` is the sum for all of them.
    talk(CAI, Talk.FAMOUS, ROUGE, 0, 3);
    expect([cai.expAdd, cai.talkDesc]).toEqual([30, '你的眼光，倒随着官职一道长了。']);
    // Gifts do not count towards the talks of the day.
    expect(role.confidant.talkNum).toBe(0);
  });

  test('have ranks, of which the last is the wife alone while there is one', () => {
    const { confidant } = role;
    // With no wife yet, level 80 is enough for the last rank.
    const cai = know(CAI, 80);
    expect([confidant.getRankVal(cai), confidant.getDearTypeName(cai, true)]).toEqual([
      4,
      '举案齐眉',
    ]);
    // Now another is the wife, and the same level gives one rank less; it comes back when she is
    // the wife herself.
    server.answer(Protocol.S_2_C_CONFIDANT_WIFE, { wifeId: XIN });
    expect(confidant.getRankVal(cai)).toBe(3);
    server.answer(Protocol.S_2_C_CONFIDANT_WIFE, { wifeId: CAI });
    expect(confidant.getRankVal(cai)).toBe(4);
  });
});

test('the first news of the ladies lead to the question who the wife is, so that she never counts as a confidant', () => {
  server.requests.length = 0;
  tell({ confidants: [{ ident: CAI, level: 40, happyLv: 0 }] });
  // The second news must not ask again, so each request appears once below.
  tell({});
  const { C_2_S_CONFIDANT_SYS_INFO: HOME, C_2_S_CONFIDANT_NPC_INFO: LADIES } = Protocol;
  // Other requests may lie between; only the order of these two matters.
  const asked = server.requests.map(([id]) => id).filter((id) => id === HOME || id === LADIES);
  expect(asked).toEqual([HOME, LADIES]);
  // The list names her as a confidant once more before the answer about the home arrives, which
  // has to win.
  tell({ confidants: [{ ident: CAI, level: 40, happyLv: 0 }] });
  server.answer(Protocol.S_2_C_CONFIDANT_SYS_INFO, { wifeId: CAI, childrenNum: 0 });
  expect(role.confidant.npcInfoMap.get(CAI)?.relateType).toBe(WIFE);
});

test('every beauty has words for all that may happen to her, and never the same twice in a row', () => {
  const beauties = Object.values(StaticData.instance.womenJson.json).filter(
    ({ type }) => type === CONFIDANT_NPC_TYPE.BEAUTY,
  );
  for (const { ident } of beauties) {
    const lady = role.confidant.newConfidantData(ident)!;
    // The last topic is her own: for id 4 it is 1004.
    const topics = [1, 2, 11, 12, 13, 14, 1000 + ident];
    // Seven topics at four ranks make 28 lines for each beauty.
    const words = [1, 2, 3, 4].flatMap((rank) =>
      topics.map((topic) => wordsOfTalk(lady, topic, rank)),
    );
    const ends = [Way.BREAK, Way.ZHI_CHI, Way.MO_LU].map((way) => wordsOfBreak(lady, way));
    const greetings = [8, 12, 18, 23].map((hour) => wordsOfWelcome(ident, hour));
    const isGreeter = StaticData.instance.womenJson.getTongQueIds().includes(ident);
    const thanks = [false, true].map((isWife) => wordsOfGift(lady, ROUGE, isWife));
    // Greetings are asked only of those who can be chosen as greeters.
    const all = [
      ...words,
      ...ends,
      ...thanks,
      wordsOfFarewell(lady),
      ...(isGreeter ? greetings : []),
    ];
    expect(all.filter((line) => line === '')).toEqual([]);
    // The choice is random, so it is tried several times. The line has to be stored in `talkDesc`,
    // where the next choice finds what was said last.
    for (let count = 0; count < 5; count++) {
      const former = lady.talkDesc;
      lady.talkDesc = wordsOfTalk(lady, 1, 1);
      expect(lady.talkDesc).not.toBe(former);
    }
  }
});

describe('confidants', () => {
  test('are sorted by rank, then by how dear they are; each has one record in all lists', () => {
    // The levels are 5, 6, 7 and 8 in this order. ZHEN at 6 still comes before XIN at 7, as rank
    // counts first.
    const confidants = [CAI, ZHEN, XIN, 1].map((ident, i) => ({ ident, level: 5 + i, happyLv: 0 }));
    tell({ confidants });
    const { confidant } = role;
    expect(confidant.getConfidantsSort().map(({ id }) => id)).toEqual([1, ZHEN, XIN, CAI]);
    const kinds = [...confidant.confidantsTypeMap].map(([kind, ladies]) => [
      kind,
      ...ladies.map(({ id }) => id),
    ]);
    expect(kinds).toEqual([
      [3, 1, CAI],
      [5, ZHEN],
      [6, XIN],
    ]);
    // The very same object, so a change made through one map is seen in the other.
    expect(confidant.npcInfoMap.get(CAI)).toBe(confidant.confidantsMap.get(CAI));
  });

  // A break costs one level, but not below 0; ZHI_CHI leaves her at 30, and MO_LU brings 30 down
  // to 10. The happy level goes the same way.
  test.each([
    [Way.BREAK, 1, [0, 0]],
    [Way.BREAK, 30, [29, 29]],
    [Way.ZHI_CHI, 30, [30, 30]],
    [Way.MO_LU, 30, [10, 10]],
  ])('who leaves in way %i at level %i keeps %j', (op, level, left) => {
    const cai = know(CAI, level, { happyLv: level, isConfidant: true });
    // With both levels at 30 her share is 330. It must be there first, so that its fall to 0 below
    // means something.
    expect(role.general.fightForceAttrs!.confidantVal).toBe(11 * level);
    server.answer(Protocol.S_2_C_CONFIDANT_FAMOUS_DEAL_WITH, { npcId: CAI, op });
    expect([cai.dearLv, cai.happyLv]).toEqual(left);
    expect([cai.relateType, role.general.fightForceAttrs!.confidantVal]).toEqual([NPC, 0]);
    expect(shown).toEqual([SEARCH_PANEL, expect.stringMatching(/.+/)]);
    // Only the end of the list is compared, as the preparation has sent requests too.
    expect(sent().slice(-3)).toEqual([
      Protocol.C_2_S_MASTER_LOAD_OTHER_SKILL,
      Protocol.C_2_S_CONFIDANT_INFO,
      Protocol.C_2_S_LOAD_ALL_BOSOM_FRIEND_BATTLE,
    ]);
  });

  test('a lock runs out by itself, also behind a new list', () => {
    know(CAI, 20, { isConfidant: true });
    const { confidant } = role;
    // A lock of -1 does not run down. The one of 3 seconds is at 2 after one second, although a
    // new list without lock times came between.
    const locks = [-1, 3].map((lockTime) => {
      server.answer(Protocol.S_2_C_CONFIDANT_BIND, { npcId: CAI, lockTime });
      tell({ confidants: [{ ident: CAI, level: 20, happyLv: 0 }] });
      clock.run(1, 1);
      return confidant.getExpireTime(CAI);
    });
    // Longer than the 2 seconds left: the time stops at 0.
    clock.run(3, 1);
    expect([...locks, confidant.getExpireTime(CAI)]).toEqual([-1, 2, 0]);
  });

  test('their first share of the fight power is no change, a later one is', () => {
    const report = vi.spyOn(role, 'requestChangeFightForce');
    const cai = know(CAI, 20, { isConfidant: true });
    // Becoming a confidant sets the share but reports no change.
    expect([report.mock.calls.length, role.fightEffectItems[2]]).toEqual([0, 1]);
    cai.dearLv = 21;
    role.confidant.getForceValue();
    // The second calculation finds the same value and must not report it again.
    role.confidant.getForceValue();
    expect(report).toHaveBeenCalledOnce();
  });
});

test('the chosen beauty greets the player once, when the city stands and its posters are gone', () => {
  const { CONFIDANT_WELCOME_VIEW, MAIN_CITY_VIEW, MENU_VIEW, PATFACE_VIEW, RIGHT_TOP_BAR_VIEW } =
    ViewModule;
  // The views that count as open. Both spies read this array, so changing it changes the screen.
  const present = [MAIN_CITY_VIEW, PATFACE_VIEW];
  const ui = UIManager.instance;
  vi.spyOn(ui, 'getView').mockImplementation((view) =>
    present.includes(view) ? (Object(view) as never) : null,
  );
  vi.spyOn(ui, 'isOpenOrDue').mockImplementation((view) => present.includes(view));
  const open = vi.spyOn(ui, 'open').mockImplementation(() => {});
  // Asks for the greeting, lets one tick pass and returns how often a view has been opened so far.
  const greetings = () => {
    role.confidant.checkShowWelcome();
    clock.tick();
    return open.mock.calls.length;
  };
  // Nobody has been chosen to greet yet.
  const counts = [greetings()];
  server.answer(Protocol.S_2_C_CONFIDANT_SEND_WELCOME, { setId: 101, ids: [101, 104] });
  // The greeter is known, but the menus are missing; after the next step only the posters are in
  // the way.
  counts.push(greetings());
  present.push(MENU_VIEW, RIGHT_TOP_BAR_VIEW);
  counts.push(greetings());
  // Removes the posters. The greeting opens, and asking once more does not open it again.
  present.splice(1, 1);
  counts.push(greetings(), greetings());
  expect(counts).toEqual([0, 0, 0, 1, 1]);
  expect(open).toHaveBeenCalledWith(CONFIDANT_WELCOME_VIEW);
});

describe('marriage', () => {
  function propose(ret: number, isWilling: boolean): void {
    const open = vi.spyOn(UIManager.instance, 'open').mockImplementation(() => {});
    server.answer(Protocol.S_2_C_CONFIDANT_MARRY_PROMISE, { ret, npcId: CAI });
    // The dialog gets its text as the second argument and the two choices as the fourth and fifth.
    const [, text, , yes, no] = open.mock.lastCall as unknown as [
      0,
      string,
      0,
      () => void,
      () => void,
    ];
    expect(text).toContain('娶蔡文姬为妻');
    (isWilling ? yes : no)();
  }

  // The question appears even if she has refused. His yes then leads to a dialogue but to no
  // request; his no leads to neither.
  test.each([
    ['both are willing', 1, true, 1],
    ['she is not', 0, true, 0],
    ['he is not', 1, false, 0],
  ])('is asked for when %s', (_case, ret, isWilling, requests) => {
    propose(ret, isWilling);
    expect(sent().filter((id) => id === Protocol.C_2_S_CONFIDANT_MARRY)).toHaveLength(requests);
    expect(shown).toHaveLength(isWilling ? 1 : 0);
  });

  test('needs a victory over her guard, whose report is kept', () => {
    const cai = know(CAI, 60, { isConfidant: true });
    // The result is part of the report id, so the victory's report can be told from the defeat's.
    const marry = (ret: number) =>
      server.answer(Protocol.S_2_C_CONFIDANT_MARRY, { ret, npcId: CAI, reportId: `${ret}0b` });
    marry(0);
    expect([role.confidant.getWifeData(), cai.relateType]).toEqual([undefined, CONFIDANT]);
    marry(1);
    expect([role.confidant.getWifeData(), cai.relateType]).toEqual([cai, WIFE]);
    expect(role.confidant.marryReportId).toBe('10b');
    expect(events).toEqual([CONFIDANT_TALK_EVENT.BATTLE_FAIL, CONFIDANT_TALK_EVENT.MARRY_SUCCESS]);
  });

  test('makes the share of a confidant that of a wife, also when her name comes after the list', () => {
    know(CAI, 60, { isConfidant: true });
    // Reduced to whether each share exists, as the amounts depend on the tables.
    const shares = () => {
      const { confidantVal, wifeRate } = role.general.fightForceAttrs!;
      return [confidantVal > 0, wifeRate > 0];
    };
    const before = shares();
    server.answer(Protocol.S_2_C_CONFIDANT_WIFE, { wifeId: CAI });
    expect([before, shares()]).toEqual([
      [true, false],
      [false, true],
    ]);
  });

  // A divorce that is not paid for brings 12 down to 7, a paid one keeps 12, and flag 1 means that
  // it is refused and all stays. News that arrives before the answer must neither prevent the loss
  // nor double it.
  test.each([
    [false, 0, [7, 7], 'nothing'],
    [false, 0, [7, 7], 'no wife'],
    [false, 0, [7, 7], 'her level'],
    [true, 0, [12, 12], 'nothing'],
    [false, 1, [12, 12], 'nothing'],
  ])(
    'ends, paid for: %s, refused: %i, at levels %j, told before: %s',
    (isPaid, flag, levels, told) => {
      know(CAI, 12, { exp: 9, happyLv: 12 });
      server.answer(Protocol.S_2_C_CONFIDANT_WIFE, { wifeId: CAI });
      // Sets the rate first, so the test can see it vanish.
      role.confidant.getWifeForceRate();
      role.confidant.sendConfidantDevice(isPaid);
      if (told === 'no wife') {
        server.answer(Protocol.S_2_C_CONFIDANT_WIFE, { wifeId: 0 });
      }
      if (told === 'her level') {
        tell({ confidants: [{ ident: CAI, level: 7, happyLv: 7 }] });
      }
      server.answer(Protocol.S_2_C_CONFIDANT_DIVORCE, { flag });
      const cai = role.confidant.npcInfoMap.get(CAI)!;
      expect([cai.dearLv, cai.happyLv]).toEqual(levels);
      expect(cai.relateType === WIFE).toBe(flag === 1);
      expect(role.confidant.getIsWife(CAI)).toBe(flag === 1);
      expect(role.general.fightForceAttrs!.wifeRate > 0).toBe(flag === 1);
    },
  );

  // A child comes three seasons later: from season 0 that is winter of the same year, from season
  // 1 the count passes the year's end and gives spring of 201.
  test.each([
    [0, '200年冬'],
    [1, '201年春'],
  ])('a child announced in season %i is due in %s', (season, due) => {
    know(CAI, 60);
    server.answer(Protocol.S_2_C_CONFIDANT_WIFE, { wifeId: CAI });
    Object.assign(GameData.instance, { year: 200, season });
    server.answer(Protocol.S_2_C_CONFIDANT_PREGNANCY, {});
    expect(shown).toEqual([CONFIDANT_PANEL_KEY.PREGNANT_PANEL, expect.stringContaining(due)]);
  });

  test('adds a rate that is higher from level 310 of the player on', () => {
    vi.spyOn(StaticData.instance.wifeEffectJson, 'getEffectVal').mockReturnValue(100);
    know(CAI, 60);
    // An effect of 100 is a rate of 0.1 at level 309; from 310 on it counts one and a half times,
    // which gives 0.15.
    const rates = [309, 310].map((level) => {
      vi.spyOn(role, 'level', 'get').mockReturnValue(level);
      server.answer(Protocol.S_2_C_CONFIDANT_WIFE, { wifeId: CAI });
      role.confidant.getWifeForceRate();
      return role.general.fightForceAttrs!.wifeRate;
    });
    expect(rates).toEqual([0.1, expect.closeTo(0.15)]);
  });
});

describe('a search that goes by itself', () => {
  test('takes the next step a little after each answer, and ends when none comes', () => {
    const { confidant } = role;
    tell({});
    // Without an automatic search an answer leads to no step, however long one waits.
    clock.run(1);
    expect(steps).toEqual([]);
    confidant.isAutoTalking = true;
    tell({});
    // The step does not follow at once: the meeting is shown for 0.8 seconds, which the next
    // second covers.
    expect(steps).toEqual([]);
    clock.run(1);
    expect(steps).toEqual([EventEnum.CONFIDANT_DO_NEXT_AUTO_SEARCH]);
    // No answer has come since, so the limit of 6 seconds is passed.
    clock.run(7);
    expect(steps.slice(1)).toEqual([EventEnum.CONFIDANT_STOP_AUTO_FIND]);
    expect(confidant.isAutoTalking).toBe(false);
  });

  test('ends with the link, and does not come back with it', () => {
    const { confidant } = role;
    confidant.isAutoTalking = true;
    // One tick without the link is enough to end the search; the answer after its return must not
    // schedule a step.
    const link = vi.spyOn(Connection.get(), 'connected', 'get').mockReturnValue(false);
    clock.tick();
    link.mockReturnValue(true);
    tell({});
    clock.run(1);
    expect([confidant.isAutoTalking, steps]).toEqual([false, [EventEnum.CONFIDANT_STOP_AUTO_FIND]]);
  });

  test('pays as the player would by hand, and stops at his last gold', () => {
    tell({ talkNum: CommonConfig.CONFIDANT_TOTAL_TALKS });
    const cai = know(CAI, 0);
    // Sent again because `know` has just set the count back to its default.
    tell({ talkNum: CommonConfig.CONFIDANT_TOTAL_TALKS });
    // The next talk costs 6: with 5 gold it is refused with a toast, with 6 the request goes out.
    const talks = [5, 6].map((gold) => {
      role.gold = gold;
      return role.confidant.doAutoTalk(cai);
    });
    expect([talks, toasts]).toEqual([[false, true], [expect.stringContaining('黄金')]]);
    expect(server.requests.at(-1)).toEqual([
      Protocol.C_2_S_CONFIDANT_TALK,
      { npcId: CAI, ident: 0, num: 1 },
    ]);
  });

  test('is set up as the player left it', () => {
    const choice = { isNpc: true, count: 5, nList: [24, 25], cList: [101] };
    Object.assign(role.confidant.autoCache, choice);
    // A key that the model does not know has to survive the saving.
    const blob: Record<string, unknown> = { confidant: { later: 1 } };
    role.confidant.autoCache.saveTavernData(blob);
    const { cList, nList } = choice;
    // Switches and numbers are saved as texts, the lists as they are.
    expect(blob.confidant).toEqual({
      later: 1,
      isNpc: '1',
      isConfidant: '0',
      count: '5',
      cList,
      nList,
    });
    // Missing settings leave the defaults. The role is reset each time, so the last round can get
    // the choice only from the saved text.
    for (const confidant of [null, undefined, blob.confidant]) {
      role.resetVars();
      server.answer(Protocol.S_2_C_GAME_CONFIG, { config_info: JSON.stringify({ confidant }) });
      expect(role.confidant.autoCache).toMatchObject(confidant ? choice : { count: 0, nList: [] });
    }
  });
});
