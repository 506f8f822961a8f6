/*
 * Tip that stacks a head, a row of ten stars starting at value 0, six attribute texts in columns
 * and a closing rate text. HorseTipsItem sits directly under the frame, beside the named nodes it
 * is laid out with.
 */
import { HorseTipsItem } from '@/modules/tips/HorseTipsItem';
import {
  TipColumns,
  TipFrame,
  TipHead,
  TipHeading,
  TipNote,
  TipRichName,
  TipText,
} from '@/modules/tips/TipFrame';
import { Note, Stars } from '@/theme';

export default (
  <TipFrame name="horse_tips_item">
    <HorseTipsItem />
    <TipHead>
      <TipRichName />
      <TipNote name="horse_level" />
    </TipHead>
    <node name="blood" size={[302, 24]}>
      <Note text="#6102#" align="left" x={-151} />
      <Stars name="stars" count={10} value={0} size={20} x={44} />
    </node>
    <TipHeading text="#6021#" />
    <TipColumns
      name="attributes"
      texts={['phy_atk', 'phy_def', 'int_atk', 'int_def', 'tac_atk', 'tac_def']}
    />
    <TipHeading text="#6022#" />
    <TipText name="rate_node" />
  </TipFrame>
);
