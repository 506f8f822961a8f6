/*
 * Row of four plates for the competition's phases 2 to 5, each with a title and a time.
 */
import { RuleIcon2 } from '@/modules/competition/RuleIcon2';
import { Plate, Text, Title } from '@/theme';

/**
 * The phase number picks the text keys, while the index sets the place: x runs -330, -110, 110,
 * 330, leaving 24 units between plates.
 */
export default (
  <node name="rule_icon2" size={[930, 96]}>
    <RuleIcon2 />
    {[2, 3, 4, 5].map((phase, index) => (
      <Plate size={[196, 76]} x={-330 + index * 220}>
        <Title text={`#competition.rule.phase.${phase}#`} size={28} y={12} />
        <Text text={`#competition.rule.time.${phase}#`} size={18} y={-18} />
      </Plate>
    ))}
  </node>
);
