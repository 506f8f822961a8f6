/*
 * Plays attacks, conquests and the use of resource points in one area, with several features
 * working together. enter() puts the player among the lords there, since conquest needs a shared
 * area. Lords and points are not fixed beforehand: each test reads a page and picks a fitting name
 * or slot. Time is moved by setting the system clock, on which an hour of the game passes in a
 * minute.
 */
import { play } from '@test/playFeatures';
import { expect, test, vi } from 'vitest';
import { BattleFailedEnum } from '@/core/enum/BattleEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type {
  Protocol_S2C_AreaCityInfo,
  Protocol_S2C_AreaPartLoad,
} from '@/network/protocol/ProtocolArea';
import type {
  Protocol_S2C_Plunder_Res,
  Protocol_S2C_Res_Occupancy_Info,
  Protocol_S2C_ResOwnerInfo,
} from '@/network/protocol/ProtocolResource';
import formations from '../formation/formations.feature';
import protection from '../protect/protection.feature';
import areaCities from './areaCities.feature';
import areaResources from './areaResources.feature';
import playerFights from './playerFights.feature';

/** Id of 武陵, where the strongest lords live, including the player. */
const AREA = 40;

function enter() {
  const game = play([formations, areaCities, areaResources, playerFights, protection], true);
  game.player.info.world_area_id = AREA;
  return game;
}

test('lords stand on the pages of their area, can be beaten once, and become vassals', () => {
  const { player, ask, lords } = enter();
  const page = ask(Protocol.C_2_S_AREA_PARTLOAD, { area_id: AREA, part_id: 1 });
  const { areaInfos } = page.get(Protocol.S_2_C_AREA_REQUEST_PARTLOAD) as Protocol_S2C_AreaPartLoad;
  // Fifteen different places show that no two of them share a spot.
  expect(new Set(areaInfos.map(({ seq_no }) => seq_no)).size).toBe(15);
  // The country alone separates possible vassals from enemies: true gives lords of the player's
  // country, false all others.
  const names = (isAlly: boolean) =>
    areaInfos
      .filter(({ country_type }) => (country_type === player.info.country_id) === isAlly)
      .map(({ playerName }) => playerName);

  const [enemy] = names(false);
  const attack = () =>
    ask(Protocol.C_2_S_REQUEST_BATLE_PVP, { attacked_name_len: 0, attacked_name: enemy });
  const orders = player.goods.get(Kind.ORDERS);
  expect(attack().has(Protocol.S_2_C_BATTLE_RES)).toBe(true);
  // An attack costs one order.
  expect(player.goods.get(Kind.ORDERS)).toBe(orders - 1);
  // The attacked lord gets a letter too, and it must name the player as the raider.
  const [letter] = lords().find(({ name }) => name === enemy)!.mailbox.mails;
  expect(letter.content).toContain(player.name);
  // The first attack left the city protected, so the second one is refused.
  expect(attack().get(Protocol.S_2_C_BATTLE_FAILED)).toEqual({
    failed_res: BattleFailedEnum.IN_PROTECTTIME,
  });

  // Removes the waiting time left by the first attack, which would otherwise hold up the conquest.
  player.countdowns.delete(CDTimeEnum.MILITARY);
  const [player_name] = names(true);
  const lord = { area_id: AREA, page_id: 1, seq_no: 0, name_len: 0, player_name };
  const conquer = () => ask(Protocol.C_2_S_CONQUER_CHARAC, lord).get(Protocol.S_2_C_CONQUER_RES);
  // The second attempt fails because the lord is already a vassal of the player.
  expect([conquer(), conquer()]).toEqual([{ ret: 0 }, { ret: 1 }]);
  const city = { world_area_id: AREA, area_zone_index: 1, zone_index: 0, name_len: 0, player_name };
  const details = ask(Protocol.C_2_S_AREA_CITYINFO, city).get(Protocol.S_2_C_AREA_ZONE_INFO);
  expect((details as Protocol_S2C_AreaCityInfo).master_info.majesty_name).toBe(player.name);
});

