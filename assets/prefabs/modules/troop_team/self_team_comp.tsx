import { Layout, Sprite } from '@/engine';
import { Dragging } from '@/modules/formation/Dragging';
import { SelfTeamComp } from '@/modules/troop_team/SelfTeamComp';
import { GreenButton, Heading, Note, Part, RedButton, Text, Value } from '@/theme';
import member from './team_member_item';

/** The council before the enemy's camp, and beside it what its leader can do. */
export default (
  <node name="self_team_comp" size={[940, 480]}>
    <SelfTeamComp _memberPrefab={member} />
    <Dragging overScale={1} freeScale={1.2} />
    <node name="grid_layout" size={[0, 214]} x={-158} y={-130}>
      <Layout type="horizontal" fits spacing={2} />
    </node>
    <node name="panel" x={318}>
      <Heading name="heading" text="#troop.own#" width={276} y={206}>
        <Value name="count" size={22} align="right" x={128} />
      </Heading>
      <Note name="hint" size={20} width={264} lineHeight={28} y={154} />
      <GreenButton
        name="invite_btn"
        text="#dialog.af.info10#"
        size={[266, 58]}
        y={92}
        click="_onInvite"
      />
      <GreenButton
        name="kick_btn"
        text="#troop.kick#"
        size={[126, 54]}
        x={-70}
        y={22}
        click="_onKick"
      />
      <GreenButton
        name="dissolution_btn"
        text="#troop.dissolve#"
        size={[126, 54]}
        x={70}
        y={22}
        click="_onDissolve"
      />
      <GreenButton
        name="sign_out_btn"
        text="#troop.leave#"
        size={[200, 64]}
        y={40}
        click="_onSignOut"
      />
      <RedButton name="fire_btn" text="#troop.start#" size={[266, 84]} y={-84} click="_onFire" />
    </node>
    <node name="moveSp" size={[120, 214]} active={false}>
      <node name="sp" size={[158, 207]} y={20}>
        <Sprite sizing="custom" />
      </node>
      <Part part="ui/kit/listRowSelected" size={[118, 50]} y={-82} />
      <Text name="name" size={18} width={106} shrink y={-71} />
      <Text name="level" size={17} color={0xffffcc} y={-94} />
    </node>
  </node>
);
