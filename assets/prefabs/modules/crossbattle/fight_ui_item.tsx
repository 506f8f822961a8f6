import { Align, Layout } from '@/engine';
import { FightUIItem } from '@/modules/crossbattle/fight/FightUIItem';
import { GreenButton, HeadBar, INK, Note, Part, RoundButton, Text, Value } from '@/theme';
import general from './crossbattle_general_item';
import member from './fight_member_item';

/** Map with members and a board below; touches beside them move the map. */
export default (
  <node name="fight_ui_item" size="full">
    <FightUIItem _memberPfb={member} _generalPfb={general} />
    <node name="members" size={[248, 0]} anchor={[0.5, 1]}>
      <Align left={7} top={66} />
      <Layout type="vertical" fits spacing={3} />
    </node>
    <Part part="ui/kit/menuBoard" size={[900, 84]} anchor={[1, 0]}>
      <Align right={0} bottom={0} />
    </Part>
    <node name="generals" size={[0, 96]} anchor={[1, 0.5]}>
      <Align right={300} bottom={16} />
      <Layout type="horizontal" fits spacing={12} />
    </node>
    <RoundButton
      name="choose"
      radius={28}
      icon="武将"
      caption="#crossBattle.choose#"
      click="onChoose"
    >
      <Align right={214} bottom={30} />
    </RoundButton>
    <RoundButton
      name="leave"
      radius={28}
      icon="exit"
      caption="#crossBattle.leave#"
      click="onLeaveTeam"
    >
      <Align right={138} bottom={30} />
    </RoundButton>
    <RoundButton
      name="formation"
      radius={58}
      icon="formation"
      caption="#crossBattle.formation#"
      click="onFormation"
    >
      <Align right={9} bottom={12} />
    </RoundButton>
    <HeadBar name="head" title="#crossBattle.fight#" onClose="onClose">
      <Text name="raid" size={24} color={INK.heading} align="left" x={-108} y={2} />
      <Note text="#crossBattle.beaten#" align="left" x={6} y={2} />
      <Value name="passed" size={22} align="left" x={54} y={2} />
      <Note text="#crossBattle.assists#" align="left" x={132} y={2} />
      <Value name="assists" size={22} align="left" x={180} y={2} />
      <GreenButton name="flags" small text="#crossBattle.flags#" click="onFlags" x={300} y={2} />
      <GreenButton
        name="own_flags"
        small
        text="#crossBattle.ownFlags#"
        click="onOwnFlags"
        x={420}
        y={2}
      />
    </HeadBar>
  </node>
);
