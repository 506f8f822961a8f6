/*
 * Drives the sea trade screens by taps, server answers and a clock moved by hand, and checks what
 * is shown and what is sent. One stage serves all tests; before each of them money, cargo and
 * toasts are reset here, so a test that changes more has to put it back. Most tests begin with
 * openPage, which reports a resting fleet and forgets the requests made so far, so that later
 * counts start at zero.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { beforeEach, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { clock, EditBox, Label, type Node, RichText, ScrollView } from '@/engine';
import { DataBuffer } from '@/network/DataBuffer';
import { Protocol } from '@/network/protocol/Protocol';
import { SeaShip } from '@/network/protocol/ProtocolSeaTrade';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { pack } from '../../../practice/link/codec';
import { SeaTradeShip } from './SeaTradeShip';
import { ShipItem } from './ShipItem';

const { MOUDLE_SEA_PORT: PORT, MOUDLE_SEA_CHANNEL: CHANNEL } = MOUDLE_TYPE;
const OWN = 7;
/** Seconds of a ship's departure. */
const DEPARTURE = 5.1;

const { role, server, toasts } = await openTestStage();
// The wharf stays at level 1, which keeps the fifth kind of goods locked in the last test; other
// buildings have level 50.
vi.spyOn(role.mainCity, 'getBuildLevelById').mockImplementation((id) =>
  id === BuildEnum.CARGO_WHARF ? 1 : 50,
);

beforeEach(() => {
  role.money = 1e6;
  choose(null);
  toasts.length = 0;
});

function choose(cargo: number[] | null): void {
  // Two numbers for each hold, the kind of goods and then its steps: [3, 1, 99, 1, ...] puts one
  // step of kind 3 into the first hold. With null the defaults apply, kind 1 and one step
  // everywhere.
  role.assistant.getSettingInfoById(ASSISTANT_TYPE.SEATRADE)!.s1 = cargo;
}

async function openPage(page: typeof PORT | typeof CHANNEL): Promise<Node> {
  const { node } = await openView(ViewModule.COMMON_VIEW, page);
  tell({});
  // Emptied in place, because the server keeps writing to this same array.
  server.requests.length = 0;
  return node.find(`container/${page}`)!;
}

/**
 * Answers as if the fleet lay in port with 3 voyages, 3 accelerations and 2 robberies left. The
 * given values come last and win.
 */
function tell(info: { remainTime?: number; cdTime?: number; remainVoyageNums?: number }): void {
  server.answer(Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO, {
    accId: OWN,
    remainTime: 0,
    cdTime: 0,
    remainVoyageNums: 3,
    remainAccelerateNums: 3,
    remainRobNums: 2,
    ...info,
  });
}

/**
 * A missing node gives undefined, so a wrong path fails the comparison instead of throwing.
 */
const textAt = (root: Node, path: string) => root.find(path)?.getComponent(Label)?.text;

test('both screens count the voyage down, each in its own way', async () => {
  const port = await openPage(PORT);
  const read = () => {
    clock.run(1, 0.1);
    return textAt(port, 'left_bg/role_info_list/item2/value');
  };
  tell({ remainTime: 3 });
  const boat = port.find('boat/going_boat')!;
  // The array is evaluated from left to right, so the boat is looked at after the second tick,
  // with one second left. In the next line it is looked at right after the tick that reaches zero.
  expect([read(), read(), boat.active]).toEqual(['00:02', '00:01', false]);
  expect([read(), boat.active, read()]).toEqual(['00:00', true, '--']);
  UIManager.instance.hideAll();

  const channel = await openPage(CHANNEL);
  tell({ remainTime: 3725 });
  // 3725 seconds are 62 minutes and 5 seconds: minutes are not carried over into hours. The
  // channel shows them without waiting for a tick.
  expect(textAt(channel, 'status/end_time')).toBe('62:05');
  tell({ remainTime: 1 });
  clock.run(5, 0.1);
  // Four seconds past the end the channel still shows zero, where the port has changed to dashes.
  expect(textAt(channel, 'status/end_time')).toBe('00:00');
});

