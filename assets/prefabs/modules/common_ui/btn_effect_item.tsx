import { BtnEffectItem } from '@/modules/common_ui/BtnEffectItem';

export default (
  <node name="btn_effect_item">
    <BtnEffectItem />
  </node>
);
