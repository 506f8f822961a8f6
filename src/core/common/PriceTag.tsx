import { INK, ON_PAPER, Part, Text } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { PriceMark } from './PriceMark';

/** On the edge of the button that holds it: what its next use costs, which the button's `PriceMark` shows. */
export const PriceTag = (place: Place) => (
  <>
    <Part part="ui/kit/goldTag" name="free" size={[58, 28]} active={false} {...place}>
      <Text text="#price.free#" {...ON_PAPER} />
    </Part>
    <Part part="ui/kit/plate" name="costNode" size={[84, 28]} active={false} {...place}>
      <Pic path="images/common/icon/res_2" size={[26, 26]} x={-25} />
      <Text name="label" size={20} color={INK.gold} x={12} />
    </Part>
    <PriceMark />
  </>
);
