/*
 * Shows a help window about refining, with one titled section for each rule in the table.
 */
import { HelpBoard, HelpSection } from '@/core/common/HelpFrame';
import { RefineTipHelpPopView } from '@/modules/equipment/refine/RefineTipHelpPopView';
import { REFINE_LEVEL } from '@/rules/refining';
import { Dim } from '@/theme';

/**
 * Sections appear in this order. The first text takes its level from REFINE_LEVEL, so it follows
 * that constant; the other texts are fixed.
 */
const RULES = [
  ['初炼', `主公${REFINE_LEVEL}级以上可佩的装备，初次精炼随机得一条附加属性；佩饰可得两条。`],
  ['再炼', '已有属性的装备再次精炼，会得一条新属性。保留旧的，或换成新的，由主公定夺。'],
  ['锁定', '佩饰有两条属性时，须先锁定其一，再炼只改另一条。点选锁头可换锁。'],
] as const;

export default (
  <node name="refine_tip_healp_view" size="full">
    <RefineTipHelpPopView />
    <Dim />
    <HelpBoard name="container" title="精炼说明" close="backBtn" onClose="disposeSelf">
      {RULES.map(([title, text]) => (
        <HelpSection title={title} texts={[text]} />
      ))}
    </HelpBoard>
  </node>
);
