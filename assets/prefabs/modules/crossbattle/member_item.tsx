import { Toggle } from '@/engine';
import { MemberItem } from '@/modules/crossbattle/MemberItem';
import { INK, ListRow, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

export default (
  <ListRow name="member_item" size={[206, 56]}>
    <MemberItem />
    <Toggle checkMark="" pressScale={1} />
    <Text name="member_name" size={18} align="left" width={184} shrink x={-92} y={12} />
    <Text name="member_level" size={18} align="left" x={-92} y={-13} />
    <Text
      name="ready"
      text="#crossBattle.isReady#"
      size={18}
      align="right"
      color={INK.gain}
      x={92}
      y={-13}
    />
    <Pic name="leader_icon" path="ui/sign/crown" size={[38, 38]} x={-88} y={40} />
  </ListRow>
);
