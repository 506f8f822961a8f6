/*
 * Builds the screen of a battle between two groups: three lanes where troops meet, waiting members
 * on both sides, and a title strip with the fronts and heads of the teams. BattleGroupView on the
 * root gets the paths of the lanes; the prefabs go to the components that sit on the nodes
 * concerned, such as troop to BattleGroupTeam and lordHead to BattleGroupFronts. Places on the
 * land go through onField, whose first value is negative for attackers and positive for defenders,
 * and whose second one runs across the lanes. The list of best generals and the report panel start
 * inactive.
 */
import { Align, BlockInput, Picture, Sprite } from '@/engine';
import { Aftermath } from '@/modules/battle_group/Aftermath';
import { BattleGroupBest } from '@/modules/battle_group/BattleGroupBest';
import { BattleGroupCamp } from '@/modules/battle_group/BattleGroupCamp';
import { BattleGroupFronts } from '@/modules/battle_group/BattleGroupFronts';
import { BattleGroupResult } from '@/modules/battle_group/BattleGroupResult';
import { BattleGroupTeam } from '@/modules/battle_group/BattleGroupTeam';
import { BattleGroupView } from '@/modules/battle_group/BattleGroupView';
import { LordFlagNodes } from '@/modules/battle_group/LordFlagNodes';
import { onField } from '@/modules/battle_group/onField';
import {
  CloseButton,
  INK,
  NewsPlace,
  Note,
  Panel,
  Part,
  Plate,
  RoundButton,
  ScrollArea,
  Text,
  Title,
  TitlePlaque,
  Value,
} from '@/theme';
import type { BarColour } from '@/theme/kit';
import type { Place } from '@/theme/place';
import type { TextProps } from '@/theme/text';
import idleArmy from './idle_army_group';
import lordHead from './lord_head';
import reportItem from './report_item_group';
import troop from './troop_group';

/** Distance of the troops from their lane's middle, and of the lanes. */
const FIGHT = 112;
/**
 * Lane 0 lies at -180, lane 1 at 0 and lane 2 at 180.
 */
const LANE = 180;
/**
 * Gives both the nodes team_0 to team_2 and the paths handed to BattleGroupView, so the two stay
 * in step. Lane takes 1 off to centre them, which fits three lanes.
 */
const LANES = [0, 1, 2];
/** Place of the waiting members, clear of the heads of their team. */
const WAIT = 290;
/**
 * Four places 110 apart, taken in this order as idle_1 to idle_4.
 */
const WAITING = [-210, -100, 10, 120];

/**
 * The defenders' row runs the other way and is shifted by 12: the attackers' -210, -100, 10 and
 * 120 become 222, 112, 2 and -108.
 */
const Spots = ({ side }: { side: 'atk' | 'def' }) =>
  WAITING.map((along, index) => (
    <node
      name={`${side}_idle_${index + 1}`}
      {...(side === 'atk' ? onField(-WAIT, along) : onField(WAIT, 12 - along))}
    />
  ));

/**
 * Troops are not placed here: def and atk are empty nodes on either side of the lane's middle, and
 * the prefab is left to BattleGroupTeam. The aftermath lies between them and starts inactive.
 */
const Lane = ({ lane }: { lane: number }) => (
  <node name={`team_${lane}`} {...onField(0, (lane - 1) * LANE)}>
    <BattleGroupTeam _troopPrefab={troop} />
    <node name="def" {...onField(FIGHT, 0)} />
    <node name="atk" {...onField(-FIGHT, 0)} />
    <node name="aftermath" active={false}>
      <Aftermath />
      <node name="fallen" size={[200, 110]}>
        <Sprite sizing="custom" />
      </node>
      <LordFlagNodes {...onField(10, 0)} scale={1.5} />
    </node>
  </node>
);

/** Plate with the heads of a team. */
const Members = ({ name }: Pick<Place, 'name'>) => <Plate name={name} size={[332, 82]} y={-72} />;

/**
 * The colour serves as node name too. The place is spread last, so a name passed in it would win.
 * Blue is anchored at its left end at -600 and red at its right end at 600, so with 600 each they
 * meet at 0, and a shorter face draws back towards its own side.
 */
const Front = ({ colour, ...place }: { colour: BarColour } & Place) => (
  <Part part={`ui/kit/barFaces/${colour}`} name={colour} size={[600, 34]} {...place} />
);

