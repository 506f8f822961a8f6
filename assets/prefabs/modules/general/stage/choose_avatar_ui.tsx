/*
 * Draws one general to choose from: quality frame, smaller portrait over it, and name below. The
 * selection mark has the frame's size and centre, and stays inactive until the general is picked.
 */
import { Sprite } from '@/engine';
import { GeneralAppointStageChooseGeneralAvatarView } from '@/modules/general/stage/GeneralAppointStageChooseGeneralAvatarView';
import { CellSelection, Text } from '@/theme';

export default (
  <node name="choose_avatar_ui" size={[104, 128]}>
    <GeneralAppointStageChooseGeneralAvatarView />
    <node name="quality" size={[92, 92]} y={14}>
      <Sprite sizing="custom" />
    </node>
    <node name="avatar" size={[82, 82]} y={14}>
      <Sprite sizing="custom" />
    </node>
    <CellSelection name="active" size={92} y={14} active={false} />
    <Text name="name" width={100} shrink y={-48} />
  </node>
);
