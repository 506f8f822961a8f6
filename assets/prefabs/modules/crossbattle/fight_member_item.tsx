import { Sprite } from '@/engine';
import { FightMemberItem } from '@/modules/crossbattle/fight/FightMemberItem';
import { GreenButton, ListRow, Part, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/** Member of the team. All five leave room for the chat button below. */
export default (
  <ListRow name="fight_member_item" size={[248, 62]}>
    <FightMemberItem />
    <Part part="ui/kit/cells/0" size={[54, 54]} x={-93} />
    <node name="icon" size={[47, 47]} x={-93}>
      <Sprite sizing="custom" />
    </node>
    <Pic name="leader_icon" path="ui/sign/crown" size={[28, 28]} x={-112} y={21} />
    <Text name="member_name" size={18} align="left" width={176} shrink x={-60} y={14} />
    <Text name="member_power" size={18} align="left" width={112} shrink x={-60} y={-13} />
    <GreenButton
      name="kick"
      small
      text="#7037#"
      size={[62, 34]}
      x={86}
      y={-11}
      click="onKickClick"
    />
  </ListRow>
);
