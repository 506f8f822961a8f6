/*
 * Hosts an EffectLine and GeneralSealEffectRightItem on one node, of the same size as its left
 * counterpart.
 */
import { EffectLine } from '@/modules/general/seal/EffectLine';
import { GeneralSealEffectRightItem } from '@/modules/general/seal/GeneralSealEffectRightItem';

export default (
  <node name="GeneralSealEffectRightItem" size={[226, 34]}>
    <GeneralSealEffectRightItem />
    <EffectLine />
  </node>
);
