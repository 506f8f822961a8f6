/*
 * Tests the resource points of an area: the list that marks their holders, the panel of a single
 * point, and the rules for occupying, plundering and doubling. openList opens the list and answers
 * for its first page; openPoint builds on it, taps a point and then tells the panel its owner. A
 * point has an id from 1 to 20 on the screen and a slot from 0 to 19 for the server, and many
 * checks depend on that translation. The stage, the role and the mocked levels are shared by all
 * tests.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeAll, expect, test, vi } from 'vitest';
import { AreaResource } from '@/cache/AreaResource';
import { GameData } from '@/cache/account/GameData';
import { SeasonEnum } from '@/core/enum/BuildEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, Label, type Node, visibility } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { AreaResInfo } from '@/network/protocol/ProtocolResource';
import { hoursAdded, priceOfDouble } from '@/rules/resourcePoints';
import { Formula } from '@/utils/Formula';
import { AreaResourceItem } from './AreaResourceItem';

const AREA = 40;
/** A field of the best grade on the first page. */
const FIELD = 1;
/**
 * Its yield is told by the hour, that of a field by the minute.
 */
const MINE = 4;

const { role, server, toasts } = await openTestStage();
/**
 * The mocks read both variables at each call, so a test can change a level at any time, and has to
 * put it back to 130.
 */
let level = 130;
let mainCity = 130;

beforeAll(() => {
  vi.spyOn(role, 'level', 'get').mockImplementation(() => level);
  vi.spyOn(role.mainCity, 'getBuildLevelById').mockImplementation(() => mainCity);
  vi.spyOn(Formula, 'getFieldNums').mockReturnValue(2);
  Object.assign(role, { accName: '本人', militaryOrder: 5, vipLevel: 2, gold: 50, money: 5000 });
});
const text = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;

const point = (id: number, owner_name: string, more: Partial<AreaResInfo> = {}) =>
  Object.assign(new AreaResInfo(), { id, owner_name, owner_name_len: owner_name.length, ...more });

/** The first page of the list, with what the server tells about its points. */
async function openList(...res_infos: AreaResInfo[]) {
  const list = await openView(ViewModule.AREA_RESOURCE_VIEW, AREA);
  server.answer(Protocol.S_2_C_AREA_RES_INFO, { area_id: AREA, page_id: 1, res_infos });
  await settle();
  const items = list.node.getComponentsInChildren(AreaResourceItem);
  return (id: number) => items.find((item) => item.id === id)!;
}

// The order of the slots is no simple reversal: id 20 is slot 0 and id 1 is slot 19, but id 14 is
// slot 5 and slot 6 is id 6. Outside the range the answers are -1 and undefined. The yield of
// point 5 is the same on pages 0 and 1 and changes on page 2.
test('points are known to the server by their slots, and differ in yield from page to page', () => {
  const { areaResouce } = role;
  expect([20, 1, 14, 21].map((id) => areaResouce.identToIndex(id))).toEqual([0, 19, 5, -1]);
  expect([6, 17, 20].map((slot) => areaResouce.indexToIdent(slot))).toEqual([6, 15, undefined]);
  expect([0, 1, 2].map((page) => areaResouce.getYieldId(5, page))).toEqual([3, 3, 1]);
});

test('prices and times grow with the level of the lord', () => {
  // A bound still belongs to the cheaper step: 80 costs 400 and 81 costs 500. The added hours
  // change on the bound itself, 219 giving 3 and 220 giving 6.
  expect([81, 80, 61, 60].map(priceOfDouble)).toEqual([500, 400, 400, 300]);
  expect([219, 220].map(hoursAdded)).toEqual([3, 6]);
});

