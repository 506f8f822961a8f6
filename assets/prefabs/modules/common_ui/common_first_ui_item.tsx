/*
 * Puts an item component beside a FirstFrame that gets only a close handler, onCloseClick.
 */
import { CommonFirstUIItem } from '@/core/common/CommonFirstUIItem';
import { FirstFrame } from '@/core/common/FirstFrame';

export default (
  <node name="common_first_ui_item">
    <CommonFirstUIItem />
    <FirstFrame onClose="onCloseClick" />
  </node>
);
