/*
 * Shows a winning screen for one gain, with stars and a level line added to the shared Won frame.
 */
import { onScreen } from '@/core/common/onScreen';
import { Won } from '@/core/common/Won';
import { MilitaryBook_Get } from '@/modules/military_book/MilitaryBook_Get';
import { Stars, Value } from '@/theme';

/**
 * Stars and level share the centre 1080, and the level stands 34 lower. Both start at one, so
 * change them together.
 */
export default (
  <node name="militarybook_get" size="full">
    <MilitaryBook_Get />
    <Won isHasty dim="mainBg">
      <Stars size={30} value={1} {...onScreen(1080, 566)} />
      <Value text="1级" size={22} outline={4} {...onScreen(1080, 600)} />
    </Won>
  </node>
);
