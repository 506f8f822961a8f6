/*
 * Sets two states of a child side by side, each with a figure above and a column of values below.
 * Both columns come from the same rows, so equal attributes stand at equal heights. The panel
 * component receives the names of the columns and figures as strings, which must match the nodes'
 * names here.
 */
import { Kid } from '@/modules/child/Kid';
import { ChildCompareItem } from '@/modules/child/preview/ChildCompareItem';
import { ChildCompareOldPanel } from '@/modules/child/preview/ChildCompareOldPanel';
import { StageBoard } from '@/modules/child/StageBoard';
import { GreenButton, Heading, INK, Note, Part, Text, Title, Value, Well } from '@/theme';

/** Caption, and the names of the value and its growth. */
const ROWS = [
  ['#general.info.label2#', 'leader', 'leaderInc'],
  ['#general.info.label3#', 'attack', 'attackInc'],
  ['#general.info.label4#', 'mentality', 'mentalityInc'],
  ['#wifeandson.city.teacher.tdata5#', 'occ', ''],
  ['#wifeandson.city.teacher.tdata6#', 'skill', ''],
] as const;
/**
 * Middle of the left and the right half, shared by figures and columns so that each figure stands
 * over its own values. With columns 172 wide, 92 leaves a gap of 12 between them.
 */
const SIDES = [-92, 92];

/**
 * One state's column, with rows 46 apart from 74 down to -110; a sixth would fall at -156, below
 * the well's edge at -143. The first three rows have a growth, so their value ends at 30 and the
 * growth at 78; the other two have an empty growth name, get no such node and use the width up to
 * 78. A new row with growth must therefore stand among the first ones, and each 3 below must be
 * raised with it.
 */
const Column = ({ name, x }: { name: string; x: number }) => (
  <Well name={name} size={[172, 286]} x={x} y={-72}>
    <ChildCompareItem />
    <Title name="title" size={28} y={118} />
    <node name="key">
      {ROWS.map(([caption], index) => (
        <Note
          name={`k${index}`}
          text={caption}
          size={20}
          align="left"
          x={-76}
          y={74 - index * 46}
        />
      ))}
    </node>
    {ROWS.map(([, value], index) => (
      <Value
        name={value}
        align="right"
        width={index < 3 ? 60 : 96}
        shrink
        x={index < 3 ? 30 : 78}
        y={74 - index * 46}
      />
    ))}
    {ROWS.slice(0, 3).map(([, , growth], index) => (
      <Text name={growth} size={19} color={INK.gain} align="right" x={78} y={74 - index * 46} />
    ))}
  </Well>
);

/** Comparison of a child's state before and after its re-education. */
export default (
  <StageBoard name="child_compare_old_panel">
    <ChildCompareOldPanel _columns={['before', 'now']} _figures={['elder', 'pupil']} />
    <Heading text="#child.compare.title#" width={348} y={288} />
    <Kid name="elder" scale={0.52} x={SIDES[0]} y={92} />
    <Kid name="pupil" scale={0.52} x={SIDES[1]} y={92} />
    <Part part="ui/kit/arrow" size={[18, 25]} y={150} />
    <Column name="before" x={SIDES[0]} />
    <Column name="now" x={SIDES[1]} />
    <GreenButton text="#child.back#" click="onBack" y={-264} />
  </StageBoard>
);
