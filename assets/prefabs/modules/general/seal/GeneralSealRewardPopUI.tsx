import { BlockInput, Picture, Sprite } from '@/engine';
import { GeneralSealRewardPopView } from '@/modules/general/seal/GeneralSealRewardPopView';
import { DialogFrame, Dim, GoldButton, INK, Text } from '@/theme';

export default (
  <node name="GeneralSealRewardPopUI" size="full">
    <GeneralSealRewardPopView />
    <BlockInput />
    <Dim />
    <DialogFrame
      name="panel"
      size={[520, 460]}
      title="#1769#"
      close="backBtn"
      onClose="disposeSelf"
    >
      <node size={[380, 380]} y={46}>
        <Picture sizing="custom" path="ui/scenes/insight/glory" />
      </node>
      <node name="sp" size={[240, 240]} x={4} y={66}>
        <Sprite sizing="custom" />
      </node>
      <Text name="lbName" size={24} color={INK.gold} outline={4} align="right" x={-8} y={-88} />
      <Text name="lb" size={24} color={INK.gain} outline={4} align="left" x={8} y={-88} />
      <GoldButton name="goBtn" text="#5285#" size={[220, 64]} y={-170} click="onGo" />
    </DialogFrame>
  </node>
);
