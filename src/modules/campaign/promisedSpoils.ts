/*
 * Scales the merit in the rewards that promiseOf gives for an enemy. Entries whose costType is
 * MILITARY are copied with a raised value, and the others pass through as the same objects.
 */
import { Account } from '@/cache/account/Account';
import { FS_INCOME_TYPE } from '@/core/enum/ActivityEnum';
import { EFFECT_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { promiseOf } from '@/rules/campaignFights';
import { SHARE_OF_POINT } from '@/rules/lordSkills';
import type { MapObjectRow } from '@/static_data/InstanceMap';
import type { RewardRow } from '@/static_data/RewardRow';

/** What an enemy promises the player, with the merit that festivals, his skill and his corps add. */
export function promisedSpoils(npc: MapObjectRow, isBeaten: boolean): RewardRow[] {
  return promiseOf(npc, isBeaten).map((one) =>
    one.costType === REWARD_GOODS_TYPE.MILITARY ? { ...one, value: withBonus(one.value) } : one,
  );
}

function withBonus(merit: number): number {
  const { role } = Account.get();
  const { BATTLE_ACHIEVEMENT_PERCENT: effect } = EFFECT_TYPE;
  const ofSkill = SHARE_OF_POINT * role.master.getSpentPoints(effect);
  // The shares are added before they multiply: merit 100 with a joint share of 0.25 and a skill
  // share of 0.25 gives 150.
  const own = merit * (1 + role.tech.jointShare(effect) + ofSkill);
  return Math.floor(role.getFestivalAddValue(FS_INCOME_TYPE.FS_ADD_BATTLE_GESTE, own));
}
