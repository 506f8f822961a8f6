/*
 * Loading screen over the title picture, with a bar, a percentage and a line for hints.
 */
import { BlockInput, Picture } from '@/engine';
import { LoadingResUI } from '@/modules/loading/LoadingResUI';
import { TitleGround } from '@/modules/login/TitleGround';
import { Part, Text } from '@/theme';

/**
 * Length of the full bar; the well is 8 longer, a rim of 4 at each end.
 */
const BAR_WIDTH = 1048;

/**
 * The bar is anchored at its left end and placed at -524, so a change of width grows it to the
 * right. Its knob counts from that end too: x 524 is halfway.
 */
export default (
  <node name="loading_res_ui" size="full">
    <LoadingResUI />
    <BlockInput />
    <node name="bg">
      <TitleGround />
      <Picture path="ui/login/title_bg" />
      <node name="signin_logo" y={120}>
        <Picture path="ui/login/signin_logo" />
      </node>
    </node>
    <node name="loadingBar" y={-252}>
      <Part part="ui/kit/barWell" name="well" size={[BAR_WIDTH + 8, 22]} />
      <Part
        part="ui/kit/barFaces/gold"
        name="bar"
        size={[BAR_WIDTH, 14]}
        anchor={[0, 0.5]}
        x={-BAR_WIDTH / 2}
      >
        <Part part="ui/kit/sliderKnob" name="sploadingspot" />
      </Part>
      <Text name="percentLb" text="0%" size={22} y={32} outline={4} />
    </node>
    <Part part="ui/kit/toastBand" name="a1344" size={[900, 40]} y={-310}>
      <Text name="hintLb" outline={4} />
    </Part>
  </node>
);
