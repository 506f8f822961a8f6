/*
 * Tests the scene tree and what lives in it: components, prefabs, texts, layout, touches and
 * tweens. No frame loop runs; a test moves time on with `clock.tick` and sends touches straight to
 * `input`. Hooks and listeners write into the shared `log`, and `take` reads and empties it, so
 * the order of its lines is tested as well. The screen, its root and its size are shared by all
 * tests: what one puts there or changes has to be gone before the next.
 */
import type { Text } from 'pixi.js';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { Align } from './Align';
import { Component } from './Component';
import { clock } from './clock';
import { ease } from './ease';
import { instantiate, prefabFaults } from './instantiate';
import { Label } from './Label';
import { Node } from './Node';
import type { NodeEventName } from './NodeEvents';
import { RichText } from './RichText';
import { prefabRef, ref, refs } from './ref';
import { scheduler } from './Scheduler';
import { screen } from './Screen';
import { runningTweens, stopTweens, tween } from './Tween';

let log: string[] = [];
const { root, input } = screen;

beforeEach(() => {
  log = [];
});
afterEach(() => root.destroyChildren());

class Witness extends Component {
  override onLoad() {
    log.push(`${this.node.name} load`);
  }
  override onEnable() {
    log.push(`${this.node.name} enable`);
  }
  override start() {
    log.push(`${this.node.name} start`);
  }
  override update() {
    log.push(`${this.node.name} update`);
  }
  override onDisable() {
    log.push(`${this.node.name} disable`);
  }
  override onDestroy() {
    log.push(`${this.node.name} destroy`);
  }
}

function take(): string[] {
  const taken = log;
  log = [];
  return taken;
}

describe('life of components', () => {
  test('wakes inside the adding call, starts a frame later, and ends with its node', () => {
    const tree = instantiate(
      <node name="a">
        <Witness />
        <node name="b">
          <Witness />
        </node>
        <node name="hidden" active={false}>
          <Witness />
        </node>
      </node>,
    );
    expect(take()).toEqual([]);
    root.addChild(tree);
    // All loads come before the first enable, so in `onEnable` a component finds the others of its
    // tree loaded. The hidden node stays silent.
    expect(take()).toEqual(['a load', 'b load', 'a enable', 'b enable']);
    clock.tick();
    expect(take()).toEqual(['a start', 'b start', 'a update', 'b update']);
    tree.active = false;
    clock.tick();
    tree.active = true;
    clock.tick();
    expect(take()).toEqual([
      'a disable',
      'b disable',
      'a enable',
      'b enable',
      'a update',
      'b update',
    ]);
    tree.destroy();
    // Disabling goes from the parent down, destroying from the children up. The hidden component
    // never woke, and gets no `onDestroy`.
    expect(take()).toEqual(['a disable', 'b disable', 'b destroy', 'a destroy']);
    expect([tree.isValid, tree.getComponent(Witness)?.isValid]).toEqual([false, false]);
    tree.getComponent(Witness)?.scheduleOnce(() => {}, 1);
    expect(scheduler.load).toEqual({ components: 0, timers: 0 });
  });

  test('one faulty part stops neither the others nor the end of its node', () => {
    class Faulty extends Witness {
      override onLoad() {
        throw new Error('faulty load');
      }
      override onDisable() {
        // The node leaves its parent in the middle of being destroyed, which must not cost its
        // neighbour the place in the tree.
        this.node.removeFromParent();
        throw new Error('faulty disable');
      }
    }
    // Faults are thrown again from a microtask. Holding the microtasks back keeps them from
    // failing the test and lets it look at them.
    const report = vi.spyOn(globalThis, 'queueMicrotask').mockImplementation(() => {});
    root.addChild(new Node('stays'));
    const node = new Node('a');
    node.addComponent(Faulty);
    node.addComponent(Witness);
    root.addChild(node);
    expect(take()).toEqual(['a load', 'a enable', 'a enable']);
    node.destroy();
    expect(take()).toEqual(['a disable', 'a destroy', 'a destroy']);
    expect(root.children.map(({ name }) => name)).toEqual(['stays']);
    const faults = report.mock.calls.map(([rethrow]) => rethrow);
    report.mockRestore();
    expect(faults.length).toBe(2);
    expect(faults[0]).toThrow('faulty load');
    expect(faults[1]).toThrow('faulty disable');
  });

  test('timers: a repeating one first fires after its interval, and all rest while the node is hidden', () => {
    const node = new Node('t');
    root.addChild(node);
    const witness = node.addComponent(Witness);
    witness.schedule(() => log.push('tick'), 1);
    witness.scheduleOnce(() => log.push('once'), 0.5);
    // Interval 0 means once a frame, and the 1 allows one repetition: two calls in all.
    witness.schedule(() => log.push('frame'), 0, 1);
    // Drops the witness's own lines, such as `t update`; `tick` stays, having no blank after its
    // t.
    const fired = () => take().filter((line) => !line.startsWith('t '));
    clock.tick(0.4);
    expect(fired()).toEqual(['frame']);
    clock.tick(0.4);
    expect(fired()).toEqual(['once', 'frame']);
    // The time is now 3.1, so the calls due at 1, 2 and 3 come together in one frame.
    clock.tick(2.3);
    expect(fired()).toEqual(['tick', 'tick', 'tick']);
    node.active = false;
    clock.tick(5);
    expect(fired()).toEqual([]);
    node.active = true;
    // A huge frame may not make up for all its 100,000 calls; what is left over is dropped, as the
    // next second brings a single one.
    clock.tick(100_000);
    expect(fired().length).toBeLessThan(100);
    clock.tick(1);
    expect(fired()).toEqual(['tick']);
  });
});

