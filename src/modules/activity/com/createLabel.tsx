import { instantiate, type Node } from '@/engine';
import { Text } from '@/theme';

/** A label of its own, for the title of a column or of a row. */
export function createLabel(title: string, color = 0xffcc00, size = 24, outline = 0): Node {
  return instantiate(<Text text={title} color={color} size={size} outline={outline} />);
}
