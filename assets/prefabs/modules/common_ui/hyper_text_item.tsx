import { Layout, RichText } from '@/engine';
import { HyperTextItem } from '@/modules/common_ui/HyperTextItem';
import { Part } from '@/theme';

export default (
  <node name="hyper_text_item">
    <HyperTextItem />
    <Layout type="vertical" resize />
    <Part part="ui/kit/toastBand" name="bg">
      <Layout type="vertical" resize padding={[90, 9]} />
      <node name="text">
        <RichText fontSize={24} align="center" />
      </node>
    </Part>
  </node>
);
