/*
 * Runs one player's side of the arena: it answers the client's requests and acts on the ladder
 * that the lords of the server share. The closure holds the player's log, waiting rewards, offered
 * rivals and clocks, while daily counters and goods stay with the player. No timer runs here:
 * keep-alive messages trigger the attacks by simulated lords, and they or a request for the server
 * time trigger the daily settlement. A challenge is fought only against an offered rival who still
 * has his offered rank; otherwise the client gets fresh data.
 */
import type { ArenaGift } from '@/cache/arena/ArenaPrizes';
import { CommonConfig } from '@/core/config/CommonConfig';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { ProtocolAthleticsBattleInfo } from '@/network/protocol/ProtocolAthletics';
import type { Draft } from '@/network/protocol/ProtocolBase';
import {
  MAX_CHALLENGE_TIMES,
  maxPurchases,
  priceOfChallenge,
  priceOfRest,
  REST,
} from '@/rules/arena';
import { draw, roll } from '../dice';
import { feature } from '../feature';
import type { Player } from '../Player';
import { endOf, secondsUntil } from '../time';
import { ArenaLadder } from './ArenaLadder';
import { ArenaRecord } from './ArenaRecord';
import { cardOf, detailsOf, entryFor, homeOf, topFightOf } from './arenaRecords';
import { arenaDay, arenaTime, describePrizes, pointsOf, prizesOf } from './arenaSeason';

/** Names of the daily counters. */
const USED = 'arena challenges';
const BOUGHT = 'arena challenges bought';

const RIVALS = 3;
/** Distance of the best offered rival, as ranks for each place of the player. */
const RIVAL_RANGE = 8;
const ON_PAGE = 8;
/** Largest number of fights in the log, and of waiting rewards. */
const MOST_ENTRIES = 20;
const MOST_REWARDS = 7;
/** Fights in the log of a veteran account. */
const FORMER_ENTRIES = 6;
/** Arena points for a challenge. */
const POINTS = { won: 10, lost: 5 };
/** Milliseconds until a simulated lord challenges the player: at least, and at most in addition. */
const CHALLENGE_PAUSE = { least: 120_000, more: 180_000 };
/** Largest gain of ranks that fits into the message. */
const BYTE = 127;

interface Rival {
  readonly player: Player;
  /** Rank when he was offered. */
  readonly rank: number;
}

interface Settlement {
  readonly rank: number;
  readonly integral: number;
  readonly reward: ArenaGift[];
}

