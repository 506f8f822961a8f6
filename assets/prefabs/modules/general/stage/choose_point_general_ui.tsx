/*
 * Builds the dialog for choosing a general, handing the avatar prefab to the view for its entries.
 * The scroll area is slightly smaller than the well behind it, leaving a rim, and the `nobody`
 * notice shares their centre.
 */
import { GeneralAppointStageChooseGeneralView } from '@/modules/general/stage/GeneralAppointStageChooseGeneralView';
import { DialogFrame, Dim, GoldButton, Quiet, ScrollArea, Well } from '@/theme';
import avatar from './choose_avatar_ui';

export default (
  <node name="choose_point_general_ui" size="full">
    <GeneralAppointStageChooseGeneralView _preGeneralAvatar={avatar} />
    <Dim />
    <DialogFrame
      name="container"
      size={[800, 540]}
      title="#7464#"
      close="close"
      onClose="disposeSelf"
    >
      <Well size={[752, 382]} y={24} />
      <ScrollArea name="body" size={[734, 366]} y={24} layout="rows" spacing={0} />
      <Quiet name="nobody" text="#7471#" scale={0.72} y={24} />
      <GoldButton name="confirm" text="#1696#" size={[170, 58]} y={-218} />
    </DialogFrame>
  </node>
);
