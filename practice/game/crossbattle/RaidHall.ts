/*
 * Keeps the lobby of raid teams, one hall for each battlefield, shared by the services that use
 * it. Lists of open teams are topped up with teams of simulated lords, and changes in a team are
 * sent to the services watching its raid. Membership changes go through the hall rather than
 * straight to the team, so that the lobby news follows and a team with players gets its RaidCrew.
 * Simulated teams without players are moved along by the periodic live step instead.
 */
import { CrossPlayerStatus, RaidBattle, RaidRefusal, TeamLimit } from '@/core/enum/CrossBattleEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { RaidCfgJson } from '@/static_data/RaidCfgJson';
import type { Battlefield } from '../../battle/Battlefield';
import { homeNameOf, isOpen, servers } from '../../servers';
import { homeOf } from '../arena/arenaRecords';
import { draw, roll } from '../dice';
import type { Service } from '../feature';
import { makeLords } from '../lords';
import type { Player } from '../Player';
import { table } from '../table';
import { RaidCrew } from './RaidCrew';
import { RaidMember } from './RaidMember';
import { RaidTeam } from './RaidTeam';
import { teamRecord } from './raidRecords';
import { noteTeam } from './teammates';

const { LEAVE, KICK } = CrossPlayerStatus;
const { NO_LIMIT, SAME_CROP, SAME_COUNTRY, SAME_CROP_AND_SERVER, SAME_COUNTRY_AND_SERVER } =
  TeamLimit;

/** Number of simulated open teams for each raid. */
const TEAMS = 8;
/** Level from which simulated lords choose difficult raids. */
const HARD_RAID_LEVEL = 270;
/** Milliseconds between two events. */
const EVENT_PAUSE = { least: 3000, more: 6000 };
const BATTLES = [RaidBattle.SHAN_YUE, RaidBattle.NAN_MAN];
/** Limits for new teams, by their frequency. */
const LIMITS = [NO_LIMIT, NO_LIMIT, NO_LIMIT, SAME_COUNTRY, SAME_COUNTRY_AND_SERVER];

const raids = table(RaidCfgJson);
/**
 * Weak keys let a hall disappear together with its battlefield.
 */
const halls = new WeakMap<Battlefield, RaidHall>();

/** Lobby of the raid teams from all servers. */
export class RaidHall {
  static of(service: Service): RaidHall {
    const known = halls.get(service.battlefield) ?? new RaidHall(service.battlefield);
    halls.set(service.battlefield, known);
    // Runs on each access, not just for a new hall, so that the caller's lords are registered
    // before any team is looked up or filled.
    known._settle(service);
    return known;
  }

  private readonly _teams: RaidTeam[] = [];
  /**
   * Raised before use, so the first team gets 1001.
   */
  private _lastId = 1000;
  private _nextNews = 0;
  /** Lords by server name. */
  private readonly _lords = new Map<string, readonly Player[]>();
  /** Raid whose teams each player looks at. */
  private readonly _watchers = new Map<Service, number>();

  private constructor(readonly battlefield: Battlefield) {}

  /** Uses the service's own lords for its server. */
  private _settle(service: Service): void {
    const home = homeOf(service);
    // Compares the lists by identity: an unchanged list ends the work here, a new one replaces the
    // old.
    if (this._lords.get(home) === service.lords()) return;
    this._lords.set(home, service.lords());
    // Other open servers get generated lords, but only where none are known yet. The caller's home
    // was entered before this loop, so its real list is not overwritten.
    for (const { id } of servers.filter(isOpen)) {
      const name = homeNameOf(id);
      if (!this._lords.has(name)) this._lords.set(name, makeLords(id));
    }
  }

  // Teams

  /** Teams that can still be joined, as listed in the lobby. */
  openTeams(battle: number): RaidTeam[] {
    // The loop body is empty because the condition does the work: while fewer than eight teams are
    // open, it opens another. It also stops when no free lord is left to lead one, so the list may
    // stay shorter.
    while (this._open(battle).length < TEAMS && this._openForLords(battle));
    return this._open(battle);
  }

  private _open(battle: number): RaidTeam[] {
    return this._teams.filter((team) => team.battle === battle && !team.isFighting && !team.isFull);
  }

  find(id: number): RaidTeam | undefined {
    return this._teams.find((team) => team.id === id);
  }

  teamOf(player: Player): RaidTeam | undefined {
    // Compares the players, not the RaidMember objects, because a new RaidMember is made for the
    // same lord at each search.
    return this._teams.find(({ members }) => members.some((one) => one.player === player));
  }

  has(team: RaidTeam): boolean {
    return this._teams.includes(team);
  }

  create(battle: number, limit: TeamLimit, leader: RaidMember): RaidTeam {
    const team = new RaidTeam(++this._lastId, battle, limit, leader);
    // The team has to be in the list before its crew starts, since a crew gives up as soon as the
    // hall no longer has its team.
    this._teams.push(team);
    this._tellWatchers(battle, (service) =>
      service.send(Protocol.S_2_C_CROSSBATTLE_NEWTEAM_NTF, {
        battleID: battle,
        teams: [teamRecord(team)],
      }),
    );
    this._live(team);
    return team;
  }

  /** Reason why a player cannot join a team; 0 if he can. */
  refusalOf(team: RaidTeam | undefined, { player, home }: RaidMember): RaidRefusal | 0 {
    // Checked first, so a player who already belongs to a team gets this reason even if the one he
    // asks for is full or gone. His own present team counts as well.
    if (this.teamOf(player)) return RaidRefusal.IN_ANOTHER_TEAM;
    if (!team || team.isFull || !isWelcome(team, player, home)) return RaidRefusal.TEAM_CLOSED;
    return 0;
  }

