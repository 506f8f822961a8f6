/*
 * Plays the server for the ancient city and checks what the model, its windows and the outgoing
 * requests make of it. The helpers enter, goDown, reward and endFight each push one server message
 * into the client; the tests then read the model, the open windows, the toasts and the recorded
 * requests. All tests share one role, one server and one list of toasts, which are set back before
 * each test. Screens and questions load asynchronously, so a test awaits settle before it looks
 * for them, and delayed steps need clock.run.
 */
import { tap } from '@test/scene';
import { openTestStage, openView, question, settle } from '@test/testStage';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  AncientCity,
  AncientMode,
  AncientRewardType,
  AncientShopType,
} from '@/cache/ancient_city/AncientCity';
import { goldGoods, jadeGoods } from '@/cache/ancient_city/merchantGoods';
import { EventCenter } from '@/cache/EventCenter';
import { BattleFailedEnum } from '@/core/enum/BattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ASSISTANT_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, clock, Label, type Node, PageView, RichText } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import { MOST_INSPIRED, priceOfGoods } from '@/rules/ancientCity';
import { getText } from '@/utils/getText';

const { ESCAPE, FINAL, FIND, CHALLENGE, CUR } = AncientRewardType;
const SILVER = { cost_type: REWARD_GOODS_TYPE.COIN, id: 0, value: 900 };

const { role, server, toasts } = await openTestStage();
vi.spyOn(role, 'level', 'get').mockReturnValue(100);

beforeEach(() => {
  Object.assign(role, { vipLevel: 0, gold: 1000 });
  // A new model for each test keeps finds, sales, mode and paid rematches of one test out of the
  // next.
  Object.assign(role, { ancientCity: new AncientCity() });
  city().curCityId = 2;
  enter(0, 0);
  // Cleared last, because the day's data sent by enter could themselves cause requests or toasts,
  // which a test would count as its own.
  server.requests.length = 0;
  toasts.length = 0;
});
afterEach(async () => {
  await settle();
});

/**
 * A function, not a constant: the model is replaced before each test, and a constant would keep
 * hold of an old one.
 */
const city = () => AncientCity.instance;
/**
 * City 1 is passed down to floor 6 and its first-pass reward can be claimed. City 2 has got to
 * floor 2, so city 3 stays closed.
 */
const enter = (used_times: number, extra_times: number) =>
  server.answer(Protocol.S_2_C_ANCIENT_CITY_ENTER, {
    used_times,
    extra_times,
    merchantNum: 6,
    citys: [
      { id: 1, layer: 6, first_pass: 1 },
      { id: 2, layer: 2, first_pass: 0 },
    ],
  });
const goDown = (cur_layer: number, detour_times = 0) =>
  server.answer(Protocol.S_2_C_ANCIENT_CITY_ENTER_SCENE, { detour_times, cur_layer });
const reward = (reward_type: AncientRewardType, rewards = [SILVER]) =>
  server.answer(Protocol.S_2_C_ANCIENT_CITY_GET_REWARD, { reward_type, rewards });
/**
 * Battle type 0 is a fight with a troop; res 0 is a defeat.
 */
const endFight = (isWon: boolean) =>
  server.answer(Protocol.S_2_C_ANCIENT_CITY_BATTLE_RES, { battle_type: 0, res: isWon ? 1 : 0 });

const viewOf = (view: ViewModule) => UIManager.instance.getView(view)?.node;
const sent = () => server.requests.map(([id, values]) => [id, values]);
const textAt = (node: Node, path: string) => node.find(path)!.getComponent(Label)!.text;
/** Agrees, and gives the question. */
async function confirm(): Promise<string> {
  // The box may still be loading after the tap that asked for it. If no question comes at all, the
  // test fails at the next use of box.
  await settle();
  const box = question()!;
  // Read before the confirmation, since the box may be gone after it.
  const texts = box.node.getComponentsInChildren(RichText).map(({ text }) => text);
  box.onConfirm();
  await settle();
  return texts.join();
}

// The model

