/*
 * Turns the state of raid teams, their members and a player's daily progress into the plain
 * records that the messages carry. Nothing is stored or changed here; the numbers come from the
 * team objects and from the day's counters. Flags go out as 0 or 1, and a member's record contains
 * that of the general.
 */
import { TeamLimit } from '@/core/enum/CrossBattleEnum';
import type { Draft } from '@/network/protocol/ProtocolBase';
import {
  CrossBattleGeneral,
  type CrossBattlePlayer,
  type CrossBattleTeam,
} from '@/network/protocol/ProtocolCrossBattle';
import { powerOfLord } from '../arena/arenaFights';
import { skillOf } from '../general/looks';
import { fightersOf } from '../general/troops';
import { portraitOf } from '../homes';
import type { Player } from '../Player';
import { powerOf } from '../power';
import type { RaidMember } from './RaidMember';
import type { RaidTeam } from './RaidTeam';
import { assistsOf, attacksOf, beatenBy, hasBought } from './raidProgress';

/** Message records of the raids. */

const { SAME_CROP, SAME_COUNTRY, SAME_CROP_AND_SERVER, SAME_COUNTRY_AND_SERVER } = TeamLimit;

/**
 * The leader stands for the whole team: name, server and account are his. His country or corps is
 * sent only if the team's limit is about it, otherwise 0; with SAME_CROP, for example, cropsId is
 * filled and countryId is 0.
 */
export const teamRecord = (team: RaidTeam): Draft<CrossBattleTeam> => {
  const { player, home } = team.leader;
  const { country_id, corps_id } = player.info;
  return {
    teamId: team.id,
    status: Number(team.isFighting),
    mark: team.mark,
    countryId: [SAME_COUNTRY, SAME_COUNTRY_AND_SERVER].includes(team.limit) ? country_id : 0,
    cropsId: [SAME_CROP, SAME_CROP_AND_SERVER].includes(team.limit) ? corps_id : 0,
    playerNum: team.members.length,
    limit: team.limit,
    name: player.name,
    serverName: home,
    accid: player.id,
    progress: team.beaten,
    createStatus: Number(team.isContinued),
  };
};

/**
 * Both progress and attackNum belong to the given battle. attackNum lists the attacks left on each
 * target, not those already made.
 */
export const memberRecord = (member: RaidMember, battle: number): Draft<CrossBattlePlayer> => {
  const { player, home, seat, isReady, isAway } = member;
  const { img_type, img_id } = portraitOf(player);
  return {
    accid: player.id,
    power: powerOfLord(player, !member.service),
    level: player.level,
    imgType: img_type,
    imgID: img_id,
    ready: Number(isReady),
    offline: Number(isAway),
    index: seat,
    progress: beatenBy(player, battle),
    name: player.name,
    serverName: home,
    general: generalRecord(member),
    attackNum: attacksOf(player, battle),
  };
};

export function generalRecord(member: RaidMember): Draft<CrossBattleGeneral> {
  const { player, home, general, place } = member;
  const record = { ...new CrossBattleGeneral(), accid: player.id, serverName: home };
  // A member may not have chosen a general. The record then keeps the message's defaults for
  // everything but account, server and name.
  if (!general) return { ...record, name: player.name };
  return {
    ...record,
    name: player.name,
    generalLevel: general.level,
    generalId: general.id,
    soldierId: fightersOf(general),
    formationPos: place,
    leader: general.leader,
    attack: general.attack,
    policy: general.mental,
    curSlodierNums: general.current_soldiers,
    maxSoldierNums: general.max_soldiers,
    power: Math.round(powerOf(player, general)),
    skillId: skillOf(general),
    skillLevel: general.skill_level,
    navyLevel: player.info.navy_level,
    weaponLevel: player.weapons.get(general.id)?.ex_level ?? 0,
  };
}

/**
 * The assists are counted over all raids together, so they stand outside the list of battles.
 * `reset` becomes 1 once attacks for that battle have been bought today.
 */
export const progressRecord = (player: Player, battles: readonly number[]) => ({
  assistNum: assistsOf(player),
  battleProgress: battles.map((battleId) => ({
    battleId,
    progress: beatenBy(player, battleId),
    reset: Number(hasBought(player, battleId)),
    npcAttackNum: attacksOf(player, battleId),
  })),
});
