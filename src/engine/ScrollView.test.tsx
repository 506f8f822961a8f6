/*
 * Scrolls a list by code, finger and wheel, and compares its offset with the events it emits. The
 * shared `screen` is used without `open`, so no frames run by themselves and the tests move
 * `clock` on. `show` puts a list on the screen and records its events in the shared `log`, which
 * `take` reads and empties, so what a test expects depends on the calls before it.
 */
import { drag, middleOf, tap } from '@test/scene';
import { afterEach, expect, test } from 'vitest';
import { Button } from './Button';
import { clock } from './clock';
import { instantiate } from './instantiate';
import type { PrefabContent } from './jsx-runtime';
import { Layout } from './Layout';
import { Mask } from './Mask';
import type { Node } from './Node';
import type { NodeEventName } from './NodeEvents';
import { screen } from './Screen';
import { ScrollView } from './ScrollView';

let log: string[] = [];

afterEach(() => {
  // The screen outlives each test; a list left on it could catch the touches of the next one.
  screen.root.destroyChildren();
  log = [];
});

function take(): string[] {
  const taken = log;
  log = [];
  return taken;
}

/** A list of 200 × 300 in the middle of the screen, with rows that are 100 high. */
function List({
  rows = 10,
  name = 'list',
  children,
}: {
  rows?: number;
  name?: string;
  children?: PrefabContent;
}) {
  return (
    <node name={name} x={400} y={300} size={[200, 300]}>
      <ScrollView />
      <node name="view" size="full">
        <Mask />
        <node name="content" y={150} anchor={[0.5, 1]} size={[200, 0]}>
          <Layout fits />
          {children}
          {Array.from({ length: rows }, (_, index) => (
            <node name={`row${index}`} size={[200, 100]}>
              <Button />
            </node>
          ))}
        </node>
      </node>
    </node>
  );
}

function show(list: ReturnType<typeof List>): { node: Node; view: ScrollView; content: Node } {
  const node = instantiate(list);
  screen.root.addChild(node);
  // The first frame comes before the listeners, so that nothing emitted on entry gets into the
  // log.
  clock.tick();
  const view = node.getComponent(ScrollView)!;
  const events: NodeEventName[] = [
    'scroll-began',
    'scroll-ended',
    'scroll-to-left',
    'scroll-to-top',
    'scroll-to-bottom',
  ];
  for (const event of events) {
    node.on(event, () => log.push(event));
  }
  return { node, view, content: view.content! };
}

test('code scrolls to ends, shares and offsets, at once or over time', () => {
  const { view, content } = show(<List />);
  expect([content.height, content.y, view.offset, view.maxOffset]).toEqual([
    1000,
    150,
    { x: 0, y: 0 },
    { x: 0, y: 700 },
  ]);
  // A jump emits neither `scroll-began` nor `scroll-ended`: without a duration the content is only
  // placed.
  view.scrollToBottom();
  expect([view.offset.y, take()]).toEqual([700, ['scroll-to-bottom']]);
  // The share counts from the bottom: (1 - 0.75) × 700 = 175.
  view.scrollToFraction({ y: 0.75 });
  expect(view.offset.y).toBe(175);
  view.scrollToOffset({ y: 300 }, 0.5);
  clock.run(0.4);
  expect(take()).toEqual(['scroll-began']);
  clock.run(0.2);
  expect([view.offset.y, take()]).toEqual([300, ['scroll-ended']]);
  view.scrollToTop(1);
  clock.run(0.1);
  view.stopScroll();
  // Read after the stop, since coming to rest rounds the position to a whole pixel.
  const { y } = view.offset;
  clock.run(1);
  expect([view.offset.y, y < 300, take()]).toEqual([y, true, ['scroll-began', 'scroll-ended']]);
});

test('rows that come or go keep the seen part in place, and count for the next scroll at once', () => {
  const { view, content } = show(<List />);
  view.scrollToOffset({ y: 600 });
  content.addChild(instantiate(<node size={[200, 50]} />));
  // No frame has passed since the row was added; scrolling settles the layout first, so the end is
  // already 1050 - 300 = 750.
  view.scrollToBottom();
  expect(view.offset.y).toBe(750);
  // Four rows stay, 400 high, which pulls the offset back from 750 to 400 - 300 = 100.
  for (const row of content.children.slice(4)) {
    row.active = false;
  }
  clock.tick();
  expect([content.height, view.offset.y]).toEqual([400, 100]);
});

test('a finger that begins to scroll is taken from the row it touched, and runs on', () => {
  const { node, view, content } = show(<List />);
  const row = content.children[1];
  row.on('click', () => log.push('click'));
  row.on('touch-cancel', (event) => log.push(`cancel ${event.simulate}`));
  const place = middleOf(row);
  tap(row);
  expect(take()).toEqual(['click']);

  const up = (by: number) => ({ x: place.x, y: place.y + by });
  // 5 is still within the slop. The move to 20 decides and only sets the starting point, so 110 -
  // 20 = 90 is scrolled.
  const lift = drag(place, up(5), up(20), up(50), up(80), up(110));
  expect([view.offset.y, take()]).toEqual([90, ['cancel true', 'scroll-began']]);
  lift();
  clock.run(0.1);
  expect(view.offset.y).toBeGreaterThan(200);
  // Content this fast is caught by the touch. Letting go leaves it running without speed, and the
  // next update brings it to rest.
  tap(node);
  clock.tick();
  expect(take()).toEqual(['scroll-ended']);
});

