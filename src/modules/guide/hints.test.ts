import { openTestStage, openView, settle } from '@test/testStage';
import { beforeAll, expect, test, vi } from 'vitest';
import { GUIDE_BTN_KEY } from '@/core/enum/GuideEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { clock, type Node } from '@/engine';

/** Frames until a panel has filled itself and its hint has come. */
const FRAMES = 40;

beforeAll(async () => {
  const { role } = await openTestStage();
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  NewGuideMgr.instance.curFinishKey = '1-34';
});

function pointedAt(node: Node): string[] {
  const found = node.find(GUIDE_BTN_KEY.WEAK_ITEM) ? [node.name] : [];
  return [...found, ...node.children.flatMap(pointedAt)];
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
  UIManager.instance.hideAll();
});
