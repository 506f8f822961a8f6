/*
 * Puts small node trees on the shared screen, plays taps, drags, typing and wheel turns on them,
 * and compares what the components then show and announce. Event handlers write into one log,
 * which take() hands over and starts anew, so an expectation sees just what came since the last
 * take. Time is moved by hand through the clock, so effects that need a frame are expected after a
 * tick or run.
 */
import { drag, middleOf, tap } from '@test/scene';
import { afterEach, expect, test } from 'vitest';
import { BlockInput } from './BlockInput';
import { Component } from './Component';
import { clock } from './clock';
import { EditBox } from './EditBox';
import { instantiate } from './instantiate';
import type { PrefabElement } from './jsx-runtime';
import { Label } from './Label';
import { Layout } from './Layout';
import { Mask } from './Mask';
import type { Node } from './Node';
import type { NodeEventName } from './NodeEvents';
import { PageIndicator } from './PageIndicator';
import { PageView } from './PageView';
import { ProgressBar } from './ProgressBar';
import { screen } from './Screen';
import { Slider } from './Slider';

let log: string[] = [];

// The root and the log are shared by all tests: a tree left here could catch the touches of the
// next one.
afterEach(() => {
  screen.root.destroyChildren();
  log = [];
});

function take(): string[] {
  const taken = log;
  log = [];
  return taken;
}

function show(tree: PrefabElement): Node {
  const node = instantiate(tree);
  screen.root.addChild(node);
  return node;
}

test('an edit box tells what the player types, not what code writes, and a handler may end the editing', () => {
  class Form extends Component {
    /**
     * The part after the colon in "onChanged:price" arrives as text, while what was typed is read
     * from the box.
     */
    onChanged(box: EditBox, text: string) {
      log.push(`changed ${text} ${box.text}`);
      // Writing the text here must not call the handler again: the log gets an entry for "12x" but
      // none for "12".
      if (/\D/.test(box.text)) {
        box.text = '12';
        box.blur();
      }
    }
  }
  const form = show(
    <node>
      <Form />
      <node name="box" size={[100, 40]}>
        <EditBox changed="onChanged:price" maxLength={3} placeholder="#8#" text="7" />
      </node>
    </node>,
  );
  const node = form.find('box')!;
  const box = node.getComponent(EditBox)!;
  const events: NodeEventName[] = ['editing-began', 'editing-return', 'editing-ended'];
  for (const event of events) {
    node.on(event, () => log.push(event));
  }
  tap(node);
  // The limit of three cuts this to "123" before the handler hears of it.
  box.type('12345');
  box.type('12x');
  expect([box.text, box.isFocused, take()]).toEqual([
    '12',
    false,
    ['editing-began', 'changed price 123', 'changed price 12x', 'editing-ended'],
  ]);
  box.focus();
  box.pressReturn();
  expect(take()).toEqual(['editing-began', 'editing-return', 'editing-ended']);
  const hint = node.find('placeholder')!;
  expect([hint.getComponent(Label)?.text, hint.active]).toEqual(['#8#', false]);
  // Emptying the box by code brings the hint back at once, without a tick and without a change
  // event.
  box.text = '';
  expect([hint.active, take()]).toEqual([true, []]);
});

test('the tab key goes round the fields that a finger could reach, in both directions', () => {
  const field = (name: string, y: number) => (
    <node name={name} y={y} size={[100, 40]}>
      <EditBox />
    </node>
  );
  // The BlockInput comes after "covered" at the same height and so lies over it, which is why the
  // tab key must pass that field by.
  const form = show(
    <node x={300} y={200}>
      {field('covered', 150)}
      <node y={150} size={[200, 60]}>
        <BlockInput />
      </node>
      {field('name', 100)}
      {field('password', 50)}
      {field('code', 0)}
    </node>,
  );
  const boxes = form.getComponentsInChildren(EditBox);
  const focused = () => boxes.filter((box) => box.isFocused).map(({ node }) => node.name);
  tap(form.find('name')!);
  // Three steps forward from "name" lead to "password", "code" and round to "name" again; the step
  // back from there goes round the other way to "code".
  const steps = [false, false, false, true].map((isBack) => {
    boxes.find((box) => box.isFocused)?.pressTab(isBack);
    return focused();
  });
  expect(steps).toEqual([['password'], ['code'], ['name'], ['code']]);
});

