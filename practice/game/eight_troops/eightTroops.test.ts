/*
 * Plays the feature through its messages and checks the answers: the order in which fronts can be
 * attacked, the single payment of rewards, the invitation and the ranking. The first test starts
 * from the veteran's prepared progress, the others from a beginner who is raised by enlarging his
 * main city.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_EightTroops_LoadRank } from '@/network/protocol/ProtocolEightTroops';
import campaign from '../campaign/campaign.feature';
import formations from '../formation/formations.feature';
import eightTroops from './eightTroops.feature';

/** Highest difficulty, of whose fronts a veteran account has passed three. */
const level = 4;
/**
 * Has to be the chapter of the difficulty above, or every attack would be refused.
 */
const instanceId = 174;
/** Ids of an inner gate behind an open outer one, and of one behind a closed one. */
const [OPEN, CLOSED] = [17402, 17408];

test('fronts fall one behind another, and each gives its reward once, also after a reset', () => {
  const { player, ask } = play([formations, campaign, eightTroops], true);
  const enter = () =>
    ask(Protocol.C_2_S_EIGHT_TROOS_ENTRY, { level }).get(Protocol.S_2_C_EIGHT_TROOS_ENTRY);
  const fight = (npcId: number) =>
    ask(Protocol.C_2_S_EIGHT_TROOS_BATTLE, { level, fronts: 0, instanceId, npcId, bShow: 0 }).get(
      Protocol.S_2_C_EIGHT_TROOS_BATTLE,
    );
  const claimAll = () =>
    ask(Protocol.C_2_S_EIGHT_TROOS_REWARD_ONEKEY, { level }).get(
      Protocol.S_2_C_EIGHT_TROOS_REWARD_ONEKEY,
    );
  expect(enter()).toMatchObject({ outFront: 3, inFront: 0, fronts: [1, 2, 3], buffs: [1, 2] });
  // A refused attack is answered with a different message, so the expected one is missing.
  expect(fight(CLOSED)).toBeUndefined();
  const orders = player.goods.get(Kind.ORDERS);
  expect(fight(OPEN)).toEqual({ level, front: 5, times: 1, isWin: 1 });
  expect(orders - player.goods.get(Kind.ORDERS)).toBe(1);
  // The veteran has taken no rewards at this difficulty, so fronts 1 to 3 are paid together with
  // the newly won front 5.
  expect(claimAll()).toMatchObject({ fronts: [1, 2, 3, 5] });
  const reset = ask(Protocol.C_2_S_EIGHT_TROOS_RESET, { level });
  expect(reset.get(Protocol.S_2_C_EIGHT_TROOS_RESET)).toMatchObject({
    fronts: [],
    buffs: [],
    rewards: [1, 2, 3, 5],
  });
  expect(claimAll()).toMatchObject({ fronts: [] });
});

test('a beginner is not let in; he is called once his city is large enough', async () => {
  const { player, ask, logIn } = play([campaign, eightTroops]);
  // The map is kept, because messages sent after the request are looked up in it as well.
  const answers = ask(Protocol.C_2_S_EIGHT_TROOS_ENTRY, { level: 1 });
  logIn();
  expect(answers.size).toBe(0);
  player.buildings.set(BuildEnum.MAIN_CITY, 20);
  player.deeds.add('build');
  // Gives pending microtasks a turn before the invitation is looked for.
  await Promise.resolve();
  expect(answers.has(Protocol.S_2_C_ACTIVITY_DAY)).toBe(true);
});

test('the ranking names who has beaten a front, also after a reset', () => {
  const { player, ask } = play([campaign, eightTroops]);
  player.buildings.set(BuildEnum.MAIN_CITY, 20);
  /** The weakest stand on the last page. */
  const isRanked = () => {
    const last = ask(Protocol.C_2_S_EIGHT_TROOS_LOAD_RANK, {}).get(
      Protocol.S_2_C_EIGHT_TROOS_SUB_RANK,
    ) as Protocol_S2C_EightTroops_LoadRank;
    return last.players.some(({ name }) => name === player.name);
  };
  // With no front passed the score is 0, and such players are left out.
  expect(isRanked()).toBe(false);
  // One beaten enemy at the first difficulty gives a score of 10 * 1 + 1 = 11.
  player.beaten.set(171, new Set([17101]));
  ask(Protocol.C_2_S_EIGHT_TROOS_RESET, { level: 1 });
  // The round is empty after the reset, yet the noted score keeps the name in the list.
  expect([player.beaten.get(171)?.size, isRanked()]).toEqual([0, true]);
});
