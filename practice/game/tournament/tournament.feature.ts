/*
 * Serves the tournament requests of one player, and pays him by match, day, week and grade. Points
 * and ranks live in the `Tournament` shared by the server's lords, while merit, highest points,
 * drawn grades and the log are kept in this closure, and daily counts in `player.today`. A match
 * request runs through `play`, then the counters, merit and log, and is answered from the updated
 * state. Opening the tournament or its ranking first lets the simulated lords catch up. The week
 * has no timer: login and the load request check whether it has ended.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { MatchTypeEnum } from '@/core/enum/TournamentEnum';
import { REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';
import {
  ProtocolTournamentLogs,
  type ProtocolTournamentTournamentPlayer,
} from '@/network/protocol/ProtocolTournament';
import { creditCap, untilMonday } from '@/rules/tournament';
import { QxIntegralRewardJson } from '@/static_data/QxIntegralRewardJson';
import { QxMatchRewardJson } from '@/static_data/QxMatchRewardJson';
import { QxRankRewardJson } from '@/static_data/QxRankRewardJson';
import { homeOf } from '../arena/arenaRecords';
import { feature } from '../feature';
import { portraitOf } from '../homes';
import type { Player } from '../Player';
import { table } from '../table';
import { now } from '../time';
import { type Lineups, Tournament, type TournamentMatch } from './Tournament';

const { SUCCESS, FAILED } = ServerRetEnum;
const { WIN, FAIL } = BattleResultEnum;
/**
 * Grades are looked up by points, and rank rewards by place.
 */
const grades = table(QxIntegralRewardJson);
const ranks = table(QxRankRewardJson);
const matchRewards = Object.values(table(QxMatchRewardJson).json);

/** Names of the daily counters. */
const FOUGHT = 'tournament matches';
const WON = 'tournament victories';
/**
 * Drawn rewards are kept among the daily counters, so they become available again together with
 * the counts they depend on.
 */
const drawnKey = (ident: number) => `tournament reward ${ident}`;

/** Seconds until the announced start, since the client opens the tournament only before it. */
const AHEAD = CommonConfig.DAY / 2;
/** Merit for a match, and its increase with each grade. */
const MERIT = { won: 40, lost: 15, perGrade: 10 } as const;
const ON_PAGE = 10;
const LISTED = 50;
const LOGS = 8;