test('what opens above a field ends the writing there, and the text stays', () => {
  const node = show(
    <node x={300} y={200} size={[100, 40]}>
      <EditBox />
    </node>,
  );
  const box = node.getComponent(EditBox)!;
  tap(node);
  box.type('问候');
  // The focus outlasts a frame with nothing above the field, so its loss further down comes from
  // the cover.
  clock.tick();
  expect(box.isFocused).toBe(true);
  show(
    <node x={300} y={200} size={[500, 300]}>
      <BlockInput />
    </node>,
  );
  clock.tick();
  expect([box.isFocused, box.text]).toEqual([false, '问候']);
});

test.each([
  ['number', '521325', '521,325'],
  ['digits', '13800138000', '13800138000'],
] as const)('a field for a %s shows %s as %s', (kind, text, shown) => {
  const node = show(
    <node size={[200, 40]}>
      <EditBox kind={kind} text={text} />
    </node>,
  );
  // The box keeps the bare digits for both kinds; commas appear in the label alone.
  expect(node.getComponent(EditBox)!.text).toBe(text);
  expect(node.getComponentInChildren(Label)!.text).toBe(shown);
});

test('a slider follows the finger, announces only that, and is not scrolled away', () => {
  const node = show(
    <node x={200} y={100} size={[100, 10]}>
      <Slider />
      <node name="handle" size={[20, 20]} />
    </node>,
  );
  const slider = node.getComponent(Slider)!;
  node.on('slide', () => log.push(slider.progress.toFixed(2)));
  // Progress set by code moves the handle to the middle but announces nothing.
  slider.progress = 0.5;
  expect([node.find('handle')?.x, take()]).toEqual([0, []]);
  // The press lies 5 to the right of the handle's middle at 200, and this distance is kept: 20
  // further on, the progress is 0.5 + 20 / 100 = 0.70. The last point is far beyond the end and
  // gives 1.00, with the handle 50 from the middle.
  drag({ x: 205, y: 112 }, { x: 225, y: 112 }, { x: 400, y: 300 })();
  expect([take(), node.find('handle')?.x]).toEqual([['0.70', '1.00'], 50]);
});

test('a progress bar draws what lies outside 0 to 1 as empty or full', () => {
  const node = show(
    <node size={[200, 14]}>
      <ProgressBar progress={0.25} />
      <node name="bar" size={[200, 14]} />
    </node>,
  );
  const bar = node.find('bar')!;
  const progress = node.getComponent(ProgressBar)!;
  // A quarter of 200 is 50; the left edge stays at -100, so the middle of the bar moves to -75.
  expect([bar.width, bar.x]).toEqual([50, -75]);
  // The limits apply to the drawn width, not to the stored value: NaN draws an empty bar and is
  // still read back as NaN.
  const widths = [1.5, -1, Number.NaN].map((value) => {
    progress.progress = value;
    return bar.width;
  });
  expect([widths, progress.progress]).toEqual([[200, 0, 0], Number.NaN]);
});

test('an inverted mask lets touches through its hole and keeps them off elsewhere', () => {
  const node = show(
    <node x={100} y={100} size={[40, 20]}>
      <Mask inverted shape="ellipse" />
    </node>,
  );
  node.on('touch-start', () => log.push('blocked'));
  // The second point is inside the 40 × 20 rectangle but outside its ellipse, and the third is far
  // from the node; both are blocked.
  for (const place of [middleOf(node), { x: 119, y: 109 }, { x: 900, y: 700 }]) {
    tap(place);
    log.push('next');
  }
  expect(take()).toEqual(['next', 'blocked', 'next', 'blocked', 'next']);
});

