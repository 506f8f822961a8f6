import { Layout } from '@/engine';
import { ChildFinishPreview } from '@/modules/child/preview/ChildFinishPreview';
import { DialogFrame, Dim, Heading, ScrollArea } from '@/theme';
import skill from './ChildSkillPlate';

/** The general whom a child may become. */
export default (
  <node name="child_finish_preview" size="full">
    <ChildFinishPreview _skillPfb={skill} />
    <Dim />
    <DialogFrame name="panel" size={[640, 400]} title="#child.finish.title#" onClose="disposeSelf">
      <Heading text="#child.finish.skills#" width={576} y={126} />
      <ScrollArea name="skills" size={[580, 152]} layout="rows" spacing={10} padding={6} y={26} />
      <Heading text="#child.finish.soldiers#" width={576} y={-78} />
      <node name="soldierLayout" size={[0, 40]} y={-130}>
        <Layout type="horizontal" fits spacing={40} />
      </node>
    </DialogFrame>
  </node>
);
