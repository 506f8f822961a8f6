/*
 * Grants a general as goods, then moves him from the recruits to the player's generals if the
 * limit leaves room, and reports the recruitment and the power.
 */
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import type { Service } from '../feature';
import type { Player } from '../Player';
import { tellPower } from '../power';

/** Adds a general; if there is no room he can be recruited later. */
export function welcome(player: Player, { gain, send }: Service, general_id: number): void {
  const { generals, recruits, info } = player;
  gain({ costType: Kind.GENERAL, value: general_id, num: 1 });
  // Looked up after the gain, so that an entry added by it is seen.
  const recruit = recruits.get(general_id);
  if (!recruit || generals.length >= info.general_nums_max) return;
  recruits.delete(general_id);
  generals.push(recruit);
  player.deeds.add('recruit');
  send(Protocol.S_2_C_CRUITEGENERAL_RES, { res: ServerRetEnum.SUCCESS, general_id });
  tellPower(player, send);
}
