/*
 * Shows one skill as a fact about the enemy, adding an icon whose picture is set by code.
 */
import { Sprite } from '@/engine';
import { EnemyFact } from '@/modules/campaign/EnemyFact';
import { SkillInfoSkillItem } from '@/modules/campaign/SkillInfoSkillItem';

export default (
  <EnemyFact name="skill_info_skill_item" kind="skill">
    <SkillInfoSkillItem />
    <node name="icon" size={[116, 116]} x={-260}>
      <Sprite sizing="custom" />
    </node>
  </EnemyFact>
);
