import { Button } from '@/engine';
import { ChildPurpleGeneralItem } from '@/modules/child/purple/ChildPurpleGeneralItem';
import { CellSelection, HeadFrame, Text } from '@/theme';

/** A general who can drill a child. */
export default (
  <node name="ChildPurpleGeneralItem" size={[82, 106]}>
    <ChildPurpleGeneralItem />
    <HeadFrame name="head" size={78} y={14} />
    <CellSelection name="chooseSpr" size={78} y={14} active={false} />
    <Text name="name" size={19} width={84} shrink y={-39} />
    <Button />
  </node>
);
