/*
 * Help window over a dimmed screen, with one text in a scrolling board; its close button calls
 * onClose.
 */
import { HelpBoard, HelpText } from '@/core/common/HelpFrame';
import { SuppressRebelDescUI } from '@/modules/colorful_activity/SuppressRebelDescUI';
import { Dim } from '@/theme';

export default (
  <node name="SuppressRebelDescUI" size="full">
    <SuppressRebelDescUI />
    <Dim />
    <HelpBoard title="#colorful.activity.41#" list="scrollview" close="btnClose" onClose="onClose">
      <HelpText name="descLb" />
    </HelpBoard>
  </node>
);
