/*
 * Explains the two kinds of points side by side, each plate with its coin, title and rule.
 */
import { RuleIcon3 } from '@/modules/competition/RuleIcon3';
import { Plate, Text, Title } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * The first member ends the text keys, as in #competition.points.local# and
 * #competition.rule.local#; the second is the picture's name under images/Competition. Plates are
 * 410 wide and 440 apart, so 30 units stay between them.
 */
const COINS = [
  ['local', 'a1065_1'],
  ['cross', 'a1065_1_1'],
] as const;

export default (
  <node name="rule_icon3" size={[930, 96]}>
    <RuleIcon3 />
    {COINS.map(([kind, picture], index) => (
      <Plate size={[410, 76]} x={-222 + index * 440}>
        <Pic path={`images/Competition/${picture}`} size={[52, 52]} x={-160} />
        <Title text={`#competition.points.${kind}#`} size={28} align="left" x={-120} y={12} />
        <Text text={`#competition.rule.${kind}#`} size={20} align="left" x={-120} y={-18} />
      </Plate>
    ))}
  </node>
);
