/*
 * Shows the dropped items in a dialog over a dimmed backdrop; backdrop and close button both call
 * disposeSelf.
 */
import { Button, Layout } from '@/engine';
import { EliteDropView } from '@/modules/campaign/elite/EliteDropView';
import { DialogFrame, Dim } from '@/theme';
import item from './elite_drop_item';

/**
 * The layout starts without height and hangs from its top edge, so it grows downwards as rows are
 * added.
 */
export default (
  <node name="elite_drop_view" size="full">
    <EliteDropView _dropItemPrefab={item} />
    <Dim name="black_bg">
      <Button click="disposeSelf" />
    </Dim>
    <DialogFrame name="bg" size={[460, 350]} close="close_btn" onClose="disposeSelf">
      <node name="layout" size={[400, 0]} anchor={[0.5, 1]} y={130}>
        <Layout type="vertical" fits spacing={8} />
      </node>
    </DialogFrame>
  </node>
);
