/*
 * Shows one line of the fight report on a stripe.
 */
import { Part, Rich } from '@/theme';

export default (
  <Part part="ui/kit/stripe" name="repeat_fight_item" size={[500, 36]}>
    <Rich name="text" size={20} align="left" x={-238} />
  </Part>
);
