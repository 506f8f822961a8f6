/*
 * Builds the soldiers of a troop, as many as Army.SOLDIER_NUM says, each with a sprite, effects
 * and its own Soldier.
 */
import { MultipleEffect } from '@/core/common/MultipleEffect';
import { Sprite } from '@/engine';
import { Army } from '@/modules/battle/Army';
import { Soldier } from '@/modules/battle/Soldier';
import { TroopHost } from '@/modules/campaign/TroopHost';

/**
 * Names count from 1, the index from 0. The low anchor puts each origin near the lower edge of the
 * picture.
 */
export default (
  <node name="troop_host">
    <TroopHost />
    {Array.from({ length: Army.SOLDIER_NUM }, (_, index) => (
      <node name={`soldier_${index + 1}`} anchor={[0.5, 0.174]}>
        <Sprite />
        <MultipleEffect />
        <Soldier />
      </node>
    ))}
  </node>
);
