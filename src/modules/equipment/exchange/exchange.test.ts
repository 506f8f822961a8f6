/*
 * Plays the upgrade view and the convert view against a test server: taps nodes, then reads
 * labels, toasts and the requests that went out. The stage with its role, server and toasts is
 * opened once and shared, so each test opens its own view on it. Answers are fed in by hand
 * through server.answer, which lets a test look at the state between a request and its answer.
 */
import { giveItem } from '@test/items';
import { tap } from '@test/scene';
import { openTestStage, openView, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { EQUIP_ACTION } from '@/core/enum/ItemEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { costOfLevels } from '../com/smithing';

const GENERAL = 509;
const [SWORD, HORSE, FLAG] = [1, 2, 3];

const { role, server, toasts } = await openTestStage();
// With these values the sword, which starts at level 198, can rise by three levels to 201. The
// tests below count on that limit.
vi.spyOn(role, 'level', 'get').mockReturnValue(250);
vi.spyOn(role.mainCity, 'getBuildLevelById').mockReturnValue(201);

// Tests overwrite the silver and jade, so each starts from the same amounts. The 500 merit is the
// edge that the last test tries from both sides.
beforeEach(() => {
  Object.assign(role, { money: 100_000, orangeJade: 500, merit: 500 });
});

const itemOf = (id: number) => role.equipment.allEquipList.get(id)!;

const wear = (id: number, kind: number, level: number) =>
  giveItem(server, kind, { id, level, wearer: GENERAL });

/**
 * Forgets the requests made while opening, so that a test sees only what its own taps send.
 */
async function open(): Promise<Node> {
  wear(SWORD, 107, 198);
  wear(HORSE, 307, 10);
  wear(FLAG, 1101, 0);
  const worn = role.equipment.getEquipsByGeneralID(GENERAL)!;
  const { node } = await openView(ViewModule.GENERAL_EQUIPMENT_INTENSIFY_VIEW, worn);
  server.requests.length = 0;
  return node.find('panel')!;
}
const rows = (panel: Node) => panel.find('list/view/content')!.children;
const textAt = (panel: Node, path: string) => panel.find(path)!.getComponent(Label)!.text;
const actions = () => server.sent(Protocol.C_2_S_EQUIPMENT_ACTION);

test('the levels that were chosen are paid together, and done with the first that comes back', async () => {
  const panel = await open();
  // Three pieces are worn but only two get a row: the flag is left out.
  expect([rows(panel).length, textAt(panel, 'currency/money/cost')]).toEqual([2, '']);
  tap(panel.find('equipBtn')!);
  const [sword, horse] = rows(panel);
  // The fourth tap is refused, as 198 + 3 is already 201; the request further down carries
  // up_level 3.
  for (const name of ['addBtn', 'addBtn', 'addBtn', 'addBtn']) {
    tap(sword.find(name)!);
  }
  expect(textAt(panel, 'currency/jade/cost')).toBe('/201');
  tap(horse.find('addBtn')!);
  tap(horse.find('delBtn')!);
  tap(horse.find('addBtn')!);
  const cost = costOfLevels(itemOf(SWORD), 3).money + costOfLevels(itemOf(HORSE), 1).money;
  role.money = cost - 1;
  tap(panel.find('equipBtn')!);
  Object.assign(role, { money: cost, orangeJade: 200 });
  tap(panel.find('equipBtn')!);
  // One toast for each refusal, in order: nothing chosen, a fourth level for the sword, silver one
  // short, and 200 jade where 201 are needed.
  expect(toasts).toEqual([
    getText('general.equip.tip.10'),
    getText('dialog.intensify.error5'),
    getText('dialog.intensify.error2'),
    getText('superbusiness.orangelack'),
  ]);

  server.answer(Protocol.S_2_C_SHOW_JADES_NUM, { jades_mum: [0, 201] });
  expect(textAt(panel, 'currency/jade/own')).toBe('201');
  tap(panel.find('equipBtn')!);
  const action = { action_id: EQUIP_ACTION.UPGRADE, is_force: 1 };
  expect(actions()).toEqual([
    { ...action, ep_db_id: SWORD, up_level: 3 },
    { ...action, ep_db_id: HORSE, up_level: 1 },
  ]);
  const view = () => UIManager.instance.getView(ViewModule.GENERAL_EQUIPMENT_INTENSIFY_VIEW);
  const details = { flag_effect: [] };
  // The flag was not upgraded, so its answer leaves the view open. The horse's answer closes it
  // although none has come for the sword.
  server.answer(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, { ...details, ep_db_id: FLAG });
  expect(view()).not.toBeNull();
  server.answer(Protocol.S_2_C_LOAD_SINGLE_EQUIPMENT_INFO, { ...details, ep_db_id: HORSE });
  expect([view(), toasts.at(-1)]).toEqual([null, getText('general.Reinforced.sucess')]);
});

test('"max" goes as far as the player can pay and the shop allows', async () => {
  const panel = await open();
  const [sword, horse] = rows(panel);
  role.money = costOfLevels(itemOf(HORSE), 5).money;
  tap(horse.find('maxBtn')!);
  expect(textAt(horse, 'count/value')).toBe('5');
  // The same silver does not pay for another piece as well.
  tap(sword.find('maxBtn')!);
  // A second tap keeps the 5: the horse's own levels do not count against the silver it may use.
  tap(horse.find('maxBtn')!);
  expect([sword, horse].map((row) => textAt(row, 'count/value'))).toEqual(['0', '5']);
  role.money = 10_000_000;
  tap(sword.find('maxBtn')!);
  expect(textAt(sword, 'next')).toBe('201级');
});

test.each([
  { cost: '500', sent: [{ equipmentTypeId: 1401 }], says: [] },
  { cost: '501', sent: [], says: ['功勋不足'] },
])('with 500 merit a price of $cost sends $sent', async ({ cost, sent, says }) => {
  const covert_json = { ident: 1401, cost, name: '铸魂铁' };
  const { node } = await openView(ViewModule.GENERAL_CONVERT_VIEW, { covert_json });
  expect(textAt(node, 'panel/lbCost')).toContain(cost);
  tap(node.find('panel/btnSure')!);
  await settle();
  expect([server.requests.map(([, request]) => request), toasts]).toEqual([sent, says]);
  const isOpen = UIManager.instance.getView(ViewModule.GENERAL_CONVERT_VIEW) !== null;
  expect(isOpen).toBe(sent.length === 0);
  server.answer(Protocol.S_2_C_BUY_EQUIPMENT, { ret: 1 });
  // After a refusal on the spot no request is out, so the answer adds no toast and the former one
  // is still the last.
  expect(toasts.at(-1)).toBe(says[0] ?? getText('itemWay.refused'));
});
