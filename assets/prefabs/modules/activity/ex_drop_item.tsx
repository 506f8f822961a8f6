/*
 * One drop row: label on the left, goods anchored at their right edge so they grow leftwards from
 * x = 358.
 */
import { Layout } from '@/engine';
import { DropItem } from '@/modules/activity/com/DropItem';
import { OfferRow, Rich } from '@/theme';

export default (
  <OfferRow name="ex_drop_item">
    <DropItem />
    <Rich name="label" align="left" width={360} lineHeight={30} x={-280} />
    <node name="goods" anchor={[1, 0.5]} x={358}>
      <Layout type="horizontal" fits spacing={8} />
    </node>
  </OfferRow>
);
