import { onScreen } from '@/core/common/onScreen';
import { BlockInput } from '@/engine';
import { ChildCityQuarterResultUI } from '@/modules/child/city/ChildCityQuarterResultUI';
import { Kid } from '@/modules/child/Kid';
import { DialogFrame, Note, ScrollArea } from '@/theme';
import item from './ChildCityQuarterResultItem';

/** Report of the quarter, shown before closed clouds. */
export default (
  <node name="ChildCityQuarterResultUI" size="full">
    <ChildCityQuarterResultUI _itemPfb={item} />
    <BlockInput />
    <Kid scale={0.84} {...onScreen(176, 552)} />
    <DialogFrame
      name="bg"
      size={[760, 502]}
      title="#6649#"
      close="btnClose"
      onClose="disposeSelf"
      fits="scrollview"
      {...onScreen(690, 361)}
    >
      <ScrollArea name="scrollview" size={[712, 424]} spacing={14} padding={2} y={-8} />
      <Note name="calm" text="#child.city.calm#" size={24} />
    </DialogFrame>
  </node>
);