/** Arena of the player: rivals, challenges, rewards and log. */
export default feature((player, service) => {
  const { on, send, atLogin, pay, gain } = service;
  const record = new ArenaRecord();
  const log: Draft<ProtocolAthleticsBattleInfo>[] = [];
  const rewards: Settlement[] = [];
  let rivals: Rival[] = [];
  let restEnd = 0;
  let settledDay = arenaDay();
  let attackAt = Date.now() + CHALLENGE_PAUSE.least;

  const ladder = () => ArenaLadder.of(service);
  const home = () => homeOf(service);
  const rank = () => ladder().rankOf(player);

  // Time

  const restUntil = () => {
    // The client gets the end of the rest as a time on the arena's clock, not as a duration; 0
    // means that there is none.
    const left = secondsUntil(restEnd);
    return left > 0 ? arenaTime() + left : 0;
  };
  const tellTime = () =>
    send(Protocol.S_2_C_ATHLETICS_GET_SERVER_TIME, { server_time: arenaTime() });
  const tellRewards = () =>
    send(Protocol.S_2_C_ATHLETICS_VIEW_REWARD, { reward: JSON.stringify(rewards) });

  const addReward = () => {
    const place = rank();
    // Prizes marked perLevel grow with the player: a count of 10 at level 30 becomes 300. The
    // level is that of the settlement, not of the moment when the reward is drawn.
    const reward = prizesOf(place).map(
      ([kind, count, perLevel]): ArenaGift => [kind, perLevel ? count * player.level : count, 1],
    );
    // The first reward stays, since the player may be about to take it.
    if (rewards.length < MOST_REWARDS) {
      rewards.push({ rank: place, integral: pointsOf(place), reward });
    }
  };

  /** Pays the rewards for ranks each evening. */
  const settle = () => {
    // Only a change of the day is checked, so several days without a call bring a single reward.
    // The reward is added before enter() lets the ladder catch up, so those simulated fights do
    // not affect its rank.
    if (arenaDay() === settledDay) return;
    settledDay = arenaDay();
    addReward();
    tellRewards();
    // A new day brings new challenges.
    enter();
    tellTime();
  };

  // Rivals

  /** Chooses one rival just above the player and two further up; at the top, the nearest ones. */
  const chooseRivals = () => {
    // With rank 40, width is 5 and close is 3. If roll(n) gives 0 to n - 1, the rivals come from
    // ranks 37 to 39, 32 to 36 and 27 to 31. The ranges do not overlap, so nobody is offered
    // twice. Ranks 1 to 3 have too few places above them and get the other three of the first
    // four, some of them below the player.
    const own = rank();
    const width = Math.max(1, Math.floor(own / RIVAL_RANGE));
    const close = Math.min(RIVALS, width);
    const places =
      own > RIVALS
        ? [roll(close), close + roll(width), close + width + roll(width)].map((up) => own - 1 - up)
        : [4, 3, 2, 1].filter((place) => place !== own);
    rivals = places.map((place) => ({ player: ladder().at(Math.max(1, place)), rank: place }));
  };
  // Ranks move through the fights of others too, so an offer is valid only while the rival keeps
  // the rank that his card showed.
  const isStillThere = (rival: Rival) => ladder().rankOf(rival.player) === rival.rank;
  const cards = () => rivals.map((rival) => cardOf(rival.player, rival.rank, ladder(), home()));
  const offerRivals = () => {
    chooseRivals();
    send(Protocol.S_2_C_ATHLETICS_CHANGE_PLAYER, { challangers: cards() });
  };

  const note = (entry: Draft<ProtocolAthleticsBattleInfo>) => {
    log.push(entry);
    // Drops the oldest entries. While the log is shorter than the limit the count is negative, and
    // splice then removes nothing.
    log.splice(0, log.length - MOST_ENTRIES);
  };

  const enter = () => {
    // The ladder catches up first, so that the rank, the rivals and the cards below all describe
    // the same state.
    ladder().live();
    record.noteRank(rank());
    // Valid rivals are kept, so entering again does not serve to draw easier ones.
    if (rivals.length === 0 || !rivals.every(isStillThere)) chooseRivals();
    send(Protocol.S_2_C_ENTER_ATHLETICS, {
      buy_times: player.today.get(BOUGHT),
      challenge_times: player.today.get(USED),
      rank: rank(),
      cd_time: restUntil(),
      integral: player.goods.get(Kind.ARENA_INTEGRAL),
      fight_general_id: ladder().fighterOf(player),
      save_strength: 0,
      challenge_count: RIVALS,
      challangers: cards(),
      battles: log,
    });
    const battles = ladder().topFights.map((fight) => topFightOf(fight, ladder(), home()));
    send(Protocol.S_2_C_ATHLETICS_BATTLE_SAVE_LIST, { battles });
  };

  // Challenges of others

  /** Lets a simulated lord challenge the player. */
  const suffer = () => {
    const own = rank();
    // The attacker comes from just below: for rank 40 from 41 to 45, for rank 10 from 11 to 13.
    // The last of the ladder has nobody below him and is left alone.
    const below = ladder().between(own + 1, own + Math.max(RIVALS, Math.floor(own / RIVAL_RANGE)));
    const [attacker] = draw(below, 1);
    if (!attacker) return;
    const fight = ladder().fight(attacker, player, service);
    // The best rank needs no update here, because an attack from below can only cost the player
    // ranks.
    record.noteFight(player, fight);
    note(entryFor(player, fight, ladder(), home()));
    send(Protocol.S_2_C_ATHLETICS_SELF_RANK, { rank: rank() });
  };

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (player.level < CommonConfig.ARENA_OPEN_LEVEL) return;
    settle();
    if (Date.now() < attackAt) return;
    // The next attack follows after two to five minutes. The time is set before the attack, so it
    // also moves on when no attacker is found.
    attackAt = Date.now() + CHALLENGE_PAUSE.least + roll(CHALLENGE_PAUSE.more);
    suffer();
  });

  atLogin(() => {
    send(Protocol.S_2_C_ATHLETICS_STATUS, { is_local: 1, status: 1, master_address: '' });
    // The empty log is the sign that the past has not been made up yet; a later login must not add
    // the fights and the reward again.
    if (player.isVeteran && log.length === 0) recallOldTimes();
    tellRewards();
  });

  const recallOldTimes = () => {
    const own = rank();
    for (let ago = FORMER_ENTRIES; ago > 0; ago--) {
      const [other] = draw(ladder().between(own + 1, own + RIVAL_RANGE), 1);
      // The player defends when ago is 6 or 3 and attacks in the other four fights.
      const sides = ago % 3 === 0 ? ([other, player] as const) : ([player, other] as const);
      // The steps of 4000 seconds are longer than the random part, so the entries stay in order of
      // time, the oldest first.
      const time = Math.floor(Date.now() / 1000) - ago * 4000 - roll(3000);
      const fight = ladder().fight(...sides, service, time);
      record.noteFight(player, fight);
      note(entryFor(player, fight, ladder(), home()));
    }
    record.noteRank(rank());
    addReward();
  };

  // Player's actions

  on(Protocol.C_2_S_ENTER_ATHLETICS, enter);
  on(Protocol.C_2_S_ATHLETICS_GET_CONFIG, () =>
    send(Protocol.S_2_C_GET_ATHLETICS_CONFIG, { config: describePrizes() }),
  );
  on(Protocol.C_2_S_ATHLETICS_VIEW_REWARD, tellRewards);
  on(Protocol.C_2_S_ATHLETICS_GET_SERVER_TIME, () => {
    settle();
    tellTime();
  });
  on(Protocol.C_2_S_ATHLETICS_CHANGE_PLAYER, offerRivals);

  on(Protocol.C_2_S_ATHLETICS_SAVE, ({ general_id }) => {
    // Here null means that nobody shall fight, while undefined means an unknown id, which leaves
    // the earlier choice as it was. The general himself is stored, so the choice survives a change
    // of his id.
    const chosen = general_id === 0 ? null : player.generals.find(({ id }) => id === general_id);
    if (chosen !== undefined) ladder().fighters.set(player, chosen);
    send(Protocol.S_2_C_ATHLETICS_SAVE, { general_id: ladder().fighterOf(player) });
  });

  on(Protocol.C_2_S_ATHLETICS_CHALLENGE_PLAYER, ({ acc_id }) => {
    // Both refusals come before anything is counted, so they cost no challenge and start no rest.
    const isReady = player.today.get(USED) < MAX_CHALLENGE_TIMES && secondsUntil(restEnd) === 0;
    // A request with outdated ranks gets the present ones.
    if (!isReady) return enter();
    const rival = rivals.find((one) => one.player.id === acc_id);
    if (!rival || !isStillThere(rival)) return offerRivals();
    // The rank must be read before the fight, since a victory swaps the two places at once.
    const before = rank();
    const fight = ladder().fight(player, rival.player, service);
    const entry = entryFor(player, fight, ladder(), home());
    player.today.add(USED);
    player.deeds.add('arena');
    restEnd = endOf(REST);
    record.noteFight(player, fight);
    record.noteRank(rank());
    note(entry);
    gain({ costType: Kind.ARENA_INTEGRAL, value: fight.isWon ? POINTS.won : POINTS.lost });
    player.onDuel?.(fight.isWon);
    // The gain is 0 after a defeat, and also after a victory over somebody lower, since neither
    // moves the player.
    send(Protocol.S_2_C_ATHLETICS_CHALLENGE_PLAYER, {
      challenge_times: player.today.get(USED),
      rank_flow: Math.min(BYTE, before - rank()),
      cd_time: restUntil(),
    });
    send(Protocol.S_2_C_ATHLETICS_BATTLE_DATA, { rank: rank(), battle: entry });
    // The fight may have changed the ranks of both, so the old offer is replaced.
    offerRivals();
  });

  on(Protocol.C_2_S_ATHLETICS_COOL_DOWN, () => {
    const price = priceOfRest(secondsUntil(restEnd));
    // Without a rest to shorten nothing is paid. The answer is sent in either case and shows the
    // rest that remains.
    if (price > 0 && pay({ costType: Kind.GOLD, value: price })) restEnd = 0;
    send(Protocol.S_2_C_ATHLETICS_COOL_DOWN, { cd_time: restUntil() });
  });

  on(Protocol.C_2_S_ATHLETICS_BUY_TIMES, () => {
    const bought = player.today.get(BOUGHT);
    // A purchase is possible only when no challenge is left. This is checked before pay(), so a
    // refused request takes no gold.
    const isAllowed =
      player.today.get(USED) >= MAX_CHALLENGE_TIMES && bought < maxPurchases(player.info.vip_level);
    if (!isAllowed || !pay({ costType: Kind.GOLD, value: priceOfChallenge(bought) }))
      return enter();
    player.today.add(BOUGHT);
    // A purchase lowers the used count instead of raising the limit. The separate count of
    // purchases keeps growing, and it sets the next price.
    player.today.add(USED, -1);
    const challenge_times = player.today.get(USED);
    send(Protocol.S_2_C_ATHLETICS_BUY_TIMES, { challenge_times, cd_time: restUntil() });
  });

  on(Protocol.C_2_S_ATHLETICS_DRAW_REWARD, () => {
    // Rewards leave the queue in the order in which they were earned, and before they are paid, so
    // a repeated request gets the next one or 0.
    const reward = rewards.shift();
    if (reward) {
      gain(
        { costType: Kind.ARENA_INTEGRAL, value: reward.integral },
        ...reward.reward.map(([costType, value]) => ({ costType, value })),
      );
    }
    send(Protocol.S_2_C_ATHLETICS_DRAW_REWARD, { res: reward ? 1 : 0 });
    tellRewards();
  });

  // Lists

  on(Protocol.C_2_S_LOAD_ATHLETICS_RANK, ({ page }) => {
    ladder().live();
    // Pages start at 1: page 3 shows ranks 17 to 24, and a ladder of 50 has 7 pages.
    const first = (page - 1) * ON_PAGE + 1;
    const players = ladder().between(first, first + ON_PAGE - 1);
    send(Protocol.S_2_C_LOAD_ATHLETIC_RANK, {
      power: ladder().powerOf(player),
      total_page: Math.ceil(ladder().size / ON_PAGE),
      page,
      players: players.map((one, place) => cardOf(one, first + place, ladder(), home())),
    });
  });

  on(Protocol.C_2_S_ATHLETICS_LOAD_RANK_PLAYER_INFO, ({ acc_id }) => {
    const other = ladder().find(acc_id);
    if (!other) return;
    send(Protocol.S_2_C_ATHLETICS_LOAD_RANK_PLAYER_INFO, detailsOf(other, ladder(), home()));
  });

  on(Protocol.C_2_S_LOAD_ATHLETICS_ACHIEVEMENT_INFO, () =>
    send(Protocol.S_2_C_LOAD_ATHLETICS_ACHIEVEMENT_INFO, {
      battle_count: record.fights,
      best_rank: record.bestRank,
      achievement_list: record.list(),
    }),
  );

  on(Protocol.C_2_S_REWARD_ATHLETICS_ACHIEVEMEN, ({ type, id }) => {
    // Taking marks the row as rewarded, so a second request finds nothing and gets no answer.
    const row = record.take(type, id);
    if (!row) return;
    gain({ costType: Kind.ARENA_INTEGRAL, value: row.score }, ...row.Reward);
    send(Protocol.S_2_C_REWARD_ATHLETICS_ACHIEVEMEN, { type, id, score: row.score });
  });
});
