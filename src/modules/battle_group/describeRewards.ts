/*
 * Turns the rewards of a team battle into lines of text for the player. Entries with a rewardAry
 * belong to one member each and count only if he is the player, whereas plain rewards are all
 * listed.
 */
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import type BattleReportGroup from '@/utils/BattleReportGroup';
import type { BattleRewardGroup, Reward } from '@/utils/BattleReportGroup';
import { getText } from '@/utils/getText';
import { findPlayer } from './findPlayer';

/** The player's rewards for a team battle, a line for each thing. */
export function describeRewards(group: BattleReportGroup): string[] {
  const player = findPlayer(group);
  // The index of a reward runs through both teams, attackers first: with two attackers, 2 is the
  // first defender.
  const members = [...group.atkTeam.teamInfoAry, ...group.defTeam.teamInfoAry];
  const lines: string[] = [];
  for (const reward of group.battleRewardAry) {
    if (!('rewardAry' in reward)) {
      // Between servers the report tells of the player's own rewards alone.
      lines.push(describe(reward));
    } else if (player && members[reward.atkIndex] === player) {
      return describeGroup(reward);
    }
  }
  return lines;
}

function describeGroup({ rewardAry, towerOrder, equipId }: BattleRewardGroup): string[] {
  const lines = rewardAry.map(describe);
  if (towerOrder > 0) {
    lines.push(`${getText('battle.group.text12')}${getText('battle.group.text14')}*${towerOrder}`);
  }
  // Zero means no item; an id without an entry leaves the text without a name.
  if (equipId !== 0) {
    const name = StaticData.instance.equipment.getItemById(equipId)?.name ?? '';
    lines.push(getText('battle.group.text13') + name);
  }
  return lines;
}

function describe({ type, nums }: Reward): string {
  return getCostInfo(type, nums).desc;
}
