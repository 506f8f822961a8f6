/*
 * Builds one dense sample page as a static element: buttons, marks and controls in the upper left
 * panel, cells and plates in the well beside it, and lists, paper and speech below. Positions are
 * written by hand or computed from an index, so blocks in a row keep an even pitch. The two upper
 * frames are 620 wide and centred at x -320 and 320, which leaves a gap of 20 between them. The
 * scrolling list gets its lines from Row, which looks up its portraits in LORDS.
 */
import {
  ArrowButton,
  CloseButton,
  GoldButton,
  GreenButton,
  RedButton,
  RoundButton,
} from '../buttons';
import { CellSelection, EmptyCell, GeneralCard, HeadFrame, ItemFrame } from '../cells';
import { Chip, ResourceChip } from '../chips';
import { Bar, CheckBox, InputBox, Radio, RadioGroup, SliderBar, Stepper } from '../controls';
import {
  Divider,
  Heading,
  ListRow,
  NamePlate,
  Panel,
  Paper,
  SpeechBubble,
  Tooltip,
  Well,
  WindowGround,
} from '../frames';
import { ScrollArea } from '../lists';
import { RedDot, Seal, Stamp, Stars } from '../marks';
import { Part } from '../Part';
import { SideTabs } from '../tabs';
import { INK, Note, Text, Title, Value } from '../text';

/**
 * Colour, caption and icon of each round button, in the order in which they are destructured.
 * Buttons stand 78 apart from x -250, so the last is at 140. The two red dots are placed by hand
 * 25 to the right of the first two buttons, at -225 and -147 beside -250 and -172, and must be
 * moved along if the start or the pitch changes.
 */
const ROUNDS = [
  ['dark', '聊天', 'chat'],
  ['red', '福利', 'gift'],
  ['green', '签到', 'calendar'],
  ['blue', '任务', 'task'],
  ['purple', '限时', 'hourglass'],
  ['bronze', '排行', 'rank'],
] as const;
/**
 * The index also sets how full a bar is, 0.2 + index * 0.25, which gives 0.2, 0.45, 0.7 and 0.95.
 * A fifth colour would come to 1.2, more than a full bar, so the step has to shrink if the list
 * grows.
 */
const BARS = ['gold', 'green', 'red', 'blue'] as const;