test('the list marks who holds a point, how it fares, and ends its protection by itself', async () => {
  // Slot 0 is point 20, held by the player, plundered and protected for one second. Slot 19 is
  // point 1, which has a flag but no owner. Point 3 is not listed and must show no mark.
  const find = await openList(
    point(0, '本人', { plunderFlag: 1, plunderCDTime: 1 }),
    point(19, '', { flag: '赵' }),
  );
  const marks = (id: number) =>
    ['flag', 'name_bg', 'arrow', 'plunder', 'plunder_cd'].filter(
      (name) => find(id).node.find(name)!.active,
    );
  expect(marks(20)).toEqual(['flag', 'name_bg', 'arrow', 'plunder', 'plunder_cd']);
  expect(marks(1)).toEqual(['flag']);
  expect(marks(3)).toEqual([]);
  expect(find(3).node.position).toEqual({ x: 192, y: 97 });
  // No answer comes in this time, so the list itself must notice that the second is over.
  clock.run(2.5, 0.25);
  expect(marks(20)).not.toContain('plunder_cd');
});

test('a server may list points by their idents, which the last one shows, or before that the owner of any', async () => {
  // Starts without anything that earlier lists have taught about the server's numbering.
  Object.assign(role, { areaResouce: new AreaResource() });
  const holders = async (...ids: number[]) => {
    const find = await openList(...ids.map((id) => point(id, `矿主${id}`)));
    return () =>
      Array.from({ length: 20 }, (_, index) => index + 1).filter(
        (id) => find(id).node.find('name_bg')!.active,
      );
  };
  const shown = await holders(3);
  const tellOwner = (seq_no: number) =>
    server.answer(Protocol.S_2_C_RES_OWNER_INFO, {
      ...{ area_id: AREA, page_id: 1, seq_no, owner_name: '矿主3' },
    });
  // Read as a slot, the listed 3 would be point 17, as the last check of this test shows. The
  // owner told here fits the reading as an ident, so the mark stands on point 3.
  tellOwner(10);
  expect(shown()).toEqual([3]);
  // He has won another point since.
  tellOwner(3);
  expect(shown()).toEqual([3]);
  // Slots end at 19, so a listed 20 can only be an ident.
  expect((await holders(20, 3))()).toEqual([3, 20]);
  // Idents begin at 1, so a listed 0 can only be a slot: 0 is point 20 and 3 is point 17.
  expect((await holders(0, 3))()).toEqual([17, 20]);
});

/** The panel of a point; without an owner it is free. */
async function openPoint(id: number, owner_name = '', plunderCdTime = 0): Promise<Node> {
  const find = await openList();
  tap(find(id).node.find('item')!);
  await settle();
  // Emptied after the opening, so that tests count only what follows the owner's answer and their
  // own taps.
  server.requests.length = 0;
  toasts.length = 0;
  const owner = { owner_name, lvl: 90, keep_time: 2, plunderCdTime, plunderFlag: 0 };
  server.answer(Protocol.S_2_C_RES_OWNER_INFO, owner);
  return UIManager.instance.getView(ViewModule.RESOURCE_ITEM_VIEW)!.node;
}

// The mine jumps between levels 99 and 100, from 900 to 3,331 an hour, while the field grows by
// far smaller steps.
test.each([
  [FIELD, 99, '3,125/分钟'],
  [FIELD, 150, '3,437/分钟'],
  [MINE, 99, '900/小时'],
  [MINE, 100, '3,331/小时'],
])('point %i gives a lord of level %i %s', async (id, lordLevel, product) => {
  level = lordLevel;
  expect(text(await openPoint(id), 'top_info/info_1/value')).toBe(product);
  level = 130;
});

test('autumn doubles the harvest, and a countdown ends at zero', async () => {
  GameData.instance.season = SeasonEnum.AUTUMN;
  const panel = await openPoint(FIELD, '邻人');
  // The season is put back at once for the later tests; the panel has already written its text in
  // autumn and keeps the ' X 2'.
  GameData.instance.season = SeasonEnum.SPRING;
  expect(text(panel, 'top_info/info_1/value')).toMatch(/ X 2$/);
  // The point is kept for 2 seconds, so 4 would lead below zero if the countdown did not stop.
  clock.run(4, 0.25);
  expect(text(panel, 'top_info/info_2/value')).toBe('00:00:00');
});

