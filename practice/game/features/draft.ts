/*
 * Adds soldiers to the player's count, either by one of three free drafts or for food. Both ways
 * are limited by the room in the camp, tell the new count on success, and always answer with a
 * result, so the client also learns of a refusal.
 */
import { BuildEnum } from '@/core/enum/BuildEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind, MAX_LIMIT } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { feature } from '../feature';
import { tellBenefit } from '../messages';
import { typeValue } from '../table';

const { SUCCESS, FAILED } = ServerRetEnum;
const FREE_DRAFTS = 3;

/** Drafts soldiers: some for nothing, any others for food, as many as the camp can hold. */
export default feature((player, { on, send, pay }) => {
  const { buildings, info } = player;
  let free_num = FREE_DRAFTS;

  const camp = () => buildings.get(BuildEnum.CAMP) ?? 1;
  // A camp of level 1 holds 5 * 90,000 = 450,000 soldiers and one of level 3 holds 900,000. The
  // room is 0, not negative, if there are more.
  const room = () => Math.max(0, 5 * (90_000 + 45_000 * (camp() - 1)) - info.soldier_num);

  on(Protocol.C_2_S_DRAFT_INFO, () => send(Protocol.S_2_C_DRAFT_INFO, { free_num }));

  on(Protocol.C_2_S_DRAFT_FREE, () => {
    const isDrafted = free_num > 0 && room() > 0;
    if (isDrafted) {
      free_num--;
      const most = typeValue('MaxLimit', MAX_LIMIT.RESCRUIT_SOLDIER_RATE) * camp();
      // A free draft is cut to the room left but still uses up one of the three.
      info.soldier_num += Math.min(room(), most);
      tellBenefit(player, send);
    }
    send(Protocol.S_2_C_DRAFT_FREE, { result: isDrafted ? SUCCESS : FAILED, free_num });
  });

  on(Protocol.C_2_S_DRAFT_SOLDIER, ({ num }) => {
    const food = num * typeValue('MaxLimit', MAX_LIMIT.DRAFTSOLDIER_FOOD_RATE);
    // Food is taken last, once the number is known to be positive and to fit.
    const isDrafted = num > 0 && num <= room() && pay({ costType: Kind.FOOD, value: food });
    if (isDrafted) {
      info.soldier_num += num;
      tellBenefit(player, send);
    }
    send(Protocol.S_2_C_DRAFT_SOLDIER, { result: isDrafted ? SUCCESS : FAILED, num });
  });
});
