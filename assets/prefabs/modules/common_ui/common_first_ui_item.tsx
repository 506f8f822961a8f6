import { CommonFirstUIItem } from '@/modules/common_ui/CommonFirstUIItem';
import { FirstFrame } from '@/modules/common_ui/FirstFrame';

export default (
  <node name="common_first_ui_item">
    <CommonFirstUIItem />
    <FirstFrame onClose="onCloseClick" />
  </node>
);