interface Occupation {
  held?: number;
  cdTime?: number;
  soldiers?: number;
  city?: number;
}

// The columns are the changed conditions, the toasts and whether the request is sent. Holding 2
// fields is refused because the mocked Formula.getFieldNums allows 2, and a rest of 90 seconds is
// told as 00:01:30.
test.each<[string, Occupation, (string | RegExp)[], boolean]>([
  ['all is well', {}, [], true],
  ['he has to rest', { cdTime: 90 }, [/00:01:30/], false],
  ['his office allows no more', { held: 2 }, [/可占3处/], false],
  ['a beginner has no soldiers', { soldiers: 0, city: 15 }, [], false],
])('a point is occupied only when it can be: %s', async (_, occupation, said, isSent) => {
  const { held = 1, cdTime = 0, soldiers = 100, city = 130 } = occupation;
  mainCity = city;
  role.charInfo = Object.assign(role.charInfo ?? {}, { soldier_num: soldiers }) as never;
  const panel = await openPoint(FIELD);
  // The tap only asks how many points the player holds; the answer below decides whether he may
  // occupy this one.
  tap(panel.find('buttons/btn_1')!);
  const counts = { farmResOccupyNum: held, silverResOccupyNum: 0, cdTime };
  server.answer(Protocol.S_2_C_RES_OCCUPANCY_INFO, counts);
  // Point 1 is addressed by its slot, 19.
  const address = { area_id: AREA, page_id: 1, seq_no: 19 };
  expect(server.sent(Protocol.C_2_S_REQUEST_OOCCUPY_RES)).toEqual(isSent ? [address] : []);
  expect(toasts).toEqual(said.map((line) => expect.stringMatching(line)));
  // The panel closes when the request goes out and stays open after a refusal.
  expect(panel.isValid).toBe(!isSent);
  mainCity = 130;
});

// The numbers are the plunders already made today and the seconds of protection: after 9 a tenth
// is allowed, after 10 none is.
test.each([
  ['a plunder', 9, 0, true, []],
  ['the eleventh plunder', 10, 0, false, ['今日掠夺次数已尽']],
  ['a plunder of the guarded', 0, 1, false, ['此地刚遭掠夺，守备正严']],
])('%s', async (_, plunder_nums, protection, isSent, said) => {
  role.charInfo = Object.assign(role.charInfo ?? {}, { plunder_nums }) as never;
  const panel = await openPoint(FIELD, '邻人', protection);
  tap(panel.find('buttons/btn_5')!);
  expect(server.sent(Protocol.C_2_S_PLUNDER_RES)).toHaveLength(isSent ? 1 : 0);
  expect(toasts).toEqual(said);
});

test('a new day brings new plunders, the date of the entry does not', async () => {
  // The first game time that this test sends leaves the count at 10. The second one brings another
  // season, which counts as a new day and sets it to 0.
  const counts = [SeasonEnum.SUMMER, SeasonEnum.WINTER].map((season) => {
    const charInfo = Object.assign(role.charInfo ?? {}, { plunder_nums: 10 });
    role.charInfo = charInfo as never;
    server.answer(Protocol.S_2_C_UPDATE_GAMETIME, { year: 190, season });
    return charInfo.plunder_nums;
  });
  expect(counts).toEqual([10, 0]);
  tap((await openPoint(FIELD, '邻人')).find('buttons/btn_5')!);
  expect(server.sent(Protocol.C_2_S_PLUNDER_RES)).toHaveLength(1);
});

