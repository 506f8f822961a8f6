/*
 * Gives food for a harvest request if the fields are ripe, a harvest is left today and the stores
 * have room. A successful harvest uses up one of the day's number and starts the countdown anew
 * before the answer is sent, so the answer carries the new waiting time. A refusal changes
 * nothing.
 */
import { BuildEnum } from '@/core/enum/BuildEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { capacityForFood, foodOfHarvest } from '@/rules/stores';
import { TechId } from '@/rules/technology';
import { feature } from '../feature';
import { tellCountdowns } from '../role/countdowns';
import { shareOfTech } from '../technology/technologies';
import { endOf, secondsUntil } from '../time';
import { harvestsLeft, noteHarvest } from './dailyCounts';

/** Seconds until the next harvest. */
const GROWTH = 1800;

/** Fields of the main city with a few harvests a day, which grow with their level. */
export default feature((player, { on, send, gain }) => {
  const { buildings, countdowns, goods } = player;

  on(Protocol.C_2_S_FRAM_HARVEST, () => {
    const isRipe = secondsUntil(countdowns.get(CDTimeEnum.CITY_FIELD)) === 0;
    const haven = buildings.get(BuildEnum.HAVEN) ?? 0;
    const room = capacityForFood(player.level, haven) - goods.get(Kind.FOOD);
    // The room can be negative when the player holds more food than the stores take, hence the
    // comparison with <= 0.
    if (harvestsLeft(player) === 0 || !isRipe || room <= 0) {
      send(Protocol.S_2_C_FRAM_HARVEST, { result: ServerRetEnum.FAILED, harvest: 0, cd_time: 0 });
      return;
    }
    const ripe = foodOfHarvest(buildings.get(BuildEnum.FIELD) ?? 1);
    const share = shareOfTech(player, TechId.FARMING);
    // What exceeds the room is lost: 1000 ripe food with a share of 0.1 makes 1100, but with room
    // for 400 only 400 are gained. The harvest counts in full nevertheless.
    const harvest = Math.min(room, Math.floor(ripe * (1 + share)));
    noteHarvest(player);
    countdowns.set(CDTimeEnum.CITY_FIELD, endOf(GROWTH));
    gain({ costType: Kind.FOOD, value: harvest });
    player.deeds.add('harvest');
    tellCountdowns(player, send);
    const cd_time = secondsUntil(countdowns.get(CDTimeEnum.CITY_FIELD));
    send(Protocol.S_2_C_FRAM_HARVEST, { result: ServerRetEnum.SUCCESS, harvest, cd_time });
  });
});
