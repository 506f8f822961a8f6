import { Connection } from '@/network/Connection';
import { type AnswerId, PROTOCOL_STRUCTS, type RequestId } from '@/network/protocol/Protocol';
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
  practice.listen((id, values) => {
    if (isCut) return;
    const answer = carry(id, values);
    queue.push(() => server.answer(id as AnswerId<object>, answer));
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
  const clazz = PROTOCOL_STRUCTS.get(id);
  if (!clazz) throw new Error(`no message has the number ${id}`);
  return unpack(clazz, pack(clazz, values));
}
