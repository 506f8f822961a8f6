import { Rich } from '@/theme';

/** Who has struck; a tap plays his battle. */
export default (
  <node name="report_item" size={[364, 28]}>
    <Rich name="text" align="left" x={-180} />
  </node>
);
