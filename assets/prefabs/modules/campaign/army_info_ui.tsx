/*
 * Puts the army view on the common chapter page and hands it the troop row.
 */
import { ArmyInfoView } from '@/modules/campaign/ArmyInfoView';
import { ChapterPage } from '@/modules/campaign/ChapterPage';
import soldier from './army_info_soldier_item';

export default (
  <ChapterPage name="army_info_ui">
    <ArmyInfoView _soldierItemPrefab={soldier} />
  </ChapterPage>
);
