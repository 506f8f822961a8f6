/*
 * Shows the skills on a chapter page and gives the view the prefab for each.
 */
import { ChapterPage } from '@/modules/campaign/ChapterPage';
import { SkillInfoView } from '@/modules/campaign/SkillInfoView';
import skill from './skill_info_skill_item';

export default (
  <ChapterPage name="skill_info_ui">
    <SkillInfoView _skillItemPrefab={skill} />
  </ChapterPage>
);
