/*
 * Answers a player's requests about the knight tower, from the choice of a boss through opening or
 * joining a team to the rides and strikes of the fight. The handlers check what the player may do
 * and then hand over to a hall, which holds the teams and fights and can be shared by several
 * players. Only the chosen difficulties and the boss looked at last are kept here for the single
 * player. A refused request is often answered with the present state, so that the client can
 * correct itself.
 */
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { FREE_STRIKES, priceOfStrike } from '@/rules/knightTower';
import { feature } from '../feature';
import type { Player } from '../Player';
import { bosses, KnightHall } from './KnightHall';

/**
 * The key is the array object itself, so players meet in one hall only if lords() gives them the
 * same array. An entry does not keep its array alive.
 */
const halls = new WeakMap<readonly Player[], KnightHall>();

/** Teams of lords against the bosses of the knight tower. */
export default feature((player, service) => {
  const { on, send, pay, atLogin, lords, everyone, battlefield } = service;
  /** Difficulty that the player has chosen for each boss, and the boss he looked at last. */
  const chosen = new Map<number, number>();
  let current = 1;

  // Makes the hall at the first call and seats the player at each one, so he is seated before a
  // handler does anything there. The server id matters only when the hall is made, and is '1' if
  // the player has no seat.
  const hall = () => {
    const serverId = everyone().find((seat) => seat.player === player)?.serverId ?? '1';
    const known = halls.get(lords()) ?? new KnightHall(lords(), battlefield, serverId);
    halls.set(lords(), known);
    known.seat(player, service);
    return known;
  };

  /** Highest difficulty that suits the player. */
  const difficultyOf = (bossId: number): number => {
    // The search from the end relies on troops in ascending order of level. With levels 200, 240
    // and 280, a player of level 250 gets 240, and one of level 150 falls back to 200. An unknown
    // boss gives 0.
    const levels = bosses.getBossById(bossId)?.Troop.map(({ level }) => level) ?? [];
    return (
      chosen.get(bossId) ?? levels.findLast((level) => level <= player.level) ?? levels[0] ?? 0
    );
  };

  /** Selects a boss and sends it. A player in a team stays with its boss. */
  const tellChoice = (bossId: number) => {
    const fight = hall().fightOf(player);
    const team = fight?.team ?? hall().teamOf(player);
    // The team's boss wins over the requested one, and below its difficulty wins over the player's
    // own choice.
    const ident = team?.wish.bossId ?? bossId;
    if (team && !fight) hall().tellOwnTeam(player);
    send(Protocol.S_2_C_KNIGHT_TOWER_TEAM_NUM, {
      ident,
      count: hall().teamsAgainst(ident).length,
      num: hall().rewardsLeft(player),
      is_re_connect: fight ? 1 : 0,
      chaos_level: team?.wish.difficulty ?? difficultyOf(ident),
    });
  };

  atLogin(() => {
    // Looks into the map directly, because hall() would make a hall and seat the player even if he
    // has no fight. The boss passed here hardly matters, as the fight's team decides it.
    if (halls.get(lords())?.fightOf(player)) tellChoice(current);
  });

  // The boss

  on(Protocol.C_2_S_KNIGHT_TOWER_TEAM_NUM, ({ ident }) => {
    if (!bosses.getBossById(ident)) return;
    current = ident;
    tellChoice(ident);
  });
  on(Protocol.C_2_S_KNIGHT_TOWER_SET_CUR_BOSS_ID, ({ boss_level }) => {
    // A difficulty that the boss lacks changes nothing, and the answer then names the one still in
    // force.
    if (bosses.getTroopByIdLevel(current, boss_level)) chosen.set(current, boss_level);
    send(Protocol.S_2_C_KNIGHT_TOWER_CUR_BOSS_ID, { boss_level: difficultyOf(current) });
  });

  // Teams

  on(Protocol.C_2_S_KNIGHT_TOWER_TEAM_NUM_INFO, ({ ident }) => {
    hall().watch(player, ident);
    const battle_team_info_ary = hall()
      .teamsAgainst(ident)
      .map(({ info }) => info);
    send(Protocol.S_2_C_KNIGHT_TOWER_TEAM_INFO, { battle_team_info_ary });
    if (hall().teamOf(player)) hall().tellOwnTeam(player);
  });

  const isFree = () => !hall().teamOf(player) && !hall().fightOf(player);
  // An unknown boss counts as having an infinite level limit, so nobody may fight it.
  const mayFight = (bossId: number) =>
    player.level >= (bosses.getBossById(bossId)?.lvLimit ?? Number.POSITIVE_INFINITY);

  on(Protocol.C_2_S_KNIGHT_TOWER_TEAM_CREATE, (wish) => {
    const { ident: bossId, chaos_level: difficulty, limit_level: limit, server_limit } = wish;
    if (isFree() && mayFight(bossId) && bosses.getTroopByIdLevel(bossId, difficulty)) {
      hall().open(player, { bossId, difficulty, limit, isServerOnly: server_limit === 1 });
    } else {
      hall().tellOwnTeam(player);
    }
  });
  on(Protocol.C_2_S_KNIGHT_TOWER_TEAM_JOIN, ({ ident, create_id }) => {
    const team = hall()
      .teamsAgainst(ident)
      .find(({ id }) => id === create_id);
    // A team that is gone is reported as dismissed, while one that refuses the player is reported
    // with its present number of members.
    if (!team) {
      const server_id = hall().serverId;
      send(Protocol.S_2_C_KNIGHT_TOWER_TEAM_DISMISS, { server_id, create_id });
    } else if (isFree() && mayFight(ident) && team.takes(player)) {
      hall().join(player, team);
    } else {
      send(Protocol.S_2_C_KNIGHT_TOWER_PLAYER_COUNT, {
        server_id: hall().serverId,
        create_id,
        count: team.members.length,
      });
    }
  });
  on(Protocol.C_2_S_KNIGHT_TOWER_TEAM_LEAVE, () => hall().leave(player));
  on(Protocol.C_2_S_KNIGHT_TOWER_TEAM_KICK, ({ player_name }) => {
    const team = hall().teamOf(player);
    const member = team?.members.find(({ name }) => name === player_name);
    // Only the leader may remove somebody, and not himself. Without a team the leader is
    // undefined, which ends the request here too.
    if (team?.leader !== player || !member || member === player) return;
    // From now on takes() refuses this lord, so he cannot come straight back.
    team.unwanted.add(member);
    hall().leave(member);
  });

  // The fight

  on(Protocol.C_2_S_KNIGHT_TOWER_TEAM_START, () => {
    const team = hall().teamOf(player);
    const fewest = bosses.getBossById(team?.wish.bossId ?? 0)?.minCount ?? 0;
    // A leader with too few members gets to the second branch, where nothing is sent unless he has
    // a fight to resume.
    if (team?.leader === player && team.members.length >= fewest) hall().start(team);
    else hall().fightOf(player)?.resume(player);
  });
  on(Protocol.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_INFO, () => {
    const fight = hall().fightOf(player);
    const result = hall().resultOf(player);
    // A running fight goes before a result, so an earlier result is not shown in the middle of a
    // new fight.
    if (fight) fight.resume(player);
    else if (result) hall().tellResult(player, result);
  });
  on(Protocol.C_2_S_KNIGHT_TOWER_TEAM_PLAYER_MOVE, ({ channel }) => {
    const fight = hall().fightOf(player);
    if (!fight) return;
    const strike = fight.strikesOf(player) + 1;
    const price = { costType: Kind.GOLD, value: priceOfStrike(strike) };
    // The order matters, since pay takes the gold: it is reached only if the player is not riding
    // yet and his free strikes are used up. Changing the channel during a ride therefore costs
    // nothing more.
    const isPaid = fight.isRiding(player) || strike <= FREE_STRIKES || pay(price);
    if (isPaid) fight.ride(player, channel);
    else fight.refuse(player);
  });
  on(Protocol.C_2_S_KNIGHT_TOWER_TEAM_ATTACK, () => hall().fightOf(player)?.strike(player));
});
