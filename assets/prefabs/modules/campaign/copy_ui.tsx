import { onScreen } from '@/core/common/onScreen';
import { Align, BlockInput, BRUSH_FONT, Button, Label, Layout } from '@/engine';
import { CopyView } from '@/modules/campaign/CopyView';
import { CloseButton, INK, Part, Title, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import copyItem from './copy_item';

const SCENE = 'ui/scenes/chapters/';

/** Turns the pages of the screen; the chat's button keeps its place below. */
const Turn = ({ name, side }: { name: string; side: -1 | 1 }) => (
  <node name={name} size={[84, 120]} {...onScreen(640 + side * 596, 260)}>
    <Part part="ui/kit/arrow" name="icon" scale={[1.3 * side, 1.3]} />
    <Button />
  </node>
);

/** Every chapter is a painting on the folding screen in the lord's study; those to come are still bare silk. */
export default (
  <node name="copy_ui" size="full">
    <BlockInput />
    <CopyView _copyItemPrefab={copyItem} />
    <Pic name="a114" path={`${SCENE}room`} size={[1600, 900]} />
    <node name="grid_layout" size={[1088, 532]} {...onScreen(640, 382)}>
      <Layout type="rows" spacingX={12} spacingY={14} />
    </node>
    <node name="painter" active={false}>
      <node color={INK.paper} {...onScreen(1030, 546)}>
        <Label fontFamily={BRUSH_FONT} fontSize={38} lineHeight={46} text={'静候\n捷报'} />
      </node>
      <Pic path={`${SCENE}painter`} size={[220, 240]} anchor={[0.5, 0]} {...onScreen(1140, 726)}>
        <Wave of="scaleY" />
      </Pic>
    </node>
    <Part part="ui/kit/titlePlaque" size={[220, 56]} {...onScreen(640, 50)}>
      <Title name="title" text="#4#" size={36} y={1} />
    </Part>
    <CloseButton name="close_btn">
      <Align right={12} top={14} />
    </CloseButton>
    <Turn name="left_arrow" side={-1} />
    <Turn name="right_arrow" side={1} />
  </node>
);
