import { NewWorldNoticeStatus as Kind } from '@/core/enum/NewWorldEnum';
import { MAIL_SHOW_TYPE, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { withCommas } from '@/engine/withCommas';
import { plainText } from '@/utils/plainText';
import { link } from '../area/raidLetters';
import type { Letter } from '../mail/Mailbox';
import type { LandEvent } from './Lands';

/**
 * Letters to the workers of a land: {0} is the other lord, {1} the land, {2} food and {3} silver.
 */
const STORIES: Partial<Record<Kind, readonly [title: string, story: string]>> = {
  [Kind.PLUNDER_SUC]: [
    '领地遭掠',
    '{0}趁夜摸进{1}，割走粮草{2}、银两{3}。稻草人受了惊，余下的庄稼还在。',
  ],
  [Kind.PLUNDER_FAIL]: [
    '锄头退敌',
    '{0}来{1}掠夺，弟兄们抄起锄头迎了上去。敌军丢下三只空麻袋，走得匆忙。',
  ],
  [Kind.FORCE_OCCUPY_SUC]: [
    '领地失守',
    '{0}率军强占{1}。我军苦战不支，只带回斗笠一顶、半湿的裤脚两条。',
  ],
  [Kind.FORCE_OCCUPY_FAIL]: [
    '领地无恙',
    '{0}欲强占{1}，在田埂上滑了一跤，全军大乱。庄稼照旧长着。',
  ],
};

/** Letter to a worker of a land about another lord's visit. */
export function letterAbout({
  kind,
  land,
  master,
  other,
  food,
  silver,
  reportId,
}: LandEvent): Letter {
  const [title, story] = STORIES[kind] ?? ['', ''];
  const visitor = kind === Kind.FORCE_OCCUPY_SUC ? master : other;
  const values = [visitor?.name ?? '', land.row.name, withCommas(food), withCommas(silver)];
  const text = story.replace(/\{(\d)\}/g, (_, index) => plainText(values[Number(index)]));
  // Simulated lords fight without a report.
  const report = reportId && `\n\n　　${link(MAIL_SHOW_TYPE.BATTLE_REPORT, reportId, '观看此战')}`;
  return { type: MAIL_TYPE.MAIL_TYPE_BATTLE, title, content: `　　${text}${report}` };
}
