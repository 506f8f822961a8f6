/*
 * Follows one chapter from its first victories to a drawn reward. Victories are noted directly
 * instead of being fought, so the counts and grades are exact.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import campaign from './campaign.feature';
import achievements from './campaignAchievements.feature';
import { noteVictory } from './victories';

const CHAPTER = 1;
/** Ids of two enemies; ten victories over the first one give 10 of the 20 points for silver. */
const [ONE, OTHER] = [79, 80];

test('victories bring points, and points one reward each', () => {
  const { player, ask } = play([campaign, achievements]);
  const record = () =>
    ask(Protocol.C_2_S_LOAD_ACHIEVEMENT, { instance_id: CHAPTER }).get(
      Protocol.S_2_C_LOAD_ACHIEVEMENT,
    );
  const claim = () =>
    ask(Protocol.C_2_S_DRAW_ACHIEVE_REWARD, { instance_id: CHAPTER, start_score: 20 }).get(
      Protocol.S_2_C_DRAW_ACHIEVE_REWARD,
    );
  // Both enemies are beaten, but the second has no noted victories yet and so must not appear in
  // `npc_list`.
  player.beaten.set(CHAPTER, new Set([ONE, OTHER]));
  // The grades run 5, 4, 3 and start again, ending with 5; the expected rank 3 shows that the best
  // grade is kept, not the last.
  for (let fight = 0; fight < 10; fight++) noteVictory(player, CHAPTER, ONE, 5 - (fight % 3));
  expect(record()).toMatchObject({
    cur_score: 10,
    reward_list: [],
    npc_list: [{ npc_id: ONE, rank: 3, times: 10 }],
  });
  expect(claim()).toMatchObject({ result: 1 });
  // These victories raise the score from 10 to 30, above the 20 needed.
  for (let fight = 0; fight < 15; fight++) noteVictory(player, CHAPTER, OTHER, 1);
  const silver = player.goods.get(Kind.COIN);
  // The second claim fails, so the silver is paid once.
  expect([claim(), claim()]).toMatchObject([{ result: 0 }, { result: 1 }]);
  expect(player.goods.get(Kind.COIN) - silver).toBe(7000);
  expect(record()).toMatchObject({ cur_score: 30, reward_list: [20] });
});
