/*
 * Plays the game server to a fresh `Activity` model: `server.answer` delivers messages,
 * `server.requests` collects what the model asks for in return, and `toasts` the lines shown to
 * the player. An activity is told of in two parts, its day record with a value and its offer as
 * JSON text in pieces, and many tests send both before they look at what the model shows. Time
 * stands still unless a test moves it, and `clock.tick` runs what waits for the next frame.
 */
import { openTestStage } from '@test/testStage';
import { beforeEach, describe, expect, it, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { PUSH_GIFT_TYPE } from '@/core/enum/ActivityEnum';
import { ChatMsgType } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  ACTIVITY_TYPE,
  REWARD_GOODS_TYPE as Kind,
  RED_BAG_STATUS_TYPE,
  REWARD_DIALOG_TYPE,
} from '@/core/enum/TypeEnum';
import { clock } from '@/engine';
import { DataBuffer } from '@/network/DataBuffer';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_ActivityInfo } from '@/network/protocol/ProtocolActivity';
import { parseRecord } from '@/network/protocol/ProtocolBase';
import { pack } from '../../../practice/link/codec';
import { Activity } from './Activity';

/**
 * The protocol counts in seconds and `Date.UTC` in milliseconds, hence the division here and the
 * factor 1000 wherever the system time is set.
 */
const START = Date.UTC(2027, 0, 1) / 1000;
const DAY = 86_400;
const SPAN = { startTime: START, endTime: START + 7 * DAY };
const { LOGIN, MAIN_CITY_LEVEL, SUPPRESS } = ACTIVITY_TYPE;

const { role, server, toasts } = await openTestStage();
let model: Activity;

beforeEach(() => {
  vi.setSystemTime(START * 1000);
  model = new Activity();
  // Code that reaches the model through the role must meet the one under test, so the new model
  // replaces that of the previous test.
  Object.assign(role, { activity: model });
  // Sums further down rest on level 60 unless a test sets another one.
  vi.spyOn(role, 'level', 'get').mockReturnValue(60);
  server.requests.length = 0;
  toasts.length = 0;
});

const tellDay = (activityType: ACTIVITY_TYPE, value = 0) =>
  server.answer(Protocol.S_2_C_ACTIVITY_DAY, { ...SPAN, activityType, value });
const tellPiece = (activityType: ACTIVITY_TYPE, index: number, activityInfo: string) =>
  server.answer(Protocol.S_2_C_ACTIVITY_INFO, { ...SPAN, activityType, index, activityInfo });
/**
 * Index 0 marks the last piece, so an offer sent as a single piece is complete at once.
 */
const offer = (activityType: ACTIVITY_TYPE, info: object) =>
  tellPiece(activityType, 0, JSON.stringify(info));

