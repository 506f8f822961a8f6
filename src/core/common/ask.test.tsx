/*
 * Checks how long a button rests after `ask`, which callback follows, and when the player is told
 * of silence. A tap sends a request; the steps then answer through the test server and move the
 * engine's clock by hand. Results are read from `server.requests`, `log`, `toasts` and the mocked
 * `tellAside`. The stage is opened once for all tests, so buttons, requests and log are renewed
 * before each, and open questions are ended afterwards.
 */
import { middleOf, tap } from '@test/scene';
import { openTestStage } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Button, clock, instantiate, Node, ScrollView, screen } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { ListArea } from '@/theme';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { ask } from './ask';
import { List } from './List';
import { tellAside } from './tellAside';

// Vitest lifts this above the imports, so `ask` already gets the mock when it loads `tellAside`.
vi.mock(import('./tellAside'), () => ({ tellAside: vi.fn() }));

const { server, toasts } = await openTestStage();
let buttons: Node[];
/** Record of the calls after the requests. */
const log: string[] = [];

beforeEach(() => {
  buttons = [-200, 0, 200].map((x) => {
    const button = new Node();
    button.setSize(100, 50);
    button.setPosition(x, 0);
    screen.root.find('Canvas/UIRoot')?.addChild(button);
    button.on('touch-end', weave);
    return button;
  });
  server.requests.length = 0;
  log.length = 0;
});

const { S_2_C_PRODUCT, S_2_C_FORCE_PRODUCT } = Protocol;
const order = { item_type: 1, critical: 0 };
const weave = () =>
  ask(Protocol.C_2_S_PRODUCT, order, [S_2_C_PRODUCT, S_2_C_FORCE_PRODUCT], {
    refusal: Protocol.S_2_C_LOAD_WORKSHOP,
    onAnswer: ({ item_counts }) => log.push(`${item_counts} woven`),
    onRefusal: (isCertain) => log.push(isCertain ? 'refused' : 'not answered'),
  });
/**
 * Returns a function, so that a table can list the wait as a step and run it later.
 */
const wait = (seconds: number) => () => clock.run(seconds);
const answer = () => server.answer(S_2_C_PRODUCT, { item_counts: 3 });
const tellState = () => server.answer(Protocol.S_2_C_LOAD_WORKSHOP, {});
/**
 * The link is down for a single tick, which is enough for the loss to be noticed, and then works
 * again.
 */
const loseLink = () => {
  const link = vi.spyOn(Connection.get(), 'connected', 'get').mockReturnValue(false);
  clock.tick();
  link.mockRestore();
};

afterEach(() => {
  // Drops questions that a test left open; otherwise the next test's answers could go to them.
  loseLink();
  clock.run(1.1);
  for (const button of buttons) {
    button.destroy();
  }
});

// The rows fix the limits: a rest of about 0.35 seconds even after a quick answer, and silence
// after about 5. News of the state alone proves nothing at 0.5 seconds, since the answer may still
// follow; by 1.1 seconds without one it counts as a refusal.
test.each<[string, isFree: boolean, follows: string[], ...steps: (() => unknown)[]]>([
  ['before the answer', false, [], wait(1)],
  ['right after a quick answer', false, ['3 woven'], wait(0.1), answer, wait(0.2)],
  ['0.35 seconds after the tap', true, ['3 woven'], answer, wait(0.36)],
  ['right after a slow answer', true, ['3 woven'], wait(0.5), answer],
  ['after news by chance', false, [], tellState, tellState, wait(0.5)],
  ['after such news and the answer', true, ['3 woven'], tellState, wait(0.5), answer, wait(2)],
  ['after news in place of an answer', true, ['refused'], tellState, wait(1.1)],
  ['when the server says nothing', true, ['not answered'], wait(5.1)],
  ['when the link is lost', true, [], loseLink, wait(0.4), answer],
  ['when an answer comes too late', true, ['not answered'], wait(5.1), answer],
])('%s the button is free: %s', (_when, isFree, follows, ...steps) => {
  const [button] = buttons;
  tap(button);
  for (const step of steps) {
    step();
  }
  expect(log).toEqual(follows);
  tap(button);
  // The first tap accounts for one request; a second one shows that the button let the later tap
  // through.
  expect(server.requests).toHaveLength(isFree ? 2 : 1);
});

// The row with the other app passes its 60 seconds in one tick instead of a run: a single long
// frame must not count as a minute of silence.
test.each<[string, isTold: boolean, ...steps: (() => unknown)[]]>([
  ['while an answer may come', false, wait(4.9), answer, wait(5)],
  ['when none has come', true, wait(20)],
  ['when it is late', true, wait(5.1), answer, wait(5)],
  ['after news in place of an answer', false, tellState, wait(20)],
  ['after a lost link', false, wait(4), loseLink, wait(5)],
  ['after a while in another app', false, () => clock.tick(60), answer, wait(5)],
])('%s the player reads that the server is silent: %s', (_when, isTold, ...steps) => {
  vi.mocked(tellAside).mockClear();
  tap(buttons[0]);
  for (const step of steps) {
    step();
  }
  const lines = vi.mocked(tellAside).mock.calls.map(([text]) => text);
  expect(lines).toEqual(isTold ? [getText('server.silent')] : []);
});