/**
 * The inner ends stand at -66 and 66, 10 clear of a plaque that is 112 wide. Longer numbers shrink
 * within 96.
 */
const Sum = (place: Pick<TextProps, 'name' | 'align' | 'x'>) => (
  <Text size={26} color={INK.gold} outline={5} width={96} shrink y={1} {...place} />
);

/**
 * The parts fill the 380 of the plate without touching: rank from -184 to -76, name from -70 to
 * 34, caption from 42, men from 88 to 178. Rows are 44 high and 48 apart.
 */
const Best = ({ rank, y }: { rank: string; y: number }) => (
  <Plate size={[380, 44]} y={y}>
    <node size={[108, 36]} x={-130} y={1}>
      <Picture sizing="custom" path="ui/scenes/result/rank" />
      <Title text={rank} size={24} />
    </node>
    <Text name="name" align="left" width={104} shrink x={-70} />
    <Note text="斩敌" align="left" x={42} />
    <Value name="men" size={22} align="right" width={90} shrink x={178} />
  </Plate>
);

/** A tap meant for "skip" as the battle ends hits the report, and not the way out. */
const BUTTONS = [
  ['replay_btn', '#728#', 'green', 'refresh', '_onReplayBtn', 2],
  ['sign_out_btn', '#2459#', 'red', 'exit', 'disposeSelf', 1],
  ['report_btn', '#2460#', 'dark', '战报', '_onReportBtn', 0],
  ['result_btn', '#722#', 'red', 'skip', '_onResultBtn', 0],
] as const;

/**
 * The plain panel is listed just before the land, so it shows while the picture is not there and
 * is covered afterwards. Buttons count their places from the right: 0, 1 and 2 give margins of 36,
 * 128 and 220, and report and result share place 0. The report panel hangs from y 930, so its
 * lower edge at 390 is still above the title, and it keeps z 100. Its close button names the same
 * handler as report_btn, which therefore has to serve both.
 */
export default (
  <node name="battle_group_ui" size="full">
    <BattleGroupView _lanes={LANES.map((lane) => `battle_group/team_${lane}`)} />
    <BlockInput />
    <Part part="ui/kit/panelPlain" name="untilLandComes" size={[1640, 940]} />
    <node name="land" size={[1600, 900]}>
      <Picture sizing="custom" path="ui/scenes/battle_group/land" />
    </node>
    <node name="battle_group" y={-40}>
      <BattleGroupCamp _armyPrefab={idleArmy} />
      {LANES.map((lane) => (
        <Lane lane={lane} />
      ))}
      <Spots side="def" />
      <Spots side="atk" />
      <node name="plates" />
      <node name="numbers" />
    </node>
    <node name="effects" />
    <Part part="ui/kit/shade" size={[1600, 150]} y={285}>
      <Align top={0} />
    </Part>
    <node name="title" size={[1280, 80]} y={320}>
      <Align top={0} />
      <BattleGroupFronts _headPrefab={lordHead} />
      <Members name="attackers" />
      <Members name="defenders" />
      <node name="news" size={[560, 36]} y={-62}>
        <NewsPlace />
      </node>
      <Part part="ui/kit/barWell" size={[1200, 34]} />
      <Front colour="blue" x={-600} anchor={[0, 0.5]} />
      <Front colour="red" x={600} anchor={[1, 0.5]} />
      <Text
        name="attack_name"
        size={24}
        outline={4}
        align="left"
        width={136}
        shrink
        x={-580}
        y={1}
      />
      <Text
        name="defense_name"
        size={24}
        outline={4}
        align="right"
        width={136}
        shrink
        x={580}
        y={1}
      />
      <node name="plaque">
        <Part part="ui/kit/titlePlaque" size={[112, 58]} />
        <Title name="sign" size={36} y={1} />
        <Sum name="attack_men" align="right" x={-66} />
        <Sum name="defense_men" align="left" x={66} />
      </node>
    </node>
    <node name="best" active={false}>
      <BattleGroupBest />
      {['首功', '次功', '三功'].map((rank, index) => (
        <Best rank={rank} y={index * -48} />
      ))}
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
      <CloseButton x={300} y={-10} click="_onReportBtn" />
    </Panel>
  </node>
);
