/*
 * Heading strip that separates groups of goods; it sets no text itself.
 */
import { Heading } from '@/theme';

export default (
  <node name="exchange_title" size={[780, 44]}>
    <Heading width={760} x={-4} />
  </node>
);
