import { Button } from '@/engine';
import { ChildListItem } from '@/modules/child/ChildListItem';
import { CellSelection, HeadFrame, RedDot, Text } from '@/theme';

/** Head of a child in the list at home. */
export default (
  <HeadFrame name="child_list_item">
    <ChildListItem />
    <Text name="name" size={18} outline={4} width={84} shrink y={-35} />
    <CellSelection name="selIcon" active={false} />
    <RedDot x={40} y={40} />
    <Button />
  </HeadFrame>
);
