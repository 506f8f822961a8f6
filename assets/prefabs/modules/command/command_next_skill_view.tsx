/*
 * A dialog about a skill's next level, with its picture, name, effect and condition, or a single
 * notice instead.
 */
import { CommandNextSkillPopView } from '@/modules/command/army/CommandNextSkillPopView';
import { SkillFrame } from '@/modules/command/SkillFrame';
import { DialogFrame, Dim, Divider, INK, Note, Text, Title } from '@/theme';

/**
 * Starts at -94, in line with the name above it.
 */
const TEXT = { size: 20, width: 330, lineHeight: 30, align: 'left', x: -94 } as const;

/**
 * maxLb sits in the middle of the frame, where nextNode has its content, so the two would overlap
 * if shown together.
 */
export default (
  <node name="command_next_skill_view" size="full">
    <CommandNextSkillPopView />
    <Dim />
    <DialogFrame name="container" size={[540, 300]} title="#6006#" onClose="disposeSelf">
      <Title name="maxLb" text="#7801#" size={36} />
      <node name="nextNode">
        <SkillFrame name="headNode" size={96} x={-172} y={28} />
        <Title name="name" size={30} align="left" x={-94} y={70} />
        <Text name="descLb" {...TEXT} y={14} />
        <Divider width={460} y={-48} />
        <Note text="升级条件：" size={20} align="left" x={-220} y={-86} />
        <Text name="limitLb" color={INK.gold} size={20} align="left" x={-112} y={-86} />
      </node>
    </DialogFrame>
  </node>
);
