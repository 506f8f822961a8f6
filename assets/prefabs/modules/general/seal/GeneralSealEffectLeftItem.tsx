/*
 * Hosts an EffectLine and GeneralSealEffectLeftItem on one node, of the same size as its right
 * counterpart.
 */
import { EffectLine } from '@/modules/general/seal/EffectLine';
import { GeneralSealEffectLeftItem } from '@/modules/general/seal/GeneralSealEffectLeftItem';

export default (
  <node name="GeneralSealEffectLeftItem" size={[226, 34]}>
    <GeneralSealEffectLeftItem />
    <EffectLine />
  </node>
);
