/*
 * One selectable lesson with a name and two lines about soldiers, which child_rebuild_skill_view
 * passes to its view as _projectItemPb.
 */
import { BRUSH_FONT, Label, Toggle } from '@/engine';
import { ChildSkillProjectItem } from '@/modules/child/study/ChildSkillProjectItem';
import { INK, Note, Part } from '@/theme';

/**
 * Shared by the ground and the checkmark so that the selected look covers the plain one exactly.
 */
const SIZE = [138, 112] as const;

/** A lesson in the list of its series. */
export default (
  <Part part="ui/kit/listRow" name="ChildSkillProjectItem" size={SIZE}>
    <ChildSkillProjectItem />
    <Part part="ui/kit/listRowSelected" name="checkmark" size={SIZE} active={false} />
    <node name="name" color={INK.gold} y={30}>
      <Label fontFamily={BRUSH_FONT} fontSize={34} outlineWidth={5} outlineColor={0x1a0b07} />
    </node>
    <Note name="soldier1" size={19} y={-8} />
    <Note name="soldier2" size={19} y={-34} />
    <Toggle pressScale={1} />
  </Part>
);
