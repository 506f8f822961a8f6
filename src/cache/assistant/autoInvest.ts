import { Account } from '@/cache/account/Account';
import { CDManager } from '@/cache/role/CDManager';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import type { DEV_STRENGTH } from '@/core/enum/TypeEnum';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import type { AssistantData } from './AssistantData';

/** The highest kind of investment that a server knows. */
const LAST_KIND = 2;

/**
 * Develops the player's area by the assistant's choices, if it can be done again and he has the silver.
 * Returns the kind of investment that has been sent, if any.
 */
export function autoInvest(setting: AssistantData): DEV_STRENGTH | null {
  const { cityDevelopJson, types } = StaticData.instance;
  const { money, world, worldAreaId: world_area_id } = Account.get().role;
  if (CDManager.instance.getCDTime(CDTimeEnum.DEVELOP) > 0) {
    return null;
  }
  if (world.devValues.length === 0) {
    Connection.get().send(Protocol.C_2_S_WORLD_AREA_INFO, { world_area_id });
    return null;
  }
  const dev_type = Math.trunc(Number(setting.s0));
  let invest_type = Math.trunc(Number(setting.s1));
  const row = Object.values(cityDevelopJson.json)[dev_type];
  const value = world.devValues[dev_type] ?? 0;
  if (!row || value >= row.maxValue || invest_type < 0 || invest_type > LAST_KIND) {
    return null;
  }
  const kinds = Object.values(types.getCityDevelopTypes());
  if (invest_type >= kinds.length) {
    invest_type = 0;
    setting.s1 = 0;
  }
  const cost = ((Math.trunc(kinds[invest_type]?.value ?? 0) * value) / 10_000) * 3;
  if (money < cost) {
    return null;
  }
  Connection.get().send(Protocol.C_2_S_WORLD_INVEST, { world_area_id, dev_type, invest_type });
  return invest_type;
}
