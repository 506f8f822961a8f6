/*
 * Shows rich text on a band. Two nested fitting Layouts pass the size outward: text to band, then
 * band to root.
 */
import { Layout } from '@/engine';
import { HyperTextItem } from '@/modules/common_ui/HyperTextItem';
import { Part, Rich } from '@/theme';

export default (
  <node name="hyper_text_item">
    <HyperTextItem />
    <Layout fits />
    <Part part="ui/kit/toastBand" name="bg" size={[760, 48]}>
      <Layout fits paddingTop={9} paddingBottom={9} />
      <Rich name="text" size={24} />
    </Part>
  </node>
);
