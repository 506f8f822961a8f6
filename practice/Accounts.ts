import { createHash } from 'node:crypto';
import type { Seat } from './game/Seat';

export const md5 = (text: string): string => createHash('md5').update(text).digest('hex');

/** Account with its roles on all servers. */
export interface Account {
  /** Name by which the game servers know the account. */
  readonly name: string;
  readonly uid: string;
  /** Password as typed, or its digest if the player chose it while registering. */
  password: string;
  mobile?: string;
  /** Ids of the servers entered so far, the latest first. */
  readonly servers: string[];
  readonly seats: Seat[];
}

/** All accounts that have signed in or registered since the start. */
export class Accounts {
  private readonly _accounts = new Map<string, Account>();

  /** Account with this name or phone number. */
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

  /** Creates a guest account, whose password is shown to the player. */
  addGuest(): Account {
    const number = Math.random().toString().slice(2, 10);
    return this.add(`guest${number}`, number.slice(2));
  }
}

/**
 * Whether a password is right. Some requests carry its digest, and some saved accounts the digest
 * of the answer.
 */
export function hasPassword({ password }: Account, typed: string): boolean {
  return [typed, md5(typed)].includes(password) || typed === md5(password);
}
