/*
 * Builds a confirmation dialog for exchanging merit, with the cost, a smaller note under it, and
 * cancel and confirm. Both texts are blank here, and the buttons have names but no handlers, so
 * `GeneralMeritConvertPopView` has to supply both.
 */
import { GeneralMeritConvertPopView } from '@/modules/equipment/exchange/GeneralMeritConvertPopView';
import { DialogFrame, Dim, GoldButton, GreenButton, Note, Text } from '@/theme';

export default (
  <node name="general_convert_view" size="full">
    <GeneralMeritConvertPopView />
    <Dim />
    <DialogFrame name="panel" size={[600, 320]} title="#merit.exchange#" close={null}>
      <Text name="lbCost" size={24} width={520} lineHeight={34} y={48} />
      <Note name="lbLeft" size={20} y={-8} />
      <GreenButton name="btnCancel" text="#9#" size={[180, 58]} x={-128} y={-94} />
      <GoldButton name="btnSure" text="#8#" size={[180, 58]} x={128} y={-94} />
    </DialogFrame>
  </node>
);
