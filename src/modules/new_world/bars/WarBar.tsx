/*
 * Builds the bar that replaces the usual one in the upper left corner during a war. It starts
 * inactive and is switched on by NewWorldMenuView, while NewWorldLeftTopBar, attached to the same
 * node, fills the labels and answers the clicks named here. The board behind grows by BELOW_NOTCH
 * to the left alone: its centre moves by half of the extra width, so the right edge stays at 590.
 * The gather button exists twice in one place, for its coloured and its grey version.
 */
import { Align, Button, Mask, type PrefabContent, Sprite, Toggle } from '@/engine';
import {
  Bar,
  BarText,
  KitSprite,
  NewsPlace,
  Note,
  Part,
  RoundButton,
  Text,
  Value,
  Wave,
} from '@/theme';
import { CaptionTouch } from '@/theme/CaptionTouch';
import { Pic } from '@/theme/Pic';
import { BELOW_NOTCH } from '@/theme/place';
import { NewWorldLeftTopBar } from './NewWorldLeftTopBar';

/** Position of the first of four buttons, and the distance between them. */
const ORDERS = { x: 358, y: -40, step: 58 };
/**
 * Places the orders from left to right at x 358, 416, 474 and 532: reward, locate, gather and
 * automatic fight.
 */
const order = (index: number) => ({ x: ORDERS.x + index * ORDERS.step, y: ORDERS.y });
/**
 * A button is 48 wide, which at a step of 58 leaves a gap of 10 to the next.
 */
const RADIUS = 24;

/**
 * Bar with the state of the player's troop in the war. Its origin is the upper left corner of the
 * screen.
 */
export const WarBar = () => (
  <node name="warLeftTopBar" active={false}>
    <Align left={0} top={0} />
    <NewWorldLeftTopBar />
    <Part
      part="ui/kit/menuBoard"
      name="bg"
      size={[590 + BELOW_NOTCH, 114]}
      scale={[-1, -1]}
      x={295 - BELOW_NOTCH / 2}
      y={-57}
    />
    <node name="news" size={[380, 36]} x={793} y={-24}>
      <NewsPlace />
    </node>
    <Head />
    <Text name="nameLb" size={22} align="left" width={118} shrink x={122} y={-24} />
    <node name="countrySp" size={[27, 36]} x={256} y={-24}>
      <Sprite sizing="custom" />
      <Text name="lb" size={17} outline={4} y={2} />
    </node>
    <Note text="#newworld.rank.info2#" align="left" x={122} y={-56} />
    <Value name="scoreLb" align="left" width={60} shrink x={164} y={-56} />
    <Note name="whereLb" align="left" x={229} y={-56} />
    <Text name="cityLb" align="left" width={60} shrink x={271} y={-56} />
    <Bar name="pg" colour="green" width={188} height={18} x={216} y={-87} />
    <BarText text="#newWorld.troop.life#" align="right" x={210} y={-87} />
    <BarText name="blodddLb" align="left" x={216} y={-87} />
    <RoundButton
      name="checkBtn"
      colour="bronze"
      radius={RADIUS}
      icon="宝箱"
      caption="奖励"
      click="onCheck"
      {...order(0)}
    />
    <RoundButton
      name="goBtn"
      colour="blue"
      radius={RADIUS}
      icon="compass"
      caption="定位"
      click="onGo"
      {...order(1)}
    />
    <Gather name="cropNode0" />
    <Gather name="cropNode1" />
    <node name="tog" size={[2 * RADIUS, 2 * RADIUS]} {...order(3)}>
      <KitSprite part="ui/kit/rounds/green" />
      <Swords />
      <Part part="ui/kit/rounds/red" name="checkmark" size={[2 * RADIUS, 2 * RADIUS]}>
        <Swords>
          <Wave by={12} every={0.9} />
        </Swords>
        <Part part="ui/kit/tick" scale={0.8} x={16} y={-12} />
      </Part>
      <Text name="label" text="自动" size={18} outline={4} y={-RADIUS - 8} />
      <CaptionTouch />
      <Toggle check="onAutoFight" />
    </node>
    <Part part="ui/kit/goldTag" name="nizhanNode" size={[56, 28]} x={302} y={-24} active={false}>
      <Button click="onNizhan" />
      <Text name="lb" size={17} color={0x5a2d10} />
    </Part>
  </node>
);

/**
 * Drawn twice in the switch: plain on the green round, and inside the checkmark with a Wave as its
 * child, so that only the second copy moves.
 */
const Swords = ({ children }: { children?: PrefabContent }) => (
  <Pic path="ui/sign/征战" size={[30, 30]}>
    {children}
  </Pic>
);

/** Gather button in one of two versions: coloured while the legion gathers, otherwise grey. */
const Gather = ({ name }: { name: string }) => (
  <node name={name} active={false} {...order(2)}>
    <RoundButton
      name="gatherBtn"
      colour="red"
      radius={RADIUS}
      icon="旗"
      caption="集结"
      click="onGather"
    />
  </node>
);

/**
 * A fragment without a node of its own, because NewWorldLeftTopBar looks for playerIcon,
 * playerMask and levelLb directly below the bar. Ring and experience arc stand outside playerIcon,
 * whose ellipse of 86 would cut them off.
 */
const Head = () => (
  <>
    <node name="playerIcon" size={[86, 86]} x={60} y={-52}>
      <Mask shape="ellipse" />
      <Part part="ui/kit/rounds/green" size={[96, 96]} />
      <node name="icon" size={[92, 92]}>
        <Sprite sizing="custom" />
        <Button click="onHead" />
      </node>
    </node>
    <Part part="ui/kit/avatarRing" x={60} y={-52} />
    <node name="playerMask" size={[100, 100]} x={60} y={-52}>
      <node name="exp_bar" size={[100, 100]}>
        <KitSprite part="ui/kit/expArc" fillFrom="clock" />
      </node>
    </node>
    <Part part="ui/kit/levelPlate" name="level" size={[118, 24]} x={60} y={-99} />
    <Text name="levelLb" size={17} width={109} shrink x={60} y={-99} />
  </>
);
