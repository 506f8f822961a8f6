/*
 * Answers what a player's client asks before it plays a role: login, list of roles, default role,
 * new role and entry. The constructor registers the handlers on the link, and a successful login
 * stores the account and its server. The later handlers find roles through those two fields, so
 * until then they find none and answer with a failure or an empty list. Once a role is settled,
 * its seat takes over the link and connects the features to it.
 */
import { keys } from '@/config/settings';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type {
  Protocol_C2S_AccountCreate,
  Protocol_C2S_EnterGame,
  Protocol_C2S_Login,
  Protocol_C2S_UpdateDefaultAccount,
} from '@/network/protocol/ProtocolAccount';
import { isName } from '@/rules/names';
import { type Account, md5 } from '../Accounts';
import { findServer, homeNameOf, isOpen, servers } from '../servers';
import type { Game } from './Game';
import type { GameLink } from './GameLink';
import { makeName } from './names';
import type { Seat } from './Seat';
import { now } from './time';

const { SUCCESS, FAILED } = ServerRetEnum;

/** State of the account's roles in the login's answer. */
enum Roles {
  /**
   * The values equal the number of roles, capped at two, so their order matters to `_answerLogin`.
   */
  NONE,
  ONE,
  SEVERAL,
}

/** Login of a player: checks his ticket, and selects or creates his role. */
export class Entrance {
  private _account?: Account;
  private _server = servers[0];

  constructor(
    private readonly _game: Game,
    private readonly _link: GameLink,
    private readonly _host: string,
  ) {
    _link.on(Protocol.C_2_S_KEEP_ALIVE, () =>
      _link.send(Protocol.S_2_C_KEEP_ALIVE, { cur_time: now(), time_diff: 0 }),
    );
    // The handlers are arrow functions in fields, so they keep `this` when passed on like this.
    _link.on(Protocol.C_2_S_LOGIN, this._onLogin);
    _link.on(Protocol.C_2_S_LOGOUT, () => _link.close());
    _link.on(Protocol.C_2_S_LOAD_MULTI_ACCOUNT, this._onLoadRoles);
    _link.on(Protocol.C_2_S_UPDATE_DEFAULT_ACCOUNT, this._onSetDefault);
    _link.on(Protocol.C_2_S_ENTER_GAME, this._onEnterGame);
    _link.on(Protocol.C_2_S_RAND_NAME, () =>
      _link.send(Protocol.S_2_C_RAND_NAME, { name: this._freeName() }),
    );
    _link.on(Protocol.C_2_S_ACCOUNT_CREATE, this._onCreate);
  }

  /** Roles of the account on this server, the default one first. */
  private get _seats(): Seat[] {
    return this._account?.seats.filter(({ serverId }) => serverId === this._server.id) ?? [];
  }

  private readonly _onLogin = (login: Protocol_C2S_Login): void => {
    const account = isGenuine(login) ? this._game.accountOf(login.loginname) : undefined;
    // An account without a known server falls back to the first one.
    this._server = findServer(account?.servers[0] ?? '') ?? servers[0];
    if (!account || !isOpen(this._server)) {
      this._answerLogin(FAILED);
      return;
    }
    // Must come before `_seats` is read, which is empty without an account.
    this._account = account;
    const [seat, ...others] = this._seats;
    // A single role gets the link at once; with two or more, the link waits for `_onEnterGame` to
    // name one.
    if (seat && others.length === 0) seat.take(this._link);
    this._answerLogin(SUCCESS);
    this._announceServers();
  };

  private _answerLogin(result: ServerRetEnum): void {
    const [seat] = this._seats;
    // Three roles give min(3, 2) = 2, `SEVERAL`; without a role the answer suggests a free name
    // instead.
    const is_new = Math.min(this._seats.length, Roles.SEVERAL);
    const name = is_new === Roles.NONE ? this._freeName() : seat.player.name;
    this._link.send(Protocol.S_2_C_LOGIN_RESULT, { result, is_new, name });
  }

  /** Sends the connected servers, and the address of their battle reports. */
  private _announceServers(): void {
    const { id } = this._server;
    // Records of cross-server features name the servers in the same way.
    const name = homeNameOf(id);
    this._link.send(Protocol.S_2_C_PEER_LOCAL_SERVERID, { id, name, peer_name: name });
    for (const peer of servers.filter(isOpen)) {
      this._link.send(Protocol.S_2_C_PEER_STATE, {
        msg_type: 0,
        id: peer.id,
        name: homeNameOf(peer.id),
        report_address: this._host,
      });
    }
  }

  private readonly _onLoadRoles = (): void => {
    const account_info = this._seats.map(({ player, serverId }, place) => ({
      server_id: serverId,
      acc_id: player.id,
      name: player.name,
      country_id: player.info.country_id,
      level: player.level,
      soul: player.goods.get(Kind.SOULWILL),
      prestige: player.goods.get(Kind.PRESTIGE),
      vip_level: player.info.vip_level,
      gold: player.goods.get(Kind.GOLD),
      is_default: place === 0 ? 1 : 0,
    }));
    this._link.send(Protocol.S_2_C_ACCOUNT_MULTI_INFO, {
      count: account_info.length,
      account_info,
    });
  };

  private readonly _onSetDefault = ({ name }: Protocol_C2S_UpdateDefaultAccount): void => {
    const seat = this._findSeat(name);
    // Moves the chosen seat to the front and keeps the order of the rest: A, B, C with C chosen
    // becomes C, A, B. This sorts the account's own array, so the choice outlasts the link.
    if (seat) this._account?.seats.sort((one, other) => +(other === seat) - +(one === seat));
    this._link.send(Protocol.S_2_C_UPDATE_DEFAULT_ACCOUNT, { ret: seat ? SUCCESS : FAILED });
  };

  private readonly _onEnterGame = ({ name }: Protocol_C2S_EnterGame): void => {
    const seat = this._findSeat(name);
    seat?.take(this._link);
    this._link.send(Protocol.S_2_C_ENTER_GAME, { ret: seat ? SUCCESS : FAILED });
  };

  private readonly _onCreate = (role: Protocol_C2S_AccountCreate): void => {
    const { name, country_id: country, appearance_id: appearance } = role;
    // A suggested name is not reserved, so it may have been taken by now.
    if (!this._account || !isName(name) || !this._game.isNameFree(name)) {
      this._link.send(Protocol.S_2_C_ACCOUNT_CREATE, { ret: FAILED, country_id: country });
      return;
    }
    const serverId = this._server.id;
    const { player } = this._game.addRole(this._account, { serverId, name, country, appearance });
    // May differ from the requested country, as `addRole` picks one itself if the wish is not
    // among its camps.
    const { country_id } = player.info;
    this._link.send(Protocol.S_2_C_ACCOUNT_CREATE, { ret: SUCCESS, country_id });
  };

  private _findSeat(name: string): Seat | undefined {
    return this._seats.find(({ player }) => player.name === name);
  }

  private _freeName(): string {
    const name = makeName();
    // Draws again until a name is free.
    return this._game.isNameFree(name) ? name : this._freeName();
  }
}

/** Whether a ticket is the digest of the login's values and the clients' key. */
function isGenuine({ acc_id, loginname, server_id, timestamp, fcm, ticket }: Protocol_C2S_Login) {
  // The values are joined without separators, so their order must match the one used for the
  // ticket.
  const source = `${acc_id}${loginname}${server_id}${timestamp}${fcm}${keys.ticketSalt}`;
  // The ticket arrives as character codes, which become text for the comparison.
  return String.fromCharCode(...ticket) === md5(source);
}
