/*
 * Lays out the screen on which the player climbs from one title to the next. ProtectView sits on
 * the root, and NobilityStairs, on class_items, gets the names of the step nodes. The groups top,
 * per, middle, right and bottom have no position of their own, so places counted with onScreen
 * mean the same inside them as on the root; moving a group shifts all it holds. Names such as icon
 * and stage return in several groups, so a node is told apart by its parent as well as its name.
 * Buttons name their handlers as strings, and the office hat and salary_btn both call onSalary.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Button, Picture } from '@/engine';
import { FrameLoop } from '@/modules/main_city/FrameLoop';
import { Passage } from '@/modules/main_city/Passage';
import { Hat } from '@/modules/protect/Hat';
import { NobilityStairs } from '@/modules/protect/NobilityStairs';
import { ProtectView } from '@/modules/protect/ProtectView';
import { StairStep } from '@/modules/protect/StairStep';
import { STEPS, stepAt } from '@/modules/protect/steps';
import { WoodenSword } from '@/modules/protect/WoodenSword';
import {
  Bar,
  BarText,
  Divider,
  GoldButton,
  GreatLetters,
  INK,
  Note,
  Part,
  Plate,
  RedDot,
  RoundButton,
  Text,
  Title,
  Value,
  Wave,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';

/**
 * Ends with a slash, since picture names are joined straight onto it: mark/dim becomes
 * ui/scenes/nobility/mark/dim.
 */
const SCENE = 'ui/scenes/nobility/';
/** Cranes that cross the sky, and come back after a while. */
const BESIDE = 880;
/**
 * y is the middle of a crane's route, not its start: the route runs from y - 40 to y + 40, so the
 * crane at 240 climbs from 200 to 280 as it goes from -880 to 880. The entries differ in height,
 * scale and begun, which keeps the three from flying as one block.
 */
const CRANES = [
  { y: 240, scale: 0.7, begun: 0.42 },
  { y: 206, scale: 0.56, begun: 0.4 },
  { y: 258, scale: 0.5, begun: 0.385 },
];

/** A hat, measured from the middle of the head, or from what it lies on. */
const HatPlace = ({ lies = false, ...place }: Place & { lies?: boolean }) => (
  <node {...place}>
    <Hat lies={lies} />
    <node name="picture" size={[192, 150]} anchor={[0.5, 0.2]}>
      <Picture sizing="custom" />
    </node>
  </node>
);

/** A step's lotus and, above it, room for a gift. */
const Step = ({ step }: { step: number }) => {
  // x and y give the place of the step itself, mark that of its lotus; both are counted on the
  // screen, with y growing downwards.
  const { x, y, mark } = stepAt(step);
  // Turns the gift's place on the screen into an offset from the lotus, with y now growing
  // upwards. With the step at 500, 400 and its mark at 510, 430, across is -32 and up is 44. The
  // node stands 36 above the mark, at 394, and the gift is drawn at up - 36 = 8 over that, so it
  // lands at 386, which is y - 14, and at 478, which is x - 22.
  const [across, up] = [x - 22 - mark.x, mark.y - (y - 14)];
  // The node is raised by 36 so that its 130 units of height cover both lotus and gift for the one
  // button; the lotus pictures go down by the same 36 and so lie on the mark again. Dim and lit
  // share place and size, so swapping them moves nothing. At first dim shows, while lit and gift
  // are switched off. The name must keep the form item_ and number, as NobilityStairs is given the
  // same names, counted from 0.
  return (
    <node name={`item_${step}`} size={[80, 130]} {...onScreen(mark.x, mark.y - 36)}>
      <StairStep />
      <Pic name="dim" path={`${SCENE}mark/dim`} size={[44, 44]} y={-36} />
      <Pic name="lit" path={`${SCENE}mark/lit`} size={[44, 44]} y={-36} active={false} />
      <Pic name="gift" path={`${SCENE}gift`} size={[80, 80]} x={across} y={up - 36} active={false}>
        <Wave by={3} every={1.2} />
      </Pic>
      <Button click="onLevelReward" pressScale={1} />
    </node>
  );
};

/**
 * What one captioned value needs; the place is that of the caption, and the value follows from it.
 */
interface FactProps {
  /**
   * Text key of the caption, written between hash signs.
   */
  caption: string;
  /**
   * Name of the value's node; the caption's node gets none, as its text is set here once.
   */
  name: string;
  /**
   * Left edge of the caption on the screen; the value begins 92 further right.
   */
  x: number;
  /**
   * Shared by caption and value, which keeps them on one line.
   */
  y: number;
}

/**
 * Has no node of its own, so the value becomes a direct child of the group around it: value and
 * att_def belong to percent, point and point_rate to right. The width of 96 keeps two facts on a
 * line apart: a caption at 842 has its value from 934 to 1030, short of the next caption at 1062,
 * and a longer number shrinks.
 */
const Fact = ({ caption, name, x, y }: FactProps) => (
  <>
    <Note text={caption} align="left" {...onScreen(x, y)} />
    <Value name={name} size={20} align="left" width={96} shrink {...onScreen(x + 92, y)} />
  </>
);

