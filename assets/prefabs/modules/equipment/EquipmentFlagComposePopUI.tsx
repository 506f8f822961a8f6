/*
 * Builds the dialog for composing flags: arrows switch the heading at the top, six choices fill a
 * grid, and the cost stands beside the compose button at the foot. EquipmentFlagComposePopView
 * reaches the choices by path, and each of them carries its own FlagChoice.
 */
import { Button, Layout, Picture, Sprite } from '@/engine';
import { EquipmentFlagComposePopView } from '@/modules/equipment/flag/EquipmentFlagComposePopView';
import { FlagChoice } from '@/modules/equipment/flag/FlagChoice';
import { ArrowButton, DialogFrame, Dim, GoldButton, Note, Rich, Text, Title, Well } from '@/theme';
import { Pulse } from '@/theme/Pulse';

/**
 * Places count from 0 and name both the nodes and their paths, as in container/content/item0.
 */
const CHOICES = [0, 1, 2, 3, 4, 5];
/**
 * Three cells and two gaps of 12 take 612 of the grid's 624, and two rows with one gap take
 * exactly its 400. A larger cell would break the grid. The tuple is readonly, so it is copied
 * where it is used.
 */
const SIZE = [196, 194] as const;

/**
 * One choice, the whole of which reacts to a click. The glow is larger than the cell and comes
 * before the icon, so it shines from behind; it starts inactive and pulses once it is shown.
 */
const Choice = ({ name }: { name: string }) => (
  <Well name={name} size={[...SIZE]}>
    <FlagChoice />
    <node name="selected" size={[210, 210]} y={18} active={false}>
      <Picture sizing="custom" path="ui/scenes/smithy/glow" />
      <Pulse />
    </node>
    <node name="icon" size={[130, 130]} y={26}>
      <Sprite sizing="custom" />
    </node>
    <Text name="name" size={21} outline={4} y={-54} />
    <Note name="effect" size={18} outline={3} y={-80} />
    <Button click="onChoose" />
  </Well>
);

/**
 * Icons, names, effects, heading and cost are blank here and have to be filled at run time.
 */
export default (
  <node name="EquipmentFlagComposePopUI" size="full">
    <EquipmentFlagComposePopView
      _choices={CHOICES.map((place) => `container/content/item${place}`)}
    />
    <Dim />
    <DialogFrame
      name="container"
      size={[720, 660]}
      title="#11119#"
      close="backBtn"
      onClose="disposeSelf"
    >
      <node name="selcet_node" y={256}>
        <Title name="label" size={32} />
        <ArrowButton left name="left_btn" x={-150} click="onLeft" />
        <ArrowButton name="right_btn" x={150} click="onRight" />
      </node>
      <node name="content" size={[624, 400]} y={20}>
        <Layout type="rows" spacingX={12} spacingY={12} />
        {CHOICES.map((place) => (
          <Choice name={`item${place}`} />
        ))}
      </node>
      <node name="cost_node" x={-120} y={-246}>
        <node name="sp" size={[42, 42]} x={-70}>
          <Sprite sizing="custom" />
        </node>
        <Rich name="rt" size={24} align="left" x={-40} />
      </node>
      <GoldButton
        name="compose_btn"
        text="#equip.flag.compose#"
        size={[220, 66]}
        x={160}
        y={-246}
        click="onCompose"
      />
    </DialogFrame>
  </node>
);
