/*
 * Builds a selectable step with a name above its gain; the highlight starts hidden.
 */
import { NizhanStep } from '@/modules/new_world/city/NizhanStep';
import { ListRow, Text } from '@/theme';

/**
 * The row and its highlight share this size, so the highlight covers the row exactly.
 */
const SIZE = [122, 80] as const;

export default (
  <ListRow name="nizhan_step" size={SIZE}>
    <NizhanStep />
    <ListRow name="ground" kind="selected" size={SIZE} active={false} />
    <Text name="name" size={24} y={16} />
    <Text name="gain" size={21} y={-17} />
  </ListRow>
);
