import { IncomeFindItem } from '@/modules/main_city/IncomeFindItem';
import { GoldButton, GreenButton, ListRow, Text } from '@/theme';

export default (
  <ListRow name="income_find_item" size={[560, 72]}>
    <IncomeFindItem />
    <Text name="name" size={22} align="left" x={-256} />
    <GreenButton small name="half_btn" text="找回一半" size={[150, 46]} x={34} click="onHalf" />
    <GoldButton small name="all_btn" text="全部找回" size={[150, 46]} x={196} click="onAll" />
  </ListRow>
);