/** Every block that the window and the dialog do not show. */
export default (
  <node name="parts" size="full">
    <WindowGround />
    <Panel size={[620, 330]} x={-320} y={185}>
      <GoldButton text="升级" x={-210} y={120} />
      <RedButton text="突破" x={-40} y={120} />
      <GreenButton text="换装" x={130} y={120} />
      <CloseButton x={245} y={120} />
      <GoldButton small text="领取" x={-235} y={60} />
      <RedButton small text="前往" x={-115} y={60} />
      <GreenButton small text="取消" x={5} y={60} />
      <GoldButton small text="征兵" interactable={false} x={125} y={60} />
      <ArrowButton left x={215} y={60} />
      <ArrowButton x={260} y={60} />
      {ROUNDS.map(([colour, caption, icon], index) => (
        <RoundButton
          colour={colour}
          radius={29}
          icon={icon}
          caption={caption}
          x={-250 + index * 78}
          y={-10}
        />
      ))}
      <RedDot x={-225} y={12} />
      <RedDot number="3" x={-147} y={12} />
      <Stars value={3} size={20} x={232} y={8} />
      <Stamp text="已领取" x={232} y={-36} />
      {BARS.map((colour, index) => (
        <Bar
          colour={colour}
          width={130}
          progress={0.2 + index * 0.25}
          x={-220 + index * 145}
          y={-90}
        />
      ))}
      <CheckBox text="自动战斗" isChecked x={-270} y={-125} />
      <CheckBox text="跳过" x={-130} y={-125} />
      <RadioGroup y={-125}>
        <Radio text="全部" isChecked x={-30} />
        <Radio text="已上阵" x={70} />
      </RadioGroup>
      <SliderBar width={110} progress={0.6} x={235} y={-125} />
    </Panel>
    <Well size={[620, 330]} x={320} y={185}>
      {[0, 1, 2, 3, 4, 5, 6, 7].map((quality) => (
        <ItemFrame
          size={70}
          quality={quality}
          picture="images/Item/stone_1"
          num="12"
          x={-264 + quality * 75}
          y={118}
        />
      ))}
      <CellSelection size={70} x={-264} y={118} />
      <EmptyCell x={-257} y={30} />
      <EmptyCell kind="plus" x={-163} y={30} />
      <EmptyCell kind="locked" level="40级" x={-69} y={30} />
      <HeadFrame quality={5} picture="images/General/diaochan" x={25} y={30} />
      <Part part="ui/kit/avatarRing" x={118} y={30} />
      <GeneralCard
        general="吕布"
        picture="images/General/lvbu"
        quality={7}
        level="99"
        country="群"
        x={240}
        y={-10}
      />
      <Heading text="属性" width={200} x={-200} y={-50} />
      <ResourceChip picture="images/common/icon/res_2" num="12580" x={-210} y={-92} />
      <Chip size={[120, 34]} x={-60} y={-92}>
        <Value text="500" />
      </Chip>
      <NamePlate text="主城" level="45" x={-205} y={-134} />
      <Part part="ui/kit/levelPlate" x={-110} y={-134}>
        <Text text="86级" size={16} />
      </Part>
      <Part part="ui/kit/goldTag" x={-40} y={-134}>
        <Text text="VIP8" size={17} color={0x5a2d10} />
      </Part>
      <Seal text="蜀" x={15} y={-134} />
      <Tooltip size={[130, 60]} x={95} y={-120}>
        <Note text="长按查看" />
      </Tooltip>
    </Well>
    <SideTabs x={-560} y={-25} texts={['属性', '装备', '技能', '传记']} chosen={1} />
    <Part part="ui/kit/panelPlain" size={[460, 330]} x={-250} y={-180}>
      <ScrollArea size={[420, 290]}>
        {['plain', 'own', 'selected', 'plain', 'plain'].map((kind, index) => (
          <Row kind={kind} place={index + 1} />
        ))}
      </ScrollArea>
    </Part>
    <Paper size={[270, 330]} x={130} y={-180}>
      <Title text="军令" size={34} y={125} />
      <Text
        text="今夜三更，各部于洛阳城外集结，不得有误。"
        color={INK.paper}
        width={210}
        lineHeight={30}
        y={40}
      />
    </Paper>
    <SpeechBubble text="主公，城中粮草充足，可以出征了。" x={420} y={-80} />
    <Part part="ui/kit/sealTall" x={600} y={-180} />
    <Divider width={240} x={420} y={-150} />
    <InputBox placeholder="输入名字" x={420} y={-185} />
    <Stepper width={90} onMax="" x={380} y={-240} />
    <RoundButton radius={58} icon="征战" caption="征战" x={130} y={-265} />
  </node>
);

/**
 * Indexed by the place, which starts at 1, so the first entry only fills index 0: place 1 takes
 * lord_scholar and place 5 lord_general. A sixth row would read past the end and ask for a picture
 * named "undefined". This constant is set after the page element above it is created, so the body
 * of Row may run only later, as when main.ts instantiates the page.
 */
const LORDS = ['', 'lord_scholar', 'lord_warrior', 'lord_fisher', 'lord_doctor', 'lord_general'];

/**
 * One line of the ranking in the scroll area. Five lines of 76 with the list's default spacing of
 * 8 come to 412, more than the area's height of 290, so there is something to scroll; with three
 * lines, 244, everything would fit.
 */
function Row({ kind, place }: { kind: string; place: number }) {
  // The kinds come from a plain array, so their type is string. The comparison narrows it to the
  // words passed to ListRow, and a word other than "own" or "selected" becomes "plain".
  return (
    <ListRow kind={kind === 'own' || kind === 'selected' ? kind : 'plain'} size={[400, 76]}>
      <Title text={String(place)} size={30} x={-170} />
      <HeadFrame size={60} quality={4} picture={`images/General/${LORDS[place]}`} x={-115} />
      <Text text="关中云长" align="left" x={-70} y={12} />
      <Note text="战力 358.6万" align="left" x={-70} y={-14} />
      <GreenButton small text="查看" x={135} />
    </ListRow>
  );
}
