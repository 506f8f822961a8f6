/*
 * Composes the screen of one lady: her picture, the affection bar, the buttons, and an empty
 * rightBarNode held to the right edge. ConfidantInfoPanel receives two detail boards and the
 * character card as prefabs, and GiftBar the gift item. Many nodes are alternatives on one spot:
 * both lady pictures at (596, 386), the talk, search and send buttons at (800, 650), join and
 * exchange at (1098, 662). The tree marks none of them inactive, so which ones show has to be
 * settled at run time, or they pile up.
 */
import { onScreen } from '@/core/common/onScreen';
import { ToastPlace } from '@/core/common/ToastPlace';
import { Align, Animator, BRUSH_FONT, Button, Label, Sprite } from '@/engine';
import { GiftBar } from '@/modules/confidant/gift/GiftBar';
import { AffectionBar } from '@/modules/confidant/info/AffectionBar';
import { ConfidantInfoPanel } from '@/modules/confidant/info/ConfidantInfoPanel';
import { LadyPicture } from '@/modules/confidant/info/LadyPicture';
import { Pavilion } from '@/modules/confidant/info/Pavilion';
import { petalsRise } from '@/modules/confidant/info/petals';
import { TableEdge } from '@/modules/confidant/TableEdge';
import { Bar, GreenButton, INK, Panel, Part, Plate, RoundButton, ScrollArea, Text } from '@/theme';
import { Pic } from '@/theme/Pic';
import character from './ConfidantCharacterPanel';
import detailBar from './ConfidantDetailBar';
import gift from './ConfidantFamousItem';
import wifeDetailBar from './ConfidantWifeDetailBar';

/**
 * Picture shared by the five petals of lvUpAni. They have no name or position of their own, so
 * they start stacked on one point, 8 units above the middle of the affection bar, and any spread
 * has to come from the petalsRise motion. Check that motion before changing their number. The
 * Animator finds it by the key "rise", which must be the same in motions and in defaultClip. The
 * petals come after the bar in the tree, so they pass in front of it.
 */
const PETAL = 'ui/scenes/confidant/petal';

/** Panel of one lady, with the player's actions. */
export default (
  <node name="confidant_info_panel" size="full">
    <ConfidantInfoPanel
      _detailPrefab={detailBar}
      _wifeDetailPrefab={wifeDetailBar}
      _characterPrefab={character}
    />
    <node name="bg" size="full">
      <node name="bgTotal" size={[1600, 900]}>
        <Pavilion name="bgMask" />
      </node>
      <node name="person">
        <node name="tongQueBeautyNode">
          <LadyPicture name="beautyAni" size={[740, 740]} {...onScreen(596, 386)}>
            <Button click="onClickBeautyAni" pressScale={1} />
          </LadyPicture>
          <Plate size={[170, 62]} {...onScreen(350, 160)} />
          <node name="nameIcon" {...onScreen(350, 160)}>
            <Sprite />
          </node>
          <RoundButton
            name="btnCharacter"
            colour="purple"
            icon="说明"
            caption="#7580#"
            click="onCharacter"
            {...onScreen(786, 520)}
          />
        </node>
        <node name="beautyNode">
          <LadyPicture name="beautyImg" {...onScreen(596, 386)} />
          <Panel name="board" size={[70, 198]} anchor={[0.5, 1]} {...onScreen(336, 135)} />
          <node name="nameLb" anchor={[0.5, 1]} {...onScreen(336, 150)}>
            <Label fontFamily={BRUSH_FONT} fontSize={50} lineHeight={56} outlineWidth={5} />
          </node>
        </node>
        <Part part="ui/kit/rounds/dark" name="stateIcon" size={[64, 64]} {...onScreen(336, 374)}>
          <node name="icon" size={[39, 39]}>
            <Sprite sizing="custom" />
          </node>
          <Text name="itemValLb" size={18} outline={4} y={-40} />
        </Part>
      </node>
      <TableEdge />
      <node {...onScreen(596, 392)}>
        <ToastPlace />
      </node>
      <node name="expProgressBar">
        <AffectionBar />
        <Pic
          name="heart"
          path="ui/scenes/confidant/heart"
          size={[50, 46]}
          {...onScreen(318, 686)}
        />
        <Text text="#3370#" color={INK.gold} align="left" {...onScreen(352, 672)} />
        <Text name="expLb" align="right" {...onScreen(706, 672)} />
        <Bar name="bar" colour="red" width={356} height={18} {...onScreen(528, 698)} />
        <node name="lvUpAni" {...onScreen(528, 690)}>
          <Animator motions={{ rise: petalsRise }} defaultClip="rise" />
          {[0, 1, 2, 3, 4].map(() => (
            <Pic path={PETAL} size={[26, 18]} />
          ))}
        </node>
      </node>
      <node name="btnLayout">
        <RoundButton
          name="btnTalk"
          radius={58}
          icon="chat"
          caption="#confidant.talk#"
          click="onTalk"
          {...onScreen(800, 650)}
        />
        <RoundButton
          name="btnSendFamous"
          colour="red"
          icon="gift"
          caption="#confidant.gift#"
          click="onSendFamous"
          {...onScreen(914, 662)}
        />
        <RoundButton
          name="btnBye"
          colour="green"
          icon="exit"
          caption="#confidant.leave#"
          click="onBye"
          {...onScreen(1006, 662)}
        />
      </node>
      <Part part="ui/kit/plate" name="talkNum" size={[112, 28]} {...onScreen(800, 590)}>
        <Text name="talkNumLb" size={18} color={INK.gold} />
      </Part>
      <RoundButton
        name="btnSearch"
        radius={58}
        icon="ui/scenes/confidant_search/sign"
        caption="#3384#"
        click="onBack"
        {...onScreen(800, 650)}
      />
      <node name="tongQueBanner">
        <GiftBar _itemPrefab={gift} />
        <RoundButton
          name="btnSend"
          radius={58}
          icon="gift"
          caption="#3335#"
          click="onSend"
          {...onScreen(800, 650)}
        />
        <ScrollArea
          horizontal
          name="giftScroll"
          size={[388, 82]}
          spacing={8}
          padding={6}
          {...onScreen(1070, 680)}
        />
        <Text name="chosen" size={22} outline={4} align="left" {...onScreen(884, 618)} />
        <GreenButton
          small
          name="tongQueBackBtn"
          text="#6262#"
          size={[104, 46]}
          click="onBack"
          {...onScreen(1212, 600)}
        />
      </node>
      <node name="midBtnLayout">
        <RoundButton
          name="btnBeConfidant"
          colour="red"
          icon="ui/scenes/confidant/heart"
          caption="#confidant.join#"
          click="onBeConfidant"
          {...onScreen(1098, 662)}
        />
        <RoundButton
          name="btnExchange"
          colour="blue"
          icon="trade"
          caption="#confidant.formation#"
          click="onClickBtnExchange"
          {...onScreen(1098, 662)}
        />
        <RoundButton
          name="welcomeSetBtn"
          colour="green"
          icon="lantern"
          caption="#confidant.welcome#"
          click="onClickBtnSetWelcome"
          {...onScreen(860, 150)}
        />
      </node>
      <node name="effectAni" size={[300, 300]} {...onScreen(596, 300)}>
        <Sprite sizing="custom" />
        <Animator />
      </node>
      <node name="rightBarNode" {...onScreen(1336, 65)}>
        <Align right={-56} />
      </node>
    </node>
  </node>
);
