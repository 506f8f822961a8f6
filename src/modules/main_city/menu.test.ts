/*
 * Tests the menu round the main city: which buttons it shows in each place and at each level, how
 * it reacts to news from the server, and how the eye button hides and restores the bars. Each test
 * starts with a freshly opened menu at level 86; tests about other levels set theirs and open or
 * update the menu again. The stage, the role and the list of events are shared by all tests.
 */
import { drag, middleOf, tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MenuStateEnum } from '@/core/enum/GameEnum';
import { RED_POINT_TYPE } from '@/core/enum/RoleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { MenuRightTopBtn } from './MenuRightTopBtn';
import type { MenuView } from './MenuView';

const { role, server } = await openTestStage();
let menu: MenuView;
const events: string[] = [];

beforeAll(() => {
  // Only the two state constants are provided, so code that compares a connection's state has
  // something to read without a real socket.
  vi.stubGlobal('WebSocket', { OPEN: 1, CLOSED: 3 });
  const onEye = () => events.push('eye');
  EventCenter.instance.on(EventEnum.MENU_VIEW_EYE, onEye, 'test');
});

beforeEach(async () => {
  // The level is set before the menu opens, so that the menu is built from it and not from what
  // the last test left.
  setLevel(86);
  UIManager.instance.hideAll();
  menu = await openView(ViewModule.MENU_VIEW);
});

/** The player's level is that of his main hall. */
function setLevel(level: number): void {
  // Tests call this before they open or update the menu, which then takes up the new level.
  role.mainCity.buildMap.get(BuildEnum.MAIN_CITY)!.cur_level = level;
}

/**
 * A path that leads to no node gives undefined, which the filters below treat as not seen.
 */
const isSeen = (path: string) => menu.node.find(path)?.activeInScene;
const isOpen = (view: ViewModule) => UIManager.instance.getView(view) !== null;

test('a new player finds every button of the menu that the guide points at', async () => {
  setLevel(1);
  // The player has unspent points for skills.
  const points = vi.spyOn(role.master, 'isRedPoint', 'get').mockReturnValue(true);
  UIManager.instance.hideAll();
  menu = await openView(ViewModule.MENU_VIEW);
  points.mockRestore();
  const steps = [...StaticData.instance.newGuide.dataMap.values()];
  // Only steps whose last view is the menu count, since their btn is a path within this menu;
  // steps without a button drop out.
  const paths = steps.flatMap(({ views, btn }) =>
    btn && views.at(-1)?.view === 'MENU_VIEW' ? [btn] : [],
  );
  // Without this check an empty list of paths would let the test pass without looking at a single
  // button.
  expect(paths.length).toBeGreaterThan(0);
  // A button may be absent here if the campaign state shows it, so only those missing now are
  // looked for again after the second opening.
  const others = paths.filter((path) => !isSeen(path));
  expect(isSeen('rightBottomBar/hLayout/btnStrengthen')).toBe(true);
  UIManager.instance.hideAll();
  menu = await openView(ViewModule.MENU_VIEW, MenuStateEnum.CAMPAIGN);
  expect(others.filter((path) => !isSeen(path))).toEqual([]);
});

const PLACE_BUTTONS = [
  'worldBtn',
  'mainCityBtn',
  'areaBtn',
  'resBtn',
  'fightBtn',
  'rightMainCityBtn',
  'build_team_btn',
];

test.each([
  ['the main city', MenuStateEnum.MAIN_CITY, 86, 'worldBtn fightBtn build_team_btn'],
  ['a chapter', MenuStateEnum.CAMPAIGN, 86, 'worldBtn rightMainCityBtn'],
  ['the world', MenuStateEnum.WORLD, 86, 'mainCityBtn areaBtn resBtn fightBtn'],
  ['the world below level 11', MenuStateEnum.WORLD, 10, 'mainCityBtn areaBtn fightBtn'],
])('in %s the menu leads to the other places', (_place, state, level, shown) => {
  setLevel(level);
  menu.updateView(state);
  // The names come out in the order of PLACE_BUTTONS, so the expected strings must keep that
  // order. At level 10, for example, the world's row lacks resBtn and is otherwise the same as at
  // 86.
  const seen = PLACE_BUTTONS.filter((name) => findDeep(menu.node, name)?.active);
  expect(seen.join(' ')).toBe(shown);
});

test('a level that the server tells later opens its buttons at once', async () => {
  setLevel(1);
  UIManager.instance.hideAll();
  menu = await openView(ViewModule.MENU_VIEW);
  // The same node is checked before and after the answer, which proves that the open menu changes
  // without being opened again.
  const mansion = findDeep(menu.node, 'btnMansion')!;
  expect(mansion.active).toBe(false);
  const build_list = [{ id: BuildEnum.MAIN_CITY, build_type: BuildEnum.MAIN_CITY, cur_level: 200 }];
  server.answer(Protocol.S_2_C_CITY_INFOS, { build_list });
  expect(mansion.active).toBe(true);
});

test('a horse that waited before the link was lost calls until the server says otherwise', () => {
  const point = findDeep(menu.node, 'btnMansion')!.find('red_point')!;
  const promptType = RED_POINT_TYPE.STABLE;
  server.answer(Protocol.S_2_C_PROMPT_POINT_UPDATE, { promptType, value: 1 });
  // No new prompt comes with the relogin, so the point must still be lit from the value 1 received
  // before it.
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  expect(point.active).toBe(true);
  server.answer(Protocol.S_2_C_PROMPT_POINT_UPDATE, { promptType, value: 0 });
  expect(point.active).toBe(false);
});

test('the eye hides all bars, and brings them back with the list of queues', async () => {
  tap(findDeep(menu.node, 'build_team_btn')!);
  await settle();
  expect([isOpen(ViewModule.BUILD_TEAM_VIEW), isSeen('leftTopBar')]).toEqual([true, true]);
  // Earlier taps on the eye would otherwise be counted; the two taps below must give exactly two
  // events.
  events.length = 0;
  tap(menu.node.find('eyeBtn')!);
  await settle();
  expect([isOpen(ViewModule.BUILD_TEAM_VIEW), isSeen('leftTopBar')]).toEqual([false, false]);
  tap(menu.node.find('eyeBtn')!);
  await settle();
  expect([isOpen(ViewModule.BUILD_TEAM_VIEW), isSeen('leftTopBar')]).toEqual([true, true]);
  expect(events).toEqual(['eye', 'eye']);
});

test('a button of named pictures shows another one while it is touched', async () => {
  const node = new Node('button');
  const sprite = node.addComponent(Sprite);
  menu.node.addChild(node, 1000);
  node.addComponent(MenuRightTopBtn).setSpriteFramePath('mail_1', 'mail_2', 'mail_txt');
  await settle();
  const normal = sprite.spriteFrame;
  // The touch is held until release() is called, so the pressed picture can be read in between.
  const release = drag(middleOf(node));
  const pressed = sprite.spriteFrame;
  release();
  // The check for null matters: if no picture had loaded, the comparison after the release would
  // hold for two empty values as well.
  expect([normal !== null, pressed === normal, sprite.spriteFrame]).toEqual([true, false, normal]);
});

/**
 * Searches depth first and returns the first match in child order; the starting node itself is not
 * compared.
 */
function findDeep(node: Node, name: string): Node | null {
  for (const child of node.children) {
    const found = child.name === name ? child : findDeep(child, name);
    if (found) {
      return found;
    }
  }
  return null;
}