test('the holder sees what he has paid for', async () => {
  const panel = await openPoint(FIELD, '本人');
  // A ret of 1 is a refusal and must leave the yield as it was; only 0 adds the ' X 2'.
  const products = [1, 0].map((ret) => {
    server.answer(Protocol.S_2_C_DOUBLE_RES_PRODUCT, { ret });
    return text(panel, 'top_info/info_1/value');
  });
  expect(products).toEqual(['3,312/分钟', '3,312/分钟 X 2']);
});

test('the panel learns that somebody else has taken the point while the player was away', async () => {
  const panel = await openPoint(FIELD);
  expect(text(panel, 'top_info/info_4/value')).toBe('无');
  // Coming back to the game makes the panel ask for the list again, and the answer to that makes
  // it ask for the owner. The tick gives the first request its time to go out.
  visibility.set(false);
  visibility.set(true);
  clock.tick();
  expect(server.sent(Protocol.C_2_S_REQUEST_AREA_RES_INDO)).toEqual([
    { area_id: AREA, page_id: 1 },
  ]);
  // The list is empty and so names no holder; the panel learns about him from the owner's answer
  // alone.
  server.answer(Protocol.S_2_C_AREA_RES_INFO, { area_id: AREA, page_id: 1, res_infos: [] });
  expect(server.sent(Protocol.C_2_S_REQUEST_RES_OWNER_INFO)).toHaveLength(1);
  const taker = { owner_name: '邻人', lvl: 90, keep_time: 2, plunderCdTime: 0, plunderFlag: 0 };
  server.answer(Protocol.S_2_C_RES_OWNER_INFO, taker);
  expect(text(panel, 'top_info/info_4/value')).toMatch('邻人');
  expect(panel.find('buttons/btn_5')!.active).toBe(true);
});

test('a point that is won shines once its battle has been watched', async () => {
  // The variable is declared on the next line, which works because the getter reads it only when
  // it is called.
  vi.spyOn(role.battle, 'isAwaited', 'get').mockImplementation(() => isFighting);
  let isFighting = true;
  role.charInfo = Object.assign(role.charInfo ?? {}, { soldier_num: 100 }) as never;
  const panel = await openPoint(FIELD, '邻人');
  const { node } = UIManager.instance.getView(ViewModule.AREA_RESOURCE_VIEW)!;
  tap(panel.find('buttons/btn_1')!);
  const counts = { farmResOccupyNum: 0, silverResOccupyNum: 0, cdTime: 0 };
  server.answer(Protocol.S_2_C_RES_OCCUPANCY_INFO, counts);
  const res_infos = [point(19, '本人')];
  server.answer(Protocol.S_2_C_AREA_RES_INFO, { area_id: AREA, page_id: 1, res_infos });
  const field = node.getComponentsInChildren(AreaResourceItem).find(({ id }) => id === FIELD);
  const shines: boolean[] = [];
  // The loop assigns to the outer variable, the one that the mock reads; a const here would leave
  // the battle running in both rounds.
  for (isFighting of [true, false]) {
    clock.run(0.1, 0.05);
    await settle();
    shines.push(field?.node.find('item/shine') !== null);
  }
  expect(shines).toEqual([false, true]);
});

test('a refused plunder shows no gain', async () => {
  const panel = await openPoint(FIELD, '邻人');
  // The refusal carries a gain as well, so the test shows that ret is looked at first: the panel
  // stays and 700 is not mentioned.
  const answer = { ret: 1, resType: 2, plunderNums: 3, resBenifit: 700 };
  server.answer(Protocol.S_2_C_PLUNDER_RES, answer);
  expect([panel.isValid, toasts]).toEqual([true, ['此地守备森严，未能得手']]);
  // With ret 0 the same numbers count: the panel closes, the gain is told and the role takes over
  // the 3 plunders.
  server.answer(Protocol.S_2_C_PLUNDER_RES, { ...answer, ret: 0 });
  expect([panel.isValid, toasts.at(-1), role.charInfo!.plunder_nums]).toEqual([
    false,
    '掠得粮草700',
    3,
  ]);
});