/** Step by step to the next title: its hat waits at the top, the last one has found a new wearer. */
export default (
  <node name="new_protect_ui" size="full">
    <ProtectView />
    <BlockInput />
    <Pic path={`${SCENE}stairs`} size={[1600, 900]} />
    {CRANES.map(({ y, scale, begun }) => (
      <node name="crane" scale={scale}>
        <FrameLoop atlas="ui/world/crane" sample={7} />
        <Passage from={[-BESIDE, y - 40]} to={[BESIDE, y + 40]} speed={44} begun={begun} />
      </node>
    ))}
    <node name="top">
      <Title name="stage" size={28} width={112} {...onScreen(1204, 164)} />
      <Pic name="bearer" path={`${SCENE}chamberlain`} size={[260, 310]} {...onScreen(1092, 196)}>
        <HatPlace name="icon" lies scale={0.58} y={-44} />
        <Wave of="scaleY" />
      </Pic>
    </node>
    <node name="per">
      <Pic
        path={`${SCENE}sword`}
        size={[40, 110]}
        anchor={[0.5, 36 / 110]}
        {...onScreen(148.5, 530)}
      >
        <WoodenSword />
      </Pic>
      <Pic path={`${SCENE}page`} size={[190, 260]} {...onScreen(100, 532)} />
      <HatPlace name="icon" scale={1.09} {...onScreen(95, 530)} />
      <Plate size={[112, 30]} {...onScreen(94, 672)} />
      <Text name="stage" size={20} width={100} shrink {...onScreen(94, 672)} />
    </node>
    <node name="middle">
      <node name="class_items">
        <NobilityStairs _steps={Array.from({ length: STEPS }, (_, step) => `item_${step}`)} />
        <Pic name="lord" path={`${SCENE}lord`} size={[260, 310]}>
          <HatPlace name="hat" scale={0.702} x={-4.8} y={66.8} />
          <Wave of="scaleY" />
        </Pic>
        {Array.from({ length: STEPS }, (_, step) => (
          <Step step={step} />
        ))}
      </node>
      <Part
        part="ui/kit/levelPlate"
        name="class"
        size={[76, 32]}
        active={false}
        {...onScreen(284, 148)}
      >
        <Text name="text" size={20} outline={3} />
      </Part>
      <RoundButton
        name="icon"
        colour="red"
        radius={29}
        icon="宝箱"
        caption="#nobility.week#"
        click="onWeekReward"
        {...onScreen(68, 294)}
      >
        <RedDot x={21} y={21} />
      </RoundButton>
      <RoundButton
        name="rule_btn"
        radius={29}
        icon="help"
        caption="#nobility.rules#"
        click="onRules"
        {...onScreen(236, 294)}
      />
    </node>
    <node name="right">
      <GreatLetters name="title" size={92} anchor={[0, 0.5]} {...onScreen(34, 128)} />
      <Bar name="progress" width={311} height={22} {...onScreen(192, 204)} />
      <BarText name="exp" {...onScreen(192, 204)} />
      <Text name="week_exp" size={20} outline={4} align="left" {...onScreen(38, 236)} />
      <Part part="ui/kit/panelPlain" size={[552, 180]} {...onScreen(988, 618)} />
      <Part part="ui/kit/cells/7" name="hat" size={[88, 88]} {...onScreen(776, 588)}>
        <HatPlace name="cap" scale={0.56} y={-10} />
        <Button click="onSalary" />
      </Part>
      <Text name="office" size={19} width={116} shrink color={INK.gold} {...onScreen(778, 654)} />
      <node name="percent">
        <Fact caption="#40020#" name="value" x={842} y={560} />
        <Fact caption="#protect.prestige.defence#" name="att_def" x={1062} y={560} />
      </node>
      <Fact caption="#16039#" name="point" x={842} y={594} />
      <Fact caption="#16040#" name="point_rate" x={1062} y={594} />
      <Divider width={400} {...onScreen(1044, 616)} />
      <node name="salary">
        <Pic path="images/common/icon/res_1" size={[38, 38]} {...onScreen(860, 656)} />
        <Text name="coin" align="left" {...onScreen(884, 656)} />
        <node name="jade" {...onScreen(984, 656)}>
          <Pic path="images/common/icon/res_16" size={[38, 38]} />
          <Text name="num" align="left" x={24} />
        </node>
      </node>
      <GoldButton
        name="salary_btn"
        text="#899#"
        size={[186, 56]}
        click="onSalary"
        {...onScreen(1152, 658)}
      />
    </node>
    <node name="bottom">
      <Text name="tips" text="#16044#" size={20} outline={4} align="left" {...onScreen(38, 236)} />
      <RoundButton
        name="officer_explain"
        colour="bronze"
        radius={29}
        icon="爵位"
        caption="#nobility.offices#"
        click="onOffices"
        {...onScreen(152, 294)}
      />
    </node>
    <CommonHead title="#60312#" />
  </node>
);
