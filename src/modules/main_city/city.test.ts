/*
 * Opens the main city anew for each test and checks the map: its buildings and name plates, the
 * envelopes, the merchants and the welcome of a new player. Input comes as taps, drags and server
 * answers; the outcome is read from nodes, toasts, requests and spied calls. Role, server and the
 * record of city loads live as long as the file, so later tests build on earlier ones. Two times
 * are at work: the scene's clock, and the system time that some tests fake.
 */
import { drag, middleOf, tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { EventCenter } from '@/cache/EventCenter';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { COUNTRY_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { type Box, Button, clock, distance, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_AccountInfo } from '@/network/protocol/ProtocolAccount';
import { StaticData } from '@/static_data/StaticData';
import { BuildItem } from './BuildItem';
import { NpcMove } from './NpcMove';

const { role, server, toasts } = await openTestStage();
let map: Node;
const loads: boolean[] = [];

// Registered before the first opening below, or the load that counts as the first would be missed.
beforeAll(() => {
  const onLoad = (isFirst: boolean) => loads.push(isFirst);
  EventCenter.instance.on(EventEnum.MAINCITY_LOAD, onLoad, 'test');
});

beforeEach(async () => {
  map = (await openView(ViewModule.MAIN_CITY_VIEW)).node.find('map')!;
  await settle();
});

/**
 * Plates all bear the same node name and lie beside the buildings, so the one wanted is found by
 * the building's name on its label.
 */
const plateOf = (id: number) => {
  const plates = map.children.filter(({ name }) => name === 'name_bg');
  const { name } = StaticData.instance.castleMap.getBuildById(id)!;
  return plates.find((node) => node.find('name')!.getComponent(Label)!.text === name);
};
const levelOf = (id: number) => plateOf(id)?.find('level_bg/level')?.getComponent(Label)?.text;

test('all houses of the people share one picture and one shadow', () => {
  const isHouse = ({ build_type }: { build_type: number }) => build_type === BuildEnum.HOUSE;
  const houses = [...role.mainCity.buildMap.values()].filter(isHouse).map(({ id }) => id);
  // Several buildings of this type exist in the data, yet one node of each kind may stand for
  // them.
  const shown = (kind: string) => houses.filter((id) => map.find(`${kind}_${id}`)).length;
  expect(houses.length).toBeGreaterThan(1);
  expect([shown('Build'), shown('Shadow')]).toEqual([1, 1]);
});

test('a tap on a building opens it, a drag over it does not', () => {
  const show = vi.spyOn(UIManager.instance, 'show');
  const shop = map.find(`Build_${BuildEnum.SHOP}`)!;
  const { x, y } = middleOf(shop);
  // The finger goes 40 away but ends 10 from where it started. Judging by the end point alone
  // could take this for a tap.
  drag({ x, y }, { x: x + 20, y }, { x: x + 40, y }, { x: x + 10, y })();
  expect(show).not.toHaveBeenCalled();
  tap(shop);
  const { BUILD_LEVEL_UP_VIEW: panel } = ViewModule;
  expect(show.mock.calls.map(([view]) => view)).toEqual([panel]);
  UIManager.instance.hide(panel);
  // The level sign on the plate belongs to the building too and must open the same panel.
  tap(plateOf(BuildEnum.SHOP)!.find('level_bg/diamond')!);
  expect(show.mock.calls.map(([view]) => view)).toEqual([panel, panel]);
  UIManager.instance.hide(panel);
  show.mockRestore();
});

test('buildings show what the server said last', () => {
  const answer = (build_id: number, level: number, result: number) =>
    server.answer(Protocol.S_2_C_CITY_LVLUP, { build_id, level, result });
  const before = levelOf(BuildEnum.SHOP);
  // A refused level, result 1, must leave the label as it was.
  answer(BuildEnum.SHOP, 90, 1);
  expect(levelOf(BuildEnum.SHOP)).toBe(before);
  answer(BuildEnum.SHOP, 33, 0);
  expect(levelOf(BuildEnum.SHOP)).toBe('33');
  // The mint and the stores rise with others.
  answer(BuildEnum.NAVY_HALL, 41, 0);
  answer(BuildEnum.MAIN_CITY, 321, 0);
  // The mint shows the level given to the navy hall, the barn the one given to the main hall,
  // though neither got an answer of its own.
  expect([BuildEnum.MINT, BuildEnum.BARN].map(levelOf)).toEqual(['41', '321']);

  // After a reconnection
  const build_list = [{ id: BuildEnum.SHOP, build_type: BuildEnum.SHOP, cur_level: 35 }];
  server.answer(Protocol.S_2_C_CITY_INFOS, { build_list });
  expect(levelOf(BuildEnum.SHOP)).toBe('35');
});

test('envelopes turn up when their time has come, and each is opened once', async () => {
  // Faked so that minutes can pass at once. The scene's clock is separate and needs its own tick
  // before the map reacts.
  vi.useFakeTimers({ now: Date.now() });
  const wallet = [60, 300].map((show_time) => ({ show_time, reward_status: 1 }));
  // With 90 seconds online, the envelope of 60 is due and the one of 300 is not.
  server.answer(Protocol.S_2_C_LOAD_WALLET_INFO, { daily_online_time: 90, len: 2, wallet });
  const shown = () => ['60', '300'].map((name) => map.find(name) !== null);
  expect(shown()).toEqual([true, false]);
  // 90 and 210 make exactly 300, so an envelope is due in the very second of its time.
  vi.advanceTimersByTime(210_000);
  clock.tick(1);
  expect(shown()).toEqual([true, true]);

  server.requests.length = 0;
  toasts.length = 0;
  tap(map.find('60')!);
  // The envelope is named by its show_time, not by its place in the list.
  expect(server.requests).toEqual([[Protocol.C_2_S_GET_WALLET_REWARD, { index: 60 }]]);
  const reward = { id: 1, index: 60, cost_type: REWARD_GOODS_TYPE.COIN, value: 500 };
  server.answer(Protocol.S_2_C_GET_WALLET_REWARD, { WalletReward: [reward] });
  // The repeated answer must not tell of the same reward twice.
  server.answer(Protocol.S_2_C_GET_WALLET_REWARD, { WalletReward: [reward] });
  expect(toasts).toHaveLength(1);
  // An empty list of rewards is a refusal, and the player is told so.
  server.answer(Protocol.S_2_C_GET_WALLET_REWARD, { WalletReward: [] });
  expect(toasts[1]).toContain('不能领取');
  // The list that follows leaves an envelope that is opening.
  const rest = [{ show_time: 60, reward_status: 0 }, wallet[1]];
  server.answer(Protocol.S_2_C_LOAD_WALLET_INFO, { daily_online_time: 300, len: 2, wallet: rest });
  // The envelope of 60 no longer stands under its name, but its opened picture is still there
  // although the new list calls it taken.
  expect([...shown(), map.find('opened') !== null]).toEqual([false, true, true]);

  const comeHome = async () => {
    map = (await openView(ViewModule.MAIN_CITY_VIEW)).node.find('map')!;
  };
  UIManager.instance.hideAll();
  await comeHome();
  // A city built afresh shows neither the taken envelope nor its opening.
  expect(shown()).toEqual([false, true]);

  // The time goes on while the player is elsewhere, also after a lost link.
  UIManager.instance.hideAll();
  const later = [300, 900].map((show_time) => ({ show_time, reward_status: 1 }));
  server.answer(Protocol.S_2_C_LOAD_WALLET_INFO, { daily_online_time: 310, len: 2, wallet: later });
  // 310 and 600 make 910, past the 900 of the later envelope, with no city open to count the time.
  vi.advanceTimersByTime(600_000);
  await comeHome();
  expect(map.find('900')).not.toBeNull();
  vi.useRealTimers();
});

test('neither envelopes nor the words of merchants touch the names of buildings', () => {
  // Their times run from 0 to 7, all below the 90 seconds online, so all eight envelopes are out
  // at once.
  const wallet = Array.from({ length: 8 }, (_, show_time) => ({ show_time, reward_status: 1 }));
  server.answer(Protocol.S_2_C_LOAD_WALLET_INFO, { daily_online_time: 90, len: 8, wallet });
  const names = map.children.filter(({ name }) => name === 'name_bg');
  const touches = (node: Node) => {
    const { x, y } = middleOf(node);
    return names.some((plate) => {
      const middle = middleOf(plate);
      // Half the sum of both sizes is the distance of the centres at which two boxes just touch.
      // The plate's own scale and then the map's turn sizes into those of the screen, where the
      // middles are measured.
      const reach = (own: number, other: number) => ((own + other * plate.scale) / 2) * map.scale;
      return (
        Math.abs(x - middle.x) < reach(node.width, plate.width) &&
        Math.abs(y - middle.y) < reach(node.height, plate.height)
      );
    });
  };
  expect(wallet.filter(({ show_time }) => touches(map.find(String(show_time))!))).toEqual([]);

  // The walkers that have something to say are told from the rest by their tipsCallback.
  const merchants = map.children.filter((node) => node.getComponent(NpcMove)?.tipsCallback);
  const bubbles = merchants.map((node) => node.find('bubble')!);
  const spoken = new Set<Node>();
  // The walkers move and their bubbles come and go, so the check is repeated after each of 60
  // seconds.
  for (let second = 0; second < 60; second++) {
    clock.run(1, 0.1);
    const shown = bubbles.filter(({ active }) => active);
    for (const bubble of shown) {
      spoken.add(bubble);
    }
    expect(shown.filter(touches)).toEqual([]);
  }
  // Shows that the check above was not empty: each merchant has spoken at least once, and there is
  // at least one.
  expect(spoken.size).toBe(merchants.length);
  expect(spoken.size).toBeGreaterThan(0);
});

test('the first menu after the start of the client is told of as such', () => {
  // Counts on the tests above having opened the city more than once, since the listener has been
  // recording from the start.
  expect(loads.slice(0, 2)).toEqual([true, false]);
});

test('a new player is welcomed once, when he comes home from his first victory, and again as another role', async () => {
  const { account, countryId } = role;
  const open = vi.spyOn(UIManager.instance, 'open');
  // Gives the role an account created so long ago, comes home and counts the welcomes opened on
  // the way. A different age means a different create_time, which is how the client sees another
  // role here.
  const welcomes = async (age: number) => {
    const create_time = KeepAlive.instance.serverUTCTime - age;
    role.account = Object.assign(new Protocol_S2C_AccountInfo(), { create_time });
    UIManager.instance.hideAll();
    const before = loads.length;
    await openView(ViewModule.MAIN_CITY_VIEW);
    // A slow machine needs more frames until the city stands.
    while (loads.length === before) {
      await settle();
    }
    const count = open.mock.calls.filter(
      ([view]) => view === ViewModule.NEW_GUIDE_ENTER_SHU,
    ).length;
    // Clears the calls but keeps the spy, so that the next round counts from zero.
    open.mockClear();
    return count;
  };
  // The timers stay real, so that waiting for frames still works. The date stands still, which
  // gives two calls with the same age the same create_time.
  vi.useFakeTimers({ now: Date.now(), toFake: ['Date', 'performance'] });
  role.countryId = COUNTRY_TYPE.SHU;
  const hasWon = vi.spyOn(role.campaign, 'isNpcPass').mockReturnValue(false);
  // No victory yet, so no welcome; nor may this visit use up the one that is due later.
  expect(await welcomes(20)).toBe(0);
  hasWon.mockReturnValue(true);
  // Aged 700 the role is no longer new. Aged 20 it is welcomed, but not a second time, and aged 10
  // it passes for another role and is welcomed again.
  expect([await welcomes(700), await welcomes(20), await welcomes(20), await welcomes(10)]).toEqual(
    [0, 1, 0, 1],
  );
  hasWon.mockRestore();
  vi.useRealTimers();
  open.mockRestore();
  // The tests share this role, so its account and country are put back.
  Object.assign(role, { account, countryId });
});

test('wherever the map is moved, the names of buildings are neither covered nor far from them', () => {
  const buttons = UIManager.instance
    .getView(ViewModule.MENU_VIEW)!
    .node.getComponentsInChildren(Button)
    .map(({ node }) => node)
    .filter(({ activeInScene }) => activeInScene);
  // The place at which the map starts. Each shift is added to it, so the shifts do not add up.
  const { x, y } = map;
  const nameOf = (plate: Node) => plate.find('name')?.getComponent(Label)?.text;
  for (const [across, up] of [
    [-240, 0],
    [-120, 0],
    [0, 0],
    [120, 0],
    [240, 0],
    [-120, 200],
    [240, 100],
  ] as const) {
    map.setPosition(x + across, y + up);
    // Gives the plates three seconds to settle for the new position before they are judged.
    clock.run(3, 0.1);
    // Fully faded plates cannot be seen and may lie anywhere.
    const plates = map.children.filter(({ name, opacity }) => name === 'name_bg' && opacity > 0);
    const covered = plates.filter((plate) =>
      [...buttons, ...plates].some(
        (other) => other !== plate && overlap(plate.worldBox, other.worldBox),
      ),
    );
    expect(covered.map(nameOf)).toEqual([]);
    const astray = map
      .getComponentsInChildren(BuildItem)
      .filter(({ plate, node }) => plate.opacity > 0 && distance(plate, node) > FAR);
    expect(astray.map(({ plate }) => nameOf(plate))).toEqual([]);
  }
  // Without buttons on the menu the search for covered names would prove little.
  expect(buttons.length).toBeGreaterThan(5);
});

/** No name stands so far from its building, unless it has gone to another one. */
const FAR = 250;

/**
 * Compares the distance of the centres with half the sum of the sizes on both axes. The 1 taken
 * off lets boxes touch: two boxes 100 wide overlap when their centres are less than 99 apart.
 */
const overlap = (one: Box, other: Box): boolean =>
  Math.abs(one.x + one.width / 2 - other.x - other.width / 2) < (one.width + other.width) / 2 - 1 &&
  Math.abs(one.y + one.height / 2 - other.y - other.height / 2) <
    (one.height + other.height) / 2 - 1;
