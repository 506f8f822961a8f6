/*
 * Help dialog that shows SOUL_RULES as one section and closes through disposeSelf.
 * TowerWeaponSoulPopUI shows the same list in a board of its own.
 */
import { HelpBoard, HelpSection } from '@/core/common/HelpFrame';
import { SOUL_RULES } from '@/modules/tower/soul/soulRules';
import { TowerSoulRulePopView } from '@/modules/tower/soul/TowerSoulRulePopView';
import { Dim } from '@/theme';

export default (
  <node name="TowerSoulRulePopUI" size="full">
    <TowerSoulRulePopView />
    <Dim />
    <HelpBoard name="bg" title="#40012#" close="closeBtn" onClose="disposeSelf">
      <HelpSection texts={SOUL_RULES} />
    </HelpBoard>
  </node>
);
