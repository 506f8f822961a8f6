/*
 * Lays out a pairing dialog in three columns: a narrow list at the left, rows of pair cards in the
 * middle and the general list at the right. The view gets the head and pair prefabs and fills the
 * lists at run time. Dragging stands beside the view, and the carried head comes last, so that it
 * is drawn over the dialog.
 */
import { GeneralBeautyAutoSetPopView } from '@/modules/formation/beauty/GeneralBeautyAutoSetPopView';
import { CarriedHead } from '@/modules/formation/CarriedHead';
import { Dragging } from '@/modules/formation/Dragging';
import { DialogFrame, Dim, Heading, INK, Note, ScrollArea, Stripe, Text, Well } from '@/theme';
import generalList from '../general/com/general_list_ui';
import pair from './beauty/GeneralBeautyAutoSetItem';
import head from './beauty/general_beauty_head_item';

const COLUMN = [122, 500] as const;
/**
 * The left column spans -465 to -343, which leaves 35 units to the edge of the 1000 wide dialog
 * and 39 to the middle list.
 */
const SIDE = 404;
const MIDDLE = -18;

/**
 * Two scroll areas are called svList, so they must be looked up through their parents. Two cards
 * of 298 and a spacing of 10 take 606 of the 608 units, hence two to a row.
 */
export default (
  <node name="GeneralBeautyAutoSetPopUI" size="full">
    <GeneralBeautyAutoSetPopView _headPrefab={head} _itemPrefab={pair} />
    <Dragging overScale={0.9} freeScale={1.1} />
    <Dim />
    <DialogFrame
      name="container"
      size={[1000, 610]}
      title="配对"
      close="btnClose"
      onClose="disposeSelf"
    >
      <Well name="nodeLeftList" size={COLUMN} x={-SIDE} y={MIDDLE}>
        <Text name="lbTitle" text="#11135#" color={INK.heading} y={230} />
        <ScrollArea name="svList" size={[110, 456]} y={-14} padding={4} />
      </Well>
      <node name="midNode" y={MIDDLE}>
        <Heading text="#6260#" width={600} y={228} />
        <ScrollArea name="svList" layout="rows" size={[608, 396]} spacing={10} y={8} />
        <Stripe name="tipbg" size={[600, 48]} y={-220} />
        <Note name="tip0" text="#6263#" width={600} lineHeight={22} y={-220} />
      </node>
      <node name="nodeRightList" x={SIDE} y={MIDDLE}>
        {generalList}
      </node>
    </DialogFrame>
    <CarriedHead />
  </node>
);
