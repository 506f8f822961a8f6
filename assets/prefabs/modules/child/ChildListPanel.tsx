import { ChildListPanel } from '@/modules/child/ChildListPanel';
import { ScrollArea, Well } from '@/theme';
import item from './ChildListItem';

/** The player's children beside the room at home. */
export default (
  <node name="child_list_panel">
    <ChildListPanel _itemPfb={item} />
    <Well size={[104, 544]} />
    <ScrollArea name="scrollview" size={[96, 524]} spacing={21} padding={6} margin={6} />
  </node>
);
