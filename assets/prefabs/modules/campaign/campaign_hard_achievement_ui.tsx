/*
 * Lays out the hard counterpart of the achievement page, with a single challenge cell and neither
 * an appraisal panel nor a prefab for one.
 */
import { AchievementGround } from '@/modules/campaign/achievement/AchievementGround';
import { AchievementHardView } from '@/modules/campaign/achievement/AchievementHardView';
import { ChallengeCell } from '@/modules/campaign/achievement/ChallengeCell';
import chapter from './achievement/copy_scroll_item';
import reward from './achievement/integral_scroll_item';

/**
 * Without a Layout the cell keeps its own x, which the parent's scale shrinks too: -186 * 0.96 is
 * about -179.
 */
export default (
  <AchievementGround name="campaign_hard_achievement_ui" chapter={chapter}>
    <AchievementHardView _integralItemPrefab={reward} />
    <node name="challenge_count_ui" x={-32} y={192} scale={0.96}>
      <ChallengeCell name="general_item_0" x={-186} y={-6} />
    </node>
  </AchievementGround>
);
