/*
 * Lays out a narrow row with an icon, a name above a note, and a state at the right. The texts
 * "got" and "noGet" stand at exactly the same place, so only one of them may be visible at a time.
 */
import { Sprite } from '@/engine';
import { ChildPurpleDigAchievementItem } from '@/modules/child/purple/ChildPurpleDigAchievementItem';
import { ListRow, Note, Text } from '@/theme';

/**
 * The width of 252 fills the 256 wide list of the digging screen, less 2 at either side. The name
 * ends at x 66 to leave room for the state, while the note below may run on to 118.
 */
const SIZE = [252, 72] as const;

/** Find that a child can make only once. */
export default (
  <node name="ChildPurpleDigAchievementItem" size={SIZE}>
    <ChildPurpleDigAchievementItem />
    <ListRow name="row" size={SIZE} />
    <node name="spTitle" size={[50, 50]} x={-94}>
      <Sprite sizing="custom" />
    </node>
    <node name="layout" x={-62}>
      <Text name="name" align="left" width={128} shrink y={14} />
      <Note name="lb" size={19} align="left" width={180} shrink y={-15} />
    </node>
    <Text
      name="got"
      text="#child.dig.got#"
      size={19}
      color={0x5fe08a}
      align="right"
      x={117}
      y={14}
    />
    <Text
      name="noGet"
      text="#child.dig.open#"
      size={19}
      color={0xff6a4d}
      align="right"
      x={117}
      y={14}
    />
  </node>
);