test.each([
  ['at once', 0],
  ['after it has asked why', 0.5],
])('a deed that tells %s what its silence means is not told of twice', (_when, after) => {
  vi.mocked(tellAside).mockClear();
  const [button] = buttons;
  button.off('touch-end');
  button.on('touch-end', () =>
    ask(Protocol.C_2_S_SALE, { item_type: 1 }, Protocol.S_2_C_SALE, {
      onRefusal: () => {
        if (after === 0) {
          warn('workshop.changed');
        }
      },
    }),
  );
  tap(button);
  // By now `onRefusal` has run, but the notice of silence is still held back, so even a warning
  // half a second later can take its place.
  clock.run(5.1);
  clock.run(after);
  if (after > 0) {
    warn('workshop.changed');
  }
  clock.run(3);
  expect(toasts).toEqual([getText('workshop.changed')]);
  expect(tellAside).not.toHaveBeenCalled();
});

test('whoever is refused reads so, also where the deed has no words for it', () => {
  const [button] = buttons;
  button.off('touch-end', weave);
  const refusal = Protocol.S_2_C_LOAD_WORKSHOP;
  button.on('touch-end', () => ask(Protocol.C_2_S_PRODUCT, order, S_2_C_PRODUCT, { refusal }));
  tap(button);
  tellState();
  clock.run(1.1);
  expect(toasts).toEqual([getText('server.changed')]);
});

test('a deed without an answer rests for a moment only, and nobody waits for one', () => {
  vi.mocked(tellAside).mockClear();
  const [button] = buttons;
  button.off('touch-end', weave);
  button.on('touch-end', () => ask(Protocol.C_2_S_PRODUCT, order, []));
  tap(button);
  tap(button);
  expect(server.requests).toHaveLength(1);
  clock.run(0.4);
  tap(button);
  expect(server.requests).toHaveLength(2);
  clock.run(6);
  expect(tellAside).not.toHaveBeenCalled();
});

test('a finger that came too early counts for nothing, however late it leaves', () => {
  const place = middleOf(buttons[0]);
  tap(place);
  answer();
  clock.run(0.3);
  // Put down 0.3 seconds after the first tap, within the rest, and lifted at 0.4, after it: what
  // counts is when the touch began.
  screen.input.touchStart(0, place);
  clock.run(0.1);
  screen.input.touchEnd(0, place);
  expect(server.requests).toHaveLength(1);
  clock.tick();
  tap(place);
  expect(server.requests).toHaveLength(2);
});

test('answers come in the order of the questions, also to those whose screen has closed', () => {
  const [first, second, third] = buttons;
  for (const button of buttons) {
    tap(button);
  }
  first.destroy();
  clock.run(0.4);
  answer();
  answer();
  expect(log).toEqual(['3 woven', '3 woven']);
  // Two answers have settled the first two questions, so the second button asks again while the
  // third still waits: 3 + 1 requests.
  tap(second);
  tap(third);
  expect(server.requests).toHaveLength(4);
});

test('a row of a list that asks rests like a button, wherever on it the second tap falls', () => {
  const row = (
    <node size={[200, 60]}>
      <Button />
      <node name="icon" x={80} size={[40, 40]}>
        <Button />
      </node>
    </node>
  );
  const node = instantiate(
    <node>
      <List itemRender={row} itemWidth={200} itemHeight={60} />
      <ListArea name="ScrollView" size={[200, 400]}>
        <ScrollView />
      </ListArea>
    </node>,
  );
  screen.root.find('Canvas/UIRoot')?.addChild(node);
  const list = node.getComponent(List)!;
  list.array = ['first', 'second'];
  list.setSelectHandler(weave, list);
  const [first, second] = list.items;
  tap(first);
  tap(first);
  // The icon is a button of its own inside the row, yet it has to rest with it.
  tap(first.find('icon')!);
  expect(server.requests).toHaveLength(1);
  tap(second.find('icon')!);
  tap(second);
  expect(server.requests).toHaveLength(2);
  // The list is not among `buttons`, so `afterEach` would leave it on the stage.
  node.destroy();
});

test('buttons that decide the same rest together, and as long as one answer leads to the next', () => {
  const [button, other] = buttons;
  const sell = (onAnswer?: () => void) =>
    ask(Protocol.C_2_S_SALE, { item_type: 1 }, Protocol.S_2_C_SALE, { locks: [other], onAnswer });
  button.off('touch-end');
  button.on('touch-end', () => sell(() => sell()));
  tap(button);
  clock.run(0.4);
  expect(buttons.map(({ opacity }) => opacity < 255)).toEqual([true, true, false]);
  // Comes after the first question's 0.35 seconds are over, so what still holds both buttons is
  // the second question, asked from within `onAnswer`.
  server.answer(Protocol.S_2_C_SALE, {});
  for (const node of buttons) {
    tap(node);
  }
  // The second sale comes from the chain, not from a tap; of the three taps only the one on the
  // uninvolved button gets through.
  expect(server.requests.map(([id]) => id)).toEqual([
    Protocol.C_2_S_SALE,
    Protocol.C_2_S_SALE,
    Protocol.C_2_S_PRODUCT,
  ]);
});
