/*
 * Checks when the panels of `CommonTips` open and close, and where they are placed. Each case puts
 * a thing on the stage, touches it, moves the engine's clock on by hand and looks at the children
 * of the tips layer.
 */
import { drag, middleOf, tap } from '@test/scene';
import { openTestStage, settle } from '@test/testStage';
import { afterEach, expect, test } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import { assets, clock, Label, Node, Prefab, screen } from '@/engine';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticDataUtil } from '@/utils/StaticDataUtil';
import { CommonTips, TIPS_POS_TYPE, TIPS_TRIGGER_MODE } from './CommonTips';

const PANEL = 'prefabs/test_panel';

await openTestStage();
assets.put(PANEL, new Prefab('panel', <node size={[300, 200]} anchor={[0, 1]} />));

// Destroying the things also removes their panels from the tips layer, as `CommonTips` clears its
// panel in `onDestroy`.
afterEach(() => UIManager.instance.ui.destroyChildren());

/** A thing of 100 × 60 at a place of the screen, whose origin is in its middle. */
function put(x: number, y: number, setUp: Partial<CommonTips> = {}): CommonTips {
  const node = new Node('thing');
  node.setSize(100, 60);
  node.setPosition(x, y);
  UIManager.instance.ui.addChild(node);
  const tips = node.addComponent(CommonTips);
  // These fields are read only when a touch or an opening panel asks for them, so setting them
  // after `addComponent` is early enough. `setUp` comes last and can replace the default prefab.
  return Object.assign(tips, { pfbFun: () => PANEL, ...setUp });
}

const panels = () => UIManager.instance.tips.children;

test('a tap opens the panel, which fades in once and stays until a touch elsewhere', () => {
  const { node } = put(0, 0);
  tap(node);
  expect(panels().map((panel) => panel.opacity)).toEqual([0]);
  clock.run(0.5);
  expect(panels()[0].opacity).toBe(255);
  // The touch lies within the owner's box, so it does not close the panel, and `_show` opens no
  // second one while the first is there.
  tap(node);
  expect(panels()).toHaveLength(1);
  tap({ x: 10, y: 10 });
  expect(panels()).toEqual([]);
});

test('a panel for held fingers opens after a moment and goes with the finger, or with its owner', () => {
  const { node } = put(0, 0, { triggerMode: TIPS_TRIGGER_MODE.PRESS });
  // Leaves the finger down and returns the function that lifts it, so that a case can look at the
  // panel in between.
  const hold = (seconds: number) => {
    const letGo = drag(middleOf(node));
    clock.run(seconds);
    return letGo;
  };
  // The hold must last longer than 0.1 seconds: 0.05 is still a tap, 0.2 opens the panel.
  hold(0.05)();
  expect(panels()).toEqual([]);
  const letGo = hold(0.2);
  expect(panels()).toHaveLength(1);
  letGo();
  expect(panels()).toEqual([]);
  hold(0.2);
  node.destroy();
  expect(panels()).toEqual([]);
});

test('a row of a list explains the reward that it shows now', async () => {
  const icon = new Node('icon');
  icon.setSize(100, 60);
  UIManager.instance.ui.addChild(icon);
  const explained: (string | undefined)[] = [];
  for (const kind of [Kind.COIN, Kind.GOLD, Kind.TOKEN]) {
    StaticDataUtil.registTipsByCostInfo(getCostInfo(kind, 1), icon);
    tap(icon);
    await settle();
    explained.push(panels()[0]?.find('head/lines/res_name')?.getComponent(Label)?.text);
    // An open panel would keep `CommonTips` from opening the next one, so each round closes its
    // own.
    tap({ x: 10, y: 10 });
  }
  expect(explained).toEqual(['银两', '黄金', undefined]);
});

const { NORMAL, LEFT_INSIDE, PERMANENT } = TIPS_POS_TYPE;

// The panel's anchor is its upper left corner.
test.each([
  ['hangs to the right', NORMAL, [0, 0], [50, 30]],
  ['rises near the lower edge', NORMAL, [0, -300], [50, -70]],
  ['goes to the left near the right edge', NORMAL, [500, 0], [150, 30]],
  ['covers its owner to the left', LEFT_INSIDE, [0, 0], [-250, 30]],
  ['takes its fixed point without room to the left', LEFT_INSIDE, [-500, 0], [7, 109]],
  ['stays at its fixed point', PERMANENT, [0, 0], [7, 9]],
])('a panel %s', (_, posType, [x, y], place) => {
  const { width, height } = screen.visibleSize;
  // The expected places hold for this size, with edges at x ±640 and y ±360. At x 500 a panel to
  // the right would span 550 to 850, so it takes 150 to 450 instead. At y -300 it would hang down
  // to -470, so its foot goes to the owner's upper edge, -270.
  expect([width, height]).toEqual([1280, 720]);
  tap(put(x, y, { posType, permanentPos: { x: 7, y: 9 } }).node);
  // The place is set only after the height has stayed the same between two looks, some frames
  // apart.
  clock.run(0.5);
  expect(panels().map((panel) => [panel.x, panel.y])).toEqual([place]);
});
