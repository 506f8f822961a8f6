/*
 * The jade merchant's window: the shared merchant layout with a purse added to show the jade
 * owned.
 */
import { MeetMerchant } from '@/modules/ancient_city/MeetMerchant';
import { MerchantPlace } from '@/modules/ancient_city/MerchantPlace';
import { Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import good from './merchant_good';

/**
 * The icon ends at x = 127 and the amount starts at 130, shrinking beyond a width of 76.
 */
export default (
  <MerchantPlace
    name="meet_merchant"
    figure="zuoci"
    title="#ancientCity.merchant.jade#"
    words="#ancientCity.merchant.jade.words#"
    purse={
      <>
        <Pic path="images/common/icon/res_16" size={[30, 30]} x={112} y={236} />
        <Value name="jade" size={22} width={76} shrink align="left" x={130} y={236} />
      </>
    }
  >
    <MeetMerchant _goodPrefab={good} />
  </MerchantPlace>
);
