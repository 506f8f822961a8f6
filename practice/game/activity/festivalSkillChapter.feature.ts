import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { chapterFestival } from './chapterFestival';

/** Learned men who guard skill books. */
export default chapterFestival(ACTIVITY_TYPE.JINENGSHU_CAMPAIGN, '技能书库', [147, 189, 165]);
