import { EventCenter } from '@/cache/EventCenter';
import type { EventEnum } from '@/core/enum/EventEnum';
import type { Component } from '@/engine';
import { type Answer, Connection } from '@/network/Connection';
import type { AnswerId } from '@/network/protocol/Protocol';

/** Methods of the screen, known by their names. */
type Method<Payload> = { run(payload: Payload): void }['run'];

/** What a screen hears from the event bus and the server, until it closes. */
export class Listening {
  constructor(private readonly _screen: Component) {}

  /** Calls a method of the screen at every event of that kind. */
  on<Payload = void>(event: EventEnum, method: Method<Payload>): this {
    const { instance } = EventCenter;
    instance.on(event, method as Method<unknown>, this._screen);
    this._screen.atEnd(() => instance.off(event, method as Method<unknown>, this._screen));
    return this;
  }

  /** Calls a method of the screen with every message of that id. */
  hear<Message extends object>(id: AnswerId<Message>, method: Method<Answer<Message>>): this {
    const screen = this._screen;
    const tag = screen.constructor.name + method.name;
    // An answer may already be on its way to its handler when the screen closes.
    const handler = (answer: Answer<Message>) => {
      if (screen.isValid) {
        method.call(screen, answer);
      }
    };
    Connection.get().on(id, handler, tag);
    this._screen.atEnd(() => Connection.get().off(id, tag));
    return this;
  }
}
