// Imported first, since the items' base class needs it while it loads.
import '@/core/manager/UIManager';
import { tap } from '@test/scene';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { clock, Node, type Point, screen } from '@/engine';
import { ScaleDrag } from './ScaleDrag';

let places: Point[] = [];
const listener = {
  name: 'listener',
  // Looks up `places` at each call, so it fills the fresh array that `beforeEach` assigned.
  onMove: ({ data }: { data: Point }) => places.push(data),
};

beforeEach(() => {
  places = [];
  EventCenter.instance.on(EventEnum.SCALE_DRAG_DELTA, listener.onMove, listener);
});
afterEach(() => {
  EventCenter.instance.off(EventEnum.SCALE_DRAG_DELTA, listener.onMove, listener);
  screen.root.destroyChildren();
});

/**
 * The parent sits in the middle of the 1280 by 720 window, so a map at 0, 0 is centred. `init`
 * divides by the map's size and therefore follows `setSize`; the tick precedes any touch, since
 * `start` registers the handlers.
 */
function openMap(width = 2_000, height = 1_200): ScaleDrag {
  const node = new Node('map_screen');
  node.setPosition(640, 360);
  const map = new Node('map');
  map.setSize(width, height);
  node.addChild(map);
  const control = node.addComponent(ScaleDrag);
  control.map = map;
  control.init();
  screen.root.addChild(node);
  clock.tick();
  return control;
}

// The larger ratio of window to map decides: 1280 / 1000 = 1.28 beats 720 / 600 = 1.2. In the last
// case 2.56 even exceeds `maxScale`, which is 2.
test.each([
  { size: [2_000, 1_200], min: 1, shown: 1 },
  { size: [1_000, 600], min: 1.28, shown: 1.28 },
  { size: [500, 300], min: 2.56, shown: 2.56 },
])('a map of $size is shown at $shown', ({ size: [width, height], min, shown }) => {
  const control = openMap(width, height);
  expect([control.minScale, control.defaultScale, control.map.scale]).toEqual([min, shown, shown]);
});

test('a finger moves the map in steps, up to its edge, and a building below it hears no tap', () => {
  const control = openMap();
  const building = new Node('building');
  building.setSize(400, 400);
  control.map.addChild(building);
  let heard = InteractionStateEnum.NORMAL;
  building.on('touch-end', () => {
    heard = control.state;
  });

  screen.input.touchStart(1, { x: 640, y: 360 });
  // 9 units from the start stay below the drag step of 10.
  screen.input.touchMove(1, { x: 649, y: 360 });
  expect(control.map.x).toBe(0);
  // At 12 units the drag begins, and the map catches up on the whole distance, not just on the
  // last 3.
  screen.input.touchMove(1, { x: 652, y: 360 });
  expect(control.map.x).toBe(12);
  // The finger asks for 560, but a map 2000 wide can shift only (2000 - 1280) / 2 = 360 either
  // way.
  screen.input.touchMove(1, { x: 1_200, y: 360 });
  expect(control.map.x).toBe(360);
  expect(places.map(({ x }) => x)).toEqual([12, 360]);

  // The building has moved along with the map, so its centre is now at 1000.
  screen.input.touchEnd(1, { x: 1_000, y: 360 });
  expect(heard).toBe(InteractionStateEnum.DRAG);
  expect(control.state).toBe(InteractionStateEnum.NORMAL);
});

test('two fingers zoom after a moment', () => {
  const control = openMap();
  const spread = (to: number) => {
    screen.input.touchMove(2, { x: 540 + to, y: 360 });
    return control.map.scale;
  };
  screen.input.touchStart(1, { x: 540, y: 360 });
  screen.input.touchStart(2, { x: 740, y: 360 });
  expect(spread(300)).toBe(1);
  // 200 ms exceed the 150 ms that must pass after the latest finger came down.
  clock.run(0.2);
  // The first move only measures, and small ones add up.
  expect([spread(200), spread(204), spread(260)]).toEqual([1, 1, 1.24]);
  expect(control.state).toBe(InteractionStateEnum.SCALE);
  // One lifted finger ends the zooming, so the other one changes nothing more.
  screen.input.touchEnd(1, { x: 540, y: 360 });
  expect(spread(400)).toBe(1.24);
});

