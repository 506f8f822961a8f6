import { Rich } from '@/theme';

/** Who has struck; a tap plays his battle. */
export default (
  <node name="report_item" size={[316, 28]}>
    <Rich name="text" align="left" x={-156} />
  </node>
);
