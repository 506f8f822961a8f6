/*
 * Shows a skill's icon and name above its description, inside a row that acts as a button. The
 * selected look has the same `SIZE` and starts hidden. The description is anchored at its top, so
 * extra lines grow downwards, away from the name.
 */
import { Button, Sprite } from '@/engine';
import { ChildAwakeSkillItem } from '@/modules/child/awake/ChildAwakeSkillItem';
import { Note, Part, QUALITY_INK, Text } from '@/theme';

const SIZE = [348, 116] as const;

/** A skill from which the player can choose. */
export default (
  <Part part="ui/kit/listRow" name="ChildAwakeSkillItem" size={SIZE}>
    <ChildAwakeSkillItem />
    <Part part="ui/kit/listRowSelected" name="spSel" size={SIZE} active={false} />
    <node name="icon" size={[38, 38]} x={-146} y={34}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lblName" size={22} color={QUALITY_INK[6]} align="left" x={-120} y={34} />
    <Note name="desc" lineHeight={23} width={326} align="left" anchor={[0, 1]} x={-163} y={14} />
    <Button pressScale={0.98} />
  </Part>
);
