/*
 * A cell of 84 units, framed with quality 4 from the start.
 */
import { InheritReturnItem } from '@/modules/general/demotion/InheritReturnItem';
import { ItemFrame } from '@/theme';

export default (
  <ItemFrame name="inherit_return_item" size={84} quality={4}>
    <InheritReturnItem />
  </ItemFrame>
);
