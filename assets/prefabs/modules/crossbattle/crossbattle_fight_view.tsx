/*
 * Hands the map layer, the overlay and the formation window to the fight view as templates, and
 * places none of them itself.
 */
import { CrossBattleFightView } from '@/modules/crossbattle/fight/CrossBattleFightView';
import layer from './fight_layer_item';
import overlay from './fight_ui_item';
import formation from './team_formation_item';

export default (
  <node name="crossbattle_fight_view" size="full">
    <CrossBattleFightView _fightLayerPfb={layer} _fightUIPfb={overlay} _formationPfb={formation} />
  </node>
);
