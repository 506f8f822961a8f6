/*
 * Runs features of the practice server in memory. Each feature registers its handlers, greetings
 * and cashiers once, while play is being called; ask, buy and logIn then run what was registered.
 * Whatever a feature sends goes through one send function, which notes it in a shared map of
 * answers and passes it to the listeners.
 */
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import type { RequestId } from '@/network/protocol/Protocol';
import { Battlefield } from '../practice/battle/Battlefield';
import type { Feature, Purchase, Service } from '../practice/game/feature';
import { makeLords } from '../practice/game/lords';
import { makePlayer } from '../practice/game/makePlayer';
import type { Player } from '../practice/game/Player';
import { Purse } from '../practice/game/Purse';

/**
 * Taking the type from a method lets handlers of narrower requests fit into one list, because
 * TypeScript checks the parameters of methods less strictly than those of plain functions.
 */
type Handler = { run(request: object): void }['run'];
type Listener = (id: number, values: object, rest: readonly Buffer[]) => void;

/** Plays some features of the practice server for one lord, without a link. */
export function play(features: Feature[], isVeteran = false, generalId = 5) {
  const country = COUNTRY_TYPE.SHU;
  const player = makePlayer({ id: 1, name: '刘备', country, generalId, isVeteran });
  const handlers = new Map<number, Handler[]>();
  const answers = new Map<number, object>();
  const greetings: (() => void)[] = [];
  const cashiers: ((purchase: Purchase) => void)[] = [];
  const listeners: Listener[] = [];
  const send: Service['send'] = (id, values, ...rest) => {
    // The map keeps one answer for each id, so a second message with the same id replaces the
    // first. Listeners hear both.
    answers.set(id, values);
    for (const hear of listeners) hear(id, values, rest);
  };
  const purse = new Purse(player, send);
  let made: readonly Player[] | undefined;
  const lords = () => {
    // The lords are made at the first call and kept, so that all features work on the same ones.
    made ??= makeLords('1');
    return made;
  };
  const battlefield = new Battlefield({ save: () => '240b02030405600' });
  for (const feature of features) {
    feature(player, {
      // Several features may listen to one request; their handlers run in the order of
      // registration.
      on: (id, handler) => handlers.set(id, [...(handlers.get(id) ?? []), handler]),
      send,
      atLogin: (push) => greetings.push(push),
      pay: (...costs) => purse.pay(...costs),
      gain: (...rewards) => purse.gain(...rewards),
      onGain: (kind, taker) => purse.onGain(kind, taker),
      onPurchase: (take) => cashiers.push(take),
      everyone: () => [],
      lords,
      battlefield,
    });
  }
  /** Gives the answers by their ids. */
  const ask = <Request extends object>(id: RequestId<Request>, request: NoInfer<Request>) => {
    // The same map is cleared and returned each time, so an earlier result has to be read before
    // the next call.
    answers.clear();
    for (const handle of handlers.get(id) ?? []) handle(request);
    return answers;
  };
  const logIn = () => {
    for (const greet of greetings) greet();
  };
  /** Pays for an amount of gold or for a gift. */
  const buy = (gold: number, gift?: string) => {
    answers.clear();
    for (const take of cashiers) take({ gold, gift });
    return answers;
  };
  /** Passes on each message, also those that come by themselves. */
  const listen = (hear: Listener) => {
    listeners.push(hear);
  };
  return { player, ask, logIn, buy, lords, listen };
}
