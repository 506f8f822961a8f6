import { BlockInput, Layout } from '@/engine';
import { ChildFinishPreview } from '@/modules/child/preview/ChildFinishPreview';
import { DialogFrame, Dim, Heading, ScrollArea } from '@/theme';
import skill from './ChildSkillPlate';

/** The general whom a child may become. */
export default (
  <node name="child_finish_preview" size="full">
    <ChildFinishPreview _skillPfb={skill} />
    <BlockInput />
    <Dim />
    <DialogFrame name="panel" size={[640, 460]} title="#child.finish.title#" onClose="disposeSelf">
      <Heading text="#child.finish.skills#" width={576} y={156} />
      <ScrollArea name="skills" size={[580, 208]} layout="rows" spacing={10} padding={6} y={28} />
      <Heading text="#child.finish.soldiers#" width={576} y={-108} />
      <node name="soldierLayout" size={[0, 40]} y={-160}>
        <Layout type="horizontal" fits spacing={40} />
      </node>
    </DialogFrame>
  </node>
);
