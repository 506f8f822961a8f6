/*
 * Main screen of the tournament: two fighters facing each other, a panel with grade, rank and
 * their rewards on the left, the battle log on the right and round buttons along the foot.
 * TournamentView receives the prefabs for reward cells, log entries and the explain, match and
 * reward screens, so these are linked here but not part of this tree. Buttons name their handlers
 * as strings, which a rename of a method does not update.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Button, Picture, Sprite } from '@/engine';
import { Strip } from '@/modules/tournament/Strip';
import { TournamentView } from '@/modules/tournament/TournamentView';
import {
  Heading,
  LowerEdge,
  Note,
  Part,
  Plate,
  RoundButton,
  ScrollArea,
  Text,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import explain from './explain_ui';
import match from './match_success_ui';
import rewardItem from './reward_item2_ui';
import log from './tournament_battle_item_ui';
import reward from './tournament_reward_ui';

/** Evening has come to the arena. */
const DUSK = 0x8a86b4;
/**
 * Tint of the stranger node, a grey with a touch of blue.
 */
const STONE = 0x707088;
/**
 * Width of the side panels and the x of their centres, both 473 away from the middle at 640. The
 * left panel spans 12 to 322 and the right one 958 to 1268, which leaves 12 free at either edge of
 * a 1280 wide screen. Many texts on the panels have fixed x values such as 30 and 304, so they do
 * not follow when a panel is moved here.
 */
const PANEL = { width: 310, left: 167, right: 1113 } as const;
/**
 * Screen y shared by the small round buttons; the big match button has its own.
 */
const FOOT = 664;
/**
 * Radius and place of a small foot button. The buttons are 80 apart, from 50 to 450 on the left
 * and from 1070 to 1230 on the right, so circles 60 wide leave 20 between them. The outermost ones
 * are both 50 from their edge.
 */
const footAt = (x: number) => ({ radius: 30, ...onScreen(x, FOOT) });

/**
 * What sets one fighter apart from the other; everything else about them is the same.
 */
interface FighterProps {
  name: string;
  /**
   * Screen x of the middle of the figure.
   */
  x: number;
  /**
   * True keeps the figure as drawn, false mirrors it.
   */
  isLeft: boolean;
}

/**
 * Puts a figure at screen y 640. The anchor [0.5, 0] places the origin at the middle of the lower
 * edge, so the picture rises from that point and mirroring does not shift it sideways. The scale
 * is on the outer node and therefore turns GeneralFigure and the picture together. The picture
 * starts at opacity 0 and stays unseen until that is raised.
 */
const Fighter = ({ name, x, isLeft }: FighterProps) => (
  <node name={name} scale={[isLeft ? 1 : -1, 1]} {...onScreen(x, 640)}>
    <GeneralFigure />
    <node name="figure" size={[352, 461]} anchor={[0.5, 0]} opacity={0}>
      <Sprite sizing="custom" />
    </node>
  </node>
);

/**
 * Later siblings are drawn over earlier ones: the platform comes after the fighters and covers
 * their feet, and the lower edge comes before the buttons that lie on it. The stranger at 770 and
 * the rival at 760 take nearly the same spot, so they are alternatives, as are match_time and the
 * start button, both at 640, 640. The plate with the rival's name and the empty notice of the log
 * start inactive.
 */
