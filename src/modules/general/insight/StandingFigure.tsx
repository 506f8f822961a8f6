import { Sprite } from '@/engine';
import type { Place } from '@/theme/place';
import { StandingGeneral } from './StandingGeneral';

const BODY = { size: [400, 590], anchor: [0.5, 30 / 590] } as const;

/** Nodes of a `StandingGeneral`, positioned by his feet. The weapon lies between body and hand. */
export const StandingFigure = (place: Place) => (
  <node {...place}>
    <StandingGeneral />
    <node name="body" {...BODY}>
      <Sprite sizing="custom" />
    </node>
    <node name="weapon" size={[240, 620]} anchor={[0.5, 300 / 620]} x={116} y={229} angle={2.5}>
      <Sprite sizing="custom" />
    </node>
    <node name="hand" {...BODY}>
      <Sprite sizing="custom" />
    </node>
  </node>
);
