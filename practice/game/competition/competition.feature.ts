/*
 * Answers one player's requests about the competition: status, signing up, brackets, the fight for
 * the attacking side, cheers and records. Handlers read the current Competition at each call, pick
 * a bracket by zone and turn its contestants and matches into messages. Two variables last between
 * requests: the zone looked at, which the bracket request sets and which cheering and battle
 * records then use, and whether the player watches the status. His own match is looked up in his
 * own zone, whatever he looks at.
 */
import {
  COMPETITION_REQUESTS as ASKED,
  type CompetitionRequest,
} from '@/cache/competition/competitionRequests';
import { BattleRecordType, CompetitionStatus, RoundStage } from '@/core/enum/CompetitionEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { CompetitionZone as Zone } from '@/network/protocol/ProtocolCompetition';
import { priceOfCheer } from '@/rules/competition';
import { later } from '../chat/chatVoices';
import { Cheer } from '../competition/Cheer';
import { Competition, zoneOf } from '../competition/Competition';
import type { Contestant } from '../competition/Contestant';
import {
  dateText,
  historyOf,
  NOBODY,
  packBouts,
  seatOf,
  sideOf,
} from '../competition/competitionRecords';
import type { Match } from '../competition/Match';
import { roll } from '../dice';
import { feature } from '../feature';
import { now } from '../time';

const { Close, Top32, First } = CompetitionStatus;
const { ROB, BATTLE } = RoundStage;
/** Seconds between two requests of a waiting client. */
const HEARTBEAT = 6;
/** Players in one message of a bracket, and bytes in one of battles. */
const SEATS_AT_ONCE = 16;
const BYTES_AT_ONCE = 8000;
/** Chance that an opponent takes the attacking side back, and his delay in seconds. */
const ROB_BACK = { oneIn: 2, after: 2 };

