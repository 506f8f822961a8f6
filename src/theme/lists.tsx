import { Align, Layout, type LayoutType, Mask, type PrefabContent, ScrollView } from '@/engine';
import { KitScrollBar } from './KitScrollBar';
import { Part } from './Part';
import type { Place, Size } from './place';

interface ListProps extends Place {
  size: Size;
  horizontal?: boolean;
  /** Layout of the contents; null leaves them at their own positions. */
  layout?: LayoutType | null;
  spacing?: number;
  padding?: number;
  /** Distance by which children may exceed the edges, such as the light round a guided button. */
  margin?: number;
  children?: PrefabContent;
}

/** A list that scrolls: the nodes "view" and "view/content", which holds the children, and a scroll bar. */
export function ScrollArea({
  horizontal = false,
  layout = horizontal ? 'horizontal' : 'vertical',
  children,
  ...frame
}: ListProps) {
  return (
    <ListArea horizontal={horizontal} layout={layout} content={children} {...frame}>
      <ScrollView horizontal={horizontal} vertical={!horizontal} />
    </ListArea>
  );
}

/** A scrolling list that fills itself; its child is what does so, such as `<TableView cell={row} />`. */
export function ListArea({
  size,
  horizontal = false,
  layout,
  spacing = 8,
  padding = 0,
  margin = 0,
  content,
  children,
  ...place
}: ListProps & { content?: PrefabContent }) {
  const [width, height] = size;
  const start = horizontal
    ? ({ size: [0, height], anchor: [0, 0.5], x: -width / 2 } as const)
    : ({ size: [width, 0], anchor: [0.5, 1], y: height / 2 } as const);
  return (
    <node size={size} {...place}>
      {children}
      <node name="view" size="full">
        <Mask margin={margin} />
        <node name="content" {...start}>
          {layout && <Layout type={layout} fits spacing={spacing} padding={padding} />}
          {content}
        </node>
      </node>
      {!horizontal && <ScrollBar />}
    </node>
  );
}

/** The scroll bar of the list it stands in, at its right edge. */
export function ScrollBar({ name = 'scroll_bar', ...place }: Place) {
  return (
    <node name={name} size={[6, 0]} {...place}>
      <Align right={-3} top={4} bottom={4} />
      <Part part="ui/kit/scrollThumb" name="thumb" />
      <KitScrollBar />
    </node>
  );
}
