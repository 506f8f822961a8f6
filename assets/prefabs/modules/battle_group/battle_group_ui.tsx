import { Align, BlockInput, Picture } from '@/engine';
import { BattleGroupResult } from '@/modules/battle_group/BattleGroupResult';
import { BattleGroupTeam } from '@/modules/battle_group/BattleGroupTeam';
import { BattleGroupView } from '@/modules/battle_group/BattleGroupView';
import { onField } from '@/modules/battle_group/onField';
import { INK, Panel, Part, RoundButton, ScrollArea, Text, Title, TitlePlaque } from '@/theme';
import idleArmy from './idle_army_group';
import reportItem from './report_item_group';
import troop from './troop_group';

/** How far the troops of a lane stand from its middle, and the lanes from each other. */
const FIGHT = 100;
const LANE = 180;
const LANES = [0, 1, 2];
/** Where the members of a side wait, from its left to its right. */
const WAIT = 290;
const WAITING = [-226, -114, -2, 110];

const Spots = ({ side }: { side: 'atk' | 'def' }) =>
  WAITING.map((along, index) => (
    <node
      name={`${side}_idle_${index + 1}`}
      {...(side === 'atk' ? onField(-WAIT, along) : onField(WAIT, along + 116))}
    />
  ));

const Lane = ({ lane }: { lane: number }) => (
  <node name={`team_${lane}`} {...onField(0, (lane - 1) * LANE)}>
    <BattleGroupTeam _troopPrefab={troop} />
    <node name="def" {...onField(FIGHT, 0)} />
    <node name="atk" {...onField(-FIGHT, 0)} />
  </node>
);

/** A tap meant for "skip" as the battle ends hits the report, and not the way out. */
const BUTTONS = [
  ['replay_btn', '#728#', 'green', 'refresh', '_onReplayBtn', 2],
  ['sign_out_btn', '#2459#', 'red', 'exit', 'disposeSelf', 1],
  ['report_btn', '#2460#', 'dark', '战报', '_onReportBtn', 0],
  ['result_btn', '#722#', 'red', 'skip', '_onResultBtn', 0],
] as const;

export default (
  <node name="battle_group_ui" size="full">
    <BattleGroupView
      _armyPrefab={idleArmy}
      _lanes={LANES.map((lane) => `battle_group/team_${lane}`)}
    />
    <BlockInput />
    <Part part="ui/kit/panelPlain" name="untilLandComes" size={[1640, 940]} />
    <node name="land" size={[1600, 900]}>
      <Picture sizing="custom" path="ui/scenes/battle_group/land" />
    </node>
    <node name="battle_group" y={-40}>
      <Spots side="def" />
      {LANES.map((lane) => (
        <Lane lane={lane} />
      ))}
      <Spots side="atk" />
    </node>
    <node name="effects" y={110} />
    <Part part="ui/kit/shade" size={[1600, 90]} y={315}>
      <Align top={0} />
    </Part>
    <node name="title" y={326}>
      <Part part="ui/kit/titlePlaque" size={[110, 56]} />
      <Title text="战" size={34} y={1} />
      <Text
        name="attack_name"
        size={26}
        color={0x8fd0ea}
        outline={5}
        align="right"
        width={340}
        shrink
        x={-74}
      />
      <Text
        name="defense_name"
        size={26}
        color={0xff9a80}
        outline={5}
        align="left"
        width={340}
        shrink
        x={74}
      />
    </node>
    {BUTTONS.map(([name, caption, colour, icon, click, place]) => (
      <RoundButton name={name} colour={colour} caption={caption} icon={icon} click={click} y={-290}>
        <Align right={36 + place * 92} />
      </RoundButton>
    ))}
    <Panel name="result_ui" size={[620, 540]} anchor={[0.5, 1]} y={930} z={100} active={false}>
      <BattleGroupResult _reportItemPrefab={reportItem} />
      <TitlePlaque text="战报" y={-2} />
      <Text name="winner" size={26} color={INK.gold} width={540} shrink y={-64} />
      <ScrollArea name="report_scroll" size={[572, 414]} y={-301} />
    </Panel>
  </node>
);
