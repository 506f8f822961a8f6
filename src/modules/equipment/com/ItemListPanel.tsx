import { TableView } from '@/core/common/TableView';
import type { PrefabContent, PrefabElement } from '@/engine';
import { GreenButton, Heading, ListArea, Note, Part } from '@/theme';

interface ItemListPanelProps {
  name: string;
  row: PrefabElement;
  /** The list's component. */
  children: PrefabContent;
}

/** The list at the left of the smithy, of whose equipment one piece is chosen. */
export const ItemListPanel = ({ name, row, children }: ItemListPanelProps) => (
  <Part part="ui/kit/panelPlain" name={name} size={[286, 588]}>
    {children}
    <Heading text="#5519#" width={258} y={264} />
    <ListArea name="list" size={[258, 462]} y={10}>
      <TableView cell={row} spacing={6} />
    </ListArea>
    <Note name="hint" text="#smithy.empty#" width={220} y={40} active={false} />
    <GreenButton name="btn_wear_equipment" small text="#1543#" size={[160, 46]} y={-260} />
  </Part>
);
