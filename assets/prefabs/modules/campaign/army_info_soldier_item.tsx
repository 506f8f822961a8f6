import { Picture, Sprite } from '@/engine';
import { ArmyInfoSoldierItem } from '@/modules/campaign/ArmyInfoSoldierItem';
import { INK, Part, Text } from '@/theme';

export default (
  <Part part="ui/kit/panelPlain" name="army_info_soldier_item" size={[690, 164]}>
    <ArmyInfoSoldierItem />
    <node name="army_photo" size={[140, 140]} x={-260}>
      <node size={[140, 140]}>
        <Picture sizing="custom" path="ui/kit/cells/4" />
      </node>
      <node name="icon">
        <Sprite />
      </node>
      <Text name="name_label" size={20} width={132} shrink outline={4} y={-54} />
    </node>
    <Text
      name="army_name_txt"
      size={24}
      color={INK.heading}
      align="left"
      outline={3}
      x={-170}
      y={42}
    />
    <Text
      name="army_desc_txt"
      size={20}
      align="left"
      width={488}
      lineHeight={30}
      x={-170}
      y={-16}
    />
  </Part>
);
