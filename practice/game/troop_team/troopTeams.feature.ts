/*
 * Answers one player's requests about teams that fight strong campaign enemies together. The teams
 * live in the TroopTeams object that teams() gets from the service, while the closure keeps just
 * this player's view: the enemy he watches, the last simulated call and the time of the next.
 * Founding, joining and starting pass through refuses(), which sends the reason itself. The
 * client's keep-alive messages drive the simulation: they move the watched enemy's teams on and,
 * when the time has come, start a new call in the chat.
 */
import { TEAM_LINK } from '@/cache/chat/ChatInvitation';
import { ChatShowType } from '@/core/enum/ChatEnum';
import { TeamExistsEnum, TroopTeamLimitEnum } from '@/core/enum/TroopTeamEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { later, pause } from '../chat/chatVoices';
import { draw, roll } from '../dice';
import { feature } from '../feature';
import { now } from '../time';
import { findQuarry, isLeft, isReached, obstacleOf, type Quarry, quarriesOf } from './quarries';
import { type TroopTeam, TroopTeams } from './TroopTeams';
import { marchOut } from './troopTeamFight';
import { callForHelp, grow, live, muster } from './troopTeamLife';

const { NONE, COUNTRY } = TroopTeamLimitEnum;
const { TEAM_NOT_EXISTS, TEAM_EXISTS, NOT_REACH_PROGRESS, MAX_BATTLE_COUNT } = TeamExistsEnum;

/** Seconds between two simulated requests in the chat. */
const REQUEST_PAUSE = { least: 90, more: 120 };
/** Levels above the player's from which an enemy is left out of these requests. */
const TOO_STRONG = 10;
/** Number of lords who answer the player's own request. */
const ANSWERS = 2;

