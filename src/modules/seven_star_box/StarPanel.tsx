/*
 * Lays out the page that two activities share: a painting, the caller's own middle part, then
 * title, remaining time, chests, board, button column, speech bubble and toasts. Slots builds the
 * prize places for such a middle part, with positions supplied by the caller. Node names and click
 * strings are the link to the scripts, which find nodes by path and receive taps by method name,
 * so a name changed here has to be changed there too.
 */
import { onScreen } from '@/core/common/onScreen';
import { Speaker } from '@/core/common/Speaker';
import { ToastPlace } from '@/core/common/ToastPlace';
import { Align, Button, Layer, type PrefabContent } from '@/engine';
import {
  GoldButton,
  GreenButton,
  INK,
  ItemFrame,
  LowerEdge,
  OfferNote,
  OfferTitle,
  Part,
  PictureWhileSeen,
  Plate,
  Rich,
  RoundButton,
  ScrollArea,
  SpeechBubble,
  Text,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { StarPrize } from './StarPrize';

/**
 * Pictures are addressed by appending a name such as night or key, so the slash at the end is
 * needed.
 */
export const STARS = 'ui/scenes/star_box/';
/**
 * StarDial moves its pointer 36 degrees per prize, which makes a full circle with ten.
 */
const SLOTS = 10;

interface SlotsProps extends Place {
  size: number;
  /**
   * Slots count from 0 but node names from 1: slot 3 becomes item4, and its click is onSlot:3.
   */
  placeOf(slot: number): readonly [x: number, y: number];
}

/** Nodes of the ten prizes; a tap opens the choice of another one. */
export const Slots = ({ size, placeOf, ...place }: SlotsProps) => (
  <node {...place}>
    {Array.from({ length: SLOTS }, (_, slot) => (
      <ItemFrame name={`item${slot + 1}`} size={size} {...onScreen(...placeOf(slot))}>
        <StarPrize />
        <Button click={`onSlot:${slot}`} />
      </ItemFrame>
    ))}
  </node>
);

/**
 * The scroll area starts empty. StarChests looks it up as leftbg/chestsNode/view/content and adds
 * the chests there.
 */
const Chests = () => (
  <Part part="ui/kit/panelPlain" name="leftbg" size={[112, 430]} {...onScreen(296, 428)}>
    <ScrollArea name="chestsNode" size={[112, 412]} spacing={0} margin={8} />
  </Part>
);

/**
 * StarChests writes the hint through the path board/costHintLb.
 */
const Board = () => (
  <node name="board">
    <Rich name="costHintLb" size={20} color={INK.sand} align="left" {...onScreen(246, 692)} />
    <Plate name="keys" size={[132, 40]} {...onScreen(802, 690)}>
      <Pic name="key" path={`${STARS}key`} size={[64, 64]} angle={-40} x={-62} y={4} />
      <Text name="keyNumLb" text="X0" size={26} color={INK.gold} width={84} shrink x={14} />
    </Plate>
    <GreenButton
      name="buyBtn"
      text="#5923#"
      size={[170, 58]}
      click="onBuy"
      {...onScreen(966, 688)}
    />
    <GoldButton
      name="autoOpenBtn"
      text="#3079#"
      size={[190, 58]}
      click="onAuto"
      {...onScreen(1164, 688)}
    />
  </node>
);

/**
 * The buttons sit 88 apart at 132, 44 and -44. The shop comes last, so the column has no gap
 * without it.
 */
const Column = ({ hasShop }: { hasShop: boolean }) => (
  <node name="column" size={[80, 400]} {...onScreen(1232, 242)}>
    <Align right={8} />
    <RoundButton
      name="saveBtn"
      radius={29}
      colour="blue"
      icon="记录"
      caption="#80088#"
      y={132}
      click="onSave"
    />
    <RoundButton
      name="infoBtn"
      radius={29}
      icon="help"
      caption="#colorful.help#"
      y={44}
      click="onInfo"
    />
    {hasShop && (
      <RoundButton
        name="shopBtn"
        radius={29}
        colour="purple"
        icon="兑换"
        caption="#80089#"
        y={-44}
        click="onShop"
      />
    )}
  </node>
);

interface StarPanelProps {
  title: string;
  /** Painting behind the page. */
  picture: 'night' | 'dial';
  hasShop?: boolean;
  /**
   * Comes after the painting and before the shared parts.
   */
  children: PrefabContent;
}

/** Page layout that the box and the dial share. */
export const StarPanel = ({ title, picture, hasShop = false, children }: StarPanelProps) => (
  <>
    <Pic path={STARS + picture} size={[1600, 900]}>
      <PictureWhileSeen />
    </Pic>
    {children}
    <OfferTitle text={title} size={62} {...onScreen(258, 128)} />
    <OfferNote name="time" label="leftTimeLb" sign="限时" width={338} {...onScreen(427, 184)} />
    <LowerEdge y={-304} />
    <Chests />
    <Board />
    <Column hasShop={hasShop} />
    <node name="speech" {...onScreen(492, 622)}>
      <Speaker />
      <SpeechBubble name="bubble" size={[256, 78]} />
    </node>
    <node name="air">
      <Layer />
    </node>
    <node name="toasts" y={288}>
      <ToastPlace />
    </node>
  </>
);
