import { Plate, Text } from '@/theme';

/** A skill that an awakening has brought. */
export default (
  <Plate name="ChildSkillName" size={[122, 34]}>
    <Text name="lblName" size={19} width={108} shrink />
  </Plate>
);
