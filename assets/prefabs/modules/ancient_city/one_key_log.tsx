/*
 * One line of the exploration log, whose height follows its text.
 */
import { Layout } from '@/engine';
import { OneKeyLog } from '@/modules/ancient_city/one_key/OneKeyLog';
import { Rich } from '@/theme';

/**
 * Shared by row and label, so the text starts at the row's left edge.
 */
const WIDTH = 460;

export default (
  <node name="one_key_log" size={[WIDTH, 0]}>
    <OneKeyLog />
    <Layout fits />
    <Rich name="label" width={WIDTH} align="left" x={-WIDTH / 2} />
  </node>
);
