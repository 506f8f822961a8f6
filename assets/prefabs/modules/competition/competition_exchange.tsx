/*
 * Builds the exchange page: a list on the left, and on the right the chosen good with its price
 * and the exchange button. The list is placed in the tree directly, not handed to a component as a
 * prefab.
 */
import { Sprite } from '@/engine';
import { CompetitionExchange } from '@/modules/competition/CompetitionExchange';
import { ExchangeGoodShow } from '@/modules/competition/ExchangeGoodShow';
import { Divider, GoldButton, Note, Panel, Part, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import list from './competition_exchange_list';

/**
 * Used beside both the owned amount and the price, so the two show the same coin.
 */
const COIN = 'images/Competition/a1065_1';

/**
 * The nodes on the right are siblings of "board", so moving the panel means moving each of them
 * too. Children of "good" count from its own centre: the name at y -94 stands at 100 - 94 = 6 on
 * the page.
 */
export default (
  <node name="competition_exchange" size="full">
    <CompetitionExchange />
    <node name="list" x={-200}>
      {list}
    </node>
    <Panel name="board" size={[380, 548]} x={416} />
    <Note text="#competition.exchange.owned#" align="left" x={252} y={230} />
    <Pic name="owned_coin" path={COIN} size={[34, 34]} x={488} y={230} />
    <Value name="owned" text="0" size={24} align="left" x={510} y={230} />
    <Divider width={330} x={416} y={200} />
    <node name="good" size={[130, 130]} x={416} y={100}>
      <ExchangeGoodShow />
      <Part part="ui/kit/cellEmpty" size={[130, 130]} />
      <node name="icon" size={[112, 112]}>
        <Sprite sizing="custom" />
      </node>
      <Text name="name" size={26} width={330} shrink y={-94} />
      <Value name="num" size={22} y={-126} />
      <Note name="limit" size={20} y={-160} />
    </node>
    <Note name="times" size={20} x={416} y={-92} />
    <Pic name="price_coin" path={COIN} size={[40, 40]} x={370} y={-146} />
    <Value name="price" text="0" size={30} align="left" x={398} y={-146} />
    <GoldButton
      name="exchange"
      text="#2295#"
      size={[220, 62]}
      click="onExchange"
      x={416}
      y={-212}
    />
  </node>
);
