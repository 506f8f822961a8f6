/*
 * Builds the dialog for choosing goods: a scrolling list that starts empty, a line for the number
 * selected, and a confirm button calling `onSure`. The item prefab goes to `GoodChoiceView`, and
 * closing discards the dialog.
 */
import { GoodChoiceView } from '@/modules/sea_trade/GoodChoiceView';
import { DialogFrame, Dim, GoldButton, Rich, ScrollArea } from '@/theme';
import item from './good_item';

export default (
  <node name="auto_sea_good_choose" size="full">
    <GoodChoiceView _goodItem={item} />
    <Dim />
    <DialogFrame
      name="panel"
      size={[940, 600]}
      title="#seatrade.goods.title#"
      onClose="disposeSelf"
    >
      <ScrollArea name="good_list" size={[880, 400]} layout="rows" spacing={8} padding={6} y={40} />
      <Rich name="select_num" y={-186} />
      <GoldButton name="btn_sure" text="#1317#" size={[190, 56]} click="onSure" y={-240} />
    </DialogFrame>
  </node>
);
