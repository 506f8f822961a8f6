/*
 * Checks that buttons of the city and school screens send their requests. The helpers feed the
 * client with server messages for a single child, open a screen and return its node. The table at
 * the end pairs a button with such an opener and with the name of the request expected from it.
 * State has to be sent before a screen opens, because the school screen takes the child object as
 * its argument.
 */
import { findDeep, open, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { vi } from 'vitest';
import { CHILD_SECTION as Section } from '@/core/enum/ChildEnum';
import { REQUIREMENT_TYPE as Value } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { GeneralSchoolChild } from '@/network/protocol/ProtocolChild';

const POS = 1;
const CITY = 4;

/** Sends the record of the player's only child. */
function tell(stage: Section): void {
  const child = { name: '阿斗', pos: POS, sex: 1, stage, skillId: 131 };
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_INFO, {
    child: Object.assign(new GeneralSchoolChild(), child),
  });
}

/** Makes the child governor of a city that can pay for digs. */
function govern(quarter: number): void {
  // Gold and goods far above the prices, so that no button stops at a lack of means.
  role.gold = 1e5;
  Object.assign(role.rewardResource, { amber: 1e5, sapphire: 1e5, langyaJade: 1e5 });
  vi.spyOn(role.supremacy, 'isFunctionOpen').mockReturnValue(true);
  tell(Section.ELEVEN);
  const city = { pos: POS, cityId: CITY, quarter, useOneKey: 0 };
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_STATUS, city);
  // RESET_TIME above 0 counts as a free quarter, so ending one asks for no gold.
  const values: [Value, number][] = [
    [Value.SECURITY, 190],
    [Value.FARM, 190],
    [Value.BUSINESS, 400],
    [Value.ACTION, 5],
    [Value.RESET_TIME, 1],
  ];
  const affairInfo = values.map(([valueType, value]) => ({ valueType, value }));
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_AFFAIR_INFO, { pos: POS, affairInfo });
}

/**
 * Returns an opener instead of opening at once, so the table calls openCity(...) but passes
 * openRoads and the others bare.
 */
const openCity =
  (view = ViewModule.CHILD_CITY_VIEW) =>
  async (): Promise<Node> => {
    // Quarter 1, because going home in quarter 0 ends in a warning and sends nothing.
    govern(1);
    const node = await open(view)();
    clock.run(2, 0.1);
    return node;
  };

async function openCityInfo(): Promise<Node> {
  govern(0);
  return (await openView(ViewModule.CHILD_CITY_INFO_VIEW, CITY)).node;
}

/**
 * Opens the screen with the child that govern has already made known, then changes its stage, so
 * the open screen has to follow the new record.
 */
async function openSchool(stage: Section): Promise<Node> {
  const { node } = await openView(ViewModule.CHILD_SCHOOL_VIEW, role.child.getChildByPos(POS)!);
  tell(stage);
  await settle();
  return node;
}

/** Three cities to choose from. */
function openRoads(): Promise<Node> {
  // Leaves the child at stage eleven at first; openSchool then puts it back to ten, where the
  // cities are offered.
  govern(0);
  const offer = { pos: POS, refreshCityNum: 1, cityIds: [1, CITY, 2] };
  server.answer(Protocol.S_2_C_GENERAL_SCHOOL_CHILD_CITY_INFO, offer);
  return openSchool(Section.TEN);
}

async function comeHome(): Promise<Node> {
  // Quarters count from 0 and the last is 7, so 8 means that the whole term is served.
  govern(8);
  const node = await openSchool(Section.ELEVEN);
  tap(findDeep(node, 'skills')!);
  return node;
}

// The three dig buttons share one request and differ in its status, which city.test.ts checks.
testButtons([
  ['btnRefresh', openRoads, 'C_2_S_GENERAL_SCHOOL_CHILD_CITY_REFRESH'],
  ['btnEnter', openCityInfo, 'C_2_S_GENERAL_SCHOOL_CHILD_CITY_CHOOSE'],
  ['nextSeasionBtn', openCity(), 'C_2_S_GENERAL_SCHOOL_CHILD_CITY_NEXT_QUARTER'],
  ['backHomeBtn', openCity(), 'C_2_S_GENERAL_SCHOOL_CHILD_REBUILD_STOP'],
  [
    'btnAdd',
    openCity(ViewModule.CHILD_CITY_AFFAIRS_VIEW),
    'C_2_S_GENERAL_SCHOOL_CHILD_CITY_AFFAIR',
  ],
  [
    'btnBreak',
    openCity(ViewModule.CHILD_CITY_AFFAIRS_VIEW),
    'C_2_S_GENERAL_SCHOOL_CHILD_CITY_TEACH',
  ],
  ['btn0', openCity(ViewModule.CHILD_CITY_DIG_VIEW), 'C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH'],
  ['btn1', openCity(ViewModule.CHILD_CITY_DIG_VIEW), 'C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH'],
  ['btn2', openCity(ViewModule.CHILD_CITY_DIG_VIEW), 'C_2_S_GENERAL_SCHOOL_CHILD_CITY_SEARCH'],
  ['btnOk', comeHome, 'C_2_S_GENERAL_SCHOOL_CHILD_CITY_SELECT_SKILL'],
]);
