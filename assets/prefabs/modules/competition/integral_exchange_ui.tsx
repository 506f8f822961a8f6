/*
 * Full-size root for CompetitionIntegralExchange, which receives the competition_exchange prefab
 * to build from.
 */
import { CompetitionIntegralExchange } from '@/modules/competition/CompetitionIntegralExchange';
import exchange from './competition_exchange';

export default (
  <node name="integral_exchange_ui" size="full">
    <CompetitionIntegralExchange _exchangePfb={exchange} />
  </node>
);
