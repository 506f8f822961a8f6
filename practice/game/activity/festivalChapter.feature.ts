import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { chapterFestival } from './chapterFestival';

/** Chapters with robbers and mountain passes, open for a few days. */
export default chapterFestival(ACTIVITY_TYPE.INSTANCE_ACTIVITY, '限时征讨', [150, 166]);
