/*
 * Lays out the tavern's main screen: the room with its lanterns, the guests, a board with the
 * tavern's name and remaining visits, and a row of round buttons along the bottom. TavernUI sits
 * on the root and receives the prefabs for guests and for the talk box. Empty nodes mark places to
 * be filled at runtime, and their order is the drawing order: npcPanel lies behind the speech
 * bubbles and buttons, while popPanelNode comes last so that panels put in it cover the rest.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { PriceTag } from '@/core/common/PriceTag';
import { BlockInput, Picture } from '@/engine';
import { SmallTalk } from '@/modules/tavern/SmallTalk';
import { TavernUI } from '@/modules/tavern/TavernUI';
import {
  Bar,
  INK,
  LowerEdge,
  ON_PAPER,
  Part,
  Plate,
  Pulse,
  RedDot,
  RoundButton,
  Text,
  Title,
  Wave,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import npcItem from './tavern_npc_item';
import talkPanel from './tavern_talk_panel';

/**
 * Common height of the small round buttons. The drink button is larger, with a radius of 58, and
 * sits apart at -290.
 */
const ROW = -302;

/**
 * Each lantern has its anchor at the middle of its top edge, so the angle wave swings it from its
 * hook and not about its centre. The gauge and supremacy_tips take up the same space to the right
 * of the status button, so they overlap if both are showing. The exp text ends at -318, close to
 * the bar's right end at -415 + 100 = -315. The halo comes before the invite button and so pulses
 * behind it. A button's price tag is its child and moves and hides with it.
 */
export default (
  <node name="tavern_view" size="full">
    <TavernUI _npcPrefab={npcItem} _talkPrefab={talkPanel} />
    <BlockInput />
    <node name="mainBg" size={[1600, 900]}>
      <Picture sizing="custom" path="ui/scenes/tavern/room" />
      {[-361, 361].map((x) => (
        <node size={[100, 116]} anchor={[0.5, 1]} x={x} y={268}>
          <Picture sizing="custom" path="ui/scenes/tavern/lantern" />
          <Wave of="angle" />
        </node>
      ))}
    </node>
    <node name="npcPanel" />
    <node name="nobody" y={-60}>
      <Plate size={[560, 52]} />
      <Text text="#dialog.tavern.text41#" size={24} width={530} shrink />
    </node>
    <node name="smallTalk">
      <SmallTalk />
      {[0, 1].map((index) => (
        <Part part="ui/kit/speechBubble" name={`bubble_${index}`} size={[240, 66]}>
          <Text name="label" lineHeight={26} y={7} {...ON_PAPER} />
        </Part>
      ))}
    </node>

    <node name="board" y={256}>
      <Pic path="ui/scenes/tavern/name" size={[196, 92]} />
      <Title name="nameLb" size={40} y={-7} />
      <Pic path="ui/scenes/tavern/cords" size={[130, 16]} y={-42} />
      <Plate size={[196, 32]} y={-61} />
      <Text name="leftTimes" color={INK.gold} y={-61} />
    </node>
    <node name="head_ui" size="full">
      <CommonHead title="酒馆" />
    </node>

    <node name="bottomBg">
      <LowerEdge radius={72} y={-290} />
    </node>
    <RoundButton name="btnStatus" colour="bronze" icon="role" caption="属性" x={-584} y={ROW}>
      <RedDot x={24} y={24} />
    </RoundButton>
    <node name="gauge">
      <Text text="仙缘" color={INK.gold} align="left" x={-512} y={-309} />
      <Text name="exp" align="right" x={-318} y={-309} />
      <Bar name="expProgressBar" width={200} x={-415} y={-334} />
    </node>
    <Text
      name="supremacy_tips"
      text="大势推进之后，仙人自会来赴宴"
      width={210}
      align="left"
      x={-520}
      y={-320}
    />
    <node name="god" x={-260} y={ROW}>
      <Pic path="ui/scenes/tavern/halo" size={[124, 124]}>
        <Pulse />
      </Pic>
      <RoundButton name="btnInviteGod" colour="purple" icon="spirit" caption="请仙" />
    </node>
    <RoundButton name="btnCity" colour="green" icon="compass" caption="寻访" x={-132} y={ROW}>
      <PriceTag y={36} />
    </RoundButton>
    <RoundButton name="btnDrink" radius={58} icon="wine" caption="共饮" y={-290}>
      <PriceTag y={57} />
    </RoundButton>
    <RoundButton name="btnOneKeyDrink" colour="blue" icon="chat" caption="自动" x={132} y={ROW} />
    <node name="activityHint">
      <Pic path="ui/sign/hourglass" size={[36, 36]} x={272} y={-322} />
      <Text text="酒馆盛会" color={INK.gold} align="left" x={300} y={-310} />
      <Text name="time" align="left" width={230} shrink x={300} y={-336} />
    </node>
    <RoundButton name="btnGod" colour="red" icon="general" caption="名将" x={584} y={ROW}>
      <node name="eff" scale={0.8} />
    </RoundButton>

    <node name="popPanelNode" size="full" />
  </node>
);
