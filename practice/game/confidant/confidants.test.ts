/*
 * Plays the confidant features for one simulated player and checks the answers and the player's
 * state after each request. Every test starts with begin, which sets up the account and returns
 * helpers that send one kind of request each. A refused request shows as a missing answer, or as a
 * result code for marriage and divorce. Most steps build on the gold, levels and clock left by the
 * ones before, so their order matters.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CommonConfig } from '@/core/config/CommonConfig';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { CONFIDANT_NPC_TYPE, CONFIDANT_BREAK_TYPE as Way } from '@/core/enum/ConfidantEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { AnswerId } from '@/network/protocol/Protocol';
import { Protocol } from '@/network/protocol/Protocol';
import { WomenJson } from '@/static_data/WomenJson';
import formations from '../formation/formations.feature';
import { table } from '../table';
import bonds from './confidantBonds.feature';
import search from './confidantSearch.feature';
import talks from './confidantTalks.feature';
import { Lady } from './Lady';
import marriage from './marriage.feature';

const women = table(WomenJson);
/** Milliseconds of a day of the tables on the practice server. */
const DAY = 86_400_000 / 60;
/** Ids of 蔡文姬, who likes to talk, and of 张星彩, who likes rare gifts. */
const [CAI, XING_CAI] = [4, 101];
/**
 * Sub-ids of goods of Kind.RARE, which the gift tests hand over as the ident of a talk.
 */
const [BEST, RARE, COMMON] = [14, 12, 1];
/** Id of 绸缎商. */
const MERCHANT = 24;

// Time moves only when a test advances it, so waits and birth times can be compared exactly.
beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.restoreAllMocks());

/** Logs in a lord who has just reached the gate, or a veteran. */
function begin({ gold = 0, isVeteran = false } = {}) {
  const { player, ask, logIn } = play([formations, bonds, search, talks, marriage], isVeteran);
  const { courtship, goods } = player;
  if (!isVeteran) player.buildings.set(BuildEnum.MAIN_CITY, CommonConfig.CONFIDANT_LIMIT);
  // Adds the difference to what the account starts with, so that it holds exactly the requested
  // gold.
  goods.add(Kind.GOLD, gold - goods.get(Kind.GOLD));

  const read = <Answer extends object>(answers: ReturnType<typeof ask>, id: AnswerId<Answer>) =>
    answers.get(id) as Answer | undefined;
  const look = () => read(ask(Protocol.C_2_S_CONFIDANT_INFO, {}), Protocol.S_2_C_CONFIDANT_INFO)!;
  /** Places a lady with a friendship level where the player searches. */
  const meet = (id: number, dearLv = 0) => {
    // She becomes the only one present, so a talk with another id can be used as a refused case.
    courtship.people = [id];
    return Object.assign(courtship.meet(id) ?? new Lady(women.json[id]), { dearLv, dearExp: 0 });
  };
  // An ident of 0 means a talk without a gift, and a num of -1 ends the meeting.
  const talk = (npcId: number, ident = 0, num = 1) =>
    read(ask(Protocol.C_2_S_CONFIDANT_TALK, { npcId, ident, num }), Protocol.S_2_C_CONFIDANT_TALK);
  const deal = (npcId: number, op: Way) =>
    ask(Protocol.C_2_S_CONFIDANT_FAMOUS_DEAL_WITH, { npcId, op }).has(
      Protocol.S_2_C_CONFIDANT_FAMOUS_DEAL_WITH,
    );
  look();
  return { player, ask, logIn, read, look, meet, talk, deal, gold: () => goods.get(Kind.GOLD) };
}