test('missed voyages can be got back as soon as none are left for today', async () => {
  role.charInfo!.income_find_state = 1;
  tell({});
  const { node } = await openView(ViewModule.INCOME_FIND_VIEW);
  const offers = () => node.find('panel/list/view/content')!.children.length;
  // The list may hold offers of other kinds, so the test counts how many are added.
  const others = offers();
  tell({ remainVoyageNums: 0 });
  expect(offers()).toBe(others + 1);
});

test('an amount for all holds goes with the fleet, which leaves once', async () => {
  choose([3, 1, 99, 1, 2, 1, 0, 1]);
  const port = await openPage(PORT);
  // Sets two steps for all four holds, which makes 10 pieces each in the request below.
  tap(port.find('reward_box/num_box/tg_num/num_2')!);
  const go = port.find('left_bg/btn_go')!;
  tap(go);
  // This tap falls into the departure and is ignored. The one after clock.run meets an order that
  // is waiting for its answer, and sends nothing either.
  tap(go);
  clock.run(DEPARTURE);
  tap(go);
  // Unavailable goods leave the hold unchanged.
  const goods = [3, 1, 2, 1].map((goodId) => ({ goodId, goodNums: 10 }));
  expect(server.sent(Protocol.C_2_S_SEA_TRADE_START)).toEqual([
    { portId: 0, isDownWind: 0, goods },
  ]);
  expect(port.find('boat/going_text')!.active).toBe(true);
});

test.each<[string, () => void]>([
  ['refuses', () => server.answer(Protocol.S_2_C_SEA_TRADE_START, { ret: 2 })],
  [
    'is back after its answer was lost',
    () => {
      EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
      // Own data without a remaining time end the open order, although no answer to it has come.
      tell({});
    },
  ],
])('when the server %s, the ship lies at the quay and can sail again', async (_, happen) => {
  const port = await openPage(PORT);
  const go = port.find('left_bg/btn_go')!;
  tap(go);
  clock.run(DEPARTURE);
  happen();
  // Long enough for the homecoming of 2 seconds in the second case; a refused ship is moored at
  // once.
  clock.run(3);
  expect(port.find('boat/going_text')!.active).toBe(false);
  const boat = port.find('boat/going_boat')!;
  expect([boat.active, boat.x]).toEqual([true, 0]);
  tap(go);
  clock.run(DEPARTURE);
  // The second request shows that the departure was really reset, not just the picture.
  expect(server.sent(Protocol.C_2_S_SEA_TRADE_START)).toHaveLength(2);
});

test('for gold the fleet sails down wind, unless it has sailed by itself meanwhile', async () => {
  const port = await openPage(PORT);
  const sail = async () => {
    tap(port.find('left_bg/btn_gold_go')!);
    // The question has to be open before it can be confirmed.
    await settle();
    question()!.onConfirm();
    clock.run(1);
  };
  await sail();
  // Arrives one second into the departure. The animation goes on, and at its end the remaining 60
  // seconds keep the order from being sent.
  tell({ remainTime: 60 });
  clock.run(DEPARTURE);
  expect(server.sent(Protocol.C_2_S_SEA_TRADE_START)).toEqual([]);
  // Brings the fleet back to port, so that the same button can be tried again.
  tell({});
  await sail();
  clock.run(DEPARTURE);
  expect(server.sent(Protocol.C_2_S_SEA_TRADE_START)).toMatchObject([{ isDownWind: 1 }]);
});

test('whoever leaves the port while the ship does has sent it out, once', async () => {
  const port = await openPage(PORT);
  tap(port.find('left_bg/btn_go')!);
  clock.run(1);
  // Hiding the port one second into the departure sends the order at once. Showing it again and
  // waiting out the rest must not send another.
  port.active = false;
  expect(server.sent(Protocol.C_2_S_SEA_TRADE_START)).toHaveLength(1);
  port.active = true;
  clock.run(DEPARTURE);
  expect(server.sent(Protocol.C_2_S_SEA_TRADE_START)).toHaveLength(1);
});

