/*
 * Lays out the treasury: shelves with the goods at the left, the chosen item on a table at the
 * right, and its buttons below. SuperScrollView fills the shelves from the row prefab. The table
 * shows either a general with a bar or a plain icon, and the name, count, description and ways
 * serve both. An empty treasury gets a separate picture of shelves with ornaments.
 */
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { onPage } from '@/core/common/onPage';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { Layout, Picture } from '@/engine';
import { ResourceWays } from '@/modules/warehouse/ResourceWays';
import { TokenGeneral } from '@/modules/warehouse/TokenGeneral';
import { CELL, SHELVES, TABLE } from '@/modules/warehouse/treasuryPlaces';
import { WareHouseResourceView } from '@/modules/warehouse/WareHouseResourceView';
import {
  Bar,
  Chip,
  GoldButton,
  GreenButton,
  ListArea,
  Note,
  RedButton,
  Text,
  Value,
} from '@/theme';
import row from './warehouse_resource_row';

/**
 * left and top are the corner of the shelves in page coordinates. Nodes are placed by their
 * centre, so half of width and height is added wherever these go to onPage.
 */
const { left, top, width, height } = SHELVES;
/**
 * Number of buttons for ways, named way_0 to way_2 and calling onWay with the same index. They
 * stand at 104, 218 and 332 from FRONT.left, so the last ends at 826 + 332 + 54 = 1212, just
 * inside FRONT.right. A fourth would run past it.
 */
const WAYS = 3;
/** The table's front: its left edge, and the line of the buttons. */
const FRONT = { left: 826, right: 1214, buttons: 664 } as const;

/** An empty treasury has only what adorns it. */
const ORNAMENTS = [
  ['vase', -240, 0],
  ['tripod', 30, 0],
  ['silk', 230, 0],
  ['hoard', -120, 1],
  ['vase', 260, 1],
  ['silk', -260, 2],
  ['hoard', 220, 2],
  ['tripod', -200, 3],
  ['silk', 40, 3],
  ['vase', 250, 3],
] as const;
const shelfAt = (line: number): number => height / 2 - 112 - CELL.height * line;

/**
 * "general" starts hidden and "icon" shown; they share the table, so they must be switched
 * together. The same holds for "body" and "empty", which cover the same area. The note for an
 * empty treasury sits inside "empty" but has to appear over the table, so its x and y take the
 * parent's centre away from a page position: x becomes TABLE.x and y becomes 572 on the page. The
 * y is subtracted the other way round because page y runs downwards. The button box starts with no
 * width and is centred on the table.
 */
export default (
  <node name="warehouse_resource_ui" size={[1224, 568]}>
    <WareHouseResourceView />
    <node name="room" size={[1600, 900]} {...onPage(640, 360)}>
      <Picture sizing="custom" path="ui/scenes/treasury/room" />
    </node>
    <node name="info">
      <node name="general" active={false}>
        <TokenGeneral />
        <node name="person" {...onPage(TABLE.x, TABLE.top)}>
          <GeneralFigure />
          <node name="figure" size={[196, 256]} anchor={[0.5, 0]} x={-84} opacity={0}>
            <Picture sizing="custom" />
          </node>
        </node>
        <Bar name="bar" width={150} height={20} text="" {...onPage(TABLE.x + 96, TABLE.top - 24)} />
      </node>
      <node name="icon" size={[150, 150]} {...onPage(TABLE.x, 296)}>
        <Picture sizing="custom" />
      </node>
      <Text name="name" size={26} align="left" width={210} shrink {...onPage(FRONT.left, 464)} />
      <Chip name="own" size={[160, 34]} {...onPage(FRONT.right - 80, 464)}>
        <Note text="#warehouse.own#" size={18} align="left" x={-70} />
        <Value name="count" size={20} width={98} shrink align="right" x={70} />
      </Chip>
      <node name="descBox" {...onPage(FRONT.left, 522)}>
        <Note name="desc" size={20} align="left" width={388} lineHeight={30} />
      </node>
      <node name="ways" {...onPage(FRONT.left, 594)}>
        <ResourceWays />
        <Note text="#warehouse.ways#" size={18} align="left" />
        {Array.from({ length: WAYS }, (_, index) => (
          <GreenButton
            small
            name={`way_${index}`}
            size={[108, 44]}
            click={`onWay:${index}`}
            x={104 + 114 * index}
          />
        ))}
      </node>
    </node>
    <node name="left">
      <ListArea
        name="body"
        size={[width, height]}
        layout="vertical"
        spacing={0}
        {...onPage(left + width / 2, top + height / 2)}
      >
        <SuperScrollView pfItemTemplate={row} duration={5} />
      </ListArea>
      <node name="empty" active={false} {...onPage(left + width / 2, top + height / 2)}>
        {ORNAMENTS.map(([ornament, x, line]) => (
          <node size={[CELL.width - 10, 92]} x={x} y={shelfAt(line) + 60}>
            <Picture sizing="custom" path={`ui/scenes/treasury/ornament/${ornament}`} />
          </node>
        ))}
        {[0, 1, 2, 3].map((line) => (
          <node size={[width, 28]} y={shelfAt(line)}>
            <Picture sizing="custom" path="ui/scenes/treasury/board" />
          </node>
        ))}
        <Note
          text="#warehouse.empty#"
          size={21}
          width={340}
          lineHeight={36}
          x={TABLE.x - left - width / 2}
          y={top + height / 2 - 572}
        />
      </node>
      <node name="btnBox" size={[0, 58]} {...onPage(TABLE.x, FRONT.buttons)}>
        <Layout type="horizontal" fits spacing={14} />
        <RedButton name="sell" text="#964#" size={[184, 58]} click="_onSell" />
        <GoldButton name="merge" text="#1620#" size={[184, 58]} click="_onMerge" />
        <GoldButton name="use" text="#5299#" size={[230, 58]} click="_onUseClick" />
      </node>
    </node>
  </node>
);
