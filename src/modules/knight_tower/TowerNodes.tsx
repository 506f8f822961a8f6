import { BaseUnit } from '@/core/common/BaseUnit';
import { BentPicture, Sprite } from '@/engine';
import { Pic } from '@/theme/Pic';
import { GuardedTower } from './GuardedTower';

/** The tower with its guard, as large as the widest screen: its `GuardedTower` shows which boss it is. */
export const TowerNodes = () => (
  <node name="tower">
    <GuardedTower />
    <Pic name="land" size={[1600, 900]} />
    <node name="boss">
      <Sprite />
      <BaseUnit />
      <BentPicture />
    </node>
  </node>
);

/** A rider of the team, whose hooves are at his place. */
export const RIDER_ANCHOR = [0.5, 0.174] as const;
