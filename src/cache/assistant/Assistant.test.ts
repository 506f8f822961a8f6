/*
 * Drives the assistant, its investments and the fleet through a test server that records requests
 * and lets each test play the answers. The role and its assistant are opened once and shared, so
 * settings and limits left by one test are still there in the next. Settings go in through
 * `receive`, which also restarts the timers of the automatic checks. Tests that depend on those
 * timers fake them, and call `clear` so that no check goes on afterwards.
 */
import { openTestStage } from '@test/testStage';
import { beforeAll, expect, test, vi } from 'vitest';
import { EventCenter } from '@/cache/EventCenter';
import { CDManager } from '@/cache/role/CDManager';
import { tellAside } from '@/core/common/tellAside';
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { clock } from '@/engine';
import { PROTOCOL_STRUCTS, Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_World_Invest } from '@/network/protocol/ProtocolWorld';
import { StaticData } from '@/static_data/StaticData';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import type { Assistant } from './Assistant';

vi.mock(import('@/core/common/tellAside'), () => ({ tellAside: vi.fn() }));

const { FARM, FREEDRAFT, HUNT, INVEST, LEVY, PATROL, SEATRADE } = ASSISTANT_TYPE;

const { role, server } = await openTestStage();
let assistant: Assistant;

beforeAll(() => {
  ({ assistant } = role);
});

/**
 * A string goes out untouched, which lets a test send text that is not JSON.
 */
const receive = (settings: object | string) =>
  server.answer(Protocol.S_2_C_ASSISTANT_SETTING, {
    settingInfo: typeof settings === 'string' ? settings : JSON.stringify(settings),
  });

const sent = () => server.requests.map(([id, values]) => [PROTOCOL_STRUCTS.get(id)?.type, values]);

test('settings come back as the server has sent them; what cannot be read changes nothing', () => {
  // Settings are looked up in a map built from the static table, so an ident without a row there
  // is skipped.
  receive({
    [FREEDRAFT]: { open: 1 },
    [SEATRADE]: { cfg: { s1: [1, 2], new: 0 } },
    999: { open: true },
  });
  // The first and last text make the parser throw, while 'null' parses to null. All three end as
  // an empty object, so the handler has no chore to change.
  for (const text of ['', 'null', '{"2":']) {
    receive(text);
  }
  const hunt = assistant.getSettingInfoById(HUNT);
  // A choice that was never made reads as null but has no key in `config`, so it would not be
  // saved. The 0 set below is a real choice and must not fall back to null.
  expect(hunt?.s0).toBe(null);
  if (hunt) {
    hunt.s0 = 0;
  }
  expect(hunt?.s0).toBe(0);
  assistant.saveSettingData();
  const [[id, request]] = server.requests;
  const { settingInfo } = request as {
    settingInfo: string;
  };
  const saved = JSON.parse(settingInfo);
  expect(id).toBe(Protocol.C_2_S_ASSISTANT_SETTING);
  // Integer keys of an object come back in ascending order, so this also needs the map to hold its
  // idents in ascending order.
  expect(Object.keys(saved).map(Number)).toEqual([...assistant.settingInfoMap.keys()]);
  expect(saved[LEVY]).toEqual({ cfg: {}, open: false });
  // The 1 is kept as it was sent; only a missing or null `open` becomes false.
  expect(saved[FREEDRAFT]).toEqual({ cfg: {}, open: 1 });
  expect(saved[HUNT].cfg).toEqual({ s0: 0 });
  // The unknown choice `new` survives because the whole `cfg` is held and sent back, not just the
  // named choices.
  expect(saved[SEATRADE]).toEqual({ cfg: { s1: [1, 2], new: 0 }, open: false });
  // A chore sent as null is reset, unlike one that is left out, which keeps its settings.
  receive({ [FREEDRAFT]: null });
  expect(assistant.getSettingInfoById(FREEDRAFT)?.isOpen).toBe(false);
});

