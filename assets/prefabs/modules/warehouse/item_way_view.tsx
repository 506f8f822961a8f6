/*
 * Builds the dialog that lists the ways to get an item, with a fixed head and a scrolled list
 * under it. ItemWayView receives the row prefab and also exports ROOM and SPACING, so its own sums
 * and the layout here use the same numbers. Change those there, not here.
 */
import { Align, BlockInput, ScrollView } from '@/engine';
import { ItemWayView, ROOM, SPACING } from '@/modules/warehouse/ItemWayView';
import {
  Appear,
  CloseButton,
  Dim,
  ItemFrame,
  ListArea,
  Note,
  Part,
  Text,
  TitlePlaque,
  Well,
} from '@/theme';
import way from './item_way_item';

/**
 * The width also sets the width of the head. The height is a starting value: the well and the list
 * are pinned by their margins, so at 540 the well is 540 - 170 - 42 = 328 high and it follows the
 * panel when that grows.
 */
const SIZE = [620, 540] as const;

/** The panel is as high as its ways need; its parts keep to its edges. */
export default (
  <node name="item_way_view" size="full">
    <ItemWayView _wayItem={way} />
    <Dim name="bg" />
    <Part part="ui/kit/panel" name="panel" size={SIZE}>
      <Appear />
      <BlockInput />
      <node name="head" size={[SIZE[0], 160]}>
        <Align top={0} />
        <TitlePlaque name="title" text="#itemWay.title#" y={78} />
        <ItemFrame name="item" size={92} x={-226} y={-24} />
        <Text name="name" size={25} align="left" width={380} shrink x={-160} y={-4} />
        <Note name="own" size={20} align="left" x={-160} y={-42} />
        <CloseButton name="close_btn" click="disposeSelf" x={300} y={70} />
      </node>
      <Well>
        <Align left={24} right={24} top={170} bottom={42} />
      </Well>
      <ListArea name="list" size={[540, 320]} layout="vertical" spacing={SPACING}>
        <Align top={ROOM.above} bottom={ROOM.below} />
        <ScrollView />
      </ListArea>
      <Note name="none" text="#itemWay.none#" size={20} width={460} y={-72} />
    </Part>
  </node>
);
