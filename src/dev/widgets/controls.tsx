/*
 * Describes the page of controls in three panels: a list that keeps an item for each number, a
 * grid that uses its cells again, and the inputs. `ControlsPage` sits on the root, finds its parts
 * by paths such as 'items/list' and 'inputs/hold', and receives the events by method name, so a
 * node or method renamed on one side must be renamed on the other.
 */
import { CdItem } from '@/core/common/CdItem';
import { CommonEditBox } from '@/core/common/CommonEditBox';
import { CommonLongPress } from '@/core/common/CommonLongPress';
import { List, ListType } from '@/core/common/List';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import {
  Bar,
  CheckBox,
  EmptyCell,
  GoldButton,
  GreenButton,
  InputBox,
  ListArea,
  Panel,
  Plate,
  Radio,
  RadioGroup,
  ScrollArea,
  SliderBar,
  Text,
} from '@/theme';
import { CELLS, ControlsPage, ITEMS } from './ControlsPage';
import { NumberedItem } from './NumberedItem';

const item = (
  <Plate name="item" size={[86, 44]}>
    <NumberedItem />
    <Text name="label" />
  </Plate>
);

/**
 * Its size must match `itemWidth` and `itemHeight` of the grid below.
 */
const cell = (
  <node name="cell" size={[84, 84]}>
    <EmptyCell />
    <Text size={18} />
  </node>
);

/**
 * The page starts inactive, and `WidgetPages` shows it when its tab is chosen. The scroll area of
 * the grid is as wide as one line of cells: 4 × 84 plus 3 gaps of 10 make 366. The radio buttons
 * stand 90 apart, at -110, -20 and 70, and the middle one starts checked.
 */
export default (
  <node name="controls" size="full" active={false}>
    <ControlsPage />
    <Panel name="items" size={[340, 460]} x={-350}>
      <Text text={`分帧生成 ${ITEMS} 项`} size={22} y={200} />
      <ListArea name="list" size={[300, 320]} y={14} layout="rows" spacing={10}>
        <SuperScrollView pfItemTemplate={item} />
      </ListArea>
      <GreenButton small text="到中间" y={-184} click="onJump" />
    </Panel>
    <Panel name="cells" size={[420, 460]} x={50}>
      <Text text={`循环使用 ${CELLS.toLocaleString()} 格`} size={22} y={200} />
      <node name="list">
        <List
          itemRender={cell}
          type={ListType.Grid}
          cell={4}
          itemWidth={84}
          itemHeight={84}
          spaceX={10}
          spaceY={10}
        />
        <ScrollArea name="ScrollView" size={[366, 384]} layout={null} y={-18} />
      </node>
    </Panel>
    <Panel name="inputs" size={[330, 460]} x={445}>
      <SliderBar width={260} progress={0.4} y={186} slide="onSlide" />
      <Bar name="bar" width={260} progress={0.4} y={150} />
      <CheckBox name="勾选" text="勾选" x={-110} y={100} check="onCheck" />
      <RadioGroup y={50} check="onCheck">
        {['魏', '蜀', '吴'].map((country, index) => (
          <Radio
            name={country}
            text={country}
            textWidth={40}
            x={index * 90 - 110}
            isChecked={index === 1}
          />
        ))}
      </RadioGroup>
      <InputBox placeholder="写点什么" y={-10} />
      <InputBox text="只收数字" y={-68}>
        <CommonEditBox />
      </InputBox>
      <GoldButton text="冷却" x={-60} y={-130} size={[120, 54]} click="onCoolDown">
        <CdItem _cdSec={5} />
      </GoldButton>
      <GreenButton name="hold" text="长按" x={-60} y={-190} size={[120, 54]}>
        <CommonLongPress />
      </GreenButton>
    </Panel>
  </node>
);