test.each([
  ['under way', { remainTime: 60 }, 1e6, [1, 1], '船队还在海上，归航后方可再次出海'],
  ['done for today', { remainVoyageNums: 0 }, 1e6, [1, 1], '今日出海次数已用尽'],
  ['too poor for two holds of one kind', {}, 7_999, [1, 2], '本钱不足：四舱货款须一次付清'],
  ['empty', {}, 8_000, [1, 0], '舱中空空，请先装上货物'],
])('a fleet that is %s stays', async (_, info, money, [goods, steps], reason) => {
  // The pair from the table fills the first two holds; the other two have zero steps and so carry
  // nothing.
  choose([goods, steps, goods, steps, 1, 0, 1, 0]);
  // One kind of goods with a fixed price and currency makes the cost independent of the real
  // table.
  vi.spyOn(StaticData.instance.seaTradeGoods, 'getGoodsByLvl').mockReturnValue([
    { ...StaticData.instance.seaTradeGoods.json[1], ident: 1, costType: 1, costValue: 2000 },
  ]);
  const port = await openPage(PORT);
  // Has to follow openPage, which has just reported a fleet that may sail.
  tell(info);
  role.money = money;
  tap(port.find('left_bg/btn_go')!);
  // The first three cases are stopped at the tap, but an empty fleet is noticed only when the ship
  // is out of sight.
  clock.run(DEPARTURE);
  expect([toasts, server.sent(Protocol.C_2_S_SEA_TRADE_START)]).toEqual([[reason], []]);
  // The static data are shared, so the real goods have to be back for the next test.
  vi.mocked(StaticData.instance.seaTradeGoods.getGoodsByLvl).mockRestore();
});

test('the price of the cargo is red only while the lord cannot pay it', async () => {
  const cost = (await openPage(PORT)).find('left_bg/cost')!;
  const inkWith = (money: number) => {
    role.money = money;
    // Setting the money directly does not redraw the price; the event does.
    EventCenter.instance.emit(EventEnum.CHARACTER_RES_UPDATE);
    return cost.color;
  };
  // The third value shows that the colour also changes back.
  expect([1e6, 0, 1e6].map(inkWith)).toEqual([INK.gold, INK.loss, INK.gold]);
});

// The channel

const ship = (accId: number, name = `船${accId}`) => ({
  ...new SeaShip(),
  accId,
  name,
  level: accId,
  countryId: 1,
});

/** Sends a list of ships, with its length in bytes. */
function load(ships: ReturnType<typeof ship>[], dataLen = 65 * ships.length, cut = 0): void {
  // Records lie one behind the other, 65 bytes each. The stated length may differ from what is
  // really sent, and cut takes bytes off the end.
  const bytes = Buffer.concat(ships.map((one) => pack(SeaShip, one)));
  const pp = new DataBuffer();
  pp.writeBinary([...bytes.subarray(0, bytes.length - cut)]);
  server.answer(Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS, { dataLen }, pp);
  server.answer(Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS_END, {});
  clock.run(1);
}

const rowsOf = (channel: Node) => channel.getComponentsInChildren(ShipItem);
/**
 * Ships at sea whose nodes are switched off do not count as shown.
 */
const shipsAtSea = (channel: Node) =>
  channel.getComponentsInChildren(SeaTradeShip).filter(({ node }) => node.active);
const selectedAtSea = (channel: Node) =>
  shipsAtSea(channel)
    .filter(({ node }) => node.find('ring')!.active)
    .map(({ accId }) => accId);

test('ships are read whole, as far as they are counted, and each lord has one', async () => {
  const channel = await openPage(CHANNEL);
  const names = () => rowsOf(channel).map(({ accName }) => accName);
  // A stated length of 0 means no ships, even though two records follow.
  load([ship(1), ship(2)], 0);
  expect(names()).toEqual([]);
  // The second record starts at byte 65, within the 100, and is read whole; the third would start
  // at 130 and is left out.
  load([ship(1), ship(2), ship(3)], 100);
  expect(names()).toEqual(['船1', '船2']);
  // The last record lacks one byte and is dropped. Ship 1 is renamed in its place, ship 3 is
  // added, and ship 2 stays because no new list was begun.
  load([ship(1, '新船'), ship(3), ship(4)], 195, 1);
  expect(names()).toEqual(['新船', '船2', '船3']);
});

