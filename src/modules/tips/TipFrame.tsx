import { Layout, type PrefabContent } from '@/engine';
import { Heading, ItemFrame, Note, Part, Rich, Text } from '@/theme';
import { TipPicture } from './TipPicture';

const WIDTH = 350;
const HEAD_HEIGHT = 118;
/** Width of the text below the picture, and beside it. */
const TEXT_WIDTH = 302;
const LINE_WIDTH = 206;
const LINE_HEIGHT = 30;

interface TipProps {
  name: string;
  /** First the component that fills the tip, then its parts from the top down. */
  children: PrefabContent;
}

/** The panel of a tip, as high as what it holds. */
export function TipFrame({ name, children }: TipProps) {
  return (
    <Part part="ui/kit/panelPlain" name={name} size={[WIDTH, 0]}>
      <Layout fits spacing={12} paddingBottom={22} />
      {children}
    </Part>
  );
}

/** The node "head": a picture with the light of its quality, and the lines beside it. */
export function TipHead({ children }: { children: PrefabContent }) {
  return (
    <Part part="ui/kit/tipGlow" name="head" size={[WIDTH, HEAD_HEIGHT]}>
      <TipPicture />
      <ItemFrame name="cell" x={-110} />
      <node name="lines" anchor={[0, 0.5]} x={-53}>
        <Layout fits spacing={6} />
        {children}
      </node>
    </Part>
  );
}

/** The name beside the picture. */
export function TipName() {
  return <Text name="res_name" size={26} outline={4} align="left" width={LINE_WIDTH} shrink />;
}

/** The name beside the picture, with markup. */
export function TipRichName() {
  return <Rich name="res_name" size={24} align="left" width={LINE_WIDTH} />;
}

/** A plain line beside the picture. */
export function TipNote({ name, text = '' }: { name: string; text?: string }) {
  return <Note name={name} text={text} align="left" width={LINE_WIDTH} shrink />;
}

/** A text with markup below the picture. */
export function TipText({ name, active = true }: { name: string; active?: boolean }) {
  return (
    <Rich
      name={name}
      active={active}
      lineHeight={LINE_HEIGHT}
      width={TEXT_WIDTH}
      align="left"
      x={-TEXT_WIDTH / 2}
    />
  );
}

/** Lines that belong together, below the node of that name. */
export function TipLines({ name, children }: TipProps) {
  return (
    <node name={name} size={[TEXT_WIDTH, 0]}>
      <Layout fits />
      {children}
    </node>
  );
}

/** Short texts with markup in two columns, below the node of that name. */
export function TipColumns({ name, texts }: { name: string; texts: readonly string[] }) {
  const rows = texts.length / 2;
  return (
    <node name={name} size={[TEXT_WIDTH, rows * LINE_HEIGHT]}>
      {texts.map((text, index) => (
        <Rich
          name={text}
          align="left"
          x={(index % 2) * (TEXT_WIDTH / 2) - TEXT_WIDTH / 2}
          y={((rows - 1) / 2 - Math.floor(index / 2)) * LINE_HEIGHT}
        />
      ))}
    </node>
  );
}

export function TipHeading({ text }: { text: string }) {
  return <Heading text={text} width={TEXT_WIDTH} />;
}

/** The tip of most goods: name, a line with a value, and a description. */
export function GoodsTip({ name, children }: TipProps) {
  return (
    <TipFrame name={name}>
      {children}
      <TipHead>
        <TipName />
        <TipNote name="level" />
      </TipHead>
      <TipText name="des" />
    </TipFrame>
  );
}
