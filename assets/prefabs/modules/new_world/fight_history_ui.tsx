/*
 * Shows a panel of past fights with two tabs, a refresh button and a table whose rows come from
 * fight_history_item. FightHistoryView acts on onTab and onRefresh, and an empty list has a
 * message of its own.
 */
import { TableView } from '@/core/common/TableView';
import { BlockInput } from '@/engine';
import { FightHistoryView } from '@/modules/new_world/war/FightHistoryView';
import {
  CloseButton,
  Dim,
  GreenButton,
  ListArea,
  Panel,
  Quiet,
  TitlePlaque,
  TopTabs,
} from '@/theme';
import item from './war/fight_history_item';

/**
 * The names and texts of the tabs are matched by position, and chosen starts at -1, the index of
 * neither tab. The empty message lies over the table's area, so it must be hidden while there are
 * rows.
 */
export default (
  <node name="fight_history_ui" size="full">
    <FightHistoryView />
    <Dim name="bg" />
    <Panel name="board" size={[1020, 620]} y={-16}>
      <BlockInput />
      <TitlePlaque text="#18138#" y={308} />
      <CloseButton name="close_btn" click="disposeSelf" x={500} y={300} />
      <TopTabs
        name="tabs"
        texts={['进攻', '防守']}
        names={['atk_tab', 'def_tab']}
        chosen={-1}
        check="onTab"
        x={-400}
        y={248}
      />
      <GreenButton
        small
        name="refresh_btn"
        text="刷新(5)"
        size={[140, 48]}
        click="onRefresh"
        x={402}
        y={248}
      />
      <ListArea name="scroll_view" size={[948, 434]} y={-39} margin={30}>
        <TableView cell={item} />
      </ListArea>
      <Quiet name="empty" text="军功簿上还是白纸一张，快去厮杀一场！" scale={0.8} y={-20} />
    </Panel>
  </node>
);
