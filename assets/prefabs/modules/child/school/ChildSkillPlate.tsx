import { Button } from '@/engine';
import { Plate, Text } from '@/theme';

/** The name of a skill; a tap tells what it does. */
export default (
  <Plate name="ChildSkillPlate" size={[132, 44]}>
    <Text name="skill_name" width={116} shrink />
    <Button />
  </Plate>
);
