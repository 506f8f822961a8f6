import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { ChatMsgType } from '@/core/enum/ChatEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { strengthOf } from '@/rules/generalStrength';
import { tell } from '../chat/chatLines';
import type { Sayings } from '../chat/chatTexts';
import { later, speakAs } from '../chat/chatVoices';
import { draw } from '../dice';
import { makeVeteran } from '../general/generals';
import type { RaidHall } from './RaidHall';
import type { RaidMember } from './RaidMember';
import type { RaidTeam } from './RaidTeam';
import { attack } from './raidFights';
import { ARRIVED, CHOOSE, DEFEAT, FAREWELL, IMPATIENT, TIRED, TRIUMPH } from './raidTexts';

/** Seconds between two actions of simulated members. */
const ACTION_INTERVAL = 1.5;
/** Probability of each action. */
const CHANCE = { toJoin: 0.4, toGetReady: 0.5, toInspire: 0.15, toSpeak: 0.4 };
/** Waiting times in seconds until members leave or the team is dissolved. */
const WAITING_TIMES = { withAPlayer: 12, untilHeIsOut: 90, inAll: 300, withALostLink: 60 };
/** Pauses in seconds after a battle and after the raid. */
const PAUSES = { afterBattle: 20, afterAll: 30 };
/** Seconds without a request after which a player counts as absent. */
const ABSENCE_TIME = 20;
/** Seconds in which members can inspire others or object to the formation. */
const COUNCIL = 10;

const crews = new WeakMap<RaidTeam, RaidCrew>();

/** Simulated members of a team with players: they join, get ready, lead, fight and leave. */
export class RaidCrew {
  static join(team: RaidTeam, hall: RaidHall): void {
    if (!crews.has(team)) crews.set(team, new RaidCrew(team, hall));
  }

  static of(team: RaidTeam): RaidCrew | undefined {
    return crews.get(team);
  }

  /** Seconds since the team was opened, and time of its last event. */
  private _time = 0;
  private _urgedAt = 0;
  private _waitsSince = 0;
  private _restUntil = 0;
  private _isArranged = false;

  private constructor(
    private readonly _team: RaidTeam,
    private readonly _hall: RaidHall,
  ) {
    later(ACTION_INTERVAL, this._pulse);
  }

  private readonly _pulse = (): void => {
    const { _team: team } = this;
    if (!this._hall.has(team) || team.players.length === 0) {
      crews.delete(team);
      return;
    }
    later(ACTION_INTERVAL, this._pulse);
    this._time += ACTION_INTERVAL;
    this._watchLinks();
    if (team.isFighting) this._fight();
    else this._wait();
  };

  /** Keeps the place of a member without a link for a while, but gives the command to another. */
  private _watchLinks(): void {
    const { _team: team } = this;
    for (const player of team.players) {
      const silence = (Date.now() - player.seenAt) / 1000;
      if (silence > ABSENCE_TIME) team.miss(player);
      if (!player.isAway || silence < WAITING_TIMES.withALostLink) continue;
      const successor = team.members.find(({ isAway }) => !isAway);
      if (player === team.leader && successor) team.lead(successor);
      else if (this._leadingLord) this._hall.kick(team, player);
    }
  }

  private get _leadingLord(): RaidMember | undefined {
    return this._team.lords.find((lord) => lord === this._team.leader);
  }

  // Before the fight

  private _wait(): void {
    const { _team: team } = this;
    const idle = team.lords.find(({ isReady }) => !isReady);
    if (idle && Math.random() < CHANCE.toGetReady) team.getReady(idle);
    if (!team.isFull) {
      this._waitsSince = this._time;
      if (Math.random() < CHANCE.toJoin) this._call();
    } else if (!idle) {
      this._hurry();
    }
  }

  private _call(): void {
    const lord = this._hall.findLord(this._team);
    if (!lord) return;
    this._hall.join(this._team, lord);
    this._sayAs(lord, ARRIVED);
  }

  /** Urges a complete team to begin; the longer it waits, the more members leave. */
  private _hurry(): void {
    const { _team: team, _hall: hall, _leadingLord: leader } = this;
    const late = team.players.find(({ isReady }) => !isReady);
    const waited = this._time - this._waitsSince;
    if (leader && !late) {
      hall.begin(team);
      this._waitsSince = this._time;
    } else if (leader && late) {
      this._urge(late, IMPATIENT, () => this._askForReadiness());
      if (waited > WAITING_TIMES.untilHeIsOut) hall.kick(team, late);
    } else if (waited > WAITING_TIMES.inAll) {
      const [lord] = draw(team.lords, 1);
      this._sayAs(lord, TIRED);
      hall.leave(team, lord);
    }
  }

