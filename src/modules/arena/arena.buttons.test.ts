/*
 * Checks for a table of buttons that tapping one sends the expected request. A row names the
 * button, a function that opens the screen in the right state, and the request. The openers play
 * the server first, because many of these buttons need a rival, a reward, used challenges or
 * enough points before they send anything.
 */
import { findDeep, openTab, role, server, testButtons } from '@test/buttons';
import { tap } from '@test/scene';
import { openView, settle } from '@test/testStage';
import { AchievementStatus } from '@/core/enum/ArenaEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { ArenaShopCategoryView as Category } from '@/modules/arena/shop/ArenaShopCategoryView';
import { ArenaShopGoodsItemView } from '@/modules/arena/shop/ArenaShopGoodsItemView';
import { Protocol } from '@/network/protocol/Protocol';
import { ProtocolAthleticsPlayerInfo } from '@/network/protocol/ProtocolAthletics';

/** Opens the arena with a waiting reward, a number of used challenges and a waiting time. */
const openArena = (challenge_times: number, rest: number) => async () => {
  const window = await openView(ViewModule.ARENA_VIEW);
  // Without a rival there would be no btnChallenge to tap.
  const rival = { ...new ProtocolAthleticsPlayerInfo(), rank: 9 };
  const record = { rank: 10, buy_times: 0, challenge_times, challangers: [rival], battles: [] };
  // The end of the rest is a point in time. As the server time is set to 0 below, a rest of 90
  // ends 90 seconds from then.
  server.answer(Protocol.S_2_C_ENTER_ATHLETICS, { ...record, cd_time: rest, fight_general_id: 0 });
  server.answer(Protocol.S_2_C_ATHLETICS_GET_SERVER_TIME, { server_time: 0 });
  // The rewards travel as JSON text within the answer. One has to wait, as btnReward otherwise
  // opens the panel of the prizes and asks for nothing.
  const reward = JSON.stringify([{ rank: 10, integral: 5, reward: [[1, 100, 1]] }]);
  server.answer(Protocol.S_2_C_ATHLETICS_VIEW_REWARD, { reward });
  clock.run(1, 0.1);
  return window.node;
};

/** An exchange shop, with goods taken up that the player can pay. */
const openExchangeShop = (type: MOUDLE_TYPE) => async () => {
  // Merit here and the points below are plentiful, so that no price stands in the way of a
  // purchase.
  Object.assign(role, { merit: 99_999 });
  const window = await openTab(type);
  await settle();
  const points = { integral: 99_999, exchange_times: 0 };
  server.answer(Protocol.S_2_C_ATHLETICS_GET_INTEGRAL, points);
  clock.run(1, 0.1);
  return window;
};

/** The amount of some goods of the army. */
const openAmount = (category: number) => async () => {
  // The first call only makes the opener, the second one runs it.
  const shop = await openExchangeShop(MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT)();
  const goods = shop.getComponentsInChildren(ArenaShopGoodsItemView);
  // The amount is asked for the goods that were tapped last, so the right category has to be taken
  // up before 'exchange' is tapped.
  goods.find(({ armyResourceType }) => armyResourceType === category)?.onGoodsItemClick();
  tap(findDeep(shop, 'exchange')!);
  // Only the box is returned, so the search for 'confirm' starts inside it.
  return findDeep(shop, 'exchange_box_ui')!;
};

async function openAchievements(): Promise<Node> {
  const arena = await openArena(0, 0)();
  // A finished achievement whose reward is still to be taken, which btnTake needs.
  const reached = { type: 1, ach_id: 1, value: 1, score: 20, state: AchievementStatus.FINISHED };
  server.answer(Protocol.S_2_C_LOAD_ATHLETICS_ACHIEVEMENT_INFO, {
    battle_count: 1,
    best_rank: 0,
    achievement_list: [reached],
  });
  tap(findDeep(arena, 'btn_achievement')!);
  return arena;
}

// The same name may stand in several rows, as 'exchange' and 'confirm' do; the opener makes the
// difference. Five used challenges bring up the button that buys more, and a rest of 90 brings up
// the count-down.
testButtons([
  ['btnChallenge', openArena(0, 0), 'C_2_S_ATHLETICS_CHALLENGE_PLAYER'],
  ['refresh', openArena(0, 0), 'C_2_S_ATHLETICS_CHANGE_PLAYER'],
  ['btn_save', openArena(0, 0), 'C_2_S_ATHLETICS_SAVE'],
  ['btnReward', openArena(0, 0), 'C_2_S_ATHLETICS_DRAW_REWARD'],
  ['btnBuyChallengeTimes', openArena(5, 0), 'C_2_S_ATHLETICS_BUY_TIMES'],
  ['count_down', openArena(1, 90), 'C_2_S_ATHLETICS_COOL_DOWN'],
  [
    'exchange',
    openExchangeShop(MOUDLE_TYPE.MOUDLE_EXCHANGE_INTEGRAL),
    'C_2_S_ATHLETICS_EXCHANGE_ITEM',
  ],
  ['exchange', openExchangeShop(MOUDLE_TYPE.MODULE_EXCHANGE_CREDIT), 'C_2_S_BUY_EQUIPMENT'],
  ['confirm', openAmount(Category.RESOURCE_TYPE), 'C_2_S_CITY_DEFENSE_BATTLE_EXCHANGE_RESOURCE'],
  ['confirm', openAmount(Category.ETCHED_TYPE), 'C_2_S_CITY_DEFENSE_BATTLE_EXCHANGE_ETCHED'],
  ['btnTake', openAchievements, 'C_2_S_REWARD_ATHLETICS_ACHIEVEMEN'],
]);
