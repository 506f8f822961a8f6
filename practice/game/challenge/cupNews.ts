/*
 * Turns the state of a cup into the messages a client reads. Lists of names and fights travel as
 * packed binary blocks whose byte length goes along in data_len, framed by separate begin and end
 * messages. The functions keep no state: they read the cup they are given and either return a
 * record or pass messages to the caller's send.
 */
import {
  type ChallengeBattleEnterEnum,
  ChallengeRoleEnum,
  type ChallengeTypeEnum,
  ChallengeTopTypeEnum as Stage,
} from '@/core/enum/ChallengeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';
import {
  ChallengeBattleItem,
  ChallengeNameItem,
  type Protocol_S2C_EnterChallengeCup,
} from '@/network/protocol/ProtocolChallengeCup';
import { pack } from '../../link/codec';
import type { PracticeLink } from '../../link/PracticeLink';
import type { Player } from '../Player';
import type { Cup, CupFight } from './Cup';
import type { Holder } from './cupFights';

/** Messages of a cup. */

/** Largest number of fights in one message. */
const FIGHTS_AT_ONCE = 20;

type Send = PracticeLink['send'];

/**
 * A guard goes out with an empty name and country 0; he is told apart by is_npc, where the message
 * has that field.
 */
const nameOf = ({ isNpc, player }: Holder) => (isNpc ? '' : player.name);
const countryOf = ({ isNpc, player }: Holder) => (isNpc ? 0 : player.info.country_id);

/** Seconds left, in the field for the present stage. */
export function clocksOf({ phase, secondsLeft, secondsToBet }: Cup) {
  // At most one of the first three clocks runs. In a closed TOP_32 with 20 seconds left they read
  // 0, 20, 0; at rest only remain_time counts. The betting clock is independent of them.
  const isRest = phase.stage === Stage.NONE;
  return {
    cc_type: phase.stage,
    remain_time: isRest ? secondsLeft : 0,
    remain_cup_time: isRest || phase.isOpen ? 0 : secondsLeft,
    remain_apply_time: phase.isOpen ? secondsLeft : 0,
    remain_chip_in_time: secondsToBet,
  };
}

/**
 * A negative pick means that the player has bet on nobody; otherwise it must be an existing seat,
 * as it indexes cup.seats directly. The join count includes simulated lords, since only guards are
 * left out.
 */
export function recordOf(
  cup: Cup,
  cup_type: ChallengeTypeEnum,
  player: Player,
  pick: number,
): Draft<Protocol_S2C_EnterChallengeCup> {
  const { champion, phase, secondsToBet } = cup;
  return {
    cup_type,
    ...clocksOf(cup),
    is_can_apply: Number(phase.isOpen ?? false),
    is_can_chip_in: Number(secondsToBet > 0),
    is_can_draw_reward: 0,
    cur_join_count: cup.seats.filter(({ isNpc }) => !isNpc).length,
    chip_challenge_name: pick < 0 ? '' : nameOf(cup.seats[pick]),
    champion: champion?.name ?? '',
    champion_count: champion ? cup.titlesOf(champion) : 0,
    best_grade: cup.bestOf(player),
    chip_challenge_info: [...cup.bets].map(([seat, count]) => ({
      challenge_name: nameOf(cup.seats[seat]),
      chip_count: [0, count, 0],
    })),
  };
}

const packName = ({ seats }: Cup, pos: number): Buffer =>
  pack(ChallengeNameItem, {
    pos,
    is_npc: seats[pos].isNpc ? ChallengeRoleEnum.NPC : 0,
    name: nameOf(seats[pos]),
  });

/**
 * Sends one changed seat in the same message as the full list, but without the begin and end
 * around it.
 */
export function tellName(cup: Cup, cup_type: ChallengeTypeEnum, pos: number, send: Send): void {
  const name = packName(cup, pos);
  send(Protocol.S_2_C_CHALLENGE_NAME, { cup_type, data_len: name.length }, name);
}

/** Sends the holders of the seats; the final message marks them as fixed. */
export function tellSeats(cup: Cup, cup_type: ChallengeTypeEnum, player: Player, send: Send): void {
  const { seats, phase } = cup;
  const isShown = phase.stage === Stage.TOP_64;
  if (isShown) {
    // Guards yield an empty array, which flatMap drops, while a Buffer is no array and stays
    // whole. Which seats are guarded is told by challenge_info below.
    const all = Buffer.concat(seats.flatMap(({ isNpc }, pos) => (isNpc ? [] : packName(cup, pos))));
    send(Protocol.S_2_C_CHALLENGE_NAME_BEGIN, { cup_type });
    send(Protocol.S_2_C_CHALLENGE_NAME, { cup_type, data_len: all.length }, all);
    if (!phase.isOpen) send(Protocol.S_2_C_CHALLENGE_NAME_END, { cup_type });
  }
  // Goes out in every stage, so the player learns his own seat even when the list of holders is
  // left empty.
  send(Protocol.S_2_C_REQUEST_TOP64, {
    cup_type,
    pos: cup.seatOf(player),
    challenge_info: isShown
      ? seats.map(({ isNpc }) => ({ is_npc: isNpc ? ChallengeRoleEnum.NPC : 0 }))
      : [],
  });
}

export function tellFights(
  fights: readonly CupFight[],
  cup_type: ChallengeTypeEnum,
  b_enter: ChallengeBattleEnterEnum,
  send: Send,
): void {
  send(Protocol.S_2_C_CUP_BATTLE_INFO_BEGIN, { cup_type, b_enter });
  // 45 fights go out as blocks of 20, 20 and 5; with no fights, just the begin and end messages
  // are sent.
  for (let first = 0; first < fights.length; first += FIGHTS_AT_ONCE) {
    const part = Buffer.concat(fights.slice(first, first + FIGHTS_AT_ONCE).map(packFight));
    send(Protocol.S_2_C_CUP_BATTLE_INFO, { cup_type, data_len: part.length }, part);
  }
  send(Protocol.S_2_C_CUP_BATTLE_INFO_END, { cup_type });
}

const packFight = ({ level, winner, winnerSeat, loser, loserSeat, reportId }: CupFight): Buffer =>
  pack(ChallengeBattleItem, {
    c_type: level,
    winer_pos: winnerSeat,
    winer_country_id: countryOf(winner),
    win_name: nameOf(winner),
    loser_pos: loserSeat,
    loser_country_id: countryOf(loser),
    loser_name: nameOf(loser),
    general_report_id: reportId,
  });
