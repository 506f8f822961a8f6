import { ChildSkillPreview } from '@/modules/child/preview/ChildSkillPreview';
import { DialogFrame, Dim, INK, ScrollArea, Text } from '@/theme';
import skill from './ChildSkillPlate';

/** Skills of a series of lessons. */
export default (
  <node name="child_skill_preview" size="full">
    <ChildSkillPreview _skillPfb={skill} />
    <Dim />
    <DialogFrame name="panel" size={[560, 270]} title="#child.finish.skills#" onClose="disposeSelf">
      <Text name="tips" size={22} color={INK.gold} y={64} />
      <ScrollArea name="skill_layout" size={[288, 64]} layout="rows" spacing={10} padding={6} />
      <Text name="learn_skill" y={-70} />
    </DialogFrame>
  </node>
);
