/*
 * Lays out one row of the ship list: flag, role and level, with the protection time on a second
 * line. The row's size is exported, so that the list reserves the space the row really takes.
 */
import { Button } from '@/engine';
import { CountrySeal } from '@/modules/sea_trade/CountryFlag';
import { ShipItem } from '@/modules/sea_trade/ShipItem';
import { ShipText } from '@/modules/sea_trade/ShipText';
import { ListRow, Part } from '@/theme';

/**
 * The keys are spread into the list as properties, so they must keep the names that it expects.
 */
export const SHIP_ROW = { itemWidth: 254, itemHeight: 72 } as const;
/**
 * The same size for the row and its selection picture, which therefore cover each other exactly.
 */
const SIZE = [SHIP_ROW.itemWidth, SHIP_ROW.itemHeight] as const;

export default (
  <ListRow name="ship_item" size={SIZE}>
    <ShipItem />
    <Part part="ui/kit/listRowSelected" name="select" size={SIZE} active={false} />
    <CountrySeal name="flag" size={[28, 28]} x={-100} />
    <ShipText name="role" width={118} shrink x={-74} y={14} />
    <ShipText name="lvl" align="right" x={114} y={14} />
    <ShipText name="time_tag" text="#seatrade.time.protect#" x={-74} y={-15} />
    <ShipText name="time" align="right" x={114} y={-15} />
    <Button />
  </ListRow>
);
