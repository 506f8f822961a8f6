/*
 * Drives the one shared `UIManager` through a small scene of real layers, with test screens
 * registered as prefabs under five real module paths. Requests go in through `open`, `show` or
 * `showHyperText`, and the checks read the children of the `ui` and `tips` layers or the log that
 * the test screens write. Since the manager lives through all tests, screens are closed before
 * each test and toasts run out after it. Loads run under fake timers and toasts also need the
 * engine clock, so a test often has to move both.
 */
import { middleOf, tap } from '@test/scene';
import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { ToastPlace } from '@/core/common/ToastPlace';
import { UIView } from '@/core/common/UIView';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { assets, clock, instantiate, Node, Prefab, RichText, screen } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { readAllTables, readTable } from '../../../practice/tables';
import { LoadingInfo } from './helpers/LoadingInfo';
import { LOAD_PATIENCE } from './helpers/loadPatience';
import { ResManager } from './ResManager';
import { UIManager } from './UIManager';
import { UIPoolMgr } from './UIPoolMgr';
import { UpdateManager } from './UpdateManager';

/**
 * The letters serve as node names, so `openViews` and the log stay short, while their values are
 * the paths under which the prefabs are stored.
 */
const {
  MENU_VIEW: A,
  LOGIN_BY_ACCOUNT_VIEW: B,
  PATROL_VIEW: C,
  SETTING_VIEW: D,
  PAY_VIEW: E,
} = ViewModule;
const manager = UIManager.instance;
let calls: string[] = [];

class TestView extends UIView {
  override init(...params: unknown[]) {
    // A parameter list turns into text joined by commas, so a call without parameters leaves a
    // trailing space, as in `init B `.
    calls.push(`init ${this.node.name} ${params}`);
  }
  override updateView(...params: unknown[]) {
    calls.push(`update ${this.node.name} ${params}`);
  }
  override onRestart() {
    calls.push(`restart ${this.node.name}`);
  }
}

const openViews = () => manager.ui.children.map((node) => node.name);

/** Holds back the next load of a view until the function given back is called. */
function holdLoad(view: ViewModule): () => void {
  // Taken before the spy is set, so that loads can still reach the real method; `call` gives it
  // back its `this`.
  const { loadAsset } = ResManager.instance;
  let held = () => {};
  const load = vi.spyOn(ResManager.instance, 'loadAsset').mockImplementation((path, ...rest) => {
    // Other paths load at once, so only the wait for this view can hold up a queue.
    if (String(path) === view) {
      held = () => loadAsset.call(ResManager.instance, path, ...rest);
    } else {
      loadAsset.call(ResManager.instance, path, ...rest);
    }
  });
  return () => {
    // The spy goes first, so later loads of the same view are no longer held.
    load.mockRestore();
    held();
  };
}

beforeAll(async () => {
  StaticData.instance.initPreLoaded(readTable('PreLoaded'));
  StaticData.instance.init(readAllTables());
  screen.root.addComponent(UpdateManager);
  // `init` throws if one of the layers it looks up by name is absent here.
  const layers = ['ui', 'pop', 'chat', 'fcm', 'tips', 'clickNode', 'loading', 'loading_ring'];
  const root = instantiate(
    <node name="Canvas" size="full">
      <node name="UIRoot" size="full">
        {layers.map((name) => (
          <node name={name} size="full" />
        ))}
      </node>
    </node>,
  );
  screen.root.addChild(root);
  // The layers are looked up beneath `UIRoot`, the only child of the canvas, and not beneath the
  // canvas itself.
  manager.init(root.children[0]);
  UIPoolMgr.instance.initPoolInEnter();
  for (const [name, path] of Object.entries({ A, B, C, D, E })) {
    const element = (
      <node name={name} size={[100, 100]}>
        <TestView />
      </node>
    );
    assets.put(path, new Prefab(name, element));
  }
  // A first opening, awaited to the end, gets the loading screen in place, so that the tests can
  // expect a screen right after `open` returns.
  manager.open(A);
  await UIPoolMgr.instance._addToPool(ViewModule.HYPER_TEXT_ITEM);
  await assets.whenIdle();
});

beforeEach(() => {
  vi.useFakeTimers();
  manager.hideAll();
  calls = [];
});

afterEach(async () => {
  // Must come before the real timers return, since it advances the fake ones.
  await letToastsPass();
  vi.useRealTimers();
});

async function letToastsPass(): Promise<void> {
  // The body runs at least once, because a toast requested at the end of a test may not be a child
  // of the layer yet.
  do {
    await vi.advanceTimersByTimeAsync(0);
    clock.run(4, 0.1);
  } while (manager.tips.children.length > 0);
}

