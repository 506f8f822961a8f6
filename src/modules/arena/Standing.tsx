/*
 * Builds a figure from stacked sprites for body, weapon and hand, with the caller's children above
 * them.
 */
import { Button, type PrefabContent, Sprite } from '@/engine';
import type { PrefabHandler } from '@/engine/prefabHandler';
import { StandingGeneral } from '@/modules/general/insight/StandingGeneral';
import type { Place } from '@/theme/place';

/**
 * Shared by body and hand, so that the two pictures coincide. The anchor lies 30 of the 590 units
 * above the lower edge.
 */
const BODY = { size: [400, 590], anchor: [0.5, 30 / 590] } as const;

interface StandingProps extends Place {
  /**
   * If it is left out, no button is created and the figure takes no taps.
   */
  click?: PrefabHandler;
  children?: PrefabContent;
}

/** Standing figure, 455 high at scale 1, positioned by its feet. */
export const Standing = ({ click = '', children, ...place }: StandingProps) => (
  <node size={[250, 430]} anchor={[0.5, 0]} {...place}>
    <StandingGeneral />
    <node name="body" {...BODY}>
      <Sprite sizing="custom" />
    </node>
    <node name="weapon" size={[240, 620]} anchor={[0.5, 300 / 620]} x={116} y={229}>
      <Sprite sizing="custom" />
    </node>
    <node name="hand" {...BODY}>
      <Sprite sizing="custom" />
    </node>
    {children}
    {click !== '' && <Button click={click} pressScale={1} />}
  </node>
);
