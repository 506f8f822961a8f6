/*
 * Answers the account requests that several web services have in common, on the accounts of one
 * game. Handlers take the fields of a form and return `done` or `refused`; those that log somebody
 * in end in `welcome`. They are arrow functions in fields, so that a service can register them
 * without binding. `sendCode` has to come before whatever asks for a code, and the codes belong to
 * the module, so all desks share them.
 */
import { randomInt } from 'node:crypto';
import type { AccountRole } from '@/login/channels/ChannelTypes';
import { isMobileNumber } from '@/rules/mobileNumber';
import { type Account, hasPassword } from '../Accounts';
import type { Game } from '../game/Game';
import { describeAccount, listServers } from './accountAnswers';
import { done, refused } from './service';

const WRONG_LOGIN = '账号或密码错误';
const WRONG_CODE = '验证码错误';
const WRONG_NUMBER = '手机号有误';
const KNOWN_PHONE = '该手机已注册';

/** Latest code sent to each phone. */
const codes = new Map<string, string>();

/** Account functions that all publishers' web services share. */
export class AccountDesk {
  constructor(private readonly _game: Game) {}

  // Servers

  readonly listServers = ({ username }: { username: string }, host: string) =>
    done(listServers(this._game.accounts.find(username), host));

  /**
   * Puts the server in front, so the list of last servers begins with the latest: entering "2"
   * after "1" gives "2", "1". The `accountOf` used here is the game's, not the one below.
   */
  readonly enterServer = ({ username, serverid }: { username: string; serverid: string }) => {
    this._game.accountOf(username, serverid).servers.unshift(serverid);
    return done();
  };

  /** Roles of an account on a server, all named after its login. */
  readonly listRoles = ({ username, serverid }: { username: string; serverid: string }) => {
    // An unknown account gets an empty list, not a refusal.
    const account = this._game.accounts.find(username);
    const seats = account?.seats.filter(({ serverId }) => serverId === serverid) ?? [];
    const roles = seats.map(
      ({ player }): AccountRole => ({
        server_id: serverid,
        user_name: username,
        login_name: username,
        role_name: player.name,
        level: player.level,
        vip: player.info.vip_level,
        country_id: player.info.country_id,
      }),
    );
    return done(roles);
  };

  // Logins

  readonly login = ({ username, password }: { username: string; password: string }) => {
    // An unknown name and a wrong password lead to the same text.
    const account = this._game.accounts.find(username);
    return account && hasPassword(account, password) ? welcome(account) : refused(WRONG_LOGIN);
  };

  /** Login by phone, which creates an account the first time. */
  readonly loginByPhone = ({ mobile }: { mobile: string }) => welcome(this.accountOf(mobile));

  /**
   * A phone that was never sent a code has no entry and is refused. With the right code, an
   * unknown phone gets its account here.
   */
  readonly loginByCode = ({ mobile, mobilecode }: { mobile: string; mobilecode: string }) =>
    codes.get(mobile) === mobilecode ? welcome(this.accountOf(mobile)) : refused(WRONG_CODE);

  readonly loginAsGuest = () => welcome(this._game.accounts.addGuest());

  /** Account for a user of another service, created the first time. */
  accountOf(name: string): Account {
    return this._game.accounts.find(name) ?? this._game.accounts.add(name, name);
  }

  // Changes

  readonly sendCode = ({ mobile }: { mobile: string }) => {
    if (!isMobileNumber(mobile)) return refused(WRONG_NUMBER);
    // The upper bound is excluded, so codes run from 100000 to 999999 and have six digits without
    // a leading zero.
    const code = String(randomInt(100_000, 1_000_000));
    // A newer code replaces the one before.
    codes.set(mobile, code);
    // The log is the only place where the code appears; the notices tell players to look there.
    console.log(`短信验证码 ${mobile}: ${code}`);
    return done('验证码已发送');
  };

  readonly register = (form: { mobile: string; mobilecode: string; password: string }) => {
    const { mobile, mobilecode, password } = form;
    const { accounts } = this._game;
    // The code is checked first, so only somebody who has it learns that a number is taken.
    if (codes.get(mobile) !== mobilecode) return refused(WRONG_CODE);
    return accounts.find(mobile) ? refused(KNOWN_PHONE) : welcome(accounts.add(mobile, password));
  };

  readonly addPhone = (form: { username: string; mobile: string; mobilecode: string }) => {
    const { username, mobile, mobilecode } = form;
    const account = this._game.accounts.find(username);
    if (!account || codes.get(mobile) !== mobilecode) return refused(WRONG_CODE);
    if (this._game.accounts.find(mobile)) return refused(KNOWN_PHONE);
    // From now on `describeAccount` gives this number as the user name.
    account.mobile = mobile;
    return done(undefined, '账号升级成功');
  };

  readonly changePassword = (form: { username: string; mobilecode: string; newpwd: string }) => {
    const { username, mobilecode, newpwd } = form;
    const account = this._game.accounts.find(username);
    // The code is looked up under the user name, which therefore has to be the phone number that
    // it was sent to.
    if (!account || codes.get(username) !== mobilecode) return refused(WRONG_CODE);
    account.password = newpwd;
    // The spread stands first, so that this status replaces the one from `done`.
    return { ...done(undefined, '密码修改成功'), status: 1 };
  };
}

/**
 * Defined below the class, which works because handlers run only after the module has loaded.
 */
const welcome = (account: Account) => done(describeAccount(account));
