/*
 * Shows three wells side by side with a count below each of them. The first well is written out in
 * full with six fixed attribute lines, while the other two hold an empty vertical layout. The
 * entry prefab for such lines goes to StableAttrInfoUI as _itemPfb.
 */
import { Layout, type PrefabContent } from '@/engine';
import { StableAttrInfoUI } from '@/modules/stable/StableAttrInfoUI';
import { DialogFrame, Dim, Heading, Note, Stripe, Value, Well } from '@/theme';
import item from './stable_attr_info_item';

/**
 * The position in this list gives both the node name and the height: the third text becomes item3
 * at 96 - 40 * 2 = 16. Reordering the list therefore moves values to other captions.
 */
const ATTRIBUTES = ['#6359#', '#6360#', '#6361#', '#6362#', '#6363#', '#6364#'];
/**
 * Keys become node names, and their order decides the column: x is 298 * (index - 1), so -298, 0
 * and 298, the same as the three wells.
 */
const COUNTS = { labelOwnNum: '#23360#', labelUnlockNum: '#23361#', labelTrainPosNum: '#23362#' };

interface ColumnProps {
  name: string;
  title: string;
  x: number;
  children: PrefabContent;
}

const Column = ({ name, title, x, children }: ColumnProps) => (
  <Well name={name} size={[280, 330]} x={x} y={38}>
    <Heading text={title} width={260} y={140} />
    {children}
  </Well>
);

/** Entries below one another, from the heading down. */
const Entries = () => (
  <node name="layout" size={[250, 0]} anchor={[0.5, 1]} y={114}>
    <Layout type="vertical" fits spacing={4} />
  </node>
);

export default (
  <node name="stable_attr_info_view" size="full">
    <StableAttrInfoUI _itemPfb={item} />
    <Dim />
    <DialogFrame size={[940, 560]} title="#horse.btn.sum#" close="btnClose">
      <Column name="panel1" title="#6021#" x={-298}>
        {ATTRIBUTES.map((text, index) => (
          <Stripe name={`item${index + 1}`} size={[250, 36]} y={96 - 40 * index}>
            <Note text={text} align="left" x={-114} />
            <Value name="val" text="+0" align="right" x={114} />
          </Stripe>
        ))}
        <Note name="noneLb" text="#6024#" y={-142} />
      </Column>
      <Column name="panel2" title="#6022#" x={0}>
        <Entries />
      </Column>
      <Column name="panel3" title="#6023#" x={298}>
        <Entries />
      </Column>
      <node name="counts" y={-168}>
        {Object.entries(COUNTS).map(([name, text], index) => (
          <node name={name} x={298 * (index - 1)}>
            <Note text={text} align="left" x={-114} />
            <Value name="val" align="right" x={114} />
          </node>
        ))}
      </node>
      <Note name="desc" text="#6066#" y={-218} />
    </DialogFrame>
  </node>
);
