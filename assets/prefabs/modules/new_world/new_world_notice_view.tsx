/*
 * Shows the notices in a scrolling list, with rows 780 wide in an area of 784. The frame and row
 * prefabs go to the view component, and the text for an empty list starts hidden.
 */
import { NewWorldNoticeView } from '@/modules/new_world/lands/NewWorldNoticeView';
import { Dim, Quiet, ScrollArea } from '@/theme';
import frame from '../common_ui/common_first_ui_item';
import item from './new_world_notice_item';

export default (
  <node name="new_world_notice_view" size="full">
    <NewWorldNoticeView _commonFirstUI={frame} _contentItem={item} />
    <Dim />
    <node name="bg" size={[820, 535]} />
    <ScrollArea name="scroll" size={[784, 456]} spacing={6} y={-10} />
    <Quiet name="empty" text="#newWorld.land.quiet#" scale={0.66} active={false} y={-10} />
  </node>
);
