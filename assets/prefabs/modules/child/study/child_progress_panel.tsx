/*
 * Shows a child's attributes with their growths, its knowledge bar and its teacher. It exports one
 * panel that both lesson views embed in their childproNode. Those views draw their own lines over
 * the foot of the panel, below the teacher's button, which ends at -214, so new content there
 * would collide with them. The name headNode occurs twice, for the child and inside teacherNode,
 * so it has to be looked up by its path. The teacher's part starts hidden.
 */
import { BRUSH_FONT, Label } from '@/engine';
import { LearntBar } from '@/modules/child/LearntBar';
import { ChildProgressPanel } from '@/modules/child/study/ChildProgressPanel';
import { TalentValue } from '@/modules/child/study/TalentValue';
import {
  Bar,
  GreenButton,
  HeadFrame,
  Heading,
  INK,
  Note,
  Part,
  Seal,
  Stripe,
  Text,
  Value,
} from '@/theme';
import type { Place } from '@/theme/place';

/** Caption, and the names of the attribute and its growth. */
const TALENTS = [
  ['#171#', 'leader', 'leaderInc'],
  ['#172#', 'strength', 'strengthInc'],
  ['#173#', 'intellect', 'intellectInc'],
] as const;

/**
 * Used twice in a row, at x -46 for the attribute and at x 82 for its growth, which is smaller and
 * has another colour. isGrowth is taken out before the spread, so the node receives only its name
 * and place. The value ends at x 0, while grade and gain both start at x 6 and would overlap if
 * both had text.
 */
const Talent = ({ isGrowth = false, ...place }: Place & { isGrowth?: boolean }) => (
  <node {...place}>
    <TalentValue isGrowth={isGrowth} />
    <Text
      name="value"
      size={isGrowth ? 20 : 22}
      color={isGrowth ? INK.gain : INK.gold}
      align="right"
    />
    <Text name="grade" size={19} align="left" x={6} />
    <Text name="gain" size={20} color={INK.gain} align="left" x={6} />
  </node>
);

/** Knowledge of a child, and its teacher. */
export default (
  <Part part="ui/kit/panelPlain" name="child_progress_panel" size={[324, 632]}>
    <ChildProgressPanel />
    <HeadFrame name="headNode" size={104} x={-90} y={242} />
    <node name="name" anchor={[0, 0.5]} x={-22} y={270}>
      <Label fontFamily={BRUSH_FONT} fontSize={38} maxWidth={126} shrink outlineWidth={5} />
    </node>
    <Seal name="sex" x={76} y={270} />
    <Text name="hobby" align="left" x={-22} y={224} />
    <Text name="character" align="left" x={30} y={224} />
    <Heading text="#child.attributes#" width={276} y={160} />
    {TALENTS.map((_, index) => (
      <Stripe size={[276, 40]} y={120 - index * 44} />
    ))}
    {TALENTS.map(([caption], index) => (
      <Note text={caption} size={20} align="left" x={-130} y={120 - index * 44} />
    ))}
    {TALENTS.map((_, index) => (
      <Note text="#2548#" size={20} color={INK.dim} align="left" x={4} y={120 - index * 44} />
    ))}
    {TALENTS.flatMap(([, name, growth], index) => [
      <Talent name={name} x={-46} y={120 - index * 44} />,
      <Talent isGrowth name={growth} x={82} y={120 - index * 44} />,
    ])}
    <Heading text="#23367#" width={276} y={-20} />
    <node name="sprProBg" y={-58}>
      <LearntBar />
      <Bar name="bar" colour="green" width={180} x={-40} />
      <Value name="label" size={19} align="right" x={134} />
    </node>
    <node name="teacherNode" active={false}>
      <Heading text="#child.teacher#" width={276} y={-102} />
      <HeadFrame name="headNode" x={-94} y={-170} />
      <Text name="name" size={22} align="left" width={170} shrink x={-36} y={-148} />
      <GreenButton
        name="btnChangeTeacher"
        text="#child.teacher.other#"
        size={[120, 44]}
        click="onChangeTeacher"
        x={26}
        y={-192}
      />
    </node>
  </Part>
);
