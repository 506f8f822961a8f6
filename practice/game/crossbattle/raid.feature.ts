/*
 * Lets a player look through the open teams of a raid, join or open one, and prepare it until the
 * leader starts the fight. The raid he last entered is kept in a variable and serves as the
 * default for lists, new teams and purchases, while the teams themselves are held by the hall
 * found through his service. The client's keep-alive requests drive both the hall and the
 * simulated invitations in the chat, as no timer is set here.
 */
import { ChatMsgType } from '@/core/enum/ChatEnum';
import { RaidBattle, RaidRefusal, type TeamLimit } from '@/core/enum/CrossBattleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_CB_CreateTeam_Ack } from '@/network/protocol/ProtocolCrossBattle';
import { ATTACKS, PRICE_OF_ATTACKS } from '@/rules/raid';
import { RaidCfgJson } from '@/static_data/RaidCfgJson';
import { homeOf } from '../arena/arenaRecords';
import { tellAll } from '../chat/chatLines';
import { speakAs } from '../chat/chatVoices';
import { draw, roll } from '../dice';
import { feature } from '../feature';
import { table } from '../table';
import { RaidCrew } from './RaidCrew';
import { RaidHall } from './RaidHall';
import { RaidMember } from './RaidMember';
import type { RaidTeam } from './RaidTeam';
import { attacksOf, hasBought, renewAttacks } from './raidProgress';
import { progressRecord, teamRecord } from './raidRecords';
import { targetsOf } from './raidTargets';
import { CALLS } from './raidTexts';

/** Number of teams in one part of the list. */
const PIECE = 3;
/**
 * Number of teams at the end that are sent without details; the client requests those when it shows
 * them.
 */
const UNTOLD = 2;
/**
 * Milliseconds between two simulated invitations in the chat: at least, and at most in addition.
 */
const INVITATION_PAUSE = { least: 120_000, more: 180_000 };

const raids = table(RaidCfgJson);
const { SHAN_YUE, NAN_MAN } = RaidBattle;

