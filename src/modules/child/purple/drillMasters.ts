import { Account } from '@/cache/account/Account';
import { DAMAGE_TYPE, QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { suitsDrill } from '@/rules/purpleChild';
import type { GeneralData } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';

/** The player's generals who can lead a kind of drill, the best first; his children cannot. */
export const drillMasters = (kind: number): GeneralData[] =>
  Account.get()
    .role.general.allGenerals.filter(
      (general) =>
        !general.isChild &&
        general.quality_type >= QUALITY_TYPE.QUALITY_2 &&
        suitsDrill(kind, skillTypeOf(general)),
    )
    .sort((one, other) => other.quality_type - one.quality_type);

/** Type of a general's skill; an unknown one counts as assisting. */
function skillTypeOf({ skill_id }: GeneralData): number {
  const { skill, types } = StaticData.instance;
  const damage = skill.getSkillById(skill_id)?.Effect?.['1']?.damageType ?? 0;
  return types.getDamageDataById(damage)?.type ?? DAMAGE_TYPE.ASSIST;
}
