import { readdir } from 'node:fs/promises';
import { sep } from 'node:path';
import type { WebSocket } from 'ws';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { GeneralJson } from '@/static_data/GeneralJson';
import { type Account, Accounts, md5 } from '../Accounts';
import { Battlefield } from '../battle/Battlefield';
import { Reports } from '../Reports';
import { servers } from '../servers';
import { Entrance } from './Entrance';
import type { Feature } from './feature';
import { GameLink } from './GameLink';
import { makeLords } from './lords';
import { makePlayer } from './makePlayer';
import { makeName } from './names';
import type { Player } from './Player';
import { Seat } from './Seat';
import { table } from './table';

export interface NewRole {
  readonly serverId: string;
  readonly name: string;
  /** Country of the role; any if undefined. */
  readonly country?: COUNTRY_TYPE;
  /** Number that selects the first general among those of the country. */
  readonly appearance?: number;
  readonly isVeteran?: boolean;
  /** Whether the role starts in the new world. */
  readonly isAbroad?: boolean;
}

/** Accounts that always exist, all with the password 123456. */
const READY: Readonly<Record<string, NewRole[]>> = {
  new: [{ serverId: '12', name: '初出茅庐' }],
  old: [{ serverId: '1', name: '百战老将', isVeteran: true }],
  war: [
    {
      serverId: '2',
      name: '千里从征',
      country: COUNTRY_TYPE.SHU,
      isVeteran: true,
      isAbroad: true,
    },
  ],
  both: [
    { serverId: '1', name: '左右逢源', isVeteran: true },
    { serverId: '1', name: '另起炉灶', country: COUNTRY_TYPE.WU },
  ],
};
const PASSWORD = '123456';

/** File ending of features. */
const ENDING = '.feature.ts';

/** Country numbers in the table of generals. */
const CAMPS: Partial<Record<COUNTRY_TYPE, number>> = {
  [COUNTRY_TYPE.WEI]: 1,
  [COUNTRY_TYPE.SHU]: 2,
  [COUNTRY_TYPE.WU]: 3,
};
const COUNTRIES = [COUNTRY_TYPE.SHU, COUNTRY_TYPE.WU, COUNTRY_TYPE.WEI];
const generals = Object.values(table(GeneralJson).json);

/** Game server with its accounts, roles and features. */
export class Game {
  /** Opens a game with all features, in the order of their names. */
  static async open(): Promise<Game> {
    const files = await readdir(new URL('.', import.meta.url), { recursive: true });
    const names = files
      .filter((file) => file.endsWith(ENDING))
      .map((file) => file.slice(0, -ENDING.length).split(sep))
      .sort(([, a], [, b]) => (a < b ? -1 : 1));
    const features = names.map(async ([folder, name]): Promise<Feature> => {
      const { default: play } = await import(`./${folder}/${name}.feature.ts`);
      return play;
    });
    return new Game(await Promise.all(features));
  }

  readonly accounts = new Accounts();
  readonly reports = new Reports();
  readonly battlefield = new Battlefield(this.reports);
  private readonly _seats: Seat[] = [];
  private readonly _lords = new Map<string, readonly Player[]>();

  constructor(readonly features: readonly Feature[]) {
    for (const [name, roles] of Object.entries(READY)) {
      const account = this.accounts.add(name, PASSWORD);
      account.servers.push(roles[0].serverId);
      for (const role of roles) this.addRole(account, role);
    }
  }

  /** Accepts a link. `host` is the server's name as the player reaches it. */
  receive(socket: WebSocket, host: string): void {
    new Entrance(this, new GameLink(socket), host);
  }

  /**
   * Account that enters a server. An unknown one belongs to an earlier run of this server, and gets
   * a new role.
   */
  accountOf(name: string, serverId = servers[0].id): Account {
    const known = this.accounts.find(name);
    if (known) return known;
    const account = this.accounts.add(name, PASSWORD);
    account.servers.push(serverId);
    this.addRole(account, { serverId, name: makeName(diceOf(name)) });
    return account;
  }

  close(): void {
    this.reports.close();
  }

  seatsOn(serverId: string): Seat[] {
    return this._seats.filter((seat) => seat.serverId === serverId);
  }

  lordsOn(serverId: string): readonly Player[] {
    const lords = this._lords.get(serverId) ?? makeLords(serverId);
    this._lords.set(serverId, lords);
    return lords;
  }

  isNameFree(name: string): boolean {
    return !this._seats.some(({ player }) => player.name === name);
  }

  addRole(account: Account, role: NewRole): Seat {
    const { serverId, name, country: wish = 0, appearance = 0, isVeteran = false } = role;
    const dice = diceOf(account.name + account.seats.length);
    const country = wish in CAMPS ? wish : COUNTRIES[Math.floor(dice * COUNTRIES.length)];
    const player = makePlayer({
      id: Math.floor(dice * 2 ** 31),
      name,
      country,
      generalId: firstGeneral(country, appearance),
      isVeteran,
    });
    player.isAbroad = role.isAbroad ?? false;
    const seat = new Seat(this, player, serverId);
    this._seats.push(seat);
    account.seats.push(seat);
    return seat;
  }
}

/** Number from 0 to 1 that depends only on a text. */
function diceOf(text: string): number {
  return Number.parseInt(md5(text).slice(0, 8), 16) / 2 ** 32;
}

function firstGeneral(country: COUNTRY_TYPE, appearance: number): number {
  const choice = generals.filter(
    ({ qualityType, camp }) => qualityType === 1 && camp === CAMPS[country],
  );
  return choice[appearance % choice.length].ident;
}
