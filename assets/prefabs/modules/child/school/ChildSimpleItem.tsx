/*
 * Lays out a small card with the head at the left, four captioned facts in a grid beside it and
 * the learnt part along the bottom.
 */
import { Learnt } from '@/modules/child/Learnt';
import { ChildSimpleInfoItem } from '@/modules/child/school/ChildSimpleInfoItem';
import { HeadFrame, Note, Text, Well } from '@/theme';

/** Facts: caption, and name of the value's node. */
const FACTS = [
  ['#wifeandson.name#', 'name'],
  ['#wifeandson.sexy#', 'sex'],
  ['#wifeandson.skill#', 'hobby'],
  ['#wifeandson.job#', 'character'],
] as const;

/** Small card of a child. */
export default (
  <Well name="ChildSimpleItem" size={[348, 160]}>
    <ChildSimpleInfoItem />
    <HeadFrame name="head" size={96} x={-116} y={20} />
    {FACTS.flatMap(([caption, name], index) => {
      // Odd indexes take the right column and the first two the upper row, so index 1 lands at
      // (58, 44) and index 2 at (-54, 6). A fifth fact would cover the third, as there are only
      // two rows.
      const [x, y] = [index % 2 ? 58 : -54, index < 2 ? 44 : 6];
      return [
        <Note text={caption} size={20} align="left" x={x} y={y} />,
        <Text name={name} align="left" width={66} shrink x={x + 46} y={y} />,
      ];
    })}
    <Learnt width={328} y={-54} />
  </Well>
);
