import { INK, ItemFrame, Note, Text } from '@/theme';
import { SpoilItem } from './SpoilItem';

const COUNT = 3;

/**
 * Spoils of the enemy at the lower left of the window. The places count on from a number: "attr_6",
 * "attr_7" …
 */
export const Spoils = ({ from }: { from: number }) =>
  Array.from({ length: COUNT }, (_, index) => (
    <node name={`attr_${from + index}`} size={[150, 70]} x={-564 + index * 178} y={-316}>
      <SpoilItem />
      <ItemFrame name="cell" size={64} x={-34} />
      <Note name="key" align="left" width={96} shrink x={6} y={14} />
      <Text name="value" size={22} color={INK.gold} align="left" width={96} shrink x={6} y={-13} />
    </node>
  ));
