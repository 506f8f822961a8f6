/*
 * Presents a seven day reward as a constellation, with a day on each star and golden bars joining
 * the stars. The table of stars feeds both the days and the bars, so a moved star takes its bars
 * along.
 */
import { SevenDays } from '@/modules/daily_reward/com/SevenDays';
import { SevenDayRewardNewUI } from '@/modules/daily_reward/SevenDayRewardNewUI';
import { Part } from '@/theme';

/** The seven stars of the northern ladle, from its bowl to the end of its handle. */
const STARS = [
  ['天枢', -540, 142],
  ['天璇', -500, 18],
  ['天玑', -356, 8],
  ['天权', -330, 126],
  ['玉衡', -186, 150],
  ['开阳', -48, 118],
  ['摇光', 74, 24],
] as const;

/** The lines of the constellation. */
const Lines = () => (
  <>
    {STARS.slice(1).map(([, x, y], index) => {
      // The list skips the first star, so the index here points at the star before the current
      // one.
      const [, fromX, fromY] = STARS[index]!;
      const [across, down] = [x - fromX, y - fromY];
      // A bar is set by its middle, length and angle. From (-540, 142) to (-500, 18) it is about
      // 130 long, turned by about -72 degrees, with its middle at (-520, 80), raised by 10 to 90.
      return (
        <Part
          part="ui/kit/barFaces/gold"
          size={[Math.hypot(across, down), 4]}
          opacity={150}
          angle={(Math.atan2(down, across) * 180) / Math.PI}
          x={fromX + across / 2}
          y={fromY + down / 2 + 10}
        />
      );
    })}
  </>
);

/**
 * SevenDays takes the days from the table.
 */
export default (
  <SevenDays
    name="seven_day_reward_new_view"
    title="#seven.stars.title#"
    days={STARS}
    place="summit"
    host="zhugeliang_xingluo"
    gifts="honour"
  >
    <SevenDayRewardNewUI />
    <Lines />
  </SevenDays>
);
