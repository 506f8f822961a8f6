/*
 * Builds the node tree in which LordPlate finds its parts by name; the caller supplies the name
 * label among the children.
 */
import { Picture, type PrefabContent, Sprite } from '@/engine';
import { Seal } from '@/theme';
import type { Place } from '@/theme/place';
import { LordBar } from './LordBar';
import { LordPlate } from './LordPlate';

interface LordPlateProps extends Place {
  /**
   * Also names the pictures, so a new width needs one for each team.
   */
  width: 116 | 172;
  /** The label "player_name", and what else stands on the plate. */
  children: PrefabContent;
}

/** The plate of a lord, for either team. */
export function LordPlateNodes({ width, children, ...place }: LordPlateProps) {
  // For 116 the bar starts at 11 - 58 = -47 and is 94 long; its anchor keeps the left end in place
  // while it shrinks.
  return (
    <node name="plate" size={[width, 36]} {...place}>
      <LordPlate
        _pictures={['left', 'right'].map((side) => `ui/scenes/battle_group/plate/${side}/${width}`)}
      />
      <node name="ground" size={[width, 36]}>
        <Sprite sizing="custom" />
      </node>
      <node name="bar" x={11 - width / 2} y={-10} size={[width - 22, 4]} anchor={[0, 0.5]}>
        <Picture sizing="custom" path="ui/scenes/battle/plain" />
        <LordBar />
      </node>
      {children}
      <Seal name="own" text="我" size={[32, 32]} active={false} />
    </node>
  );
}
