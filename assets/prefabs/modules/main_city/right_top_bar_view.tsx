import { Align, Mask } from '@/engine';
import type { BarButton } from '@/modules/main_city/barEntries';
import { ColumnGrid } from '@/modules/main_city/ColumnGrid';
import { RightTopBarView } from '@/modules/main_city/RightTopBarView';
import { ArrowButton, Pulse, RedDot, RoundButton, Text } from '@/theme';
import type { RoundColour } from '@/theme/kit';

/** The buttons in their order, each with its sign, caption and colour. */
const BUTTONS: readonly (readonly [BarButton, string, string, RoundColour])[] = [
  ['btnActive', '福利', '福利', 'red'],
  ['btnSign', '签到', '签到', 'green'],
  ['btnDaily', '任务', '任务', 'blue'],
  ['btnColorfulActivity', '限时', '限时', 'purple'],
  ['btnActivity', '活动', '活动', 'bronze'],
  ['btnOnline', '时间', '在线', 'green'],
  ['btnOffline', '月', '离线', 'blue'],
  ['btnLoginReward', '礼盒', '登录', 'red'],
  ['btnSevenDayReward', '七星', '七日', 'red'],
  ['btnSevenDayLogin', '日', '连登', 'green'],
  ['btnSevenDayTask', '战报', '首周', 'blue'],
  ['btnSupremacy', '王座', '霸业', 'purple'],
  ['btnAssistant', '锦囊', '助手', 'bronze'],
  ['btnFind', '刷新', '找回', 'green'],
  ['btnArena', '竞技场', '竞技场', 'red'],
  ['btnKing', '冠军', '国王战', 'purple'],
  ['btnCompetition', '竞技', '群英会', 'red'],
  ['btnCompetitionKuafu', '竞技', '跨服群英', 'red'],
  ['btnCorpBattle', '军团', '军团战', 'red'],
  ['btnEightMatrix', '八卦', '八卦', 'purple'],
  ['btnEightTroops', '阵图', '八阵图', 'red'],
  ['btnActiveCopy', '藏宝图', '活动本', 'bronze'],
  ['btnSkillCopy', '秘籍', '技能本', 'blue'],
  ['btnRedBag', '钱', '红包', 'red'],
  ['btnRechargeGift', '充值', '首充', 'red'],
  ['btnVipReward', '特权', '特权', 'purple'],
  ['btnCompensation', '邮件', '补偿', 'bronze'],
  ['btnCollectReward', '宝藏', '领奖', 'green'],
  ['btnLargess', '元宝', '恩赏', 'red'],
  ['btnEmperorEdict', '诏书', '天子诏', 'purple'],
  ['btnInvestigate', '笔', '问卷', 'blue'],
];

const RADIUS = 29;

export default (
  <node name="right_top_bar_view" size="full">
    <RightTopBarView />
    <node name="topMenuMask" size={[620, 476]} anchor={[1, 1]}>
      <Align right={0} top={52} />
      <Mask />
      <node name="gridLayout">
        <ColumnGrid first={[-42, -40]} />
        {BUTTONS.map(([name, sign, caption, colour]) => (
          <RoundButton
            name={name}
            colour={colour}
            radius={RADIUS}
            icon={sign}
            caption={caption}
            active={false}
          >
            <node name="red_point" x={20} y={20} active={false}>
              <Pulse />
              <RedDot />
            </node>
            {name === 'btnOnline' && <Text name="time_down" size={16} outline={4} y={-18} />}
          </RoundButton>
        ))}
      </node>
    </node>
    <ArrowButton name="arrow_left_btn" scale={0.55}>
      <Align right={2} top={486} />
    </ArrowButton>
    <ArrowButton name="arrow_right_btn" scale={[-0.55, 0.55]}>
      <Align right={2} top={486} />
    </ArrowButton>
  </node>
);
