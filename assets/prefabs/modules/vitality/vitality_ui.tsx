/*
 * Lays out the vitality window: a bar with six chests on top, the daily sign beside it, a scrolled
 * list of tasks below, and the controls at the foot. Each area has its own script, VitalityChests
 * on the chests, SignBox on the sign and VitalityView on the root, so a handler named in "click"
 * belongs to the area around it. Task rows come from the row prefab through List.
 */
import { CommonRewardItem } from '@/core/common/CommonRewardItem';
import { List } from '@/core/common/List';
import { BELOW, onPage } from '@/core/common/onPage';
import { BlockInput, Layout, Picture } from '@/engine';
import { SignBox } from '@/modules/vitality/SignBox';
import { VitalityChests } from '@/modules/vitality/VitalityChests';
import { VitalityView } from '@/modules/vitality/VitalityView';
import {
  Bar,
  CheckBox,
  DialogFrame,
  GoldButton,
  GreenButton,
  INK,
  ItemFrame,
  Note,
  Occasion,
  Part,
  RedDot,
  RoundButton,
  ScrollArea,
  Text,
  Tooltip,
  Value,
} from '@/theme';
import { TallAsWindow } from '@/theme/TallAsWindow';
import row from './vitality_item';

/** The bar under the chests; from its left end. */
const BAR = { left: -226, width: 552, y: -34 };
/**
 * Indices of the six steps. They drive both the stars and the chests, and they end up in node
 * names such as item0 and spPoint0, so a change here renames or removes nodes.
 */
const STEPS = [0, 1, 2, 3, 4, 5];
/**
 * Splits the bar into six parts of 552 / 6 = 92 and gives the right end of each: index 0 stands at
 * -226 + 92 = -134, index 5 at -226 + 552 = 326, the bar's very end. The left end gets no step.
 * The divisor must stay equal to the length of STEPS.
 */
const stepAt = (index: number) => BAR.left + (BAR.width * (index + 1)) / 6;

/**
 * Three pictures lie on one spot, one for each state of the chest, and their order matches the
 * names close, open and getStatus. The first is active at the start. "close" and "getStatus" show
 * the same closed chest, so the picture alone does not tell them apart.
 */
const Chest = ({ index }: { index: number }) => (
  <node name={`item${index}`} x={stepAt(index)} y={24}>
    {['closed', 'open', 'closed'].map((picture, part) => (
      <node name={['close', 'open', 'getStatus'][part]} size={[74, 64]} active={part === 0}>
        <Picture sizing="custom" path={`ui/scenes/task/chest/${picture}`} />
      </node>
    ))}
    <Text name="score" size={19} color={INK.gold} outline={3} y={-80} />
  </node>
);

/**
 * The bar is placed by its centre, -226 + 276 = 50, while BAR.left is its left end. Stars are laid
 * down in a pass of their own before the chests, which keeps each chest above the stars. The
 * rewordInfo tooltip holds just a layout here, and its z of 5 lifts it over the chests it
 * explains.
 */
const Chests = () => (
  <node name="chests" {...onPage(430, 196)}>
    <VitalityChests />
    <Part part="ui/kit/panelPlain" size={[788, 142]} />
    <Note text="#20044#" size={20} x={-312} y={34} />
    <Value name="num" size={46} x={-312} y={-14} />
    <Bar name="bar" width={BAR.width} height={16} x={BAR.left + BAR.width / 2} y={BAR.y} />
    {STEPS.map((index) => (
      <Part
        part="ui/kit/star"
        name={`spPoint${index}`}
        size={[24, 24]}
        x={stepAt(index)}
        y={BAR.y}
      />
    ))}
    {STEPS.map((index) => (
      <Chest index={index} />
    ))}
    <node name="tips" active={false}>
      <Text size={20} />
    </node>
    <Tooltip name="rewordInfo" size={[210, 78]} y={-112} z={5}>
      <Layout type="vertical" spacing={2} padding={10} fits />
    </Tooltip>
  </node>
);

/**
 * A framed reward for the sign dialog, filled through CommonRewardItem. It differs from the Prize
 * of a task row, which is a bare picture with a number.
 */
const Prize = ({ name, x }: { name: string; x: number }) => (
  <ItemFrame name={name} size={104} quality={5} x={x} y={16}>
    <CommonRewardItem />
  </ItemFrame>
);

/**
 * The two round buttons occupy the same place, for the day before and after signing, and both call
 * _signClickCb, so the dialog can be opened in either state. The dialog is a child of this node:
 * its x and y count from the sign, and it vanishes if the sign is hidden. The claim button stands
 * at x -96, under the current prize.
 */
const Sign = () => (
  <node name="sign" {...onPage(914, 200)}>
    <SignBox />
    <node name="signBoxBG1">
      <RoundButton colour="red" radius={44} icon="签到" caption="#6798#" click="_signClickCb" />
    </node>
    <node name="signBoxBG2" active={false}>
      <RoundButton radius={44} icon="签到" caption="已签到" click="_signClickCb" />
    </node>
    <node name="needCheckin">
      <RedDot x={34} y={32} />
    </node>
    <DialogFrame
      name="signBox"
      size={[460, 340]}
      title="每日一签"
      onClose="onClose"
      z={10}
      {...{ x: -274, y: -190 }}
    >
      <Text name="checkinDays" size={22} y={104} />
      <Prize name="curPrize" x={-96} />
      <Prize name="nextPrize" x={96} />
      <Note text="#6798#" x={-96} y={-56} />
      <Note text="#6797#" x={96} y={-56} />
      <GreenButton name="prize_btn" small text="#885#" x={-96} y={-108} click="onPrize" />
    </DialogFrame>
  </node>
);

/**
 * The scroll area is 320 high and a row takes 88 plus a gap of 6, so three rows (276) fit whole
 * and the fourth shows in part, which hints at scrolling. vitalityTips stays outside uiRoot and
 * after it, so it lies over the whole content.
 */
export default (
  <node name="vitality_ui" size={[1224, 568]}>
    <VitalityView />
    <BlockInput />
    <node size={[1280, 720]} y={BELOW}>
      <TallAsWindow />
      <Occasion place="muster" host="guanyinping" gifts="few" />
    </node>
    <node name="uiRoot">
      <Chests />
      <node name="conTitle" size={[170, 40]} {...onPage(130, 298)}>
        <Text name="spConTitle" text="#6788#" size={23} color={INK.heading} outline={4} x={-10} />
        <Part part="ui/kit/rounds/dark" size={[28, 28]} x={54}>
          <Text text="?" size={18} />
        </Part>
      </node>
      <Note text="#6789#" outline={4} align="right" {...onPage(706, 298)} />
      <Value name="reftTime" outline={4} align="left" {...onPage(716, 298)} />
      <node name="content" {...onPage(430, 480)}>
        <List itemRender={row} itemWidth={756} itemHeight={88} spaceY={6} />
        <ScrollArea name="ScrollView" size={[784, 320]} layout={null} />
      </node>
      <CheckBox
        name="checkBox"
        text="#6790#"
        outline={4}
        check="checkBoxClick"
        {...onPage(76, 680)}
      />
      <GoldButton
        name="oneKey"
        text="#7259#"
        size={[220, 60]}
        {...onPage(698, 678)}
        click="_onClickOneKey"
      />
      <Sign />
    </node>
    <Tooltip name="vitalityTips" size={[460, 130]} {...onPage(276, 388)}>
      <Text name="text" size={20} lineHeight={32} />
    </Tooltip>
  </node>
);