/** Tournament of the player: matches, and daily and weekly rewards. */
export default feature((player, service) => {
  const { on, send, atLogin, gain } = service;
  // Upper point limits of the grades whose reward has been taken. Neither a new day nor a new week
  // clears them.
  const drawnGrades: number[] = [];
  // Latest matches, oldest first.
  const logs: Draft<ProtocolTournamentLogs>[] = [];
  const lineups: { -readonly [Key in keyof Lineups]: number } = {};
  // Highest points reached so far. They do not fall after a defeat, so a grade once reached keeps
  // its reward open. Zero also tells the login that a veteran has not been welcomed yet.
  let highest = 0;
  /** Merit earned this week, which has a limit. */
  let merit = 0;
  // Moment at which the present week is settled, on the same clock as `now()`.
  let weekEnd = now() + untilMonday();

  // Looked up at each use. The first question for a player's points also enters him in the
  // ranking.
  const tournament = () => Tournament.of(service);
  const home = () => homeOf(service);
  const serverId = () => service.everyone()[0]?.serverId ?? '';
  const integral = () => tournament().integralOf(player);
  // Match rewards of the victory type count victories, those of other types count all matches
  // fought.
  const countOf = (type: number) => player.today.get(type === MatchTypeEnum.VICTORY ? WON : FOUGHT);
  const isDrawn = (ident: number) => player.today.get(drawnKey(ident)) > 0;
  const gradeOf = () => grades.getGradeByIntegral(integral());

  // Sends the reward of the present rank by mail. Goods with an `ident` carry it as value and
  // their number apart; for the others the value is the amount itself.
  const payRank = () => {
    const rank = tournament().rankOf(player);
    const goods = ranks.getReward(rank).map(({ costType, ident, num }) => {
      return ident ? { costType, value: ident, num } : { costType, value: num };
    });
    player.mailbox.post({
      type: MAIL_TYPE.MAIL_TYPE_SYS,
      title: '比武大会周赏',
      content: `本周比武已毕，您位列第${rank}名，特赐奖赏，以彰其勇。`,
      goods,
    });
  };

  /** Starts a new week on Monday. */
  const settle = () => {
    if (now() < weekEnd) return;
    // The new end is set before paying, so that the next call returns at once. However many weeks
    // have passed, one call pays a single reward, by the rank at that moment.
    weekEnd = now() + untilMonday();
    merit = 0;
    payRank();
  };

  atLogin(() => {
    if (player.level < CommonConfig.QUN_XIONG_OPEN_LEVEL) return;
    settle();
    // A veteran gets a rank reward at the first login, as if he had taken part before. Setting
    // `highest` to his points keeps later logins from repeating it.
    if (player.isVeteran && highest === 0) {
      highest = integral();
      payRank();
    }
  });

  const tell = () => {
    // Simulated matches come first and the week's end second, so that the mailed rank, the merit
    // and the end time in the answer all belong to the same state.
    tournament().live();
    settle();
    highest = Math.max(highest, integral());
    send(Protocol.S_2_C_TOURNAMENT_LOAD, {
      start_time: now() + AHEAD,
      end_time: weekEnd,
      rank: tournament().rankOf(player),
      cur_integral: integral(),
      max_integral: highest,
      cur_credit: merit,
      battle_num: player.today.get(FOUGHT),
      win_num: player.today.get(WON),
      draw_index: matchRewards.map(({ ident }) => ident).filter(isDrawn),
    });
  };

  // Matches

  const sideOf = (who: Player): Draft<ProtocolTournamentTournamentPlayer> => {
    // Pairs of position and general. A missing formation gives an empty list.
    const generals = [...(who.formations.get(who.defaultFormation)?.generals ?? [])];
    return {
      acc_id: who.id,
      name: who.name,
      server_id: serverId(),
      server_name: home(),
      level: who.level,
      power: tournament().powerOf(who),
      rank: tournament().rankOf(who),
      formation_id: who.defaultFormation,
      ...portraitOf(who),
      generals: generals.map(([pos, id]) => ({ id, skin_id: 0, pos })),
    };
  };

  /** Merit of a match, up to the week's limit. */
  const earn = (isWon: boolean): number => {
    // The grade is read after the match has moved the points, so a victory that lifts the player
    // into a higher grade is already paid by it.
    const grade = gradeOf();
    const cap = creditCap(grade?.toplimit ?? 0, player.level);
    const wage = (isWon ? MERIT.won : MERIT.lost) + MERIT.perGrade * (grade?.ident ?? 0);
    // What is left of the week's limit cuts the wage: a victory in grade 2 is worth 40 + 2 * 10 =
    // 60, but with 45 left it pays 45. The limit depends on the grade and can sink below the merit
    // already earned; the outer maximum then gives 0 instead of taking merit back.
    const earned = Math.max(0, Math.min(wage, cap - merit));
    merit += earned;
    if (earned > 0) gain({ costType: Kind.EXPLOIT, value: earned });
    return earned;
  };

  // The logged `integral` is the change by this match, negative after a loss of points, and not
  // the new total.
  const note = ({ rival, isWon, reportId, change }: TournamentMatch, credit: number) => {
    logs.push({
      ...new ProtocolTournamentLogs(),
      server_name: home(),
      name: rival.name,
      level: rival.level,
      integral: change,
      credit,
      battle_ret: isWon ? WIN : FAIL,
      report_id: reportId,
      timestamp: now(),
    });
    // Drops the oldest entries: with nine it removes one. For fewer than eight the count is
    // negative, which `splice` treats as 0.
    logs.splice(0, logs.length - LOGS);
  };

  // The formation in the request is not read; readiness depends on the default formation, and
  // `play` gets the saved lineups.
  on(Protocol.C_2_S_TOURNAMENT_ENTER_MATCH, () => {
    const formation = player.formations.get(player.defaultFormation);
    const isReady =
      player.level >= CommonConfig.QUN_XIONG_OPEN_LEVEL && (formation?.generals.size ?? 0) > 0;
    // A player below the opening level or without generals does not reach `play`, which itself
    // gives null if there is no rival. Both cases are answered as failed, and no counter moves.
    const match = isReady ? tournament().play(player, lineups, service) : null;
    const ret = match ? SUCCESS : FAILED;
    send(Protocol.S_2_C_TOURNAMENT_ENTER_MATCH, { ret, formation_id: player.defaultFormation });
    if (!match) return;
    const { isWon } = match;
    player.today.add(FOUGHT);
    if (isWon) player.today.add(WON);
    player.onDuel?.(isWon);
    // `play` has already changed the points, so this catches a new peak before a later defeat can
    // hide it.
    highest = Math.max(highest, integral());
    note(match, earn(isWon));
    // The sides follow the roles in the fight, so a challenged player appears as defender. Their
    // ranks are those after the match.
    const [atk_player, def_player] = match.isAttacker
      ? [sideOf(player), sideOf(match.rival)]
      : [sideOf(match.rival), sideOf(player)];
    const report = { report_id: match.reportId, report_address: '' };
    send(Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT, {
      ret: SUCCESS,
      atk_player,
      def_player,
      ...report,
    });
    send(Protocol.S_2_C_TOURNAMENT_BATTLE_RESULT_NOTIFY, {
      cur_integral: integral(),
      cur_credit: merit,
      battle_num: player.today.get(FOUGHT),
      win_num: player.today.get(WON),
    });
  });

  on(Protocol.C_2_S_TOURNAMENT_SAVE_FORMATION, ({ is_attack }) => {
    const id = player.defaultFormation;
    const isManned = (player.formations.get(id)?.generals.size ?? 0) > 0;
    // Remembers the formation's id, not its generals, so later changes to that formation also
    // apply to the saved lineup.
    if (isManned) lineups[is_attack ? 'attack' : 'defence'] = id;
    send(Protocol.S_2_C_TOURNAMENT_SAVE_FORMATION, { ret: isManned ? SUCCESS : FAILED });
  });

  // Rewards

  on(Protocol.C_2_S_TOURNAMENT_DRAW_REWARD, ({ ident }) => {
    const row = matchRewards.find((one) => one.ident === ident);
    // An impossible request comes from outdated data.
    if (!row || isDrawn(ident) || countOf(row.matchType) < row.matchNum) return tell();
    // Marked before the goods are given, so a second request on the same day fails the check
    // above.
    player.today.add(drawnKey(ident));
    gain(...row.Reward);
    send(Protocol.S_2_C_TOURNAMENT_DRAW_REWARD, { ident });
  });

  const tellDrawn = () =>
    send(Protocol.S_2_C_TOURNAMENT_DRAW_INTEGRAL_INFO, { draw_index: drawnGrades });

  on(Protocol.C_2_S_TOURNAMENT_DRAW_INTEGRAL_REWARD, ({ integral: limit }) => {
    // The client names a grade by its upper limit, which serves as its key here and in
    // `drawnGrades`.
    const row = Object.values(grades.json).find((one) => one.integralLimit === limit);
    // The highest points decide, not the present ones. A refusal sends both the drawn list and the
    // full state, so that the client can correct its view.
    if (!row || drawnGrades.includes(limit) || highest < row.integralMin) {
      tellDrawn();
      return tell();
    }
    drawnGrades.push(limit);
    gain(...row.Reward);
    send(Protocol.S_2_C_TOURNAMENT_DRAW_INTEGRAL_REWARD, { integral: limit });
  });

  // Lists

  on(Protocol.C_2_S_TOURNAMENT_LOAD, tell);
  on(Protocol.C_2_S_TOURNAMENT_DRAW_INTEGRAL_INFO, tellDrawn);
  on(Protocol.C_2_S_TOURNAMENT_LOAD_LOG, () =>
    send(Protocol.S_2_C_TOURNAMENT_LOAD_LOG, {
      report_address: '',
      count: logs.length,
      battles: logs,
    }),
  );
  on(Protocol.C_2_S_TOURNAMENT_LOAD_RANK, () => {
    tournament().live();
    const players = tournament()
      .top(LISTED)
      .map((one) => ({
        rank: tournament().rankOf(one),
        integral: tournament().integralOf(one),
        server_id: serverId(),
        server_name: home(),
        id: one.id,
        name: one.name,
        level: one.level,
        country_id: one.info.country_id,
        force_value: tournament().powerOf(one),
      }));
    // The list goes out between a begin and an end message, in pages of ten: 23 players make pages
    // of 10, 10 and 3. An empty ranking sends no page, but still both frames.
    send(Protocol.S_2_C_TOURNAMENT_LOAD_RANK_BEGIN, {});
    for (let from = 0; from < players.length; from += ON_PAGE) {
      const page = players.slice(from, from + ON_PAGE);
      send(Protocol.S_2_C_TOURNAMENT_LOAD_RANK, { count: page.length, players: page });
    }
    send(Protocol.S_2_C_TOURNAMENT_LOAD_RANK_END, {
      my_rank: tournament().rankOf(player),
      my_force: tournament().powerOf(player),
    });
  });
});
