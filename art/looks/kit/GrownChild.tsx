import type { PrefabContent } from '@/engine';
import { Bar, Heading, Note, Part, QUALITY_INK, Text } from '@/theme';
import { BrushText } from './BrushText';
import { at } from './place';

interface GrownChildProps {
  height: number;
  /** Its head, 96 wide. */
  head: PrefabContent;
  name: string;
  calling: string;
  skill: string;
  /** Of each attribute, what is reached and what can be. */
  state: readonly (readonly [name: string, value: string])[];
  /** Stand below, in the middle of the panel. */
  children: PrefabContent;
  /** The middle of the panel on the screen. */
  x?: number;
}

/** What a grown child can do by now; the panel hangs 75 below the screen's upper edge. */
export const GrownChild = ({
  height,
  head,
  name,
  calling,
  skill,
  state,
  children,
  x = 158,
}: GrownChildProps) => (
  <Part part="ui/kit/panelPlain" size={[288, height]} {...at(x, 75 + height / 2)}>
    <node y={height / 2}>
      <node x={-80} y={-65}>
        {head}
      </node>
      <BrushText text={name} size={38} align="left" x={-18} y={-37} />
      <Text text={calling} align="left" x={-18} y={-71} />
      <Text text={skill} color={QUALITY_INK[6]} align="left" x={-18} y={-99} />
      <Heading text="属性" width={248} y={-141} />
      {state.map(([attribute, value], index) => (
        <node y={-177 - index * 31}>
          <Note text={attribute} align="left" x={-120} />
          <Bar
            colour={index % 2 ? 'green' : 'gold'}
            width={186}
            height={20}
            progress={share(value)}
            text={value}
            x={30}
          />
        </node>
      ))}
      {children}
    </node>
  </Part>
);
/** Of "3/10", 0.3. */
export function share(value: string): number {
  const [now, most] = value.split('/').map(Number) as [number, number];
  return now / most;
}
