/*
 * Frames the weapon hall and passes the info box prefab to the view. The empty `weaponInfoBox`
 * node fixes a draw place above the hall and below the close button.
 */
import { GeneralExWeapinPopView } from '@/modules/general/weapon/GeneralExWeapinPopView';
import { CloseButton, Dim, PictureFrame } from '@/theme';
import infoBox from './weaponInfoBox';

export default (
  <node name="general_ex_weapon_view" size="full">
    <GeneralExWeapinPopView _infoBoxPrefab={infoBox} />
    <Dim />
    <PictureFrame picture="ui/scenes/weapon/hall" size={[1240, 584]} />
    <node name="weaponInfoBox" />
    <CloseButton name="closeBtn" x={606} y={278} click="disposeSelf" />
  </node>
);
