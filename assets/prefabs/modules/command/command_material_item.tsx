/*
 * A cell with a picture, an amount over its lower right corner and a name below.
 */
import { Sprite } from '@/engine';
import { CommandMaterialItem } from '@/modules/command/CommandMaterialItem';
import { INK, Note, Text } from '@/theme';

/**
 * Long names shrink to fit 118.
 */
export default (
  <node name="command_material_item" size={[120, 150]}>
    <CommandMaterialItem />
    <node name="sp" size={[96, 96]} y={24}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lb" size={24} color={INK.gold} outline={4} x={36} y={-14} />
    <Note name="name" size={20} width={118} shrink y={-52} />
  </node>
);
