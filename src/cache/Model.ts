import type { Answer } from '@/network/Connection';
import { Connection } from '@/network/Connection';
import type { AnswerId } from '@/network/protocol/Protocol';

/**
 * Base of the feature models. Each is made anew when the player enters a server; its handlers then take the
 * places of those of the model before it, which falls silent.
 */
export abstract class Model {
  constructor(readonly name: string) {}

  /** Calls a method of this model with every message of that id. */
  protected hear<Message extends object>(
    id: AnswerId<Message>,
    handler: (answer: Answer<Message>) => void,
  ): void {
    const bound = (answer: Answer<Message>) => handler.call(this, answer);
    Connection.get().on(id, bound, this.name + handler.name);
  }
}
