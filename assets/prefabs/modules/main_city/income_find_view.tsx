/*
 * Lays out the dialog that lists income to be recovered, with the row prefab handed to
 * IncomeFindView.
 */
import { IncomeFindView } from '@/modules/main_city/IncomeFindView';
import { DialogFrame, Dim, Note, Quiet, ScrollArea } from '@/theme';
import item from './income_find_item';

/**
 * The message for an empty list stands in the middle of the list's area and starts hidden, and
 * fits names the list node.
 */
export default (
  <node name="income_find_view" size="full">
    <IncomeFindView _itemPrefab={item} />
    <Dim />
    <DialogFrame name="panel" size={[640, 520]} title="收益找回" onClose="disposeSelf" fits="list">
      <Note text="今日次数用完后，可找回昨日所失：银两得一半，黄金得全部。" y={198} />
      <ScrollArea name="list" size={[580, 390]} y={-30} />
      <Quiet name="nothing" text="没有可以找回的收益" scale={0.58} y={-30} active={false} />
    </DialogFrame>
  </node>
);
