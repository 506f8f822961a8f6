import { Button, Picture } from '@/engine';
import { Part } from '@/theme';
import type { Place } from '@/theme/place';

type Way = 'left' | 'right';

const picture = (way: Way) => `ui/scenes/prefight/arrow/${way}`;

/** The pictures of a panel's arrow, closed and open: it always points where the panel would go. */
export const arrowsOf = (edge: Way): readonly string[] =>
  edge === 'left' ? [picture('right'), picture('left')] : [picture('left'), picture('right')];

/** The arrow beside a panel, with what it points to at the start. */
export const PanelArrow = ({ way, ...place }: Place & { way: Way }) => (
  <Part part="ui/kit/plate" name="arrow_btn" size={[34, 64]} {...place}>
    <node name="arrow">
      <Picture path={picture(way)} />
    </node>
    <Button click="_onArrowBtn" />
  </Part>
);