describe('prefabs', () => {
  // `title` has a path of its own, `sure` is looked for by the name of the field, and `rows` gets
  // its paths from the prefab.
  class Dialog extends Component {
    row = prefabRef();
    title = ref(Label, 'panel/title');
    sure = ref(Node);
    rows = refs(Label);
    count = 1;
  }

  test('fill the fields that hold nodes and components, by path, by name and as lists', () => {
    const node = instantiate(
      <node name="dialog">
        <Dialog count={5} rows={['panel/title', 'panel/sure']} row={<node />} />
        <node name="panel">
          <node name="title">
            <Label text="关羽" />
          </node>
          <node name="sure">
            <Label text="#8#" />
          </node>
        </node>
      </node>,
    );
    const dialog = node.getComponent(Dialog);
    expect(dialog?.count).toBe(5);
    expect(dialog?.title.text).toBe('关羽');
    expect(dialog?.sure.name).toBe('sure');
    expect(dialog?.rows.map((row) => row.text)).toEqual(['关羽', '#8#']);
  });

  test('a missing child or prefab is named in the log and replaced, so that the screen goes on', () => {
    const faults: string[] = [];
    const { report } = prefabFaults;
    prefabFaults.report = (fault) => faults.push(fault);
    const dialog = instantiate(
      <node name="dialog">
        <Dialog sure="panel/btn_sure" />
      </node>,
    ).getComponent(Dialog);
    prefabFaults.report = report;
    // The faults come in the order of the fields. `rows` is not among them: a list without paths
    // is no fault.
    expect(faults).toEqual([
      'Prefab "dialog": Dialog.row is given no prefab',
      'Prefab "dialog": Dialog.title finds no Label at "panel/title"',
      'Prefab "dialog": Dialog.sure finds no Node at "panel/btn_sure"',
    ]);
    expect(() => {
      if (dialog) {
        dialog.title.text = 'unseen';
      }
    }).not.toThrow();
  });
});

test.each([
  ['plain', Label],
  ['rich', RichText],
])('a %s text too long for a picture is drawn less finely', (_, type) => {
  const text = new Node().addComponent<Label | RichText>(type);
  const drawn = () => text.node.view.children[0] as Text;
  text.text = '长'.repeat(1000);
  expect(drawn().resolution * text.node.width).toBeCloseTo(4096);
  text.text = '短';
  expect(drawn().resolution).toBeNull();
});

test('a text that the scene enlarges is drawn as finely as it is shown', () => {
  const frame = new Node();
  frame.scale = 2;
  const label = new Node().addComponent(Label);
  frame.addChild(label.node);
  label.text = '先锋';
  expect(label.view?.resolution).toBeCloseTo(2 * screen.density);
  frame.scale = 0.1;
  label.text = '长'.repeat(1000);
  expect(label.view!.resolution * label.node.width).toBeCloseTo(4096);
});

