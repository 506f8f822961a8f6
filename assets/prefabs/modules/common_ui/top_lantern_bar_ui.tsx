import { Mask, RichText } from '@/engine';
import { TopLanternBar } from '@/modules/common_ui/TopLanternBar';
import { Part } from '@/theme';

export default (
  <node name="top_lantern_bar_ui">
    <TopLanternBar />
    <Part part="ui/kit/toastBand" size={[960, 44]} y={286} />
    <node name="container" size={[640, 44]} y={286} anchor={[0, 0.5]} x={-320}>
      <Mask />
      <node name="item" anchor={[0, 0.5]} active={false}>
        <RichText fontSize={22} />
      </node>
    </node>
  </node>
);
