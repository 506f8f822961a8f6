import { ArmResetLogic } from '@/modules/general/older/ArmResetLogic';

/** Shows nothing itself: the reset has a screen of its own. */
export default (
  <node name="arm_reset" active={false}>
    <ArmResetLogic />
  </node>
);
