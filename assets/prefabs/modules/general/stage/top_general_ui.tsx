/*
 * Draws a general's portrait on a banner. The name is a child of the icon, so it moves, scales and
 * hides with it, while the quality frame behind is a separate sibling.
 */
import { Picture, Sprite } from '@/engine';
import { GeneralAppointStageTopGeneralView } from '@/modules/general/stage/GeneralAppointStageTopGeneralView';
import { Text } from '@/theme';

export default (
  <node name="top_general_ui" size={[112, 150]}>
    <GeneralAppointStageTopGeneralView />
    <node size={[112, 150]}>
      <Picture sizing="custom" path="ui/scenes/stage/banner" />
    </node>
    <node name="border" y={16}>
      <node name="quality" size={[74, 74]}>
        <Sprite sizing="custom" />
      </node>
      <node name="icon" size={[66, 66]}>
        <Sprite sizing="custom" />
        <Text name="name" size={20} outline={4} width={80} shrink y={-52} />
      </node>
    </node>
  </node>
);
