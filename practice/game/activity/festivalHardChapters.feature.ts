import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { festival } from './festivals';

/** Double spoils in hard chapters, which `campaignFights` applies. */
export default festival(ACTIVITY_TYPE.HARD_DOUBLE, '困难双倍', () => ({}));
