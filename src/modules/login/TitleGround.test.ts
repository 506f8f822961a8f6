/*
 * Resizes the screen around the title picture and checks that its scale follows. The screen is
 * shared, so it is emptied and set back to its usual size after the test.
 */
import loadingScreen from '@assets/prefabs/modules/loading/loading_res_ui';
import { afterEach, expect, test } from 'vitest';
// Imported because it sets the size of the screen.
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, screen } from '@/engine';
import { TitleGround } from './TitleGround';

afterEach(() => {
  screen.root.destroyChildren();
  screen.setFrameSize(1280, 720);
});

test('the picture behind the loading bar covers a window that changes its shape', () => {
  const ground = instantiate(loadingScreen).getComponentInChildren(TitleGround)!.node;
  screen.root.addChild(ground);
  const scales = [
    [1000, 900],
    [2560, 720],
    [1280, 720],
  ].map(([width, height]) => {
    screen.setFrameSize(width, height);
    return ground.scale;
  });
  // The larger ratio decides each scale, and the last value shows that the picture shrinks again.
  expect(scales).toEqual([1.6, 2, 1]);
  expect(UIManager.instance.ratioX).toBe(1);
});
