import { BtnEffectItem } from '@/core/common/BtnEffectItem';

export default (
  <node name="btn_effect_item">
    <BtnEffectItem />
  </node>
);
