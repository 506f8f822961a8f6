import { createHash } from 'node:crypto';
import type { Seat } from './game/Seat';

export const md5 = (text: string): string => createHash('md5').update(text).digest('hex');

/** Somebody who can sign in, with his roles on all servers. */
export interface Account {
  /** The name under which the game servers know him. */
  readonly name: string;
  readonly uid: string;
  /** As typed or, when he chose it himself while registering, its digest. */
  password: string;
  mobile?: string;
  /** The ids of the servers that he entered, the last one first. */
  readonly servers: string[];
  readonly seats: Seat[];
}

/** Everybody whom the web services have signed up since the start. */
export class Accounts {
  private readonly _accounts = new Map<string, Account>();

  /** By name or by phone. */
  find(name: string): Account | undefined {
    return (
      this._accounts.get(name) ?? [...this._accounts.values()].find(({ mobile }) => mobile === name)
    );
  }

  add(name: string, password: string, mobile?: string): Account {
    const uid = String(Number.parseInt(md5(name).slice(0, 8), 16));
    const account = { name, uid, password, mobile, servers: [], seats: [] };
    this._accounts.set(name, account);
    return account;
  }

  /** A guest's account, whose password the player is shown. */
  addGuest(): Account {
    const number = Math.random().toString().slice(2, 10);
    return this.add(`guest${number}`, number.slice(2));
  }
}

/** Whether a password is right. Some requests carry its digest, and saved accounts that of the answer. */
export function hasPassword({ password }: Account, typed: string): boolean {
  return [typed, md5(typed)].includes(password) || typed === md5(password);
}