export default (
  <node name="tournament_view" size="full">
    <TournamentView
      _rewardItemPrefab={rewardItem}
      _logPrefab={log}
      _explainPrefab={explain}
      _matchPrefab={match}
      _rewardPrefab={reward}
    />
    <BlockInput />
    <node name="land" size={[1600, 900]} color={DUSK}>
      <Picture sizing="custom" path="ui/scenes/arena/land" />
    </node>
    <node name="header" {...onScreen(352, 500)} />
    <node name="header_2" {...onScreen(928, 500)} />
    <node name="fighters">
      <Fighter name="self" x={520} isLeft />
      <node name="stranger" size={[216, 392]} color={STONE} {...onScreen(770, 450)}>
        <Picture sizing="custom" path="ui/scenes/arena/nobody" />
      </node>
      <Fighter name="rival" x={760} isLeft={false} />
      <Pic path="ui/scenes/competition/platform" size={[720, 200]} {...onScreen(640, 600)} />
      <Plate name="plate" size={[190, 38]} active={false} {...onScreen(790, 600)}>
        <Text name="name" size={22} width={172} shrink />
        <Button click="onRival" />
      </Plate>
    </node>

    <node name="left">
      <Part part="ui/kit/panelPlain" size={[PANEL.width, 520]} {...onScreen(PANEL.left, 332)} />
      <Heading text="#tournament.grade#" width={286} {...onScreen(PANEL.left, 98)} />
      <node name="grade_name" size={[138, 78]} {...onScreen(96, 150)}>
        <Sprite sizing="custom" />
      </node>
      <Note text="#tournament.integral#" align="left" {...onScreen(176, 136)} />
      <Value name="integral" text="0" size={22} align="right" {...onScreen(306, 136)} />
      <Note text="#tournament.next#" align="left" {...onScreen(176, 166)} />
      <Text name="next_name" align="right" width={66} shrink {...onScreen(306, 166)} />
      <Strip name="grade_reward" {...onScreen(PANEL.left, 230)} />
      <Note text="#tournament.week#" size={18} align="left" {...onScreen(30, 306)} />
      <Value name="grade_time" size={18} align="right" {...onScreen(304, 306)} />
      <Heading text="#tournament.rank#" width={286} {...onScreen(PANEL.left, 350)} />
      <Note text="#tournament.place#" align="left" {...onScreen(30, 388)} />
      <Value name="rank" size={22} align="right" {...onScreen(304, 388)} />
      <Strip name="rank_reward" {...onScreen(PANEL.left, 454)} />
      <Note text="#tournament.settlement#" size={18} align="left" {...onScreen(30, 536)} />
      <Value name="rank_time" size={18} align="right" {...onScreen(304, 536)} />
    </node>

    <node name="report">
      <Part part="ui/kit/panelPlain" size={[PANEL.width, 520]} {...onScreen(PANEL.right, 332)} />
      <Heading text="#5395#" width={286} {...onScreen(PANEL.right, 98)} />
      <Note text="#tournament.credit#" align="left" {...onScreen(976, 136)} />
      <Value name="up_limit" align="right" {...onScreen(1252, 136)} />
      <ScrollArea name="battle" size={[286, 420]} {...onScreen(PANEL.right, 370)} />
      <Note
        name="empty"
        text="#tournament.log.empty#"
        active={false}
        width={240}
        lineHeight={32}
        {...onScreen(PANEL.right, 350)}
      />
    </node>

    <LowerEdge radius={72} {...onScreen(640, 650)} />
    <node name="match_time" {...onScreen(640, 640)} scale={1.42} />
    <node name="match">
      <RoundButton
        name="start"
        radius={58}
        icon="征战"
        caption="#tournament.match#"
        click="onMatch"
        {...onScreen(640, 640)}
      />
    </node>
    <node name="buttons">
      <RoundButton
        name="general"
        colour="green"
        icon="布阵"
        caption="#60310#"
        click="onGeneral"
        {...footAt(50)}
      />
      <RoundButton
        name="first"
        colour="red"
        icon="attack"
        caption="#tournament.first#"
        click="onFirst"
        {...footAt(130)}
      />
      <RoundButton
        name="last"
        colour="blue"
        icon="守护"
        caption="#tournament.last#"
        click="onLast"
        {...footAt(210)}
      />
      <RoundButton
        name="nobility"
        colour="bronze"
        icon="爵位"
        caption="#60312#"
        click="onNobility"
        {...footAt(290)}
      />
      <RoundButton
        name="exchange"
        colour="purple"
        icon="兑换"
        caption="#60314#"
        click="onExchange"
        {...footAt(370)}
      />
      <RoundButton
        name="reward"
        colour="red"
        icon="宝箱"
        caption="#60320#"
        click="onReward"
        {...footAt(450)}
      />
    </node>
    <RoundButton
      name="rank_btn"
      colour="purple"
      icon="排行"
      caption="#5342#"
      click="onRank"
      {...footAt(1070)}
    />
    <RoundButton
      name="bless"
      colour="blue"
      icon="贵族"
      caption="#tournament.bless#"
      click="onBless"
      {...footAt(1150)}
    />
    <RoundButton
      name="explain"
      icon="help"
      caption="#athletics.help#"
      click="onExplain"
      {...footAt(1230)}
    />
    <node name="ani" {...onScreen(640, 300)} scale={1.4} />
    <CommonHead title="比武大会" />
  </node>
);
