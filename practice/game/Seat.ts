import { closeCodes } from '@/config/settings';
import { Protocol } from '@/network/protocol/Protocol';
import type { PracticeLink } from '../link/PracticeLink';
import { Deputy } from './Deputy';
import type { Purchase, Service } from './feature';
import type { Game } from './Game';
import type { GameLink } from './GameLink';
import type { Player } from './Player';
import { Purse } from './Purse';

/** Role in the game with its features, which stay while its player connects and disconnects. */
export class Seat {
  /** Sends requests on the player's behalf. */
  readonly deputy = new Deputy();
  private _link?: GameLink;
  private _isLoading = false;
  /** Functions that connect a new link to the features. */
  private readonly _connections: ((link: GameLink) => void)[] = [];
  private readonly _greetings: (() => void)[] = [];
  private readonly _cashiers: ((purchase: Purchase) => void)[] = [];

  constructor(
    game: Game,
    readonly player: Player,
    readonly serverId: string,
  ) {
    const purse = new Purse(player, this.send);
    const service: Service = {
      on: (id, handler) => {
        this._connections.push((link) => link.on(id, handler));
        this.deputy.on(id, handler);
      },
      send: this.send,
      atLogin: (push) => this._greetings.push(push),
      pay: (...costs) => this.deputy.mayPay(costs) && purse.pay(...costs),
      gain: (...rewards) => purse.gain(...rewards),
      onGain: (kind, taker) => purse.onGain(kind, taker),
      onPurchase: (take) => this._cashiers.push(take),
      everyone: () => game.seatsOn(serverId),
      lords: () => game.lordsOn(serverId),
      battlefield: game.battlefield,
    };
    for (const play of game.features) play(player, service);
  }

  /** Gives the role to a link, and closes the former one. */
  take(link: GameLink): void {
    this._link?.close(closeCodes.takenOver);
    this._link = link;
    for (const connect of this._connections) connect(link);
    link.on(Protocol.C_2_S_LOAD_CHAR_INFO, this._greet);
    // This is the last of the requests that the client sends right after it has got its character.
    link.on(Protocol.C_2_S_MILITARY_BOOK_INFO, this._endLoading);
    link.nameUnanswered();
  }

  buy(purchase: Purchase): void {
    for (const take of this._cashiers) take(purchase);
  }

  /** Sends a message to the player; ignored while he is away. */
  readonly send: PracticeLink['send'] = (id, values, ...rest) => {
    if (this.deputy.hear(id, values)) this._link?.send(id, values, ...rest);
  };

  private readonly _greet = (): void => {
    this._isLoading = true;
    for (const push of this._greetings) push();
  };

  private readonly _endLoading = (): void => {
    if (this._isLoading) this.send(Protocol.S_2_C_CHAR_LOAD_END, {});
    this._isLoading = false;
  };
}