/** Knock-out competition in the player's level zone. */
export default feature((player, service) => {
  const { on, send, atLogin } = service;
  const competition = () => Competition.of(service);
  /** Zone that the player looks at. */
  let zone = Zone.NONE;
  // Set at the first login with a zone. It keeps a later login from registering a second watcher,
  // and keep-alives do nothing before it.
  let isWatching = false;

  // Registers one answer for both ids of a request, local and cross, so the two kinds of
  // competition cannot drift apart here.
  const both = <Request extends object>(
    [local, cross]: CompetitionRequest<Request>,
    answer: (request: Request) => void,
  ) => {
    on(local, answer);
    on(cross, answer);
  };

  // State

  const tellStatus = () => {
    // The step ends when left has fallen to step.end: with left at 500 and step.end at 440,
    // scheduleTime is 60 seconds from now.
    const { step, left, openTime, isLocal, lineUps } = competition();
    send(Protocol.S_2_C_COMPETITION_STATUS, {
      isLocal: Number(isLocal),
      status: step.status,
      areaInfo: 0,
      scheduleTime: now() + left - step.end,
      openTime,
      closeTime: competition().timeOf(Close),
      hasSignedup: Number(lineUps.has(player)),
      master_address: '',
    });
  };
  const tellPoints = () =>
    send(Protocol.S_2_C_COMPETITION_POINTS_INFO, { ...competition().pointsOf(player) });
  const tellSchedule = () => {
    // Counts from First down to 1. The order does not survive into the JSON, since integer keys of
    // an object are listed in ascending order.
    const stages = Array.from({ length: First }, (_, index) => First - index);
    const times = stages.map((stage) => [stage, dateText(competition().timeOf(stage))]);
    const config = JSON.stringify(Object.fromEntries(times));
    send(Protocol.S_2_C_COMPETITION_CONFIGJSON, { index: 0, config });
  };

  atLogin(() => {
    if (zoneOf(player) === Zone.NONE) return;
    // Comes before watch, so that a change found while catching up at the first login is not told
    // in addition to the tellStatus below.
    competition().live();
    if (!isWatching) competition().watch(tellStatus);
    isWatching = true;
    tellStatus();
  });
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (!isWatching) return;
    competition().liveFor(HEARTBEAT);
    // The bracket itself is not used; the call is made for its effect, and only for a player who
    // has signed up.
    if (competition().lineUps.has(player)) competition().bracketOf(zoneOf(player));
  });
  on(Protocol.C_2_S_COMPETITION_GET_CONFIG, tellSchedule);
  on(Protocol.C_2_S_COMPETITION_POINTS_INFO, tellPoints);

  // Signing up

  both(ASKED.signUpNumbers, () => {
    const [lowNum, midNum, highNum] = [Zone.LOW, Zone.MIDDLE, Zone.HIGH].map((one) =>
      competition().countOf(one),
    );
    send(Protocol.S_2_C_COMPETITION_SIGNUP_NUM, { lowNum, midNum, highNum });
  });
  on(Protocol.C_2_S_COMPETITION_SIGNUP, () => {
    // Brings the competition up to date first, so that signUp decides by the present step. In the
    // answer 0 means accepted and 1 refused.
    competition().live();
    send(Protocol.S_2_C_COMPETITION_SIGNUP_RES, { res: Number(!competition().signUp(player)) });
  });
  on(Protocol.C_2_S_COMPETITION_AUTOSIGNUP_INFO, () => {
    const bAutoSignedUp = Number(competition().regulars.has(player));
    send(Protocol.S_2_C_COMPETITION_AUTOSIGNUP_INFO, { bAutoSignedUp });
  });
  on(Protocol.C_2_S_COMPETITION_AUTOSIGNUP, () => {
    const { regulars } = competition();
    // Set.delete returns false if the player was not in the set, and only then is he added. Each
    // request therefore flips the setting, and the answer reports the new one.
    if (!regulars.delete(player)) regulars.add(player);
    const bAutoSignedUp = Number(regulars.has(player));
    send(Protocol.S_2_C_COMPETITION_AUTOSIGNUP, { bAutoSignedUp });
  });
  both(ASKED.save, () => {
    const { lineUps, step } = competition();
    // The line-up can be replaced until the battle phase of a round begins. As with signing up,
    // res is 0 on success.
    const isOpen = lineUps.has(player) && step.phase !== BATTLE;
    if (isOpen) competition().save(player);
    send(Protocol.S_2_C_COMPETITION_SAVE_RES, { res: Number(!isOpen) });
  });

  // Fights

  const bracketSeen = () => competition().bracketOf(zone || zoneOf(player));
  const ownSide = (): Contestant | undefined => {
    const bracket = competition().bracketOf(zoneOf(player));
    return bracket?.contestants.find((one) => one.player === player);
  };
  const ownMatch = (): Match | undefined => {
    const own = ownSide();
    return own && competition().bracketOf(zoneOf(player))?.lastMatchOf(own);
  };
  // The zone in from must be the one that holds the match, because sideOf gets that bracket too.
  // Without a match both sides are NOBODY and the list of reports is empty.
  const tellPair = (match: Match | null | undefined, from = zone || zoneOf(player)) => {
    const bracket = competition().bracketOf(from);
    const { status } = competition().step;
    const [first, second] =
      match && bracket
        ? [match.left, match.right].map((one) => sideOf(one, match, status, bracket))
        : [NOBODY, NOBODY];
    // Asking for the report ids has an effect: a bout without a report is fought on the
    // battlefield now, with the armies and seed it was decided with.
    send(Protocol.S_2_C_COMPETITION_FIGHT_PAIR, {
      firstPlayer: first,
      secondPlayer: second,
      battleReportId: match?.bouts.map(({ reportId }) => reportId()) ?? [],
    });
  };

  both(ASKED.players, ({ type1 }) => {
    zone = type1;
    const bracket = competition().bracketOf(zone);
    const { status } = competition().step;
    // Empty seats are dropped, but place is still the index in the full bracket, so the gaps stay
    // visible to the client.
    const seats = (bracket?.seats ?? []).flatMap((one, place) =>
      one && bracket ? seatOf(one, place, status, bracket) : [],
    );
    for (let first = 0; first < seats.length; first += SEATS_AT_ONCE) {
      const players = seats.slice(first, first + SEATS_AT_ONCE);
      send(Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS, { players });
    }
    send(Protocol.S_2_C_COMPETITION_FIGHT_PLAYERS_END, {});
  });
  both(ASKED.ownPair, () => tellPair(ownMatch(), zoneOf(player)));
  both(ASKED.cheerPair, () => tellPair(bracketSeen()?.featured));
  both(ASKED.otherPair, ({ accid, serverID }) => {
    const bracket = bracketSeen();
    const other = bracket?.find(accid, serverID);
    tellPair(other && bracket?.lastMatchOf(other));
  });

  const tellRobbery = ({ player: { id: accid }, serverId: serverID }: Contestant) =>
    send(Protocol.S_2_C_COMPETITION_ROB_ATTACK_SIDE_NOTICE, { accid, serverID });
  // The side can be taken only in the first and the last possible round: with three rounds in 1
  // and 3, not in 2.
  const isRobbing = (match: Match) => {
    const { phase, round } = competition().step;
    return phase === ROB && !match.winner && (round === 1 || round === match.rounds);
  };
  both(ASKED.rob, () => {
    const [own, match] = [ownSide(), ownMatch()];
    const opponent = own && match?.opponentOf(own);
    if (!own || !match || !opponent) return;
    // Whoever attacks already changes nothing, so repeated requests do not raise the attack level.
    if (isRobbing(match) && match.attacker !== own) {
      match.rob(own);
      // Only a simulated lord, who has no lineUp, takes the side back by himself. The phase is
      // checked again because it may have ended, or the match been decided, during the delay.
      later(ROB_BACK.after, () => {
        if (roll(ROB_BACK.oneIn) > 0 || opponent.lineUp || !isRobbing(match)) return;
        match.rob(opponent);
        tellRobbery(opponent);
      });
    }
    // Sent even if nothing was taken, so the client learns who really attacks.
    tellRobbery(match.attacker);
  });

  // Cheering

  const cheers = () => competition().cheers.get(player) ?? [];
  /** The player's cheer for a contestant, if the match is open for it. */
  const cheerFor = (accid: number, serverID: string): Cheer | undefined => {
    const { status, phase } = competition().step;
    const match = bracketSeen()?.featured;
    const favourite = [match?.left, match?.right].find((one) => one?.is(accid, serverID));
    const isOpen = status !== Close && status <= Top32 && phase !== BATTLE;
    if (!isOpen || !match || match.winner || !favourite) return undefined;
    // There is one favourite per stage, even across zones, as known is found by status alone. A
    // new Cheer is not recorded here; that happens once it is paid.
    const known = cheers().find((one) => one.match.status === status);
    return known && known.favourite !== favourite
      ? undefined
      : (known ?? new Cheer(match, favourite));
  };
  both(ASKED.cheer, ({ accid, serverID }) => {
    const cheer = cheerFor(accid, serverID);
    const round = Math.max(1, competition().step.round);
    // One bit per round: round 1 gives 1, round 2 gives 2, and cheers in both give 3. Round 0
    // counts as 1.
    const bit = 1 << (round - 1);
    const price = priceOfCheer(competition().isLocal, round);
    // Paying comes last in the condition, so a closed match or a round already cheered in costs
    // nothing.
    if (cheer && (cheer.bits & bit) === 0 && competition().pay(player, price)) {
      cheer.bits |= bit;
      cheer.match.cheer(cheer.favourite, 1);
      // The Set keeps a cheer that gets its second bit from being listed twice.
      competition().cheers.set(player, [...new Set([...cheers(), cheer])]);
      tellPoints();
    }
    send(Protocol.S_2_C_COMPETITION_CHEER_RES, { status: cheer?.bits ?? 0 });
  });
  both(ASKED.cheers, () => {
    const records = cheers().map(({ match, favourite, bits, result }) => ({
      round: match.status,
      status: bits,
      accid: favourite.player.id,
      accountName: favourite.player.name,
      serverID: favourite.serverId,
      result,
    }));
    send(Protocol.S_2_C_COMPETITION_CHEER_HISTORY, { records });
    send(Protocol.S_2_C_COMPETITION_CHEER_HISTORY_END, {});
  });

  // Records

  both(ASKED.ownFights, () => {
    const own = ownSide();
    const matches = competition().bracketOf(zoneOf(player))?.matches ?? [];
    const records = own
      ? matches.filter((match) => match.has(own)).map((match) => historyOf(own, match))
      : [];
    // Reverses the new array made by filter and map, so the bracket keeps its own order.
    send(Protocol.S_2_C_COMPETITION_FIGHT_HISTORY, { records: records.reverse() });
  });
  both(ASKED.battles, ({ type1 }) => {
    const matches = bracketSeen()?.matches ?? [];
    const last = matches.at(-1)?.status;
    const isAll = type1 === BattleRecordType.ALL;
    // Either every stage from Top32 on, as stage numbers fall towards the end, or just the stage
    // of the last match.
    const chosen = matches.filter(({ status }) => (isAll ? status <= Top32 : status === last));
    let rest = chosen.reverse().flatMap(packBouts);
    while (rest.length > 0) {
      let bytes = 0;
      // Finds the first record that would exceed the limit and cuts before it: of three records
      // with 3000 bytes each, two go out now and the third in the next message. With -1 all the
      // rest fits.
      const count = rest.findIndex(({ length }) => {
        bytes += length;
        return bytes > BYTES_AT_ONCE;
      });
      const piece = Buffer.concat(rest.slice(0, count < 0 ? rest.length : count));
      send(Protocol.S_2_C_COMPETITION_BATTLE_RECORD, { dataLen: piece.length }, piece);
      rest = count < 0 ? [] : rest.slice(count);
    }
    send(Protocol.S_2_C_COMPETITION_BATTLE_RECORD_END, {});
  });
});
