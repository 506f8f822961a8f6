import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { chapterFestival } from './chapterFestival';

/** Chapters whose enemies leave skill books. */
export default chapterFestival(ACTIVITY_TYPE.JINENGSHU_CAMPAIGN, '技能书库', [147, 189, 165]);
