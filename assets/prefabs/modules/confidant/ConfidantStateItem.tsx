import { ConfidantStateItem } from '@/modules/confidant/window/ConfidantStateItem';
import { Rich, Stripe } from '@/theme';

/** Bonus of the confidants for an attribute. */
export default (
  <Stripe name="confidant_state_item" size={[224, 25]}>
    <ConfidantStateItem />
    <Rich name="text" size={20} align="left" x={-104} />
  </Stripe>
);
