import { Bar, Note, Value } from '@/theme';
import type { Place } from '@/theme/place';
import { LearntBar } from './LearntBar';

/** Row with a `LearntBar`. */
export const Learnt = ({ width = 348, ...place }: Place & { width?: number }) => (
  <node name="learnt" {...place}>
    <LearntBar />
    <Note text="#23367#" size={20} align="left" x={10 - width / 2} />
    <Bar name="bar" colour="green" width={width - 140} x={-6} />
    <Value name="label" size={19} align="right" x={width / 2} />
  </node>
);
