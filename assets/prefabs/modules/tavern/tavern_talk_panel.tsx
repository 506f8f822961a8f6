/*
 * Builds the talk box of the tavern: a dimmed screen that blocks input, a speaker on the left, and
 * a name, speech, gift line and confirm button on a panel at the bottom. The root starts inactive,
 * so nothing shows or blocks input until code turns it on.
 */
import { BlockInput, Mask } from '@/engine';
import { FeastFigure } from '@/modules/general/feast/FeastFigure';
import { FeastGuest } from '@/modules/general/feast/FeastGuest';
import { TavernTalkPanel } from '@/modules/tavern/TavernTalkPanel';
import { GoldButton, Panel, Part, Rich, Text } from '@/theme';

/**
 * The figure is 530 high in a window of 460, so the mask is what keeps it from spilling over the
 * window's edges.
 */
export default (
  <node name="tavern_talk_panel" size="full" active={false}>
    <TavernTalkPanel />
    <node name="shade" size="full">
      <BlockInput />
      <Part part="ui/kit/dim" size="full" opacity={150} />
    </node>
    <node name="panel">
      <Panel size={[1264, 204]} y={-252} />
      <node name="speaker" size={[440, 460]} x={-394} y={-120}>
        <Mask />
        <FeastGuest />
        <FeastFigure height={530} y={156} />
      </node>
      <Part part="ui/kit/heading" size={[520, 40]} x={84} y={-186} />
      <Text name="name" size={26} align="left" x={-154} y={-186} />
      <Text name="desc" size={25} align="left" width={560} lineHeight={34} x={-154} y={-242} />
      <Rich name="gift" size={22} align="left" x={-154} y={-308} />
      <GoldButton name="btnOk" text="#8#" size={[180, 58]} x={508} y={-300} />
    </node>
  </node>
);
