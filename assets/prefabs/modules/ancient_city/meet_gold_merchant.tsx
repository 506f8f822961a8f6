/*
 * The gold merchant's window: the shared merchant layout with his own figure, words and component,
 * which receives the goods row as prefab.
 */
import { MeetGoldMerchant } from '@/modules/ancient_city/MeetGoldMerchant';
import { MerchantPlace } from '@/modules/ancient_city/MerchantPlace';
import good from './merchant_good';

export default (
  <MerchantPlace
    name="meet_gold_merchant"
    figure="mizhu"
    title="#ancientCity.merchant.gold#"
    words="#ancientCity.merchant.gold.words#"
  >
    <MeetGoldMerchant _goodPrefab={good} />
  </MerchantPlace>
);
