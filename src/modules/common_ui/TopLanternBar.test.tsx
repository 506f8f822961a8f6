/*
 * Checks where the news bar stands and how long its messages last, on a test stage whose clock is
 * moved by hand. `announce` hands the messages to the UIManager and returns the container on which
 * they slide.
 */
import { openTestStage, settle } from '@test/testStage';
import { afterEach, beforeAll, expect, test } from 'vitest';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, instantiate, type Node } from '@/engine';
import { DialogFrame, HeadBar } from '@/theme';

beforeAll(openTestStage);
// The UIManager is shared by the tests, so its views are hidden after each one.
afterEach(() => UIManager.instance.hideAll());

async function announce(...news: string[]): Promise<Node> {
  UIManager.instance.ShowLanternTxt(news);
  await settle();
  return UIManager.instance.getView(ViewModule.TOP_LANTERN_BAR_UI)!.node.find('bar/container')!;
}

/** Distance of the bar's middle from the upper edge of the screen. */
const heightOf = (bar: Node) => 720 - bar.worldBox.y - bar.worldBox.height / 2;

test('news keeps clear of a window that opens, and of the city', async () => {
  const bar = await announce('关羽在国战中五连胜！');
  expect(heightOf(bar)).toBe(80);
  const window = instantiate(
    <node size="full">
      <HeadBar />
    </node>,
  );
  UIManager.instance.ui.addChild(window);
  clock.tick();
  expect([heightOf(bar), bar.worldBox.x]).toEqual([28.5, 240]);
  window.addChild(instantiate(<DialogFrame size={[600, 600]} />));
  clock.tick(1);
  expect(heightOf(bar), 'below a tall dialog').toBeGreaterThan(660);
  window.addChild(instantiate(<DialogFrame size={[600, 640]} y={-12} />));
  clock.tick(1);
  // The screen is 720 high, so the bar's middle is 18 above the lower edge.
  expect(heightOf(bar), 'whole on the screen').toBe(702);
  window.destroy();
  clock.tick();
  expect(heightOf(bar)).toBe(80);
});

test('each message is seen for six seconds, a long one until its end has been read', async () => {
  const start = clock.now;
  const bar = await announce('短', '长'.repeat(100), '终');
  const lengthOf = () => bar.children.find((item) => item.active)?.width;
  const lengths: unknown[] = [];
  const times: number[] = [];
  // The limit of 300 steps, or 30 seconds, ends the loop even if the bar never goes away.
  for (let step = 0; step < 300 && bar.activeInScene; step++) {
    // Notes a width just when it changes, together with the second at which that happens.
    if (lengthOf() !== lengths.at(-1)) {
      lengths.push(lengthOf());
      times.push(Math.round((clock.now - start) / 1000));
    }
    clock.tick(0.1);
  }
  // A short message takes 0.5 + 1 + 3 + 1 + 0.5 = 6 seconds. The long one stays from 6 to 20,
  // because its hidden part passes at reading speed.
  expect([lengths, times]).toEqual([
    [20, 2000, 20],
    [0, 6, 20],
  ]);
});