  join(team: RaidTeam, member: RaidMember): void {
    team.join(member);
    this._tellSize(team);
    // Needed at each join, because the first player may enter a team of lords that has no crew so
    // far. For a team that already has one, the call changes nothing.
    this._live(team);
  }

  leave(team: RaidTeam, member: RaidMember, change: typeof LEAVE | typeof KICK = LEAVE): void {
    team.leave(member, change);
    // The last one out closes the team; otherwise the lobby learns the new number of members.
    if (team.members.length === 0) this.dismiss(team);
    else this._tellSize(team);
  }

  kick(team: RaidTeam, member: RaidMember): void {
    this.leave(team, member, KICK);
    // By now the member is out of the team, so he is told through his own service. Simulated lords
    // have none and are passed over.
    member.service?.send(Protocol.S_2_C_CROSSBATTLE_LEAVETEAM_NTF, {
      teamId: team.id,
      teamStatus: 0,
    });
  }

  begin(team: RaidTeam): void {
    team.begin();
    this._tellSize(team);
  }

  dismiss(team: RaidTeam): void {
    team.tell(Protocol.S_2_C_CROSSBATTLE_DISMISS_NTF, { teamId: team.id, teamStatus: 0 });
    // The team must still be in the list, as its index goes straight into splice. Removal comes
    // before the size message, which then reports status 1, no longer listed.
    this._teams.splice(this._teams.indexOf(team), 1);
    for (const { player } of team.members) noteTeam(player, null);
    this._tellSize(team);
  }

  /** Starts the simulated members of a team with players. */
  private _live(team: RaidTeam): void {
    if (team.players.length > 0) RaidCrew.join(team, this);
  }

  // Lords

  /** Random lord who could join a team. */
  findLord(team: RaidTeam): RaidMember | undefined {
    // Looks at the level, at other teams and at the team's limit, but not at whether a place is
    // free.
    const free = this._freeLords(team.battle).filter(({ player, home }) =>
      isWelcome(team, player, home),
    );
    return draw(free, 1)[0];
  }

  private _freeLords(battle: number): RaidMember[] {
    // NAN_MAN goes by the constant above instead of the raid table; for a raid missing from the
    // table, the needed level is 0.
    const need =
      battle === RaidBattle.NAN_MAN
        ? HARD_RAID_LEVEL
        : (raids.getItemById(battle)?.need_level ?? 0);
    return [...this._lords].flatMap(([home, lords]) =>
      lords
        .filter((lord) => lord.level >= need && !this.teamOf(lord))
        .map((lord) => new RaidMember(lord, home)),
    );
  }

  private _openForLords(battle: number): boolean {
    const [leader] = draw(this._freeLords(battle), 1);
    if (!leader) return false;
    const team = this.create(battle, draw(LIMITS, 1)[0], leader);
    // With a roll of 2, two more lords are sent for and the team has up to three members; fewer if
    // nobody suitable is free.
    for (let others = roll(4); others > 0; others--) this._sendLord(team);
    return true;
  }

  private _sendLord(team: RaidTeam): void {
    const lord = this.findLord(team);
    if (lord) this.join(team, lord);
  }

  // News

  watch(service: Service, battle: number): void {
    // One entry per service: looking at another raid replaces the earlier choice.
    this._watchers.set(service, battle);
  }

  /** Simulates the lobby while somebody watches: teams fill up, leave and are replaced. */
  live(): void {
    // The time is shared by the whole hall, so many callers do not speed up the lobby. After an
    // event, at least 3000 milliseconds pass before the next.
    if (Date.now() < this._nextNews) return;
    this._nextNews = Date.now() + EVENT_PAUSE.least + roll(EVENT_PAUSE.more);
    for (const battle of BATTLES.filter((one) => [...this._watchers.values()].includes(one))) {
      // Teams with a player are left out, since their crew calls in lords by itself.
      const [team] = draw(
        this._open(battle).filter(({ players }) => players.length === 0),
        1,
      );
      if (!team) continue;
      this._sendLord(team);
      // Fights of simulated teams are skipped.
      if (team.isFull) this.dismiss(team);
      // Called for its effect: it replaces the team just dismissed and tops up the list.
      this.openTeams(battle);
    }
  }

  private _tellSize(team: RaidTeam): void {
    // Status 1 takes a team off the clients' lists, whether it is full, fighting or dismissed; 0
    // keeps it there with its new size.
    const isListed = this.has(team) && !team.isFighting && !team.isFull;
    const change = {
      teamId: team.id,
      status: Number(!isListed),
      playerNum: team.members.length,
    };
    this._tellWatchers(team.battle, (service) =>
      service.send(Protocol.S_2_C_CROSSBATTLE_TEAMSTATUS_NTF, {
        battleID: team.battle,
        teamStatus: [change],
      }),
    );
  }

  private _tellWatchers(battle: number, tell: (service: Service) => void): void {
    for (const [service, watched] of this._watchers) if (watched === battle) tell(service);
  }
}

/** Whether the limits of a team admit a lord. */
function isWelcome({ limit, leader }: RaidTeam, { info }: Player, home: string): boolean {
  const { country_id, corps_id } = leader.player.info;
  const isNeighbour = home === leader.home;
  // Without the test for an id above 0, two lords who belong to no corps would pass as comrades.
  const isComrade = isNeighbour && corps_id > 0 && info.corps_id === corps_id;
  switch (limit) {
    // Both limits come to the same, because a comrade has to share the leader's server anyway.
    case SAME_CROP:
    case SAME_CROP_AND_SERVER:
      return isComrade;
    case SAME_COUNTRY:
      return info.country_id === country_id;
    case SAME_COUNTRY_AND_SERVER:
      return info.country_id === country_id && isNeighbour;
    default:
      return true;
  }
}
