/*
 * Lays out a dialog with a seal's picture at the left and, at the right, its name and level before
 * and after a demotion, a condition and two returned materials. The lower level has the colour for
 * a loss and the returned amounts have the one for a gain. Closing calls disposeSelf, and the
 * button below calls onDemotion.
 */
import { Picture, Sprite } from '@/engine';
import { GeneralSealDemotionPopView } from '@/modules/general/seal/GeneralSealDemotionPopView';
import { DialogFrame, Dim, GoldButton, Heading, INK, Note, Text } from '@/theme';

/**
 * Middle of the right column. Its blocks of 420 span -90 to 330, which keeps them clear of the
 * head, ending at -94, and inside the panel's edge at 360.
 */
const RIGHT = 120;

/**
 * One returned material. The icon ends at -50 and the amount starts at -42, so longer numbers grow
 * away from it. The icon number completes the path: 37 gives images/common/icon/res_37.
 */
const Return = ({ name, icon, x }: { name: string; icon: number; x: number }) => (
  <node name={name} x={x}>
    <node size={[48, 48]} x={-74}>
      <Picture sizing="custom" path={`images/common/icon/res_${icon}`} />
    </node>
    <Text name="numLb" size={22} color={INK.gain} align="left" x={-42} />
  </node>
);

export default (
  <node name="GeneralSealDemotionPopUI" size="full">
    <GeneralSealDemotionPopView />
    <Dim />
    <DialogFrame
      name="panel"
      size={[720, 440]}
      title="#11005#"
      close="backBtn"
      onClose="disposeSelf"
    >
      <node name="headNode" size={[240, 240]} x={-214} y={34}>
        <node name="sp" size={[220, 220]}>
          <Sprite sizing="custom" />
        </node>
      </node>
      <node name="topNode" x={RIGHT} y={124}>
        <Text name="nameLb0" size={22} color={INK.gold} x={-110} y={16} />
        <Text name="lvlLb0" size={26} x={-110} y={-18} />
        <node size={[33, 24]}>
          <Picture sizing="custom" path="ui/scenes/insight/next" />
        </node>
        <Text name="nameLb1" size={22} color={INK.gold} x={110} y={16} />
        <Text name="lvlLb1" size={26} color={INK.loss} x={110} y={-18} />
      </node>
      <node name="layout" x={RIGHT} y={48}>
        <Note name="conditionLb" text="#11006#" size={20} width={420} lineHeight={28} />
        <Heading text="#80074#" width={420} y={-56} />
      </node>
      <node name="downNode" x={RIGHT} y={-52}>
        <Return name="item0" icon={37} x={-100} />
        <Return name="item1" icon={79} x={120} />
      </node>
      <GoldButton name="demotionBtn" label="lb" size={[240, 66]} y={-158} click="onDemotion" />
    </DialogFrame>
  </node>
);