describe('screens', () => {
  test('open one after another in the order of their requests; a repeat of one that waits is dropped', () => {
    // E is first in the queue and never finishes, so nothing behind it is served. Of the six
    // requests five remain, since the second B meets the first still waiting.
    const arrive = holdLoad(E);
    for (const view of [E, A, B, B, C, D]) {
      manager.open(view);
    }
    expect(openViews()).toEqual([]);
    arrive();
    expect(openViews()).toEqual(['E', 'A', 'B', 'C', 'D']);
  });

  test('an open one is raised by PUSH and given new parameters by UPDATE', () => {
    manager.show(A, ViewShowType.PUSH, undefined, 1);
    manager.open(B);
    // Raising gives A a higher `zIndex` than B and calls `onRaised`, not `init`, so the 2 is
    // absent from the log. UPDATE returns before the `zIndex` changes, so B stays below.
    manager.show(A, ViewShowType.PUSH, undefined, 2);
    expect(openViews()).toEqual(['B', 'A']);
    manager.show(B, ViewShowType.UPDATE, undefined, 3);
    expect(openViews()).toEqual(['B', 'A']);
    expect(calls).toEqual(['init A 1', 'init B ', 'update B 3']);
  });

  test('closing one tells the newest left; a replacing one closes all others', () => {
    manager.open(A);
    manager.open(B);
    manager.open(C);
    calls = [];
    // The newest one left is told even if it was on top before: without A the list is B, C, and C
    // gets `onRestart`.
    manager.hide(A);
    expect([openViews(), calls]).toEqual([['B', 'C'], ['restart C']]);
    manager.show(D, ViewShowType.REPLACE_ALL);
    expect(openViews()).toEqual(['D']);
  });

  test('a faulty one gives way to the next', () => {
    // The error from `init` ends up in `queueMicrotask`; the stub keeps it from failing the run
    // and lets the reports be counted.
    const report = vi.spyOn(globalThis, 'queueMicrotask').mockImplementation(() => {});
    vi.spyOn(TestView.prototype, 'init').mockImplementationOnce(() => {
      throw new Error('faulty');
    });
    manager.open(A);
    manager.open(B);
    expect(openViews()).toEqual(['B']);
    expect(report.mock.calls.length).toBe(1);
    report.mockRestore();
  });

  test('one that cannot be loaded is tried three times, two seconds apart; then the next one opens', () => {
    const { loadAsset } = ResManager.instance;
    const attempts: number[] = [];
    const load = vi.spyOn(ResManager.instance, 'loadAsset').mockImplementation((path, ...rest) => {
      // Only E fails, so B can show that the queue moves on.
      if (String(path) !== E) {
        loadAsset.call(ResManager.instance, path, ...rest);
        return;
      }
      attempts.push(Date.now());
      rest[2](new Error('gone'), null);
    });
    const start = Date.now();
    manager.open(E);
    manager.open(B);
    // By 3999 ms the attempts at 0 and 2000 have failed. The third, at 4000, fails as well, and B
    // opens within the same millisecond.
    vi.advanceTimersByTime(3999);
    expect(openViews()).toEqual([]);
    vi.advanceTimersByTime(1);
    load.mockRestore();
    expect(attempts.map((time) => time - start)).toEqual([0, 2000, 4000]);
    expect(openViews()).toEqual(['B']);
  });

  test('one that never comes gives way after a while, and an urgent one at once', () => {
    const arrive = holdLoad(E);
    manager.open(E);
    manager.open(B);
    // Urgent requests have a queue of their own, so E, waiting in the ordinary one, does not block
    // C.
    manager.showByLoadingInfo(Object.assign(new LoadingInfo(C), { isUrgent: true }));
    expect(openViews()).toEqual(['C']);
    vi.advanceTimersByTime(LOAD_PATIENCE);
    expect(openViews()).toEqual(['C', 'B']);
    // The late prefab must not open a screen whose turn has passed, yet a new request for E works
    // as usual.
    arrive();
    expect(openViews()).toEqual(['C', 'B']);
    manager.open(E);
    expect(openViews()).toEqual(['C', 'B', 'E']);
  });
});