describe('an offer', () => {
  const pieces = ['{"30":["1x0x5"', ',"2x0x1"],', '"50":[]}'];
  const whole = { 30: ['1x0x5', '2x0x1'], 50: [] };
  const tell = (from: number, to: number) => {
    for (const [at, piece] of pieces.entries()) {
      if (at >= from && at < to) {
        // Pieces count down to 0: `tell(0, 2)` sends those with index 2 and 1, and `tell(2, 3)`
        // the one with index 0 that completes the text.
        tellPiece(MAIN_CITY_LEVEL, 2 - at, piece);
      }
    }
  };

  it('is there with its last piece, also when it is sent again', () => {
    for (const _ of [1, 2]) {
      tell(0, 2);
      // In the second round this also shows that the former offer is gone as soon as a new one
      // begins, not when it is complete.
      expect(model.getActivityInfo(MAIN_CITY_LEVEL)).toBeUndefined();
      tell(2, 3);
      expect(model.getActivityInfo(MAIN_CITY_LEVEL)).toEqual(whole);
    }
  });

  it('begins anew after a lost link', () => {
    tellDay(MAIN_CITY_LEVEL);
    tell(0, 2);
    // The day record is told again after a new link. It has to discard the two pieces received so
    // far, or the text would hold them twice and be no JSON.
    tellDay(MAIN_CITY_LEVEL);
    tell(0, 3);
    expect(model.getActivityInfo(MAIN_CITY_LEVEL)).toEqual(whole);
  });

  it('ends with the activity', () => {
    tell(0, 3);
    server.requests.length = 0;
    tellDay(MAIN_CITY_LEVEL, -1);
    expect(model.getActivityInfo(MAIN_CITY_LEVEL)).toBeUndefined();
    expect(model.getActivityDayInfo(MAIN_CITY_LEVEL)?.value).toBe(-1);
    // The end of an activity asks for nothing, while its day record stays with the value -1. A
    // value of 0 brings the activity back, and its offer has to be requested anew.
    expect(server.requests).toEqual([]);
    tellDay(MAIN_CITY_LEVEL);
    expect(server.requests).toEqual([
      [Protocol.C_2_S_ACTIVITY_INFO, { activityType: MAIN_CITY_LEVEL }],
    ]);
  });

  it('ends also when the activity has ended while the link was lost', () => {
    for (const type of [MAIN_CITY_LEVEL, LOGIN]) {
      tellDay(type);
      offer(type, whole);
    }
    EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
    expect(model.getActivityInfo(MAIN_CITY_LEVEL)).toEqual(whole);
    // The second at `endTime` already counts as ended. Both activities fall to -1, and LOGIN
    // returns to 0 because the server tells of it again, while the other stays ended.
    vi.setSystemTime(SPAN.endTime * 1000);
    EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
    tellDay(LOGIN);
    const values = [MAIN_CITY_LEVEL, LOGIN].map((type) => model.getActivityDayInfo(type)?.value);
    expect([values, model.getActivityInfo(MAIN_CITY_LEVEL)]).toEqual([[-1, 0], undefined]);
  });

  it('may be cut within a character', () => {
    const bytes = Buffer.from('{"名":"赤壁"}');
    // The first character takes bytes 2 to 4, the others 8 to 10 and 11 to 13. A cut at 11 falls
    // between two characters, the other cuts within one, so the pieces must be joined as bytes
    // before they are decoded.
    for (const cut of [3, 4, 9, 10, 11, 12]) {
      const halves = [bytes.subarray(0, cut), bytes.subarray(cut)];
      for (const [at, half] of halves.entries()) {
        const message = pack(Protocol_S2C_ActivityInfo, {
          ...SPAN,
          index: 1 - at,
          activityType: MAIN_CITY_LEVEL,
          activityInfo: 'x'.repeat(half.length),
        });
        // Half a character cannot be packed as a string. The message is therefore packed with as
        // many `x` as there are bytes, and the real bytes are then copied over them, at the start
        // of the text field that fills the last 2048 bytes.
        const start = message.length - 2048;
        half.copy(message, start);
        const pp = new DataBuffer(new Uint8Array(message));
        // The buffer goes along with the parsed record, whose string can no longer give back the
        // bytes of a divided character.
        server.answer(Protocol.S_2_C_ACTIVITY_INFO, parseRecord(Protocol_S2C_ActivityInfo, pp), pp);
      }
      expect(model.getActivityInfo(MAIN_CITY_LEVEL), `cut at ${cut}`).toEqual({ 名: '赤壁' });
    }
  });

  it('that makes no sense leaves the others alone', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    tellPiece(MAIN_CITY_LEVEL, 0, '{"30":');
    // `7` is valid JSON but no object, so it has to be refused as well; with the broken text
    // before it that makes the two errors counted below.
    tellPiece(ACTIVITY_TYPE.LOGIN_REWARD, 0, '7');
    offer(SUPPRESS, { reward: [] });
    expect(model.getActivityInfo(MAIN_CITY_LEVEL)).toBeUndefined();
    expect(model.getActivityInfo(ACTIVITY_TYPE.LOGIN_REWARD)).toBeUndefined();
    expect(model.getActivityInfo(SUPPRESS)).toEqual({ reward: [] });
    expect(error).toHaveBeenCalledTimes(2);
    error.mockRestore();
  });

  it('is announced once with all that come together', () => {
    // Flushes what earlier tests have left waiting, which would otherwise be announced to the new
    // listener.
    clock.tick();
    const hear = vi.fn();
    EventCenter.instance.on(EventEnum.ACTIVITY_DAY, hear, 'offers');
    for (const type of [1, 2, 3, 4]) {
      offer(type, {});
    }
    clock.tick();
    clock.tick();
    EventCenter.instance.off(EventEnum.ACTIVITY_DAY, hear, 'offers');
    expect(hear).toHaveBeenCalledTimes(1);
  });
});

