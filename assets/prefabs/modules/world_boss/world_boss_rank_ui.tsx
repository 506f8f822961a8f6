/*
 * Lays out the ranking panel at the right edge of the screen. The list scrolls vertically and
 * fills itself with the item prefab, while the player's own line stays fixed below it.
 */
import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { Align, ScrollView } from '@/engine';
import { WorldBossRankView } from '@/modules/world_boss/WorldBossRankView';
import { Heading, INK, ListArea, Note, Part, Text } from '@/theme';
import item from './world_boss_rank_item_ui';

/**
 * The list reaches down to 6 - 180 = -174 and the own line up to -204 + 23 = -181, so 7 remain
 * between them. The note for an empty ranking starts inactive.
 */
export default (
  <Part part="ui/kit/panelPlain" name="world_boss_rank_ui" size={[264, 486]}>
    <WorldBossRankView _itemPrefab={item} />
    <Align right={14} top={19} />
    <Heading text="#world.boss.ranks#" width={236} y={208} />
    <ListArea name="list" size={[244, 360]} y={6}>
      <ScrollView horizontal={false} />
      <ReuseScrollCtl />
    </ListArea>
    <Note name="empty" text="#world.boss.ranks.empty#" width={210} lineHeight={32} active={false} />
    <Part part="ui/kit/listRowOwn" name="own" size={[240, 46]} y={-204}>
      <Text name="rank" size={19} width={58} shrink x={-87} />
      <Text name="name" size={19} align="left" width={90} shrink x={-52} />
      <Text name="hurt" size={19} color={INK.gold} align="right" width={78} shrink x={114} />
    </Part>
  </Part>
);
