/*
 * Draws one record row with a round name and rich text beside it. The name ends at -380 + 150 =
 * -230, 16 short of the detail.
 */
import { RichText } from '@/engine';
import { InspireRecordItem } from '@/modules/competition/InspireRecordItem';
import { INK, ListRow, Title } from '@/theme';

export default (
  <ListRow name="Inspire_record_item" size={[800, 72]}>
    <InspireRecordItem />
    <Title name="round_name" size={30} align="left" width={150} x={-380} />
    <node name="detail" anchor={[0, 0.5]} color={INK.cream} x={-214}>
      <RichText fontSize={21} lineHeight={28} />
    </node>
  </ListRow>
);
