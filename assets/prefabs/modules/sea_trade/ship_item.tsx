import { Button } from '@/engine';
import { CountrySeal } from '@/modules/sea_trade/CountryFlag';
import { ShipItem } from '@/modules/sea_trade/ShipItem';
import { ListRow, Part, Text } from '@/theme';

export default (
  <ListRow name="ship_item" size={[254, 72]}>
    <ShipItem />
    <Part part="ui/kit/listRowSelected" name="select" size={[254, 72]} active={false} />
    <CountrySeal name="flag" size={[32, 32]} x={-100} />
    <Text name="role" align="left" width={118} shrink x={-74} y={14} />
    <Text name="lvl" align="right" x={114} y={14} />
    <Text name="time_tag" text="#seatrade.time.protect#" align="left" x={-74} y={-15} />
    <Text name="time" align="right" x={114} y={-15} />
    <Button click="onTap" />
  </ListRow>
);
