/*
 * Answers a player's requests about the map of his server. Handlers look an area up in the world
 * shared by all lords of the server and write changes straight into it, so the others see them
 * too. What belongs to the player alone, such as his harvests and the rest after a development,
 * stays in his own counters and countdowns. Moves, gates, harvests and surrenders answer a refusal
 * with FAILED, while a refused development gets no answer.
 */
import { CropsPositionEnum as Post } from '@/core/enum/CropsEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { DEV_STRENGTH, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { WorldObjectType } from '@/core/enum/WorldEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_World_Invest } from '@/network/protocol/ProtocolWorld';
import { canDevelop, priceOfDevelopment } from '@/rules/development';
import { yieldOfPoint } from '@/rules/worldResources';
import { rowsOf } from '../../tables';
import { CorpsOffice } from '../crops/CorpsOffice';
import { feature } from '../feature';
import { moveHome } from '../homes';
import { endOf, secondsUntil } from '../time';
import { canMoveTo, worldChangedAt, worldOf } from './world';

const { SUCCESS, FAILED } = ServerRetEnum;
/** Seconds between two developments. */
const DEVELOPMENT_COOLDOWN = 900;
/** Gain of a development for its direction and the prosperity, and its prestige. */
const WORKS = {
  [DEV_STRENGTH.SILVER]: { value: 5000, prestige: 20 },
  [DEV_STRENGTH.GOLD]: { value: 50_000, prestige: 200 },
};

/**
 * Looked up by the number of a post, for the harvests that it allows in a day.
 */
const posts = rowsOf<{ harvestCount: number }>('Types', 'Position.0.Type');
/**
 * Cities have no entry here, so they yield nothing to harvest.
 */
const GOODS: Partial<Record<number, Kind>> = {
  [WorldObjectType.FARMLAND]: Kind.FOOD,
  [WorldObjectType.SILVER]: Kind.COIN,
};

