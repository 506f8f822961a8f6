/*
 * Plays a lord through two seasons with the entry and taxes features and checks when his taxes can
 * be claimed. Time moves only through pass(), so the steps build on each other and their order
 * matters.
 */
import { enterRealm } from '@test/enterRealm';
import { expect, test } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import entry from './entry.feature';
import taxes from './taxes.feature';

const MINUTE = 60_000;

test('taxes come once for each war, the last ones with the reckoning of the season', () => {
  const { act, pass, realm, player } = enterRealm(entry, taxes);
  const waitForSeason = (rest: number) =>
    pass(realm.calendar.seasonAt(Date.now()).end - rest - Date.now());
  const claim = () => {
    // Measures the gold gained, so a refused claim counts as 0.
    const gold = player.goods.get(Kind.GOLD);
    act(Protocol.C_2_S_NEWWORLD_GET_CITY_REWARD, {});
    return player.goods.get(Kind.GOLD) - gold;
  };
  const letters = () => player.mailbox.mails.map(({ goods = [] }) => goods.length);

  expect(claim(), 'before its end').toBe(0);
  pass(realm.calendar.warAt(Date.now()).end + MINUTE - Date.now());
  expect(claim()).toBeGreaterThan(0);
  expect(claim()).toBe(0);
  waitForSeason(MINUTE);
  expect(letters()).toEqual([]);
  pass(2 * MINUTE);
  expect(letters()).toEqual([1]);
  expect(claim(), 'they came with the letter').toBe(0);

  waitForSeason(MINUTE);
  // This claim by hand leaves nothing for the letter, which still comes but with 0 goods.
  expect(claim()).toBeGreaterThan(0);
  pass(2 * MINUTE);
  expect(letters()).toEqual([1, 0]);
});
