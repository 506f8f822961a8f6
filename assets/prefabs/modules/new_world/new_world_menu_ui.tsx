/*
 * Lays out the controls around the edges of the world map. Align pins the parts to the screen's
 * borders, so they keep their distance when its size changes. The lower bars and the map bar are
 * handed to the menu view as prefabs, not placed here. The clouds lie above the rest and are
 * hidden until needed.
 */
import { Align, BlockInput, Toggle } from '@/engine';
import { CityClouds } from '@/modules/child/city/CityClouds';
import { LeftTopBarNode } from '@/modules/main_city/LeftTopBarNode';
import { ArrivalClouds } from '@/modules/new_world/bars/ArrivalClouds';
import { LeftBar } from '@/modules/new_world/bars/LeftBar';
import { NewWorldMenuView } from '@/modules/new_world/bars/NewWorldMenuView';
import { WarBar } from '@/modules/new_world/bars/WarBar';
import { KitSprite, Part, RoundButton } from '@/theme';
import leftBottomBar from './new_world_left_bottom_bar';
import rightBottomBar from './new_world_right_bottom_bar';
import mapBar from './new_world_right_map_bar';

/**
 * The lower shade is the upper one flipped by a y scale of -1, so its dark side faces the bottom
 * edge. The eye and the settings button sit 112 above the bottom, just clear of that shade, which
 * is 110 high. The cloudAni needs z 1 to cover its siblings, and its BlockInput holds back taps on
 * the menu while it is active.
 */
export default (
  <node name="new_world_menu_ui" size="full">
    <NewWorldMenuView
      _rightBottomPrefab={rightBottomBar}
      _leftBottomPrefab={leftBottomBar}
      _mapBarPrefab={mapBar}
    />
    <Part part="ui/kit/shade" name="bg_top" size={[1280, 110]}>
      <Align left={0} right={0} top={0} />
    </Part>
    <Part part="ui/kit/shade" name="bg_under" size={[1280, 110]} scale={[1, -1]}>
      <Align left={0} right={0} bottom={0} />
    </Part>
    <Part part="ui/kit/chip" name="bg_year" size={[106, 30]}>
      <Align left={298} top={58} />
    </Part>
    <LeftTopBarNode wayAt={[486, -84]} />
    <WarBar />
    <LeftBar />
    <RoundButton
      name="report_btn"
      colour="bronze"
      radius={27}
      icon="战报"
      caption="战报"
      click="onReport"
      active={false}
    >
      <Align right={11} top={199} />
    </RoundButton>
    <RoundButton
      name="retreat_btn"
      colour="red"
      radius={27}
      icon="离开"
      caption="撤退"
      click="onRetreat"
      active={false}
    >
      <Align right={11} top={283} />
    </RoundButton>
    <node name="eyeTog" size={[40, 40]}>
      <Align left={10} bottom={112} />
      <KitSprite part="ui/kit/rounds/dark" />
      <Part part="ui/kit/eyeOpen" name="icon" size={[26, 22]} />
      <Toggle isChecked check="onEye" />
    </node>
    <RoundButton name="btnSetting" radius={20} icon="设置">
      <Align left={84} bottom={112} />
    </RoundButton>
    <node name="cloudAni" size="full" z={1} active={false}>
      <BlockInput />
      <ArrivalClouds _cloudPrefab={<CityClouds />} />
    </node>
  </node>
);
