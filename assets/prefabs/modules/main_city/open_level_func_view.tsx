/*
 * Shows the level preview as a dialog with a scrolling list, whose block prefab goes to
 * OpenLevelFuncView.
 */
import { BlockInput } from '@/engine';
import { OpenLevelFuncView } from '@/modules/main_city/OpenLevelFuncView';
import { DialogFrame, Dim, ScrollArea } from '@/theme';
import item from './open_level_func_item';

/**
 * Blocks are 540 wide, so the list's 560 leaves 10 on each side. BlockInput sits inside the panel,
 * not on the root.
 */
export default (
  <node name="open_level_func_view" size="full">
    <OpenLevelFuncView _itemPrefab={item} />
    <Dim name="bg" />
    <DialogFrame
      name="panel"
      size={[620, 560]}
      title="等级预览"
      close="close_btn"
      onClose="disposeSelf"
    >
      <BlockInput />
      <ScrollArea name="list" size={[560, 464]} y={-4} spacing={10} />
    </DialogFrame>
  </node>
);
