/*
 * Composes the fight at the knight tower: knights waiting on a plateau, three bridges to the
 * tower, the health of its master above, a report panel on the left and the strikes below.
 * `KnightTowerFightView` gets lists of paths whose index is the slot of a knight or the channel of
 * a bridge, so start, end and effect with the same number belong to one bridge. Clock, health bar
 * and report list have controllers on their own nodes. The result of the fight is inserted last,
 * above all the rest.
 */
import { onScreen } from '@/core/common/onScreen';
import { Align, BlockInput, RichText, ScrollView, Sprite } from '@/engine';
import { FightClock } from '@/modules/knight_tower/FightClock';
import { KnightTowerFightBloodBar } from '@/modules/knight_tower/KnightTowerFightBloodBar';
import { KnihgtTowerFightReportList } from '@/modules/knight_tower/KnightTowerFightReportList';
import { KnightTowerFightView } from '@/modules/knight_tower/KnightTowerFightView';
import { KnightTowerPlayer } from '@/modules/knight_tower/KnightTowerPlayer';
import { Mark, RIDER_ANCHOR, TowerNodes } from '@/modules/knight_tower/TowerNodes';
import {
  BarText,
  CheckBox,
  CloseButton,
  Heading,
  ListArea,
  Part,
  Plate,
  Rich,
  Text,
  Title,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import fightResult from './fight_result';
import reportItem from './report_item';

/** Places of the waiting knights, by their hooves. */
const PLACES = [
  [66, 366],
  [202, 366],
  [138, 460],
  [274, 466],
  [66, 552],
  [202, 560],
  [140, 644],
  [278, 650],
] as const;
/** The bridges, from the plateau to the tower. */
const BRIDGES = [
  [372, 334, 800, 388],
  [398, 450, 798, 448],
  [436, 574, 812, 512],
] as const;
/**
 * Numbers of the marks. The view looks for `mark_0` to `mark_2`, and the nodes come from `Mark`,
 * which gets only the number, so its naming has to agree with these paths.
 */
const MARKS = [0, 1, 2];
/**
 * Strike signs below the tower, 34 wide and 40 apart; the first stands at the origin of `strikes`
 * and the others follow to the right.
 */
const STRIKES = [0, 1, 2];

/**
 * One waiting knight. The rider's anchor makes the given point that of the hooves, so knights of
 * any picture size stand on the ground. `PLACES` runs from far to near, apart from equal heights,
 * so a nearer knight comes later and covers those behind.
 */
const Knight = ({ name, x, y }: { name: string; x: number; y: number }) => (
  <node name={name} anchor={RIDER_ANCHOR} {...onScreen(x, y)}>
    <Sprite />
    <KnightTowerPlayer />
    <Text name="title" size={18} outline={4} width={150} shrink y={-16} />
  </node>
);

/**
 * The green bar lies over a red one of the same size and is anchored at its left end, -317 being
 * half of 634, so that shortening it uncovers the red from the right. The report panel is 60 high
 * while its list is hidden. It hangs from its top edge, so it grows downwards; the list reaches
 * down to -106 - 56 = -162, which the `panelHeight` of 168 covers with 6 to spare. Each effect
 * node starts at its bridge's start point, not in the middle of the bridge.
 */
export default (
  <node name="knight_fight_view" size="full">
    <KnightTowerFightView
      _attackerAry={PLACES.map((_, slot) => `knights/attacker_${slot}`)}
      _signs={BRIDGES.map((_, channel) => `effect_${channel}`)}
      _starts={BRIDGES.map((_, channel) => `start_${channel}`)}
      _ends={BRIDGES.map((_, channel) => `end_${channel}`)}
      _marks={MARKS.map((mark) => `mark_${mark}`)}
      _strikes={STRIKES.map((strike) => `strikes/strike_${strike}`)}
    />
    <BlockInput />
    <TowerNodes />
    {BRIDGES.map(([x, y, toX, toY], channel) => (
      <>
        <node name={`start_${channel}`} {...onScreen(x, y)} />
        <node name={`end_${channel}`} {...onScreen(toX, toY)} />
        <node name={`effect_${channel}`} size={[170, 96]} {...onScreen(x, y)} />
      </>
    ))}
    <Pic name="ring" path="ui/scenes/boards/groundRing" size={[168, 51]} />
    <node name="knights">
      {PLACES.map(([x, y], slot) => (
        <Knight name={`attacker_${slot}`} x={x} y={y} />
      ))}
    </node>
    {MARKS.map((mark) => (
      <Mark mark={mark} />
    ))}

    <Part part="ui/kit/shade" size={[1600, 110]} y={305}>
      <Align top={0} />
    </Part>
    <Part part="ui/kit/titlePlaque" name="count_down_ui" size={[190, 56]} {...onScreen(116, 42)}>
      <FightClock />
      <Pic path="ui/sign/hourglass" size={[34, 34]} x={-52} />
      <Title name="time" size={36} x={18} y={1} />
    </Part>
    <node name="blood_ui" {...onScreen(640, 76)}>
      <KnightTowerFightBloodBar />
      <Part part="ui/kit/barWell" size={[640, 26]} />
      <Part part="ui/kit/barFaces/red" name="red_blood" size={[634, 22]} />
      <Part
        part="ui/kit/barFaces/green"
        name="green_blood"
        size={[634, 22]}
        anchor={[0, 0.5]}
        x={-317}
      />
      <BarText name="master_name_txt" />
      <Part part="ui/kit/titlePlaque" size={[360, 52]} y={40} />
      <node name="name_txt" color={0xf6d78d} y={41}>
        <RichText fontSize={28} />
      </node>
    </node>

    <Part
      part="ui/kit/panelPlain"
      name="report_panel"
      size={[400, 60]}
      anchor={[0.5, 1]}
      {...onScreen(212, 94)}
    >
      <Heading text="战报" width={372} y={-30} />
      <CheckBox name="filter_report" text="播放战报" textWidth={90} x={72} y={-30} />
      <ListArea
        name="report_list"
        size={[372, 112]}
        layout="vertical"
        spacing={0}
        y={-106}
        active={false}
      >
        <ScrollView horizontal={false} />
        <KnihgtTowerFightReportList _itemPrefab={reportItem} panelHeight={168} />
      </ListArea>
    </Part>
    <Plate size={[326, 50]} {...onScreen(640, 680)} />
    <Rich name="atk_txt" size={22} {...onScreen(566, 680)} />
    <node name="strikes" {...onScreen(668, 680)}>
      {STRIKES.map((strike) => (
        <Pic name={`strike_${strike}`} path="ui/sign/征战" size={[34, 34]} x={strike * 40} />
      ))}
    </node>
    <node name="sign_out" {...onScreen(1246, 33)}>
      <Align right={34} />
      <CloseButton name="sign_out_btn" click="_onClose" />
    </node>
    {fightResult}
  </node>
);
