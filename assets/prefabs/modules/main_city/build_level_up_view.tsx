/*
 * Lays out the window for raising a building's level: the building's picture with its keeper at
 * the left, and a board at the right with levels, gains, cost, time and conditions.
 * BuildLevelUpView sits on the root, while BuildGain, BuildPlan and LevelConditions each sit on
 * the part of the board that they concern. Some parts share the same ground on the board, so they
 * are alternatives and not meant to be read together. Positions are given in screen measures, with
 * y growing downwards, and converted by onScreen.
 */
import { CommonLongPress } from '@/core/common/CommonLongPress';
import { onScreen } from '@/core/common/onScreen';
import { ToastPlace } from '@/core/common/ToastPlace';
import { Layout, Mask, Sprite } from '@/engine';
import { BuildGain } from '@/modules/main_city/BuildGain';
import { BuildLevelUpView } from '@/modules/main_city/BuildLevelUpView';
import { BuildPlan } from '@/modules/main_city/BuildPlan';
import { LevelConditions } from '@/modules/main_city/LevelConditions';
import { SignButton } from '@/modules/main_city/SignButton';
import {
  Appear,
  Chip,
  Dim,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  Note,
  ON_PAPER,
  Paper,
  Part,
  RedButton,
  Rich,
  Text,
  Value,
  Well,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import frame from '../common_ui/common_first_ui_item';

/**
 * Numbers of the entry buttons, which become the names func_btn_1 to func_btn_6. Six buttons of 60
 * with five gaps of 30 and a padding of 15 take 525 of the row's 540, so a seventh would not fit.
 */
const ENTRIES = [1, 2, 3, 4, 5, 6];
/** The middle of the board at the right. */
const BOARD = 1018;

/**
 * Places a node by its distance from the board's middle line, while y stays a plain screen height.
 * For the building's present level, onBoard(-82, 164) becomes onScreen(936, 164). Moving the whole
 * board sideways therefore takes one number.
 */
const onBoard = (x: number, y: number) => onScreen(BOARD + x, y);

/** On the paper: a sentence, its tick, and the way to what is missing. */
const Line = ({ text, tick, way, click }: Record<'text' | 'tick' | 'way' | 'click', string>) => (
  <>
    <Text name={text} align="left" lineHeight={26} {...ON_PAPER} />
    <Part part="ui/kit/tick" name={tick} size={[24, 20]} x={-134} />
    <RedButton small name={way} text="前往" size={[84, 40]} x={104} click={click} />
  </>
);

/**
 * The board is 340 wide around 1018, so it begins at 848, and the row of entries ends at 837 just
 * beside it. The button time_open_btn covers the left half of level_up_btn, from -153 to -19
 * against -152 to 152, so the two must not be on together. The same goes for condition_ui and
 * no_condition_ui, which have one origin: the first has two lines, for a copy and a building, the
 * second a single need. Line sets only x for its tick and button, so the height of each line is
 * not settled here. The names given to Line are node names, which must stay unique within their
 * parent.
 */
export default (
  <node name="build_level_up_view" size="full">
    <BuildLevelUpView _firstUIPrefab={frame} />
    <Dim />
    <node name="level_up">
      <node name="build_bg" size={[1116, 588]} {...onScreen(640, 386)}>
        <Mask />
        <node name="build_icon" size={[1116, 588]}>
          <Sprite sizing="custom" />
          <Appear way="near" />
        </node>
        <node name="foot" size={[240, 240]} x={-118} y={-90} />
      </node>
      <Pic
        name="builder"
        path="ui/scenes/building/builder"
        size={[232, 264]}
        {...onScreen(196, 550)}
      />
      <Part part="ui/kit/speechBubble" size={[284, 104]} {...onScreen(238, 366)} />
      <Rich
        name="build_desc"
        color={INK.paper}
        width={252}
        lineHeight={26}
        {...onScreen(238, 359)}
      />
      <Part part="ui/kit/panelPlain" size={[340, 548]} {...onBoard(0, 394)} />
      <Value name="build_level" size={28} {...onBoard(-82, 164)} />
      <Part part="ui/kit/arrow" name="arrow" size={[20, 26]} {...onBoard(0, 164)} />
      <Text name="next_level" size={28} color={INK.gain} {...onBoard(82, 164)} />
      <node name="gain" {...onBoard(0, 290)}>
        <BuildGain />
        <Heading name="heading" width={304} y={72} />
        <Well size={[304, 100]} />
        <node name="functions">
          <Part part="ui/kit/rounds/blue" name="disc" size={[64, 64]} x={-104}>
            <node name="sign" size={[40, 40]}>
              <Sprite sizing="custom" />
            </node>
          </Part>
          <Text name="names" size={24} align="left" width={196} shrink x={-58} y={14} />
          <Note name="about" size={19} align="left" width={200} shrink x={-58} y={-16} />
        </node>
        <node name="change">
          <Note name="what" y={22} />
          <Text name="now" size={26} width={120} shrink x={-74} y={-18} />
          <Part part="ui/kit/arrow" size={[18, 24]} y={-18} />
          <Text name="next" size={26} width={120} shrink color={INK.gain} x={74} y={-18} />
        </node>
        <Rich name="build_desc2" color={INK.sand} align="left" lineHeight={28} x={-138} />
        <Rich name="values" align="right" lineHeight={28} x={138} />
      </node>
      <node name="plan" {...onBoard(0, 360)}>
        <BuildPlan />
        <Heading name="heading" text="营造图" width={304} />
        <Paper name="paper" size={[316, 140]} />
        <node name="drawing" color={0xb08a60} opacity={150}>
          <Sprite />
        </node>
      </node>
      <node name="time">
        <Chip size={[138, 40]} {...onBoard(84, 562)} />
        <Pic path="ui/sign/build" size={[34, 34]} {...onBoard(30, 561)} />
        <Text name="down_time_label" width={92} shrink {...onBoard(96, 562)} />
      </node>
      <GreenButton
        name="time_open_btn"
        text="连升五级"
        size={[134, 58]}
        {...onBoard(-86, 624)}
        click="onQuickOpen"
      />
    </node>
    <node name="toasts" {...onScreen(500, 186)}>
      <ToastPlace />
    </node>
    <node name="bg" size={[1132, 604]} {...onScreen(640, 386)} />
    <node name="func_bg">
      <node name="func" size={[540, 84]} {...onScreen(567, 620)}>
        <Layout type="horizontal" spacingX={30} paddingLeft={15} />
        {ENTRIES.map((entry) => (
          <SignButton name={`func_btn_${entry}`} size={60} />
        ))}
      </node>
      <node name="level_up_parent">
        <Chip size={[138, 40]} {...onBoard(-74, 562)} />
        <Pic path="images/common/icon/res_1" size={[38, 38]} {...onBoard(-134, 560)} />
        <Value name="money_count" size={22} width={90} shrink {...onBoard(-64, 562)} />
        <GoldButton
          name="level_up_btn"
          text="升级"
          size={[304, 64]}
          {...onBoard(0, 624)}
          click="onLevelUp"
        >
          <CommonLongPress />
        </GoldButton>
      </node>
    </node>
    <node name="condition_ui" {...onBoard(0, 462)}>
      <LevelConditions />
      <Line
        text="copy_condition_txt"
        tick="check_task_icon"
        way="goto_copy_btn"
        click="onGotoCopy"
      />
      <Line
        text="build_condition_txt"
        tick="check_mark_icon"
        way="goto_build_btn"
        click="onGotoBuilding"
      />
    </node>
    <node name="no_condition_ui" {...onBoard(0, 462)}>
      <Line text="need" tick="ready" way="goto_need_btn" click="onGotoNeed" />
    </node>
  </node>
);
