import { BaseUnit } from '@/core/common/BaseUnit';
import { BentPicture, Picture, Sprite } from '@/engine';
import type { Place, Size } from '@/theme/place';
import { GuardedTower } from './GuardedTower';

/** A painted picture, filling its size. */
export const Pic = ({ path, size, ...place }: Place & { path?: string; size: Size }) => (
  <node size={size} {...place}>
    <Picture sizing="custom" path={path} />
  </node>
);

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
