/*
 * A selectable list row for a force, with picture, seal, name, level and status.
 */
import { Sprite, Toggle } from '@/engine';
import { CommandArmyItem } from '@/modules/command/army/CommandArmyItem';
import { INK, ListRow, Note, Part, Seal, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Shared by the node and both backgrounds, so the selected one covers the plain one exactly.
 */
const ROW = [252, 78] as const;
/**
 * Shared by the backing and the dim cover, which also have the same x.
 */
const PICTURE = [74, 67] as const;

/**
 * lbLvl and lbTip start at the same point, so showing both would overlay their texts.
 */
export default (
  <node name="command_army_item" size={ROW}>
    <CommandArmyItem />
    <ListRow size={ROW} />
    <Toggle pressScale={1} />
    <ListRow name="checkmark" kind="selected" size={ROW} />
    <Pic name="backing" path="" size={PICTURE} x={-82} />
    <node name="spIcon" size={[67, 67]} x={-80}>
      <Sprite sizing="custom" />
    </node>
    <Part part="ui/kit/dim" name="spUnlock" size={PICTURE} x={-82}>
      <Part part="ui/kit/padlock" size={[30, 36]} />
    </Part>
    <Seal name="spCamp" size={[28, 28]} x={-21} y={16} />
    <Text name="lbName" size={20} align="left" width={112} shrink x={-1} y={15} />
    <Text name="lbLvl" size={19} color={INK.gold} align="left" x={-33} y={-17} />
    <Note name="lbTip" size={19} align="left" x={-33} y={-17} />
    <Text name="spStatus" size={19} color={INK.gain} align="right" x={115} y={-17} />
  </node>
);