test.each([
  [0, 3, 5],
  [4, 3, 13],
  [5, 4, 15],
  [11, 4, 27],
  [12, 5, 29],
  [14, 6, 33],
])('VIP %i has %i explorations a day and can buy %i', (vipLevel, explorations, purchases) => {
  role.vipLevel = vipLevel;
  // Nothing is used or bought yet, so both numbers are the full allowance. Purchases are 5 + 2 ×
  // VIP level in these rows, for example 5 + 2 × 14 = 33. The rows 4 and 5, and 11 and 12, stand
  // on both sides of a step in the explorations.
  expect([city().leftTimes, city().leftBuyTimes]).toEqual([explorations, purchases]);
});

test('with none left the player buys one, as long as there are any', async () => {
  enter(4, 0);
  // VIP 0 has 3 explorations and 4 are used: 3 + 0 - 4 = -1, which is not raised to zero. The
  // check returns false even though it opens a question, because the purchase must first be
  // answered by the server.
  expect([city().leftTimes, city().exploreTimesCheck()]).toEqual([-1, false]);
  expect(await confirm()).toContain('<color=#ffcc66>10</c>');
  expect(sent()).toEqual([[Protocol.C_2_S_ANCIENT_CITY_BUY_TIMES, {}]]);
  server.answer(Protocol.S_2_C_ANCIENT_CITY_BUY_TIMES, { extra_times: 7 });
  // Seven bought out of five allowed gives 0 left, not -2. The price has risen from 10 to 15.
  expect([city().buyTimesCost, city().leftBuyTimes]).toEqual([15, 0]);
  // All five purchases are made and all used: 3 + 5 - 8 = 0. With nothing left to buy, a toast
  // comes in place of the question.
  enter(8, 5);
  expect([city().exploreTimesCheck(), toasts.length]).toEqual([false, 1]);
  city().msg.enterSceneReq(2, 1);
  city().msg.enterSceneReq(2, 3);
  // The first request, the purchase, is skipped. Of the two floors, the first is entered with
  // force 1 and the third with force 0.
  expect(sent().slice(1)).toEqual([
    [Protocol.C_2_S_ANCIENT_CITY_ENTER_SCENE, { city_id: 2, layer: 1, force: 1 }],
    [Protocol.C_2_S_ANCIENT_CITY_ENTER_SCENE, { city_id: 2, layer: 3, force: 0 }],
  ]);
});

test.each([
  [CUR, true, 0],
  [CHALLENGE, true, 0],
  [ESCAPE, false, 0],
  [FIND, false, 0],
  [FINAL, false, 1],
])('a reward of type %i: goes on %s, counts %i', (type, goesOn, counted) => {
  goDown(2);
  // Puts 900 silver among the finds before anybody listens, so that the reward under test has
  // something to add to or to clear.
  reward(CUR);
  const heard: unknown[] = [];
  // The listener must still find the floor, even for a reward that ends the exploration: the model
  // has to send the event before it drops sceneData. The exact comparison below also proves that
  // the event comes once.
  const onReward = () => heard.push(city().rewards?.reward_type, city().sceneData?.cur_layer);
  EventCenter.instance.on(EventEnum.ON_ANCIENT_REWARD, onReward, 'test');
  reward(type);
  EventCenter.instance.off(EventEnum.ON_ANCIENT_REWARD, onReward, 'test');
  expect(heard).toEqual([type, 2]);
  // Only the final reward uses up one of the day's explorations; escaping or paying a troop to
  // keep the finds leaves used_times at 0.
  expect([city().sceneData !== null, city().enterData?.used_times]).toEqual([goesOn, counted]);
  // Equal goods are merged into one entry, 900 + 900 = 1800. The rewards that end the exploration
  // leave no finds behind.
  expect(city().found).toEqual(goesOn ? [{ ...SILVER, value: 1800 }] : []);
});

