/*
 * Raises both soldiers of a general by one level if the general's level and rebirths, the tower
 * floor, the coins and the souls allow it. obstacleOf names the first thing that stands in the
 * way, and its result decides both whether raise runs and what the answer says. A known general
 * gets an answer in either case, with the soldiers as they are by then.
 */
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind, SOLDIER_LEVEL } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralInfo } from '@/network/protocol/ProtocolGeneral';
import { needsOfTransfer, TRANSFER_ERROR } from '@/rules/soldiers';
import { feature } from '../feature';
import type { Player } from '../Player';
import { tellPower } from '../power';
import { soldierAt } from './generals';
import { soldierOf, troopsOf } from './troops';

const { SUCCESS, FAILED } = ServerRetEnum;
const MET = 0;

/** Upgrade of both kinds of a general's soldiers to the next level. */
export default feature((player, { on, send, pay }) => {
  const find = (id: number) => player.generals.find((general) => general.id === id);

  on(Protocol.C_2_S_TRANSFER_SOLDIER, ({ general_id }) => {
    const general = find(general_id);
    if (!general) return;
    const failed_type = obstacleOf(player, general);
    if (failed_type === MET) {
      // Read before raise, which changes the level it depends on. MET is returned only after needs
      // were found, hence the assertion.
      const { money, souls } = needsOfTransfer(levelOf(general))!;
      // obstacleOf has already compared both amounts with the goods, so the result of the payment
      // is not looked at.
      pay({ costType: Kind.COIN, value: money }, { costType: Kind.SOULWILL, value: souls });
      raise(player, general);
      player.deeds.add('soldiers');
      tellPower(player, send);
    }
    const { soldier_id_1, soldier_id_2 } = general;
    const ret = failed_type === MET ? SUCCESS : FAILED;
    const ids = { general_id, soldier_id_1, soldier_id_2 };
    send(Protocol.S_2_C_TRANSFER_SOLDIER_RES, { ret, failed_type, ...ids });
  });
  on(Protocol.C_2_S_GENERAL_REINFORCED_SOLDIER, ({ general_id }) => {
    const general = find(general_id);
    if (!general) return;
    send(Protocol.S_2_C_GENERAL_REINFORCED_SOLDIER, {
      general_id,
      transfer_times: Math.min(levelOf(general), SOLDIER_LEVEL.LVL_MAX),
      soldier_id: [general.soldier_id_1, general.soldier_id_2],
    });
  });
});

const levelOf = ({ soldier_id_1 }: GeneralInfo): number => soldierOf(soldier_id_1)?.level ?? 0;

/**
 * Goods are looked at last, and an exact amount is enough: 1000 coins and 5000 souls pay for the
 * step from level 2.
 */
function obstacleOf({ goods, towerFloor }: Player, general: GeneralInfo): number {
  const needs = needsOfTransfer(levelOf(general));
  if (!needs) return TRANSFER_ERROR.TRANS_FULL;
  if (general.level < needs.level) return TRANSFER_ERROR.LEVEL_NOT_REACHED;
  if (general.reincarnation_times < needs.rebirths) return TRANSFER_ERROR.TRANS_TIMES_NOT_REACH;
  if (towerFloor < needs.tower) return TRANSFER_ERROR.LAYER_NOT_REACHED;
  if (goods.get(Kind.COIN) < needs.money) return TRANSFER_ERROR.MONEY_NOT_ENOUGH;
  if (goods.get(Kind.SOULWILL) < needs.souls) return TRANSFER_ERROR.SOUL_NOT_ENOUGH;
  return MET;
}

/** Upgrades the soldiers. An open offer is dropped, and the kind in use stays the same. */
function raise(player: Player, general: GeneralInfo): void {
  const troops = troopsOf(player, general.id);
  // Read once, before the ids change: levelOf looks at soldier_id_1, so asking again for the
  // second soldier would give one level too many. The same holds for the slot in use below.
  const level = levelOf(general) + 1;
  const isFirst = general.battle_soldier_id === general.soldier_id_1;
  // Soldiers 102 and 202 become 103 and 203, unless formOf knows another form for them.
  general.soldier_id_1 = troops.formOf(soldierAt(level, general.soldier_id_1));
  general.soldier_id_2 = troops.formOf(soldierAt(level, general.soldier_id_2));
  general.battle_soldier_id = isFirst ? general.soldier_id_1 : general.soldier_id_2;
  // The offer and the lock hold ids of the old level, so they end here.
  general.rebuild_soldier_id_1 = 0;
  general.rebuild_soldier_id_2 = 0;
  general.lock_soldier_id = 0;
}
