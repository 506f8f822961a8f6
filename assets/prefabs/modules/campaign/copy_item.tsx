/*
 * Builds the tile of one chapter as a stack of pictures, names and marks, later children over
 * earlier ones. A plain frame and a bare picture lie beneath the sprites of frame and land, which
 * get no image here. The seal, the round button and the progress tag start inactive.
 */
import { BRUSH_FONT, Label, Sprite } from '@/engine';
import { CopyItem } from '@/modules/campaign/CopyItem';
import { Unfold } from '@/modules/campaign/Unfold';
import { INK, Part, Pulse, RoundButton, Seal, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

const SCENE = 'ui/scenes/chapters/';
/**
 * Exceeds the tile of 208 by 168 by 60 on every side.
 */
const FRAME = [328, 288] as const;

/**
 * The size fits the grid of copy_ui exactly: 5 * 208 + 4 * 12 = 1088 across and 3 * 168 + 2 * 14 =
 * 532 down.
 */
export default (
  <node name="copy_item" size={[208, 168]}>
    <CopyItem _iconAry={[`${SCENE}frame/plain`, `${SCENE}frame/marked`]} />
    <Unfold />
    <Pic path={`${SCENE}frame/plain`} size={FRAME} />
    <node name="frame" size={FRAME}>
      <Sprite sizing="custom" />
      <Pulse />
    </node>
    <Pic path={`${SCENE}bare`} size={[196, 156]} />
    <node name="land" size={[196, 156]}>
      <Sprite sizing="custom" />
    </node>
    <Text name="copy_name_1" size={20} color={INK.sand} width={184} shrink outline={4} y={-24} />
    <node name="copy_name_2" color={INK.gold} y={-54}>
      <Label
        fontFamily={BRUSH_FONT}
        fontSize={34}
        maxWidth={180}
        shrink
        outlineWidth={5}
        outlineColor={0x1a0b07}
      />
    </node>
    <Seal name="passed" text="破" size={[28, 28]} x={76} y={56} active={false} />
    <RoundButton name="icon" colour="red" radius={25} icon="征战" x={88} y={66} active={false} />
    <Part part="ui/kit/goldTag" name="progress" size={[62, 28]} x={-62} y={57} active={false}>
      <Text name="label" size={19} width={52} shrink color={0x5a2d10} />
    </Part>
  </node>
);
