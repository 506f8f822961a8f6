/*
 * Lists the corps battle screens for the tour, with the reason why one is missed.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'CORP_BATTLE_CITY_VIEW' },
  { see: 'CORP_BATTLE_SIGN_VIEW', from: 'CORP_BATTLE_CITY_VIEW', tap: 'sign' },
  { tab: 'MOUDLE_CORP_BATTLE_SIGN_IN' },
  { miss: 'CORP_BATTLE_VIEW', why: 'battles are fought on autumn evenings only' },
);
