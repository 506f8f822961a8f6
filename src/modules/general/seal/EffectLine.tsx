import { Note, Stripe, Text } from '@/theme';

const WIDTH = 226;

/** Template for a line of the sums. */
export const EffectLine = () => (
  <>
    <Stripe name="bg" size={[WIDTH, 34]} />
    <Note name="title" size={20} align="left" x={12 - WIDTH / 2} />
    <Text name="value" size={20} color={0x5fd08a} align="right" x={WIDTH / 2 - 12} />
  </>
);
