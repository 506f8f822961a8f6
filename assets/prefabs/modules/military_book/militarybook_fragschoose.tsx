/*
 * Builds a dialog with a vertical list of options of which one can be picked.
 * MilitaryBook_FragsChoose gets the row as a template, and the toggle group on the list reports a
 * change through onTaskToggle.
 */
import { Layout, ToggleGroup } from '@/engine';
import { MilitaryBook_FragsChoose } from '@/modules/military_book/MilitaryBook_FragsChoose';
import { DialogFrame, Dim } from '@/theme';
import item from './militarybook_fragsitem';

/**
 * The list holds two rows without overflow: 2 * 96 + 12 = 204.
 */
export default (
  <node name="militarybook_fragschoose" size="full">
    <MilitaryBook_FragsChoose _fragsItem={item} />
    <Dim />
    <DialogFrame
      name="bg"
      size={[500, 310]}
      title="#military.whose#"
      close="close"
      onClose="disposeSelf"
    >
      <node name="list" size={[420, 204]} y={-16}>
        <ToggleGroup check="onTaskToggle" />
        <Layout type="vertical" spacing={12} />
      </node>
    </DialogFrame>
  </node>
);
