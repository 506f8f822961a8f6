import { GeneralPage } from '@/modules/general/com/GeneralPage';
import { GeneralEquipUI } from '@/modules/general/equipment/GeneralEquipUI';
import { Divider, Well } from '@/theme';
import listPanel from './com/GeneralListPanel';
import body from './equipment/general_body_equip';
import dress from './equipment/general_dress';
import info from './equipment/general_equip_info';

const VALUES = { size: [420, 560], x: 396 } as const;

/**
 * Equipment tab. The order of its panels matters: the list has to know a general before his slots
 * do.
 */
export default (
  <GeneralPage name="GeneralEquipmentUI" picture="ui/scenes/general/valley">
    <GeneralEquipUI _prefabGeneralList={listPanel} />
    {body}
    <Well {...VALUES} />
    <Well {...VALUES} />
    <Divider width={390} x={396} y={40} />
    <node name="values" x={396}>
      {dress}
      {info}
    </node>
  </GeneralPage>
);
