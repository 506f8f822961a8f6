/*
 * Builds the entrances at the upper right of the city screen from two tables, DAILY and KINDS.
 * Each table is read twice: once for the names EntranceRails receives, once for the nodes
 * themselves, so a new row brings both. The entrances start inactive and have no position here.
 * They lie beside the rail chips in gridLayout, not inside them, and the mask cuts off what
 * reaches beyond its 730 by 520 area.
 */
import { Align, Button, Mask } from '@/engine';
import type { BarButton } from '@/modules/main_city/barEntries';
import { EntranceRails } from '@/modules/main_city/EntranceRails';
import { RightTopBarView } from '@/modules/main_city/RightTopBarView';
import { ArrowButton, Chip, Part, RedDot, RoundButton, Seal, Text } from '@/theme';
import type { RoundColour } from '@/theme/kit';
import { Pic } from '@/theme/Pic';

/** Daily features from above: sign, caption and colour. */
const DAILY: readonly (readonly [BarButton, string, string, RoundColour])[] = [
  ['btnActive', '福利', '福利', 'red'],
  ['btnSign', '签到', '签到', 'green'],
  ['btnDaily', '任务', '任务', 'blue'],
  ['btnColorfulActivity', '限时', '限时', 'purple'],
  ['btnActivity', '灯笼', '活动', 'bronze'],
];

/**
 * A sign is either a bare name from ui/sign or a full path, told apart by a slash. The names are
 * typed as BarButton, so a name outside that type fails to compile.
 */
type Signs = readonly (readonly [name: BarButton, sign: string, caption: string])[];

/** Other entrances by kind; short-lived ones are further left. */
const KINDS: readonly (readonly [rail: string, seal: string, signs: Signs])[] = [
  [
    'gifts',
    '礼',
    [
      ['btnCompensation', '邮件', '补偿'],
      ['btnLargess', '铜钱', '恩赏'],
      ['btnCollectReward', '宝藏', '领奖'],
      ['btnFind', '刷新', '找回'],
      ['btnOffline', '月', '离线'],
      ['btnRedBag', 'ui/scenes/city-buttons/packet', '红包'],
      ['btnLoginReward', '宝箱', '登录'],
      ['btnOnline', '日晷', '在线'],
      ['btnSevenDayLogin', '火', '连登'],
      ['btnSevenDayReward', '七星', '七日'],
      ['btnSevenDayTask', '钥匙', '首周'],
    ],
  ],
  [
    'contests',
    '战',
    [
      ['btnSkillCopy', '技能书', '技能本'],
      ['btnActiveCopy', '历练', '活动本'],
      ['btnCorpBattle', '战鼓', '军团战'],
      ['btnKing', '冠军', '国王战'],
      ['btnCompetition', '头盔', '群英会'],
      ['btnCompetitionKuafu', '头盔', '群英会'],
      ['btnEightTroops', '枪兵', '八阵图'],
      ['btnSupremacy', '王座', '霸业'],
      ['btnArena', '奖杯', '竞技场'],
    ],
  ],
  [
    'offers',
    '惠',
    [
      ['btnInvestigate', '笔', '问卷'],
      ['btnVipReward', '特权', '特权'],
      ['btnEightMatrix', '八卦', '八卦'],
      ['btnEmperorEdict', '诏书', '天子诏'],
      ['btnRechargeGift', '充值', '首充'],
    ],
  ],
];

/**
 * The open tail of the row type lets this take both the four-part DAILY rows and the three-part
 * rows in KINDS; just the first part is kept.
 */
const namesOf = (entrances: readonly (readonly [BarButton, ...unknown[]])[]) =>
  entrances.map(([name]) => name);

/**
 * One hidden red dot for the three sorts of entrance, so it sits at the same offset on each.
 */
const Waits = () => <RedDot x={20} y={24} active={false} />;

/**
 * A sign such as 铜钱 becomes ui/sign/铜钱, while ui/scenes/city-buttons/packet stays as it is.
 * btnOnline alone gets a time_down text, at the same height as its icon, so the time is written
 * over the picture.
 */
const Sign = ({ name, sign, caption }: { name: BarButton; sign: string; caption: string }) => (
  <node name={name} size={[62, 64]} active={false}>
    <Pic name="icon" path={sign.includes('/') ? sign : `ui/sign/${sign}`} size={[36, 36]} y={11} />
    <Text name="label" text={caption} size={18} outline={3} y={-18} />
    {name === 'btnOnline' && <Text name="time_down" size={18} outline={4} y={11} />}
    <Waits />
    <Button />
  </node>
);

/** The strategist, in person. */
const Adviser = () => (
  <RoundButton name="btnAssistant" colour="blue" radius={27} caption="助手" active={false}>
    <Pic path="ui/scenes/city-buttons/adviser" size={[52, 52]} />
    <Part part="ui/kit/avatarRing" scale={0.57} />
    <Waits />
  </RoundButton>
);

/**
 * The adviser has its own component instead of a table row, so its name is added to the daily list
 * by hand. Each kind becomes a key, as in gifts: [btnCompensation, ...], and a chip of the same
 * name. The chips are anchored at their right edge, so a wider one grows to the left. Both arrows
 * share one place, the second mirrored by a negative x scale.
 */
export default (
  <node name="right_top_bar_view" size="full">
    <RightTopBarView />
    <node name="topMenuMask" size={[730, 520]} anchor={[1, 1]}>
      <Align right={0} top={30} />
      <Mask />
      <node name="gridLayout">
        <EntranceRails
          daily={[...namesOf(DAILY), 'btnAssistant']}
          kinds={Object.fromEntries(KINDS.map(([rail, , signs]) => [rail, namesOf(signs)]))}
        />
        {KINDS.map(([rail, seal]) => (
          <Chip name={rail} size={[102, 64]} anchor={[1, 0.5]}>
            <node size={[28, 28]}>
              <Align left={8} />
              <Seal text={seal} size={[28, 28]} />
            </node>
          </Chip>
        ))}
        {KINDS.flatMap(([, , signs]) =>
          signs.map(([name, sign, caption]) => <Sign name={name} sign={sign} caption={caption} />),
        )}
        {DAILY.map(([name, sign, caption, colour]) => (
          <RoundButton
            name={name}
            colour={colour}
            radius={27}
            icon={sign}
            caption={caption}
            active={false}
          >
            <Waits />
          </RoundButton>
        ))}
        <Adviser />
      </node>
    </node>
    <ArrowButton name="arrow_left_btn" scale={0.55}>
      <Align right={2} top={516} />
    </ArrowButton>
    <ArrowButton name="arrow_right_btn" scale={[-0.55, 0.55]}>
      <Align right={2} top={516} />
    </ArrowButton>
  </node>
);
