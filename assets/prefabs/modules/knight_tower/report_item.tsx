import { Rich } from '@/theme';

/** Strike in the list; a tap plays it. */
export default (
  <node name="report_item" size={[364, 28]}>
    <Rich name="text" align="left" x={-180} />
  </node>
);
