import type { EventEnum } from '@/core/enum/EventEnum';
import type { Answer } from '@/network/Connection';
import { Connection } from '@/network/Connection';
import type { AnswerId } from '@/network/protocol/Protocol';
import { EventCenter, type Payload } from './EventCenter';
import { nameHandler } from './nameHandler';

/**
 * Base of the feature models. Each is made anew when the player enters a server; its handlers then take the
 * places of those of the model before it, which falls silent.
 */
export abstract class Model {
  constructor(readonly name: string) {}

  /** Calls the handler, a method or one written in place, with every message of that id. */
  protected hear<Message extends object>(
    id: AnswerId<Message>,
    handler: (answer: Answer<Message>) => void,
  ): void {
    nameHandler(handler, this, id);
    const bound = (answer: Answer<Message>) => handler.call(this, answer);
    Connection.get().on(id, bound, this.name + handler.name);
  }

  /** The same at every event of that kind. */
  protected on<Event extends EventEnum>(
    event: Event,
    handler: (payload: Payload<Event>) => void,
  ): void {
    nameHandler(handler, this, event);
    EventCenter.instance.on(event, handler, this);
  }
}
