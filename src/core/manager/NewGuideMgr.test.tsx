/*
 * Plays the guide against a fake server and a bare city with one button, using short step lists,
 * except for the last cases, which run on the real table. Before each test the city is open, the
 * shared manager is reset and a new layer is attached. A test lets the server answer with stored
 * progress, then advances by `doNextGuide`, by taps or by the clock. Finished steps are read from
 * `written`, which empties the request list, so each look shows only what is new.
 */
import { GameServer } from '@test/gameServer';
import { tap } from '@test/scene';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import '@/cache/role/roleModels';
import { Account } from '@/cache/account/Account';
import { ScaleDrag } from '@/core/common/ScaleDrag';
import { UIView } from '@/core/common/UIView';
import { GUIDE_TYPE } from '@/core/enum/GuideEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { assets, clock, Node, Prefab, screen } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { GuideRow } from '@/static_data/NewGuideJson';
import { StaticData } from '@/static_data/StaticData';
import { readAllTables, readTable } from '../../../practice/tables';
import { NewGuideMgr } from './NewGuideMgr';
import { UIManager } from './UIManager';
import { UpdateManager } from './UpdateManager';

class CityView extends UIView {}

const city = new Node('city');
city.setSize(1280, 720);
city.addComponent(CityView);
const button = new Node('button');
button.setSize(100, 50);
button.setPosition(200, 100);
city.addChild(button);

const guide = NewGuideMgr.instance;
let server: GameServer;
let isCityOpen: boolean;

const views = [{ view: 'MAIN_CITY_VIEW', showType: 2, params: '' }];
const step = (ident: string, rest: Partial<GuideRow> = {}): GuideRow => ({
  ident,
  views,
  showType: GUIDE_TYPE.TALK_SKIP,
  ...rest,
});

function setSteps(...rows: GuideRow[]): void {
  const { newGuide } = StaticData.instance;
  // Ids that begin with 'w' are hints: they can be looked up in the map but have no place in the
  // forced order.
  newGuide.allForceKeys = rows.map(({ ident }) => ident).filter((ident) => !ident.startsWith('w'));
  newGuide.dataMap = new Map(rows.map((row) => [row.ident, row]));
}

/** The progress that the client has written since the last look. */
function written(): string[] {
  return server.requests.splice(0).map(([, values]) => (values as { key: string }).key);
}

beforeAll(async () => {
  StaticData.instance.initPreLoaded(readTable('PreLoaded'));
  StaticData.instance.init(readAllTables());
  screen.root.addComponent(UpdateManager);
  Account.get().role.resetVars();
  screen.root.addChild(city);
  for (const name of ['new_guide_talk_item', 'new_guide_touch_item', 'new_guide_mask_item']) {
    const path = `prefabs/modules/guide/${name}`;
    assets.load(path, Prefab, () => {});
  }
  // The tests look at the light and tap right after a step, without waiting for a load, so the
  // items have to be there beforehand.
  await assets.whenIdle();
});

beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  server = new GameServer();
  isCityOpen = true;
  vi.spyOn(UIManager.instance, 'getView').mockImplementation((view) =>
    isCityOpen && view === ViewModule.MAIN_CITY_VIEW
      ? (city.getComponent(CityView) as never)
      : null,
  );
  // The guide may ask for a missing screen to be opened, but here that does nothing: `isCityOpen`
  // alone decides what is open.
  vi.spyOn(UIManager.instance, 'showByLoadingInfo').mockImplementation(() => {});
  // There is one manager for all tests; without this the progress and the current step of the last
  // test would carry over.
  guide.resetGuide();
  const layer = new Node('guide');
  layer.setSize(1280, 720);
  screen.root.addChild(layer);
  guide.init(layer);
});

test('begins where the player left off, once both his progress and the city are there', () => {
  setSteps(step('1-1'), step('1-2'), step('1-10'));
  guide.canDoForceGuide();
  expect(guide.isGuideStart).toBe(false);
  // The stored text is the last forced key, a colon, and the followed hints between semicolons.
  // The empty entry after 'w-2' is gone when the text is written again.
  server.answer(Protocol.S_2_C_H5_TUTOR_INFO, { key: '1-1:w-2;;w-3' });
  expect([guide.isGuideStart, written()]).toEqual([true, []]);
  // '1-2' is on display now. The two calls finish '1-2' and '1-10', and with no key left the guide
  // ends. The order is that of the list, not of the keys as text.
  guide.doNextGuide();
  guide.doNextGuide();
  expect([guide.isGuideStart, written()]).toEqual([false, ['1-2:w-2;w-3', '1-10:w-2;w-3']]);
});

