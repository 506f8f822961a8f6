/*
 * Help dialog of the lantern event: each id in LINES becomes a text key such as #18094#, shown in
 * the order of the array.
 */
import { HelpBoard, HelpSection } from '@/core/common/HelpFrame';
import { LaternDescView } from '@/modules/lantern/LaternDescView';
import { Dim } from '@/theme';

/** The ids of its seven lines. */
const LINES = [18094, 18095, 18096, 18097, 18098, 18099, 18100];

export default (
  <node name="latern_desc_ui" size="full">
    <LaternDescView />
    <Dim />
    <HelpBoard title="#4576#" close="close_btn" onClose="disposeSelf">
      <HelpSection texts={LINES.map((line) => `#${line}#`)} />
    </HelpBoard>
  </node>
);
