/*
 * Checks daily tasks, chests, the check-in and the change of day through the client's requests.
 * Deeds are added to the player directly, and the purse is compared with what he had at the start.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_VitalityInfo } from '@/network/protocol/ProtocolVitality';
import { endOf } from '../time';
import vitality from './vitality.feature';

test('tasks and chests are paid once a day, doubled for gold', () => {
  const { player, ask } = play([vitality]);
  const amounts = () => [Kind.COIN, Kind.GOLD].map((kind) => player.goods.get(kind));
  const [coins, gold] = amounts();
  const purse = () => [amounts()[0] - coins, amounts()[1] - gold];
  const claim = (ident: number) => ask(Protocol.C_2_S_VITALITY_TASK_REWARD, { ident });
  const open = () => ask(Protocol.C_2_S_VITALITY_TAKE_REWARD, { credit: 20 });
  // Nothing has been forged yet, so the claim must pay nothing.
  claim(8);
  expect(purse()).toEqual([0, 0]);

  player.deeds.add('forge', 5);
  ask(Protocol.C_2_S_TASK_SELECT_DOUBLE_REWARD, { ident: 1 });
  expect(claim(8).get(Protocol.S_2_C_VITALITY_TASK_REWARD)).toEqual({ ident: 8 });
  claim(8);
  // The task pays 3000 coins, twice for 20 gold; the second claim neither pays nor costs anything.
  expect(purse()).toEqual([6000, -20]);
  // The credit of one task is still below the 20 that this chest needs.
  open();
  expect(purse()).toEqual([6000, -20]);

  player.deeds.add('victory', 10);
  ask(Protocol.C_2_S_TASK_SELECT_DOUBLE_REWARD, { ident: 0 });
  claim(3);
  open();
  // The first chest has bit 1, and opening it again must not change that.
  expect(open().get(Protocol.S_2_C_VITALITY_INFO)).toMatchObject({ credit: 35, rewardTaken: 1 });
  expect(purse()).toEqual([7000, -15]);
});

test('one check-in a day, with its prize', () => {
  const { player, ask } = play([vitality]);
  const gold = player.goods.get(Kind.GOLD);
  const sign = () => ask(Protocol.C_2_S_VITALITY_CHECKIN, {}).get(Protocol.S_2_C_VITALITY_INFO);
  expect(sign()).toMatchObject({ checkinDays: 1, checkinRewardTaken: 1, needCheckin: 0 });
  // A second check-in on the same day must not add to the 20 gold.
  sign();
  expect(player.goods.get(Kind.GOLD)).toBe(gold + 20);
});

test('who plays on past midnight has logged in on the new day, too', () => {
  const { ask, logIn } = play([vitality]);
  const logins = () => {
    const info = ask(Protocol.C_2_S_VITALITY_LOAD, {}).get(Protocol.S_2_C_VITALITY_INFO);
    return (info as Protocol_S2C_VitalityInfo).VitalityItem;
  };
  logIn();
  expect(logins()).toMatchObject([{ num: 1 }]);
  vi.setSystemTime(endOf(86_400));
  // The count starts anew with the day. Without a new login the task would stand at 0 and be
  // missing from the list.
  expect(logins()).toMatchObject([{ num: 1 }]);
});
