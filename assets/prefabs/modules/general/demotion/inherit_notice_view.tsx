/*
 * Help dialog whose board reports closing to `onCloseClick`; the text node `item` starts inactive,
 * so it stays hidden until switched on.
 */
import { HelpBoard, HelpText } from '@/core/common/HelpFrame';
import { InheritNoticeView } from '@/modules/general/demotion/InheritNoticeView';
import { Dim } from '@/theme';

export default (
  <node name="inherit_notice_view" size="full">
    <InheritNoticeView />
    <Dim />
    <HelpBoard name="ui_a_bg1" title="#19208#" close="close" onClose="onCloseClick" />
    <HelpText name="item" active={false} />
  </node>
);
