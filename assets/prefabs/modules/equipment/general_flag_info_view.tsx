/*
 * Builds the dialog with the facts of one flag, drawn by `FlagFacts` inside `container`. The frame
 * is told through `fits` to go by the node `lines`, so that name has to stay the same in both
 * places.
 */
import { FlagFacts } from '@/modules/equipment/flag/FlagFacts';
import { GeneralFlagInfoUI } from '@/modules/equipment/flag/GeneralFlagInfoUI';
import { DialogFrame, Dim, GoldButton } from '@/theme';

/** Start of the lines, and height of the largest number of them. */
const TOP = 36;
/**
 * `lines` is centred on its position, so it is placed at 36 - 126 = -90 to span from `TOP` down to
 * -216. That leaves the button at -266 free.
 */
const LINES = 252;

export default (
  <node name="general_flag_info_view" size="full">
    <GeneralFlagInfoUI />
    <Dim />
    <DialogFrame name="panel" size={[460, 640]} title="战旗" close={null} fits="lines">
      <node name="lines" size={[400, LINES]} y={TOP - LINES / 2} />
      <node name="container" y={TOP}>
        <FlagFacts width={400} top={-18} foot={{ x: 0, y: 8 }} size={220} />
      </node>
      <GoldButton name="btnSure" text="确 定" y={-266} click="disposeSelf" />
    </DialogFrame>
  </node>
);
