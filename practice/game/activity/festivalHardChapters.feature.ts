import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { festival } from './festivals';

/** The enemies of hard chapters leave twice as much; `campaignFights` sees to it. */
export default festival(ACTIVITY_TYPE.HARD_DOUBLE, '困难双倍', () => ({}));
