/*
 * Builds the member page: a figure with name and post on the left, a column of order buttons, and
 * the list with its headings on the right. The same row is used twice, placed once above the list
 * inside myLegion and given to LegionMemberView as the prefab, so a change to its offsets moves
 * both and the headings must follow.
 */
import { onPage } from '@/core/common/onPage';
import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { TradePlace } from '@/core/common/TradePlace';
import { Layout, ScrollView } from '@/engine';
import { Standing } from '@/modules/arena/Standing';
import { Board } from '@/modules/new_world/legion/Board';
import { LegionMemberView, STEP } from '@/modules/new_world/legion/LegionMemberView';
import {
  Divider,
  GreenButton,
  INK,
  ListArea,
  Note,
  Plate,
  RoundButton,
  Text,
  Title,
} from '@/theme';
import row from './legion_member_item';

/**
 * Left edge given to the board, 11 outside the list's own edge at 943 - 310 = 633.
 */
const LEFT = 622;
/**
 * Page x on which the fixed row, the divider and the list are centred; sharing it keeps the fixed
 * row's columns in line with the list.
 */
const MIDDLE = 943;
/**
 * Page x of the headings, following the row: level 943 + 34 = 977 and contribution 943 + 126 =
 * 1069. State stands at 1180, about halfway between the lantern at 1155 and its label at 1203.
 */
const COLUMNS = [
  ['#legion.member.post#', 674],
  ['#legion.member.name#', 790],
  ['#legion.rank.level#', 977],
  ['#legion.rank.contribution#', 1069],
  ['#legion.member.state#', 1180],
] as const;
/**
 * Node name, caption, icon, colour and handler of the menu buttons. No positions are given, since
 * the vertical Layout stacks them in this order with 30 between.
 */
const ORDERS = [
  ['btn_look', '#legion.member.look#', '查看', 'blue', 'onLook'],
  ['btn_appoint', '#legion.member.appoint#', '升级', 'bronze', 'onAppoint'],
  ['btn_remove', '#legion.member.remove#', '降低', 'bronze', 'onRemove'],
  ['btn_change_master', '#legion.member.hand#', '虎符', 'green', 'onChangeMaster'],
  ['btn_cancel_change', '#legion.member.cancel#', '刷新', 'green', 'onCancelChange'],
  ['btn_kickout', '#legion.member.kick#', '退出', 'red', 'onKickout'],
] as const;

/**
 * The menu starts with height 0 and is anchored at its top, so it grows down from 190 as Layout
 * fits it to the buttons. The fixed row, 52 high at 188, ends at 214, just above the divider at
 * 220. transfer_node stands at the top left but belongs to bottomBar, so hiding the bar hides it
 * too.
 */
export default (
  <TradePlace name="legion_member_ui" scene="ui/scenes/legion/camp">
    <LegionMemberView _itemPrefab={row} />
    <node name="centerPanel">
      <Standing name="figure" scale={0.98} {...onPage(262, 612)} />
      <Plate name="plate" size={[290, 74]} {...onPage(270, 660)}>
        <Title name="name" size={30} width={250} y={15} />
        <Text name="post" size={19} color={INK.sand} y={-18} />
      </Plate>
      <node name="content">
        <Board columns={COLUMNS} left={LEFT} />
        <node name="myLegion">
          <node name="content" {...onPage(MIDDLE, 188)}>
            {row}
          </node>
          <Divider width={600} {...onPage(MIDDLE, 220)} />
        </node>
        <ListArea name="scroll" size={[620, 7 * STEP]} {...onPage(MIDDLE, 418)}>
          <ScrollView horizontal={false} vertical />
          <ReuseScrollCtl />
        </ListArea>
        <node name="bottomBar">
          <Note text="#legion.info.members#" align="left" {...onPage(650, 665)} />
          <Text name="count" align="left" {...onPage(700, 665)} />
          <Plate name="transfer_node" size={[330, 40]} active={false} {...onPage(270, 142)}>
            <Text name="lb_new_leader" size={19} align="left" width={210} shrink x={-152} />
            <Text name="lb_time" color={INK.gain} align="right" x={152} />
          </Plate>
          <GreenButton
            small
            name="exit_btn"
            text="#legion.member.exit#"
            size={[160, 48]}
            click="_onExitBtn"
            {...onPage(1168, 665)}
          />
        </node>
      </node>
    </node>
    <node name="right_menu" size={[80, 0]} anchor={[0.5, 1]} {...onPage(556, 190)}>
      <Layout type="vertical" fits spacing={30} />
      {ORDERS.map(([name, caption, icon, colour, click]) => (
        <RoundButton
          name={name}
          colour={colour}
          radius={29}
          icon={icon}
          caption={caption}
          click={click}
        />
      ))}
    </node>
  </TradePlace>
);
