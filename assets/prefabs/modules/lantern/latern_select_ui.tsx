/*
 * Dialog in which a wish is picked from a sideways row of lanterns and confirmed with the gold
 * button.
 */
import { LaternSelectView } from '@/modules/lantern/LaternSelectView';
import { DialogFrame, Dim, GoldButton, ScrollArea } from '@/theme';
import item from './latern_select_item';

/**
 * Five items need 5 * 174 + 2 * 12 = 894 of the 916, so a sixth makes the row scroll.
 */
export default (
  <node name="latern_select_ui" size="full">
    <LaternSelectView _itemPrefab={item} />
    <Dim />
    <DialogFrame
      name="panel"
      size={[940, 440]}
      y={-10}
      title="选择心愿"
      close="close_btn"
      onClose="disposeSelf"
    >
      <ScrollArea name="scroll" size={[916, 300]} horizontal spacing={0} padding={12} y={34} />
      <GoldButton name="ok_btn" text="许愿" size={[210, 62]} y={-156} click="onSure" />
    </DialogFrame>
  </node>
);
