/*
 * Shows one large picture over a dimmed page. The frame's insets of -8 make it reach 8 beyond its
 * parent on each side.
 */
import { Align, Picture } from '@/engine';
import { VipButlerView } from '@/modules/recharge/VipButlerView';
import { Dim, Part } from '@/theme';

export default (
  <node name="vip_butler" size="full">
    <VipButlerView />
    <Dim name="bg" />
    <node name="icon">
      <Picture path="images/Beauty/98_large" />
      <Part part="ui/kit/pictureFrame">
        <Align left={-8} right={-8} top={-8} bottom={-8} />
      </Part>
    </node>
  </node>
);