test('a search leads to others elsewhere, after a while by chance, at once for gold', () => {
  const { ask, look, gold } = begin({ gold: 25 });
  const former = look();
  expect(former.npc.length).toBeGreaterThanOrEqual(4);
  for (const id of former.npc) {
    const { type, scene } = women.json[id];
    // Scene 0 marks people who can turn up at any place; the others must belong to the place
    // found.
    expect([0, former.placeId]).toContain(scene);
    if (type === CONFIDANT_NPC_TYPE.PEOPLE) expect(id).not.toBe(8);
  }
  ask(Protocol.C_2_S_CONFIDANT_SEARCH, {});
  const next = look();
  expect(next).toMatchObject({ cdTime: 10, surplusLookforCount: 11 });
  expect(next.placeId).not.toBe(former.placeId);
  ask(Protocol.C_2_S_CONFIDANT_SEARCH, {});
  // A second free search during the wait changes nothing, neither the place nor the count.
  expect(look()).toEqual(next);

  const searchForGold = () =>
    ask(Protocol.C_2_S_CONFIDANT_ADVANCED_SEARCH, {}).has(Protocol.S_2_C_CONFIDANT_ADVANCED_SEARCH);
  // The first paid search takes 20 of the 25 gold and ignores the wait; the 5 left cannot pay for
  // another.
  expect([searchForGold(), searchForGold(), gold()]).toEqual([true, false, 5]);
  vi.advanceTimersByTime(10_000);
  expect(look().cdTime).toBeLessThan(0);
});

test('ten talks of a day are free; a talk that cannot be paid for, or with somebody elsewhere, is none', () => {
  const { player, look, meet, talk, gold } = begin({ gold: 13 });
  const lady = meet(CAI);
  expect(talk(CAI + 1)).toBeUndefined();
  for (let count = 0; count < 10; count++) expect(talk(CAI)).toBeDefined();
  // Ten free talks leave the 13 gold untouched and raise happyLv to 1.
  expect([gold(), look().talkNum, lady.happyLv]).toEqual([13, 10, 1]);
  expect(talk(CAI)).toBeDefined();
  const { dearExp } = lady;
  // The eleventh talk cost 6, from 13 to 7. The twelfth is refused, so gold, count and experience
  // stay as they were. The elements are evaluated from left to right, so the talk happens before
  // the values are read.
  expect([talk(CAI), gold(), look().talkNum, lady.dearExp]).toEqual([undefined, 7, 11, dearExp]);
  // The player says goodbye.
  talk(CAI, -1);
  expect([player.courtship.isHere(CAI), look().npc]).toEqual([false, [0]]);
});

test('whoever of the people has given something is gone', () => {
  const { ask, look, meet } = begin();
  meet(MERCHANT);
  const visit = () =>
    ask(Protocol.C_2_S_CONFIDANT_NPC_REWARD, { npcId: MERCHANT }).has(
      Protocol.S_2_C_CONFIDANT_NPC_REWARD,
    );
  // The successful visit counts as a talk of the day; the refused one does not.
  expect([visit(), visit(), look().talkNum]).toEqual([true, false, 1]);
});

// Columns are the title, the lady, her friendship level, the gift and the expected op, where null
// stands for a refusal.
test.each([
  ['a stranger takes no gifts', CAI, 9, COMMON, null],
  ['a friend does', CAI, 10, COMMON, 1],
  ['a lady of the pavilion takes rare ones first', XING_CAI, 9, COMMON, null],
  ['also others than she likes best', XING_CAI, 9, RARE, 3],
  ['but those with joy', XING_CAI, 9, BEST, 2],
])('%s', (_name, id, level, gift, op) => {
  const { player, meet, talk } = begin();
  player.goods.add(Kind.RARE, 2, gift);
  const lady = meet(id, level);
  // Ladies of the pavilion are always present.
  if (id === XING_CAI) player.courtship.people = [];
  expect(talk(id, gift, 2)?.op ?? null).toBe(op);
  // Experience may start again at a new level, so a higher level also proves that the gift worked.
  expect(lady.dearExp > 0 || lady.dearLv > level).toBe(op !== null);
  // An accepted talk uses up both gifts, so the next one fails for lack of them; after a refusal
  // both remain and the lady refuses again.
  expect([player.goods.get(Kind.RARE, gift), talk(id, gift)]).toEqual([op ? 0 : 2, undefined]);
});

