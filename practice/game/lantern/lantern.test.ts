/*
 * Plays the lantern festival through its messages on a faked clock. One test uses up the ordinary
 * wishes and reads the letters they bring; the other earns a senior lantern by helping simulated
 * lords, and then has its wish lifted by them.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LaternEnum } from '@/core/enum/EventBattleEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type {
  Protocol_S2C_LaternInfo,
  Protocol_S2C_LaternPlayerInfo,
} from '@/network/protocol/ProtocolActivity';
import lantern from './lantern.feature';

const { ORDINARY, SENIOR } = LaternEnum;
/** Milliseconds that a lantern takes without help. */
const RISE = 8 * 60_000;
const PAUSE = 45_000;

beforeEach(() => {
  vi.stubEnv('PRACTICE_ACTIVITIES', 'all');
  // The fixed start gives each run the same date. It is also far enough from zero for the first
  // call for help to come without a wait.
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout'], now: 10 ** 12 });
});
afterEach(() => {
  vi.unstubAllEnvs();
  vi.useRealTimers();
});

function goThere() {
  const game = play([lantern], true);
  const { ask, player } = game;
  const info = () =>
    ask(Protocol.C_2_S_LATERN_INFO, {}).get(Protocol.S_2_C_LATERN_INFO) as Protocol_S2C_LaternInfo;
  /** Whether a wish has been made, and the gold that it has cost. */
  const wish = (select: LaternEnum, index = 0) => {
    const before = player.goods.get(Kind.GOLD);
    const answer = ask(Protocol.C_2_S_LATERN_SELECT, { select, index });
    const { wish_type } = answer.get(Protocol.S_2_C_LATERN_INFO) as Protocol_S2C_LaternInfo;
    // The kind is the one on its way after the request, so a refusal shows 0 only if no earlier
    // wish is still rising. The price is the gold that is gone.
    return [wish_type, before - player.goods.get(Kind.GOLD)];
  };
  return { ...game, info, wish };
}

test('four wishes reach the moon one after the other, and what they were for comes by letter', () => {
  const { player, info, wish } = goThere();
  const letters = () => player.mailbox.mails.map(({ goods }) => goods);
  expect(wish(ORDINARY, 99)).toEqual([0, 0]);
  // Five attempts for four wishes: the last finds no price left and must change nothing.
  const costs = [2, 2, 2, 2, 2].map((index) => {
    const cost = wish(ORDINARY, index);
    // A second wish during the first is refused without payment.
    expect(wish(ORDINARY)[1]).toBe(0);
    vi.advanceTimersByTime(RISE);
    // Arrival is noticed only when the state is told. Without this request the next wish would
    // merely deliver the letter and be refused itself.
    info();
    return cost;
  });
  expect(costs).toEqual([...[0, 50, 100, 100].map((price) => [ORDINARY, price]), [0, 0]]);
  expect(letters()).toEqual(Array(4).fill([{ costType: Kind.PURPLE_JADE, value: 75 }]));
});

test('who has helped five others can make a great wish, which lords help to rise', () => {
  const { ask, info, wish, listen } = goThere();
  const calls: number[] = [];
  // Collects the callers in order, as each answer depends on the id that was just sent.
  listen((id, values) => {
    if (id === Protocol.S_2_C_LATERN_PLAYER_INFO) {
      calls.push((values as Protocol_S2C_LaternPlayerInfo).acc_id);
    }
  });
  const help = (acc_id: number) =>
    ask(Protocol.C_2_S_LATERN_ASSIST, { acc_id, server_id_len: 0, server_id: '' }).get(
      Protocol.S_2_C_LATERN_ASSIST,
    );
  expect(wish(SENIOR)).toEqual([0, 0]);
  for (let helped = 1; helped <= 5; helped++) {
    // A new call comes only after the pause, and the keep-alive message is what triggers it.
    vi.advanceTimersByTime(PAUSE);
    ask(Protocol.C_2_S_KEEP_ALIVE, {});
    expect(help(calls.at(-1)!)).toEqual({ ret: 0, assist_num: helped });
  }
  // This call has been answered already, so the help is refused and the count stays at 5.
  expect(help(calls[0])).toEqual({ ret: 1, assist_num: 5 });
  expect(wish(SENIOR)).toEqual([SENIOR, 0]);
  ask(Protocol.C_2_S_LATERN_ASSIST_REQ, {});
  vi.advanceTimersByTime(5000);
  // The senior lantern is used up and counted, and its wish is still on the way.
  expect(info()).toMatchObject({ class_num: 0, use_class: 1, cd_time: 1 });
  // One help is worth 10 points, so at least one lord must have come.
  expect(info().wish_point).toBeGreaterThanOrEqual(10);
});
