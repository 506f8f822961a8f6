/*
 * Runs `loadFor` through scripted orders of three events: the answer arriving, the component's end
 * and the drop. The spy on `assets.load` keeps the callback instead of answering, so each row
 * decides when the answer comes. Afterwards the calls of `onLoaded` and the asset's reference
 * count are compared.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { assets, JsonAsset, Node, type OnLoaded, Sprite, screen } from '@/engine';
import { loadFor } from './loadFor';
import { UpdateManager } from './UpdateManager';

let answer: OnLoaded<never>;

beforeAll(() => {
  screen.root.addComponent(UpdateManager);
  vi.spyOn(assets, 'load').mockImplementation((_path, _type, onLoaded) => {
    answer = onLoaded as OnLoaded<never>;
  });
});

/** The cache itself holds one reference. */
test.each<[string, order: string, calls: number, held: number]>([
  ['is held by its component', 'arrive', 1, 2],
  ['goes back with its component', 'arrive end', 1, 1],
  ['goes back when it is dropped, once', 'arrive drop drop end', 1, 1],
  ['goes back at once when it comes after the end', 'end arrive', 0, 1],
  ['goes back at once when it was called off', 'drop arrive', 0, 1],
])('an asset %s', (path, order, calls, held) => {
  const component = new Node().addComponent(Sprite);
  const asset = new JsonAsset(path, {});
  const onLoaded = vi.fn();
  const drop = loadFor(component, path, JsonAsset, onLoaded);
  const steps: Record<string, () => void> = {
    arrive: () => answer(null, asset as never),
    end: () => component.destroy(),
    drop,
  };
  // In 'arrive drop drop end' the drop runs three times, as `end` triggers it too; the first run
  // clears `held`, so the count falls only once, from 2 to 1.
  for (const step of order.split(' ')) {
    steps[step]();
  }
  expect([onLoaded.mock.calls.length, asset.refCount]).toEqual([calls, held]);
});
