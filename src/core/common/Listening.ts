import { EventCenter, type Payload } from '@/cache/EventCenter';
import { nameHandler } from '@/cache/nameHandler';
import { Questions } from '@/cache/Questions';
import { EventEnum } from '@/core/enum/EventEnum';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { Component, visibility } from '@/engine';
import { type Answer, Connection, type Values } from '@/network/Connection';
import type { AnswerId, RequestId } from '@/network/protocol/Protocol';

let count = 0;

/** A component that hears the server and the event bus until it ends: base of all screens and of their parts. */
export abstract class Listening extends Component {
  /** Unique tag, so that two open screens of one class have separate listeners. */
  readonly #tag = `${this.constructor.name}${++count}.`;
  readonly #due = new Set<() => void>();
  #questions?: Questions;

  /** The screen above has closed, and this one, or the window round it, is the newest again. */
  onRestart(): void {}

  /** Calls the handler, a method or one written in place, with every message of that id. */
  protected hear<Message extends object>(
    id: AnswerId<Message>,
    handler: (answer: Answer<Message>) => void,
  ): void {
    nameHandler(handler, this, id);
    const tag = this.#tag + handler.name;
    // An answer may already be on its way to its handler when the screen closes.
    const bound = (answer: Answer<Message>) => {
      if (this.isValid) {
        handler.call(this, answer);
      }
    };
    Connection.get().on(id, bound, tag);
    this.atEnd(() => Connection.get().off(id, tag));
  }

  /**
   * Asks how things are: now, and again whenever they may have changed unseen. A later question of the same kind takes the
   * place of the former one.
   */
  protected watch<Message extends object>(
    id: RequestId<Message>,
    ...values: Values<NoInfer<Message>>
  ): void {
    if (!this.#questions) {
      this.#questions = new Questions();
      this.onStale(this.#questions.askAgain);
    }
    this.#questions.ask(id, ...values);
  }

  /**
   * Calls a method whenever what is shown here may be old: with each new day, and after a lost link, which takes answers
   * and news with it. What nobody sees at that moment waits until it is shown.
   */
  protected onStale(method: () => void): void {
    this.on(EventEnum.ROLE_LOAD, () => this.soon(method));
    this.on(EventEnum.UPDATE_GAMETIME, () => this.soon(method));
  }

  /** Calls a method when the player comes back from another page or app, where countdowns stand still. */
  protected onComeBack(method: () => void): void {
    const look = () => this.soon(method);
    visibility.on('shown', look);
    this.atEnd(() => visibility.off('shown', look));
  }

  /** Calls the handler at every event of that kind; of one that is addressed to several places, only here. */
  protected on<Event extends EventEnum>(
    event: Event,
    handler: (payload: Payload<Event>) => void,
    moduleType: string | number = '',
  ): void {
    nameHandler(handler, this, event);
    EventCenter.instance.on(event, handler, this, moduleType);
    this.atEnd(() => EventCenter.instance.off(event, handler, this, moduleType));
  }

  /**
   * Calls back after some frames, unless this is destroyed before; spreads long work over frames.
   */
  protected inFrame(frames: number, build: () => void): void {
    UpdateManager.instance.registerFrameUpdate(frames, () => {
      if (this.isValid) {
        build();
      }
    });
  }

  /**
   * Runs a method once in this frame, or as soon as the node is shown, however often it is asked for until then: what
   * changes in bursts is drawn once.
   */
  protected soon(method: () => void): void {
    if (!this.#due.has(method)) {
      this.#due.add(method);
      this.scheduleOnce(() => {
        this.#due.delete(method);
        method.call(this);
      });
    }
  }
}
