/*
 * Tells the player what a dig has found, as a piece of goods or as a skill. Both ways end in tell,
 * which puts the same introduction before the find.
 */
import { VexaCostEnum } from '@/core/enum/VexaCostEnum';
import type { DigForTreasureJson } from '@/static_data/DigForTreasureJson';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';

/** Shows the result of a dig, and returns its kind. */
export function tellFind(table: DigForTreasureJson, ident: number): number {
  // Looks at the first reward alone. An unknown ident or an empty list gives 0 and no message.
  const reward = table.getItemById(ident)?.Reward[0];
  if (!reward) {
    return 0;
  }
  const { costType, value, num } = reward;
  const name = StaticData.instance.types.getCostTypeById(costType)?.name ?? '';
  // Skill cards are counted by num, other kinds by value, so a value of 50 reads as the name
  // followed by *50.
  tell(`${name}*${costType === VexaCostEnum.SKILL_CARD ? num : value}`);
  return costType;
}

export const tellSkill = (skillId: number): void =>
  tell(StaticData.instance.skill.getSkillNameById(skillId));

const tell = (find: string): void => informOf(getText('wifeandson.city.treature12') + find);
