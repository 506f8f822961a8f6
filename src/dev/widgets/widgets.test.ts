/*
 * Puts the whole page of widgets on a test stage and taps one button. A spy collects the faults of
 * prefabs, so that the test can demand that there were none.
 */
import { tap } from '@test/scene';
import { setStage, settle } from '@test/testStage';
import { expect, test, vi } from 'vitest';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, prefabFaults } from '@/engine';
import widgets from './widgets';

test('the pages of widgets are complete, and a button opens five screens at once', async () => {
  const faults = vi.spyOn(prefabFaults, 'report').mockImplementation(() => {});
  await setStage();
  const { ui } = UIManager.instance;
  const page = instantiate(widgets);
  ui.addChild(page);
  await settle();
  tap(page.find('screens/onFiveScreens')!);
  // The screens load one after another, so each gets its own wait.
  for (let screens = 0; screens < 5; screens++) {
    await settle();
  }
  // The page itself and the five screens.
  expect(ui.children).toHaveLength(6);
  expect(faults).not.toHaveBeenCalled();
});
