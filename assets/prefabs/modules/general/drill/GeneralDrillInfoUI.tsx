/*
 * Lays out the drill screen: a field with a plot, a squad and floors, and a board on the right
 * with progress, costs and buttons. DrillField receives the prefab for a place, DrillSquad sits on
 * the squad node, and GeneralDrillInfoUI on the root. Plot and squad start inactive and `floors`
 * starts empty, so the field shows nothing until code fills it. The plus on the plot and `btnAdd`
 * on the board both name `onAdd`.
 */
import { MultipleEffect } from '@/core/common/MultipleEffect';
import { Layout, Picture, Sprite } from '@/engine';
import { DrillField } from '@/modules/general/drill/DrillField';
import { DrillSquad } from '@/modules/general/drill/DrillSquad';
import { GeneralDrillInfoUI } from '@/modules/general/drill/GeneralDrillInfoUI';
import {
  Bar,
  BarText,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  Note,
  RedButton,
  RoundButton,
  StepButton,
  Text,
  Well,
} from '@/theme';
import place from './drill_place';

/**
 * The board spans x 234 to 606. `as const` keeps the size a pair of numbers instead of a plain
 * array, so the object can be spread into a Well; `top` and `down` reuse x to stay centred on it.
 */
const BOARD = { size: [372, 560], x: 420 } as const;
/** Columns of soldiers in two ranks, on both sides of the near floors. */
const FILES = [0, 1, 2, 3];
/**
 * Gives 2 blocks x 2 ranks x 4 files = 16 places. The left block's first rank stands at x -398,
 * -346, -294 and -242 with y -16; its second rank is 20 further right and 30 lower. The last man
 * of the right block is at 8 + 3 * 52 + 20 = 184, y -46. Lower ranks come later in the list, which
 * places them in front of the rank behind.
 */
const MEN = [-398, 8].flatMap((left) =>
  [0, 1].flatMap((rank) =>
    FILES.map((file) => ({ x: left + file * 52 + rank * 20, y: -16 - rank * 30 })),
  ),
);

/**
 * A caption and its value under a named node, so the value is reached as `drillBg0/valLb`.
 * `valueX` is the value's right edge.
 */
const Fact = ({
  name,
  text,
  y,
  valueX = 168,
}: {
  name: string;
  text: string;
  y: number;
  /**
   * The default mirrors the caption's left edge at -168. `drillBg2` uses 130 to leave room for the
   * step button at 152.
   */
  valueX?: number;
}) => (
  <node name={name} y={y}>
    <Note text={text} size={20} align="left" x={-168} />
    <Text name="valLb" align="right" x={valueX} />
  </node>
);

interface NeedProps {
  name: string;
  text: string;
  y: number;
  /** Left and right end. */
  left?: number;
  /**
   * The value may be as wide as right - left - 82, the 82 being kept for the caption. A full row
   * gives 254; the half rows, -168 to -6 and 6 to 168, give 80 each, and longer values shrink.
   */
  right?: number;
}

/** Required or available amount. */
const Need = ({ name, text, y, left = -168, right = 168 }: NeedProps) => (
  <node name={name} y={y}>
    <Note text={text} size={19} align="left" x={left} />
    <node name="layout" anchor={[1, 0.5]} x={right}>
      <Text name="valLb" align="right" width={right - left - 82} shrink />
    </node>
  </node>
);

/** Price of a level, above its button. */
const Price = ({ icon }: { icon: string }) => (
  <node name="layout" size={[0, 34]} y={44}>
    <Layout type="horizontal" fits spacing={6} />
    <node size={[32, 32]}>
      <Picture sizing="custom" path={`images/common/icon/${icon}`} />
    </node>
    <Text name="val" size={23} color={INK.gold} />
  </node>
);

/**
 * The rows leave a gap between the bar at y 178 and the first fact at 66. drill_info_node, centred
 * on the same x 420, has its rows at 136 and 98 there, so moving rows in one layout can make them
 * collide with the other. The plot has the same size and anchor as the floor in drill_place, so
 * both cover the same ground when put at the same point.
 */
export default (
  <node name="GeneralDrillInfoUI">
    <GeneralDrillInfoUI />
    <node name="field">
      <DrillField _placePrefab={place} />
      <node name="plot" size={[460, 190]} anchor={[0.5, 110 / 190]} active={false}>
        <Picture sizing="custom" path="ui/scenes/drill/plot" />
        <StepButton name="plus" part="stepPlus" scale={2.4} click="onAdd" />
      </node>
      <node name="squad" active={false}>
        <DrillSquad />
        {MEN.map(({ x, y }) => (
          <node anchor={[0.5, 0.174]} scale={[-1, 1]} x={x} y={y}>
            <Sprite />
            <MultipleEffect look="left" />
          </node>
        ))}
      </node>
      <node name="floors" />
    </node>
    <Well {...BOARD} />
    <Well {...BOARD} />
    <node name="top" x={BOARD.x}>
      <Heading text="#213#" label="title" width={348} x={-3} y={256}>
        <RoundButton name="btnHelp" radius={15} icon="说明" x={154} click="onHelp" />
      </Heading>
      <node name="titleBg0" y={211}>
        <Note text="#266#" size={19} align="left" x={66} />
        <Text name="valLb" size={21} align="right" x={168} />
      </node>
      <node name="titleBg2" y={178}>
        <Bar name="bar" width={338} height={24} />
        <BarText text="#216#" align="left" x={-158} />
        <BarText name="valLb" x={14} />
      </node>
      <Fact name="drillBg0" text="#7286#" y={66} />
      <Fact name="drillBg2" text="#20062#" y={36} valueX={130} />
      <StepButton name="btnAdd" part="stepPlus" scale={0.8} click="onAdd" x={152} y={36} />
      <GreenButton
        name="btnOneKey"
        text="#20063#"
        size={[166, 50]}
        click="onOneKey"
        x={-88}
        y={-246}
      />
      <GreenButton
        name="btnDrill"
        text="#7288#"
        label="lbTitle"
        size={[166, 50]}
        click="onDrill"
        x={88}
        y={-246}
      />
    </node>
    <node name="down" x={BOARD.x}>
      <Heading text="#20064#" width={348} x={-3} y={0} />
      <Need name="titleBg1" text="#242#" y={-39} />
      <Need name="titleBg0" text="#20065#" y={-75} right={-6} />
      <Need name="titleBg2" text="#245#" y={-75} left={6} />
      <GoldButton name="btnLvlUp" text="#20067#" size={[166, 50]} click="onLvlUp" x={-88} y={-172}>
        <Price icon="res_3" />
      </GoldButton>
      <RedButton name="btnGold" text="#20066#" size={[166, 50]} click="onGold" x={88} y={-172}>
        <Price icon="res_2" />
      </RedButton>
    </node>
  </node>
);
