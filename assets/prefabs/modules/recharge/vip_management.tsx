import { Picture } from '@/engine';
import { VipButlerView } from '@/modules/pay/VipButlerView';
import { Dim } from '@/theme';

export default (
  <node name="vip_butler" size="full">
    <VipButlerView />
    <Dim name="bg" />
    <node name="icon">
      <Picture />
    </node>
  </node>
);