test.each([
  [0x500, [true, false, true]],
  [0x7f, [false]],
  [-1 << 8, Array.from({ length: 24 }, () => true)],
])('the status %i tells which rewards are drawn', (status_info, drawn) => {
  const activity_type = MAIN_CITY_LEVEL;
  server.answer(Protocol.S_2_C_ACTIVITY_STATUS_INFO, { status_info, activity_type });
  expect([...model.getActivityRewardStatus(activity_type)]).toEqual([...drawn.entries()]);
});

test('the rebels are beaten one by one', () => {
  server.answer(Protocol.S_2_C_ACTIVITY_DRAW_REWARD, { index: 1 });
  // Without an offer there is nobody to beat, which counts as finished.
  expect(model.isSuppressFinish).toBe(true);
  offer(SUPPRESS, { reward: [1, 2, 3, 4] });
  // The value holds one bit for each rebel. 5 is binary 0101; index 3 adds 8 and makes 13, and
  // index 1 adds 2 and makes 15, which covers the four rewards.
  tellDay(SUPPRESS, 5);
  server.answer(Protocol.S_2_C_ACTIVITY_DRAW_REWARD, { index: 3 });
  expect([model.getActivityDayInfo(SUPPRESS)?.value, model.isSuppressFinish]).toEqual([13, false]);
  server.answer(Protocol.S_2_C_ACTIVITY_DRAW_REWARD, { index: 1 });
  expect([model.isSuppressFinish, model.checkActivityIsShow(SUPPRESS)]).toEqual([true, false]);
});

describe('rewards', () => {
  const { ONCE, ONLINE, OFFLINE } = REWARD_DIALOG_TYPE;
  const due = (rewardType: number, ident: number, leaveTime = 0) =>
    server.answer(Protocol.S_2_C_ONLINE_REWARD_INDEX, { rewardType, ident, leaveTime });
  const claimed = (rewardType: number, ident: number) => {
    // Announcing a reward may itself send requests; emptying the list here leaves those that
    // follow from the claim.
    server.requests.length = 0;
    server.answer(Protocol.S_2_C_ONLINE_REWARD_OK, { rewardType, ident });
    return server.requests.map(([id]) => id);
  };

  it.each([
    ['the next of the first days', ONCE, 5, 5, [Protocol.C_2_S_ONLINE_REWARD_BETA_INDEX], 3],
    ['an older one', ONCE, 5, 3, [], 0],
    ['one that no table has', ONCE, 5, 99, [], 0],
    ['one for staying', ONLINE, 1, 1, [Protocol.C_2_S_ONLINE_REWARD_INDEX], 2],
  ])('%s: what follows a claim', (_, kind, next, ident, requests, lines) => {
    due(kind, next);
    expect(claimed(kind, ident)).toEqual(requests);
    expect(toasts).toHaveLength(lines);
  });

  it('for having been away grow with the time and the level', () => {
    due(OFFLINE, 1, 600);
    claimed(OFFLINE, 1);
    // The second claim finds no reward due any more and has to pass without an error.
    claimed(OFFLINE, 1);
    expect(model.getOnlineRewardIndexData(OFFLINE)).toBeUndefined();
    expect(toasts.length).toBeGreaterThan(0);
    // The answer may be lost with the link.
    due(OFFLINE, 1, 600);
    EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
    expect(model.getOnlineRewardIndexData(OFFLINE)).toBeUndefined();
  });

  it('for the first days can be claimed while fewer are drawn than days are counted', () => {
    expect(model.checkShowOnceReward()).toBe(false);
    due(ONCE, 1);
    server.answer(Protocol.S_2_C_ACTIVITY_NEW_LOGIN_DAY_INFO, { loginDay: 3, days: [1, 2] });
    // Two days are drawn out of three counted, so one is left to claim. Claiming it raises the
    // number drawn to 3.
    expect([model.checkShowOnceReward(), model.loginDay, model.getDayNum]).toEqual([true, 3, 2]);
    claimed(ONCE, 3);
    expect(model.getDayNum).toBe(3);
  });

  // A step counts for levels above it: level 50 still gets step 1, 51 gets step 50, and 320 gets
  // the highest, 100. Level 1 is above no step, so there is neither a reward nor a toast.
  it.each([
    [1, false, []],
    [50, true, [1]],
    [51, true, [50]],
    [320, true, [100]],
  ])('for logging in at level %i', (level, isShown, steps) => {
    vi.spyOn(role, 'level', 'get').mockReturnValue(level);
    const row = (step: number) => [[Kind.COIN, step, 0]];
    offer(LOGIN, {
      limit: { 3: [50, 2], 1: [0, 0] },
      reward: { 1: row(1), 50: row(50), 100: row(100) },
    });
    const { limits, rewards } = model.getLoginRewardDatas();
    expect(model.checkShowLoginReward()).toBe(isShown);
    expect([limits.map(({ rate }) => rate), rewards.map(({ value }) => value)]).toEqual([
      [1, 3],
      steps,
    ]);
    server.answer(Protocol.S_2_C_ACTIVITY_DAILY_REWARD_DRAW, { rate: 2 });
    expect([model.checkShowLoginReward(), toasts.length]).toEqual([false, steps.length]);
  });

  it('of seven days last until all are drawn', () => {
    const type = ACTIVITY_TYPE.SEVENSTAR_LOGIN;
    const shows = () => model.checkShowSevenDay1334();
    tellDay(type);
    expect(shows()).toBe(false);
    offer(type, [
      [Kind.COIN, 0, 5],
      [Kind.GOLD, 0, 1],
    ]);
    const dayData = [
      { day: 1, stat: 1 },
      { day: 2, stat: 0 },
    ];
    server.answer(Protocol.S_2_C_SEVEN_DAYS_LOGIN_REWARD_INFO, { dayData });
    // The offer has two rewards. After the first is drawn the button stays for the second, and
    // then it goes.
    const states = [1, 2].map((day) => {
      server.answer(Protocol.S_2_C_GET_SEVEN_DAYS_LOGIN_REWARD, { day });
      return shows();
    });
    expect([states, toasts.length]).toEqual([[true, false], 2]);
  });
});

