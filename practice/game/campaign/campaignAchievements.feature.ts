/*
 * Turns recorded victories into points for a chapter and pays out a reward once enough points are
 * there. Points are never stored: they are added up from the victories at each request, while
 * `drawn` remembers which rewards were taken. For a veteran account the set-up invents past
 * victories from `player.beaten`, so that must be filled before this feature starts.
 */
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { CampaignJson } from '@/static_data/CampaignJson';
import { feature } from '../feature';
import { table } from '../table';
import { mapOf } from './chapters';
import { noteVictory, victoriesOver } from './victories';

const chapters = table(CampaignJson);

/** Achievements of the chapters, and their rewards. */
export default feature((player, { on, send, gain }) => {
  const drawn = new Map<number, Set<number>>();
  if (player.isVeteran) rememberFights();

  // An achievement counts in full or not at all: with 9 of 10 needed victories it adds nothing.
  const scoreIn = (chapter: number): number =>
    chapters
      .getCampaignChallengeById(chapter)
      .filter(
        ({ objectId, times }) => (victoriesOver(player, chapter, objectId)?.times ?? 0) >= times,
      )
      .reduce((sum, { score }) => sum + score, 0);

  on(Protocol.C_2_S_LOAD_ACHIEVEMENT, ({ instance_id }) => {
    const beaten = [...(player.beaten.get(instance_id) ?? [])];
    send(Protocol.S_2_C_LOAD_ACHIEVEMENT, {
      instance_process: mapOf(instance_id)?.getCampaignProgress(beaten) ?? 0,
      cur_score: scoreIn(instance_id),
      reward_list: [...(drawn.get(instance_id) ?? [])],
      npc_list: beaten.flatMap((npc_id) => {
        // An enemy can be beaten without a recorded victory; he is then left out of the list, as
        // flatMap drops the empty array.
        const victories = victoriesOver(player, instance_id, npc_id);
        return victories ? { npc_id, rank: victories.grade, times: victories.times } : [];
      }),
    });
  });
  on(Protocol.C_2_S_DRAW_ACHIEVE_REWARD, ({ instance_id, start_score }) => {
    const before = drawn.get(instance_id) ?? new Set();
    const reward = chapters
      .getCampaignRewardById(instance_id)
      .find(({ needScore }) => needScore === start_score);
    // `start_score` names the reward by its needed score, so a value that matches no reward is
    // refused like one already drawn or not yet reached.
    const isDue = reward && !before.has(start_score) && scoreIn(instance_id) >= start_score;
    if (isDue) {
      drawn.set(instance_id, before.add(start_score));
      gain(reward);
    }
    const result = isDue ? ServerRetEnum.SUCCESS : ServerRetEnum.FAILED;
    send(Protocol.S_2_C_DRAW_ACHIEVE_REWARD, { result });
  });

  /** Adds the victories of a veteran account. */
  function rememberFights(): void {
    for (const [chapter, enemies] of player.beaten) {
      for (const id of enemies) {
        // Derived from the id, so the numbers are the same at every start. Id 79 gives 553 % 19 =
        // 2, so 10 victories, each with grade 1 + 79 % 4 = 4.
        const times = 8 + ((id * 7) % 19);
        for (let fight = 0; fight < times; fight++) noteVictory(player, chapter, id, 1 + (id % 4));
      }
    }
  }
});