test('tries a step again while its screen is closed, and writes the one before it once', () => {
  setSteps(step('1-1'), step('1-2'));
  guide.canDoForceGuide();
  // An empty key is not in the list, so its index is -1 and the guide begins with entry 0, '1-1'.
  server.answer(Protocol.S_2_C_H5_TUTOR_INFO, { key: '' });
  isCityOpen = false;
  guide.doNextGuide();
  guide.doNextGuide();
  expect(written()).toEqual(['1-1']);
  isCityOpen = true;
  // This call only shows '1-2', since '1-1' is already written; the next one finishes it.
  guide.doNextGuide();
  guide.doNextGuide();
  expect(written()).toEqual(['1-2']);
});

test('a step that stands in for another counts only once it has been shown', () => {
  setSteps(step('1-1'), step('1-2'), step('1-3', { relyId: '1-2' }));
  isCityOpen = false;
  guide.canDoForceGuide();
  server.answer(Protocol.S_2_C_H5_TUTOR_INFO, { key: '1-2' });
  guide.doNextGuide();
  expect(written()).toEqual([]);
  isCityOpen = true;
  guide.doNextGuide();
  guide.doNextGuide();
  expect(written()).toEqual([]);
  guide.doNextGuide();
  expect(written()).toEqual(['1-3']);
});

test('whoever comes home before he is asked to goes on with what is shown there', () => {
  const lit = { showType: GUIDE_TYPE.TOUCH_OBLONG_DESC, btn: 'way home' };
  setSteps(step('1-1'), step('1-2', { ...lit, relyId: '1-3' }), step('1-3'), step('1-4'));
  guide.canDoForceGuide();
  server.answer(Protocol.S_2_C_H5_TUTOR_INFO, { key: '' });
  guide.doNextGuide();
  // '1-2' finds no button to light, so the guide still stands at the finished '1-1'. Coming home
  // tries again with opening allowed, which puts '1-3' in the place of '1-2'; that is why '1-2' is
  // never written.
  guide.canDoForceGuide();
  guide.doNextGuide();
  expect(written()).toEqual(['1-1', '1-3']);
});

test('a screen that the player has closed by himself needs no step for it', () => {
  const lit = { showType: GUIDE_TYPE.TOUCH_OBLONG_DESC, btn: 'bg/close_btn' };
  const panel = [{ view: 'BUILD_LEVEL_UP_VIEW', showType: 2, params: '' }];
  setSteps(step('1-1'), step('1-2', { ...lit, views: panel }), step('1-3'), step('1-4'));
  guide.canDoForceGuide();
  server.answer(Protocol.S_2_C_H5_TUTOR_INFO, { key: '' });
  guide.doNextGuide();
  // Runs past the 10 frames of the retry. It finds a button path that ends in 'close_btn' and no
  // open screen, takes '1-2' as done and shows '1-3'.
  clock.run(1);
  guide.doNextGuide();
  expect(written()).toEqual(['1-1', '1-2', '1-3']);
});

test('a screen that closes by a tap beside its lit way out needs no other tap', () => {
  const exit = new Node('close_btn');
  exit.setSize(44, 44);
  city.addChild(exit);
  const lit = { showType: GUIDE_TYPE.TOUCH_CIRCLE_DESC, btn: exit.name, condition: '3' };
  // Steps without views need no open screen, so '1-2' can follow although the city is closed by
  // then.
  setSteps(step('1-1', lit), step('1-2', { views: [] }), step('1-3', { views: [] }));
  guide.canDoForceGuide();
  server.answer(Protocol.S_2_C_H5_TUTOR_INFO, { key: '' });
  clock.run(1);
  expect([guide.light !== null, written()]).toEqual([true, []]);
  // No tap follows. The watch that began with the light looks again every 10 frames, and once the
  // screen is gone it advances as a tap would.
  isCityOpen = false;
  clock.run(1);
  expect(written()).toEqual(['1-1']);
  exit.destroy();
});

