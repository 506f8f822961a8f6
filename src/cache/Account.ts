import { Role } from './Role';

/** The signed-in account, and with it the player's role. */
export class Account {
  private static _account: Account | null = null;

  static get(): Account {
    Account._account ??= new Account();
    return Account._account;
  }

  readonly role = new Role();
}
