/*
 * Builds one row of the legion ranking, from place and flag to contribution, with LegionRankItem
 * on the row and a button taking the tap.
 */
import { Button } from '@/engine';
import { LegionRankItem } from '@/modules/new_world/legion/LegionRankItem';
import { ListRow, Note, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Medal and rank number share x -384; the number comes later, so it draws over the medal when both
 * are active.
 */
export default (
  <ListRow name="legion_rank_item" size={[848, 54]}>
    <Pic name="medal" path="" size={[40, 46]} x={-384} />
    <Text name="rank" size={22} x={-384} />
    <Pic name="flag" path="" size={[27, 47]} x={-324} />
    <Text name="name" size={21} align="left" width={170} shrink x={-296} />
    <Note name="commander" size={19} align="left" width={204} shrink x={-112} />
    <Text name="level" x={140} />
    <Text name="members" x={232} />
    <Value name="contribution" x={352} />
    <LegionRankItem />
    <Button click="onTap" pressScale={1} />
  </ListRow>
);