test('a ship stays selected while others come', async () => {
  const channel = await openPage(CHANNEL);
  tap(channel.find('left_bg/btn_pirate')!);
  expect(toasts).toEqual(['请先选中一艘商船']);
  load(Array.from({ length: 12 }, (_, index) => ship(index + 1)));
  tap(rowsOf(channel)[3].node);
  // The same account with a new name replaces the ship in the list, and the selection has to
  // survive that.
  server.answer(Protocol.S_2_C_SEA_TRADE_SHIP_INFO, { ship: ship(4, '四号') });
  clock.run(1);
  expect(rowsOf(channel).flatMap((row) => (row.isSelect ? row.accName : []))).toEqual(['四号']);
  expect(selectedAtSea(channel)).toEqual([4]);
  // The row of the twelfth ship is looked for after scrolling down to it.
  channel.find('left_bg/list')!.getComponent(ScrollView)!.scrollToBottom();
  clock.run(1);
  tap(rowsOf(channel).find(({ accName }) => accName === '船12')!.node);
  // The ring has left ship 4, and no ship shown at sea carries one for ship 12.
  expect(selectedAtSea(channel)).toEqual([]);
});

test('a new list takes the ships off the sea that have come home, and keeps the selection', async () => {
  const channel = await openPage(CHANNEL);
  load([ship(1), ship(2), ship(3)]);
  tap(rowsOf(channel)[2].node);
  // This message begins a new list, so ship 2, which is missing from it, has to vanish.
  server.answer(Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS_BEGIN, {});
  load([ship(3), ship(1)]);
  // Compared as sets, because the order at sea does not matter.
  expect(new Set(shipsAtSea(channel).map(({ accId }) => accId))).toEqual(new Set([1, 3]));
  expect(selectedAtSea(channel)).toEqual([3]);
  // Nobody robs another one because his has come home.
  server.answer(Protocol.S_2_C_SEA_TRADE_LOAD_SHIPS_BEGIN, {});
  load([ship(1), ship(2)]);
  tap(channel.find('left_bg/btn_pirate')!);
  expect([selectedAtSea(channel), toasts]).toEqual([[], ['请先选中一艘商船']]);
  // Sent without beginning a new list, so ship 3 joins the others and is selected again without a
  // tap: the choice outlasted its absence.
  load([ship(3)]);
  expect(selectedAtSea(channel)).toEqual([3]);
});

test('the log names whom the player has helped, and replays what he has robbed', async () => {
  // Replaced, so that no battle opens and the calls can be counted.
  vi.spyOn(role.battle, 'showBattle').mockImplementation(() => {});
  const channel = await openPage(CHANNEL);
  load([ship(OWN), ship(8, '甲<b>'), ship(9)]);
  const press = (name: string) => tap(channel.find(`left_bg/${name}`)!);
  const log = () => channel.find('right_box/log_list/view/content')!.children;
  const lines = () => log().map((line) => line.getComponent(RichText)!.text);
  // Nothing has been tapped yet, but the player's own ship stands first in the list and is the one
  // both buttons refuse.
  press('btn_speed_up');
  press('btn_pirate');
  // Taking the toasts out while comparing leaves the array empty.
  expect(toasts.splice(0)).toEqual(['不能为自己的商船加速', '不可劫掠自己的商船']);

  tap(rowsOf(channel)[1].node);
  press('btn_speed_up');
  // The selection moves to ship 9 before the answer for ship 8 arrives; the log must still name
  // ship 8.
  tap(rowsOf(channel)[2].node);
  server.answer(Protocol.S_2_C_SEA_TRADE_ACCELERATE, { ret: 0 });
  // The angle brackets of the name appear in full width, so that RichText does not read them as a
  // tag.
  expect(lines()).toEqual([`主公为甲＜b＞的商船加速，获得银两${5 * role.level}`]);
  expect(textAt(channel, 'left_bg/speedup_num')).toBe('2');

  press('btn_pirate');
  const course = { ret: 0, objName: '船9', reportId: '24ab', goodId: 1, costType: 1 };
  const loot = { ...course, isRobber: 1, costValue: 300 };
  server.answer(Protocol.S_2_C_SEA_TRADE_ROB, loot);
  expect(role.battle.showBattle).toHaveBeenCalledTimes(1);
  expect(lines()[1]).toContain('主公劫掠了船9的商船，夺得蜀锦，得银两300');
  expect(textAt(channel, 'left_bg/pirate_num')).toBe('1');
  // An unknown result is no success.
  server.answer(Protocol.S_2_C_SEA_TRADE_ROB, { ...loot, ret: 99 });
  // Here the player is the one who was robbed, which uses up none of his own robberies: the count
  // stays at 1.
  server.answer(Protocol.S_2_C_SEA_TRADE_ROB, { ...loot, isRobber: 0 });
  expect(textAt(channel, 'left_bg/pirate_num')).toBe('1');
  // Touching a line of the log opens the battle of its report.
  log()[2].emit('touch-end', undefined as never);
  expect(role.battle.showBattle).toHaveBeenLastCalledWith('24ab');
});

