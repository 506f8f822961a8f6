/*
 * Lays out the dialog for exchanging equipment between two generals: a list of heads at each outer
 * edge, and each side's general framed by his slots. The two halves are built from the same
 * helpers and differ in name, position and the module type given to their list. Paths inside a
 * half are relative, so equal child names do not clash.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { Mask, Picture, Sprite } from '@/engine';
import { GeneralListUI } from '@/modules/general/com/GeneralListUI';
import { BodySlots, SLOT_PATHS } from '@/modules/general/equipment/BodySlots';
import { GeneralExchangeUI } from '@/modules/general/equipment/GeneralExchangeUI';
import { WornItems } from '@/modules/general/equipment/WornItems';
import { CheckBox, DialogFrame, Dim, GoldButton, Part, ScrollArea, Text, Well } from '@/theme';
import headItem from '../com/GeneralHeadItem';

/**
 * `_listNode` is a path into the ScrollArea, so it depends on the name `svList` and on the nodes
 * that ScrollArea builds inside.
 */
const Heads = ({
  name,
  moduleType,
  x,
}: {
  name: string;
  /**
   * Differs between left and right, which lets the two lists be told apart.
   */
  moduleType: HEAD_MODULE_TYPE;
  x: number;
}) => (
  <Well name={name} size={[118, 500]} x={x}>
    <GeneralListUI
      moduleType={moduleType}
      _generalPrefab={headItem}
      _listNode="svList/view/content"
    />
    <ScrollArea name="svList" size={[108, 488]} padding={4} spacing={4} />
  </Well>
);

/** General between his slots. */
const Side = ({ name, x }: { name: string; x: number }) => (
  <node name={name} x={x}>
    <WornItems _slots={SLOT_PATHS} />
    <node name="figureNode" size={[360, 484]}>
      <Mask />
      <GeneralFigure />
      <node size={[1035, 484]} x={157}>
        <Picture sizing="custom" path="ui/scenes/general/valley" />
      </node>
      <node name="figure" size={[366, 479]} anchor={[0.5, 0]} y={-250} opacity={0}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Part part="ui/kit/pictureFrame" size={[376, 500]} />
    <BodySlots width={284} step={112} slotScale={0.82} y={22} />
    <Text name="lbName" size={26} outline={5} y={-222} />
  </node>
);

/**
 * Each figure starts with opacity 0, so it is invisible until code raises it. Its lower edge at
 * -250 lies 8 below the mask's edge at -242, so the bottom is clipped. The lists end at 419 from
 * the centre and the picture frames at 402, which leaves 17 between them.
 */
export default (
  <node name="GeneralExchangeUI" size="full">
    <GeneralExchangeUI />
    <Dim name="spMask" />
    <DialogFrame name="panel" size={[1130, 660]} title="交换装备" onClose="disposeSelf">
      <Heads name="listLeft" moduleType={HEAD_MODULE_TYPE.GENERAL_EQUIP_EXCHANGE_LEFT} x={-478} />
      <Heads name="listRight" moduleType={HEAD_MODULE_TYPE.GENERAL_EQUIP_EXCHANGE_RIGHT} x={478} />
      <Side name="left" x={-214} />
      <Side name="right" x={214} />
      <CheckBox name="toggleFlag" text="连同战旗" x={-150} y={-284} />
      <GoldButton
        name="btnExchange"
        text="交换"
        size={[180, 58]}
        x={100}
        y={-284}
        click="onExchange"
      />
    </DialogFrame>
  </node>
);
