import { PassingClouds } from '@/core/common/PassingClouds';
import { CityClouds } from '@/modules/child/city/CityClouds';

/** Pass when the player goes from place to place. */
export default (
  <node name="place_clouds" active={false}>
    <PassingClouds />
    <CityClouds name="clouds" seconds={0.22} />
  </node>
);
