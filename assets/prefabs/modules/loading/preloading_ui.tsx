/*
 * Loading screen with the title picture, a bar and a fixed hint.
 */
import { BlockInput, Picture } from '@/engine';
import { PreloadingUI } from '@/modules/loading/PreloadingUI';
import { TitleGround } from '@/modules/login/TitleGround';
import { Bar, Part, Text } from '@/theme';

/**
 * Bar and hint stand at -252 and -310, as on loading_res_ui, so they keep their places if one
 * screen follows the other.
 */
export default (
  <node name="preloading_ui" size="full">
    <PreloadingUI />
    <BlockInput />
    <node name="picture">
      <node name="bg">
        <TitleGround />
        <Picture path="ui/login/title_bg" />
      </node>
      <Bar name="progressBar" width={640} y={-252} />
      <Part part="ui/kit/toastBand" name="hint" size={[900, 40]} y={-310}>
        <Text name="hintLb" text="#loading.world#" outline={4} />
      </Part>
    </node>
  </node>
);
