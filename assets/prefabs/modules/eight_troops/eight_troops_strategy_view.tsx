/*
 * Shows how many gates are passed and, below that, four lines of tips. The texts start blank, and
 * EightTroopsStrategyView gets the paths of the tip nodes.
 */
import { EightTroopsStrategyView } from '@/modules/eight_troops/EightTroopsStrategyView';
import { DialogFrame, Dim, Note, Rich, Title, ValueBand, Well } from '@/theme';

/**
 * These numbers make both the node names and the paths given to the view, so tip 1 is
 * panel/tips_parent/tips_1. Renaming a parent breaks the paths.
 */
const TIPS = [1, 2, 3, 4];

/**
 * The tips step down by 55 from y 82, which puts the fourth at -83.
 */
export default (
  <node name="eight_troops_strategy_view" size="full">
    <EightTroopsStrategyView _tips={TIPS.map((tip) => `panel/tips_parent/tips_${tip}`)} />
    <Dim />
    <DialogFrame name="panel" size={[640, 430]} title="#50102#" onClose="onClose">
      <ValueBand width={420} y={136} />
      <Note text="已破阵门" size={22} x={-40} y={136} />
      <Title name="pass_count" size={40} x={56} y={137} />
      <Note name="rings" size={18} y={98} />
      <Well name="tips_parent" size={[580, 236]} y={-56}>
        {TIPS.map((tip, index) => (
          <Rich name={`tips_${tip}`} size={22} align="left" x={-262} y={82 - index * 55} />
        ))}
      </Well>
    </DialogFrame>
  </node>
);
