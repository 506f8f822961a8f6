/*
 * The third draw pool: the shared pool layout with luck, a count of what is left, a padlock with
 * the level needed, and a pulsing ring.
 */
import { Picture } from '@/engine';
import { AppointFinal } from '@/modules/appoint/AppointFinal';
import { COUNTS_Y, PoolPlace, REWARDS, WISH_PLACE } from '@/modules/appoint/PoolPlace';
import { Part, Pulse, Rich } from '@/theme';
import card from './appoint_ten_item';

/**
 * The ring takes its position from WISH_PLACE, 16 higher, so it moves along if the wish is moved.
 */
export default (
  <PoolPlace
    name="appoint_final"
    title="#appoint.pool.3#"
    keeper="zuoci"
    card={card}
    money="images/common/icon/res_2"
    wish={7}
    hasLuck
    counts={<Rich name="leftNum" align="right" x={178} y={COUNTS_Y} />}
    locked={
      <>
        <Part part="ui/kit/padlock" size={[44, 52]} y={34} />
        <Rich name="levelLimit" size={22} y={-24} />
      </>
    }
  >
    <AppointFinal _preRewards={REWARDS} />
    <node name="border" size={[104, 104]} x={WISH_PLACE.x} y={WISH_PLACE.y + 16}>
      <Picture sizing="custom" path="ui/scenes/weight/ring" />
      <Pulse />
    </node>
  </PoolPlace>
);
