/*
 * One line of the ranking, clickable as a whole through onLook. The medal and the rank number
 * share x -340, so they serve as alternatives.
 */
import { Button, Sprite } from '@/engine';
import { ArenaRankItemView } from '@/modules/arena/ArenaRankItemView';
import { HeadFrame, ListRow, Note, Seal, Text, Value } from '@/theme';

/**
 * The own background matches the plain one in size and follows it, covering it when shown.
 */
export default (
  <node name="arena_rank_item" size={[760, 56]}>
    <ArenaRankItemView />
    <ListRow size={[760, 56]} />
    <ListRow kind="own" name="own" size={[760, 56]} />
    <node name="medal" size={[38, 44]} x={-340}>
      <Sprite sizing="custom" />
    </node>
    <Text name="rank" size={24} x={-340} />
    <HeadFrame name="head" size={48} quality={1} x={-278} />
    <Seal name="country" x={-232} />
    <Text name="name" size={22} align="left" width={220} shrink x={-206} />
    <Note name="level" size={20} x={90} />
    <Value name="power" size={22} align="right" x={340} />
    <Button click="onLook" pressScale={0.98} />
  </node>
);
