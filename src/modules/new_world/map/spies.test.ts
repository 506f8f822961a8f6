/*
 * Plays the server for the spy screen of 成都 and checks its notices, its buttons and the requests
 * it sends. Each test gets a newly opened screen and a role with two searches left. Found spies
 * arrive as any number of BEGIN messages closed by one END, after which the helpers read the
 * buttons and labels.
 */
import { furnish } from '@test/samplePlayer';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { NationalWarCitySpyInfo } from '@/network/protocol/ProtocolNewWorld';

const { SHU, WU } = COUNTRY_TYPE;
const [CHENGDU, HANZHONG] = [101, 102];
const { NEW_WORLD_SEARCH_SPY_VIEW: SPIES } = ViewModule;

const { role, server } = await openTestStage();
let window: Node;

beforeEach(async () => {
  vi.useFakeTimers({ toFake: ['Date', 'performance'] });
  furnish(role);
  Object.assign(role, { countryId: SHU });
  role.newWorld.spy.data.leftSeekNum = 2;
  // Emptied before opening, so the first request in the list is the one that the screen itself
  // sends.
  server.requests.length = 0;
  window = (await openView(SPIES, CHENGDU)).node;
});

/** Sends each spy in a message of its own. */
async function tellFound(find_spy_time: number, ...spies: [index: number, is_attack: number][]) {
  for (const [index, is_attack] of spies) {
    const spy = Object.assign(new NationalWarCitySpyInfo(), { index, is_attack, name: '穿山甲' });
    server.answer(Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_BEGIN, { count: 1, spy_info_ary: [spy] });
  }
  server.answer(Protocol.S_2_C_NEWWORLD_CITY_SPY_INFO_END, { search: 1, find_spy_time });
  await settle();
}
const notices = () => window.find('scroll/view/content')!.children;
/**
 * Returns those of the named buttons that can be pressed; an empty list means none.
 */
const canPress = (...names: string[]) =>
  names.filter((name) => window.find(name)!.getComponent(Button)!.interactable);
const textOf = (name: string) => window.find(name)!.getComponent(Label)!.text;

test('only a spy who is still free is taken, and he stays chosen when others are found', async () => {
  expect(server.requests[0]).toEqual([
    Protocol.C_2_S_NEWWORLD_REQUIRE_CITY_SPY_INFO,
    { city_id: CHENGDU },
  ]);
  await tellFound(0);
  // A search without result shows the "empty" node in place of notices.
  expect([notices().length, window.find('empty')!.active]).toEqual([0, true]);
  await tellFound(0, [7, 0], [8, 1]);
  const taken = [canPress('atk')];
  // The caught spy is tapped first and must not enable the attack; the free one then does.
  for (const notice of [1, 0]) {
    tap(notices()[notice]);
    taken.push(canPress('atk'));
  }
  expect(taken).toEqual([[], [], ['atk']]);

  // Spy 7 was chosen at the first place and now comes after 9. The request must still name 7, so
  // the choice has to follow the index and not the position.
  await tellFound(0, [9, 0], [7, 0]);
  tap(window.find('atk')!);
  expect(server.requests.at(-1)).toEqual([
    Protocol.C_2_S_NEWWORLD_ATTACK_SPY,
    { city_id: CHENGDU, index: 7 },
  ]);
});

test("a city rests after a search, and its spies are nobody's business once it is lost", async () => {
  expect(canPress('search')).toEqual(['search']);
  // The end of the rest lies 62 seconds ahead, shown as one minute and two seconds.
  await tellFound(Math.floor(Date.now() / 1000) + 62);
  expect([textOf('search_time_value'), canPress('search')]).toEqual(['00:01:02', []]);
  // The date passes the end by a second, and then frames run for a little over a second to let the
  // display catch up.
  vi.setSystemTime(Date.now() + 63_000);
  clock.run(1.1);
  expect([textOf('search_time_value'), canPress('search')]).toEqual(['00:00:00', ['search']]);

  const tellFall = (cityId: number) => {
    server.answer(Protocol.S_2_C_NEWWORLD_ATTACK_CITY_SUC, {
      ...{ cityId, countryId: WU, cityDef: 1, protectTime: 0 },
      ...{ shuScore: 0, weiScore: 0, wuScore: 0 },
    });
    clock.run(0.1);
    return UIManager.instance.getView(SPIES) !== null;
  };
  // The fall of another city leaves the screen open; only that of its own city closes it.
  expect([tellFall(HANZHONG), tellFall(CHENGDU)]).toEqual([true, false]);
});
