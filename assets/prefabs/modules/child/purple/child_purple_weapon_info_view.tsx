import { ChildPurpleWeaponInfoPopView } from '@/modules/child/purple/ChildPurpleWeaponInfoPopView';
import { CloseButton, Dim, PictureFrame } from '@/theme';
import infoBox from '../../general/weapon/weaponInfoBox';

/** Card of a child's weapon, in the layout of the generals' weapons. */
export default (
  <node name="child_purple_weapon_info_view" size="full">
    <ChildPurpleWeaponInfoPopView _infoBoxPrefab={infoBox} />
    <Dim />
    <PictureFrame picture="ui/scenes/weapon/hall" size={[1240, 584]} />
    <node name="weaponInfoBox" />
    <CloseButton name="closeBtn" x={606} y={278} click="disposeSelf" />
  </node>
);
