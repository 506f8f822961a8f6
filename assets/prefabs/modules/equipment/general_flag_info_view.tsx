import { BlockInput } from '@/engine';
import { FlagFacts } from '@/modules/equipment/flag/FlagFacts';
import { GeneralFlagInfoUI } from '@/modules/equipment/flag/GeneralFlagInfoUI';
import { DialogFrame, Dim, GoldButton } from '@/theme';

export default (
  <node name="general_flag_info_view" size="full">
    <GeneralFlagInfoUI />
    <BlockInput />
    <Dim />
    <DialogFrame name="panel" size={[460, 640]} title="战旗" close={null}>
      <GoldButton name="btnSure" text="确 定" y={-266} click="disposeSelf" />
    </DialogFrame>
    <node name="container">
      <FlagFacts width={400} top={18} foot={{ x: 0, y: 44 }} size={220} />
    </node>
  </node>
);
