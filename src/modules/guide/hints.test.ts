/*
 * Opens tabs on a test stage and checks the hint that marks a button: where it hangs, that its
 * arrow covers no text, that it hides while the button is off and that it keeps clear of the head
 * of the window. Each test opens a tab, ticks the clock for a fixed number of frames and then
 * reads the node tree. The stage and its role are shared, so each test hides its windows at the
 * end.
 */
import { tap } from '@test/scene';
import { openView, setStage, settle } from '@test/testStage';
import { beforeAll, expect, test, vi } from 'vitest';
import type { Role } from '@/cache/role/Role';
import { GUIDE_BTN_KEY } from '@/core/enum/GuideEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node } from '@/engine';
import { NewsPlace } from '@/theme';
import { NewGuideWeakItem } from './NewGuideWeakItem';

/** Frames until a panel has filled itself and its hint has come. */
const FRAMES = 40;

let role: Role;

beforeAll(async () => {
  ({ role } = await setStage());
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  NewGuideMgr.instance.curFinishKey = '9-10';
});

function pointedAt(node: Node): string[] {
  // A hint hangs directly under the button it marks, so the name collected is that of its parent.
  const found = node.find(GUIDE_BTN_KEY.WEAK_ITEM) ? [node.name] : [];
  return [...found, ...node.children.flatMap(pointedAt)];
}

/** Texts under the arrow of the hint. */
function textsUnderArrow(screen: Node): string[] {
  const arrow = screen.getComponentsInChildren(NewGuideWeakItem)[0].node.find('effArrow')!;
  // The drawn arrow is the first child of effArrow, so the box of that child is measured.
  const [{ worldBox: box }] = arrow.children;
  // Boxes overlap when each begins before the other ends, on both axes. Boxes that only touch do
  // not count, such as 0 to 10 and 10 to 20.
  const isHidden = ({ worldBox: { x, y, width, height } }: Node) =>
    x < box.x + box.width && box.x < x + width && y < box.y + box.height && box.y < y + height;
  return screen
    .getComponentsInChildren(Label)
    .filter(({ node, text }) => text && node.activeInScene && isHidden(node))
    .map(({ text }) => text);
}

test.each([
  [MOUDLE_TYPE.MOUDLE_GENERAL_DRILL, 'btnDrill'],
  [MOUDLE_TYPE.MOUDLE_TECHNOLOGY, 'up_level'],
  [MOUDLE_TYPE.MOUDLE_DRAFT, 'btn_3'],
  [MOUDLE_TYPE.MODULE_WORK_SHOP, 'production'],
  [MOUDLE_TYPE.MOUDLE_SMELTING, 'smelting'],
  [MOUDLE_TYPE.MOUDLE_SEA_PORT, 'btn_go'],
  [MOUDLE_TYPE.MODULE_TOWER, 'enter_tower'],
])('tab %i points out the one button with which its first success begins', async (tab, button) => {
  const { node } = await openView(ViewModule.COMMON_VIEW, tab, '');
  for (let frame = 0; frame < FRAMES; frame++) {
    clock.tick();
  }
  await settle();
  // The whole list is compared, so a second hint anywhere in the view fails the test too.
  expect(pointedAt(node)).toEqual([button]);
  expect(textsUnderArrow(node)).toEqual([]);
  UIManager.instance.hideAll();
});

async function openHinted(tab: MOUDLE_TYPE): Promise<[Node, NewGuideWeakItem]> {
  const { node } = await openView(ViewModule.COMMON_VIEW, tab, '');
  for (let frame = 0; frame < FRAMES; frame++) {
    clock.tick();
  }
  await settle();
  return [node, node.getComponentsInChildren(NewGuideWeakItem)[0]];
}

test('a hint waits unseen while its button is off', async () => {
  const [, hint] = await openHinted(MOUDLE_TYPE.MOUDLE_TECHNOLOGY);
  const button = hint.node.parent!.getComponent(Button)!;
  button.interactable = false;
  // The hint sets its opacity in update(), so a frame must pass before the change can be seen.
  clock.tick();
  // A tap that counted would destroy the hint, so isValid below shows that this one was ignored.
  tap(button.node);
  expect([hint.isValid, hint.node.opacity]).toEqual([true, 0]);
  button.interactable = true;
  clock.tick();
  expect(hint.node.opacity).toBe(255);
  UIManager.instance.hideAll();
});

test('the arrow at a tab is not covered by the head of the window', async () => {
  vi.spyOn(role.campaign, 'isNpcPass').mockReturnValue(true);
  const [node, hint] = await openHinted(MOUDLE_TYPE.MOUDLE_GENERAL_FORMATION);
  const head = node.getComponentsInChildren(NewsPlace)[0].node.parent!.worldBox;
  const arrow = hint.node.find('effArrow')!.children[0].worldBox;
  expect(hint.node.parent?.name).toMatch(/^btn_/);
  // The y axis points up: the upper edge of the arrow must lie under the lower edge of the head.
  expect(arrow.y + arrow.height).toBeLessThan(head.y);
  UIManager.instance.hideAll();
});
