/*
 * Builds the messages in which the client receives lords, their fights and their armies. A fight
 * can be told in two ways: as a log entry from the side of either lord, or as a neutral record
 * that names attacker and defender. Power, current rank and chosen duelist are asked of the
 * ladder, while the ranks at the time of a fight come from the fight itself. The caller passes the
 * server's name to each builder, and both lords of a fight get the same one.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { ArenaChallengeResult, ArenaChallengeType } from '@/core/enum/ArenaEnum';
import type {
  Protocol_AthleticsBattleResult,
  Protocol_S2C_AthleticsLoadRankPlayerInfo,
  ProtocolAthleticsBattleInfo,
  ProtocolAthleticsPlayerId,
  ProtocolAthleticsPlayerInfo,
} from '@/network/protocol/ProtocolAthletics';
import type { Draft } from '@/network/protocol/ProtocolBase';
import { homeNameOf } from '../../servers';
import type { Service } from '../feature';
import { portraitOf } from '../homes';
import type { Player } from '../Player';
import type { ArenaLadder, RankedFight } from './ArenaLadder';

/** Message records of the arena. */

/** Name of the service's server, as used across servers. */
export const homeOf = ({ everyone }: Service): string => homeNameOf(everyone()[0]?.serverId ?? '');

const idOf = ({ id, name }: Player, home: string): Draft<ProtocolAthleticsPlayerId> => ({
  acc_id: id,
  server_id: home,
  acc_name: name,
});

/**
 * The caller supplies the rank; the ladder is asked for the power alone.
 */
export const cardOf = (
  player: Player,
  rank: number,
  ladder: ArenaLadder,
  home: string,
): Draft<ProtocolAthleticsPlayerInfo> => ({
  id: idOf(player, home),
  power: ladder.powerOf(player),
  rank,
  ...portraitOf(player),
  country: player.info.country_id,
  level: player.level,
});

/** Log entry of a fight for one of both lords. */
export function entryFor(
  player: Player,
  fight: RankedFight,
  ladder: ArenaLadder,
  home: string,
): Draft<ProtocolAthleticsBattleInfo> {
  // Compares objects, not ids: a copy of the attacker would be taken for the defender.
  const isAttacker = player === fight.attacker;
  const opponent = isAttacker ? fight.defender : fight.attacker;
  // The fight stores the attacker's result. For the defender, false === false makes his successful
  // defence a win.
  const hasWon = fight.isWon === isAttacker;
  // Rank 1 is the best, so the difference is positive if the attacker stood lower: from rank 50
  // against rank 42 it is 8. Against a lower lord it is negative, and rank_flow shows 0.
  const places = fight.attackerRank - fight.defenderRank;
  // The duel is stored from the attacker's side too. A draw has no reversed value and stays as it
  // is.
  const duel = isAttacker ? fight.duel : (REVERSED[fight.duel] ?? fight.duel);
  // The bonus belongs to whoever won the duel, so it appears in the entry of that lord alone.
  // rank_flow counts gained places only; a beaten defender gets 0 and not a negative number.
  return {
    time: fight.time,
    extra_atk: duel === ArenaChallengeResult.GENERAL_WIN ? fight.bonus : 0,
    rank_flow: isAttacker && hasWon ? Math.max(0, places) : 0,
    is_atk: isAttacker ? ArenaChallengeType.ATTACK : ArenaChallengeType.BE_ATTACK,
    player_result: hasWon ? ArenaChallengeResult.PLAYER_WIN : ArenaChallengeResult.PLAYER_LOSE,
    general_result: duel,
    show_general_battle: 1,
    general_report_id: fight.duelReport,
    player_report_id: fight.battleReport,
    power: ladder.powerOf(opponent),
    country_id: opponent.info.country_id,
    opponent: idOf(opponent, home),
  };
}

const REVERSED: Partial<Record<ArenaChallengeResult, ArenaChallengeResult>> = {
  [ArenaChallengeResult.GENERAL_WIN]: ArenaChallengeResult.GENERAL_LOSE,
  [ArenaChallengeResult.GENERAL_LOSE]: ArenaChallengeResult.GENERAL_WIN,
};

/**
 * Ranks are those stored with the fight, but names and levels are read from the players at the
 * time of this call.
 */
export const topFightOf = (
  { attacker, defender, ...fight }: RankedFight,
  ladder: ArenaLadder,
  home: string,
): Draft<Protocol_AthleticsBattleResult> => ({
  player_report_id: fight.battleReport,
  general_report_id: fight.duelReport,
  rank_index: fight.defenderRank,
  start_time: fight.time,
  atk_acc_id: attacker.id,
  atk_name: attacker.name,
  atk_server_name: home,
  atk_rank: fight.attackerRank,
  atk_power: ladder.powerOf(attacker),
  atk_level: attacker.level,
  atk_country_id: attacker.info.country_id,
  def_acc_id: defender.id,
  def_name: defender.name,
  def_server_name: home,
  def_rank: fight.defenderRank,
  def_power: ladder.powerOf(defender),
  def_level: defender.level,
  def_country_id: defender.info.country_id,
});

/** Details of a lord's army. */
export function detailsOf(
  player: Player,
  ladder: ArenaLadder,
  home: string,
): Draft<Protocol_S2C_AthleticsLoadRankPlayerInfo> {
  // Pairs of place and general id, in the order of the formation's map. A lord without his default
  // formation gets an empty list.
  const places = [...(player.formations.get(player.defaultFormation)?.generals ?? [])];
  const skinOf = (id: number) => player.generals.find((one) => one.id === id)?.general_skin_id ?? 0;
  return {
    crop_name: player.corps?.name ?? '',
    player_id: idOf(player, home),
    rank: ladder.rankOf(player),
    fight_general_id: ladder.fighterOf(player),
    formation_id: player.defaultFormation,
    power: ladder.powerOf(player),
    level: player.level,
    loc_info: 0,
    general_nums: places.length,
    generals: Array.from({ length: CommonConfig.FORMATION_MAX_GENERAL }, (_, index) => {
      // The list has a fixed length, so missing places are filled with zeros, and general_nums
      // tells how many entries count. With three generals, the entries from index 3 on are zeros,
      // and id 0 finds no general and gets skin 0.
      const [place, general_id] = places[index] ?? [0, 0];
      return { index: place, general_id, skin_id: skinOf(general_id) };
    }),
  };
}