test('each merchant remembers what he has sold, and nobody else does', () => {
  const changes: number[] = [];
  const onChange = ({ num }: { num: number }) => changes.push(num);
  const sell = (num: number) => server.answer(Protocol.S_2_C_ANCIENT_CITY_EXCHANGE, { id: 1, num });
  EventCenter.instance.on(EventEnum.ON_ANCIENT_MERCHANT_CHANGE, onChange, 'test');
  // No merchant has been met yet, so the sale is announced but stored nowhere.
  sell(3);
  expect(city().getExchangedNum(1)).toBe(0);
  server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_MERCHANT, {});
  sell(3);
  sell(5);
  EventCenter.instance.off(EventEnum.ON_ANCIENT_MERCHANT_CHANGE, onChange, 'test');
  // The server sends the total sold so far, while the event carries the difference: 3 without a
  // merchant, then 3, then 5 - 3 = 2.
  expect(changes).toEqual([3, 3, 2]);
  server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_GOLD_MERCHANT, {});
  // Good 1 of the jade merchant stands at 5 by now, but the gold merchant keeps his own count
  // under the same number.
  expect(city().getExchangedNum(1)).toBe(0);
  server.answer(Protocol.S_2_C_ANCIENT_CITY_GOLD_MERCHANT_BUY_ALL, {});
  const sold = goldGoods().map(({ ident }) => city().getExchangedNum(ident));
  expect(sold).toEqual(goldGoods().map(({ qtyLimit }) => qtyLimit));
  // Switching the type back brings up the jade merchant's count again, untouched by the purchase
  // of all gold goods.
  city().meetshopType = AncientShopType.JADE;
  expect(city().getExchangedNum(1)).toBe(5);
});

test('all goods are exchanged only after a question, and only as far as the jade goes', async () => {
  const [first, second] = jadeGoods();
  const price = priceOfGoods(first, first.qtyLimit);
  // One jade short of the full stock of both goods, so the first can be paid and the second
  // cannot.
  role.jade.orangeJade = price + priceOfGoods(second, second.qtyLimit) - 1;
  server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_MERCHANT, {});
  const { node } = await openView(ViewModule.ANCIENT_CITY_MERCHANT);
  tap(node.find('exchange_all')!);
  // The tap alone must not spend anything.
  expect(sent()).toEqual([]);
  expect(await confirm()).toContain(`${price}橙玉`);
  expect(sent()).toEqual([
    [Protocol.C_2_S_ANCIENT_CITY_EXCHANGE, { id: first.ident, num: first.qtyLimit }],
  ]);
});

test('the assistant keeps the one-key settings', () => {
  const setting = role.assistant.getSettingInfoById(ASSISTANT_TYPE.EXPLORE)!;
  expect(city().getConfig()).toMatchObject({ times: 0, silk: 0 });
  const config = city().getConfig();
  Object.assign(config, { times: 4, silk: 3 });
  config.setBuyStrategy(5, true);
  city().saveConfig(config);
  // Strategy 5 is not kept under s5, which holds the silk choice 3; the numbers of strategies and
  // of stored keys differ.
  expect(setting.config).toMatchObject({ s0: 4, s1: false, s5: 3, s8: true });
  expect(city().getConfig()).toEqual(config);
  // Without a stored setting the config falls back to one exploration. The mock serves a single
  // call, so later tests get the real setting again.
  vi.spyOn(role.assistant, 'getSettingInfoById').mockReturnValueOnce(undefined);
  expect(city().getConfig().times).toBe(1);
});

// The passes

test('the passes are numbered over all pages; the chosen one shows what can be done there', async () => {
  const { node } = await openView(ViewModule.ANCIENT_CITY);
  enter(0, 0);
  const pages = node.find('page_view/view/content')!;
  const [one, two, three] = [1, 2, 3].map((at) => pages.find(`page_1/pass_item_${at}`)!);
  const controlsOf = (pass: Node) => pass.find('ancient_city_pass_item/controls')!.active;
  // A pass can be tapped if it is open and not already chosen. At first pass 2 is chosen and pass
  // 3 closed, which leaves pass 1; after the tap passes 1 and 2 change places.
  const canTap = () => [one, two, three].map((pass) => pass.getComponent(Button)!.interactable);
  expect(pages.children.map(({ name }) => name)).toEqual(['page_1', 'page_2']);
  expect(canTap()).toEqual([true, false, false]);
  tap(one);
  expect([city().curCityId, canTap()]).toEqual([1, [false, true, false]]);
  expect([one, two].map(controlsOf)).toEqual([true, false]);
  expect(node.find('ancient_city_head/bar/merchant_times')!.getComponent(RichText)!.text).toContain(
    '>-1<',
  );
  // The other pass is chosen before the answer comes. The answer must therefore be matched by its
  // id, 1, and neither hide the button of the chosen pass instead nor move the choice back.
  tap(one.find('ancient_city_pass_item/controls/claim')!);
  tap(two);
  server.answer(Protocol.S_2_C_ANCIENT_CITY_FIRST_PASS_REWARD, { id: 1 });
  expect(one.find('ancient_city_pass_item/controls/claim')!.active).toBe(false);
  expect(city().curCityId).toBe(2);
  expect(sent().at(-1)).toEqual([Protocol.C_2_S_ANCIENT_CITY_FIRST_PASS_REWARD, { id: 1 }]);
});

