import { Button, Picture, type PrefabContent, type PrefabHandler } from '@/engine';
import { Part } from './Part';
import type { Place } from './place';
import { Title } from './text';

interface LowerEdgeProps extends Place {
  /** Radius of the large button in the middle. */
  radius?: number;
}

const EDGE = [1600, 200] as const;

/** The lacquered edge along the foot of the screen, from y down. Tall windows show more wood, mirrored, below it. */
export const LowerEdge = ({ y = -264, radius = 0, ...place }: LowerEdgeProps) => (
  <node size={EDGE} y={y - 16} {...place}>
    <node size={EDGE} scale={[1, -1]} y={1 - EDGE[1]}>
      <Picture sizing="custom" path="ui/scenes/boards/edge/0" />
    </node>
    <Picture sizing="custom" path={`ui/scenes/boards/edge/${radius}`} />
  </node>
);

interface GreatDiscProps extends Place {
  text: string;
  /** The word of its sign. */
  sign: string;
  click?: PrefabHandler;
  children?: PrefabContent;
}

/** The main thing to do in a place, in the middle of the lower edge; what it costs stands on its foot. */
export const GreatDisc = ({ text, sign, click = '', children, ...place }: GreatDiscProps) => (
  <Part part="ui/kit/roundLarge" size={[168, 168]} y={-256} {...place}>
    <node size={[88, 88]} y={32}>
      <Picture sizing="custom" path={`ui/sign/${sign}`} />
    </node>
    <Title name="label" text={text} size={48} y={-28} />
    {children}
    <Button click={click} />
  </Part>
);
