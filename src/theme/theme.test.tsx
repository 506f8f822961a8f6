/*
 * Checks the theme's building blocks by building real nodes and reading back their pictures, sizes
 * and opacities. Most tests put an element on the shared screen root through one helper, then
 * press, resize or destroy nodes and look again. The root is emptied after each test, so none sees
 * the nodes of another.
 */
import { drag, middleOf } from '@test/scene';
import { afterEach, expect, test, vi } from 'vitest';
import { instantiate, Node, prefabFaults, screen } from '@/engine';
import { GoldButton, RoundButton } from './buttons';
import { DialogFrame, Dim } from './frames';
import dialog from './gallery/dialog';
import offers from './gallery/offers';
import parts from './gallery/parts';
import window from './gallery/window';
import { KitButton } from './KitButton';
import { KitSprite } from './KitSprite';

function show(element: Parameters<typeof instantiate>[0]): Node {
  const node = instantiate(element);
  screen.root.addChild(node);
  return node;
}

// The screen outlives a test, and so would a silenced console.warn without the restoring.
afterEach(() => {
  screen.root.destroyChildren();
  vi.restoreAllMocks();
});

test.each(Object.entries({ dialog, offers, parts, window }))(
  'all pictures of the page "%s" exist',
  (_, page) => {
    // Both spies have to stand before the page is built, as they record only later calls.
    const complaints = vi.spyOn(console, 'warn').mockImplementation(() => {});
    const faults = vi.spyOn(prefabFaults, 'report').mockImplementation(() => {});
    show(page);
    expect(complaints).not.toHaveBeenCalled();
    expect(faults).not.toHaveBeenCalled();
  },
);

test('a button shows its states by itself, and its shadow lies outside of it', () => {
  const node = show(<GoldButton text="确定" size={[160, 58]} />);
  const sprite = node.getComponent(KitSprite)!;
  const button = node.getComponent(KitButton)!;
  const look = () => sprite.spriteFrame?.name;

  expect(look()).toBe('normal');
  // The pointer stays down until the returned function is called, so the pressed look can be read
  // in between.
  const letGo = drag(middleOf(node));
  expect(look()).toBe('pressed');
  letGo();
  expect(look()).toBe('normal');
  button.interactable = false;
  expect(look()).toBe('off');
  expect(node.size).toEqual({ width: 160, height: 58 });
  // The node keeps its 160 for layout, while the drawn picture is wider by the shadow.
  expect(sprite.view!.width).toBeGreaterThan(160);
});

test('what is rarer than the last colour lies in a cell of that one', () => {
  // 7 is the last index of the quality colours; 9 lies beyond it and has to fall back to the same
  // cell.
  const names = [7, 9].map((quality) => {
    const sprite = new Node('cell').addComponent(KitSprite);
    sprite.part = `ui/kit/cells/${quality}`;
    return sprite.spriteFrame?.name;
  });
  expect(names).toEqual(['7', '7']);
});

test('the words below a round button are part of it', () => {
  const node = show(<RoundButton radius={30} caption="世界" />);
  const onPress = vi.fn();
  node.on('click', onPress);
  drag(middleOf(node.find('label')!))();
  expect(onPress).toHaveBeenCalledOnce();
});

test('dialogs over one another darken the screen once', () => {
  const [lower, upper] = [show(<Dim />), show(<Dim />)];
  // Only the later one is dark; once it is destroyed, the one below has to take over.
  expect([lower.opacity, upper.opacity]).toEqual([0, 255]);
  upper.destroy();
  expect(lower.opacity).toBe(255);
});

test('a plaque grows with its title', () => {
  const frame = show(<DialogFrame title="提示" />);
  const plaque = frame.find('title_plaque')!;
  // Read before the title is widened, since the plaque's width changes with it.
  const short = plaque.width;
  const title = frame.find('title')!;
  title.width = 400;
  expect(short).toBeGreaterThan(200);
  expect(plaque.width).toBeGreaterThan(400);
});
