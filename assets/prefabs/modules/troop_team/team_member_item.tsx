/*
 * Lays out one team member: a scaled figure, a plate with name and level, and a leader's seal that
 * starts inactive. SelfTeamMembertem receives two frame paths, plain first and selected second.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { Sprite } from '@/engine';
import { SelfTeamMembertem } from '@/modules/troop_team/SelfTeamMembertem';
import { Part, Seal, Text } from '@/theme';

/**
 * At scale 0.46 the picture of 344 by 450 measures about 158 by 207, the size used for the dragged
 * copy moveSp in self_team_comp; change both together.
 */
export default (
  <node name="team_member_item" size={[120, 214]}>
    <SelfTeamMembertem _frames={['ui/kit/listRow', 'ui/kit/listRowSelected']} />
    <node name="figure" y={-86} scale={0.46}>
      <GeneralFigure />
      <node name="figure" size={[344, 450]} anchor={[0.442, 0]} opacity={0}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Part part="ui/kit/listRow" name="plate" size={[118, 50]} y={-82}>
      <Text name="item_name" size={18} y={11} width={106} shrink />
      <Text name="level" size={17} y={-12} />
    </Part>
    <Seal name="leader" text="主" x={-44} y={-46} active={false} />
  </node>
);
