/*
 * Lays out a dialog with a list of skills at the left and weapon cards at the right, in front of a
 * masked view of the garden. Both lists are written empty, and their item prefabs go to the view
 * component as templates. The row of cards starts with no width and has a fitting horizontal
 * layout, so it is centred on x 186 like the scene, its frame and the note for the case without
 * weapons.
 */
import { Layout, Mask } from '@/engine';
import { Kid } from '@/modules/child/Kid';
import { ChildPurpleWeaponSelectPopView } from '@/modules/child/purple/ChildPurpleWeaponSelectPopView';
import { Post } from '@/modules/child/purple/PurpleGarden';
import { DialogFrame, Dim, GoldButton, Heading, Note, Part, ScrollArea } from '@/theme';
import { Pic } from '@/theme/Pic';
import skill from './ChildPurpleSkillItem';
import weapon from './ChildPurpleWeaponItem';

/**
 * Size of the window onto the garden, shared by the mask and the frame. The frame adds 8 each way,
 * giving 696 by 488, so it overlaps the edge by 4 on every side. The garden picture, 1200 by 675,
 * must stay larger than this even after its shift, or gaps appear at the edge.
 */
const VIEW = [688, 480] as const;

/** Choice of a skill and of one of its weapons. */
export default (
  <node name="child_purple_weapon_select_view" size="full">
    <ChildPurpleWeaponSelectPopView _leftItem={skill} _rightItem={weapon} />
    <Dim />
    <DialogFrame
      name="bg"
      size={[1120, 580]}
      title="#7684#"
      close="btnClose"
      onClose="disposeSelf"
      y={-14}
    >
      <Heading text="#child.purple.skills#" width={336} x={-366} y={222} />
      <ScrollArea name="leftNode" size={[340, 428]} spacing={8} padding={2} x={-366} y={-16} />
      <node name="scene" size={VIEW} x={186} y={0}>
        <Mask radius={8} />
        <Pic path="ui/scenes/child_purple/garden" size={[1200, 675]} x={-88} y={-10} />
        <Post kind="home" scale={0.7} y={-196} />
        <Kid scale={0.5} y={-193} />
      </node>
      <Part part="ui/kit/pictureFrame" size={[VIEW[0] + 8, VIEW[1] + 8]} x={186} />
      <node name="rightNode" size={[0, 300]} x={186} y={114}>
        <Layout type="horizontal" fits spacing={14} />
      </node>
      <Note name="none" text="#child.purple.unarmed#" size={22} outline={4} x={186} y={80} />
      <GoldButton
        name="btnSure"
        text="#1696#"
        size={[200, 58]}
        click="_sureClickEvent"
        x={414}
        y={-196}
      />
    </DialogFrame>
  </node>
);
