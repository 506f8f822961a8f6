import { onPage } from '@/core/common/onPage';
import { Picture, type PrefabContent } from '@/engine';
import { Heading, Note, Panel, ScrollArea } from '@/theme';
import type { Place, Size } from '@/theme/place';
import { WINDOW } from './housePlaces';
import { StepByStep } from './StepByStep';

interface EtchedPageProps {
  name: string;
  /** The painting of the place. */
  scene?: string;
  children?: PrefabContent;
}

/** A tab of the etched house without a frame: everything in it stands in the workshop. */
export const EtchedPage = ({
  name,
  scene = 'ui/scenes/etched_house/workshop',
  children,
}: EtchedPageProps) => (
  <node name={name} size={[1224, 568]}>
    <node name="scene" size={[1600, 900]} {...onPage(640, 360)}>
      <Picture sizing="custom" path={scene} />
    </node>
    {children}
  </node>
);

interface ShelfProps extends Place {
  title: string;
  size?: Size;
  /** Text for an empty list. */
  hint: string;
  children?: PrefabContent;
}

/** A board with a title over a grid that scrolls: the nodes "list" and "hint". */
export const Shelf = ({ title, size = [286, 588], hint, children, ...place }: ShelfProps) => {
  const [width, height] = size;
  const low = children ? 70 : 16;
  return (
    <Panel size={size} {...place}>
      <Heading text={title} width={width - 28} y={height / 2 - 30} />
      <ScrollArea
        name="list"
        layout="rows"
        size={[width - 20, height - 62 - low]}
        y={(low - 56) / 2}
        spacing={7}
      >
        <StepByStep />
      </ScrollArea>
      <Note name="hint" text={hint} width={width - 60} lineHeight={30} y={30} active={false} />
      {children}
    </Panel>
  );
};

/** A stamp as large as the window behind it: the node "stamp". */
export const ShownStamp = () => (
  <node name="stamp" size={[210, 210]} {...onPage(WINDOW.x, WINDOW.y + 20)}>
    <Picture sizing="custom" />
  </node>
);
