/*
 * Builds a row of the sweep list with two looks on the same spot: item0 has a face, labels and a
 * fight button, item1 a single label and a button bound to _onGo. Both are active here and equal
 * in size, so they overlap until code hides one.
 */
import { GeneralSweepItem } from '@/modules/campaign/sweep/GeneralSweepItem';
import { GeneralSweepItemSkip } from '@/modules/campaign/sweep/GeneralSweepItemSkip';
import { SweepRow } from '@/modules/campaign/sweep/SweepRow';
import { HeadFrame, INK, ListRow, Note, RedButton, Text } from '@/theme';

const WIDTH = 590;
/**
 * The origin is the middle of the row, so a margin of 22 gives 22 - 295 = -273. The face then
 * stands at -249 and the text beside it begins at -205.
 */
const LEFT = 22 - WIDTH / 2;
/** Position beside the enemy's face. */
const BESIDE = LEFT + 68;

/**
 * lb1 ends at -15 at the latest and lb2 ends at 130, which leaves lb2 a width of 145 before they
 * meet.
 */
export default (
  <node name="general_sweep_row" size={[WIDTH, 76]}>
    <SweepRow />
    <ListRow name="item0" size={[WIDTH, 76]}>
      <GeneralSweepItem />
      <HeadFrame name="face" size={60} x={LEFT + 24} />
      <node name="lb1_lb2">
        <Text
          name="lb1"
          size={22}
          color={INK.gold}
          align="left"
          width={190}
          shrink
          x={BESIDE}
          y={16}
        />
        <Text name="lb2" align="right" x={130} y={16} />
      </node>
      <Note name="lb0" size={20} align="left" width={230} shrink x={BESIDE} y={-17} />
      <Text name="lb3" size={20} align="right" width={110} shrink x={130} y={-17} />
      <RedButton small name="btn" text="#543#" size={[116, 50]} click="_onFight" x={222} />
    </ListRow>
    <ListRow name="item1" kind="own" size={[WIDTH, 76]}>
      <GeneralSweepItemSkip />
      <Text name="lb0" size={22} align="left" x={LEFT} />
      <RedButton small name="btn" text="#itemWay.btn0#" size={[116, 50]} click="_onGo" x={222} />
    </ListRow>
  </node>
);
