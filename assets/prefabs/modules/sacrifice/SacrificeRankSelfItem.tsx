/*
 * Lays out one donor's row. Its cells at -206, -40 and 164 match the column headings in the rank
 * view.
 */
import { SacrificeRankSelfItem } from '@/modules/sacrifice/SacrificeRankSelfItem';
import { ListRow, Text, Value } from '@/theme';

export default (
  <ListRow name="SacrificeRankSelfItem" size={[490, 34]}>
    <SacrificeRankSelfItem />
    <Text name="rank" size={20} x={-206} />
    <Text name="name" size={20} width={220} shrink x={-40} />
    <Value name="donate" size={20} width={130} shrink x={164} />
  </ListRow>
);
