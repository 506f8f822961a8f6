// A game server for tests of models: answers reach their handlers inside the call, requests are kept.
import { type Answer, Connection } from '@/network/Connection';
import { DataBuffer } from '@/network/DataBuffer';
import type { AnswerId, RequestId } from '@/network/protocol/Protocol';
import type { Draft } from '@/network/protocol/ProtocolBase';

type Handler = (answer: never) => void;

/** The state of a socket that is there. */
const OPEN = 1;

export class GameServer {
  /** Requests of the client: id and values. */
  readonly requests: [id: number, values: unknown][] = [];

  private readonly _handlers = new Map<number, Map<string, Handler>>();

  constructor() {
    const connection = Connection.get();
    Object.defineProperty(connection, 'connected', { get: () => true, configurable: true });
    Object.defineProperty(connection, 'readyState', { get: () => OPEN, configurable: true });
    // Spies are avoided here, as they would keep every listener in memory.
    connection.on = (id, handler, tag) => {
      const handlers = this._handlers.get(id) ?? new Map<string, Handler>();
      this._handlers.set(id, handlers.set(tag, handler as Handler));
    };
    connection.off = (id, tag) => {
      this._handlers.get(id)?.delete(tag);
    };
    connection.send = (id: number, ...[values]: unknown[]) => {
      this.requests.push([id, values]);
    };
  }

  /** The values of all requests of a kind, the oldest first. */
  sent<Message extends object>(id: RequestId<Message>): Draft<Message>[] {
    return this.requests
      .filter(([request]) => request === id)
      .map(([, values]) => values as Draft<Message>);
  }

  /**
   * Sends a message to everyone who hears it; values left out are none of the handlers' business. `pp` is what some
   * of them read by hand.
   */
  answer<Message extends object>(
    id: AnswerId<Message>,
    values: Partial<NoInfer<Message>>,
    pp = new DataBuffer(),
  ): void {
    const answer = { ...values, pp } as Answer<Message>;
    for (const handler of this._handlers.get(id)?.values() ?? []) {
      handler(answer as never);
    }
  }
}
