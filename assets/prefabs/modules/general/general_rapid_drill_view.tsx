/*
 * Builds the quick training dialog: a masked portrait at the left; at the right the current level
 * and rebirth, the target with its step buttons, and the cost. GeneralRapidDrillPopView sits on
 * the root, and the value groups are told apart as node0 to node4.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { Mask, Picture, Sprite } from '@/engine';
import { GeneralRapidDrillPopView } from '@/modules/general/drill/GeneralRapidDrillPopView';
import {
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  Note,
  Paper,
  PictureFrame,
  StepButton,
  Text,
} from '@/theme';

/**
 * Middle of the portrait column.
 */
const LEFT = -224;
/**
 * Middle of the column with the values.
 */
const RIGHT = 136;

/**
 * A caption with its value 120 units to the right. The label is called lbVal in each group, so it
 * is found through the group's name.
 */
const Value = ({
  name,
  text,
  x,
  y,
  size = 26,
}: {
  name: string;
  text: string;
  /**
   * Measured from RIGHT, not from the middle of the dialog.
   */
  x: number;
  y: number;
  size?: number;
}) => (
  <node name={name} x={RIGHT + x} y={y}>
    <Note text={text} size={20} align="left" />
    <Text name="lbVal" size={size} color={INK.gold} x={120} />
  </node>
);

/**
 * The step buttons at 228 and 324 enclose the rebirth target, whose value is at 136 + 20 + 120 =
 * 276. Moving node3 means moving them as well. In node4 the two labels meet at one point, one
 * ending and the other starting there, so they read as a single text whatever their lengths.
 */
export default (
  <node name="general_rapid_drill_view" size="full">
    <GeneralRapidDrillPopView />
    <Dim />
    <DialogFrame name="container" size={[760, 460]} title="快速训练" close={null}>
      <PictureFrame size={[256, 384]} picture="ui/scenes/drill/close" x={LEFT} y={-14} />
      <node name="portrait" size={[240, 368]} x={LEFT} y={-14}>
        <Mask />
        <GeneralFigure />
        <node name="figure" size={[344, 450]} anchor={[0.5, 0]} x={20} y={-240} opacity={0}>
          <Sprite sizing="custom" />
        </node>
      </node>
      <Heading text="当前" width={420} x={RIGHT} y={146} />
      <Value name="node0" text="等级" x={-180} y={102} />
      <Value name="node1" text="转生" x={20} y={102} />
      <Heading text="训练至" width={420} x={RIGHT} y={54} />
      <Value name="node2" text="等级" x={-180} y={4} size={34} />
      <Value name="node3" text="转生" x={20} y={4} size={30} />
      <StepButton name="spDel" part="stepMinus" x={RIGHT + 92} y={4} />
      <StepButton name="spAdd" part="stepPlus" x={RIGHT + 188} y={4} />
      <Paper size={[420, 54]} x={RIGHT} y={-74} />
      <node name="node4" x={RIGHT + 10} y={-74}>
        <node size={[36, 36]} x={-180}>
          <Picture sizing="custom" path="images/common/icon/res_3" />
        </node>
        <Text name="lbVal1" size={24} align="right" />
        <Text name="lbVal" size={24} color={INK.paper} align="left" />
      </node>
      <GreenButton name="btnCancel" text="取消" x={RIGHT - 100} y={-164} />
      <GoldButton name="btnSure" text="训练" x={RIGHT + 100} y={-164} />
    </DialogFrame>
  </node>
);
