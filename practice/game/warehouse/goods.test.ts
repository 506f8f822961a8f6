/*
 * Changes one amount of each kind of goods, sends the message for that kind and compares the
 * client's count with the player's. A small feature hands out send, so the test can send messages
 * itself.
 */
import '@/cache/role/roleModels';
import { joinPractice } from '@test/joinPractice';
import { expect, test } from 'vitest';
import { Account } from '@/cache/account/Account';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { screen } from '@/engine';
import { fillStaticData } from '@/static_data/fillStaticData';
import type { Service } from '../feature';
import { messageOf, tellStore } from '../messages';

test('the bag follows every message that tells an amount', () => {
  fillStaticData();
  screen.root.addComponent(UpdateManager);
  let send!: Service['send'];
  const { player, settle } = joinPractice(
    [
      (_player, service) => {
        ({ send } = service);
      },
    ],
    true,
  );
  const { role } = Account.get();
  role.resetVars();
  tellStore(player, send);
  settle();
  const { goods } = player;
  // Collects the kinds whose count is out of date, so a failure names them all at once.
  const old = goods.kinds.filter((kind) => {
    const [[thing]] = goods.thingsOf(kind);
    goods.add(kind, 1, thing);
    messageOf(kind)(player, send);
    settle();
    return role.material.getResourceCount(kind, thing) !== goods.get(kind, thing);
  });
  expect(old).toEqual([]);
});
