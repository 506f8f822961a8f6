/*
 * Lays out one row of lost income, with its name and amount at the left and two ways to get it
 * back at the right. IncomeFindItem sits on the row.
 */
import { IncomeFindItem } from '@/modules/main_city/IncomeFindItem';
import { GoldButton, GreenButton, ListRow, Note, Text } from '@/theme';

/**
 * Each way yields a button and a note beneath it: half gives the nodes half_btn and half. The
 * buttons are 150 wide, so these x values leave 12 between them.
 */
const WAYS = [
  { name: 'half', Button: GreenButton, text: '找回一半', click: 'onHalf', x: 34 },
  { name: 'all', Button: GoldButton, text: '全部找回', click: 'onAll', x: 196 },
] as const;

export default (
  <ListRow name="income_find_item" size={[560, 96]}>
    <IncomeFindItem />
    <Text name="name" size={22} align="left" x={-256} y={16} />
    <Note name="gain" size={19} align="left" x={-256} y={-18} />
    {WAYS.map(({ name, Button, x, ...way }) => (
      <>
        <Button small name={`${name}_btn`} size={[150, 46]} {...way} x={x} y={14} />
        <Note name={name} x={x} y={-28} />
      </>
    ))}
  </ListRow>
);
