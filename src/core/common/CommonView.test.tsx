/*
 * Drives the tabbed window through taps and `UIManager`, with small test panels in place of the
 * real ones behind five menu items. Each panel writes its name and arguments to `opened` when it
 * is filled, so the cases can tell a panel that is filled from one that is merely shown again.
 * Loading needs `settle` before the result can be seen. The `role` is shared by the cases, so one
 * that changes its status has to set it back.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { NEW_WORLD_PALYER_STATUS } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { LOAD_PATIENCE } from '@/core/manager/helpers/loadPatience';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import { assets, clock, Label, type Node, Prefab } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import type { CommonView } from './CommonView';
import { UIView } from './UIView';

const {
  MOUDLE_GENERAL_GENERAL: GENERAL,
  MOUDLE_GENERAL_EQUIPMENT: EQUIPMENT,
  MOUDLE_GENERAL_RECRUIT: RECRUIT,
  MOUDLE_UNDERLINGS: UNDERLINGS,
  MOUDLE_MARKET: MARKET,
} = MOUDLE_TYPE;

const { role } = await openTestStage();
let opened: string[] = [];

class TestPanel extends UIView {
  override init(...params: unknown[]): void {
    // The line is written before the fault below is thrown, so failed attempts are counted too.
    // The node's name is the number of its menu item, which lets `no <number>` single out one
    // panel while the others fill normally.
    opened.push(`${this.node.name}: ${params}`);
    if (params.includes(`no ${this.node.name}`)) {
      throw new Error('a fault of the panel');
    }
  }
}

const pathOf = (type: MOUDLE_TYPE) =>
  StaticData.instance.mainCityDialogConfig.getMenuItemPathById(type);

beforeAll(() => {
  for (const type of [GENERAL, EQUIPMENT, RECRUIT, UNDERLINGS, MARKET]) {
    const panel = (
      <node>
        <TestPanel />
      </node>
    );
    // The prefab goes under the path that the menu table gives for the item, so the window finds
    // it by its usual way.
    assets.put(pathOf(type), new Prefab(String(type), panel));
  }
});

// Cases compare the whole list, so lines of an earlier one must not remain.
afterEach(() => {
  opened = [];
});

/**
 * Buttons without a tab stay among the children but are inactive, so an index here counts visible
 * buttons only.
 */
const buttons = (window: CommonView): Node[] =>
  window.node.find('btn_group/view/content')!.children.filter((button) => button.active);
const textOf = (node: Node) => node.getComponentInChildren(Label)!.text;
const shownPanels = (window: CommonView) =>
  window.node
    .find('container')!
    .children.filter((panel) => panel.active)
    .map((panel) => Number(panel.name));

test('a tab makes its panel when it is first chosen, and keeps it', async () => {
  // Of the two arguments after the type, only `news` reaches the panels, as the lines in `opened`
  // show.
  const window = await openView(ViewModule.COMMON_VIEW, EQUIPMENT, '7,8', 'news');
  const [general, equipment, recruit] = buttons(window);
  expect([general, equipment, recruit].map(textOf)).toEqual(['武将', '装备', '招募']);
  expect(shownPanels(window)).toEqual([EQUIPMENT]);

  // Both panels are still loading.
  tap(general);
  tap(recruit);
  await settle();
  expect(shownPanels(window)).toEqual([RECRUIT]);
  tap(general);
  tap(equipment);
  await settle();
  expect(shownPanels(window)).toEqual([EQUIPMENT]);
  // Five choices, counting the opening, give three lines: a panel is filled once and then only
  // shown or hidden. The general's panel is filled even though the next tap overtook its loading.
  expect(opened).toEqual([EQUIPMENT, GENERAL, RECRUIT].map((type) => `${type}: news`));
});

test('every button opens the tab whose name it shows, whichever tabs come and go', async () => {
  const window = await openView(ViewModule.COMMON_VIEW, EQUIPMENT);
  // Compares the texts with the menu table, then taps each button in turn and expects just the
  // panel of that type to be on display.
  const check = async (types: MOUDLE_TYPE[]) => {
    const names = types.map(
      (type) => StaticData.instance.mainCityDialogConfig.getMenuItemById(type)!.label,
    );
    expect(buttons(window).map(textOf)).toEqual(names);
    for (const [index, type] of types.entries()) {
      tap(buttons(window)[index]);
      await settle();
      expect([window.defaultId, shownPanels(window)]).toEqual([type, [type]]);
    }
  };
  window.updateHeadMenu(GENERAL, [GENERAL, UNDERLINGS, RECRUIT]);
  await check([GENERAL, UNDERLINGS, RECRUIT]);
  // A panel whose tab has been dropped is removed from the container, not just hidden.
  expect(window.node.find(`container/${EQUIPMENT}`)).toBeNull();

  role.newWorld.playerStatus = 131;
  window.updateHeadMenu(GENERAL, [GENERAL, UNDERLINGS, RECRUIT]);
  await check([GENERAL, RECRUIT]);
  // With this status the middle tab is left out and its button `btn_1` is hidden. The second
  // visible button is therefore `btn_2`, so a position among the visible ones does not match the
  // number in the name.
  expect(buttons(window).map(({ name }) => name)).toEqual(['btn_0', 'btn_2']);
  role.newWorld.playerStatus = NEW_WORLD_PALYER_STATUS.OLD_WORLD;
});

