/*
 * A plate for one gold line, at most 206 wide.
 */
import { INK, Plate, Text } from '@/theme';

export default (
  <Plate name="spoil_group" size={[230, 42]}>
    <Text size={22} color={INK.gold} width={206} shrink />
  </Plate>
);
