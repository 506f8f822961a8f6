/*
 * Presents a seven day reward as a plain row of days.
 */
import { SevenDays } from '@/modules/daily_reward/com/SevenDays';
import { SevenDayRewardUI } from '@/modules/daily_reward/SevenDayRewardUI';

/**
 * Days stand 92 apart around the fourth, from x -276 to 276, before daysAt moves and enlarges the
 * row.
 */
const DAYS = [...'一二三四五六七'].map(
  (day, index) => [`第${day}天`, (index - 3) * 92, 0] as const,
);

export default (
  <SevenDays
    name="seven_day_reward_ui"
    title="#seven.days.title#"
    days={DAYS}
    daysAt={{ x: -205, y: 84, scale: 1.28 }}
    place="fair"
    host="sunshangxiang"
    gifts="feast"
  >
    <SevenDayRewardUI />
  </SevenDays>
);
