import { BRUSH_FONT, Label } from '@/engine';
import { Part, Text } from '@/theme';
import { GeneralAttrItem } from './GeneralAttrItem';
import { HangingBoard } from './HangingBoard';

/** A general's name on a hanging board, below his level: the first two rows of what a `GeneralInfoUI` tells of him. */
export const NameBoard = () => (
  <>
    <node name="0" x={-420} y={256}>
      <GeneralAttrItem />
      <HangingBoard />
      <Part part="ui/kit/panelPlain" name="board" size={[68, 176]} anchor={[0.5, 1]} />
      <node name="lbVal" anchor={[0.5, 1]} y={-30}>
        <Label fontFamily={BRUSH_FONT} fontSize={50} lineHeight={58} maxWidth={52} align="center" />
      </node>
    </node>
    <node name="1" x={-420} y={256}>
      <GeneralAttrItem />
      <Part part="ui/kit/levelDiamond" size={[48, 48]} />
      <Text name="lbVal" size={20} outline={3} />
    </node>
  </>
);
