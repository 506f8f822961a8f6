/*
 * Builds one line of the travel results: an icon at the left and a text that shrinks to fit 190.
 */
import { Sprite } from '@/engine';
import { CompanyDispatchItem } from '@/modules/etched_house/CompanyDispatchItem';
import { ListRow, Text } from '@/theme';

export default (
  <ListRow name="company_dispatch_item" size={[256, 52]}>
    <CompanyDispatchItem />
    <node name="icon" size={[42, 42]} x={-100}>
      <Sprite sizing="custom" />
    </node>
    <Text name="lbInfo" align="left" width={190} shrink x={-70} />
  </ListRow>
);
