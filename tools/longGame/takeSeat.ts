/*
 * Gives a simulated lord a seat on the game server, with an in-memory link in place of a
 * connection. Handlers registered on the link are kept by message id, and a request runs them
 * directly; whatever they send is collected and returned to the caller.
 */
import { Protocol, type RequestId } from '@/network/protocol/Protocol';
import type { Game } from '../../practice/game/Game';
import type { GameLink } from '../../practice/game/GameLink';
import type { Table } from '../firstHour/Newcomer';
import type { Lord } from './habits/Habit';

type Handler = { run(request: object): void }['run'];

/**
 * Adds a new lord to the practice server, with the features of an ordinary seat but without a link.
 */
export function takeSeat(game: Game, name: string): Table & { readonly lord: Lord } {
  const handlers = new Map<number, Handler[]>();
  const answers = new Map<number, object>();
  const account = game.accounts.add(name, '');
  const seat = game.addRole(account, { serverId: '12', name });
  const link: Pick<GameLink, 'on' | 'send' | 'close' | 'nameUnanswered'> = {
    on: (id, handler) => handlers.set(id, [...(handlers.get(id) ?? []), handler as Handler]),
    send: (id, values) => answers.set(id, values),
    close: () => {},
    nameUnanswered: () => {},
  };
  seat.take(link as GameLink);
  const ask = <Request extends object>(id: RequestId<Request>, request: NoInfer<Request>) => {
    // The same map serves every request, so a caller must read its answers before asking again. If
    // handlers send one id twice, the later values replace the earlier ones.
    answers.clear();
    for (const handle of handlers.get(id) ?? []) handle(request);
    return answers;
  };
  const { player, deputy, serverId } = seat;
  const lord: Lord = {
    player,
    lords: () => game.lordsOn(serverId),
    ask: deputy.ask.bind(deputy),
    look: deputy.look.bind(deputy),
  };
  return { player, lord, ask, logIn: () => ask(Protocol.C_2_S_LOAD_CHAR_INFO, {}) };
}