test('a free point is taken for an order, doubled for silver, and another one plundered once', () => {
  const { player, ask, logIn } = enter();
  const at = (seq_no: number) => ({ area_id: AREA, page_id: 1, seq_no });
  const holderOf = (slot: number) =>
    (
      ask(Protocol.C_2_S_REQUEST_RES_OWNER_INFO, at(slot)).get(
        Protocol.S_2_C_RES_OWNER_INFO,
      ) as Protocol_S2C_ResOwnerInfo
    ).owner_name;
  const slots = Array.from({ length: 20 }, (_, slot) => slot);
  // Both slots are chosen before anything is taken, so the held one belongs to somebody from the
  // start.
  const free = slots.find((slot) => !holderOf(slot))!;
  const held = slots.find((slot) => holderOf(slot))!;

  ask(Protocol.C_2_S_REQUEST_OOCCUPY_RES, at(free));
  expect(holderOf(free)).toBe(player.name);
  const silver = player.goods.get(Kind.COIN);
  const double = () =>
    ask(Protocol.C_2_S_DOUBLE_RES_PRODUCT, at(free)).get(Protocol.S_2_C_DOUBLE_RES_PRODUCT);
  expect([double(), double()]).toEqual([{ ret: 0 }, { ret: 1 }]);
  // The price of 500 is gone once only: the refused second request cost nothing.
  expect(silver - player.goods.get(Kind.COIN)).toBe(500);
  ask(Protocol.C_2_S_REQUEST_ABANDON_RES, at(free));
  expect(holderOf(free)).toBe('');

  const plunder = () =>
    ask(Protocol.C_2_S_PLUNDER_RES, at(held)).get(
      Protocol.S_2_C_PLUNDER_RES,
    ) as Protocol_S2C_Plunder_Res;
  const loot = plunder();
  expect([loot.ret, loot.plunderNums, loot.resBenifit > 0]).toEqual([0, 1, true]);
  // The point is guarded after the first plunder, so the refusal brings no loot and the day's
  // count stays at 1.
  expect(plunder()).toMatchObject({ ret: 1, plunderNums: 1, resBenifit: 0 });

  // A day of the game in milliseconds: 24 hours of one minute each.
  const day = 24 * 60 * 1000;
  // Logs in now and a day later; the number goes from 1 to 0 because the daily counter has started
  // again.
  const counts = [0, day].map((later) => {
    vi.setSystemTime(Date.now() + later);
    logIn();
    return player.info.plunder_nums;
  });
  vi.useRealTimers();
  expect(counts).toEqual([1, 0]);
});

test('a lord may take another point as soon as the time on his own is over', () => {
  const { ask } = enter();
  // Each call moves the clock on from where the last one left it, so the minutes add up; 0 just
  // asks for the count.
  const countAfter = (minutes: number) => {
    vi.setSystemTime(Date.now() + minutes * 60 * 1000);
    const { farmResOccupyNum, silverResOccupyNum } = ask(Protocol.C_2_S_RES_OCCUPANCY_INFO, {}).get(
      Protocol.S_2_C_RES_OCCUPANCY_INFO,
    ) as Protocol_S2C_Res_Occupancy_Info;
    return farmResOccupyNum + silverResOccupyNum;
  };
  const before = countAfter(0);
  // Tries slot after slot, as a held point may be refused or the fight lost, and stops as soon as
  // the count has changed.
  for (let seq_no = 0; seq_no < 20 && countAfter(0) === before; seq_no++) {
    ask(Protocol.C_2_S_REQUEST_OOCCUPY_RES, { area_id: AREA, page_id: 1, seq_no });
  }
  // An hour takes a minute.
  expect(countAfter(5)).toBe(before + 1);
  // Seven minutes after the capture the time on the point is over.
  vi.setSystemTime(Date.now() + 2 * 60 * 1000);
  const news = () =>
    ask(Protocol.C_2_S_KEEP_ALIVE, { time: 0 }).has(Protocol.S_2_C_UPDATE_RES_NUMS);
  // The order matters: asking for the count also releases expired points, so the keep-alive
  // requests must come first. Only the first of them brings the news.
  expect([news(), news(), countAfter(0)]).toEqual([true, false, before]);
  vi.useRealTimers();
});