test('a long name gets smaller while it can be read, then it is cut; numbers are written shorter', () => {
  // Replaced by a plain cut, so that the result does not hang on how numbers are abbreviated:
  // `1,234,567,890` becomes `1,23`, which also shows that the digits are grouped before.
  const shorten = vi.spyOn(Label, 'shorten').mockImplementation((text) => text.slice(0, 4));
  const label = new Node().addComponent(Label);
  Object.assign(label, { fontSize: 20, maxWidth: 80, shrink: true });
  // With characters as wide as the font size, five need 100 and fit into 80 at size 16. Seven
  // would need a size of about 11, so four and the ellipsis are kept instead.
  const seen = ['关羽', '水镜先生门', '水镜先生门下客', 1234567890].map((text) => {
    label.text = text;
    return label.view!.text;
  });
  expect(seen).toEqual(['关羽', '水镜先生门', '水镜先生…', '1,23']);
  shorten.mockRestore();
});

// A star before a number turns into a multiplication sign, also when a tag stands between them,
// and the number is grouped; stars alone stay. A value of type number is grouped, the same digits
// as a string are not.
test.each([
  [Label, '铁*5 银两*510000', '铁×5 银两×510,000'],
  [RichText, '<color=#ff0000>银两*</c>510000', '银两×'],
  [Label, '***', '***'],
  [Label, 510000, '510,000'],
  [Label, '510000', '510000'],
])('%o draws %j as %j', (type, text, drawn) => {
  const label = new Node().addComponent<Label | RichText>(type);
  label.text = text;
  expect((label.node.view.children[0] as Text).text).toContain(drawn);
});

test('letters that a phone would make too small are drawn larger there', () => {
  const label = new Node().addComponent(Label);
  Object.assign(label, { fontSize: 18, text: '千里走单骑' });
  const { width, height } = screen.frameSize;
  screen.setFrameSize(844, 390);
  // Size 18 would be 18 * 390 / 720 = 9.75 pixels on this screen, so the label must use more.
  expect((label.fontSize * 390) / 720).toBeGreaterThan(10);
  label.text = '千里走单骑，过五关，斩六将。';
  expect(label.fontSize).toBeCloseTo(20);
  screen.setFrameSize(width, height);
  expect(label.fontSize).toBe(18);
});

describe('space', () => {
  test('a stretched node has its size as soon as it is filled, and follows its parent from then on', () => {
    class Measure extends Component {
      init() {
        log.push(`init ${this.node.width}`);
      }
      override onLoad() {
        log.push(`load ${this.node.width}`);
      }
    }
    const tree = instantiate(
      <node size="full">
        <node name="side" size={[300, 100]}>
          <Align left={20} top={0} bottom={0} />
          <node name="list" size="full">
            <Measure />
          </node>
        </node>
      </node>,
    );
    const list = tree.find('side/list')!;
    list.getComponent(Measure)!.init();
    // Outside the root a full size is that of the screen, 1280 by 720. The middle of `side`, and
    // so of the list, lies at -640 + 20 + 150 = -470.
    expect([list.height, list.toWorld()]).toEqual([720, { x: -470, y: 0 }]);
    const window = new Node();
    window.setSize(800, 400);
    root.addChild(window);
    window.addChild(tree);
    expect([list.height, take()]).toEqual([400, ['init 300', 'load 300']]);
    window.setSize(800, 500);
    expect(list.height).toBe(500);
  });

  test('what is kept at a side of the window stays clear of a notch, what fills it does not', () => {
    // The 60 for the notch is kept free on both sides: the button ends up at 720 - 60 - 10 - 50 =
    // 600, the bar is 1440 - 2 * 60 = 1320 wide.
    screen.setFrameSize(1440, 720, 60);
    const tree = instantiate(
      <node size="full">
        <node name="button" size={[100, 40]}>
          <Align right={10} />
        </node>
        <node name="dim" size="full" />
        <node name="bar" size={[100, 40]}>
          <Align left={0} right={0} clearsNotch />
        </node>
      </node>,
    );
    expect(tree.find('button')!.x).toBe(600);
    expect(tree.children.map(({ width }) => width)).toEqual([100, 1440, 1320]);
    screen.setFrameSize(1280, 720);
  });

  test('converts between nodes that are moved, scaled, mirrored and turned', () => {
    const parent = new Node();
    parent.setPosition(100, 50);
    parent.scaleX = -2;
    const child = new Node();
    child.setPosition(10, 20);
    child.angle = 90;
    child.setSize(40, 20);
    parent.addChild(child);
    // Turned by 90 degrees, (5, 0) becomes (0, 5); moved, (10, 25); mirrored and doubled in x,
    // (-20, 25); moved by the parent, (80, 75).
    expect(child.toWorld({ x: 5, y: 0 })).toEqual({ x: 80, y: 75 });
    expect(child.toLocal({ x: 80, y: 75 }).x).toBeCloseTo(5);
    // The box leaves the angle out: 40 by 20 round the position (10, 20).
    expect(child.box).toEqual({ x: -10, y: 10, width: 40, height: 20 });
  });

  test('draws children by z, then by order of adding', () => {
    const parent = new Node();
    const [a, b, c] = ['a', 'b', 'c'].map((name) => new Node(name));
    parent.addChild(a, 2);
    parent.addChild(b);
    parent.addChild(c, 2);
    a.zIndex = 5;
    // `b` was added before `c` but gets the same z later, and is then placed after it.
    b.zIndex = 2;
    expect(parent.children.map((child) => child.name)).toEqual(['c', 'b', 'a']);
    expect(parent.view.children).toEqual(parent.children.map((child) => child.view));
  });
});

