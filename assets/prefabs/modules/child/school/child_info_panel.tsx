import { BRUSH_FONT, Label, Sprite } from '@/engine';
import { StageBoard } from '@/modules/child/StageBoard';
import { ChildInfoPanel } from '@/modules/child/school/ChildInfoPanel';
import { ChildLock } from '@/modules/child/school/ChildLock';
import { GoldButton, GreenButton, INK, RoundButton } from '@/theme';

/** Progress of a grown child. */
export default (
  <StageBoard name="child_info_panel">
    <ChildInfoPanel />
    <RoundButton name="lock" colour="bronze" radius={20} icon="锁" caption=" " x={152} y={214}>
      <ChildLock />
    </RoundButton>
    <node name="bg" y={-182}>
      <node name="spr" size={[348, 58]}>
        <Sprite sizing="custom" />
      </node>
      <node name="title" anchor={[0, 0.5]} color={INK.gold} x={-156}>
        <Label fontFamily={BRUSH_FONT} fontSize={36} outlineWidth={5} outlineColor={0x1a0b07} />
      </node>
      <node name="hintIcon" size={[54, 54]} x={138}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <GreenButton
      name="achieveBtn"
      text="#child.way.achievements#"
      click="onAchievements"
      x={-90}
      y={-250}
    />
    <GoldButton name="btnStepUp" size={[170, 58]} click="onStepUp" x={86} y={-250} />
  </StageBoard>
);
