/*
 * Builds the full-screen view for strengthening a soldier kind: a list at the lower left, three
 * soldier columns joined by arrows, and a strip of costs beside the button that spends them. The
 * list rows and cost cells are not placed here; their prefabs are handed to
 * GeneralArmyIntensifyUI, which also names the click handlers' side of the view. A tap on the
 * second or third column calls _pageClickEvent with its step, and the main button calls
 * _intensifyClickEvent.
 */
import { BlockInput, Button, Layout, Picture } from '@/engine';
import { GeneralArmyIntensifyUI } from '@/modules/general/arm/GeneralArmyIntensifyUI';
import { MusterGround } from '@/modules/general/arm/MusterGround';
import { StandingSoldier } from '@/modules/general/arm/StandingSoldier';
import {
  GoldButton,
  HeadBar,
  Note,
  ON_PAPER,
  Panel,
  Paper,
  Part,
  Plate,
  ScrollArea,
  Stamp,
  Stripe,
  Text,
  TipPanel,
} from '@/theme';
import costItem from './GeneralArmyIntensifyCostItem';
import listItem from './GeneralArmyIntensifyItem';

/** Rates from the upper left; defence stands beside attack. */
const RATES = [
  ['strengthAtkRate', '#200#'],
  ['strengthDefRate', '#201#'],
  ['leaderAtkRate', '#202#'],
  ['leaderDefRate', '#203#'],
  ['intellectAtkRate', '#204#'],
  ['intellectDefRate', '#205#'],
] as const;
/**
 * The board is centred on y -142 and so reaches from -84 down to -200, which holds three rows of
 * rates 32 apart at -110, -142 and -174. A further pair in RATES would need a taller board.
 */
const BOARD = [214, 116] as const;

/** Next kind of soldier, which can be tapped to see its costs. */
const Soldier = ({ step, x }: { step: number; x: number }) => (
  <node name={`nodeSoldier${step}`} x={x} y={30}>
    <node name="spSelect" size={[226, 82]} y={-40} active={false}>
      <Picture sizing="custom" path="ui/scenes/drill/floor/chosen" />
    </node>
    <node name="nodeTouch" size={[216, 380]}>
      {step > 0 && <Button pressScale={1} click={`_pageClickEvent:${step}`} />}
    </node>
    <StandingSoldier name="iconSp" y={-36} scale={0.7} />
    <node name="spIconBG" size={[150, 220]} y={70} />
    <Plate size={[180, 36]} y={-66} />
    <Text name="nameLb" size={24} outline={3} width={164} shrink y={-66} />
    <Panel size={BOARD} y={-142} />
    {RATES.map(([name, text], index) => {
      // Two rates share a row, filled from left to right: index 3 gives column 1 and row 1, the
      // defence rate of the second pair.
      const [column, row] = [index % 2, Math.floor(index / 2)];
      // Index 3 gives left 4 and y -142, and its value ends at 4 + 88 = 92; in column 0 the texts
      // run from -94 to -6. The stripe below is drawn once for rows 0 and 2, from column 0,
      // because it is wide enough to lie behind both columns.
      const [left, y] = [column * 98 - 94, -110 - row * 32];
      return (
        <>
          {column === 0 && row % 2 === 0 && <Stripe size={[196, 30]} y={y} />}
          <Note text={text} size={18} align="left" x={left} y={y} />
          <Text name={name} size={18} align="right" x={left + 88} y={y} />
        </>
      );
    })}
    <Stamp name="spOKTips" text="已强化" x={54} y={150} active={false} />
  </node>
);

/**
 * The three columns repeat the same child names, so a lookup by name has to start from
 * nodeSoldier0, 1 or 2. Each arrow stands midway between two columns, for example (-60 + 163) / 2
 * ≈ 51, and has to move along with them. costLayout has room for two cost cells of 300 with a gap
 * of 10, 610 of its 620. The spIntensifyOK stamp lies over the button's place and starts hidden,
 * as does the tip panel.
 */
export default (
  <node name="GeneralIntensifyUI" size="full">
    <GeneralArmyIntensifyUI _itemPrefab={listItem} _costPrefab={costItem} />
    <BlockInput />
    <MusterGround />
    <node name="root" size="full">
      <node name="listNode" x={-446} y={-186}>
        <Panel size={[280, 272]} />
        <ScrollArea name="list" size={[240, 232]} />
      </node>
      <node name="infoNode">
        <Soldier step={0} x={-60} />
        <Soldier step={1} x={163} />
        <Soldier step={2} x={392} />
        <Paper name="costPaper" size={[640, 100]} x={60} y={-272} />
        <node name="costLayout" size={[620, 84]} x={60} y={-272}>
          <Layout type="horizontal" spacing={10} />
        </node>
      </node>
      <Part part="ui/kit/arrow" name="leftArrow" x={51} y={-38} scale={0.7} />
      <Part part="ui/kit/arrow" name="rightArrow" x={277} y={-38} scale={0.7} />
      <Text name="lblTips" text="#20048#" size={20} x={500} y={-216} {...ON_PAPER} />
      <GoldButton
        name="intensifyBtn"
        text="#1362#"
        size={[220, 62]}
        x={500}
        y={-272}
        click="_intensifyClickEvent"
      />
      <Stamp
        name="spIntensifyOK"
        text="强化圆满"
        size={[170, 60]}
        x={500}
        y={-262}
        active={false}
      />
      <TipPanel name="spSoldierTips" size={[230, 130]} y={200} active={false}>
        <Text name="lblContent" width={196} lineHeight={28} />
      </TipPanel>
      <HeadBar title="#197#" titleName="lbTitle" close="backBtn" onClose="disposeSelf" y={330} />
    </node>
  </node>
);
