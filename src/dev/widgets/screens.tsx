/*
 * Describes the page of screens: objects along the edges, a panel with a long table, and a grid of
 * buttons. Each button carries the name of a `ScreensPage` method, which answers the tap.
 */
import { TableView } from '@/core/common/TableView';
import { GoldButton, GreenButton, ItemFrame, ListArea, ListRow, Panel, Text } from '@/theme';
import { NumberedRow } from './NumberedRow';
import { ROWS, ScreensPage } from './ScreensPage';

const BUTTONS = [
  ['同帧打开五屏', 'onFiveScreens'],
  ['两个询问', 'onTwoQuestions'],
  ['飘字', 'onToasts'],
  ['走马灯', 'onNews'],
  ['获得奖励', 'onRewards'],
  ['页签窗口', 'onWindow'],
  ['选择数量', 'onNumber'],
  ['彩色数量', 'onColouredNumber'],
  ['购买数量', 'onPurchase'],
  ['战力变化', 'onFightPower'],
  ['加载圈', 'onRing'],
  ['重连提示', 'onReconnect'],
  ['分享', 'onShare'],
] as const;

/** Positions at the edges of the screen. */
const EDGES = [
  [-590, 300],
  [0, 300],
  [590, 300],
  [-590, 0],
  [590, 0],
  [-590, -300],
  [0, -300],
  [590, -300],
] as const;

/**
 * The template for the table's rows; `NumberedRow` writes the text.
 */
const row = (
  <ListRow name="row" size={[310, 50]}>
    <NumberedRow />
    <Text name="label" />
  </ListRow>
);

/**
 * `EDGES` needs a reward in `THINGS` for each position, because `ScreensPage` pairs them by index.
 */
export default (
  <node name="screens" size="full">
    <ScreensPage />
    <node name="things">
      {EDGES.map(([x, y]) => (
        <ItemFrame x={x} y={y} />
      ))}
    </node>
    <Panel name="panel" size={[360, 460]} x={-340}>
      <Text text={`${ROWS.toLocaleString()} 行`} size={24} y={200} />
      <ListArea name="table" size={[320, 380]} y={-16}>
        <TableView cell={row} spacing={6} />
      </ListArea>
    </Panel>
    {BUTTONS.map(([text, click], index) => {
      const Button = index < 6 ? GoldButton : GreenButton;
      const [column, line] = [index % 3, Math.floor(index / 3)];
      return (
        <Button
          name={click}
          text={text}
          size={[196, 58]}
          click={click}
          x={-36 + column * 216}
          y={168 - line * 84}
        />
      );
    })}
  </node>
);
