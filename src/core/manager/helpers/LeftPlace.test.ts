/*
 * Travels from the main city to the world map and samples, step by step, which of the two nodes
 * above the screens are active, so that the order of the change is tested and not its timing.
 */
import { openView, setStage, settle } from '@test/testStage';
import { beforeAll, expect, test } from 'vitest';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock } from '@/engine';

beforeAll(() => setStage());

/** Nodes above the screens: the left place, and clouds. */
const seen = () =>
  ['left_place', 'place_clouds'].filter((name) => UIManager.instance.loading.find(name)?.active);

test('the former place stays in sight until the next one stands, and clouds pass between them', async () => {
  await openView(ViewModule.MAIN_CITY_VIEW);
  expect(seen()).toEqual([]);
  UIManager.instance.show(ViewModule.WORLD_MAP_VIEW, ViewShowType.REPLACE_ALL);
  const steps = new Set<string>();
  for (let step = 0; step < 60; step++) {
    await settle();
    clock.run(0.05, 1 / 60);
    steps.add(seen().join());
  }
  // A set keeps the order of first insertion, so repeated samples collapse into these four phases.
  expect([...steps]).toEqual(['left_place', 'left_place,place_clouds', 'place_clouds', '']);
});
