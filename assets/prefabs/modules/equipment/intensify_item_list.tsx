import { TableView } from '@/core/common/TableView';
import { IntensifyItemList } from '@/modules/equipment/com/IntensifyItemList';
import { GreenButton, Heading, ListArea, Note, Part } from '@/theme';
import row from './intensify_item';

export default (
  <Part part="ui/kit/panelPlain" name="intensify_item_list" size={[286, 588]}>
    <IntensifyItemList />
    <Heading text="#5519#" width={258} y={264} />
    <ListArea name="list" size={[258, 462]} y={10}>
      <TableView cell={row} spacing={6} />
    </ListArea>
    <Note name="hint" text="#smithy.empty#" width={220} y={40} active={false} />
    <GreenButton name="btn_wear_equipment" small text="#1543#" size={[160, 46]} y={-260} />
  </Part>
);
