import { CurrencyNodes } from '@/core/common/CurrencyNodes';
import { BlockInput } from '@/engine';
import { ColorfulActivityUI } from '@/modules/colorful_activity/ColorfulActivityUI';
import { EntryBoard, HeadBar, ScrollArea, Text, WindowGround } from '@/theme';
import item from './ColorfulActivityItem';

/** The panels fill the whole window; the list and the head bar lie on them. */
export default (
  <node name="ColorfulActivityUI" size="full">
    <ColorfulActivityUI _itemBarPfb={item} />
    <BlockInput />
    <WindowGround name="bg" />
    <node name="container" size="full">
      <Text name="missing" text="#colorful.missing#" size={24} outline={4} x={100} />
      <node name="rightView" size="full" />
      <EntryBoard name="entries">
        <ScrollArea name="itemScroll" size={[226, 650]} spacing={0} y={-5} />
      </EntryBoard>
      <HeadBar title="#colorful.title#" close="btnClose" onClose="disposeSelf">
        <CurrencyNodes />
      </HeadBar>
    </node>
  </node>
);
