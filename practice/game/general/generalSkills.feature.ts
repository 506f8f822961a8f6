/*
 * Raises a general's skill by one level for skill cards. The price comes from one table by level,
 * the kind of card from the other by skill, and the answer reports the resulting level whether or
 * not the payment went through.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { SkillUpgradeCostJson } from '@/static_data/SkillUpgradeCostJson';
import { SkillUpgradeJson } from '@/static_data/SkillUpgradeJson';
import { feature } from '../feature';
import { table } from '../table';
import { skillOf } from './looks';

const skills = table(SkillUpgradeJson);
// Both tables are set up once on import, before a request looks anything up in them.
skills.init();
const costs = table(SkillUpgradeCostJson);
costs.init();

/** Skills of generals, upgraded with their own cards or with universal ones. */
export default feature(({ generals }, { on, send, pay }) => {
  on(Protocol.C_2_S_GENERAL_SKILL_LEVEL_UP, ({ general_id, is_spec }) => {
    const general = generals.find(({ id }) => id === general_id);
    const skill = general && skills.getItemById(skillOf(general));
    if (!general || !skill) return;
    // The cost belongs to the level to be reached: a skill at level 3 asks for the price of level
    // 4. Without a price there is no upgrade.
    const num = costs.getCostByLevel(general.skill_level + 1);
    // The client chooses: the universal card, or the card of the skill's own type.
    const value = is_spec ? CommonConfig.COMMON_SKILL_BOOK_ID : skill.type;
    if (num && pay({ costType: Kind.SKILL_CARD, value, num })) general.skill_level++;
    const { skill_level } = general;
    send(Protocol.S_2_C_GENERAL_SKILL_LEVEL_UP, { general_id, skill_level, is_spec });
  });
});
