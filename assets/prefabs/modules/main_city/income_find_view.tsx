import { IncomeFindView } from '@/modules/main_city/IncomeFindView';
import { DialogFrame, Dim, Note, Quiet, ScrollArea } from '@/theme';
import item from './income_find_item';

export default (
  <node name="income_find_view" size="full">
    <IncomeFindView _itemPrefab={item} />
    <Dim />
    <DialogFrame name="panel" size={[640, 520]} title="收益找回" onClose="disposeSelf" fits="list">
      <Note text="昨日错过的收益：花费银两找回一半，花费黄金全部找回。" y={198} />
      <ScrollArea name="list" size={[580, 390]} y={-30} />
      <Quiet name="nothing" text="没有可以找回的收益" scale={0.58} y={-30} active={false} />
    </DialogFrame>
  </node>
);