test('each answer about what is left belongs to its own question, also after a lost link or answer', () => {
  const ask = (...idents: number[]) =>
    assistant.c2sAssistantExeInfo(idents.map((ident) => ({ ident })));
  const answer = (errCodes: number[], err = 0) =>
    server.answer(Protocol.S_2_C_ASSISTANT_EXECUTABLE_INFO, { err, errCodes });
  const limited = () => [...assistant.limitIdMap.keys()];

  // Answers carry codes without idents, so the number of codes picks the question. Three codes fit
  // the first one, and index 1 there is PATROL; two codes then fit the second, where index 0 is
  // FARM.
  ask(LEVY, PATROL, SEATRADE);
  ask(FARM, PATROL);
  answer([0, CHORE_REFUSAL.RESTING, 0]);
  expect([limited(), assistant.getRefusal(PATROL)]).toEqual([[PATROL], CHORE_REFUSAL.RESTING]);
  expect(assistant.checkIsLoadFinish()).toBe(false);
  answer([CHORE_REFUSAL.DONE, 0]);
  expect([limited(), assistant.checkIsLoadFinish()]).toEqual([[FARM], true]);

  // The question with two chores never gets its answer. Three codes match the later one, and the
  // older one is dropped with it, or loading would never count as finished.
  ask(LEVY, PATROL);
  ask(LEVY, PATROL, FARM);
  answer([0, 0, CHORE_REFUSAL.DONE]);
  expect([limited(), assistant.checkIsLoadFinish()]).toEqual([[FARM], true]);

  // Both questions have one chore, so length cannot tell them apart. Unless the relogin forgets
  // LEVY, the code would be put down to it. The character data that follows must leave the new
  // question waiting.
  ask(LEVY);
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  ask(PATROL);
  server.answer(Protocol.S_2_C_LOAD_CHAR_INFO, role.charInfo ?? { counterpart_loc: [] });
  answer([1]);
  expect(limited()).toEqual([PATROL]);
  ask(PATROL);
  // With an error the codes are ignored, but the old limits are still cleared.
  answer([1], 1);
  expect(limited()).toEqual([]);

  // A busy server leaves some questions out.
  ask(LEVY);
  // Once the clock has run on, the LEVY question no longer counts; otherwise it would take this
  // single code as the oldest of that length.
  clock.run(11);
  ask(PATROL);
  answer([1]);
  expect(limited()).toEqual([PATROL]);
});

test('investments begin 15 s after the last settings, and go on until the role leaves', () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'clearTimeout', 'clearInterval'] });
  const settings = { [INVEST]: { open: true } };
  // Steps second by second and gives the one in which the first request was seen, or 0 if 59
  // seconds bring none.
  const secondsUntilSent = () => {
    for (let second = 1; second < 60; second++) {
      vi.advanceTimersByTime(1000);
      if (server.requests.length > 0) {
        return second;
      }
    }
    return 0;
  };
  receive(settings);
  vi.advanceTimersByTime(3000);
  receive(settings);
  // The second settings cancel the first start, so 15 is the 10 s delay plus one gap of 5 s,
  // counted from them. Had the first start survived, it would be 12.
  expect(secondsUntilSent()).toBe(15);
  expect(sent()).toEqual([['C_2_S_WORLD_AREA_INFO', { world_area_id: role.worldAreaId }]]);
  vi.advanceTimersByTime(10_000);
  // The area's values have not come, so both further checks in these 10 s ask for them again.
  expect(server.requests).toHaveLength(3);
  assistant.clear();
  server.requests.length = 0;
  receive(settings);
  vi.advanceTimersByTime(2000);
  // Here the delay is still running, so `clear` has to stop the pending start; the call before had
  // to stop the repeating checks.
  assistant.clear();
  expect(secondsUntilSent()).toBe(0);
  vi.useRealTimers();
});

