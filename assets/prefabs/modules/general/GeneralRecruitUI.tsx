/*
 * Lays out the recruiting page over an animated sky. At the right lie a search line, a grid of
 * candidates, the recruiting button and a filter panel that starts hidden over the grid. The
 * button btnDown and the cost chip stand outside recruitNode, so hiding that node leaves them
 * untouched. Searching can be started from the input box or the button, and both lead to onSearch.
 */
import { List, ListType } from '@/core/common/List';
import { Mask, Picture, ToggleGroup } from '@/engine';
import { GeneralPage } from '@/modules/general/com/GeneralPage';
import { GeneralRecruitUI } from '@/modules/general/recruit/GeneralRecruitUI';
import {
  CheckBox,
  Chip,
  GoldButton,
  GreenButton,
  INK,
  InputBox,
  Note,
  Panel,
  Pulse,
  QUALITY_INK,
  ScrollArea,
  Text,
  Well,
} from '@/theme';
import { Turning } from '@/theme/Turning';
import listPanel from './com/GeneralListPanel';
import head from './recruit/recruit_id_item';
import recruitInfo from './recruit/recruit_info_node';

/**
 * Middle of the right panel. Nodes outside recruitNode add it themselves, while those inside are
 * placed relative to it: btnUp at 138 ends up at 534, in line with btnDown at 254 and the chip at
 * 396.
 */
const RIGHT = 396;
/**
 * Horizontal and vertical place and scale; 0.5 turns the 64 unit picture into one of 32.
 */
const SPARKLES = [
  [12, 230, 0.9],
  [74, 168, 0.5],
  [-218, 192, 0.5],
  [-366, 228, 0.45],
] as const;
/** Every quality of which somebody can be recruited, and every kind of skill. */
const QUALITIES = [
  ['白', 1],
  ['蓝', 2],
  ['绿', 3],
  ['红', 5],
  ['紫', 6],
] as const;
/**
 * These boxes get no names of their own, unlike the qualities, so apart from the caption their
 * order is what tells them apart. Changing it changes which index means which skill.
 */
const SKILLS = ['主动', '战前', '回合前'];
/**
 * Places by position in the list, not by quality number: quality 5 has index 3 and stands at 3 *
 * 74 - 160 = 62. Its node is still called quality5, because the name uses the number.
 */
const columnOf = (index: number) => index * 74 - 160;

/**
 * The beams are larger than the view and turn about a point off its middle, so the mask is needed
 * to keep them within 1224 by 568. In the grid, four cells of 100 fill the 400 units of the scroll
 * view exactly; change the cell count and the width together. Its layout is null because List
 * arranges the items. The filter groups allow no choice, so a filter can be cleared. Quality
 * captions are separate texts, 34 units right of their boxes, which lets them take the colour of
 * the quality.
 */
export default (
  <GeneralPage name="GeneralRecruitUI" picture="ui/scenes/recruit/sky">
    <GeneralRecruitUI _prefabGeneralInfo={recruitInfo} _prefabGeneralList={listPanel} />
    <node name="evening" size={[1224, 568]}>
      <Mask />
      <node size={[1280, 1280]} x={-200} y={74}>
        <Picture sizing="custom" path="ui/scenes/recruit/beams" />
        <Turning speed={2} />
      </node>
      <node size={[1232, 576]}>
        <Picture sizing="custom" path="ui/scenes/recruit/hills" />
      </node>
    </node>
    <node name="generalInfoNode" />
    {SPARKLES.map(([x, y, scale]) => (
      <node size={[64, 64]} x={x} y={y} scale={scale}>
        <Picture sizing="custom" path="ui/scenes/recruit/sparkle" />
        <Pulse />
      </node>
    ))}
    <Well size={[420, 560]} x={RIGHT} />
    <Well size={[420, 560]} x={RIGHT} />
    <GreenButton
      name="btnDown"
      text="遣散"
      size={[110, 54]}
      click="_downClickEvent"
      x={RIGHT - 142}
      y={-244}
    />
    <Chip name="costNode" size={[136, 40]} x={RIGHT} y={-244} active={false}>
      <node name="costIcon" size={[38, 38]} x={-56}>
        <Picture sizing="custom" path="images/common/icon/res_3" />
      </node>
      <Text name="costLb" size={21} color={INK.gold} width={90} shrink x={14} />
    </Chip>
    <node name="recruitNode" x={RIGHT}>
      <InputBox
        name="editbox"
        size={[208, 44]}
        placeholder="武将名称"
        returned="onSearch"
        x={-92}
        y={250}
      />
      <GreenButton
        small
        name="btnSearch"
        text="搜索"
        size={[88, 44]}
        click="onSearch"
        x={62}
        y={250}
      />
      <GreenButton
        small
        name="btnScreen"
        text="筛选"
        size={[88, 44]}
        click="onScreen"
        x={156}
        y={250}
      />
      <node name="List" size={[408, 426]} y={6}>
        <List itemRender={head} type={ListType.Grid} cell={4} itemWidth={100} itemHeight={138} />
        <ScrollArea name="ScrollView" size={[400, 426]} layout={null} />
      </node>
      <GoldButton
        name="btnUp"
        text="招募"
        size={[126, 58]}
        click="_upClickEvent"
        x={138}
        y={-244}
      />
      <Panel name="screenNode" size={[396, 200]} y={120} active={false}>
        <Note text="品质" size={20} align="left" x={-176} y={66} />
        <node name="qualityTC" y={28}>
          <ToggleGroup allowNone />
          {QUALITIES.map(([, quality], index) => (
            <CheckBox
              name={`quality${quality}`}
              textWidth={30}
              check="_qualityTcClickEvent"
              x={columnOf(index)}
            />
          ))}
          {QUALITIES.map(([text, quality], index) => (
            <Text text={text} color={QUALITY_INK[quality]} x={columnOf(index) + 34} />
          ))}
        </node>
        <Note text="特技" size={20} align="left" x={-176} y={-18} />
        <node name="skillTC" y={-56}>
          <ToggleGroup allowNone />
          {SKILLS.map((text, index) => (
            <CheckBox text={text} textWidth={84} check="_skillTcClickEvent" x={index * 124 - 160} />
          ))}
        </node>
      </Panel>
    </node>
  </GeneralPage>
);
