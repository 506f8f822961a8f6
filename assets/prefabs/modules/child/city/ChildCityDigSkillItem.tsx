import { ChildCityDigSkillItem } from '@/modules/child/city/ChildCityDigSkillItem';
import { Plate, Text } from '@/theme';

/** A skill that has been dug up. */
export default (
  <node name="ChildCityDigSkillItem" size={[120, 36]}>
    <ChildCityDigSkillItem />
    <Plate name="sp" size={[120, 36]} />
    <Text name="name" size={19} width={106} shrink />
  </node>
);
