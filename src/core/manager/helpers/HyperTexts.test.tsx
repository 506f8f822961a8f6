/*
 * Checks where toasts settle: stacked under the top of the screen, and clear of a dialog's gold
 * button. The finger is faked, so the candidate places are known, and the simulated clock moves
 * the fades along.
 */
import { tap } from '@test/scene';
import { openTestStage, settle } from '@test/testStage';
import { beforeAll, expect, test, vi } from 'vitest';
import { HYPER_TEXT_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { clock, instantiate, screen } from '@/engine';
import { GoldButton } from '@/theme';
import { UITouchHelper } from '../UITouchHelper';
import { HyperTexts } from './HyperTexts';

beforeAll(() => openTestStage());

test('lines above a finger stay in sight, and one of two rows lies on none of the others', async () => {
  const layer = UIManager.instance.tips;
  const toasts = new HyperTexts(() => layer);
  vi.spyOn(UITouchHelper.instance, 'placeWithin').mockReturnValue(layer.toWorld({ x: 0, y: -200 }));
  const before = layer.children.length;
  for (const text of ['甲', '乙'.repeat(40), '丙', '丁']) {
    toasts.show(text, HYPER_TEXT_TYPE.NORMAL, '');
  }
  // A line starts only after the one before has faded in and its node has arrived, so waiting and
  // clock steps alternate. The 1.2 seconds stay below the 3 that a line remains.
  for (let step = 0; step < 12; step++) {
    await settle();
    clock.run(0.1);
  }
  const lines = layer.children.slice(before);
  const gaps = lines.map((line, index) => {
    const end = lines[index - 1];
    const above = end ? end.y - end.height / 2 : screen.visibleSize.height / 2;
    return Math.round(above - line.y - line.height / 2);
  });
  expect(gaps).toEqual([0, 0, 0, 0]);
});

test('a line keeps off the main button of a screen; where there is no room taps reach it all the same', async () => {
  const layer = UIManager.instance.tips;
  const dialog = instantiate(<node />);
  layer.parent!.addChild(dialog, -1);
  const toasts = new HyperTexts(
    () => layer,
    () => dialog,
  );
  // A finger at 300 is above 107, half of 214, so the places tried are -214 and then 0.
  vi.spyOn(UITouchHelper.instance, 'placeWithin').mockReturnValue(layer.toWorld({ x: 0, y: 300 }));
  const addButton = (y: number) => {
    const button = instantiate(<GoldButton name={`at ${y}`} text="领取" size={[220, 62]} y={y} />);
    dialog.addChild(button);
    return button;
  };
  const placeOf = async (text: string) => {
    toasts.show(text, HYPER_TEXT_TYPE.NORMAL, '');
    await settle();
    return layer.children.at(-1)!.y;
  };
  // Covers -214, which leaves 0 for the first line.
  const first = addButton(-214);
  expect(await placeOf('甲')).toBe(0);

  // The next screen has its button there.
  addButton(0);
  // With this button hidden and the new one at 0, makeWay finds -214 free.
  first.active = false;
  toasts.makeWay();
  clock.run(0.3, 0.1);
  expect(layer.children.at(-1)!.y).toBe(-214);

  clock.run(5, 0.1);
  // Both places are now covered, so the line falls back to the first, -214, right over this
  // button.
  first.active = true;
  expect(await placeOf('乙')).toBe(-214);
  const onClick = vi.fn();
  first.on('click', onClick);
  tap(first);
  expect(onClick).toHaveBeenCalledOnce();
  dialog.destroy();
});
