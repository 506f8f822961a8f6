import { Sprite } from '@/engine';
import type { Place } from '@/theme/place';

/** Each layer of a guest in its picture. His axis is 152 from the left, and his shoulders are 102 deep. */
const LAYER = { width: 344, height: 372, anchor: [152 / 344, 1 - 102 / 372] } as const;

/** Whom a `FeastGuest` beside it shows, and his cup. The middle of his shoulders is the node's own place. */
export const FeastFigure = ({ height, ...place }: Place & { height: number }) => {
  const width = Math.round((height * LAYER.width) / LAYER.height);
  const layer = { size: [width, height], anchor: LAYER.anchor } as const;
  return (
    <node name="figure" {...layer} opacity={0} {...place}>
      <Sprite sizing="custom" />
      <node name="cup" {...layer}>
        <Sprite sizing="custom" />
      </node>
    </node>
  );
};
