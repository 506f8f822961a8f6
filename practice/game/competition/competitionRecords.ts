/*
 * Turns contestants and matches into the plain records that the protocol sends: a seat in a
 * bracket, a side of a match, a line of somebody's history, and packed bouts. The functions read
 * the objects they are given and keep no state of their own. Seats and sides depend on the
 * bracket's featured match, because cheers are counted there and other matches report -1. Bouts
 * appear in two forms: as bits and fixed slots in records about one contestant, and as separate
 * packed records in the list of all.
 */
import { CompetitionResult, type CompetitionStatus } from '@/core/enum/CompetitionEnum';
import type { Draft } from '@/network/protocol/ProtocolBase';
import {
  BattleRecord,
  type FightRecord,
  PlayerDetail,
  type SimplePlayerData,
} from '@/network/protocol/ProtocolCompetition';
import { pack } from '../../link/codec';
import { portraitOf } from '../homes';
import type { Bracket } from './Bracket';
import type { Contestant } from './Contestant';
import type { Match } from './Match';

/** Message records of the competition. */

/** Number of cheers for a match that is not open for them. */
const SHUT = -1;
const { NONE, WON, LOST, PASSED } = CompetitionResult;

/** Record of an empty side. */
export const NOBODY: Draft<PlayerDetail> = { ...new PlayerDetail(), cheerNum: SHUT };

/** Date in the schedule's format, from seconds. */
export const dateText = (seconds: number): string =>
  new Date(seconds * 1000).toLocaleString('sv-SE');

const idOf = ({ player, serverId }: Contestant) => ({ accid: player.id, serverID: serverId });

/**
 * The place counts from 0, while the client's serial number starts at 1. A cheer count of 0 means
 * that the contestant is in the featured match but has no cheers yet; -1 means that cheering is
 * not possible.
 */
export function seatOf(
  contestant: Contestant,
  place: number,
  status: CompetitionStatus,
  { featured }: Bracket,
): Draft<SimplePlayerData> {
  const { player } = contestant;
  const { img_type: imgType, img_id: imgID } = portraitOf(player);
  return {
    ...idOf(contestant),
    name: player.name,
    imgType,
    imgID,
    serialNO: place + 1,
    cheerNum: featured?.has(contestant) ? featured.cheersFor(contestant) : SHUT,
    round: contestant.reached(status),
    count: contestant.wins,
    isDead: Number(contestant.outIn !== null),
  };
}

/**
 * An empty side gets the shared NOBODY object, not a copy, so callers must not change the result.
 */
export function sideOf(
  contestant: Contestant | null,
  match: Match,
  status: CompetitionStatus,
  { featured }: Bracket,
): Draft<PlayerDetail> {
  if (!contestant) return NOBODY;
  const { player } = contestant;
  const setCount = match.bouts.length;
  // One bit per bout, the first bout highest: won, lost, won gives '101', which is sent as 5.
  const bits = match.bouts.map(({ winner }) => Number(winner === contestant)).join('');
  // Leading zeros vanish in the number: lost, won gives '01' and so 1, just like a single win. The
  // client therefore needs setCount as well. Before the first bout the string is empty and parses
  // to NaN, which becomes 0.
  return {
    ...idOf(contestant),
    name: player.name,
    level: player.level,
    country: player.info.country_id,
    power: contestant.power,
    winHistory: contestant.wins,
    loseHistory: contestant.losses,
    round: contestant.reached(status),
    roundStatus: Number.parseInt(bits, 2) || 0,
    setCount,
    attackLevel: match.attackLevel,
    defenseLevel: 0,
    isAttacker: Number(match.attacker === contestant),
    cheerNum: match === featured ? match.cheersFor(contestant) : SHUT,
    canCheer: Number(match === featured),
  };
}

/** Match in the history of one of both contestants. */
export function historyOf(contestant: Contestant, match: Match): Draft<FightRecord> {
  const opponent = match.opponentOf(contestant);
  // The record has exactly five slots. After won, lost, won the last two are NONE with an empty
  // report id; without an opponent, slots with no bout are PASSED instead.
  const bouts = Array.from({ length: 5 }, (_, index) => {
    const bout = match.bouts[index];
    if (!bout) return [opponent ? NONE : PASSED, ''] as const;
    return [bout.winner === contestant ? WON : LOST, bout.reportId()] as const;
  });
  const [first, second, third, forth, fifth] = bouts;
  return {
    roundNumber: match.status,
    accountName: opponent?.player.name ?? '',
    serverID: opponent?.serverId ?? '',
    cheerNum: match.cheersFor(contestant),
    firstBattleResult: first[0],
    firstBattleReportId: first[1],
    secondBattleResult: second[0],
    secondBattleReportId: second[1],
    thirdBattleResult: third[0],
    thirdBattleReportId: third[1],
    forthBattleResult: forth[0],
    forthBattleReportId: forth[1],
    fifthBattleResult: fifth[0],
    fifthBattleReportId: fifth[1],
  };
}

/**
 * Packed bouts of a match for the list of all; a single line if somebody advanced without a fight.
 */
export function packBouts(match: Match): Buffer[] {
  const { left, right, bouts, status: roundNumber } = match;
  // No right side means that left advanced. The defaults of a new BattleRecord fill the loser's
  // fields and the report id, and pass is 1.
  if (!right) {
    const { name: winnerName, info } = left.player;
    const winner = { winnerName, winCountryId: info.country_id, winnerServerId: left.serverId };
    const record = { ...new BattleRecord(), ...winner, roundNumber, setNumber: 1, pass: 1 };
    return [pack(BattleRecord, record)];
  }
  // A match without bouts so far yields an empty list. reportId is taken out of its bout and
  // called alone, so it has to work without "this".
  return bouts.map(({ winner, reportId }, index) => {
    const loser = winner === left ? right : left;
    return pack(BattleRecord, {
      roundNumber,
      setNumber: index + 1,
      pass: 0,
      winCountryId: winner.player.info.country_id,
      loserCountryId: loser.player.info.country_id,
      winnerName: winner.player.name,
      winnerServerId: winner.serverId,
      loserName: loser.player.name,
      loserServerId: loser.serverId,
      reportId: reportId(),
    });
  });
}
