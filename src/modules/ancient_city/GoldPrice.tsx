import { Plate, Text } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';

/** Price of a decision on the edge of its button: the node "num". */
export const GoldPrice = ({ text = '', ...place }: Place & { text?: string }) => (
  <Plate size={[70, 28]} {...place}>
    <Pic path="images/common/icon/res_2" size={[24, 24]} x={-19} />
    <Text name="num" text={text} size={18} color={0xffe9a8} x={12} />
  </Plate>
);
