/*
 * Column of four tool buttons that rises above the button which closes it. Panel and menu are
 * separate nodes on the same point, so both need the same Appear way to move as one.
 */
import { onScreen } from '@/core/common/onScreen';
import { ToolView } from '@/modules/competition/ToolView';
import { Appear, Dim, Panel, RoundButton } from '@/theme';

/**
 * Members are node name, icon, caption, click handler and colour, in the order in which the map
 * below unpacks them. Rows sit at 156, 56, -44 and -144 on a panel reaching from 210 to -210; a
 * fifth at -244 would fall outside.
 */
const BUTTONS = [
  ['general', '布阵', '#7056#', 'onGeneral', 'green'],
  ['strategy', '谋', '#7059#', 'onStrategy', 'blue'],
  ['save', 'scroll', '#4891#', 'onSave', 'purple'],
  ['exchange', '兑换', '#2295#', 'onExchange', 'bronze'],
] as const;

export default (
  <node name="tool_view" size="full">
    <ToolView />
    <Dim name="gray" />
    <Panel name="bg" size={[120, 420]} {...onScreen(1214, 416)}>
      <Appear way="rise" />
    </Panel>
    <node name="menu" {...onScreen(1214, 416)}>
      <Appear way="rise" />
      {BUTTONS.map(([name, icon, caption, click, colour], index) => (
        <RoundButton
          name={name}
          colour={colour}
          radius={34}
          icon={icon}
          caption={caption}
          click={click}
          y={156 - index * 100}
        />
      ))}
    </node>
    <RoundButton
      name="tool"
      colour="red"
      radius={31}
      icon="formation"
      caption="#competition.button.tool#"
      click="onClose"
      {...onScreen(1214, 664)}
    />
  </node>
);
