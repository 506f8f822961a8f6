import type { EventEnum } from '@/core/enum/EventEnum';
import type { EventPayloads } from './EventPayloads';

/** Data of an event. */
export type Payload<Event extends EventEnum> = Event extends keyof EventPayloads
  ? EventPayloads[Event]
  : undefined;

/** Address of an event for one of several places, for instance a module type. */
type Place = string | number;

type Emission<Event extends EventEnum> =
  undefined extends Payload<Event>
    ? [payload?: Payload<Event>, moduleType?: Place]
    : [payload: Payload<Event>, moduleType?: Place];

/** Takes the one payload on which the event's emitters and listeners agree. */
type EventCallback = { call(payload: unknown): void }['call'];

/** A node or component. It stops listening once it is destroyed. */
interface Perishable {
  readonly isValid: boolean;
}

/** A model. The next one of the same name takes the places of its listeners. */
interface Named {
  readonly name: string;
}

/** Listener, and receiver of the call. A text identifies listeners without an object. */
export type EventTarget = Perishable | Named | string;

interface Listener {
  callBack: EventCallback;
  /** The name of the callback. */
  name: string;
  target?: EventTarget;
}

interface EventGetResult {
  /** Position in the list, -1 when nothing matched. */
  idx: number;
  /** The entry found belongs to a listener that is gone, and is to be overwritten. */
  needReplace: boolean;
}

/**
 * The event bus between models and screens. A module type addresses an event to one of several places
 * that show the same kind of list.
 */
export class EventCenter {
  private static _instance?: EventCenter;

  private _eventListeners = new Map<string, Listener[]>();

  static get instance(): EventCenter {
    EventCenter._instance ??= new EventCenter();
    return EventCenter._instance;
  }

  /** Registers a listener; false when it is refused. Registering it again changes nothing. */
  on<Event extends EventEnum>(
    event: Event,
    callBack: (payload: Payload<Event>) => void,
    target: EventTarget,
    moduleType: Place = '',
  ): boolean {
    const key = `${event}${moduleType}`;
    if (!key) {
      console.warn('eventName is empty');
      return false;
    }
    if (!callBack) {
      console.log('addEventListener callBack is nil');
      return false;
    }
    const name = nameOf(callBack);
    if (!name) {
      console.warn(`a listener of ${key} has no name: any other nameless one counts as the same`);
    }

    const listeners = this._eventListeners.get(key);
    const { idx, needReplace } = this.getEventListenersIndex(key, callBack, target);
    if (!listeners) {
      this._eventListeners.set(key, [{ callBack, name, target }]);
    } else if (idx < 0) {
      listeners.push({ callBack, name, target });
    } else if (needReplace) {
      Object.assign(listeners[idx], { callBack, name, target });
    }
    return true;
  }

  off(
    event: EventEnum,
    callBack: EventCallback,
    target?: EventTarget,
    moduleType: Place = '',
  ): void {
    const key = `${event}${moduleType}`;
    const { idx } = this.getEventListenersIndex(key, callBack, target);
    const listeners = this._eventListeners.get(key);
    if (!listeners || idx < 0) {
      return;
    }
    listeners.splice(idx, 1);
    if (!listeners.length) {
      this._eventListeners.delete(key);
    }
  }

  /** Calls the listeners at once, the latest first; those that join or leave meanwhile are left out. */
  emit<Event extends EventEnum>(
    event: Event,
    ...[payload, moduleType = '']: Emission<Event>
  ): void {
    const key = `${event}${moduleType}`;
    const listeners = this._eventListeners.get(key) ?? [];
    for (const listener of listeners.toReversed()) {
      if (!listeners.includes(listener)) {
        continue;
      }
      if (!listener.target || isDestroyed(listener.target)) {
        console.warn(`==========error event bind, please check name:${key}==============`);
        listeners.splice(listeners.indexOf(listener), 1);
        continue;
      }
      listener.callBack.call(listener.target, payload);
    }
  }

  hasEventListener(event: EventEnum, moduleType: Place = '', callBack: EventCallback): boolean {
    return this.getEventListenersIndex(`${event}${moduleType}`, callBack).idx >= 0;
  }

  /** Finds a listener by the name of its callback, so that a method may be bound anew for `off`. */
  getEventListenersIndex(
    key: string,
    callBack: EventCallback,
    target?: EventTarget,
  ): EventGetResult {
    const listeners = this._eventListeners.get(key) ?? [];
    const name = nameOf(callBack);
    for (const [idx, listener] of listeners.entries()) {
      if (listener.name !== name) {
        continue;
      }
      if (!target || listener.target === target) {
        return { idx, needReplace: false };
      }
      if (listener.target && isSucceededBy(listener.target, target)) {
        return { idx, needReplace: true };
      }
    }
    return { idx: -1, needReplace: false };
  }
}

/** The method's own name, however often it has been bound. */
function nameOf(callBack: EventCallback): string {
  return callBack.name.replace(/^(bound )+/, '');
}

function isPerishable(target: EventTarget): target is Perishable {
  return typeof target === 'object' && 'isValid' in target;
}

function isDestroyed(target: EventTarget): boolean {
  return isPerishable(target) && !target.isValid;
}

/** Whether a new target may take the place of an old one: one destroyed, or an earlier model. */
function isSucceededBy(old: EventTarget, target: EventTarget): boolean {
  if (isPerishable(old)) {
    return !old.isValid;
  }
  return !isPerishable(target) && modelName(old) === modelName(target);
}

function modelName(target: Named | string): string | undefined {
  return typeof target === 'string' ? undefined : target.name;
}
