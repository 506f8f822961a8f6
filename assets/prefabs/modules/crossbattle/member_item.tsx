/*
 * Lays out the row of one team member: name above, level at the lower left and the ready mark at
 * the lower right, for MemberItem to fill and switch.
 */
import { Toggle } from '@/engine';
import { MemberItem } from '@/modules/crossbattle/MemberItem';
import { INK, ListRow, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * The crown's middle at (-104, 28) lies just outside the 192 by 51 row, beyond its upper left
 * corner.
 */
export default (
  <ListRow name="member_item" size={[192, 51]}>
    <MemberItem />
    <Toggle checkMark="" pressScale={1} />
    <Text name="member_name" size={19} width={186} shrink outline={3} y={12} />
    <Text name="member_level" size={19} align="left" outline={3} x={-87} y={-12} />
    <Text
      name="ready"
      text="#crossBattle.isReady#"
      size={19}
      align="right"
      color={INK.gain}
      x={87}
      y={-12}
    />
    <Pic name="leader_icon" path="ui/sign/crown" size={[38, 38]} x={-104} y={28} />
  </ListRow>
);
