import { IncomeFindItem } from '@/modules/main_city/IncomeFindItem';
import { GoldButton, GreenButton, ListRow, Note, Text } from '@/theme';

export default (
  <ListRow name="income_find_item" size={[560, 96]}>
    <IncomeFindItem />
    <Text name="name" size={22} align="left" x={-256} y={16} />
    <Note name="gain" size={19} align="left" x={-256} y={-18} />
    <GreenButton
      small
      name="half_btn"
      text="找回一半"
      size={[150, 46]}
      x={34}
      y={14}
      click="onHalf"
    />
    <Note name="half" x={34} y={-28} />
    <GoldButton
      small
      name="all_btn"
      text="全部找回"
      size={[150, 46]}
      x={196}
      y={14}
      click="onAll"
    />
    <Note name="all" x={196} y={-28} />
  </ListRow>
);
