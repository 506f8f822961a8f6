/*
 * Lays out a dialog that offers generals in a scrolling list on the left and shows the details of
 * one on the right. The row prefab is handed to InheritChooseGeneralView, and `scroll` is empty
 * here. The hint `nobody` lies in the same column as `details`, and both start active.
 */
import { Sprite } from '@/engine';
import { InheritChooseGeneralView } from '@/modules/general/demotion/InheritChooseGeneralView';
import { DialogFrame, Dim, GoldButton, INK, Note, ScrollArea, Text, Well } from '@/theme';
import item from './inherit_general_item';

/**
 * Centre of the right column. Its 304 wide well spans 118 to 422, clear of the list, which ends at
 * 88.
 */
const BESIDE = 270;

interface DetailProps {
  title: string;
  name: string;
  y: number;
}

/**
 * The fragment adds no node, so the value sits directly under `details`, as `details/power` for
 * example; a wrapper would change that path. Values shrink to 150, which keeps them right of -38.
 */
const Detail = ({ title, name, y }: DetailProps) => (
  <>
    <Note text={title} align="left" x={-112} y={y} />
    <Text name={name} size={21} color={INK.gold} align="right" width={150} shrink x={112} y={y} />
  </>
);

export default (
  <node name="inherit_choose_general_view" size="full">
    <InheritChooseGeneralView _inheritGeneralItem={item} />
    <Dim />
    <DialogFrame name="container" size={[900, 560]} title="#19202#" onClose="disposeSelf">
      <Note name="typeTips" size={20} y={218} />
      <ScrollArea name="scroll" size={[504, 392]} layout="rows" spacing={12} x={-164} />
      <Well size={[304, 392]} x={BESIDE} />
      <Note name="nobody" text="#demotion.choose#" x={BESIDE} />
      <node name="details" x={BESIDE}>
        <node name="border" size={[128, 128]} y={112}>
          <Sprite sizing="custom" />
        </node>
        <node name="head" size={[114, 114]} y={112}>
          <Sprite sizing="custom" />
        </node>
        <Text name="generalName" size={24} y={26} />
        <Text name="level" size={20} color={INK.gold} y={-4} />
        <Detail title="#19205#" name="power" y={-46} />
        <Detail title="#19206#" name="skillName" y={-82} />
        <Text name="skillLevel" size={18} align="right" x={112} y={-108} />
        <Detail title="#19207#" name="soldier" y={-144} />
      </node>
      <GoldButton name="confirm" text="#8#" size={[180, 56]} y={-234} click="onConfirm" />
    </DialogFrame>
  </node>
);
