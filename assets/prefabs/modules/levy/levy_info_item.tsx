/*
 * One figure of the levy page, its name on the left and its value on the right.
 */
import { Note, Stripe, Text } from '@/theme';

/**
 * Texts start 10 inside each edge: at -92 and 92.
 */
const WIDTH = 204;

export default (
  <node name="levy_info_item" size={[WIDTH, 33]}>
    <Stripe name="bg" size={[WIDTH, 32]} />
    <Note name="name" size={19} align="left" x={10 - WIDTH / 2} />
    <Text name="value" align="right" x={WIDTH / 2 - 10} />
  </node>
);
