/*
 * Lays out one row of the ranking: place, name and value on a stripe. The component gets three
 * medal pictures, in order of place.
 */
import { BorrowArrowRankItem } from '@/modules/borrow_arrow/BorrowArrowRankItem';
import { INK, Stripe, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Medal and number share x -296, so the number is drawn over the medal, which comes first.
 */
export default (
  <node name="borrow_arrow_rank_item" size={[680, 52]}>
    <BorrowArrowRankItem
      _rankBgFrames={[1, 2, 3].map((place) => `ui/scenes/rank/medal/${place}`)}
    />
    <Stripe size={[676, 48]} />
    <Pic name="rank_bg" path="" size={[36, 42]} x={-296} />
    <Text name="num" size={22} color={INK.sand} width={60} shrink x={-296} />
    <Text name="name" size={21} align="left" width={340} shrink x={-236} />
    <Value name="value" size={21} align="right" width={180} shrink x={324} />
  </node>
);
