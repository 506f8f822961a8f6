/*
 * Window to choose a general and a weapon: a scrolling list of heads on the left, a place for the
 * weapon in the middle, and buttons to reset, give up or confirm at the lower right. The head item
 * is the list's template; the frame and info box go to the view as prefabs.
 */
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { BlockInput, Button } from '@/engine';
import { AppointFinalChoosePopView } from '@/modules/appoint/AppointFinalChoosePopView';
import {
  Dim,
  GoldButton,
  GreenButton,
  ListArea,
  Note,
  Part,
  PictureFrame,
  Text,
  Well,
} from '@/theme';
import frame from '../common_ui/common_first_ui_item';
import headItem from '../general/weapon/GeneralWeaponHeadItem';
import infoBox from '../general/weapon/weaponInfoBox';

/**
 * A click beside the board reaches bg_button and calls disposeSelf. The board lies above it and
 * blocks input, so clicks on the board don't close the window; keep that order. The weaponPart
 * node is empty here and comes after the board, so its content is drawn on top.
 */
export default (
  <node name="AppointFinalChoosePopUI" size="full">
    <AppointFinalChoosePopView _framePrefab={frame} _infoBoxPrefab={infoBox} />
    <Dim />
    <node name="bg_button" size="full">
      <Button click="disposeSelf" pressScale={1} />
    </node>
    <node name="bg" />
    <node name="board" size={[1216, 570]} y={-2}>
      <BlockInput />
      <PictureFrame picture="ui/scenes/weapon/hall" size={[1216, 570]} />
    </node>
    <Well name="generalList" size={[122, 550]} x={-534} y={-2}>
      <Text text="#161#" y={255} />
      <ListArea name="svList" size={[110, 506]} y={-14} layout="vertical" padding={4}>
        <SuperScrollView pfItemTemplate={headItem} duration={5} />
      </ListArea>
    </Well>
    <node name="weaponPart" y={-2} />
    <Part part="ui/kit/toastBand" size={[640, 40]} x={-154} y={252}>
      <Text text="#7311#" size={22} />
    </Part>
    <Note
      text="小贴士:祈愿提升选中紫将的专武器胚，图纸，残页概率。"
      outline={4}
      x={-154}
      y={-266}
    />
    <GreenButton
      name="reset"
      text="#7343#"
      size={[170, 50]}
      click="onResetClick"
      x={410}
      y={-146}
    />
    <GreenButton
      name="give_up"
      text="#1863#"
      size={[150, 58]}
      click="onGiveUpClick"
      x={326}
      y={-222}
    />
    <GoldButton name="sup" text="#7304#" size={[150, 58]} click="onSupClick" x={494} y={-222} />
  </node>
);
