import { onScreen } from '@/core/common/onScreen';
import { CreateTeamLeftItem } from '@/modules/crossbattle/CreateTeamLeftItem';
import { Bar, Note, Plate, RoundButton, TopTabs, Value } from '@/theme';
import proItem from './raid_pro_item';

/** The enemy's camps climb the mountain in the order in which they fall. */
export default (
  <node name="create_team_left_item">
    <CreateTeamLeftItem _proPfb={proItem} />
    <node name="objects" />
    <TopTabs
      name="toggles"
      texts={['#crossBattle.easy#', '#crossBattle.hard#']}
      names={['easy', 'hard']}
      check="onModeClick"
      {...onScreen(142, 96)}
    />
    <Plate size={[248, 34]} {...onScreen(206, 144)} />
    <Note text="#crossBattle.passed#" size={19} align="left" {...onScreen(94, 144)} />
    <Bar name="progress_bg" width={112} {...onScreen(200, 144)} />
    <Value name="progress" size={19} align="right" {...onScreen(318, 144)} />
    <RoundButton
      name="flags"
      colour="red"
      radius={26}
      icon="flag"
      caption="#crossBattle.preview#"
      click="onFlags"
      {...onScreen(716, 106)}
    />
    <RoundButton
      name="buy_times"
      radius={26}
      icon="刷新"
      caption="#crossBattle.buyTimes#"
      click="onBuyTimes"
      {...onScreen(794, 106)}
    />
  </node>
);
