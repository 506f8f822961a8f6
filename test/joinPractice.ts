import { Connection } from '@/network/Connection';
import { Anchor, DataBuffer } from '@/network/DataBuffer';
import { type AnswerId, PROTOCOL_STRUCTS, type RequestId } from '@/network/protocol/Protocol';
import { parseRecord } from '@/network/protocol/ProtocolBase';
import type { Feature } from '../practice/game/feature';
import { pack, unpack } from '../practice/link/codec';
import { GameServer } from './gameServer';
import { play } from './playFeatures';

/**
 * Lets the client's models play with features of the practice server. Each message is packed and unpacked as on the
 * link, and arrives only when everything before it is done.
 */
export function joinPractice(features: Feature[], isVeteran = false) {
  const server = new GameServer();
  const practice = play(features, isVeteran);
  const queue: (() => void)[] = [];
  let isCut = false;
  practice.listen((id, values, rest) => {
    if (isCut) return;
    const fields = pack(structOf(id), values);
    const answer = parseRecord(structOf(id), new DataBuffer(Uint8Array.from(fields)));
    const pp = behind(id, fields, rest);
    queue.push(() => server.answer(id as AnswerId<object>, answer, pp));
  });
  Connection.get().send = (id: number, ...[values = {}]: unknown[]) => {
    const request = carry(id, values as object);
    server.requests.push([id, request]);
    queue.push(() => practice.ask(id as RequestId<object>, request));
  };
  /** Waits until nobody has anything left to say. */
  const settle = () => {
    for (let next = queue.shift(); next; next = queue.shift()) next();
  };
  /** The link breaks at once: the server still does what it has been asked, but its answers are lost. */
  const lose = (act: () => void) => {
    isCut = true;
    act();
    settle();
    isCut = false;
  };
  return { ...practice, server, settle, lose };
}

function carry(id: number, values: object): object {
  const clazz = structOf(id);
  return unpack(clazz, pack(clazz, values));
}

/** A message as its handler finds it that reads the records behind its fields by hand. */
function behind(id: number, fields: Buffer, rest: readonly Buffer[]): DataBuffer {
  const head = Buffer.alloc(4);
  head.writeInt32LE(id);
  const message = new DataBuffer(Uint8Array.from(Buffer.concat([head, fields, ...rest])));
  message.seekRead(head.length + fields.length, Anchor.BEGIN);
  return message;
}

function structOf(id: number) {
  const clazz = PROTOCOL_STRUCTS.get(id);
  if (!clazz) throw new Error(`no message has the number ${id}`);
  return clazz;
}
