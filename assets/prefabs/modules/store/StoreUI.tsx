/*
 * Arranges the store page: a grid of cells on the left, the chosen item in the middle and a board
 * with its details on the right. StoreView sits on the root, and WarehouseEquipInfoView on the
 * info node, where it receives the prefabs for attribute and content lines. List and ScrollArea
 * work together on the body node: the list gets the cell measures, and the area is given a null
 * layout. Places are written in page coordinates and converted by onPage.
 */
import { List, ListType } from '@/core/common/List';
import { onPage } from '@/core/common/onPage';
import { Picture, Sprite } from '@/engine';
import { StoreView } from '@/modules/store/StoreView';
import { CELL, SHELVES, SHOWN } from '@/modules/store/storePlaces';
import { WarehouseEquipInfoView } from '@/modules/store/WarehouseEquipInfoView';
import {
  Chip,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  Note,
  Part,
  RoundButton,
  ScrollArea,
  Text,
  Value,
} from '@/theme';
import { Pulse } from '@/theme/Pulse';
import item from './store_item';
import attrRow from './warehouse_equip_attr';
import contentRow from './warehouse_equip_content';

/**
 * Shelf area in page coordinates, taken from storePlaces together with CELL and SHOWN. onPage is
 * given a centre, hence left + width / 2 and top + height / 2 for the body.
 */
const { left, top, width, height } = SHELVES;
/**
 * Horizontal centre of the shown item. The resource chip and the action buttons are lined up on
 * it, so moving SHOWN moves them as well.
 */
const MIDDLE = SHOWN.x;
/**
 * Page height of the line with the cell count and the oneKeyGetAll button. That button is 140 wide
 * and centred 86 before the right end of the shelves, which leaves 16 free.
 */
const DRAWER = 670;
/** The board beside the table. */
const BOARD = { x: 1108, y: 415, size: [312, 586] } as const;
/** Offset from the shown item to the buttons at the lower edge. */
const FOOT = { x: BOARD.x - MIDDLE, y: SHOWN.y - 670 } as const;

/**
 * useBtn and putOn share one place, as do saleBtn and oneKeyDownLevel, so at most one of each pair
 * should be visible. The share and cast buttons are children of avatar_border and need FOOT: page
 * heights grow downwards but node heights upwards, so y is origin minus target while x is target
 * minus origin. The icon is anchored at its lower edge, at -125, and so keeps standing on the same
 * line if its height changes.
 */
export default (
  <node name="StoreUI" size={[1224, 568]}>
    <StoreView />
    <node name="house" size={[1600, 900]} {...onPage(640, 360)}>
      <Picture sizing="custom" path="ui/scenes/store/house" />
    </node>
    <node name="left">
      <node name="body" {...onPage(left + width / 2, top + height / 2)}>
        <List
          itemRender={item}
          type={ListType.Grid}
          itemWidth={CELL.width}
          itemHeight={CELL.height}
          cell={CELL.inRow}
        />
        <ScrollArea name="ScrollView" size={[width, height]} layout={null} />
      </node>
      <node name="border" {...onPage(left + 24, DRAWER)}>
        <Note name="title" text="#store.cells#" align="left" outline={3} />
        <Value name="item_count_text" size={22} align="left" outline={3} x={54} />
      </node>
      <Chip name="res" size={[150, 34]} {...onPage(MIDDLE, 660)}>
        <node name="icon" size={[30, 30]} x={-58}>
          <Sprite sizing="custom" />
        </node>
        <Value name="num" width={98} shrink x={14} />
      </Chip>
    </node>
    <GreenButton
      small
      name="oneKeyGetAll"
      text="#132#"
      size={[140, 44]}
      {...onPage(left + width - 86, DRAWER)}
    />
    <GoldButton name="useBtn" text="#130#" size={[226, 66]} {...onPage(MIDDLE, 516)} />
    <GoldButton name="putOn" text="#1543#" size={[226, 66]} {...onPage(MIDDLE, 516)} />
    <GreenButton name="saleBtn" text="#128#" size={[180, 54]} {...onPage(MIDDLE, 606)} />
    <GreenButton name="oneKeyDownLevel" text="#1554#" size={[180, 54]} {...onPage(MIDDLE, 606)} />
    <node name="info">
      <WarehouseEquipInfoView _preAttrItem={attrRow} _preContentItem={contentRow} />
      <Part part="ui/kit/panelPlain" size={[...BOARD.size]} {...onPage(BOARD.x, BOARD.y)}>
        <Heading text="#store.about#" width={284} y={264} />
      </Part>
      <ScrollArea name="attrs" size={[284, 462]} spacing={5} {...onPage(BOARD.x, 408)} />
      <Note
        name="hint"
        text="#store.empty#"
        size={20}
        width={240}
        lineHeight={32}
        {...onPage(BOARD.x, BOARD.y)}
      />
      <node name="avatar_border" {...onPage(MIDDLE, SHOWN.y)}>
        <node name="glow" size={[330, 330]} opacity={150}>
          <node name="light" size={[330, 330]}>
            <Picture sizing="custom" path="ui/scenes/weight/burst" />
            <Pulse />
          </node>
        </node>
        <node name="icon" size={[250, 250]} anchor={[0.5, 0]} y={-125}>
          <Sprite sizing="custom" />
          <Part part="ui/kit/toastBand" name="mask" size={[230, 40]} y={32} />
          <Text name="time" size={22} color={INK.heading} outline={4} y={32} />
        </node>
        <RoundButton name="lock" radius={26} x={112} y={-96}>
          <node name="layarLock" size={[30, 34]}>
            <Sprite sizing="custom" />
          </node>
        </RoundButton>
        <GreenButton
          small
          name="share"
          text="#smithy.share#"
          size={[122, 50]}
          x={FOOT.x - 68}
          y={FOOT.y}
        />
        <GreenButton
          small
          name="btnCast"
          text="#smithy.cast#"
          size={[122, 50]}
          x={FOOT.x + 68}
          y={FOOT.y}
        />
      </node>
    </node>
  </node>
);