describe('touches', () => {
  const events: NodeEventName[] = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel'];

  // The anchor is at the corner, so a box spans `x` to `x + width`, and 0 to 100 in y. In the log
  // the event loses its `touch-`.
  function box(name: string, parent: Node, x: number, width: number): Node {
    const node = new Node(name);
    node.setAnchor(0, 0);
    node.setPosition(x, 0);
    node.setSize(width, 100);
    parent.addChild(node);
    for (const event of events) {
      node.on(event, () => log.push(`${name} ${event.slice(6)}`));
    }
    return node;
  }

  test('belong to the topmost node from beginning to end, and bubble', () => {
    const map = box('map', root, 0, 400);
    const house = box('house', map, 100, 50);
    house.on('touch-end', (event) => event.stopPropagation());
    // The last argument asks for the capture phase: the map hears the touch before the house does.
    map.on('touch-start', () => log.push('map captures'), undefined, true);
    input.touchStart(1, { x: 120, y: 10 });
    input.touchMove(1, { x: 300, y: 10 });
    input.touchEnd(1, { x: 120, y: 10 });
    expect(take()).toEqual([
      'map captures',
      'house start',
      'map start',
      'house move',
      'map move',
      'house end',
    ]);
    input.touchStart(1, { x: 120, y: 10 });
    take();
    // Lifted outside the house, the touch is cancelled. The house stops only `touch-end`, so the
    // cancel reaches the map.
    input.touchEnd(1, { x: 300, y: 10 });
    expect(take()).toEqual(['house cancel', 'map cancel']);
  });

  test.each([
    // Two small buttons at 100 … 110 and 130 … 140, a house at 200 … 300, on a map; a finger is 40 broad.
    ['the mouse is exact', 95, 0, 'map'],
    ['a finger hits beside a small thing', 90, 40, 'left'],
    ['the margins of neighbours meet in their middle', 119, 40, 'left'],
    ['the margins of neighbours meet in their middle', 121, 40, 'right'],
    ['a margin has an end', 84, 40, 'map'],
    ['a margin ends where a neighbour begins', 201, 40, 'house'],
  ])('%s', (_, x, finger, target) => {
    // At 90 the finger is 10 away from `left` and hits it, at 84 it is 16 away and does not. At
    // 201 the narrow box that ends at 198 is near, but the house lies right under the finger.
    box('map', root, 0, 400);
    box('left', root, 100, 10);
    box('right', root, 130, 10);
    box('house', root, 200, 70);
    box('beside the house', root, 190, 8);
    input.touchStart(1, { x, y: 10 }, finger);
    input.touchMove(1, { x: x + 5, y: 10 });
    input.touchEnd(1, { x: x + 5, y: 10 });
    expect(take()).toEqual(['start', 'move', 'end'].map((event) => `${target} ${event}`));
  });

  test.each([
    ['beside the window of a list', -5, 'row'],
    ['too far from it', -30, 'map'],
    ['where the window hides a part of a row', 106, 'half'],
  ])('a finger %s', (_, x, target) => {
    box('map', root, -100, 400);
    const window = new Node();
    window.setAnchor(0, 0);
    window.setSize(100, 100);
    window.clipsTouches = true;
    root.addChild(window);
    // -5 lies on this node, but the window clips it away there, so the touch goes to the visible
    // row beside it. 106 lies on the clipped part of `half`, whose visible part ends at 100, near
    // enough.
    box('hidden', window, -20, 20);
    box('row', window, 0, 30);
    box('half', window, 80, 30);
    input.touchStart(1, { x, y: 10 }, 50);
    expect(take()).toEqual([`${target} start`]);
  });

  test.each([
    ['a finger hits a small thing beside the list above it', 30, 'button'],
    ['but none that the list covers', 60, 'list'],
  ])('%s', (_, x, target) => {
    box('button', root, 0, 10);
    box('covered', root, 70, 10);
    // Added last, the list lies on top from 20 to 120. It leaves the button beside it free but
    // hides `covered`, which therefore cannot win at 60 although it is only 10 away.
    box('list', root, 20, 100);
    input.touchStart(1, { x, y: 50 }, 50);
    expect(take()).toEqual([`${target} start`]);
  });

  test('reach what lies below a node that lets them through, and nothing below one that does not', () => {
    box('below', root, 0, 400);
    const cover = box('cover', root, 0, 400);
    cover.letsTouchesThrough = true;
    input.touchStart(1, { x: 10, y: 10 });
    expect(take()).toEqual(['cover start', 'below start']);
    cover.letsTouchesThrough = false;
    input.touchStart(2, { x: 10, y: 10 });
    expect(take()).toEqual(['cover start']);
  });
});

