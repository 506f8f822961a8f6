/*
 * Lays out a cell with its icon and amount, and two lines of text to the right of it. The dialogs
 * find these nodes by path, so the names here must match their refs.
 */
import { Sprite } from '@/engine';
import { Note, Part, Text } from '@/theme';
import type { Place } from '@/theme/place';

/**
 * The placement goes to the root node unchanged; only the name of the lower line differs between
 * users.
 */
interface PortionProps extends Place {
  /** Name of the label with the amount. */
  note: string;
}

/** Picture and amount of one portion. */
export const Portion = ({ note, ...place }: PortionProps) => (
  <node name="itemNode" {...place}>
    <Part part="ui/kit/cells/0" name="quality" size={[104, 104]} />
    <node name="icon" size={[88, 88]}>
      <Sprite sizing="custom" />
    </node>
    <Text name="numLb" size={20} outline={4} align="right" width={94} shrink x={46} y={-36} />
    <Text name="nameLb" size={24} align="left" width={390} shrink x={80} y={22} />
    <Note name={note} size={21} align="left" width={390} shrink x={80} y={-18} />
  </node>
);
