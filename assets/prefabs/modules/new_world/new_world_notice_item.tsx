/*
 * Draws one notice as a row with a sign, a text that wraps and a button to watch.
 */
import { Picture, RichText } from '@/engine';
import { NewWorldNoticeItem } from '@/modules/new_world/lands/NewWorldNoticeItem';
import { ListRow, RoundButton } from '@/theme';

/**
 * Places count from the row's centre, so the sign's 36 from the left edge becomes 36 - 390 = -354.
 * The text ends by 306, before the button begins at 328.
 */
const WIDTH = 780;

export default (
  <ListRow name="new_world_notice_item" size={[WIDTH, 70]}>
    <NewWorldNoticeItem />
    <node name="sign" size={[40, 40]} x={36 - WIDTH / 2}>
      <Picture sizing="custom" />
    </node>
    <node name="line" anchor={[0, 0.5]} x={70 - WIDTH / 2}>
      <RichText fontSize={20} lineHeight={27} maxWidth={626} />
    </node>
    <RoundButton
      name="watch"
      radius={24}
      colour="green"
      icon="征战"
      x={WIDTH / 2 - 38}
      click="onWatch"
    />
  </ListRow>
);
