import { EventEnum } from '@/core/enum/EventEnum';
import { type Answer, Connection, type Values } from '@/network/Connection';
import type { AnswerId, RequestId } from '@/network/protocol/Protocol';
import { EventCenter, type Payload } from './EventCenter';
import { nameHandler } from './nameHandler';
import { Questions } from './Questions';

/**
 * Base of the feature models. Each is made anew when the player enters a server; its handlers then take the
 * places of those of the model before it, which falls silent.
 */
export abstract class Model {
  readonly #questions = new Questions();

  constructor(readonly name: string) {
    this.on(EventEnum.ROLE_LOAD, this.#questions.askAgain);
  }

  /** Ends what goes on by itself, before the next model takes the place of this one. */
  destroy(): void {}

  /** Calls the handler, a method or one written in place, with every message of that id. */
  protected hear<Message extends object>(
    id: AnswerId<Message>,
    handler: (answer: Answer<Message>) => void,
  ): void {
    nameHandler(handler, this, id);
    const bound = (answer: Answer<Message>) => handler.call(this, answer);
    Connection.get().on(id, bound, this.name + handler.name);
  }

  /**
   * Asks how things are: now, and again after a lost link, since answers and news go with it. A later question of the
   * same kind takes the place of the former one.
   */
  protected watch<Message extends object>(
    id: RequestId<Message>,
    ...values: Values<NoInfer<Message>>
  ): void {
    this.#questions.ask(id, ...values);
  }

  /** Calls the handler, a method or one written in place, at every event of that kind. */
  protected on<Event extends EventEnum>(
    event: Event,
    handler: (payload: Payload<Event>) => void,
  ): void {
    nameHandler(handler, this, event);
    EventCenter.instance.on(event, handler, this);
  }
}
