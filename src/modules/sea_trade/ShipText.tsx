import { Text } from '@/theme';
import type { TextProps } from '@/theme/text';

const SIDES = { left: 0, center: 0.5, right: 1 } as const;

/** A text about a ship: it has one look in the list and on the sea, and so is drawn only once for both. */
export const ShipText = ({ align = 'left', ...text }: TextProps) => (
  <Text outline={4} anchor={[SIDES[align], 0.5]} {...text} align="left" />
);