test('pages turn when they are drawn far enough, tell when they rest, and never rest halfway', () => {
  const node = show(
    <node x={200} y={200} size={[200, 100]}>
      <PageView indicator="dots" />
      <node name="view" size={[200, 100]}>
        <node name="content">
          {['a', 'b', 'c'].map((name) => (
            <node name={name} size={[200, 100]} />
          ))}
        </node>
      </node>
      <node name="dots">
        <PageIndicator />
        <node name="dot" />
      </node>
    </node>,
  );
  const view = node.getComponent(PageView)!;
  node.on('page-turned', () => log.push(`page ${view.pageIndex}`));
  node.on('scroll-ended', () => log.push('ended'));
  // The tree holds a single dot, yet three are expected, one for each page; the lit one is fully
  // opaque.
  const lit = () => node.find('dots')?.children.map((dot) => dot.opacity === 255);
  clock.tick();
  // A positive distance draws the content to the left, towards the next page. The half second lets
  // the turn come to rest before the log is taken.
  const swipe = (by: number) => {
    drag({ x: 200, y: 200 }, { x: 200 - Math.sign(by) * 10, y: 200 }, { x: 200 - by, y: 200 })();
    clock.run(0.5);
    return take();
  };
  expect(swipe(110)).toEqual(['page 1', 'ended']);
  expect([view.offset.x, lit()]).toEqual([-200, [false, true, false]]);
  // Page 9 is limited to the last index, 2. The index changes at once, but the events wait until
  // the movement has ended.
  view.scrollToPage(9, 0.2);
  expect([view.pageIndex, take()]).toEqual([2, []]);
  clock.run(0.3);
  expect(take()).toEqual(['page 2', 'ended']);
  view.scrollToPage(1, 0.2);
  clock.run(0.05);
  // A tap in the middle of the turn must not leave the content between two pages: it stands on
  // page 1 at once, with both events sent.
  tap(middleOf(node));
  expect([view.offset.x, take()]).toEqual([-200, ['page 1', 'ended']]);
  screen.input.wheel({ x: 200, y: 200 }, -120);
  clock.run(0.5);
  expect([view.offset.x, take()]).toEqual([-400, ['page 2', 'ended']]);
  view.removeAllPages();
  expect(view.pageIndex).toBe(0);
});

type LayoutProps = Partial<Pick<Layout, 'type' | 'fits' | 'reversed' | 'spacing' | 'padding'>>;

/** Positions of the children from the parent's upper left corner, and its size. */
function places(layout: LayoutProps): unknown {
  // With this anchor the origin is the upper left corner. The hidden child must take no room, the
  // third has its anchor in a corner, and the last counts as 40 × 20 because of its scale.
  const node = show(
    <node size={[100, 100]} anchor={[0, 1]}>
      <Layout {...layout} />
      <node size={[40, 20]} />
      <node size={[40, 20]} active={false} />
      <node size={[40, 30]} anchor={[0, 0]} />
      <node size={[20, 10]} scale={2} />
    </node>,
  );
  // Heights grow upwards and box.y is the lower edge, so the sign is turned and the height taken
  // off to get the upper edge: -10 and 20 give -10, which is 10 above the parent.
  const spots = node.children
    .filter((child) => child.active)
    .map(({ box }) => [box.x, -box.y - box.height]);
  return { spots, size: [node.width, node.height] };
}

// Fitted widths add up as 2 + 40 + 5 + 40 + 5 + 40 + 2 = 134. Without fits, the reversed children
// run out on the left and the size stays. In rows, a third child would need 140 of 100, so it
// starts below the tallest one, at 30 + 10 = 40.
test.each<[LayoutProps, unknown]>([
  [
    { type: 'horizontal', fits: true, spacing: 5, padding: 2 },
    {
      spots: [
        [2, -10],
        [47, -30],
        [92, -10],
      ],
      size: [134, 100],
    },
  ],
  [
    { type: 'vertical', fits: true, spacing: 5, padding: 2 },
    {
      spots: [
        [-20, 2],
        [0, 27],
        [-20, 62],
      ],
      size: [100, 84],
    },
  ],
  [
    { type: 'horizontal', reversed: true },
    {
      spots: [
        [60, -10],
        [20, -30],
        [-20, -10],
      ],
      size: [100, 100],
    },
  ],
  [
    { type: 'rows', fits: true, spacing: 10 },
    {
      spots: [
        [0, 0],
        [50, 0],
        [0, 40],
      ],
      size: [100, 60],
    },
  ],
  [
    { type: 'columns', fits: true, spacing: 10, padding: 10 },
    {
      spots: [
        [10, 10],
        [10, 40],
        [60, 10],
      ],
      size: [110, 100],
    },
  ],
])('layout %j', (layout, expected) => {
  expect(places(layout)).toEqual(expected);
});

test('a layout follows new, hidden and growing children before the next frame is drawn, through all levels', () => {
  const node = show(
    <node>
      <Layout fits />
      <node name="row">
        <Layout fits />
        <node name="text" size={[10, 10]} />
      </node>
      <node name="other" size={[10, 10]} />
    </node>,
  );
  expect(node.height).toBe(20);
  node.find('row/text')!.height = 50;
  node.find('other')!.active = false;
  // One tick has to carry the new height through both levels: the row grows to 50 first, then the
  // outer node, where the hidden child no longer counts.
  clock.tick();
  expect(node.height).toBe(50);
  // Switched off, the layout keeps its last height, although the returning child would make it 60.
  node.getComponent(Layout)!.enabled = false;
  node.find('other')!.active = true;
  clock.tick();
  expect(node.height).toBe(50);
});