/** Map of the empire: owners of its areas, moves of cities, and developments. */
export default feature((player, service) => {
  const { on, send, lords, pay, gain } = service;
  const { info, countdowns } = player;
  // The id in the name gives each area its own daily count.
  const harvestsOf = (id: number) => player.today.get(`harvest ${id}`);
  // Reading the world can itself bring a due change of ownership, so an area is looked up anew for
  // each request.
  const find = (id: number) => worldOf(lords()).find(({ row }) => row.ident === id);

  /** Time of the map's last state on the client; 0 before the first. */
  let knownAt = 0;

  const tellAreas = () => {
    // Asking for the time first lets a due change happen before the areas are listed, so the noted
    // time fits the list.
    knownAt = worldChangedAt(lords());
    // The list is personal, since the right to move in depends on the player's country and his
    // passed chapters.
    send(Protocol.S_2_C_WORLD_AREA_OPENED, {
      world_data: worldOf(lords()).map((area) => ({
        world_area_id: area.row.ident,
        countroy: area.country,
        flag: area.corps?.name[0] ?? '',
        can_move_in: Number(canMoveTo(player, area)),
      })),
    });
  };

  on(Protocol.C_2_S_WORLD_DATA, tellAreas);
  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    // A client that has not asked for the map has 0 here and is left alone. The others get the
    // whole list again once the time differs.
    if (knownAt && worldChangedAt(lords()) !== knownAt) tellAreas();
  });

  on(Protocol.C_2_S_WORLD_AREA_INFO, ({ world_area_id }) => {
    const area = find(world_area_id);
    if (!area) return;
    send(Protocol.S_2_C_WORLD_AREA_INFO, {
      world_area_id,
      is_open: Number(area.isOpen),
      keep_time: 0,
      legion_id: area.corps?.id ?? 0,
      legion_lvl: area.corps?.level ?? 0,
      legion_name: area.corps?.name ?? '',
      prosperity: area.prosperity,
      week_prosperity: area.weekProsperity,
      dev_val: area.development,
    });
  });

  on(Protocol.C_2_S_AREA_MOVECITY, ({ area_id_D }) => {
    const area = find(area_id_D);
    const isElsewhere = info.world_area_id !== area_id_D;
    // An unknown area leaves this undefined, which counts as a refusal below.
    const mayMove = area && isElsewhere && !player.isCityLocked && canMoveTo(player, area);
    if (mayMove) moveHome(player, area_id_D, service);
    // The place is read after the move, so a refusal reports the old home.
    send(Protocol.S_2_C_MOVEIN_RES, {
      res: mayMove ? SUCCESS : FAILED,
      area_id: info.world_area_id,
      area_page: info.area_id,
      area_page_index: player.citySlot,
      cd_time: 0,
    });
  });

  on(Protocol.C_2_S_WORLD_INVEST, ({ world_area_id, dev_type, invest_type: strength }) => {
    const area = find(world_area_id);
    const work = WORKS[strength as DEV_STRENGTH];
    const isHome = world_area_id === info.world_area_id;
    const isTired = secondsUntil(countdowns.get(CDTimeEnum.DEVELOP)) > 0;
    // The last check keeps out a direction that the area does not have: with three directions, 3
    // is refused, where adding to it would give NaN.
    if (!area || !work || !isHome || isTired || area.development[dev_type] === undefined) return;
    if (!canDevelop(strength, player.level, info.vip_level)) return;
    const costType = strength === DEV_STRENGTH.GOLD ? Kind.GOLD : Kind.COIN;
    // Payment comes after all other checks, because nothing after it can refuse and the price
    // would otherwise be lost.
    if (!pay({ costType, value: priceOfDevelopment(strength, player.level) })) return;

    // One development counts three times: gold adds 50,000 to the direction, to the prosperity and
    // to that of the week.
    area.development[dev_type] += work.value;
    area.prosperity += work.value;
    area.weekProsperity += work.value;
    // Set before the answer is built, which reads the remaining seconds from it.
    countdowns.set(CDTimeEnum.DEVELOP, endOf(DEVELOPMENT_COOLDOWN));
    player.deeds.add('develop');
    gain({ costType: Kind.PRESTIGE, value: work.prestige });
    const answer = {
      ...new Protocol_S2C_World_Invest(),
      world_area_id,
      cool_time: secondsUntil(countdowns.get(CDTimeEnum.DEVELOP)),
      cur_invest_val: area.development,
      prosperity: area.prosperity,
      prestige: work.prestige,
    };
    send(Protocol.S_2_C_INVEST_RES, answer);
  });

  // Areas of the corps, which only its members can change

  const office = new CorpsOffice(player, service);
  // Lower numbers are higher posts. A lord without a post counts as infinity and fails every
  // limit; otherwise he would match an area without a corps, as both are undefined.
  const findOwn = (id: number, lowest = Post.PU_TONG) => {
    const area = find(id);
    const mayAct = (office.member?.post ?? Number.POSITIVE_INFINITY) <= lowest;
    return mayAct && area?.corps === player.corps ? area : undefined;
  };

  on(Protocol.C_2_S_CITY_DOOR, ({ world_area_id, opType }) => {
    const area = findOwn(world_area_id, Post.DEPUTY_LEADER);
    // 0 opens the gate to other countries, and any other value closes it.
    if (area) area.isOpen = opType === 0;
    send(Protocol.S_2_C_CITY_DOOR, { ret: area ? SUCCESS : FAILED });
  });

  on(Protocol.C_2_S_LOAD_RES_BENEFIT_INFO, ({ world_area_id }) => {
    // Everyone may look at the yield, not only the holders. An area without a corps counts as
    // level 0.
    const area = find(world_area_id);
    if (!area) return;
    send(Protocol.S_2_C_LOAD_RES_BENEFIT_INFO, {
      world_area_id,
      gain_benefit: yieldOfPoint(area.row, area.corps?.level ?? 0),
      cur_gain_nums: harvestsOf(world_area_id),
    });
  });

  on(Protocol.C_2_S_GAIN_WORLD_RES_BENEFIT, ({ world_area_id }) => {
    const area = findOwn(world_area_id);
    const kind = area && GOODS[area.row.type];
    // Without a post the index -1 finds no row, which leaves 0 harvests.
    const harvests = posts[office.member?.post ?? -1]?.harvestCount ?? 0;
    // With a harvest count of 3, the counts 0, 1 and 2 pass and the fourth harvest is refused.
    const mayHarvest = area && kind && harvestsOf(world_area_id) < harvests;
    const gain_benefit = mayHarvest ? yieldOfPoint(area.row, area.corps?.level ?? 0) : 0;
    if (mayHarvest) {
      gain({ costType: kind, value: gain_benefit });
      player.today.add(`harvest ${world_area_id}`);
    }
    send(Protocol.S_2_C_GAIN_WORLD_RES_BENEFIT, {
      ret: mayHarvest ? SUCCESS : FAILED,
      area_type: area?.row.type ?? 0,
      gain_benefit,
    });
  });

  on(Protocol.C_2_S_GIVEUP_WORLD_RES, ({ world_area_id }) => {
    const area = findOwn(world_area_id, Post.DEPUTY_LEADER);
    // Only the corps goes; the country keeps the area.
    if (area) area.corps = undefined;
    send(Protocol.S_2_C_GIVEUP_WORLD_RES, { ret: area ? SUCCESS : FAILED });
  });
});
