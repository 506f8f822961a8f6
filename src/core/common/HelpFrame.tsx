import { BlockInput, type PrefabContent } from '@/engine';
import { DialogFrame, Dim, Heading, ScrollArea, Text } from '@/theme';
import { HelpTextView } from './HelpTextView';

/** Width of a paragraph. */
const WIDTH = 800;

interface HelpFrameProps {
  name: string;
  title: string;
  /** Stands beside the list, such as a button. */
  footer?: PrefabContent;
  children: PrefabContent;
}

/** The prefab of a window with a long text: `HelpSection`s, pictures and whatever else the list holds. */
export function HelpFrame({ name, title, footer, children }: HelpFrameProps) {
  const lift = footer ? 30 : 0;
  return (
    <node name={name} size="full">
      <HelpTextView />
      <BlockInput />
      <Dim />
      <DialogFrame name="panel" size={[900, 600]} title={title} titleName="lb_title">
        <ScrollArea name="svg_content" size={[840, 500 - 2 * lift]} y={lift - 12} spacing={14}>
          {children}
        </ScrollArea>
        {footer}
      </DialogFrame>
    </node>
  );
}

/** A heading with its paragraphs. */
export function HelpSection({ title, texts }: { title: string; texts: readonly string[] }) {
  return (
    <>
      <Heading text={title} width={WIDTH} />
      {texts.map((text) => (
        <Text text={text} width={WIDTH - 32} lineHeight={30} align="left" x={16 - WIDTH / 2} />
      ))}
    </>
  );
}
