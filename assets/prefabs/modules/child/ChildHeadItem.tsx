import { Button } from '@/engine';
import { ChildHeadItem } from '@/modules/child/ChildHeadItem';
import { CellSelection, HeadFrame, Text } from '@/theme';

/** The head of one of the player's children, which can be chosen. */
export default (
  <HeadFrame name="ChildHeadItem">
    <ChildHeadItem />
    <Text name="name" size={18} outline={4} width={84} shrink y={-35} />
    <CellSelection name="selIcon" active={false} />
    <Button />
  </HeadFrame>
);