test.each([
  { ret: 0, reportId: '24ab', log: ['主公劫掠船9的商船，被护船水军击退'], left: '1', told: [] },
  { ret: 1, reportId: '0000000000000', log: [], left: '2', told: ['此时无法劫掠这艘商船'] },
])(
  'a robbery without loot, answered with $ret, has failed; without a report nobody has fought',
  async (course) => {
    vi.spyOn(role.battle, 'showBattle').mockImplementation(() => {});
    const channel = await openPage(CHANNEL);
    load([ship(9)]);
    // The single ship is the target without having been tapped.
    tap(channel.find('left_bg/btn_pirate')!);
    const { ret, reportId } = course;
    server.answer(Protocol.S_2_C_SEA_TRADE_ROB, { ret, reportId, isRobber: 1, objName: '船9' });
    const { children: lines } = channel.find('right_box/log_list/view/content')!;
    // More text follows the message in a line, so the part before the first space is compared.
    const log = lines.map((line) => line.getComponent(RichText)!.text.split(' ')[0]);
    expect([log, toasts]).toEqual([course.log, course.told]);
    // Whoever is refused sees how the ships are now.
    expect(server.sent(Protocol.C_2_S_SEA_TRADE_ENTER_PORT)).toHaveLength(course.told.length);
    // A lost fight uses up a robbery, from 2 to 1; a refusal does not.
    expect(textAt(channel, 'left_bg/pirate_num')).toBe(course.left);
  },
);

test('a ship is guarded no longer for being drawn again', async () => {
  const channel = await openPage(CHANNEL);
  load([{ ...ship(1), cdtime: 100 }]);
  clock.run(30, 0.1);
  server.answer(Protocol.S_2_C_SEA_TRADE_SHIP_INFO, { ship: ship(2) });
  clock.run(0.1);
  const [row] = rowsOf(channel);
  // load has run one second and the test 30 more, so 69 of the 100 seconds are left. Drawing the
  // row again from the stored record would start over near 100.
  expect(textAt(row.node, 'time')).toBe('01:09');
});

// The settings

test('the fleet that sails by itself is loaded hold by hold', async () => {
  const setting = () => role.assistant.getSettingInfoById(ASSISTANT_TYPE.SEATRADE)!;
  const { node } = await openView(ViewModule.AUTO_SEA_TRADE_VIEW);
  tap(node.find('panel/switch')!);
  expect(setting().isOpen).toBe(true);
  tap(node.find('panel/set_list/set_2')!);
  await settle();
  const goods = UIManager.instance.getView(ViewModule.AUTO_SEA_GOOD_CHOOSE)!;
  const { children: kinds } = goods.node.find('panel/good_list/view/content')!;
  expect(textAt(kinds[4], 'lock')).toBe('货运码头20级');
  tap(kinds[2]);
  tap(goods.node.find('panel/btn_sure')!);
  // The third hold owns the fifth and sixth number, so kind 3 appears at index 4 and the other
  // holds keep their defaults.
  expect(setting().s1).toEqual([1, 1, 1, 1, 3, 1, 1, 1]);

  // The argument picks the second hold, whose steps are the fourth number.
  const amount = await openView(ViewModule.SEA_GOOD_CHOOSE_NUM, 1);
  const box = amount.node.find('panel/num')!.getComponent(EditBox)!;
  box.text = '18';
  tap(amount.node.find('panel/up')!);
  // The arrows go to the next multiple of 5: 18 rises to 20, and 3 falls to 0.
  expect(box.text).toBe('20');
  box.text = '3';
  tap(amount.node.find('panel/down')!);
  expect(box.text).toBe('0');
  box.text = '99';
  tap(amount.node.find('panel/btn_sure')!);
  // 99 pieces are cut down to 4 steps, the most a hold takes here.
  expect(setting().s1).toEqual([1, 1, 1, 4, 3, 1, 1, 1]);
  // The setting belongs to the shared role and would stay switched on.
  setting().isOpen = false;
});
