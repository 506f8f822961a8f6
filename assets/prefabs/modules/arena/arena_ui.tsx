/*
 * Lays out the main screen of the arena: the player's own fighter at the left, round buttons down
 * the right side and along the foot, and a bottom line with the countdown, the challenges and the
 * refresh button. The tree holds no logic; taps name their handlers as strings, such as
 * onFormation, so a handler and its string have to be renamed together. The view at the root is
 * handed the prefabs for the enemies and for the windows of this screen. Positions are mostly
 * written as screen points and turned into node positions by onScreen or by the helpers for the
 * two rows of buttons.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Button } from '@/engine';
import { ArenaFighter } from '@/modules/arena/ArenaFighter';
import { ArenaView } from '@/modules/arena/ArenaView';
import { Standing } from '@/modules/arena/Standing';
import {
  GoldButton,
  GreenButton,
  INK,
  LowerEdge,
  Note,
  Part,
  Plate,
  RedDot,
  RoundButton,
  Text,
  Title,
  Value,
  Wave,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import achievement from './arena_achievement_ui';
import formation from './arena_challenge_general_formation_ui';
import choose from './arena_choose_general_ui';
import enemy from './arena_enemy_item';
import rank from './arena_rank_ui';
import reward from './arena_show_reward_ui';
import battle from './battle_ui';

/**
 * What the buttons along the foot share. Nodes count from the middle of a 1280 by 720 screen with
 * y upwards, so a row 664 below the top edge lies at y = 360 - 664 = -304.
 */
const FOOT = { radius: 30, y: 360 - 664 } as const;
/**
 * Props for the button in a slot of the foot row, counted from 0 at the left. Slots are 74 apart:
 * slot 0 lies at x = 50 - 640 = -590 and slot 5 at 50 + 370 - 640 = -220. The result brings the
 * radius too and is spread last, so it wins over a radius written earlier on the same button. Two
 * buttons with the same index would cover each other.
 */
const footAt = (index: number) => ({ ...FOOT, x: 50 + index * 74 - 640 });
/**
 * Position in the column at the right edge, counted from 0 at the top. Slots are 84 apart, from
 * 108 for the first to 108 + 4 * 84 = 444 for the fifth. With a radius of 29 the discs are 58
 * across, so 26 remain between neighbours.
 */
const sideAt = (index: number) => onScreen(1236, 108 + index * 84);

/**
 * Later children are drawn over earlier ones, so the land comes first, then the enemies, the
 * fighter and the controls. The buttons of the side column are spread over btnLT, btnRB and btnRT,
 * and slot 3 of the foot row sits in nodeLB; they line up only because these parents have no
 * offset of their own, so moving one parent breaks the row. The empty place and the standing
 * figure both call onChooseGeneral. The five signs start at 764 and step by 36, so the last is at
 * 908, just before the number at 932.
 */
