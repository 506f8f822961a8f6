/*
 * Full-size root for CompetitionPointExchange, given the same competition_exchange prefab as
 * integral_exchange_ui.
 */
import { CompetitionPointExchange } from '@/modules/competition/CompetitionPointExchange';
import exchange from './competition_exchange';

export default (
  <node name="point_exchange_ui" size="full">
    <CompetitionPointExchange _exchangePfb={exchange} />
  </node>
);
