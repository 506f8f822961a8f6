/*
 * Checks how long handlers registered through Listening and Model stay in force, and which
 * questions are asked again by themselves. Handlers push lines into one shared array, which
 * happen() replaces before it sends one server message and one bus event. The last test looks
 * instead at the requests that reached the server.
 */
import { GameServer } from '@test/gameServer';
import { expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { EventEnum } from '@/core/enum/EventEnum';
import { clock, Node, screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Listening } from './Listening';

const { S_2_C_PATROL_ACK, C_2_S_LOAD_RANK_INFO } = Protocol;
const { CONFIDANT_HINT_PREGANT, ROLE_LOAD, UPDATE_GAMETIME } = EventEnum;

const server = new GameServer();
let heard: string[] = [];

class Screen extends Listening {
  override onLoad(): void {
    // Two handlers share one id here, and the tests expect a line from both, so neither may
    // displace the other.
    this.hear(S_2_C_PATROL_ACK, ({ index }) => heard.push(`${this.node.name} ${index}`));
    this.hear(S_2_C_PATROL_ACK, ({ index }) => heard.push(`${this.node.name} again ${index}`));
    this.on(CONFIDANT_HINT_PREGANT, (days) => heard.push(`${this.node.name} ${days} days`));
    // The method is passed unbound and reads this.node, so the bus has to call it with the
    // component as its this.
    this.on(CONFIDANT_HINT_PREGANT, this.onDays);
  }

  onDays(days: number): void {
    heard.push(`${this.node.name} method ${days}`);
  }

  turnTo(page_id: number): void {
    this.watch(C_2_S_LOAD_RANK_INFO, { rank_type: 1, page_id });
  }
}

class TestModel extends Model {
  constructor(private readonly _age: string) {
    super('TestModel');
    this.hear(S_2_C_PATROL_ACK, ({ index }) => heard.push(`${this._age} ${index}`));
    this.on(CONFIDANT_HINT_PREGANT, (days) => heard.push(`${this._age} ${days} days`));
    this.on(CONFIDANT_HINT_PREGANT, () => heard.push(`${this._age} counts`));
  }

  load(page_id: number): void {
    this.watch(C_2_S_LOAD_RANK_INFO, { rank_type: 1, page_id });
  }
}

function open(name: string): Node {
  const node = new Node(name);
  node.addComponent(Screen);
  screen.root.addChild(node);
  return node;
}

function happen(): string[] {
  // Handlers read the variable at each call, so they fill the new array, and a list returned
  // earlier stays as it was.
  heard = [];
  server.answer(S_2_C_PATROL_ACK, { index: 2 });
  EventCenter.instance.emit(CONFIDANT_HINT_PREGANT, 5);
  return heard;
}

test('two open screens of one class hear everything, each until it closes', () => {
  const first = open('first');
  const second = open('second');
  // Within one screen the order counts: the method is registered after the "days" handler but
  // heard before it. With two screens open both sides are sorted, which leaves their interleaving
  // open.
  const ofFirst = ['first 2', 'first again 2', 'first method 5', 'first 5 days'];
  expect(happen().toSorted()).toEqual(
    [...ofFirst, ...ofFirst.map((line) => line.replace('first', 'second'))].toSorted(),
  );
  second.destroy();
  expect(happen()).toEqual(ofFirst);
  first.destroy();
  expect(happen()).toEqual([]);
});

test('a model made anew takes the place of the former one, also with handlers written in place', () => {
  const warn = vi.spyOn(console, 'warn');
  new TestModel('old');
  new TestModel('new');
  // One set of lines, though the old model was never destroyed: making the second is enough to
  // silence the first.
  expect(happen()).toEqual(['new 2', 'new counts', 'new 5 days']);
  expect(warn).not.toHaveBeenCalled();
});

test('what somebody still wants to know is asked again after a lost link, and by screens with a new day', () => {
  // Repeated questions wait for the next frame, hence the tick. Emptying the record makes each
  // call return only the pages asked for since the last one.
  const pages = () => {
    clock.tick();
    return server.requests.splice(0).map(([, values]) => (values as { page_id: number }).page_id);
  };
  const view = open('ranks').getComponent(Screen)!;
  const gone = open('gone').getComponent(Screen)!;
  const former = new TestModel('former');
  for (const page of [1, 2]) {
    view.turnTo(page);
  }
  gone.turnTo(3);
  former.load(4);
  // Drops the first questions, so that what follows shows repeats only.
  pages();

  gone.node.destroy();
  EventCenter.instance.emit(ROLE_LOAD);
  // Page 1 gave way to page 2 on the same screen, and page 3 went with its node. The model's page
  // 4 is repeated after a lost link but not with a new day.
  expect(pages()).toEqual([4, 2]);
  EventCenter.instance.emit(UPDATE_GAMETIME);
  expect(pages()).toEqual([2]);
  // The new model has asked nothing, so page 4 is gone. The hidden screen holds back both events
  // and asks once when shown, because soon() keeps a waiting method only once.
  new TestModel('next');
  view.node.active = false;
  for (const event of [UPDATE_GAMETIME, ROLE_LOAD]) {
    EventCenter.instance.emit(event);
  }
  expect(pages()).toEqual([]);
  view.node.active = true;
  expect(pages()).toEqual([2]);
  view.node.destroy();
});
