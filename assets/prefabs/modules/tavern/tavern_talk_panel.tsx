import { BlockInput, Mask, Sprite } from '@/engine';
import { FeastGuest } from '@/modules/general/feast/FeastGuest';
import { TavernTalkPanel } from '@/modules/tavern/TavernTalkPanel';
import { GoldButton, Panel, Part, Rich, Text } from '@/theme';

/** A guest's layers are as large as this in the picture, his axis 152 from the left and his shoulders 102 deep. */
const GUEST = { size: [490, 530], anchor: [152 / 344, 1 - 102 / 372] } as const;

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
        <node name="figure" {...GUEST} y={156} opacity={0}>
          <Sprite sizing="custom" />
          <node name="cup" {...GUEST}>
            <Sprite sizing="custom" />
          </node>
        </node>
      </node>
      <Part part="ui/kit/heading" size={[520, 40]} x={84} y={-186} />
      <Text name="name" size={26} align="left" x={-154} y={-186} />
      <Text name="desc" size={25} align="left" width={560} lineHeight={34} x={-154} y={-242} />
      <Rich name="gift" size={22} align="left" x={-154} y={-308} />
      <GoldButton name="btnOk" text="#8#" size={[180, 58]} x={508} y={-300} />
    </node>
  </node>
);
