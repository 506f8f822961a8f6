import { BlockInput, Picture } from '@/engine';
import { LoadingResUI } from '@/modules/loading/LoadingResUI';
import { Part, Text } from '@/theme';

const BAR_WIDTH = 1048;

export default (
  <node name="loading_res_ui" size="full">
    <LoadingResUI />
    <BlockInput />
    <node name="bg">
      <Picture path="ui/login/title_bg" />
      <node name="signin_logo" y={120}>
        <Picture path="ui/login/signin_logo" />
      </node>
    </node>
    <node name="loadingBar" y={-236}>
      <Part part="ui/kit/barWell" name="well" size={[BAR_WIDTH + 6, 20]} />
      <Part
        part="ui/kit/barFaces/gold"
        name="bar"
        size={[BAR_WIDTH, 14]}
        anchor={[0, 0.5]}
        x={-BAR_WIDTH / 2}
      >
        <node name="sploadingspot" />
      </Part>
      <Text name="percentLb" text="0%" y={26} outline={4} />
    </node>
    <node name="a1344" y={-290}>
      <Text name="hintLb" outline={4} />
    </node>
  </node>
);