  /** Asks all others to get ready for the leader. */
  hurry(): void {
    for (const lord of this._team.lords) if (!lord.isReady) this._team.getReady(lord);
    this._askForReadiness();
  }

  private _askForReadiness(): void {
    const { players, leader } = this._team;
    for (const one of players) {
      if (one === leader || one.isReady) continue;
      one.service?.send(Protocol.S_2_C_CROSSBATTLE_ASKMEMBERREADY_NTF, {});
    }
  }

  private _urge({ player }: RaidMember, sayings: Sayings, act = () => {}): void {
    if (this._time - this._urgedAt < WAITING_TIMES.withAPlayer) return;
    this._urgedAt = this._time;
    const [speaker] = draw(this._team.lords, 1);
    if (speaker) this._sayAs(speaker, sayings, player);
    act();
  }

  // On the map

  private _fight(): void {
    const { _team: team, _hall: hall } = this;
    const idle = team.lords.find(({ general }) => !general);
    if (idle) {
      chooseGeneral(idle, team);
    } else if (team.isDone || (this._leadingLord && team.nextAim() === undefined)) {
      this._part();
    } else if (this._time >= this._restUntil) {
      if (this._leadingLord) this._lead();
      else if (Math.random() < CHANCE.toInspire) this._inspire();
    }
    if (!team.isFull && Math.random() < CHANCE.toJoin) {
      const lord = hall.findLord(team);
      if (lord) hall.join(team, lord);
    }
  }

  private _inspire(): void {
    const { lords, inspired } = this._team;
    const [lord] = draw(lords, 1);
    if (lord?.place && !inspired.has(lord)) this._team.inspire(lord);
  }

  private _lead(): void {
    const { _team: team, _hall: hall } = this;
    const late = team.players.find(({ general, isAway }) => !general || isAway);
    if (late) {
      this._urge(late, CHOOSE);
      if (this._time - this._waitsSince > WAITING_TIMES.untilHeIsOut) hall.kick(team, late);
    } else if (!team.isFull) {
      this._waitsSince = this._time;
    } else if (!this._isArranged) {
      this._isArranged = true;
      const aim = team.nextAim();
      if (aim !== undefined && aim !== team.mark) team.aim(aim);
      team.tell(Protocol.S_2_C_CROSSBATTLE_OPENFORMATION_NTF, {});
      team.arrange();
      this._restUntil = this._time + COUNCIL;
    } else {
      this._inspire();
      this.attack();
    }
  }

  /** Attacks, with comments of the simulated members. */
  attack(): void {
    const result = attack(this._team, this._hall.battlefield);
    this._isArranged = false;
    this._restUntil = this._time + PAUSES.afterBattle;
    this._waitsSince = this._restUntil;
    if (Math.random() > CHANCE.toSpeak) return;
    const [speaker] = draw(this._team.lords, 1);
    const sayings = result === BattleResultEnum.WIN ? TRIUMPH : DEFEAT;
    if (speaker) later(PAUSES.afterBattle / 2, () => this._sayAs(speaker, sayings));
  }

  private _part(): void {
    if (this._time < this._restUntil) return;
    if (this._isArranged) {
      this._hall.dismiss(this._team);
      return;
    }
    this._isArranged = true;
    this._restUntil = this._time + PAUSES.afterAll;
    for (const lord of draw(this._team.lords, 2)) this._sayAs(lord, FAREWELL);
  }

  /** Sends a line to the team's members only. */
  private _sayAs({ player: speaker }: RaidMember, sayings: Sayings, you = speaker): void {
    const text = speakAs(speaker, sayings, { you });
    for (const { service } of this._team.players) {
      if (service) tell(service.send, { channel: ChatMsgType.CHAT_TEAM, speaker, text });
    }
  }
}

/** Chooses a simulated member's best general whom nobody else has brought. */
function chooseGeneral(lord: RaidMember, team: RaidTeam): void {
  const { generals, level } = lord.player;
  const taken = team.members.map(({ general }) => general?.id);
  const free = generals.filter(({ id }) => !taken.includes(id));
  const best = free.reduce((one, other) => (strengthOf(other) > strengthOf(one) ? other : one));
  team.bring(lord, makeVeteran(best.id, level));
}
