/*
 * One striped line with a caption on the left and a value on the right, used as the entry prefab
 * of stable_attr_info_view.
 */
import { StableAttrInfoItem } from '@/modules/stable/StableAttrInfoItem';
import { Note, Stripe, Value } from '@/theme';

export default (
  <Stripe name="stable_attr_info_item" size={[250, 36]}>
    <StableAttrInfoItem />
    <Note name="name" align="left" x={-114} />
    <Value name="val" align="right" x={114} />
  </Stripe>
);
