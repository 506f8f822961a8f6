/*
 * Lays out a chapter's achievement page: a row of four challenge cells above a titled panel,
 * inside a ground that takes the chapter prefab. The view receives two more prefabs, one for
 * appraisals and one for rewards.
 */
import { Layout } from '@/engine';
import { AchievementGround } from '@/modules/campaign/achievement/AchievementGround';
import { AchievementView } from '@/modules/campaign/achievement/AchievementView';
import { ChallengeCell } from '@/modules/campaign/achievement/ChallengeCell';
import { Heading, Part } from '@/theme';
import appraisal from './achievement/appraise_list_item';
import chapter from './achievement/copy_scroll_item';
import reward from './achievement/integral_scroll_item';

/**
 * The cells carry no positions of their own, since the horizontal layout sets them 14 apart; a
 * fifth needs just another index in the array.
 */
export default (
  <AchievementGround name="campaign_achievement_ui" chapter={chapter}>
    <AchievementView _appraiseItemPrefab={appraisal} _integralItemPrefab={reward} />
    <node name="challenge_count_ui" x={-32} y={150}>
      <Layout type="horizontal" fits spacing={14} />
      {[0, 1, 2, 3].map((index) => (
        <ChallengeCell name={`general_item_${index}`} />
      ))}
    </node>
    <Part part="ui/kit/panelPlain" name="fight_appraise_ui" size={[534, 330]} x={-32} y={-135}>
      <Heading text="战斗评价" width={506} y={127} />
    </Part>
  </AchievementGround>
);