test.each([
  [{}, [1]],
  [{ 1: 5 }, [1]],
  [{ 1: 6 }, [1, 2]],
  [{ 1: 7, 3: 0 }, [1, 2, 3]],
])('with the floors %j the passes %j are open', (floors, open) => {
  const citys = Object.entries(floors).map(([id, layer]) => ({
    id: Number(id),
    layer,
    first_pass: 0,
  }));
  const day = { used_times: 0, extra_times: 0, merchantNum: 0 };
  server.answer(Protocol.S_2_C_ANCIENT_CITY_ENTER, { ...day, citys });
  // Floor 6 of a pass opens the next one, floor 5 does not. In the last row pass 3 is open through
  // its own entry, even with floor 0, although pass 2 has none.
  expect([1, 2, 3, 4, 5].filter((ident) => city().isOpen(ident))).toEqual(open);
});

test('a detour makes the next one dearer once, whether or not the next floor comes before the answer', () => {
  const priceAfter = (tellFloor: () => void) => {
    // One detour is already counted. In the second case the next floor brings the new count of 2
    // before the answer, which must then not raise it to 3.
    goDown(2, 1);
    city().msg.detourReq();
    tellFloor();
    server.answer(Protocol.S_2_C_ANCIENT_CITY_DETOUR, {});
    // With two detours counted the price is exactly 40 in both orders of messages: 39 gold is too
    // little, 40 is enough.
    return [39, 40].map((gold) => {
      role.gold = gold;
      return city().canDetour();
    });
  };
  expect(priceAfter(() => {})).toEqual([false, true]);
  expect(priceAfter(() => goDown(3, 2))).toEqual([false, true]);
});

test('the result of a fight leaves time for its report, which may come later', async () => {
  goDown(1);
  server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_NPC, { npc_pos: 0 });
  await openView(ViewModule.ANCIENT_CITY_MEET_NPC);
  endFight(true);
  // After 0.3 seconds the window still holds back its move. It goes out by 1.3 seconds, without
  // waiting for a reward message.
  clock.run(0.3);
  expect(sent()).toEqual([]);
  clock.run(1);
  expect(sent()).toEqual([[Protocol.C_2_S_ANCIENT_CITY_MOVE, { has_secret_room: 0 }]]);
});

test('the window opens at the page of the chosen pass', async () => {
  city().curCityId = 5;
  const { node } = await openView(ViewModule.ANCIENT_CITY);
  const pages = node.find('page_view')!.getComponent(PageView)!;
  const citys = [{ id: 5, layer: 1, first_pass: 0 }];
  const answer = { used_times: 0, extra_times: 0, merchantNum: 6, citys };
  server.answer(Protocol.S_2_C_ANCIENT_CITY_ENTER, answer);
  expect(pages.pageIndex).toBe(1);
  // The player turns the page himself. Fresh data for the day must not throw him back to the
  // chosen pass, so only the first answer may turn the page.
  pages.scrollToPage(0, 0);
  server.answer(Protocol.S_2_C_ANCIENT_CITY_ENTER, answer);
  expect(pages.pageIndex).toBe(0);
});