test('friends become confidants while there is room, and leave in three ways unless they are locked', () => {
  const { player, ask, meet, deal, gold } = begin({ gold: 60 });
  const lady = meet(CAI, 9);
  expect(deal(CAI, Way.BE_CONFIDANT)).toBe(false);
  Object.assign(lady, { dearLv: 30, happyLv: 30 });
  // Ten others fill all the places, so even a friend of level 30 is turned down until one leaves.
  for (let id = 200; id < 210; id++) player.confidants.add(id);
  expect(deal(CAI, Way.BE_CONFIDANT)).toBe(false);
  player.confidants.delete(200);
  expect([deal(CAI, Way.BE_CONFIDANT), deal(CAI, Way.BE_CONFIDANT)]).toEqual([true, false]);
  expect(player.powerShares.confidantVal).toBeGreaterThan(0);

  // Each call switches the lock: -1 means locked, and unlocking starts a wait of 1440 seconds, one
  // practice day, during which she still cannot leave.
  const bind = () => ask(Protocol.C_2_S_CONFIDANT_BIND, { npcId: CAI });
  const lockTime = () => [...bind().values()];
  expect(lockTime()).toEqual([{ npcId: CAI, lockTime: -1 }]);
  expect(deal(CAI, Way.BREAK)).toBe(false);
  expect(lockTime()).toEqual([{ npcId: CAI, lockTime: 1440 }]);
  expect(deal(CAI, Way.BREAK)).toBe(false);
  vi.advanceTimersByTime(DAY);

  // She is added again before each way, since a successful one removes her; after a refusal this
  // changes nothing.
  const levels = [Way.ZHI_CHI, Way.ZHI_CHI, Way.BREAK, Way.MO_LU].map((way) => {
    player.confidants.add(CAI);
    return [deal(CAI, way), lady.dearLv, gold()];
  });
  // The first ZHI_CHI costs 50 of the 60 gold and keeps level 30, and the second cannot be paid
  // for. BREAK costs one level, and MO_LU drops her to 10.
  expect(levels).toEqual([
    [true, 30, 10],
    [false, 30, 10],
    [true, 29, 10],
    [true, 10, 10],
  ]);
  expect([lady.happyLv, player.powerShares.confidantVal]).toEqual([10, 0]);
});

test('the matchmaker names a dear confidant; who beats her guard has a wife, and in time a child to wait for', () => {
  const { player, ask, read, meet, talk, gold } = begin({ gold: 100_000, isVeteran: true });
  // The marriage feature gives a veteran a wife and a pregnancy at the start; both are cleared to
  // begin unmarried.
  Object.assign(player, { wife: 0, birthAt: 0 });
  // From level 80 the lady agrees without a roll, so only the proposal itself depends on chance.
  meet(CAI, 80);
  const marry = () =>
    read(ask(Protocol.C_2_S_CONFIDANT_MARRY, { ret: 1 }), Protocol.S_2_C_CONFIDANT_MARRY)?.ret;
  expect(marry()).toBe(0);
  // Makes the one-in-five roll for a proposal succeed.
  vi.spyOn(Math, 'random').mockReturnValue(0);
  talk(CAI);
  expect(player.courtship.promise).toEqual({ id: CAI, isWilling: true });
  vi.restoreAllMocks();
  vi.useFakeTimers();
  // The second request fails because the first has used up the promise.
  expect([marry(), player.wife, marry()]).toEqual([1, CAI, 0]);
  expect(player.powerShares.wifeRate).toBeGreaterThan(0);

  talk(CAI);
  // The talk falls within the two days after the wedding, too early for a pregnancy.
  expect(player.birthAt).toBe(0);
  vi.advanceTimersByTime(2 * DAY);
  talk(CAI);
  expect(player.birthAt).toBe(Date.now() + 3 * DAY);

  const divorce = (useGold: number) =>
    read(ask(Protocol.C_2_S_CONFIDANT_DIVORCE, { useGold }), Protocol.S_2_C_CONFIDANT_DIVORCE);
  const before = gold();
  // Flag 1 is a failure, here because she is pregnant; flag 0 is success.
  expect(divorce(0)).toEqual({ flag: 1 });
  player.birthAt = 0;
  expect([divorce(0), player.courtship.find(CAI)?.dearLv]).toEqual([{ flag: 0 }, 75]);
  // The last request fails for want of a wife. The 100 gold covers all three requests, so only the
  // successful one was charged.
  expect([divorce(0), before - gold()]).toEqual([{ flag: 1 }, 100]);
  expect([player.wife, player.powerShares.wifeRate]).toEqual([0, 0]);
});