test('the assistant invests as it was told, when it can be done and paid', () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'clearTimeout', 'clearInterval'] });
  role.world.devValues = [5000, 0, 1_000_000];
  const kinds = Object.values(StaticData.instance.types.getCityDevelopTypes());
  // The price uses the truncated value: 2 * 5000 / 10000 * 3 = 3. Below, 2 silver is therefore too
  // little and 3 is just enough; with 2.7 it would be 4.05.
  kinds[1]!.value = 2.7;
  /** Request for these choices with an amount of silver. */
  const invest = (s0: number | null, s1: number | null, money = 1e6) => {
    receive({ [INVEST]: { open: true, cfg: { s0, s1 } } });
    role.money = money;
    server.requests.length = 0;
    // Exactly the delay and one gap, so a single check runs for these settings.
    vi.advanceTimersByTime(15_000);
    const [, values] = server.requests[0] ?? [];
    const { dev_type, invest_type } = (values ?? {}) as Record<string, number>;
    return values ? [dev_type, invest_type] : null;
  };
  // Choices never made count as 0, the first development and the first kind.
  expect(invest(null, null)).toEqual([0, 0]);
  const done = () => {
    const values = { cur_invest_val: [...role.world.devValues] };
    server.answer(Protocol.S_2_C_INVEST_RES, { ...new Protocol_S2C_World_Invest(), ...values });
  };
  done();
  // Another one is the player's own.
  done();
  // Two answers give one notice, because the first sets the remembered kind back to null.
  expect(vi.mocked(tellAside).mock.calls).toEqual([
    [getText('assistant.invest.done', Formula.devCost(0), '银两')],
  ]);
  expect([invest(0, 1, 2), invest(0, 1, 3)]).toEqual([null, [0, 1]]);
  // Kind 3 is above the highest known one, -1 is below the first, and development 7 has no row.
  expect([invest(0, 3), invest(0, -1), invest(7, 0)]).toEqual([null, null, null]);
  // A kind within the servers' range but beyond the static table falls back to 0, and the setting
  // itself is changed too.
  expect([invest(1, kinds.length), assistant.getSettingInfoById(INVEST)?.s1]).toEqual([[1, 0], 0]);
  // Nothing is left to develop there.
  expect(invest(2, 0)).toBe(null);
  // A running cooldown stops the investment before anything is sent, even the question about the
  // area.
  CDManager.instance.updateCD(CDTimeEnum.DEVELOP, 900);
  expect(invest(0, 0)).toBe(null);
  assistant.clear();
  vi.useRealTimers();
});

test('the fleet sails with its cargo whenever it is at home, as often as it may', () => {
  const info = { remainVoyageNums: 1, remainTime: 0 };
  // Calls the fleet directly, without the timers. A request that has no goods also gives
  // undefined, so that result does not prove silence.
  const sail = (s1: number[] | null) => {
    server.requests.length = 0;
    const setting = assistant.getSettingInfoById(SEATRADE);
    if (setting) {
      setting.s1 = s1;
      role.seaTradeInfo.autoSeaTrade(setting);
    }
    const [, values] = server.requests[0] ?? [];
    return (values as { goods: object[] } | undefined)?.goods;
  };
  expect(sail(null)).toBeUndefined();
  server.answer(Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO, info);
  expect(sail(null)).toEqual(Array(4).fill({ goodId: 1, goodNums: 5 }));
  // The result of the last voyage is needed first.
  expect(sail(null)).toBeUndefined();
  server.answer(Protocol.S_2_C_SEA_TRADE_START, { ret: 2 });
  expect(server.requests).toEqual([[Protocol.C_2_S_SEA_TRADE_LOAD_SELF_INFO, { portId: 0 }]]);
  server.answer(Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO, info);
  expect(sail([2, 9, 0, 0, 999, 1, 0, 2])).toEqual([
    { goodId: 2, goodNums: 20 },
    { goodId: 1, goodNums: 10 },
  ]);
  server.answer(Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO, { ...info, remainTime: 60 });
  expect(sail(null)).toBeUndefined();
  // The voyage ends by the local clock, with no new answer from the server.
  vi.setSystemTime(Date.now() + 60_000);
  expect(sail(null)).toHaveLength(4);
  server.answer(Protocol.S_2_C_SEA_TRADE_LOAD_SELF_INFO, { ...info, remainVoyageNums: 0 });
  expect(sail(null)).toBeUndefined();
  // The next day it may sail again.
  EventCenter.instance.emit(EventEnum.UPDATE_GAMETIME);
  for (const _ of [1, 2]) {
    expect(sail(null)).toBeUndefined();
  }
  // `sail` empties the record first, so the one question about the fleet comes from the call after
  // the relogin.
  EventCenter.instance.emit(EventEnum.RELOGIN_SUCCESS);
  sail(null);
  expect(server.sent(Protocol.C_2_S_SEA_TRADE_LOAD_SELF_INFO)).toEqual([{ portId: 0 }]);
});