test('what others drive leaves meetings and rewards to them', async () => {
  await openView(ViewModule.ANCIENT_CITY);
  city().mode = AncientMode.ONKEY;
  goDown(1);
  server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_MERCHANT, {});
  reward(FINAL);
  await settle();
  const { ANCIENT_CITY_EXPLORE, ANCIENT_CITY_MERCHANT, COMMON_REWARD_UI } = ViewModule;
  const views = [ANCIENT_CITY_EXPLORE, ANCIENT_CITY_MERCHANT, COMMON_REWARD_UI];
  expect(views.filter(viewOf)).toEqual([]);
  // Although it opens nothing, the main window still asks for the day's data after the final
  // reward. The one-key run depends on this, as it starts its next exploration when those data
  // arrive.
  expect(sent().at(-1)).toEqual([Protocol.C_2_S_ANCIENT_CITY_ENTER, undefined]);
  // The mode is not set again for this second exploration, and its reward is shown by the main
  // window as usual.
  goDown(1);
  reward(ESCAPE);
  await settle();
  expect(viewOf(COMMON_REWARD_UI)).toBeDefined();
});

// The way through a city

test('a troop that has beaten the player before a link was lost still asks for gold', async () => {
  const { ANCIENT_CITY, ANCIENT_CITY_MEET_NPC } = ViewModule;
  await openView(ANCIENT_CITY);
  goDown(2);
  await settle();
  // The outcome comes while the troop's screen still loads: no other test may open it before this one.
  server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_NPC, { npc_pos: 3 });
  endFight(false);
  // Time and loading are advanced in turns, since the screen has to finish loading before its own
  // delays can run.
  clock.run(1);
  await settle();
  clock.run(1);
  const troop = viewOf(ANCIENT_CITY_MEET_NPC)!;
  expect([troop.find('normal')!.active, troop.find('lose')!.active]).toEqual([false, true]);
});

async function meetTroop(floor: number): Promise<Node> {
  await openView(ViewModule.ANCIENT_CITY);
  goDown(floor);
  await settle();
  server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_NPC, { npc_pos: 3 });
  await settle();
  // Drops the requests made on the way to the troop, so that tests count only their own. Toasts
  // are kept.
  server.requests.length = 0;
  return viewOf(ViewModule.ANCIENT_CITY_MEET_NPC)!;
}

test('whoever wins goes on, and the next floor comes up', async () => {
  const troop = await meetTroop(1);
  expect(troop.find('plate/name')!.getComponent(RichText)!.text).toContain('摸金校尉');
  const places = troop.find('formation/picture')!.children.filter(({ active }) => active);
  expect(places.map(({ name }) => name)).toEqual(['n2', 'n5', 'n7', 'n9']);
  tap(troop.find('normal/btn_3')!);
  endFight(true);
  reward(CUR);
  clock.run(1);
  // The victory and the reward each could lead onwards, as the test of the late report shows for
  // the victory alone. Together they must send one move, or a floor would be skipped or asked for
  // twice.
  expect(sent().map(([id]) => id)).toEqual([
    Protocol.C_2_S_ANCIENT_CITY_ATTACK,
    Protocol.C_2_S_ANCIENT_CITY_MOVE,
  ]);
  expect(viewOf(ViewModule.ANCIENT_CITY_MEET_NPC)).toBeUndefined();
  goDown(2);
  clock.run(4);
  expect(textAt(viewOf(ViewModule.ANCIENT_CITY_EXPLORE)!, 'floor/label')).toBe('第2层');
});

test('an army at the height of its spirits is not inspired further', async () => {
  const troop = await meetTroop(1);
  city().inspire.fill(MOST_INSPIRED);
  // meetTroop does not clear toasts, and the comparison below allows exactly one.
  toasts.length = 0;
  tap(troop.find('inspire/isp_btn')!);
  expect([toasts, question()]).toEqual([[getText('tower.enter.notice10')], null]);
});

test.each([
  [1, false],
  [2, true],
])('a troop of floor %i that has won takes gold: %s', async (floor, canBribe) => {
  const troop = await meetTroop(floor);
  // Leaving the battle without a result must not count as a defeat; the choices before the fight
  // stay.
  EventCenter.instance.emit(EventEnum.BATTLE_SINGLE_EXIT);
  expect(troop.find('normal')!.active).toBe(true);
  endFight(false);
  clock.run(1);
  expect(troop.find('lose')!.active).toBe(true);
  expect(troop.find('lose/btn_2')!.active).toBe(canBribe);
  tap(troop.find('lose/btn_3')!);
  // The first rematch costs 5. askForRematch raises challengeNum before it sends the attack, so
  // the next price, 10, follows from a count of 1.
  expect(await confirm()).toContain('>5<');
  expect([city().challengeNum, sent().length]).toEqual([1, 1]);
  // The troop wins again, after its screen has closed.
  endFight(false);
  clock.run(1);
  await settle();
  const again = viewOf(ViewModule.ANCIENT_CITY_MEET_NPC)!;
  expect([again.find('lose')!.active, textAt(again, 'lose/btn_3/price/num')]).toEqual([true, '10']);
  tap(again.find('lose/btn_3')!);
  await confirm();
  // Agreeing has raised the count to 2. The fight could not start, so the callback given to
  // attackNpcReq takes it back to 1 and the price does not climb.
  server.answer(Protocol.S_2_C_BATTLE_FAILED, { failed_res: BattleFailedEnum.NOT_ENOUGH_SOLDIER });
  expect(city().challengeNum).toBe(1);
});