test('content springs back from its ends', () => {
  const { view } = show(<List />);
  drag({ x: 400, y: 300 }, { x: 400, y: 290 }, { x: 400, y: 190 })();
  expect(view.offset.y).toBeLessThan(-30);
  // Catching content beyond its end does not leave it there: once released, it springs back.
  tap({ x: 400, y: 300 });
  clock.run(1);
  expect([view.offset.y, view.isScrolling]).toEqual([0, false]);
});

test('rows at the end of a list can be tapped, also when its length is no whole number', () => {
  const { view, content } = show(
    <List>
      <node size={[200, 50.5]} />
    </List>,
  );
  // The end is at 1050.5 - 300 = 750.5. Coming to rest must give 750, since at 751 the content
  // would be beyond its end and catch the tap. A jump would skip this rounding.
  view.scrollToBottom(0.5);
  clock.run(1);
  content.children.at(-1)!.on('click', () => log.push('click'));
  take();
  tap(content.children.at(-1)!);
  expect(take()).toEqual(['click']);
});

test('a finger that moves across the list stays with the row, as does one in a list that need not scroll', () => {
  const { view, content } = show(<List />);
  content.children[0].on('touch-cancel', (event) => log.push(`cancel ${event.simulate}`));
  drag({ x: 400, y: 400 }, { x: 420, y: 405 }, { x: 600, y: 200 })();
  expect([view.offset.y, take()]).toEqual([0, ['cancel false']]);
  view.straightness = 2;
  // 30 along is less than 20 across × 2, so the list leaves the touch alone; with a straightness
  // of 1 it would take it.
  drag({ x: 400, y: 400 }, { x: 420, y: 370 }, { x: 600, y: 200 })();
  expect([view.offset.y, take()]).toEqual([0, ['cancel false']]);

  // Two rows are 200 high in a view of 300, which leaves nothing to scroll.
  for (const row of content.children.slice(2)) {
    row.active = false;
  }
  clock.tick();
  drag({ x: 400, y: 400 }, { x: 400, y: 300 }, { x: 400, y: 100 })();
  expect([view.offset.y, take()]).toEqual([0, ['cancel false']]);
});

test('of nested lists the inner one scrolls, until it is at its end', () => {
  const outer = show(
    <List>
      <node name="inner" size={[200, 100]}>
        <ScrollView />
        <node name="view" size={[200, 100]}>
          <node name="content" size={[200, 150]} />
        </node>
      </node>
    </List>,
  );
  const inner = outer.content.children[0].getComponent(ScrollView)!;
  const move = () => drag({ x: 400, y: 400 }, { x: 400, y: 410 }, { x: 400, y: 500 })();
  // The inner list has 150 - 100 = 50 to scroll. It is drawn past that and springs back.
  move();
  clock.run(2);
  expect([inner.offset.y, outer.view.offset.y]).toEqual([50, 0]);
  // Now the inner list could only bounce, so the outer one, which has room, is preferred and moves
  // by 500 - 410 = 90.
  move();
  expect([inner.offset.y, outer.view.offset.y]).toEqual([50, 90]);
  outer.view.scrollToTop();
  inner.scrollToTop();
  screen.input.wheel({ x: 400, y: 400 }, -120);
  // Longer than a wheel turn takes. Room is judged by the present position, so the inner list must
  // have arrived before the next turn can go to the outer one.
  clock.run(0.2);
  screen.input.wheel({ x: 400, y: 400 }, -120);
  clock.run(0.2);
  expect([inner.offset.y, outer.view.offset.y]).toEqual([50, 120]);
});

test('only what is seen of the content can be touched', () => {
  const { content } = show(<List />);
  content.children[5].on('click', () => log.push('click'));
  tap(content.children[5]);
  expect(take()).toEqual([]);
});

test('rows far out of sight are not drawn, until they come near or go elsewhere', () => {
  const { view, content } = show(<List rows={12} />);
  const drawn = () => {
    // Nothing is rendered here, so the hook that culls rows is called by hand.
    content.view.onRender?.({} as never);
    return content.children.flatMap((row, index) => (row.view.culled ? [] : index));
  };
  expect(drawn()).toEqual([0, 1, 2, 3]);
  view.scrollToBottom();
  expect(drawn()).toEqual([8, 9, 10, 11]);
  const [first] = content.children;
  // The row was culled at the bottom of the list, and would stay invisible elsewhere if that were
  // not undone.
  screen.root.addChild(first);
  expect(first.view.culled).toBe(false);
});
