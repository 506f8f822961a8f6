/*
 * Lays out the wife's room and hands ConfidantWifeUI the prefabs for the children's list, the
 * information, the talk and the events. The family are children of the room's picture, so they
 * move, scale and hide with it. The room and the table edge have z -2 and rightView -1, so what is
 * put into rightView lies over the room but under the buttons and the head bar. Painter and helper
 * start without a picture. In the cradle the baby comes first, so that the cradle is drawn over
 * its lower part.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { Align, BlockInput, Button } from '@/engine';
import { TableEdge } from '@/modules/confidant/TableEdge';
import { ConfidantWifeUI } from '@/modules/confidant/wife/ConfidantWifeUI';
import { Family } from '@/modules/confidant/wife/Family';
import { Partings } from '@/modules/confidant/window/Partings';
import { Plate, RoundButton, Text, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';
import childList from '../child/ChildListPanel';
import infoPanel from './ConfidantInfoPanel';
import eventPanel from './confidant_appear_event_panel';
import talkPanel from './confidant_talk_view';

/**
 * Folder of the room's own pictures, home and prank. Baby and cradle come from the birth scene at
 * full size, and the scale of 0.3 on their node turns the cradle's 800 by 300 into 240 by 90.
 */
const ROOM = 'ui/scenes/wife';

/** Home of the player with his wife and children. */
export default (
  <node name="confidant_wife_view" size="full">
    <ConfidantWifeUI
      _childListPrefab={childList}
      _infoPrefab={infoPanel}
      _talkPrefab={talkPanel}
      _eventPrefab={eventPanel}
    />
    <BlockInput />
    <node name="bg" size="full">
      <Pic name="wifeBg" path={`${ROOM}/home`} size={[1600, 900]} z={-2}>
        <node name="family">
          <Family />
          <Pic name="prank" path={`${ROOM}/prank`} size={[190, 130]} {...onScreen(806, 289)}>
            <Button click="wipe" pressScale={1} />
          </Pic>
          <Pic name="painter" path="" size={[300, 500]} {...onScreen(676, 394)} />
          <Pic name="helper" path="" size={[216, 234]} {...onScreen(882, 546)}>
            <Wave by={1.5} every={1.2} />
          </Pic>
          <node name="cradle" scale={0.3} {...onScreen(882, 590)}>
            <Pic path="ui/scenes/child_birth/baby/boy" size={[320, 400]} y={198} />
            <Pic path="ui/scenes/child_birth/cradle" size={[800, 300]} />
          </node>
        </node>
      </Pic>
      <TableEdge z={-2} />
      <node name="rightView" size="full" z={-1} />
      <node name="childListPos" {...onScreen(60, 346)}>
        <Align left={60} />
      </node>
      <RoundButton
        name="goBtn"
        colour="blue"
        icon="book"
        caption="#3337#"
        click="onGo"
        {...onScreen(60, 662)}
      />
      <Plate name="expecting" size={[130, 34]} {...onScreen(184, 358)}>
        <Text name="label" size={20} color={0xffc8a0} />
      </Plate>
      <RoundButton
        name="btnFriends"
        radius={58}
        icon="ui/scenes/confidant/heart"
        caption="#183#"
        click="onFriends"
        {...onScreen(800, 650)}
      />
      <Partings caption="#3340#" ways={['#3340#', '#3341#', '#3342#']} />
      <node name="headNode" size="full">
        <CommonHead title="#3338#" />
      </node>
    </node>
  </node>
);