describe('movement', () => {
  test('runs its steps one after another, side by side, and again', () => {
    const node = new Node();
    root.addChild(node);
    // One round takes 3 seconds: 2 for the longer of the parallel parts, and 1 of delay. After 4
    // seconds the second round is 1 second old, and `by` has gone on from 10 to 15.
    tween(node)
      .parallel(tween(node).to(1, { x: 100 }), tween(node).by(2, { y: 10 }, ease.linear))
      .call(() => log.push('there'))
      .delay(1)
      .repeat(2)
      .tag('walk')
      .start();
    clock.tick(0.5);
    expect([node.x, node.y]).toEqual([50, 2.5]);
    clock.tick(1.5);
    expect([node.x, node.y, take()]).toEqual([100, 10, ['there']]);
    clock.tick(2);
    expect(node.y).toBe(15);
    stopTweens(node, 'other');
    expect(runningTweens()).toBe(1);
    stopTweens(node, 'walk');
    clock.tick(10);
    expect([node.y, runningTweens()]).toEqual([15, 0]);
  });

  test('what moves beside a node moves itself, and takes its time also when it is gone', () => {
    const [still, shot] = [new Node(), new Node()];
    root.addChild(still);
    root.addChild(shot);
    tween(still)
      .parallel(tween(shot).to(1, { x: 100 }))
      .call(() => log.push('there'))
      .start();
    clock.tick(0.5);
    expect([still.x, shot.x]).toEqual([0, 50]);
    // The parallel part still lasts its full second, so the steps after it are not lost.
    shot.destroy();
    clock.tick(0.5);
    expect(take()).toEqual(['there']);
  });

  test('what has begun while a long frame was prepared loses none of its time', () => {
    class Meter extends Component {
      override update(seconds: number) {
        log.push(seconds.toFixed(1));
      }
    }
    const node = new Node();
    root.addChild(node);
    const meter = node.addComponent(Meter);
    clock.tick(0.3);
    node.active = false;
    node.active = true;
    tween(node).to(0.2, { x: 100 }).start();
    meter.scheduleOnce(() => log.push('timer'), 0.2);
    // Of the 3 seconds only 0.1 counts for what has just begun: the tween is half through its 0.2
    // and the timer has 0.1 to go. With all 3 both would be over at once.
    clock.tick(3, 0.1);
    expect(node.x).toBe(50);
    clock.tick(0.1);
    expect([node.x, take()]).toEqual([100, ['0.3', '0.1', '0.1', 'timer']]);
  });

  test('an endless round without duration comes once a frame', () => {
    const node = new Node();
    root.addChild(node);
    tween(node)
      .call(() => log.push('round'))
      .forever()
      .start();
    clock.tick();
    clock.tick();
    // Without a limit the first tick would never return. Up to two rounds a frame are let pass.
    expect(take().length).toBeLessThanOrEqual(4);
  });
});
