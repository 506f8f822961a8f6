import { Connection, type Values } from '@/network/Connection';
import type { RequestId } from '@/network/protocol/Protocol';

/** Set of repeated questions to the server, one of each kind. */
export class Questions {
  private readonly _asked = new Map<RequestId, () => void>();

  ask<Message extends object>(id: RequestId<Message>, ...values: Values<NoInfer<Message>>): void {
    const ask = () => Connection.get().send(id, ...values);
    this._asked.set(id, ask);
    ask();
  }

  readonly askAgain = (): void => {
    for (const ask of this._asked.values()) {
      ask();
    }
  };
}
