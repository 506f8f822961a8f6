import { BRUSH_FONT, Label, Picture, Sprite } from '@/engine';
import { CopyItem } from '@/modules/campaign/CopyItem';
import { INK, Text } from '@/theme';

export default (
  <node name="copy_item" size={[216, 120]}>
    <Sprite sizing="custom" />
    <CopyItem _iconAry={['ui/scenes/campaign/tablet/plain', 'ui/scenes/campaign/tablet/marked']} />
    <node name="icon" size={[34, 34]} x={-76} y={26}>
      <Picture sizing="custom" path="ui/sign/征战" />
    </node>
    <Text
      name="copy_name_1"
      size={20}
      color={INK.sand}
      width={128}
      shrink
      outline={3}
      x={14}
      y={28}
    />
    <node name="copy_name_2" y={-14} color={INK.heading}>
      <Label
        fontFamily={BRUSH_FONT}
        fontSize={36}
        maxWidth={176}
        shrink
        outlineWidth={5}
        outlineColor={0x2d0806}
      />
    </node>
  </node>
);
