/*
 * A row for one resource, with an icon and a rich label on a stripe.
 */
import { Sprite } from '@/engine';
import { DemotionTokenItemView } from '@/modules/general/demotion/DemotionTokenItemView';
import { Rich, Stripe } from '@/theme';

/**
 * It has the same view component as demotion_attr_item_ui but different child names, so that
 * component has to handle both sets.
 */
export default (
  <node name="demotion_general_resource_row_ui" size={[254, 50]}>
    <DemotionTokenItemView />
    <Stripe size={[246, 46]} />
    <node name="icon" size={[42, 42]} x={-98}>
      <Sprite sizing="custom" />
    </node>
    <Rich name="label" align="left" x={-70} />
  </node>
);
