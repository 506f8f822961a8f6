import { firstMessage, limits, messageIds } from '@/config/settings';
import * as modules from './modules';
import type { RecordClass } from './ProtocolBase';

declare const request: unique symbol;
declare const answer: unique symbol;

/** The number of a message from client to server that carries `Message`. */
export type RequestId<Message = unknown> = number & { readonly [request]: Message };

/** The number of a message from server to client that carries `Message`. */
export type AnswerId<Message = unknown> = number & { readonly [answer]: Message };

type Exports<Module> = Module extends unknown ? Module[keyof Module] : never;
type MessageClass = Extract<
  Exports<(typeof modules)[keyof typeof modules]>,
  RecordClass & { type: string }
>;
type MessageIds = {
  readonly [Class in MessageClass as Class['type']]: Class['type'] extends `C_2_S_${string}`
    ? RequestId<InstanceType<Class>>
    : AnswerId<InstanceType<Class>>;
};

/** The record of each message from the server, by its name: `Answers['S_2_C_PATROL_INFO']`. */
export type Answers = {
  [Class in MessageClass as Extract<Class['type'], `S_2_C_${string}`>]: InstanceType<Class>;
};

/** The record class of each message by number. */
export const PROTOCOL_STRUCTS = new Map<number, MessageClass>();

function numberMessages(): Record<string, number> {
  const next = { ...firstMessage };
  const ids: Record<string, number> = {};
  const classes = Object.values(modules)
    .flatMap((module): unknown[] => Object.values(module))
    .filter(isMessage);
  for (const clazz of classes.sort((a, b) => (a.type < b.type ? -1 : 1))) {
    const id =
      messageIds[clazz.type] ?? next[clazz.type.startsWith('C_2_S_') ? 'request' : 'answer']++;
    const other = PROTOCOL_STRUCTS.get(id);
    if (other) {
      throw new Error(`${clazz.type} and ${other.type} share the number ${id}`);
    }
    PROTOCOL_STRUCTS.set(id, clazz);
    ids[clazz.type] = id;
  }
  return ids;
}

function isMessage(value: unknown): value is MessageClass {
  return typeof value === 'function' && 'type' in value;
}

/** The numbers of all messages by name, and the size limits of their texts and lists. */
export const Protocol = { ...limits, ...(numberMessages() as MessageIds) };
