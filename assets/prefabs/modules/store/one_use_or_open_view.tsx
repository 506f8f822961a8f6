/*
 * Asks how many of an item to use or open, with the item above and CountSteps below it.
 */
import { OnKeyUseOrOpenView } from '@/modules/store/OnKeyUseOrOpenView';
import { CountSteps } from '@/modules/warehouse/CountSteps';
import { ItemFrame, Note, Text, Value } from '@/theme';

/**
 * The root is called on_key_use_and_open_ui, which differs from the file name.
 */
export default (
  <node name="on_key_use_and_open_ui" size={[560, 210]}>
    <OnKeyUseOrOpenView _editNum="input" />
    <ItemFrame name="goods" size={92} x={-130} y={48} />
    <Text name="name" size={24} align="left" width={260} shrink x={-66} y={66} />
    <Note name="count" size={20} align="left" x={-66} y={30} />
    <CountSteps y={-42} />
    <Value name="result" size={22} y={-88} />
  </node>
);
