/*
 * Lays out icon, name and effect from left to right; it adds no view of its own, so its user fills
 * the nodes by name.
 */
import { Sprite } from '@/engine';
import { INK, ListRow, Rich, Text } from '@/theme';

const SIZE = [348, 64] as const;

/** Achievement of a governor with its effect. */
export default (
  <ListRow kind="own" name="accomplishItem" size={SIZE}>
    <node name="sp" size={[52, 52]} x={-142}>
      <Sprite sizing="custom" />
    </node>
    <Text name="nameLb" color={INK.gold} align="left" x={-108} />
    <Rich name="desc" size={20} lineHeight={26} align="left" x={10} />
  </ListRow>
);
