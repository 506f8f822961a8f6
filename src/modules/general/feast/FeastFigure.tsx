import { Sprite } from '@/engine';
import type { Place } from '@/theme/place';

/** Layers of a guest's picture, whose axis is 152 from the left and whose shoulders are at 102. */
const LAYER = { width: 344, height: 372, anchor: [152 / 344, 1 - 102 / 372] } as const;

/** Nodes of a `FeastGuest` with his cup, positioned by the middle of his shoulders. */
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
