import { BlockInput, BRUSH_FONT, Label, Picture, Sprite } from '@/engine';
import { Glory } from '@/modules/general/insight/Glory';
import { CollectedGeneralEffectView } from '@/modules/general/skin/CollectedGeneralEffectView';
import { Appear, Dim, Note, Part, Title } from '@/theme';

export default (
  <node name="collected_general_effect_ui" size="full">
    <CollectedGeneralEffectView />
    <BlockInput />
    <Dim name="mask" />
    <node name="bg" size={[720, 680]}>
      <Appear />
      <node size={[1000, 1000]} y={60} color={0xffd27a}>
        <Picture sizing="custom" path="ui/scenes/insight/glory" />
        <Glory />
      </node>
      <node name="avatar" size={[440, 576]} anchor={[152 / 344, 0]} y={-206}>
        <Sprite sizing="custom" />
      </node>
      <Part part="ui/kit/valueBand" name="name_bg" size={[760, 116]} y={-222} />
      <Title name="name" size={28} y={-190} />
      <node name="title" y={-240}>
        <Label fontFamily={BRUSH_FONT} fontSize={54} outlineWidth={6} outlineColor={0x2d0806} />
      </node>
      <Note text="点击任意处继续" size={20} y={-312} />
    </node>
    <node name="effect_node" y={50} scale={5} />
  </node>
);
