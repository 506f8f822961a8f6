/*
 * A dialog that names a skill and describes two of its levels in blocks of the same form.
 */
import { CommandCurSkillPopView } from '@/modules/command/CommandCurSkillPopView';
import { SkillFrame } from '@/modules/command/SkillFrame';
import { DialogFrame, Dim, Heading, INK, Note, Title } from '@/theme';

const WIDTH = 500;

/**
 * The head is placed from the left edge: 44 - 250 puts its middle at -206.
 */
const Level = ({ name, text, y }: { name: string; text: string; y: number }) => (
  <node name={name} y={y}>
    <Heading text={text} width={WIDTH} y={52} />
    <SkillFrame name="head" size={76} x={44 - WIDTH / 2} y={-14} />
    <Note name="desc" size={20} width={WIDTH - 110} lineHeight={28} align="left" x={-150} y={-12} />
  </node>
);

/**
 * The two blocks differ in node name, heading and height only.
 */
export default (
  <node name="command_cur_skill_view" size="full">
    <CommandCurSkillPopView />
    <Dim />
    <DialogFrame name="container" size={[560, 400]} title="技能" onClose="disposeSelf">
      <Title name="name" size={30} color={INK.gold} y={136} />
      <Level name="now" text="#264#" y={44} />
      <Level name="next" text="#6006#" y={-98} />
    </DialogFrame>
  </node>
);
