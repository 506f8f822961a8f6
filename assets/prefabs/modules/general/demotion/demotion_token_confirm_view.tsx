/*
 * Asks for confirmation before a general is demoted. The left column shows the general's figure
 * with name and level, and below it a second, smaller avatar with its own name and level; the
 * right column lists resources in rows made from the row prefab. The confirm button calls
 * _onConfirmDemote, while explain and close call onExplain and disposeSelf.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { Picture, Sprite } from '@/engine';
import { DemotionTokenConfirmView } from '@/modules/general/demotion/DemotionTokenConfirmView';
import {
  CloseButton,
  Dim,
  GoldButton,
  Heading,
  INK,
  Panel,
  Part,
  PictureFrame,
  Plate,
  Rich,
  RoundButton,
  ScrollArea,
  Text,
  TitlePlaque,
  Well,
} from '@/theme';
import row from './demotion_general_resource_row_ui';

/**
 * Centre of the general's column; the frame, the figure, the plate and the texts below are all
 * placed from it.
 */
const LEFT = -326;
/**
 * Centre of the resource column, from the heading down to the confirm button.
 */
const RIGHT = 148;

/**
 * The figure is anchored at its feet on y -172, just above the frame's lower edge at 46 - 230 =
 * -184, and its 416 of height end at 244, below the frame's top at 276. The name plate follows it
 * in the tree, so it is drawn over the feet. The list is 10 smaller than its well on each side,
 * and its 540 of width has room for two rows of 254 with the spacing of 6, 514 in all.
 */
export default (
  <node name="demotion_token_confirm_view" size="full">
    <DemotionTokenConfirmView _rowPrefab={row} />
    <Dim />
    <Panel name="panel" size={[980, 620]} />
    <TitlePlaque text="#6154#" y={308} />
    <node name="general">
      <PictureFrame size={[300, 460]} picture="ui/scenes/drill/close" x={LEFT} y={46} />
      <node name="person" x={LEFT} y={-172}>
        <GeneralFigure />
        <node name="figure" size={[318, 416]} anchor={[0.46, 0]} opacity={0}>
          <Sprite sizing="custom" />
        </node>
      </node>
      <Plate size={[280, 44]} x={LEFT} y={-154} />
      <Text name="name_1" size={24} align="left" outline={4} x={LEFT - 122} y={-154} />
      <Text name="level_1" size={22} color={INK.gold} align="right" x={LEFT + 122} y={-154} />
      <node size={[44, 32]} x={LEFT - 104} y={-226}>
        <Picture sizing="custom" path="ui/scenes/insight/next" />
      </node>
      <node name="avatar" x={LEFT - 40} y={-226}>
        <node name="border" size={[74, 74]}>
          <Sprite sizing="custom" />
        </node>
        <node name="icon" size={[66, 66]}>
          <Sprite sizing="custom" />
        </node>
      </node>
      <Text name="name_2" size={22} align="left" x={LEFT + 12} y={-212} />
      <Text name="level_2" size={20} color={INK.gold} align="left" x={LEFT + 12} y={-242} />
      <Heading name="bg" text="" width={560} x={RIGHT} y={244} />
      <node name="timeNode" x={RIGHT + 270} y={244}>
        <Rich name="leftTimeLb" size={20} align="right" />
      </node>
      <Part part="ui/kit/toastBand" name="bg2" size={[604, 40]} x={RIGHT} y={-194}>
        <Text name="label" size={20} color={INK.heading} width={576} shrink />
      </Part>
    </node>
    <Well size={[560, 386]} x={RIGHT} y={26} />
    <ScrollArea name="body" size={[540, 366]} layout="rows" spacing={6} x={RIGHT} y={26} />
    <node name="bottom" y={-256}>
      <RoundButton name="explain" radius={20} icon="说明" x={RIGHT + 140} click="onExplain" />
      <GoldButton
        name="confirm"
        text="#6155#"
        size={[200, 58]}
        x={RIGHT}
        click="_onConfirmDemote"
      />
    </node>
    <CloseButton name="close" x={480} y={300} click="disposeSelf" />
  </node>
);
