import { onPage } from '@/core/common/onPage';
import { TableView } from '@/core/common/TableView';
import type { PrefabContent, PrefabElement } from '@/engine';
import { Heading, ListArea, Note, Part } from '@/theme';

interface WorkshopPanelProps {
  row: PrefabElement;
  /** Said when there is no piece to work on. */
  hint: string;
  /** Stands beside the heading, over the list. */
  children?: PrefabContent;
}

/** The list at the left of a `WorkshopView`. */
export const WorkshopPanel = ({ row, hint, children }: WorkshopPanelProps) => (
  <Part part="ui/kit/panelPlain" name="nodeEquip" size={[286, 588]} {...onPage(157, 416)}>
    <Heading text="#5519#" width={258} y={264} />
    <ListArea name="svList" size={[258, 520]} y={-20}>
      <TableView cell={row} spacing={4} />
    </ListArea>
    <Note name="hint" text={hint} width={220} lineHeight={32} y={40} active={false} />
    {children}
  </Part>
);
