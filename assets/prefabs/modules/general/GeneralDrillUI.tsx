/*
 * Builds the drill page from a controller with three prefabs and two empty nodes.
 */
import { GeneralPage } from '@/modules/general/com/GeneralPage';
import { GeneralDrillUI } from '@/modules/general/drill/GeneralDrillUI';
import listPanel from './com/GeneralListPanel';
import generalInfo from './drill/drill_info_node';
import drillInfo from './drill/GeneralDrillInfoUI';

/**
 * The two nodes carry no content or offset here; their names tell apart the places for the two
 * kinds of information.
 */
export default (
  <GeneralPage name="GeneralDrillUI" picture="ui/scenes/drill/yard">
    <GeneralDrillUI
      _prefabGeneralList={listPanel}
      _prefabGeneralInfo={generalInfo}
      _prefabDrillInfo={drillInfo}
    />
    <node name="nodeGeneralDrillInfo" />
    <node name="nodeGeneralInfo" />
  </GeneralPage>
);
