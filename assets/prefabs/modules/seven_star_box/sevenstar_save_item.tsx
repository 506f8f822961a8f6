/*
 * Lays out one line of the record list.
 */
import { Plate, Rich } from '@/theme';

/**
 * The plate is 2 lower than the row.
 */
export default (
  <node name="sevenstar_save_item" size={[560, 44]}>
    <Plate size={[560, 42]} />
    <Rich name="lb" size={21} align="left" x={-256} />
  </node>
);
