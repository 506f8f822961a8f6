import { MeetMerchant } from '@/modules/ancient_city/MeetMerchant';
import { MerchantPlace } from '@/modules/ancient_city/MerchantPlace';
import good from './merchant_good';

export default (
  <MerchantPlace
    name="meet_merchant"
    figure="zuoci"
    title="#ancientCity.merchant.jade#"
    words="#ancientCity.merchant.jade.words#"
  >
    <MeetMerchant _goodPrefab={good} />
  </MerchantPlace>
);
