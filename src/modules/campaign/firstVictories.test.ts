/*
 * Goes through the enemies of chapters one and two in the order of the map data, and checks that
 * the first twenty all differ in land, name, first words and spoils, and that a picture for each
 * land exists on disk.
 */
import { setStage } from '@test/testStage';
import { expect, test } from 'vitest';
import { ReportFieldTypeEnum } from '@/core/enum/BattleEnum';
import { NpcTypeEnum } from '@/core/enum/CampaignEnum';
import { DiskFolder } from '@/engine/assets/DiskFolder';
import { StaticData } from '@/static_data/StaticData';
import { BattleUtil } from '@/utils/BattleUtil';
import { readTable } from '../../../practice/tables';

const VICTORIES = 20;

test('each of the first twenty victories has its own land, enemy, words and spoils', async () => {
  const { campaign } = (await setStage()).role;
  const { instanceMap } = StaticData.instance;
  const victories = [1, 2].flatMap((chapter) => {
    // Chapter and map are shared state, so whatever depends on them, such as the troops behind the
    // land, is read before the next round replaces them.
    campaign.curCampaignId = chapter;
    instanceMap.setMapjson(readTable(`instance/chapter_${chapter}`));
    const enemies = Object.values(instanceMap.data.Object).filter(
      ({ type, Legion }) => type !== NpcTypeEnum.HIDE && !Legion,
    );
    return enemies.map(({ name, troops, Talk, Reward, First }) => ({
      land: BattleUtil.getSingleBattleBgPath({
        kind: ReportFieldTypeEnum.PVE,
        defenser: instanceMap.getTroopById(troops)!,
      }),
      name,
      words: Talk?.[0].content,
      spoils: JSON.stringify([Reward, First]),
    }));
  });
  const first = victories.slice(0, VICTORIES);
  // Spoils were turned into text because a set compares objects by identity. Fewer than twenty
  // victories fail here, too.
  for (const field of ['land', 'name', 'words', 'spoils'] as const) {
    expect(new Set(first.map((victory) => victory[field])).size, field).toBe(VICTORIES);
  }
  const folder = new DiskFolder();
  expect(first.filter(({ land }) => !folder.find(land, '.webp'))).toEqual([]);
});
