import { openView, setStage, settle } from '@test/testStage';
import { beforeAll, expect, test, vi } from 'vitest';
import { GUIDE_BTN_KEY } from '@/core/enum/GuideEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node } from '@/engine';
import { NewGuideWeakItem } from './NewGuideWeakItem';

/** Frames until a panel has filled itself and its hint has come. */
const FRAMES = 40;

beforeAll(async () => {
  const { role } = await setStage();
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  NewGuideMgr.instance.curFinishKey = '9-10';
});

function pointedAt(node: Node): string[] {
  const found = node.find(GUIDE_BTN_KEY.WEAK_ITEM) ? [node.name] : [];
  return [...found, ...node.children.flatMap(pointedAt)];
}

/** Texts under the arrow of the hint. */
function textsUnderArrow(screen: Node): string[] {
  const arrow = screen.getComponentsInChildren(NewGuideWeakItem)[0].node.find('effArrow')!;
  const [{ worldBox: box }] = arrow.children;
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
  expect(pointedAt(node)).toEqual([button]);
  expect(textsUnderArrow(node)).toEqual([]);
  UIManager.instance.hideAll();
});
