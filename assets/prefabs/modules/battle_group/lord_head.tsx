/*
 * Shows a lord's round portrait with a small bar below it. Blue and red grounds lie on one another
 * and only blue starts active; the swords and the seal share a corner likewise, both inactive at
 * first.
 */
import { Mask, Picture, Sprite } from '@/engine';
import { LordBar } from '@/modules/battle_group/LordBar';
import { LordHead } from '@/modules/battle_group/LordHead';
import { Part, Seal } from '@/theme';

/**
 * The bar is anchored at its left end, so a shorter one stays at -23, 4 inside the well.
 */
export default (
  <node name="lord_head">
    <LordHead />
    <node name="portrait" size={[48, 48]}>
      <Mask shape="ellipse" />
      <Part part="ui/kit/rounds/blue" name="blue" size={[56, 56]} />
      <Part part="ui/kit/rounds/red" name="red" size={[56, 56]} active={false} />
      <node name="icon" size={[48, 48]}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Part part="ui/kit/avatarRing" name="ring" size={[56, 56]} />
    <Part part="ui/kit/barWell" size={[54, 9]} y={-35} />
    <node name="bar" size={[46, 4]} anchor={[0, 0.5]} x={-23} y={-35}>
      <Picture sizing="custom" path="ui/scenes/battle/plain" />
      <LordBar />
    </node>
    <node name="fights" size={[26, 26]} x={16} y={-14} active={false}>
      <Picture sizing="custom" path="ui/sign/swords" />
    </node>
    <Seal name="beaten" text="败" size={[26, 26]} x={16} y={-14} active={false} />
  </node>
);
