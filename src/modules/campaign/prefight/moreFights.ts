import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { mayReset, PRICE_OF_RESET, priceOfForce } from '@/rules/campaignFights';
import { warn } from '@/utils/warn';
import type { Foe } from './fightRequests';

/** Asks how often somebody can still be fought today. */
export function lookUp(foe: Foe): void {
  Connection.get().send(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_INFO, foe);
}

/** Whether the daily fights can be reset again; tells the player the reason if not. */
export function canReset(used: number): boolean {
  const { gold, charInfo } = Account.get().role;
  const vip = charInfo?.vip_level ?? 0;
  if (gold < PRICE_OF_RESET) {
    warn('playerinfo.buyorder.error3');
    return false;
  }
  if (!mayReset(used, vip)) {
    warn('lk.attack.error7', vip + 1);
    return false;
  }
  return true;
}

/** Servers need not answer a reset itself, so the fights that are left are asked for. */
export function resetFights(foe: Foe): void {
  ask(Protocol.C_2_S_LOOKUP_INSTANCE_NPC_RESET, foe, Protocol.S_2_C_INSTANCE_NPCINFO);
  lookUp(foe);
}

/** Whether the player can pay for an additional fight; tells him if not. */
export function canForce(used: number): boolean {
  const isEnough = Account.get().role.gold >= priceOfForce(used);
  if (!isEnough) {
    warn('lk.attack.error3');
  }
  return isEnough;
}
