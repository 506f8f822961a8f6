/*
 * Lays out one cell for choosing a portrait: picture, selection mark, VIP tag and a button that
 * calls onTap, with the caller's children placed in between.
 */
import { Button, Picture, type PrefabContent } from '@/engine';
import { CellSelection, Part, Text } from '@/theme';
import { RoleAvatarItemView } from './RoleAvatarItemView';

const SIZE = 108;

/** A portrait with room below it for what it costs. */
export function AvatarCell({ name, children }: { name: string; children?: PrefabContent }) {
  // The square is lifted by 19, half of 146 - 108, which leaves 38 free below it.
  return (
    <node name={name} size={[SIZE, 146]}>
      <RoleAvatarItemView />
      <Part part="ui/kit/cells/2" size={[SIZE, SIZE]} y={19} />
      <node name="avatar" size={[96, 96]} y={19}>
        <Picture sizing="custom" />
      </node>
      <CellSelection size={SIZE} y={19} active={false} />
      <Part part="ui/kit/goldTag" name="vip" size={[58, 26]} x={-22} y={58}>
        <Text name="level" size={16} color={0x5a2d10} />
      </Part>
      {children}
      <Button click="onTap" />
    </node>
  );
}
