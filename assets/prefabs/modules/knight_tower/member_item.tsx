/*
 * One team member: a mounted figure over a plate with name and level. Three fit a row of the
 * member list exactly, 3 * 148 + 2 * 5 = 454.
 */
import { BaseUnit } from '@/core/common/BaseUnit';
import { Button, Sprite } from '@/engine';
import { KnightTowerMemberItem } from '@/modules/knight_tower/KnightTowerMemberItem';
import { RIDER_ANCHOR } from '@/modules/knight_tower/TowerNodes';
import { Part, Text, Value } from '@/theme';

/**
 * The plate comes after the knight and so covers its lower part.
 */
export default (
  <node name="member_item" size={[148, 136]}>
    <KnightTowerMemberItem />
    <node name="knight" anchor={RIDER_ANCHOR} y={-18} scale={0.8}>
      <Sprite />
      <BaseUnit />
    </node>
    <Part part="ui/kit/plate" name="ground" size={[142, 46]} y={-43} />
    <Text name="member_name_txt" size={18} y={-34} width={130} shrink />
    <Value name="member_lv_txt" size={16} y={-54} />
    <Button pressScale={1} />
  </node>
);
