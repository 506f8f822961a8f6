import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { Protocol } from '@/network/protocol/Protocol';
import type { MedalInfo } from '@/network/protocol/ProtocolEquipment';
import { priceOfSeal } from '@/rules/seals';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { warnOf } from '@/utils/warn';

/** Price of an ordinary seal, which falls with the lord's progress towards it. */
export function priceOf({ medalId, count }: MedalInfo): number {
  const row = StaticData.instance.medal.getItemById(medalId);
  return row ? priceOfSeal(row.cost, count, row.Condition[0].count) : 0;
}

/** Whether the lord has the level for a seal; if not, he is told which one it takes. */
export function hasLevelFor(medalId: number): boolean {
  const level = StaticData.instance.medal.getItemById(medalId)?.level ?? 0;
  const isHighEnough = Account.get().role.level >= level;
  if (!isHighEnough) {
    warnOf(getText('passport.text4') + level);
  }
  return isHighEnough;
}

export function buySeal(medal_id: number): void {
  ask(Protocol.C_2_S_BUY_MEDAL, { medal_id }, Protocol.S_2_C_BUY_MEDAL);
}