test('a mask that keeps the player waiting goes also while a step cannot be shown', () => {
  const pressed = vi.fn();
  button.on('touch-end', pressed);
  setSteps(step('1-1'), step('1-2'), step('1-3', { relyId: '1-2' }));
  // Closes the city for the guide only: the node stays in the scene, so its button can still
  // receive taps.
  isCityOpen = false;
  guide.canDoForceGuide();
  server.answer(Protocol.S_2_C_H5_TUTOR_INFO, { key: '1-2' });
  guide.hideGuide(true);
  tap(button);
  expect(pressed).not.toHaveBeenCalled();
  // The mask is taken away before the step looks for its screen, so the tap gets through though
  // '1-2' still cannot be shown.
  guide.doNextGuide();
  tap(button);
  expect(pressed).toHaveBeenCalledOnce();
  button.off('touch-end', pressed);
});

test('a step comes up with its screen, and a tap on its button is enough where no more is asked', () => {
  const lit = { showType: GUIDE_TYPE.TOUCH_OBLONG_DESC, btn: 'button', condition: '3' };
  setSteps(step('1-1'), step('1-2', lit), step('1-3'));
  guide.canDoForceGuide();
  server.answer(Protocol.S_2_C_H5_TUTOR_INFO, { key: '' });
  isCityOpen = false;
  guide.doNextGuide();
  clock.run(1);
  expect(written()).toEqual(['1-1']);
  isCityOpen = true;
  clock.run(1);
  tap(button);
  // The guide listens for one tap only, and on behalf of '1-2', so this second tap does not finish
  // '1-3'.
  tap(button);
  expect(written()).toEqual(['1-2']);
});

test('a level advances only the step that waits for it', () => {
  // The condition reads as kind 2 with level 3. Level 2 is too low, level 3 finishes '1-1', and
  // level 9 changes nothing because '1-2' has no such condition.
  setSteps(step('1-1', { condition: '2-3' }), step('1-2'));
  guide.canDoForceGuide();
  server.answer(Protocol.S_2_C_H5_TUTOR_INFO, { key: '' });
  guide.doTimesNextGuide(2);
  expect(written()).toEqual([]);
  guide.doTimesNextGuide(3);
  guide.doTimesNextGuide(9);
  expect(written()).toEqual(['1-1']);
});

test('only the button in the light can be tapped', () => {
  const pressed = vi.fn();
  const missed = vi.fn();
  city.on('touch-end', missed);
  button.on('touch-end', (event) => {
    // The button lies inside the city, so without this its tap would bubble up and count as
    // missed.
    event.stopPropagation();
    pressed();
  });
  setSteps(step('1-1', { btn: 'button', showType: GUIDE_TYPE.TOUCH_CIRCLE_DESC }));
  guide.canDoForceGuide();
  server.answer(Protocol.S_2_C_H5_TUTOR_INFO, { key: '' });
  clock.tick();
  tap({ x: 50, y: 50 });
  tap(button);
  expect([missed.mock.calls.length, pressed.mock.calls.length]).toEqual([0, 1]);
});

test('a button far off on a map comes into the window with the light', () => {
  const map = new Node('map');
  map.setSize(4000, 4000);
  const house = new Node('house');
  house.setSize(100, 100);
  house.setPosition(1000, -700);
  map.addChild(house);
  city.addChild(map);
  city.addComponent(ScaleDrag).map = map;
  setSteps(step('1-1', { btn: 'map/house', showType: GUIDE_TYPE.TOUCH_OBLONG_DESC }));
  guide.canDoForceGuide();
  server.answer(Protocol.S_2_C_H5_TUTOR_INFO, { key: '' });
  clock.tick();
  // This is the middle of the 1280 by 720 window: the map has been moved under it until the house
  // lies there.
  expect(house.toWorld()).toEqual({ x: 640, y: 360 });
  map.destroy();
});

/** A guide whose steps have changed, while players have stored the key of the last finished one. */
test.each([
  ['', 'fights'],
  ['1-22', 'fights'],
  ['1-33', 'is done'],
  ['1-34', 'is done'],
  ['4-12', 'is done'],
  ['9-10', 'is done'],
])('whoever was guided up to "%s" %s', (key, outcome) => {
  // Brings back the real steps, which `setSteps` has replaced in the shared table.
  StaticData.instance.newGuide.initData();
  // Entering the campaign is how the guide opens a missing campaign screen; the stub only records
  // that it was asked to.
  const enter = vi.spyOn(Account.get().role.campaign, 'enterCurCampagin').mockReturnValue();
  guide.canDoForceGuide();
  server.answer(Protocol.S_2_C_H5_TUTOR_INFO, { key });
  guide.doNextGuide();
  expect([enter.mock.calls.length > 0, guide.isGuideStart]).toEqual(
    outcome === 'fights' ? [true, true] : [false, false],
  );
});