test('gifts for money come in the order in which they end', () => {
  const gift = (giftId: number, limitlevel: number, time: number) => ({
    ...{ giftId, limitlevel, time, price: 6, discount: 50, buyCount: 1, giftName: 1 },
    rewards: [[Kind.GOLD, 0, 60]],
  });
  const ids = () => model.curPushGiftMap.get(PUSH_GIFT_TYPE.LEVEL)?.map(({ giftId }) => giftId);
  const bought = (id: number, count = 0) => ({ id, count, startTime: START });
  // Gift 4 has been bought as often as `buyCount` allows, 77 is not in the offer, and 5 is offered
  // but missing here, so none of them can appear among the current gifts.
  const pushGift = [bought(1), bought(2), bought(3), bought(4, 1), bought(77)];
  server.answer(Protocol.S_2_C_ACTIVITY_PUSH_GIFT_INFO, { pushGift });
  expect(ids()).toBeUndefined();
  offer(ACTIVITY_TYPE.PUSH_GIFT, {
    level: [gift(1, 80, 2), gift(2, 60, 2), gift(3, 90, 1), gift(4, 50, 1), gift(5, 40, 1)],
  });
  // The purchases came before the offer and could not be matched with it, so the arrival of the
  // offer has to ask for them again.
  expect(server.requests).toEqual([[Protocol.C_2_S_ACTIVITY_PUSH_GIFT_INFO, undefined]]);
  server.answer(Protocol.S_2_C_ACTIVITY_PUSH_GIFT_INFO, { pushGift });
  // `time` counts hours: gift 3 ends after one, the others after two. Of those, gift 2 with level
  // 60 stands before gift 1 with level 80. After 3601 seconds gift 3 is over.
  expect(ids()).toEqual([3, 2, 1]);
  expect(model.allPushGiftMap.get(PUSH_GIFT_TYPE.LEVEL)).toHaveLength(5);
  vi.setSystemTime((START + 3601) * 1000);
  server.answer(Protocol.S_2_C_ACTIVITY_PUSH_GIFT_INFO, { pushGift });
  expect(ids()).toEqual([2, 1]);
});

