import { Part, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/** What a fight costs, on the foot of its great button. */
export const PriceInOrders = ({ name }: { name: string }) => (
  <Part part="ui/kit/levelPlate" name={name} size={[112, 30]} y={-86}>
    <Pic path="images/common/icon/res_14" size={[28, 28]} x={-33} />
    <Text name="key" text="军令" size={19} align="left" x={-16} />
    <Text name="value" size={19} align="right" x={42} />
  </Part>
);
