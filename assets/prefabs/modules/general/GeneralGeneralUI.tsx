/*
 * Builds the general page from a controller with four prefabs, a ground for the values and two
 * empty nodes that mark where information goes.
 */
import { GeneralPage } from '@/modules/general/com/GeneralPage';
import { GeneralGeneralUI } from '@/modules/general/GeneralGeneralUI';
import { Well } from '@/theme';
import soldierInfo from './arm/general_soldier_info';
import listPanel from './com/GeneralListPanel';
import generalInfo from './com/general_Info_node';
import raidList from './com/raid_general_list';

/**
 * Spans 186 to 606. The node for soldier information repeats the x of 396 and has to move along
 * with it.
 */
const VALUES = { size: [420, 560], x: 396 } as const;

export default (
  <GeneralPage name="GeneralGeneralUI" picture="ui/scenes/general/valley">
    <GeneralGeneralUI
      _prefabGeneralList={listPanel}
      _prefabRaidList={raidList}
      _prefabGeneralInfo={generalInfo}
      _prefabGeneralSoldierInfo={soldierInfo}
    />
    <Well {...VALUES} />
    <Well {...VALUES} />
    <node name="nodeGeneralInfo" />
    <node name="nodeSoldierInfo" x={396} y={-126} />
  </GeneralPage>
);