export default (
  <node name="arena_ui" size="full">
    <ArenaView
      _enemyPrefab={enemy}
      _choosePrefab={choose}
      _rewardPrefab={reward}
      _battlePrefab={battle}
      _rankPrefab={rank}
      _formationPrefab={formation}
      _achievementPrefab={achievement}
    />
    <BlockInput />
    <Pic path="ui/scenes/arena/land" name="land" size={[1600, 900]} />
    <node name="enemy" />

    <node name="nodeLeft">
      <node name="fighter" {...onScreen(232, 556)}>
        <ArenaFighter />
        <Pic name="spAvatarBG" path="ui/scenes/arena/ring" size={[320, 101]} y={8} />
        <Pic name="spAvatarAdd" path="ui/scenes/arena/nobody" size={[288, 522]} x={7} y={240}>
          <Button click="onChooseGeneral" pressScale={1} />
        </Pic>
        <Standing name="spAvatar" scale={0.9} click="onChooseGeneral">
          <Wave of="scaleY" />
        </Standing>
        <Plate name="plate" size={[206, 56]} x={-46} y={-30}>
          <Text name="name" align="left" width={130} shrink x={-90} y={12} />
          <Note name="mark" text="#60322#" align="right" x={90} y={12} />
          <Text text="#60321#" size={18} color={INK.sand} align="left" x={-90} y={-12} />
          <Value
            name="lblPower"
            text="0"
            size={18}
            align="right"
            width={106}
            shrink
            x={90}
            y={-12}
          />
        </Plate>
        <GreenButton
          small
          name="btn_save"
          text="#60313#"
          size={[92, 46]}
          x={112}
          y={-30}
          click="onSave"
        />
      </node>

      <Part part="ui/kit/titlePlaque" size={[270, 56]} {...onScreen(148, 102)} />
      <Text text="#60318#" color={INK.heading} {...onScreen(98, 102)} />
      <Title name="lblMyRank" text="999" size={40} {...onScreen(202, 101)} />
      <RoundButton
        name="btnReward"
        colour="red"
        icon="宝箱"
        caption="#60320#"
        click="onReward"
        {...onScreen(52, 186)}
      />
      <Plate size={[112, 66]} {...onScreen(62, 274)} />
      <Note text="#60319#" size={18} {...onScreen(62, 255)} />
      <Value name="lblCountDown" text="00:00:00" size={18} {...onScreen(62, 275)} />
      <Note name="lblRate" size={18} width={104} shrink {...onScreen(62, 295)} />
    </node>

    <node name="btnLT">
      <RoundButton
        name="btnRank"
        colour="purple"
        radius={29}
        icon="排行"
        caption="#5342#"
        click="onRank"
        {...sideAt(0)}
      />
    </node>
    <node name="btnRB">
      <RoundButton
        name="btn_battle"
        colour="red"
        radius={29}
        icon="征战"
        caption="#60316#"
        click="onTopBattles"
        {...sideAt(1)}
      />
      <RoundButton
        name="btn_report"
        colour="blue"
        radius={29}
        icon="战报"
        caption="#60317#"
        click="onHistory"
        {...sideAt(2)}
      />
      <RoundButton
        name="arrow"
        colour="green"
        radius={29}
        icon="chat"
        caption="#5395#"
        click="_onBtnArrowClick"
        {...sideAt(3)}
      />
    </node>
    <node name="btnRT">
      <RoundButton
        name="btnHelp"
        radius={29}
        icon="help"
        caption="#athletics.help#"
        click="onHelp"
        {...sideAt(4)}
      />
    </node>

    <LowerEdge {...onScreen(640, 656)} />
    <node name="button">
      <RoundButton
        name="btn_general"
        colour="green"
        icon="布阵"
        caption="#60310#"
        click="onFormation"
        {...footAt(0)}
      />
      <RoundButton
        name="btn_strategy"
        colour="blue"
        icon="谋"
        caption="#60311#"
        click="onStrategy"
        {...footAt(1)}
      />
      <RoundButton
        name="btn_nobility"
        colour="bronze"
        icon="爵位"
        caption="#60312#"
        click="onNobility"
        {...footAt(2)}
      />
      <RoundButton
        name="btn_exchange"
        colour="purple"
        icon="兑换"
        caption="#60314#"
        click="onExchange"
        {...footAt(4)}
      />
      <RoundButton
        name="btn_achievement"
        colour="red"
        icon="achievement"
        caption="#60315#"
        click="onAchievement"
        {...footAt(5)}
      >
        <RedDot name="spRedPoint" x={21} y={21} active={false} />
      </RoundButton>
    </node>
    <node name="nodeLB">
      <RoundButton
        name="btnProtect"
        icon="守护"
        caption="#athletics.officer#"
        click="onProtect"
        {...footAt(3)}
      />
    </node>

    <node name="count_down" size={[182, 46]} {...onScreen(546, 689)}>
      <Pic path="ui/sign/hourglass" size={[28, 28]} x={-74} />
      <Text text="#5355#" align="left" x={-56} />
      <Value name="label" align="left" x={-12} />
      <Part part="ui/kit/plusDisc" x={82} />
      <Button />
    </node>
    <node name="nodeLayout">
      <Note text="#60323#" size={20} align="left" {...onScreen(656, 689)} />
      <node name="signs" {...onScreen(764, 688)}>
        {[0, 1, 2, 3, 4].map((sign) => (
          <Pic path="ui/sign/征战" size={[34, 34]} x={sign * 36} />
        ))}
      </node>
      <Text
        name="lblChallengeTimes"
        size={24}
        color={INK.gold}
        align="left"
        {...onScreen(932, 689)}
      />
      <GoldButton
        small
        name="btnBuyChallengeTimes"
        text="#athletics.buy#"
        size={[104, 46]}
        {...onScreen(1038, 689)}
      />
    </node>
    <node name="op">
      <GreenButton
        small
        name="refresh"
        text="#5357#"
        size={[132, 46]}
        click="onRefresh"
        {...onScreen(1194, 689)}
      />
    </node>

    <CommonHead title="竞技场" />
  </node>
);
