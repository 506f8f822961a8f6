import { Animator, BRUSH_FONT, Label, Picture, Sprite } from '@/engine';
import { SuppressRebelArmyItem } from '@/modules/colorful_activity/SuppressRebelArmyItem';
import { Wave } from '@/theme';

/** Placed by the middle of its ground. */
export default (
  <node name="SuppressRebelArmyItem">
    <SuppressRebelArmyItem
      _campFrames={['images/modules/campaign/npc_team', 'images/modules/campaign/npc_taken']}
      _flagFrames={['ui/scenes/campaign/flag/theirs', 'ui/scenes/campaign/flag/ours']}
      _letters="黄汉"
    />
    <node name="camp" size={[144, 108]} anchor={[0.5, 0.28]}>
      <Picture sizing="custom" />
    </node>
    <node name="banner" x={-30} y={-4}>
      <Wave of="angle" />
      <node name="flag" size={[36, 78]} anchor={[0.16, 0.04]}>
        <Picture sizing="custom" />
      </node>
      <node name="letter" x={12} y={42} color={0xfdeec4}>
        <Label fontFamily={BRUSH_FONT} fontSize={18} outlineWidth={3} />
      </node>
    </node>
    <node name="fightAni" size={[130, 130]} y={14} active={false}>
      <Sprite sizing="custom" />
      <Animator />
    </node>
  </node>
);
