import { Align, instantiate, type Node } from '@/engine';
import { Rich, Text } from '@/theme';

/** A label of its own, for the title of a column or of a row. */
export function createLabel(title: string, color = 0xffcc00, size = 24, outline = 0): Node {
  return instantiate(<Text text={title} color={color} size={size} outline={outline} />);
}

/** A paragraph with markup, so far below the upper edge of its parent. */
export function createRichText(title: string, padding = 0, color = 0xffffb0): Node {
  return instantiate(
    <node size={[614, 0]} anchor={[0.5, 1]}>
      <Align top={padding} />
      <Rich text={title} color={color} size={20} width={614} align="left" x={-307} y={-13} />
    </node>,
  );
}
