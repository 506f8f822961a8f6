/*
 * Draws an open position on the stage: a plinth that is active from the start, and over it the
 * parts for adding a general, showing one, counting down and taking one down. Those four start
 * inactive, so a fresh position is a bare plinth until script turns parts on.
 */
import { Picture, Sprite } from '@/engine';
import { StandingFigure } from '@/modules/general/insight/StandingFigure';
import { GeneralAppointPosView } from '@/modules/general/stage/GeneralAppointPosView';
import { INK, Part, Plate, Pulse, Text } from '@/theme';

const PICTURES = 'ui/scenes/stage/';

/**
 * The general's name and the countdown text both sit on plates at y -84, so `general` and
 * `count_down` would overlap if shown together. The leave mark comes last, so it draws over the
 * figure.
 */
export default (
  <node name="general_pos_ui" size={[122, 196]}>
    <GeneralAppointPosView />
    <node name="plinth" size={[120, 52]} y={-58}>
      <Sprite sizing="custom" />
    </node>
    <node name="add" y={-6} active={false}>
      <Part part="ui/kit/plusDisc" size={[44, 44]}>
        <Pulse />
      </Part>
    </node>
    <node name="general" active={false}>
      <node name="quality" size={[120, 180]} y={10}>
        <Picture sizing="custom" path={`${PICTURES}light`} />
      </node>
      <StandingFigure name="avatar" x={-6} y={-54} scale={0.275} />
      <Plate name="name_bg" size={[96, 28]} y={-84} />
      <Text name="name" size={20} width={84} shrink y={-84} />
    </node>
    <node name="count_down" active={false}>
      <node name="ui_d_160" size={[40, 40]}>
        <Picture sizing="custom" path="ui/sign/沙漏" />
      </node>
      <Plate size={[96, 28]} y={-84} />
      <Text name="cd_lable" text="#7470#" size={18} color={INK.gold} y={-84} />
    </node>
    <Part part="ui/kit/rounds/dark" name="down" size={[32, 32]} x={44} y={-56} active={false}>
      <node size={[20, 20]}>
        <Picture sizing="custom" path="ui/sign/离开" />
      </node>
    </Part>
  </node>
);
