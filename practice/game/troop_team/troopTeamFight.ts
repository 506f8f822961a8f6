/*
 * Carries a team from its last check to the spoils. Members who cannot fight are sent away first,
 * then the armies and possible shares are prepared, the fight is run, and its results are applied
 * to the members one by one. Armies, shares and losses are matched by a member's place in the
 * team, and lords without a service take part without receiving messages or spoils.
 */
import { BattleReportTypeEnum, BattleResultEnum } from '@/core/enum/BattleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { spoilsOf } from '@/rules/campaignFights';
import { meritOfTeamFight } from '@/rules/troopTeams';
import type { RewardRow } from '@/static_data/RewardRow';
import { BattleGroupTypeEnum, type BattleRewardGroup } from '@/utils/BattleReportGroup';
import { armyOf } from '../../battle/armies';
import { comeHome, showBattle } from '../afterBattle';
import { bookVictory, gradeOf, tellDrops, withFestival } from '../campaign/campaignVictories';
import { noteFight } from '../campaign/enemyFights';
import type { Service } from '../feature';
import type { Player } from '../Player';
import { isBeaten, obstacleOf, type Quarry } from './quarries';
import type { TroopTeam, TroopTeams } from './TroopTeams';

/** Runs a team's fight and removes the team. Players see the fight and get their shares. */
export function marchOut(team: TroopTeam, teams: TroopTeams, { battlefield }: Service): void {
  leaveBehind(team, teams);
  const { leader, quarry } = team;
  // The copy fixes the order by which armies, shares and outcome.attackers are matched further
  // down.
  const members = [...team.members];
  // Returning here means that no fight takes place and no order is charged.
  if (members.length < quarry.rules.minPlayer) return;
  teams.dissolve(team);

  const { chapter, npcId, enemy } = quarry;
  const armies = members.map((member) => armyOf(member));
  // Drops are random, so they are drawn once: the report and the later payment must show the same
  // items.
  const shares = members.map((member) => (teams.serviceOf(member) ? shareOf(member, quarry) : []));
  const outcome = battlefield.fightTeams(
    { name: leader.name, armies },
    { name: enemy.npc.name, armies: enemy.armies },
    {
      kind: BattleGroupTypeEnum.BATTLE_NEW_INSTANCE,
      // The index from flatMap becomes atkIndex. Empty shares vanish without shifting the others,
      // so players at places 0 and 2 keep these numbers around a simulated lord at 1.
      rewards: (result) => (result === BattleResultEnum.WIN ? shares.flatMap(writeShare) : []),
    },
  );
  const isWon = outcome.result === BattleResultEnum.WIN;
  for (const [place, member] of members.entries()) {
    const service = teams.serviceOf(member);
    const losses = outcome.attackers[place];
    // Simulated lords bear their losses too, hence the empty send; the rest of the loop is for
    // players.
    comeHome(member, service?.send ?? (() => {}), losses, enemy.army.level);
    if (!service) continue;
    const { send, pay, gain } = service;
    // An order is due after a defeat as well, but only if the enemy was beaten before. This is
    // asked ahead of bookVictory, so that a first victory stays free.
    if (isBeaten(member, quarry)) pay({ costType: Kind.ORDERS, value: 1 });
    noteFight(member, chapter, enemy);
    const share = isWon ? shares[place] : [];
    gain(...share);
    if (isWon) bookVictory(member, send, { chapter, npcId, grade: gradeOf(armies[place], losses) });
    showBattle(send, outcome.reportId, BattleReportTypeEnum.GROUP);
    const drops = tellDrops(share);
    send(Protocol.S_2_C_BATTLE_DROPED_INFO, { win_type: outcome.result, is_auto: 0, ...drops });
  }
}

/** Removes members who lack soldiers, orders or fights. */
function leaveBehind(team: TroopTeam, teams: TroopTeams): void {
  // Leaving removes the member from team.members, and a loop over that array itself would skip the
  // one after him.
  for (const member of [...team.members]) {
    const service = teams.serviceOf(member);
    const failed_res = service ? obstacleOf(member, team.quarry) : null;
    if (failed_res === null) continue;
    service?.send(Protocol.S_2_C_BATTLE_FAILED, { failed_res });
    teams.leave(member);
  }
}

/** Spoils of a member after a victory. */
function shareOf(member: Player, { enemy }: Quarry): RewardRow[] {
  const { npc } = enemy;
  // Each item is drawn on its own; a rate of 0.25 gives it in about one victory of four.
  const found = (npc.DropItem ?? [])
    .filter(({ rate }) => Math.random() < rate)
    .map(({ itemId }) => ({ costType: Kind.EQUIPMENT, value: itemId, num: 1 }));
  const spoils = spoilsOf({ ...npc, baseMerit: meritOfTeamFight(npc, member.level) });
  // The festival changes only the regular spoils, not the items found.
  return [...withFestival(member, spoils), ...found];
}

/** Spoils in the report, which shows each player only his own. */
function writeShare(share: readonly RewardRow[], atkIndex: number): BattleRewardGroup[] {
  // The first piece of equipment goes into equipId, and the other rewards are listed.
  const item = share.find(({ costType }) => costType === Kind.EQUIPMENT);
  const rewardAry = share
    .filter((reward) => reward !== item)
    .map(({ costType, value }) => ({ type: costType, nums: value }));
  const { length: nums } = rewardAry;
  return nums ? [{ atkIndex, nums, rewardAry, equipId: item?.value ?? 0, towerOrder: 0 }] : [];
}