test('red packets are told of when they start, also after months and after a sleep', () => {
  const { NOT_OPEN, OPEN_CANT_GET, OPEN_CAN_GET } = RED_BAG_STATUS_TYPE;
  const told: number[] = [];
  EventCenter.instance.on(EventEnum.RED_BAG_STATUS_EVENT, ({ status }) => told.push(status), 'bag');
  // Leaps to a moment, runs one frame and returns a copy of what was told in it, since `told`
  // itself is emptied by the next leap.
  const at = (seconds: number) => {
    told.length = 0;
    vi.setSystemTime((START + seconds) * 1000);
    clock.tick();
    return [...told];
  };
  const packet = [Kind.GOLD, 1000, 20];
  const endTime = START + 99 * DAY;
  const begin = () =>
    server.answer(Protocol.S_2_C_ACTIVITY_INFO, {
      ...{ index: 0, activityType: ACTIVITY_TYPE.HONGBAO, startTime: START, endTime },
      activityInfo: JSON.stringify({ [START + 1000]: packet, [START + 40 * DAY]: packet }),
    });
  begin();
  expect(told).toEqual([OPEN_CANT_GET]);
  expect(at(999)).toEqual([]);
  expect(at(1000)).toEqual([OPEN_CANT_GET, OPEN_CAN_GET]);
  expect(at(1001)).toEqual([]);
  // The clock leaps over the start at day 40, as after a sleep, and the change is told in the
  // first frame afterwards.
  expect(at(41 * DAY)).toEqual([OPEN_CANT_GET]);
  tellDay(ACTIVITY_TYPE.HONGBAO, -1);
  expect([model.redBagStatus, at(42 * DAY)]).toEqual([NOT_OPEN, []]);

  // The player goes to a server without any.
  at(0);
  begin();
  model.destroy();
  // The same moment told two statuses above. A destroyed model must have stopped watching the
  // time, or packets of the former server would be announced on the next one.
  expect(at(1000)).toEqual([]);
});

test.each([
  { level: 19, type: MAIN_CITY_LEVEL, value: 0, buttons: [false, false] },
  { level: 20, type: MAIN_CITY_LEVEL, value: -1, buttons: [true, false] },
  { level: 200, type: ACTIVITY_TYPE.SACRIFICE, value: 0, buttons: [false, false] },
  { level: 250, type: ACTIVITY_TYPE.SACRIFICE, value: 0, buttons: [false, true] },
  { level: 250, type: ACTIVITY_TYPE.PATFACE, value: 0, buttons: [false, false] },
])('at level $level activity $type lets buttons appear', ({ level, type, value, buttons }) => {
  vi.spyOn(role, 'level', 'get').mockReturnValue(level);
  tellDay(type, value);
  offer(type, {});
  expect([model.checkShowActivityBtn(), model.checkShowColorfulBtn()]).toEqual(buttons);
});

test('keys to the chests of the seven stars call for a player who finds the box in the window', () => {
  const activityType = ACTIVITY_TYPE.SEVENSTAR_BOX;
  server.answer(Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD, { activityType, times: 2 });
  const callsFor = (level: number, value: number) => {
    vi.spyOn(role, 'level', 'get').mockReturnValue(level);
    tellDay(activityType, value);
    return model.checkShowActivityHintAll();
  };
  // The two keys are told of once and are kept while level and value change, so the order of the
  // calls shows that a value of -1 hides the hint without losing them.
  expect([callsFor(20, -1), callsFor(20, 0), callsFor(19, 0)]).toEqual([false, true, false]);
});

test('what others are called acts as no markup in the chat', () => {
  const line = { acc_id: 7, name: '<b>', server_id: '1" on', wish_type: 1 };
  server.answer(Protocol.S_2_C_LATERN_PLAYER_INFO, line);
  const [said] = role.chatMgr.getMsgByChannel(ChatMsgType.CHAT_ALL).slice(-1);
  // The name must not open a tag, and the quote in the server id must not end the `param`
  // attribute early, or the rest of the id would be read as markup.
  expect(said.s_content).toMatch(/^<color=#00FFB4>&lt;b&gt;<\/c>.*param="25,7,1&quot; on"/);
});

test('what has been found counts for each level only when it is a resource', () => {
  const found = (cost_type: number, value: number, num: number) => ({ cost_type, value, num });
  server.answer(Protocol.S_2_C_ACTIVITY_DAY_ITEM_DROP, {
    item_res_ary: [found(Kind.COIN, 1, 2), found(Kind.ATTSTONE, 1, 2), found(Kind.COIN, 0, 2)],
  });
  // Two coins with value 1 count for each of the 60 levels, which makes 120. ATTSTONE is no such
  // resource, and coins with value 0 are not multiplied, so both stay at 2.
  expect(toasts.map((text) => Number(text.split('*')[1]))).toEqual([120, 2, 2]);
});
