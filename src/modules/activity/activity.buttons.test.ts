/*
 * Lists the buttons of the activity windows with the request that belongs to each. Every entry has
 * a function that brings a window into a state where its button can be used, and returns the node
 * in which to look for it. The helpers above the table play the server: they open the window first
 * and then send the messages that some panels need before they have a row or an active button.
 */
import { beginActivity } from '@test/beginActivity';
import { openTab, server, testButtons } from '@test/buttons';
import { openView } from '@test/testStage';
import { vi } from 'vitest';
import { KeepAlive } from '@/cache/connection/KeepAlive';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { clock, type Node } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';

/** An activity whose first step the player has reached, which some tell in a message of their own. */
const openActivity =
  (activityType: ACTIVITY_TYPE, tell = () => {}, first: object = ['1x0x5']) =>
  async () => {
    // The single step has key 1 and the day record value 1, so panels that compare the two find
    // the step just reached.
    beginActivity(server, activityType, { 1: first }, { value: 1 });
    const { node } = await openView(ViewModule.COMMON_ACTIVITY_VIEW, activityType);
    // Has to follow the opening, because some panels take these messages themselves and must exist
    // to hear them.
    tell();
    return node;
  };

/**
 * One gold spent meets the step of one gold, and `ret` 0 leaves it unclaimed.
 */
const tellSpending = () =>
  server.answer(Protocol.S_2_C_LOAD_CONSUME_REWARD, { cost: 1, consumes: [{ gold: 1, ret: 0 }] });

function tellPayments(): void {
  // `reward_info_len` is the number of characters in `reward_info`: "1x0x5" has 5.
  const step = { gold: 1, is_draw: 0, reward_info_len: 5, reward_info: '1x0x5' };
  server.answer(Protocol.S_2_C_PAY_ACTIVITY_LOAD, { total_gold: 1, pay_activity_info: [step] });
}

/**
 * Before the colon stands the gold of the step, after it the rewards. The single state 0 gives the
 * row a button to claim with.
 */
const tellPayment = () =>
  server.answer(Protocol.S_2_C_ACTIVITY_PAY_REWARD, {
    reward_info: '1:1x0x5',
    receive_info: '0',
  });

const tellFestival = () =>
  server.answer(Protocol.S_2_C_LOAD_FESTIVAL_INFO, { current_gift_count: 2 });

/** Lunch is over. */
function tellEvening(): void {
  // Built in local time and turned from milliseconds into seconds, the unit of `serverUTCTime`.
  const evening = new Date(2027, 0, 1, 19).getTime() / 1000;
  vi.spyOn(KeepAlive.instance, 'serverUTCTime', 'get').mockReturnValue(evening);
  // The panel looks at the hour once a second, so the dinner button wakes up only after this step
  // of the clock.
  clock.run(1);
}

async function openServerEvent(): Promise<Node> {
  const node = await openTab(MOUDLE_TYPE.MODULE_ACTIVITY);
  const event = { activityType: 1, remainTime: 60, times: [] };
  server.answer(Protocol.S_2_C_LOAD_PLAYER_ACTIVITY_INFO, event);
  return node;
}

async function openWeek(): Promise<Node> {
  const { node } = await openView(ViewModule.DRAW_SEVEN_VIEW);
  // The four tasks share one value, and the empty `drawTaskNum` below says that nothing has been
  // drawn, so both buttons tested with this window have something to claim.
  const SevenTask = [11, 12, 13, 14].map((id) => ({ id, value: 5 }));
  server.answer(Protocol.S_2_C_SEVEN_TASK_INFO, { endTime: 2 ** 31, day: 1, SevenTask });
  server.answer(Protocol.S_2_C_DRAW_SEVEN_TASK_NUM_INFO, { drawTaskNum: [] });
  return node;
}

// Several entries look for the same name `btn`; what tells them apart is the window opened. The
// exchange passes `undefined` to keep the default `tell`, and its offer has no `require`, so the
// bag may be empty.
testButtons([
  ['btn', openActivity(ACTIVITY_TYPE.MAIN_CITY_LEVEL), 'C_2_S_ACTIVITY_LV_TARGET_REWARD'],
  ['btn', openActivity(ACTIVITY_TYPE.LOGIN_REWARD), 'C_2_S_ACTIVITY_LOGIN_DAY_REWARD'],
  ['exchange_btn', openServerEvent, 'C_2_S_DRAW_ACTIVITY_REWARD'],
  ['get', openWeek, 'C_2_S_DRAW_SEVEN_REWARD'],
  ['draw_seven_task_item', openWeek, 'C_2_S_DRAW_SEVEN_TASK_NUM_REWARD'],
  ['btn', openActivity(ACTIVITY_TYPE.PRESTIGE), 'C_2_S_ACTIVITY_PRESTIGE_TARGET_REWARD'],
  ['btn', openActivity(ACTIVITY_TYPE.TOWER_RANK), 'C_2_S_ACTIVITY_TOWER_RANK_REWARD'],
  ['btn', openActivity(ACTIVITY_TYPE.EPIPHANY), 'C_2_S_GET_EPIPHANY_REWARD'],
  ['btn', openActivity(ACTIVITY_TYPE.CONSUME_NEW, tellSpending), 'C_2_S_GET_CONSUME_REWARD'],
  ['btn', openActivity(ACTIVITY_TYPE.ACCUMULATE, tellPayments), 'C_2_S_PAY_ACTIVITY_DRAW_REWARD'],
  ['btn', openActivity(ACTIVITY_TYPE.SINGLE_PAY, tellPayment), 'C_2_S_ACTIVITY_PAY_REWARD_RECEIVE'],
  ['draw', openActivity(ACTIVITY_TYPE.FESTIVAL, tellFestival), 'C_2_S_DRAW_FESTIVAL_GIFT'],
  [
    'confirm_dinner',
    openActivity(ACTIVITY_TYPE.TIMING_SALARY, tellEvening),
    'C_2_S_TIMEING_SALARY',
  ],
  [
    'btn',
    openActivity(ACTIVITY_TYPE.SEA_EXCHANGE, undefined, { reward: { 1: [5] }, count: 1 }),
    'C_2_S_SEA_FEST_EXCHANGE_GIFT',
  ],
]);