test('behind the last floor the player repairs the door of a secret room', async () => {
  await openView(ViewModule.ANCIENT_CITY);
  goDown(6);
  await settle();
  // The room is announced before the reward of the floor, because the reward is what makes the
  // client decide where to go next.
  server.answer(Protocol.S_2_C_ANCIENT_CITY_MEET_SECRET_ROOM, { exists: 1 });
  reward(CUR);
  clock.run(1);
  await settle();
  const repair = () => tap(viewOf(ViewModule.ANCIENT_CITY_SECRET_ROOM)!.find('repair')!);
  // The repair costs 5: with 4 gold the tap gives a toast, with 5 it goes through.
  role.gold = 4;
  repair();
  clock.run(6);
  expect(toasts).toEqual([getText('seatrade.nogold')]);
  role.gold = 5;
  repair();
  server.answer(Protocol.S_2_C_ANCIENT_CITY_REPAIR_SECERT_ROOM, {});
  // The answer to the repair leads straight on to floor 7, one below the last regular floor, with
  // no further tap.
  expect(sent().slice(-2)).toEqual([
    [Protocol.C_2_S_ANCIENT_CITY_REPAIR_SECRET_ROOM, {}],
    [Protocol.C_2_S_ANCIENT_CITY_ENTER_SCENE, { city_id: 2, layer: 7, force: 0 }],
  ]);
  goDown(7);
  expect([city().secretRoom, viewOf(ViewModule.ANCIENT_CITY_SECRET_ROOM)]).toEqual([
    null,
    undefined,
  ]);
});

test('a new day brings new explorations, but ends none', async () => {
  await openView(ViewModule.ANCIENT_CITY);
  const asks = () => {
    server.requests.length = 0;
    EventCenter.instance.emit(EventEnum.UPDATE_GAMETIME);
    // Other parts may send requests at the same event, so only those for the day's data are
    // counted.
    return sent().filter(([id]) => id === Protocol.C_2_S_ANCIENT_CITY_ENTER).length;
  };
  expect(asks()).toBe(1);
  goDown(1);
  expect(asks()).toBe(0);
});

test('a lost link neither ends the exploration nor leaves the player before a closed door', async () => {
  await meetTroop(3);
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  expect(sent().map(([id]) => id)).toContain(Protocol.C_2_S_ANCIENT_CITY_MOVE);
  // The server names the same floor again. That closes the troop's screen and frees the button, or
  // the player could not go on.
  goDown(3);
  expect(viewOf(ViewModule.ANCIENT_CITY_MEET_NPC)).toBeUndefined();
  expect(
    viewOf(ViewModule.ANCIENT_CITY_EXPLORE)!.find('controls/go')!.getComponent(Button)!
      .interactable,
  ).toBe(true);
  // Another server says nothing while a troop bars the way.
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  // Nobody answers this time. Within six seconds the client must bring the troop back by itself.
  clock.run(6);
  await settle();
  expect(viewOf(ViewModule.ANCIENT_CITY_MEET_NPC)).not.toBeUndefined();
  // These numbers come only to a player outside the city, so the exploration screen closes. 3 + 1
  // - 2 leaves 2 explorations.
  server.answer(Protocol.S_2_C_ANCIENT_CITY_QUEST_TIMES, { times: 2, extra_times: 1 });
  expect([viewOf(ViewModule.ANCIENT_CITY_EXPLORE), city().leftTimes]).toEqual([undefined, 2]);
});
