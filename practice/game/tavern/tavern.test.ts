/*
 * Plays the tavern through its requests and checks prices, the choice of guests, teaching and the
 * winning of special generals. `begin` starts a player with an exact amount of gold and hands out
 * helpers that send a request and read its answer. Guests are drawn at random, so some tests
 * repeat the draw many times, and others let `meet` go on until somebody suitable sits there.
 */
import { play } from '@test/playFeatures';
import { afterEach, expect, test, vi } from 'vitest';
import { TAVERN_NPC_TYPE as Type } from '@/core/enum/TavernEnum';
import { EFFECT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import type { AnswerId } from '@/network/protocol/Protocol';
import { Protocol } from '@/network/protocol/Protocol';
import type { TavernNpcInfo } from '@/network/protocol/ProtocolTavern';
import { GeneralJson } from '@/static_data/GeneralJson';
import generals from '../general/generals.feature';
import { table } from '../table';
import tavern from './tavern.feature';
import { people } from './tavernGuests';

const { json: generalRows } = table(GeneralJson);

afterEach(() => vi.restoreAllMocks());

function begin({ isVeteran = true, gold = 0 } = {}) {
  const { player, ask } = play([generals, tavern], isVeteran);
  player.goods.add(Kind.GOLD, gold - player.goods.get(Kind.GOLD));
  const read = <Answer extends object>(answers: ReturnType<typeof ask>, id: AnswerId<Answer>) =>
    answers.get(id) as Answer | undefined;
  const look = () =>
    read(ask(Protocol.C_2_S_TAVERN_LOAD_TAVERN_INFO, {}), Protocol.S_2_C_TAVERN_LOAD_TAVERN_INFO)!;
  const talk = ({ npcId: id, npcType }: TavernNpcInfo) =>
    read(
      ask(Protocol.C_2_S_TAVERN_TALK_WITH_NPC, { id, npcType }),
      Protocol.S_2_C_TAVERN_TALK_WITH_NPC,
    );
  const drink = () => ask(Protocol.C_2_S_TAVERN_INVITE_FOR_DRINK, {});
  /** Replaces the guests until one of them fits. */
  const meet = (isMeant: (guest: TavernNpcInfo) => boolean) => {
    // Drinks beyond the free ones cost gold, and an unpaid drink would leave the guests as they
    // are, so that the loop could not end.
    player.goods.add(Kind.GOLD, 100_000);
    for (;;) {
      const guest = look().npcInfos.find(isMeant);
      if (guest) return guest;
      drink();
    }
  };
  return { player, ask, read, look, talk, drink, meet, gold: () => player.goods.get(Kind.GOLD) };
}

test('six talks and five drinks of a day are free; then each has its price, or does not happen', () => {
  const { player, look, talk, drink, gold } = begin({ gold: 12 });
  const known = look().npcInfos.map(({ npcId }) => npcId);
  // Guests are sorted by falling type, so the last one has the lowest type in the room. Seven
  // guests less six talks leave one.
  for (let count = 0; count < 6; count++) talk(look().npcInfos.at(-1)!);
  expect([gold(), look().talkCounts, look().npcInfos.length]).toEqual([12, 6, 1]);
  player.goods.add(Kind.GOLD, 12 - gold());

  talk(look().npcInfos[0]);
  // The seventh talk costs 2, which takes 12 down to 10.
  expect([gold(), look().talkCounts, look().npcInfos.length]).toEqual([10, 7, 0]);
  for (let count = 0; count < 5; count++) drink();
  expect(gold()).toBe(10);
  // The sixth drink takes the remaining 10. The next one cannot be paid, so the guests read in
  // between must still be there.
  drink();
  const { npcInfos } = look();
  drink();
  expect([gold(), look().npcInfos]).toEqual([0, npcInfos]);
  // A teacher who has finished before says goodbye for free.
  const stranger = npcInfos.find(({ npcId }) => !known.includes(npcId))!;
  // With no gold left the talk fails, and a guest from outside the first group cannot pass for the
  // teacher of an earlier talk.
  expect(talk(stranger)).toMatchObject({ res: 0, talkCounts: 7 });
  expect(look().npcInfos).toEqual(npcInfos);
});

test('nobody sits there twice, comes again at once, or serves the player already', () => {
  const { player, look, drink } = begin({ gold: 100_000 });
  const own = player.generals.map(({ name }) => name);
  for (let count = 0; count < 50; count++) {
    const former = look().npcInfos;
    drink();
    const keys = [...former, ...look().npcInfos].map(({ npcId, npcType }) => `${npcId}:${npcType}`);
    // Seven guests before and seven after a drink make 14 different keys if nobody stays and
    // nobody sits there twice.
    expect(new Set(keys).size).toBe(14);
    const generals = look().npcInfos.filter(({ npcType }) => npcType === Type.GENERAL);
    expect(generals.filter(({ npcId }) => own.includes(generalRows[npcId].name))).toEqual([]);
  }
});

test('what a god teaches goes to whom the player names, but never beyond what he can learn', () => {
  const { player, ask, read, talk, meet } = begin();
  const { goods } = player;
  const general = player.generals[0];
  Object.assign(general, { reincarnation_times: 2, tavern_add_leader: 0 });
  const god = meet(
    ({ npcId, npcType }) => npcType === Type.GOD && people.json[npcId].name === '黄石公',
  );
  const before = goods.get(Kind.LEADERTAVERN);
  talk(god);
  expect(goods.get(Kind.LEADERTAVERN)).toBe(before + 5);
  // A goodbye brings nothing more.
  expect(talk(god)).toMatchObject({ res: 1 });
  expect(goods.get(Kind.LEADERTAVERN)).toBe(before + 5);

  const teach = () =>
    read(
      ask(Protocol.C_2_S_TAVERN_ALLOCATE_POINTS, { generalId: general.id, ...god }),
      Protocol.S_2_C_TAVERN_ALLOCATE_POINTS,
    );
  expect(teach()).toMatchObject({ addType: EFFECT_TYPE.LEADER, totalPoints: 5 });
  // The first success used up the lesson, so the same request now gives nothing.
  expect(teach()).toMatchObject({ addType: 0, totalPoints: 0 });

  const give = (addNum: number) =>
    read(
      ask(Protocol.C_2_S_TAVERN_ATTRI_ADD, {
        generalId: general.id,
        attriType: EFFECT_TYPE.LEADER,
        addNum,
      }),
      Protocol.S_2_C_TAVERN_ATTRI_ADD,
    )?.addNum;
  // Starting from 5, these requests aim at 0, 25, 20 and 25, and just the one that reaches 20 is
  // accepted.
  expect([give(-5), give(20), give(15), give(5)]).toEqual([0, 0, 15, 0]);
  // The talk brought 5 points, and 5 + 15 were spent: before + 5 - 20 = before - 15.
  expect([general.tavern_add_leader, goods.get(Kind.LEADERTAVERN)]).toEqual([20, before - 15]);
});

test('a special general joins once he has been won, and comes no more', () => {
  const { player, look, talk, meet } = begin();
  const isSpecial = ({ npcType }: TavernNpcInfo) => npcType === Type.PERMANENT;
  const special = meet(isSpecial);
  const stateOf = () => look().immNpcs.find(({ npcId }) => npcId === special.npcId);
  const recruits = player.recruits.size;
  // A talk adds 10 to 20, so a special general without any progress takes 5 to 10 talks. He leaves
  // after each of them and has to be met again.
  while (!stateOf()?.isRecruited) talk(meet(({ npcId }) => npcId === special.npcId));
  expect(stateOf()).toMatchObject({ recruitCount: 100, isRecruited: 1 });
  expect(player.recruits.size).toBeGreaterThan(recruits);
});

test('gods and special generals do not come to newcomers', () => {
  const { look, drink, ask } = begin({ isVeteran: false, gold: 10_000 });
  for (let count = 0; count < 40; count++) {
    drink();
    const types = look().npcInfos.map(({ npcType }) => npcType);
    expect(types.every((type) => type <= Type.GENERAL || type === Type.BACK)).toBe(true);
  }
  const { npcInfos } = look();
  // Forty drinks at 10 each have filled the progress to its cap of 100. As the god function is
  // closed to this player, the request may neither spend it nor change the guests.
  ask(Protocol.C_2_S_TAVERN_REQUEST_IMMORTAL, {});
  expect(look()).toMatchObject({ immortal: 100, npcInfos });
});