describe('toasts', () => {
  const lines = () =>
    manager.tips.children.map((node) => node.getComponentInChildren(RichText)?.segments[0]?.text);

  test('start one after another and push up those before them', async () => {
    manager.showHyperText('first');
    manager.showHyperText('second');
    // Advancing by zero lets pending promises settle without moving the time; the second toast
    // also needs the clock to run.
    await vi.advanceTimersByTimeAsync(0);
    expect(lines()).toEqual(['first']);
    clock.run(0.11);
    await vi.advanceTimersByTimeAsync(0);
    expect(lines()).toEqual(['first', 'second']);
    clock.run(0.11);
    const [first, second] = manager.tips.children;
    // The distance between the centres of two touching lines: heights of 40 and 20 would put the
    // first 30 up.
    expect(first.y).toBeCloseTo((first.height + second.height) / 2);
  });

  test('that say the same are one, which stays as long as the last of them would', async () => {
    manager.showHyperText('poor');
    await vi.advanceTimersByTimeAsync(0);
    clock.run(3);
    manager.showHyperText('poor');
    manager.showHyperText('other');
    await vi.advanceTimersByTimeAsync(0);
    // Now 5 after the first request but only 2 after its repeat, so the line is still there; 2
    // more and both are gone.
    clock.run(2);
    expect(lines()).toEqual(['poor', 'other']);
    clock.run(2);
    expect(lines()).toEqual([]);
  });

  test('go on after a long frame in which one of them came in and a screen opened', async () => {
    manager.showHyperText('first');
    await vi.advanceTimersByTimeAsync(0);
    clock.tick(1, 1 / 60);
    manager.open(A);
    clock.run(1, 0.1);
    manager.showHyperText('second');
    await vi.advanceTimersByTimeAsync(0);
    expect(lines()).toContain('second');
  });

  test('stay in sight where their place lies near the edge', async () => {
    const place = instantiate(
      <node name="place" x={screen.visibleSize.width / 2 - 50}>
        <ToastPlace />
      </node>,
    );
    // Added to the layer directly, so `hideAll` does not know it and the test destroys it itself.
    manager.ui.addChild(place);
    manager.showHyperText('only the lords of one realm march together');
    await vi.advanceTimersByTimeAsync(0);
    const { x, width } = manager.tips.getComponentInChildren(RichText)!.node.worldBox;
    expect(x + width).toBeLessThan(screen.visibleSize.width);
    place.destroy();
  });

  test('come in at their place at the top, where a screen has no room below it', async () => {
    const place = instantiate(
      <node name="place" y={screen.visibleSize.height / 2 - 30}>
        <ToastPlace sinks={0} />
      </node>,
    );
    manager.ui.addChild(place);
    for (const prize of ['silver', 'gold', 'jade']) {
      manager.showHyperText(prize);
    }
    // Toasts start one at a time, so each needs a round of settled promises and clock time.
    for (let line = 0; line < 3; line++) {
      await vi.advanceTimersByTimeAsync(0);
      clock.run(0.11);
    }
    expect(lines()).toHaveLength(3);
    expect(manager.tips.children.at(-1)!.y).toBeCloseTo(place.y);
    place.destroy();
  });

  test('one whose prefab is missing does not hold up the next', async () => {
    // Only the first toast gets no node; the next call reaches the real method.
    vi.spyOn(UIPoolMgr.instance, 'createHyperText').mockResolvedValueOnce(null);
    manager.showHyperText('lost');
    manager.showHyperText('shown');
    await vi.advanceTimersByTimeAsync(0);
    await vi.advanceTimersByTimeAsync(0);
    expect(lines()).toEqual(['shown']);
  });
});

test('the end of every touch is seen above the screens and reaches them all the same', () => {
  manager.open(A);
  const view = manager.ui.children[0];
  const button = new Node('button');
  button.setSize(50, 50);
  view.addChild(button);
  const pressed = vi.fn();
  button.on('touch-end', pressed);
  screen.input.touchStart(1, middleOf(button));
  screen.input.touchEnd(1, middleOf(button));
  expect(pressed).toHaveBeenCalledOnce();
});

test('the second of two quick taps on what closes a screen does not reach the one below', () => {
  const below = vi.fn();
  manager.open(A);
  manager.getView(A)!.node.on('touch-end', below);
  manager.open(C);
  const view = manager.getView(C)!;
  view.node.on('touch-end', () => view.disposeSelf());
  const place = middleOf(view.node);
  tap(place);
  // The clock has not moved since the first tap closed C, so this one is swallowed instead of
  // landing on A. After a tick the same place responds again.
  tap(place);
  expect([manager.getView(C), below.mock.calls.length]).toEqual([null, 0]);
  clock.tick(1);
  tap(place);
  expect(below).toHaveBeenCalledOnce();
});
