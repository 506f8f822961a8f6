import { Sprite } from '@/engine';
import { SkillInfoSkillItem } from '@/modules/campaign/SkillInfoSkillItem';
import { INK, Part, Text } from '@/theme';

export default (
  <Part part="ui/kit/panelPlain" name="skill_info_skill_item" size={[690, 150]}>
    <SkillInfoSkillItem />
    <node name="icon" size={[96, 96]} x={-272}>
      <Sprite sizing="custom" />
    </node>
    <Text
      name="skill_name_txt"
      size={24}
      color={INK.heading}
      align="left"
      outline={3}
      x={-206}
      y={42}
    />
    <Text
      name="skill_desc_txt"
      size={20}
      align="left"
      width={524}
      lineHeight={28}
      x={-206}
      y={-16}
    />
  </Part>
);
