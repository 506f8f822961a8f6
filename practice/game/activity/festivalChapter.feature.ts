import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { chapterFestival } from './chapterFestival';

/** Robbers and mountain passes that hold out for a few days only. */
export default chapterFestival(ACTIVITY_TYPE.INSTANCE_ACTIVITY, '限时征讨', [150, 166]);
