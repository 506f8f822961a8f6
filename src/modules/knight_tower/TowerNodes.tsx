import { BaseUnit } from '@/core/common/BaseUnit';
import { BentPicture, BRUSH_FONT, Label, Sprite } from '@/engine';
import { HurtTxt } from '@/modules/battle/HurtTxt';
import { Pic } from '@/theme/Pic';
import { GuardedTower } from './GuardedTower';
import { StrikeMark } from './StrikeMark';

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

/** Where a strike hits; the demon's hunters have the same. */
export const Mark = ({ mark }: { mark: number }) => (
  <node name={`mark_${mark}`} active={false}>
    <StrikeMark />
    <Pic name="blow" path="ui/scenes/knight_tower/blow" size={[150, 150]} />
    <node name="loss" active={false}>
      <Label fontFamily={BRUSH_FONT} fontSize={44} outlineWidth={7} outlineColor={0x3a0a06} />
      <HurtTxt />
    </node>
  </node>
);

/** A rider of the team, whose hooves are at his place. */
export const RIDER_ANCHOR = [0.5, 0.174] as const;
