/*
 * Answers requests about the cities of an area and about single lords, and carries out conquest
 * and expulsion. In the lords' data world_area_id is the area and area_id the page within it.
 * Lords are looked up anew for each request, by area or by name, so answers follow moves and
 * conquests at once. The bond between lords is stored only as the vassal's overlord; lists of
 * vassals are derived from it.
 */
import { BattleResultEnum } from '@/core/enum/BattleEnum';
import { CropsRightEnum } from '@/core/enum/CropsEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { AreaZoneMasterInfo } from '@/network/protocol/ProtocolArea';
import { MOST_FOLLOWERS } from '@/rules/followers';
import { CorpsOffice } from '../crops/CorpsOffice';
import { feature } from '../feature';
import { cityOf, homesFor, moveHome, neighbours, portraitOf } from '../homes';
import { comradesOf } from '../new_world/Realm';
import type { Player } from '../Player';
import { worldOf } from '../world/world';
import { raid } from './raids';

const { SUCCESS, FAILED } = ServerRetEnum;

/** Areas of the world with their cities, and attacks between the lords. */
export default feature((player, service) => {
  const { on, send } = service;
  const office = new CorpsOffice(player, service);
  const lordsIn = (areaId: number) =>
    neighbours(service).filter(({ info }) => info.world_area_id === areaId);
  const find = (name: string) => neighbours(service).find((lord) => lord.name === name);
  // Setting overlord is therefore enough to add a vassal or hand him over; no second list has to
  // be kept in step.
  const vassalsOf = (lord: Player) =>
    neighbours(service).filter(({ overlord }) => overlord === lord);

  on(Protocol.C_2_S_AREA_GETMAXSEQNO, ({ area_id }) => {
    const pages = lordsIn(area_id).map(({ info }) => info.area_id);
    // The leading 0 covers an area without lords, where Math.max of nothing would give -Infinity.
    send(Protocol.S_2_C_AREA_MAXSEQNO, { area_id, city_seq_no: Math.max(0, ...pages) });
  });

  on(Protocol.C_2_S_AREA_PARTLOAD, ({ area_id, part_id }) => {
    const lords = lordsIn(area_id).filter(({ info }) => info.area_id === part_id);
    const areaInfos = lords.map(cityOf);
    send(Protocol.S_2_C_AREA_REQUEST_PARTLOAD, { area_id, part_id, areaInfos });
  });

  on(Protocol.C_2_S_AREA_CITYINFO, ({ player_name }) => {
    const lord = find(player_name);
    // An unknown name gets no answer at all, unlike the conquest and expulsion requests below,
    // which report a failure.
    if (!lord) return;
    const vassals = vassalsOf(lord);
    const { info, level, citySlot, overlord } = lord;
    send(Protocol.S_2_C_AREA_ZONE_INFO, {
      leaveMsg: '',
      world_area_id: info.world_area_id,
      area_zone_id: info.area_id,
      zone_index: citySlot,
      charac_lvl: level,
      master_info: {
        majesty_name: overlord?.name ?? '',
        master_name_infos: Array.from(
          { length: AreaZoneMasterInfo.MASTER_NAME_INFO_NUM },
          (_, index) => {
            // The list has a fixed length: missing vassals become empty names, and those beyond
            // MASTER_NAME_INFO_NUM are not shown.
            return { feudatory_name: vassals[index]?.name ?? '' };
          },
        ),
      },
      cropsId: info.corps_id,
      ...portraitOf(lord),
    });
  });

  on(Protocol.C_2_S_CONQUER_CHARAC, ({ player_name }) => {
    const lord = find(player_name);
    // The target must share the player's area and country and be neither his vassal nor his
    // overlord. For an unknown name the first comparison already fails, so the later ones can rely
    // on lord.
    const isFree =
      lord?.info.world_area_id === player.info.world_area_id &&
      lord.info.country_id === player.info.country_id &&
      lord.overlord !== player &&
      player.overlord !== lord;
    // The number of vassals is checked before the raid, so a player who has no room for another
    // does not fight in vain.
    if (!isFree || vassalsOf(player).length >= MOST_FOLLOWERS) {
      send(Protocol.S_2_C_CONQUER_RES, { ret: FAILED });
    } else if (raid(player, lord, service) === BattleResultEnum.WIN) {
      // A lord has one overlord, so this also takes him away from a former one. If the raid is not
      // won, no conquest answer is sent from here.
      lord.overlord = player;
      send(Protocol.S_2_C_CONQUER_RES, { ret: SUCCESS });
    }
  });

  /** Removes a lord's city from an area; only officers of the corps that owns it may do so. */
  on(Protocol.C_2_S_KICK_PLAYER, ({ area_id, player_name }) => {
    const lord = lordsIn(area_id).find(({ name }) => name === player_name);
    const area = worldOf(service.lords()).find(({ row }) => row.ident === area_id);
    const corps = office.corpsFor(CropsRightEnum.RIGHT_KICK_CITY_MEMBER);
    // Without the null check, a player with no corps to act for would match an area whose corps is
    // null as well.
    const isHolder = corps !== null && area?.corps === corps;
    // The lord needs another home to go to; if homesFor offers nothing but this area, he stays and
    // the request fails.
    const refuge = lord && homesFor(lord).find(({ ident }) => ident !== area_id);
    if (lord && refuge && isHolder) moveHome(lord, refuge.ident, service);
    // Repeats the condition of the move, so success is reported exactly when the city was moved.
    send(Protocol.S_2_C_KICK_PLAYER, { ret: lord && refuge && isHolder ? SUCCESS : FAILED });
  });

  on(Protocol.C_2_S_FOLLOWER_INFO, ({ player_name }) => {
    const met = comradesOf(player, service).find(({ name }) => name === player_name);
    // Lords among the neighbours come first; comrades from the realm are the fallback for names
    // not found there.
    const lord = find(player_name) ?? met;
    if (!lord) return;
    const { name, level, goods, info } = lord;
    send(Protocol.S_2_C_FOLLOWER_INFO, {
      player_name: name,
      lvl: level,
      honor: goods.get(Kind.PRESTIGE),
      corp_id: info.corps_id,
      world_area_id: info.world_area_id,
      area_zone_index: info.area_id,
      ...portraitOf(lord),
      corpsName: lord.corps?.name ?? '',
    });
  });
});