test('a panel that cannot be filled leaves the former tab on display, and is made anew at the next tap', async () => {
  // The engine reports what is thrown by throwing it again later.
  const report = vi.spyOn(globalThis, 'queueMicrotask').mockImplementation(() => {});
  const window = await openView(ViewModule.COMMON_VIEW, EQUIPMENT, '', `no ${GENERAL}`);
  const panels = window.node.find('container')!.children;
  // The second round proves that the failed panel was not kept: `init` runs again and the count
  // goes from 1 to 2, while the container still holds the equipment panel alone.
  for (const times of [1, 2]) {
    tap(buttons(window)[0]);
    await settle();
    expect([panels.map(({ name }) => Number(name)), shownPanels(window)]).toEqual([
      [EQUIPMENT],
      [EQUIPMENT],
    ]);
    expect(opened.filter((line) => line.startsWith(`${GENERAL}`))).toHaveLength(times);
  }
  report.mockRestore();
});

test('an open window that is asked for again shows the wanted tab with what is handed to it', async () => {
  const window = await openView(ViewModule.COMMON_VIEW, EQUIPMENT, '', 'sword');
  for (const [type, piece] of [
    [GENERAL, 'helmet'],
    [EQUIPMENT, 'bow'],
  ] as const) {
    UIManager.instance.open(ViewModule.COMMON_VIEW, type, '', piece);
    await settle();
    expect(shownPanels(window)).toEqual([type]);
  }
  // The equipment appears twice, since opening the window again hands the new arguments to a panel
  // that was filled before. A tap on its tab would not do that.
  expect(opened).toEqual([`${EQUIPMENT}: sword`, `${GENERAL}: helmet`, `${EQUIPMENT}: bow`]);
});

test('a panel that never comes leaves the player free to try again', async () => {
  const window = await openView(ViewModule.COMMON_VIEW, EQUIPMENT);
  // The replacement returns without calling anyone back, so the load neither succeeds nor fails.
  const load = vi.spyOn(ResManager.instance, 'loadAsset').mockReturnValue();
  const ring = UIManager.instance.tips.parent!.find('loading_ring')!;
  tap(buttons(window)[0]);
  clock.run(1);
  expect(ring.active).toBe(true);
  // `LOAD_PATIENCE` is in milliseconds, the clock runs in seconds.
  clock.run(LOAD_PATIENCE / 1000);
  expect(ring.active).toBe(false);
  load.mockRestore();
  // The same button works again, so the load that was given up does not block a new one for its
  // tab.
  tap(buttons(window)[0]);
  await settle();
  expect(shownPanels(window)).toEqual([GENERAL]);
});

test('a lone tab, which would repeat the title, is not drawn', async () => {
  const window = await openView(ViewModule.COMMON_VIEW, EQUIPMENT);
  const { node } = window;
  expect(node.find('btn_group')!.opacity).toBe(255);
  window.updateHeadMenu(GENERAL, [GENERAL]);
  expect(node.find('btn_group')!.opacity).toBe(0);
});

test('any module of a group means its one window, and closing it gives all prefabs back', async () => {
  const prefab = assets.get(pathOf(EQUIPMENT), Prefab)!;
  // Taken before the window opens, as the count to which closing must return.
  const free = prefab.refCount;
  const window = await openView(ViewModule.COMMON_VIEW, EQUIPMENT);
  await openView(ViewModule.COMMON_VIEW, MARKET);
  // Recruitment belongs to the group of the equipment window, so no third window appears; the open
  // one moves behind the market's in the list, to the end.
  UIManager.instance.open(ViewModule.COMMON_VIEW, RECRUIT);
  await settle();
  expect(UIManager.instance.ui.children.map((node) => node.getComponent('CommonView'))).toEqual([
    UIManager.instance.getView(ViewModule.COMMON_VIEW, MARKET),
    window,
  ]);
  expect(prefab.refCount).toBeGreaterThan(free);
  // The window was opened for the equipment, yet any type of its group closes it.
  UIManager.instance.hide(ViewModule.COMMON_VIEW, RECRUIT);
  expect(window.isValid).toBe(false);
  expect(prefab.refCount).toBe(free);
});

test('the resources above two windows follow the player, also when one of them has closed', async () => {
  const first = await openView(ViewModule.COMMON_VIEW, EQUIPMENT);
  await openView(ViewModule.COMMON_VIEW, MARKET);
  const second = UIManager.instance.getView(ViewModule.COMMON_VIEW, MARKET)!;
  const spend = (money: number) => {
    role.money = money;
    EventCenter.instance.emit(EventEnum.CHARACTER_RES_UPDATE);
    // The numbers count to the new sum.
    clock.run(1);
  };
  const goods = (window: CommonView) =>
    window.node.find('common_head_ui/item_layout')!.children.map((item) => textOf(item));

  spend(777);
  expect(goods(first)).toContain('777');
  expect(goods(second)).toContain('777');
  // Closing one window must end only its own listening; the other still has to hear the next
  // event.
  second.disposeSelf();
  // A sum different from the last one, so that a text left at 777 cannot pass.
  spend(555);
  expect(goods(first)).toContain('555');
});
