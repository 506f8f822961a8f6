import { vi } from 'vitest';
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { LoadingInfo } from '@/core/manager/helpers/LoadingInfo';
import { UIManager } from '@/core/manager/UIManager';
import { UITouchHelper } from '@/core/manager/UITouchHelper';
import { game } from '@/dev/game';
import { findAll } from '@/dev/placeOf';
import { clock, type Node } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { Dice } from '../practice/battle/Dice';
import { Game } from '../practice/game/Game';
import type { GameServer } from './gameServer';
import { joinPractice } from './joinPractice';
import { tap } from './scene';
import { setStage, settle } from './testStage';
import type { Stop } from './tour/Stop';
import { idOf, screenOf } from './tour/visit';

const { MAIN_CITY_VIEW } = ViewModule;
/** Number of long frames after which animations have ended and lists are full. */
const FRAMES = 12;
const FRAME = 0.25;

/** Plays all features of the practice server without a browser, and is at a screen of the tour within milliseconds. */
export class QuickVisitor {
  static async arrive(): Promise<QuickVisitor> {
    const { features } = await Game.open();
    await setStage();
    const visitor = new QuickVisitor(joinPractice([...features], true));
    Account.get().role.resetVars();
    await visitor.logIn();
    return visitor;
  }

  private _dice = new Dice(1);
  private readonly _deed = vi.spyOn(UITouchHelper.instance, 'noteDeed');

  private constructor(readonly practice: ReturnType<typeof joinPractice>) {
    // Screens that are opened twice shall say the same.
    vi.spyOn(Math, 'random').mockImplementation(() => this._dice.next());
  }

  /** Logs in, also after a lost link; the server then sends everything anew. */
  async logIn(): Promise<void> {
    this.practice.logIn();
    Connection.get().send(Protocol.C_2_S_LOAD_CHAR_INFO);
    EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
    await this.settle();
  }

  /** Lets answers and pictures arrive, and what moves come to rest. */
  async settle(): Promise<void> {
    for (let round = 0; round < 2; round++) {
      this.practice.settle();
      await settle();
    }
    for (let frame = 0; frame < FRAMES; frame++) {
      clock.tick(FRAME);
      this.practice.settle();
    }
    await settle();
  }

  /** Comes to the last of some stops from the city, by way of the others. Gives the screen's root, if it has opened. */
  async visit(way: readonly Stop[]): Promise<Node | undefined> {
    const stop = way[way.length - 1];
    UIManager.instance.hideAll();
    if (way[0].tap) {
      UIManager.instance.show(MAIN_CITY_VIEW, ViewShowType.REPLACE_ALL);
      await this.settle();
    }
    this._dice = new Dice(1);
    for (const each of way) await this._go(each);
    return UIManager.instance.getView(ViewModule[screenOf(stop)])?.node;
  }

  /** Taps a button, and the yes to what it asks. Gives the requests that now wait, if one of them is for a deed. */
  async ask(button: string): Promise<GameServer['requests']> {
    const { requests } = this.practice.server;
    requests.length = 0;
    this._deed.mockClear();
    this._tap(button);
    if (this._deed.mock.calls.length === 0) {
      // Nobody answers a question before he has seen it.
      for (let round = 0; round < 3; round++) await settle();
      if (UIManager.instance.getView(ViewModule.MESSAGE_BOX_VIEW)) this._tap('confirm');
    }
    return this._deed.mock.calls.length > 0 ? [...requests] : [];
  }

  private async _go(stop: Stop): Promise<void> {
    if (!stop.tap) await this._open(stop);
    for (const way of [stop.tap ?? []].flat()) {
      this._tap(way);
      await this.settle();
    }
  }

  private _tap(way: string): void {
    const open: Node[] = UIManager.instance['_curUIAry'];
    const node = open.toReversed().flatMap((view) => findAll(view, way))[0];
    if (node) tap(node);
  }

  private async _open(stop: Stop): Promise<void> {
    const { see, tab, with: params = [] } = stop;
    const found = typeof params === 'function' ? params(Account.get().role, game) : params;
    // An answer may have opened the screen.
    await this.settle();
    const values = tab ? [MOUDLE_TYPE[tab]] : await found;
    const info = new LoadingInfo(ViewModule[see ?? 'COMMON_VIEW'], null, null, [...values]);
    UIManager.instance.showByLoadingInfo(info);
    await this.settle();
  }
}

/** The stops that lead to one, itself the last. */
export function wayTo(stop: Stop, stops: readonly Stop[]): Stop[] {
  const before = stops.find((other) => idOf(other) === stop.from);
  return [...(before ? wayTo(before, stops) : []), stop];
}

/**
 * Whether a way can be tested here: actions in the browser are left out, and so are the privileges,
 * which turn cash gifts into gold as soon as they open.
 */
export function isQuick(way: readonly Stop[]): boolean {
  return way.every(({ first, see }) => !first && see !== 'PAY_VIEW');
}

const RED_DOT = /red_?point|dot$/i;

/** Texts that can be read on a screen and its red dots, by the path of their nodes; none if it has closed. */
export function textsOn(
  node: Node | undefined,
  path = '',
  found = new Map<string, string>(),
): Map<string, string> {
  if (!node?.isValid) return found;
  for (const part of node.components) {
    if ('text' in part) found.set(path, String(part.text));
  }
  for (const dot of node.children.filter(({ name }) => RED_DOT.test(name))) {
    found.set(`${path}/${dot.name}`, dot.active ? 'lit' : 'unlit');
  }
  const alike = new Map<string, number>();
  for (const child of node.children.filter(({ active, opacity }) => active && opacity > 0)) {
    const place = (alike.get(child.name) ?? 0) + 1;
    alike.set(child.name, place);
    textsOn(child, `${path}/${child.name}${place > 1 ? place : ''}`, found);
  }
  return found;
}
