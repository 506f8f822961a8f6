import { Layout, type LayoutType, Mask, type PrefabContent } from '@/engine';
import type { NodeProps } from '@/engine/jsx-runtime';
import { ScrollBar } from '@/theme';

interface ListAreaProps extends Omit<NodeProps, 'size'> {
  size: readonly [width: number, height: number];
  horizontal?: boolean;
  /** For lists that leave the places of their rows to a layout. */
  layout?: LayoutType;
  spacing?: number;
  padding?: number;
  /** What makes it a list, such as `<TableView cell={row} />`. */
  children: PrefabContent;
}

/** The nodes of a list that fills itself: "view", in it "content", and a scroll bar. */
export function ListArea({
  size,
  horizontal = false,
  layout,
  spacing = 8,
  padding = 0,
  children,
  ...place
}: ListAreaProps) {
  const [width, height] = size;
  return (
    <node size={size} {...place}>
      {children}
      <node name="view" size="full">
        <Mask />
        <node
          name="content"
          size={horizontal ? [0, height] : [width, 0]}
          anchor={horizontal ? [0, 0.5] : [0.5, 1]}
        >
          {layout && <Layout type={layout} fits spacing={spacing} padding={padding} />}
        </node>
      </node>
      {!horizontal && <ScrollBar />}
    </node>
  );
}