test('the fingers of a pinch lift one after the other, and no building takes that for a tap', () => {
  const control = openMap();
  const heard: InteractionStateEnum[] = [];
  for (const x of [-100, 100]) {
    const building = new Node('building');
    building.setPosition(x, 0);
    building.setSize(150, 150);
    control.map.addChild(building);
    building.on('touch-end', () => heard.push(control.state));
  }
  const [left, right] = [
    { x: 540, y: 360 },
    { x: 740, y: 360 },
  ];
  screen.input.touchStart(1, left);
  screen.input.touchStart(2, right);
  clock.run(0.2);
  // A move on the spot: it stores the distance of 200 and sets the state to `SCALE`. The next
  // move, to 220, then really zooms.
  screen.input.touchMove(2, right);
  screen.input.touchMove(2, { x: 760, y: 360 });
  screen.input.touchEnd(1, left);
  clock.run(0.2);
  screen.input.touchEnd(2, { x: 760, y: 360 });
  // With all fingers gone the state is `NORMAL` again, so a plain tap counts.
  tap(left);
  const { NORMAL, SCALE } = InteractionStateEnum;
  expect(heard).toEqual([SCALE, SCALE, NORMAL]);
});

test('the map fills the window after every change of its size, and may be as small as before in the old one', () => {
  const control = openMap(1_600, 900);
  // 160 is the furthest this map can go at scale 1: (1600 - 1280) / 2.
  control.setMapPosi({ x: 160, y: 0 });
  screen.setFrameSize(1_920, 720);
  // 1920 / 1600 = 1.2 makes the map exactly as wide as the window, which leaves 0 as its only
  // place.
  expect([control.map.scale, control.map.x]).toEqual([1.2, 0]);
  screen.setFrameSize(1_280, 720);
  // The limit falls back to 1, but the map keeps its 1.2, since a resize changes a scale only when
  // it is out of range.
  expect([control.minScale, control.map.scale]).toEqual([1, 1.2]);
});

test('the wheel zooms between the limits, and a map that is too small keeps to the lower left', () => {
  const control = openMap(500, 300);
  // Stops pinches only; the wheel does not ask for it.
  control.isScale = false;
  screen.input.wheel({ x: 640, y: 360 }, -120);
  // -120 / (5 * 100) takes 0.24 from the initial 2.56.
  expect(control.map.scale).toBeCloseTo(2.32);
  screen.input.wheel({ x: 640, y: 360 }, -9_999);
  // For a map this small `maxScale` is the lower limit. At 2 it measures 1000 by 600, and closing
  // the gap at the low end gives 500 - 640 = -140 and 300 - 360 = -60.
  expect([control.map.scale, control.map.x, control.map.y]).toEqual([2, -140, -60]);
});

test('code moves the map, at once or over a while', () => {
  const control = openMap();
  const centre = { x: 640, y: 360 };
  const log: string[] = [];
  control.moveToTarget(centre, { x: 840, y: 300 });
  expect(control.map.position).toEqual({ x: -200, y: 60 });

  // The target lies far beyond the edge, so the tween ends at the clamped -360. The callback logs
  // one place, that of the first move, because it runs before the new place is sent.
  control.moveToTarget(centre, { x: 5_000, y: 360 }, 0.2, () => log.push(`end ${places.length}`));
  clock.run(0.3);
  expect(control.map.position).toEqual({ x: -360, y: 60 });
  expect(log).toEqual(['end 1']);
  expect(places[1]).toEqual({ x: -360, y: 60 });
});
