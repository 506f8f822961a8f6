/*
 * Assembles the main screen of the stable: the horse in its stall, the attribute panel on the
 * right, the bar of stars and experience, and the round buttons at the bottom. StableUI on the
 * root receives the prefabs of the head, the selection strip and two dialogs, plus the step
 * pictures. Buttons report to onControl, and the part after the colon repeats the name of the
 * button, so the two must be changed together. Several controls share one place and rely on being
 * switched on and off.
 */
import { onScreen } from '@/core/common/onScreen';
import {
  Animator,
  BlockInput,
  BRUSH_FONT,
  Label,
  Layout,
  Picture,
  ProgressBar,
  Sprite,
} from '@/engine';
import { HorseCell } from '@/modules/stable/HorseCell';
import { HorsePicture } from '@/modules/stable/HorsePicture';
import { LoopedEffect } from '@/modules/stable/LoopedEffect';
import { StableUI } from '@/modules/stable/StableUI';
import {
  BarText,
  CellSelection,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  LowerEdge,
  Note,
  Panel,
  Part,
  Plate,
  Rich,
  RoundButton,
  Seal,
  StepButton,
  Stripe,
  Text,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import head from '../common_ui/common_head_ui';
import oneKey from './StableOneKeyInteractPanel';
import addHay from './stable_add_forage_panel';
import selPanel from './stable_sel_panel';

/**
 * Paths of the five step pictures. Numbering starts at 1 but the array at 0, so step 3 is found at
 * index 2. The stepVal sprite has no picture of its own in the layout.
 */
const STEPS = [1, 2, 3, 4, 5].map((step) => `ui/scenes/stable/step/${step}`);
/**
 * Captions of the six attribute lines. They are drawn straight into rightBar at 209 - ROW * index,
 * while the numbers come from two Values blocks that use the same list. A longer list lengthens
 * all three columns at once, but the headings below are at fixed heights: the sixth line already
 * lies at 209 - 31 * 5 = 54, and the next heading at 9.
 */
const ATTRIBUTES = ['#6359#', '#6360#', '#6361#', '#6362#', '#6363#', '#6364#'];
/** Distance of two attributes. */
const ROW = 31;
/**
 * Number of star places in starBar. Each place is an empty star with a full one named star on top,
 * so a rank is shown by switching the inner nodes. Ten stars of 20 with nine gaps of 1 make 209 in
 * width. Centred on 292 they end near 397, just before the progress bar, which starts at 532 - 122
 * = 410, so there is hardly room for another star.
 */
const STARS = 10;

/** An effect of the stable; whatever its frames measure, it fills its size. */
const Effect = ({ name, size, x = 0, y = 0 }: EffectProps) => (
  <node name={name} size={size} x={x} y={y} active={false}>
    <Sprite sizing="custom" />
    <Animator />
  </node>
);

/**
 * Effects made from these are inactive at first and have a sprite without a picture, so they need
 * both frames and activation. Unlike effectAni and the ani node in GreatDisc, they carry no
 * LoopedEffect.
 */
interface EffectProps {
  /**
   * Node name by which the effect is found, such as lvUpAni.
   */
  name: string;
  /**
   * Width and height the sprite is stretched to, whatever the frame.
   */
  size: readonly [number, number];
  /**
   * Offset from the parent, 0 if left out, as for the two effects centred on the horse.
   */
  x?: number;
  y?: number;
}

/** Disc for a horse with all stars, which replaces the usual one, in a rotating light. */
const GreatDisc = ({ name, icon, caption }: { name: string; icon: string; caption: string }) => (
  <RoundButton
    name={name}
    radius={58}
    icon={icon}
    caption={caption}
    click={`onControl:${name}`}
    {...onScreen(742, 638)}
  >
    <node name="ani" size={[180, 180]} active={false}>
      <Sprite sizing="custom" />
      <Animator />
      <LoopedEffect />
    </node>
  </RoundButton>
);

/**
 * One column of attribute numbers, named line1 to line6, each with a val inside. The block starts
 * at 209 and steps down by ROW, so line3 lies at 209 - 62 = 147, level with the third caption.
 * Without a color the text keeps its default, as in curLayout; nextLayout is given INK.gain. Only
 * the length of ATTRIBUTES counts here, not its texts.
 */
const Values = ({ name, x, color }: { name: string; x: number; color?: number }) => (
  <node name={name} x={x} y={209}>
    {ATTRIBUTES.map((_, index) => (
      <node name={`line${index + 1}`} y={-ROW * index}>
        <Text name="val" align="right" color={color} />
      </node>
    ))}
  </node>
);

/** A horse in its stall, and below it all others. */
export default (
  <node name="stable_view" size="full">
    <StableUI
      _headPfb={head}
      _btnPanelPfb={selPanel}
      _addHayPanelPfb={addHay}
      _oneKeyPanelPfb={oneKey}
      _stepFrames={STEPS}
    />
    <BlockInput />
    <Pic name="mainBg" path="ui/scenes/stable/stall" size={[1600, 900]} />
    <node name="stall" {...onScreen(470, 323)}>
      <node name="effectAni" size={[560, 530]} active={false}>
        <Sprite sizing="custom" />
        <Animator />
        <LoopedEffect />
      </node>
      <HorsePicture />
      <Effect name="lvUpAni" size={[620, 590]} />
      <Effect name="rushAni" size={[300, 173]} />
    </node>

    <Panel name="nameBoard" size={[70, 142]} anchor={[0.5, 1]} {...onScreen(58, 125)}>
      <node name="name">
        <Label fontFamily={BRUSH_FONT} fontSize={50} lineHeight={56} />
      </node>
      <Part part="ui/kit/levelDiamond" size={[52, 52]} />
      <node name="stepVal" size={[30, 30]}>
        <Sprite sizing="custom" />
      </node>
    </Panel>
    <Plate name="stepBg" size={[84, 30]} {...onScreen(58, 289)}>
      <Text name="trainStateLb" size={19} color={INK.gain} />
    </Plate>

    <Part part="ui/kit/panelPlain" name="rightBar" size={[340, 548]} {...onScreen(1098, 339)}>
      <Heading text="#horse.heading.attr#" width={310} x={2} y={245}>
        <Note text="#horse.heading.now#" align="right" />
        <Note text="#horse.heading.next#" align="right" x={112} />
        <RoundButton name="btnDesc" radius={15} icon="说明" x={136} click="onControl:btnDesc" />
      </Heading>
      {ATTRIBUTES.map((text, index) => (
        <node y={209 - ROW * index}>
          {index % 2 === 0 && <Stripe size={[308, 30]} />}
          <Note text={text} size={19} align="left" x={-142} />
        </node>
      ))}
      <Values name="curLayout" x={2} />
      <Values name="nextLayout" x={142} color={INK.gain} />
      <Heading text="#6102#" width={310} x={2} y={9} />
      <Text name="bloodName" size={21} align="right" x={144} y={9} />
      <Heading text="#horse.heading.train#" width={310} x={2} y={-107} />
      <GreenButton
        small
        name="stateInfoBtn"
        text="#horse.btn.sum#"
        size={[146, 46]}
        x={-76}
        y={-236}
        click="onControl:stateInfoBtn"
      />
    </Part>
    <node name="stepAdd" {...onScreen(1098, 339)}>
      {[1, 2, 3, 4].map((number, index) => (
        <Stripe
          name={`state${number}`}
          size={[148, 31]}
          x={index % 2 ? 78 : -76}
          y={-29 - 34 * Math.floor(index / 2)}
        >
          <Note name="name" size={18} align="left" x={-68} />
          <Text name="val" size={18} color={INK.gold} align="right" x={68} />
        </Stripe>
      ))}
    </node>
    <Text name="horsePosLb" size={19} align="right" {...onScreen(1206, 446)} />
    <StepButton
      name="posAddBtn"
      part="stepPlus"
      scale={0.75}
      {...onScreen(1232, 446)}
      click="onControl:posAddBtn"
    />
    <node name="trainExpNode" {...onScreen(956, 479)}>
      <Rich name="expHourLb" size={20} color={INK.sand} align="left" />
      <Note name="achieveLb" size={19} align="left" y={-27} />
      <Text name="buffLb" size={19} color={INK.gold} align="left" y={-54} />
    </node>
    <GreenButton
      small
      name="detailBtn"
      text="#horse.btn.list#"
      size={[146, 46]}
      {...onScreen(1176, 575)}
      click="onControl:detailBtn"
    />

    <node name="lockNode" {...onScreen(440, 360)} active={false}>
      <Panel name="midLayout" size={[420, 170]}>
        <Text name="desc" size={22} width={380} lineHeight={34} y={28} />
        <GoldButton
          name="unlock"
          text="#horse.btn.unlock#"
          size={[170, 54]}
          y={-44}
          click="onControl:unlock"
        />
      </Panel>
    </node>

    <LowerEdge {...onScreen(640, 632)} />
    <LowerEdge radius={72} {...onScreen(742, 632)} />
    <node name="bottomBar">
      <Note
        name="story"
        active={false}
        size={20}
        width={540}
        lineHeight={28}
        {...onScreen(384, 674)}
      />
      <HorseCell name="btnHorse" click="onControl:btnHorse" {...onScreen(54, 674)}>
        <CellSelection size={80} />
        <node size={[26, 26]} x={24} y={24}>
          <Picture sizing="custom" path="ui/sign/exchange" />
        </node>
      </HorseCell>
      <RoundButton
        name="oneKeyInteractBtn"
        colour="blue"
        icon="skip"
        caption="#horse.onekey.text00#"
        click="onControl:oneKeyInteractBtn"
        {...onScreen(954, 656)}
      />
    </node>
    <node name="btnPanelPos" {...onScreen(684, 714)} />

    <node name="expBar">
      <Part part="ui/kit/toastBand" size={[520, 36]} opacity={170} {...onScreen(520, 91)} />
      <Text name="hintLb" size={20} color={INK.gold} outline={4} {...onScreen(520, 90)} />
      <Plate size={[492, 40]} {...onScreen(422, 600)} />
      <node name="starBar" {...onScreen(292, 599)}>
        <node name="layout" size={[0, 20]}>
          <Layout type="horizontal" fits spacing={1} />
          {Array.from({ length: STARS }, () => (
            <Part part="ui/kit/starEmpty" size={[20, 20]}>
              <Part part="ui/kit/star" name="star" size={[20, 20]} />
            </Part>
          ))}
        </node>
      </node>
      <Part part="ui/kit/barWell" name="progressBar" size={[244, 20]} {...onScreen(532, 600)}>
        <Part part="ui/kit/barFaces/gold" name="bar" size={[244, 20]} />
        <BarText name="expLb" />
        <ProgressBar />
      </Part>
      <Seal name="maxLvIcon" text="#horse.mark.full#" size={[34, 34]} {...onScreen(655, 600)} />
      <Effect name="maxLvAni" size={[130, 130]} {...onScreen(655, 600)} />
      <RoundButton
        name="interactBtn"
        radius={58}
        icon="horse"
        caption="#horse.btn.rush#"
        click="onControl:interactBtn"
        {...onScreen(742, 638)}
      >
        <Plate name="price" size={[76, 28]} y={58}>
          <node size={[26, 26]} x={-22}>
            <Picture sizing="custom" path="images/common/icon/res_2" />
          </node>
          <Text name="label" size={19} color={INK.gold} x={13} />
        </Plate>
      </RoundButton>
      <GreatDisc name="interactBuffBtn" icon="士气" caption="#horse.btn.inspire#" />
      <RoundButton
        name="btnEat"
        colour="green"
        icon="images/common/icon/res_17"
        caption="#horse.btn.feed#"
        click="onControl:btnEat"
        {...onScreen(862, 656)}
      />
      <Note name="horsePosLb" align="right" {...onScreen(1240, 662)} />
    </node>
    <GreatDisc name="upStepBtn" icon="upgrade" caption="#horse.btn.rise#" />
    <RoundButton
      name="trainBtn"
      colour="red"
      icon="训练"
      caption="#horse.btn.train#"
      click="onControl:trainBtn"
      {...onScreen(1046, 656)}
    />
    <RoundButton
      name="trainStopBtn"
      colour="red"
      icon="hourglass"
      caption="#horse.btn.rest#"
      click="onControl:trainStopBtn"
      {...onScreen(1046, 656)}
    />
  </node>
);
