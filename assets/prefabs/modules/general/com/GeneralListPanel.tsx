/*
 * A tall column of generals' heads with a title and a count above it. The heads come from one
 * template given to SuperScrollView, and a hidden add button waits in the middle.
 */
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { Button } from '@/engine';
import { GeneralHeadAddItem } from '@/modules/general/com/GeneralHeadAddItem';
import { GeneralListPanel } from '@/modules/general/com/GeneralListPanel';
import { INK, ListArea, Note, Part, Text, Well } from '@/theme';
import headItem from './GeneralHeadItem';

/**
 * The list is moved down by 14, which puts its top at 244 and leaves the strip around y 260 free
 * for the title and count.
 */
export default (
  <Well name="GeneralListPanel" size={[122, 560]}>
    <GeneralListPanel />
    <Text name="lbTitle" text="#161#" size={20} color={INK.heading} x={-26} y={260} />
    <Note name="lbCount" text="0/1" width={64} shrink x={26} y={260} />
    <ListArea name="svGeneralList" size={[110, 516]} y={-14} layout="vertical" padding={4}>
      <SuperScrollView pfItemTemplate={headItem} duration={5} />
    </ListArea>
    <Part part="ui/kit/cellPlus" name="btnAdd" size={[96, 96]} active={false}>
      <GeneralHeadAddItem />
      <Button />
    </Part>
  </Well>
);