/** Lobby of the raids, in which players join or open teams. */
export default feature((player, service) => {
  const { on, send, atLogin, pay, lords } = service;
  let battle: number = SHAN_YUE;
  // Just a random part of the least pause passes before the first invitation, so it may come
  // within two minutes.
  let callAt = Date.now() + roll(INVITATION_PAUSE.least);

  const hall = () => RaidHall.of(service);
  const makeMember = () => new RaidMember(player, homeOf(service), service);
  const own = () => hall().teamOf(player);
  // Calling it with undefined falls back to own() again, so a player without a team still gets
  // undefined.
  const ownMember = (team = own()) => team?.members.find((one) => one.player === player);
  // A raid without a row counts as needing level 0, which is why entering also checks that the
  // raid has targets.
  const isStrong = (id: number) => player.level >= (raids.getItemById(id)?.need_level ?? 0);

  const tellProgress = () =>
    send(Protocol.S_2_C_CROSSBATTLE_PROGRESS_NTF, progressRecord(player, [SHAN_YUE, NAN_MAN]));

  // Sends the ids of all open teams in parts of three, with status 1 while more parts follow and 0
  // on the last. With seven teams the parts hold three, three and one ids, but three, two and no
  // records, as the last two teams go without details.
  const tellTeams = () => {
    const teams = hall().openTeams(battle);
    // With two teams or fewer this is empty, and the client gets bare ids.
    const told = teams.slice(0, -UNTOLD);
    // The first pass runs even without a team, so that an empty list is still sent and closed with
    // status 0.
    for (let start = 0; start === 0 || start < teams.length; start += PIECE) {
      const isLast = start + PIECE >= teams.length;
      send(Protocol.S_2_C_CROSSBATTLE_TEAMLIST_NTF, {
        battleID: battle,
        status: Number(!isLast),
        teamIds: teams.slice(start, start + PIECE).map(({ id }) => id),
        teams: told.slice(start, start + PIECE).map(teamRecord),
      });
    }
  };

  const come = (team: RaidTeam) => {
    // Joining comes first, because the answer is built from the team afterwards and must already
    // contain the new member.
    hall().join(team, makeMember());
    return { err_code: 0, ...team.whole };
  };
  // The class supplies defaults for the fields that a refusal leaves out. Creating, joining and
  // accepting an invitation all use this form.
  const refuse = (err_code: number, battleID: number) => ({
    ...new Protocol_S2C_CB_CreateTeam_Ack(),
    err_code,
    battleID,
  });

  atLogin(tellProgress);

  on(Protocol.C_2_S_CROSSBATTLE_ENTERBATTLE_REQ, ({ battleID }) => {
    const isKnown = targetsOf(battleID).length > 0 && isStrong(battleID);
    const err_code = isKnown ? 0 : RaidRefusal.CLOSED;
    send(Protocol.S_2_C_CROSSBATTLE_ENTERBATTLE_ACK, { err_code, battleID });
    if (!isKnown) return;
    // A player in a team stays with its raid.
    battle = own()?.battle ?? battleID;
    // From here on the stored raid counts, which may differ from the one requested and
    // acknowledged.
    hall().watch(service, battle);
    tellProgress();
    tellTeams();
  });

  // Restores the client's view after a lost link: first the answer, then the whole team, and
  // during a fight also the generals and the inspired members. Clearing the away mark matters
  // beyond display, because a team cannot attack while a member is away.
  on(Protocol.C_2_S_CROSSBATTLE_RECONNECT_REQ, () => {
    const team = own();
    const member = ownMember(team);
    const err_code = team ? 0 : RaidRefusal.NO_TEAM;
    send(Protocol.S_2_C_CROSSBATTLE_RECONNECT_ACK, { err_code, battleID: team?.battle ?? 0 });
    if (!team || !member) return;
    member.seenAt = Date.now();
    team.miss(member, false);
    send(Protocol.S_2_C_CROSSBATTLE_TEAMINFO_NTF, team.whole);
    if (!team.isFighting) return;
    team.tellGenerals();
    team.tellInspired();
  });

  // Serves the details that tellTeams() left out. The team may no longer be open since the list
  // was sent, so it is looked up among the open teams again.
  on(Protocol.C_2_S_CROSSBATTLE_TEAMINFO_REQ, ({ teamId }) => {
    const team = hall().find(teamId);
    const isOpen = team && hall().openTeams(team.battle).includes(team);
    send(Protocol.S_2_C_CROSSBATTLE_TEAMINFO_ACK, {
      err_code: isOpen ? 0 : RaidRefusal.TEAM_CLOSED,
      battleID: team?.battle ?? battle,
      teamId,
      teams: isOpen ? [teamRecord(team)] : [],
    });
  });

  // Teams

  on(Protocol.C_2_S_CROSSBATTLE_CREATETEAM_REQ, ({ limit }) => {
    // One target with attacks left is enough to open a team. Whether a certain target can be
    // attacked is checked at the start of the attack.
    const isFree =
      !own() && isStrong(battle) && attacksOf(player, battle).some(({ num }) => num > 0);
    if (!isFree) {
      send(Protocol.S_2_C_CROSSBATTLE_CREATETEAM_ACK, refuse(RaidRefusal.OTHER, battle));
      return;
    }
    const team = hall().create(battle, limit as TeamLimit, makeMember());
    send(Protocol.S_2_C_CROSSBATTLE_CREATETEAM_ACK, { err_code: 0, ...team.whole });
  });

  // Common path for joining from the list and by invitation. A team of another raid, or a fighting
  // one where mayFight is false, is handled like a missing team. Too low a level takes precedence
  // over the hall's own reason.
  const enter = (teamId: number, battleID: number, mayFight: boolean) => {
    const team = hall().find(teamId);
    const isThere = team?.battle === battleID && (mayFight || !team.isFighting);
    // This member just serves the check; come() makes the one who joins.
    const reason = hall().refusalOf(isThere ? team : undefined, makeMember());
    const err_code = isStrong(battleID) ? reason : RaidRefusal.OTHER;
    return err_code || !team ? refuse(err_code, battleID) : come(team);
  };
  on(Protocol.C_2_S_CROSSBATTLE_JOINTEAM_REQ, ({ teamId }) =>
    send(Protocol.S_2_C_CROSSBATTLE_JOINTEAM_ACK, enter(teamId, battle, false)),
  );
  // An invitation names its own raid and may lead into a fight that has already begun. The
  // player's raid changes only after success, so a refusal leaves his list and purchases where
  // they were.
  on(Protocol.C_2_S_CROSSBATTLE_INVITE_REQ, ({ battleID, teamId }) => {
    const answer = enter(teamId, battleID, true);
    if (answer.err_code === 0) battle = battleID;
    send(Protocol.S_2_C_CROSSBATTLE_INVITE_ACK, answer);
  });

  on(Protocol.C_2_S_CROSSBATTLE_LEAVETEAM_REQ, () => {
    // Looked up before leaving, because the answer still needs the team's id.
    const team = own();
    const member = ownMember(team);
    if (team && member) hall().leave(team, member);
    const err_code = team ? 0 : RaidRefusal.NO_TEAM;
    send(Protocol.S_2_C_CROSSBATTLE_LEAVETEAM_ACK, {
      err_code,
      teamId: team?.id ?? 0,
      teamStatus: 0,
    });
  });

  on(Protocol.C_2_S_CROSSBATTLE_READY_REQ, ({ isReady }) => {
    const team = own();
    const member = ownMember(team);
    // The whole team, including the sender, is told of the change before the answer goes out.
    if (member) team?.getReady(member, isReady !== 0);
    const err_code = member ? 0 : RaidRefusal.NO_TEAM;
    send(Protocol.S_2_C_CROSSBATTLE_READY_ACK, { err_code });
  });

  // Actions of the leader

  /** Runs an action of the leader, or sends the reason for a refusal. */
  const lead = (act: (team: RaidTeam) => RaidRefusal | 0): RaidRefusal | 0 => {
    // Nothing is sent here: the code goes back to the handler, which puts it into its own answer.
    // Leadership is checked for each request, since it can pass to another member.
    const team = own();
    if (!team) return RaidRefusal.NO_TEAM;
    return team.leader.player === player ? act(team) : RaidRefusal.NOT_LEADER;
  };

  on(Protocol.C_2_S_CROSSBATTLE_KICKMEMBER_REQ, ({ accid, serverName }) => {
    const err_code = lead((team) => {
      // The id counts only together with the server's name, so members from two servers may share
      // an id.
      const member = team.members.find((one) => one.is(accid, serverName));
      if (!member || member.player === player) return RaidRefusal.OTHER;
      hall().kick(team, member);
      return 0;
    });
    send(Protocol.S_2_C_CROSSBATTLE_KICKMEMBER_ACK, { err_code });
  });

  on(Protocol.C_2_S_CROSSBATTLE_CHANGELEADER_REQ, ({ playerIndex }) => {
    const err_code = lead((team) => {
      // Seats identify members, not positions in the array: after seat 2 is left, the member on
      // seat 3 stands at index 1.
      const member = team.members.find(({ seat }) => seat === playerIndex);
      if (!member) return RaidRefusal.OTHER;
      team.lead(member);
      return 0;
    });
    send(Protocol.S_2_C_CROSSBATTLE_CHANGELEADER_ACK, { err_code });
  });

  on(Protocol.C_2_S_CROSSBATTLE_ASKMEMBERREADY_REQ, () => {
    const err_code = lead((team) => {
      // A team without a crew is no error; the request still succeeds.
      RaidCrew.of(team)?.hurry();
      return 0;
    });
    send(Protocol.S_2_C_CROSSBATTLE_ASKMEMBERREADY_ACK, { err_code });
  });

  on(Protocol.C_2_S_CROSSBATTLE_FIGHTUI_REQ, () => {
    const err_code = lead((team) => {
      const others = team.members.filter((one) => one !== team.leader);
      // The leader's own ready mark is not required, as he gives the start himself.
      if (!team.isFull || !others.every(({ isReady }) => isReady)) return RaidRefusal.OTHER;
      hall().begin(team);
      return 0;
    });
    send(Protocol.S_2_C_CROSSBATTLE_FIGHTUI_ACK, { err_code });
  });

  // Buying attacks

  on(Protocol.C_2_S_CROSSBATTLE_BUY_REQ, () => {
    const place = own()?.battle ?? battle;
    const price = { costType: Kind.GOLD, value: PRICE_OF_ATTACKS };
    const isUsed = attacksOf(player, place).some(({ num }) => num < ATTACKS);
    // pay() comes last, so no gold is taken when no target lacks attacks or the purchase has been
    // made before.
    const isBought = isUsed && !hasBought(player, place) && pay(price);
    if (isBought) renewAttacks(player, place);
    send(Protocol.S_2_C_CROSSBATTLE_BUY_ACK, {
      err_code: isBought ? 0 : RaidRefusal.OTHER,
      battleID: place,
      npcAttackNum: attacksOf(player, place),
    });
  });

  // The chat

  /** Posts a simulated invitation in the chat. */
  const call = () => {
    const open = [SHAN_YUE, NAN_MAN].flatMap((one) => hall().openTeams(one));
    // Candidates are teams with a limit of 0 that are led by one of the simulated lords.
    const known = open.filter(
      ({ leader, limit }) => lords().includes(leader.player) && limit === 0,
    );
    const [team] = draw(known, 1);
    if (!team) return;
    const speaker = team.leader.player;
    const name = raids.getItemById(team.battle)?.name;
    const max = targetsOf(team.battle).length;
    // The values carry no names, so their order is part of the link's format.
    const fields = [24, team.battle, team.leader.home, team.id, 0, team.mark, max, 1].join(',');
    const text = `${name}（${team.members.length}/5）${speakAs(speaker, CALLS, {})}multibattle.label.attackLink${fields}`;
    tellAll({ channel: ChatMsgType.CHAT_ALL, speaker, text }, service);
  };

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    // Below the level of this raid, the request neither moves the hall on nor posts invitations.
    if (!isStrong(SHAN_YUE)) return;
    const member = ownMember();
    if (member) member.seenAt = Date.now();
    hall().live();
    if (Date.now() < callAt) return;
    // Set before call(), so that the pause of two to five minutes holds even if no suitable team
    // is found.
    callAt = Date.now() + INVITATION_PAUSE.least + roll(INVITATION_PAUSE.more);
    call();
  });
});
