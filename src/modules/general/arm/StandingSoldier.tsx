import { Sprite } from '@/engine';
import type { Place } from '@/theme/place';
import { SoldierFigure } from './SoldierFigure';

/** Room for a soldier who stands there, 322 high; his soles are at its place. A dark colour leaves his outline. */
export const StandingSoldier = ({ color, ...place }: Place & { color?: number }) => (
  <node {...place}>
    <SoldierFigure />
    <node name="figure" anchor={[0.45, 0.03]} color={color}>
      <Sprite />
    </node>
  </node>
);