/** Teams against strong campaign enemies. */
export default feature((player, service) => {
  const { on, send } = service;
  const teams = () => TroopTeams.of(service);
  let watched: Quarry | undefined;
  let nextCallAt = now() + REQUEST_PAUSE.least;
  let called: TroopTeam | undefined;

  // obstacleOf gives null when nothing hinders the player; any other value, 0 included, is sent as
  // the reason. Callers just return on true and send no failure of their own.
  const refuses = (quarry: Quarry): boolean => {
    const failed_res = obstacleOf(player, quarry);
    if (failed_res !== null) send(Protocol.S_2_C_BATTLE_FAILED, { failed_res });
    return failed_res !== null;
  };
  /** Team that the player leads. */
  const ownTeam = (): TroopTeam | undefined => {
    const team = teams().teamOf(player);
    return team?.leader === player ? team : undefined;
  };
  // Finds nobody if the player leads no team. The leader himself is left out, so he can neither be
  // moved nor kicked by the requests that use this.
  const ownMember = (name: string) =>
    ownTeam()?.members.find((member) => member.name === name && member !== player);

  on(Protocol.C_2_S_MUTI_NPC_BATTLE_SHOW, ({ instance_id, npc_id }) => {
    // An unknown or unreached enemy ends the request here, and the one watched before stays
    // watched.
    const quarry = findQuarry(instance_id, npc_id);
    if (!quarry || !isReached(player, quarry)) return;
    watched = quarry;
    muster(teams(), quarry, player);
    teams().visit(player, service, quarry);
  });
  on(Protocol.C_2_S_MUTI_NPC_BATTLE_CLOSE, () => {
    watched = undefined;
    teams().turnAway(player);
  });

  on(Protocol.C_2_S_MUTI_NPC_BATTLE_CREATE, (request) => {
    const quarry = findQuarry(request.instance_id, request.npc_id);
    if (!quarry || refuses(quarry)) return;
    // An enemy whose rules demand countrymen keeps the team to the country whatever the request
    // says. Any other limit than COUNTRY becomes NONE.
    const isOfCountry = request.limit === COUNTRY || quarry.rules.teamType === COUNTRY;
    teams().found(player, quarry, {
      limit: isOfCountry ? COUNTRY : NONE,
      leastLevel: request.level_limit,
      isLocal: request.server_limit === 1,
    });
  });
  on(Protocol.C_2_S_MUTI_NPC_BATTLE_JION, ({ create_id, server_id }) => {
    const team = teams().find(create_id);
    if (!team) {
      send(Protocol.S_2_C_MUTI_NPC_BATTLE_DISMISS, { server_id, create_id });
    } else if (!teams().takes(team, player)) {
      const count = team.members.length;
      send(Protocol.S_2_C_MUTI_NPC_BATTLE_PLAYER_COUNT, { server_id, create_id, count });
    } else if (!refuses(team.quarry)) {
      teams().join(player, team);
    }
  });
  on(Protocol.C_2_S_MUTI_NPC_BATTLE_LEAVE, () => {
    if (teams().teamOf(player)) teams().leave(player);
    else send(Protocol.S_2_C_MUTI_NPC_BATTLE_LEAVE, {});
  });

  // Actions of the leader

  on(Protocol.C_2_S_MUTI_NPC_BATTLE_ORER_CHANGE, ({ player_name, new_pos }) => {
    const [team, member] = [ownTeam(), ownMember(player_name)];
    if (team && member) teams().move(team, member, new_pos);
  });
  on(Protocol.C_2_S_MUTI_NPC_BATTLE_PLAYER_KICK, ({ player_name }) => {
    const member = ownMember(player_name);
    if (member) teams().leave(member);
  });
  on(Protocol.C_2_S_MUTI_NPC_BATTLE_START, () => {
    const team = ownTeam();
    if (team && !refuses(team.quarry)) marchOut(team, teams(), service);
  });

  // The chat

  on(Protocol.C_2_S_MUTI_NPC_BATTLE_QUERY, ({ npc_id, instance_id, create_id }) => {
    const quarry = findQuarry(instance_id, npc_id);
    const team = teams().find(create_id);
    const answer = () => {
      // The order decides which reason the client sees: progress first, then the fights left, then
      // the team. As a missing quarry returns here, two undefined values can't pass as equal in
      // the comparison below, which also turns down a team against another enemy.
      if (!quarry || !isReached(player, quarry)) return NOT_REACH_PROGRESS;
      if (!isLeft(player, quarry)) return MAX_BATTLE_COUNT;
      return team?.quarry === quarry && teams().takes(team, player) ? TEAM_EXISTS : TEAM_NOT_EXISTS;
    };
    const count = team?.members.length ?? 0;
    send(Protocol.S_2_C_MUTI_NPC_BATTLE_QUERY, { team_exists: answer(), count });
  });
  on(Protocol.C_2_S_CHAT_MSG, ({ content }) => {
    const team = ownTeam();
    if (!team || !content.includes(TEAM_LINK + ChatShowType.TROOP_TEAM)) return;
    // Each answer has a pause of its own. The team is fixed now, so grow() gets this one even if
    // the player has left it by then.
    for (let one = 0; one < ANSWERS; one++) later(pause(), () => grow(teams(), team));
  });

  /** Ends the last simulated team if nobody has answered. */
  const endCall = () => {
    // Without an earlier call this is undefined and nothing is dissolved. A team also stays while
    // the player watches its enemy.
    const isForgotten = called && !called.members.some((member) => teams().serviceOf(member));
    if (called && isForgotten && called.quarry !== watched) teams().dissolve(called);
  };
  const hearCall = () => {
    const near = quarriesOf(player).filter(
      ({ enemy }) => enemy.army.level <= player.level + TOO_STRONG,
    );
    const [quarry] = draw(near, 1);
    nextCallAt = now() + REQUEST_PAUSE.least + roll(REQUEST_PAUSE.more);
    // Must run before called is overwritten, which holds the only reference to the former team
    // here. If no enemy is near, called becomes undefined and the next try follows after the usual
    // pause.
    endCall();
    called = quarry && callForHelp(teams(), quarry, player, service);
  };
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (watched) live(teams(), watched, player, service);
    if (now() >= nextCallAt) hearCall();
  });
});
