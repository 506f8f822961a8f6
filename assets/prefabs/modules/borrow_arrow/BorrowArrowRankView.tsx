/*
 * Shows the ranking in a dialog: a scrolling list, a note for when it is empty, and the player's
 * own row below. BorrowArrowRankView on the root gets the row prefab and also closes the dialog
 * through onClose.
 */
import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { ScrollView } from '@/engine';
import { BorrowArrowRankView } from '@/modules/borrow_arrow/BorrowArrowRankView';
import { DialogFrame, Dim, ListArea, ListRow, Quiet, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import item from './borrow_arrow_rank_item';

/**
 * The list reaches down to -186 and the own row up to -200, so the row stays in view while the
 * list scrolls.
 */
export default (
  <node name="BorrowArrowRankView" size="full">
    <BorrowArrowRankView _itemPrefab={item} />
    <Dim />
    <DialogFrame name="panel" size={[760, 570]} y={-22} title="#7147#" onClose="onClose">
      <ListArea name="list" size={[690, 416]} y={22}>
        <ScrollView horizontal={false} />
        <ReuseScrollCtl />
      </ListArea>
      <Quiet name="empty" text="#borrow.arrow.rank.empty#" scale={0.66} y={22} />
      <ListRow kind="own" name="own" size={[690, 60]} y={-230}>
        <Text name="self_rank" size={22} width={84} shrink x={-296} />
        <Pic name="self_country" path="" size={[34, 34]} x={-226} />
        <Text name="self_name" size={22} align="left" width={280} shrink x={-196} />
        <Value name="self_value" size={21} align="right" width={190} shrink x={324} />
      </ListRow>
    </DialogFrame>
  </node>
);
