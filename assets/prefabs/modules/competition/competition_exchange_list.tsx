/*
 * Builds a scrolling list from a title prefab and a good prefab. The ToggleGroup sits on the
 * scroll area and reports through onToggle; the notice for an empty list starts hidden.
 */
import { ToggleGroup } from '@/engine';
import { ExchangeList } from '@/modules/competition/ExchangeList';
import { Quiet, ScrollArea, Well } from '@/theme';
import good from './exchange_good';
import title from './exchange_title';

export default (
  <node name="competition_exchange_list" size={[812, 548]}>
    <ExchangeList _titlePfb={title} _goodPfb={good} />
    <Well name="goods" size={[812, 548]} />
    <ScrollArea name="scroll" size={[788, 528]} layout="rows">
      <ToggleGroup check="onToggle" />
    </ScrollArea>
    <Quiet name="empty" text="#competition.exchange.empty#" active={false} />
  </node>
);
