/*
 * Lays out one follower's cell, which the hall's view receives as _itemPrefab: a seat, a name, a
 * place and a release button, with FollowerItem on the root to serve them.
 */
import { FollowerItem } from '@/modules/underlings/FollowerItem';
import { Seat } from '@/modules/underlings/Seat';
import { GreenButton, Note, Plate, Text } from '@/theme';

/**
 * Seats in the list are drawn smaller than the liege's own seat in the hall, which has a scale of
 * 1.2.
 */
const SCALE = 0.78;

/**
 * The width is tied to the hall's follower list: three cells of 192 take exactly its 576, and both
 * are 400 high.
 */
export default (
  <node name="follower_item" size={[192, 400]}>
    <FollowerItem />
    <Seat name="seat" scale={SCALE} y={-20} />
    <Plate size={[176, 64]} y={-68} />
    <Text name="name" width={160} shrink />
    <Note name="place" size={19} width={160} shrink y={-82} />
    <GreenButton
      small
      name="release"
      text="#underlings.release#"
      size={[108, 46]}
      y={-132}
      click="onRelease"
    />
  </node>
);
