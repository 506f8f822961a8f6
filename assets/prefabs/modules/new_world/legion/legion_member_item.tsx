/*
 * Builds one row of the member list: post seal, name, heir tag, level, contribution and presence,
 * with LegionMemberItem on the row and a button taking the tap. Alternatives share one place: p0,
 * p1 and p2 for the post, onlineLb and offlineLb for the state.
 */
import { Button } from '@/engine';
import { LegionMemberItem } from '@/modules/new_world/legion/LegionMemberItem';
import { INK, ListRow, Part, Seal, Text, Value, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Shared by the row and its selected background, which has to cover the row exactly.
 */
const SIZE = [612, 52] as const;

/**
 * The selected background comes first so that the texts draw over it. The lantern's anchor at 0.9
 * of its height makes it swing from near its top.
 */
export default (
  <ListRow name="legion_member_item" size={SIZE}>
    <ListRow name="selected" kind="selected" size={SIZE} active={false} />
    <node name="positionIcon" x={-272}>
      <node name="p0" />
      <Seal name="p1" text="帅" size={[32, 32]} />
      <Seal name="p2" text="副" size={[32, 32]} />
    </node>
    <Text name="nameLb" align="left" width={196} shrink x={-242} />
    <Part part="ui/kit/goldTag" name="transfer_tag" size={[54, 26]} x={-18}>
      <Text text="#legion.member.heir#" size={19} color={0x5a2d10} />
    </Part>
    <Text name="lvLb" x={34} />
    <Value name="contributionLb" x={126} />
    <node name="onlineNode" x={212}>
      <Pic name="lantern" path="" size={[80, 80]} anchor={[0.5, 0.9]} y={32}>
        <Wave of="angle" />
      </Pic>
      <Text name="onlineLb" text="#new.world.legion.member.label17#" color={INK.gain} x={48} />
      <Text name="offlineLb" text="#legion.member.away#" color={INK.dim} x={48} />
    </node>
    <LegionMemberItem />
    <Button click="onTap" pressScale={1} />
  </ListRow>
);
